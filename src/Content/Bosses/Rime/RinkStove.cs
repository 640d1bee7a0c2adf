using Torvik.Enemies.Zones;

namespace Torvik.Content.Bosses;

/// <summary>Burns until Madam Rime turns it off, and again once she is beaten. Then somebody sits beside it.</summary>
public sealed class RinkStove : Component
{
    private CombatZone _zone = null!;

    public required GameObject Fire { get; init; }
    public required GameObject Thawed { get; init; }

    public void TurnOff() => Fire.Active = false;

    /// <summary>Shows her beside the fire once the fight is over. She will deny that she enjoys it.</summary>
    public void WarmHer() => Fire.Active = Thawed.Active = true;

    protected override void OnCreate() => _zone = GetInParents<CombatZone>(inactive: true)!;

    protected override void OnEnable() => _zone.OnRestored.Add(Restore);

    protected override void OnStart()
    {
        if (_zone.IsCompleted)
            WarmHer();
    }

    protected override void OnDisable() => _zone.OnRestored.Remove(Restore);

    private void Restore()
    {
        Fire.Active = true;
        Thawed.Active = false;
    }
}
