using Torvik.Enemies.Zones;
using Torvik.Places;

namespace Torvik.Music;

/// <summary>
/// Belongs on the player. When the player comes out of a camp in a cave, the cave's track is played from its beginning.
/// </summary>
public sealed class CombatZoneBGMSwitcher : Component
{
    private const float SecondsBetweenLooks = .25f;

    private bool _isOnCombatGround;

    protected override void OnEnable()
    {
        CaveTrigger.PlayerLocationChanged += StopBGMusic;
        Every(SecondsBetweenLooks, DeterminateBGM);
    }

    protected override void OnDisable() => CaveTrigger.PlayerLocationChanged -= StopBGMusic;

    private static void StopBGMusic() => GlobalMusicPlayer.Instance?.StopBgSound();

    private void DeterminateBGM()
    {
        var wasOnCombatGround = _isOnCombatGround;
        _isOnCombatGround = CombatZone.At(Transform.Position) is { IsCompleted: false };
        if (!wasOnCombatGround || _isOnCombatGround || !CaveTrigger.IsPlayerInCave)
            return;
        StopBGMusic();
        GlobalMusicPlayer.Instance?.PlayCurrentCaveBgSound();
    }
}
