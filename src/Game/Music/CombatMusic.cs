using Torvik.Enemies.Zones;

namespace Torvik.Music;

/// <summary>Gives a fight its own music: that of its combat zone, or the usual one for all fights.</summary>
public sealed class CombatMusic : Component
{
    private BackgroundMusic? _playing;
    private CombatZone? _zone;

    public required BackgroundMusic Usual { get; init; }

    protected override void OnFrame()
    {
        var zone = FindFight();
        if (zone == _zone)
            return;

        _zone = zone;
        var music = zone is null ? null : zone.GetInChildren<BackgroundMusic>() ?? Usual;
        if (music == _playing)
            return;

        music.OrNull()?.AddToPlayStack();
        _playing.OrNull()?.RemoveFromPlayStack();
        _playing = music;
    }

    private static CombatZone? FindFight()
    {
        foreach (var zone in CombatZoneRegister.RegisteredCombatZones)
            if (zone.CurrentState == CombatZoneState.Active)
                return zone;
        return null;
    }
}
