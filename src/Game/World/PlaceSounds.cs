/*
 * Keeps at most one group of sounds playing, chosen by the events of the town and cave triggers.
 * While enabled, its handlers hand Town, Hall or Cave to Play, which compares the group with
 * _playing, the one started last. Enabling starts nothing by itself; the first sound waits for an
 * event.
 */
using Oskel;

namespace Torvik.World;

/// <summary>Lets the music and the air of the place in which the player is fade in, and those of all others fade out.</summary>
public sealed class PlaceSounds : Component
{
    private const float FadeIn = 2.5f;
    private const float FadeOut = 1.6f;

    private OskelSoundSourceCompatibilityWrapper[]? _playing;

    public required OskelSoundSourceCompatibilityWrapper[] Town { get; init; }

    /// <summary>Before the doors of the caves.</summary>
    public required OskelSoundSourceCompatibilityWrapper[] Hall { get; init; }
    public required OskelSoundSourceCompatibilityWrapper[] Cave { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        TownTrigger.OnEnterTown += PlayTown;
        TownTrigger.OnEnterHub += PlayHall;
        CaveTrigger.PlayerLocationChanged += PlayCave;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        TownTrigger.OnEnterTown -= PlayTown;
        TownTrigger.OnEnterHub -= PlayHall;
        CaveTrigger.PlayerLocationChanged -= PlayCave;
        // Clears _playing as well, so that the same group can start again later.
        Play(null);
    }

    private void PlayTown() => Play(Town);

    private void PlayHall() => Play(CaveTrigger.IsPlayerInCave ? Cave : Hall);

    private void PlayCave()
    {
        // The event comes for leaving, too; the cave's sounds then go on until the town or hub is
        // entered.
        if (CaveTrigger.IsPlayerInCave)
            Play(Cave);
    }

    private void Play(OskelSoundSourceCompatibilityWrapper[]? sounds)
    {
        // Another cave volume asks for the same array, which must not start its fade anew.
        if (_playing == sounds)
            return;

        foreach (var sound in _playing ?? [])
            sound.OrNull()?.StopSound(FadeOut);
        foreach (var sound in sounds ?? [])
            sound.PlaySound(FadeIn);
        _playing = sounds;
    }
}
