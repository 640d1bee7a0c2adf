using Oskel;
using Torvik.Caves;
using Torvik.Content.Caves;
using Torvik.Content.Sounds;

namespace Torvik.Content.Town;

/// <summary>With every floor that is won somebody comes home and takes up an instrument in the town's tune.</summary>
public sealed class TownBand : Component
{
    public required OskelSoundSourceCompatibilityWrapper Tune { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        CaveLoadSettings.OnAnyUnlocked += Join;
        Join();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CaveLoadSettings.OnAnyUnlocked -= Join;
    }

    private void Join()
    {
        // The door to the next floor opens when one is won; the first stands open from the beginning.
        GameLoops.SetFloorsWon(CaveList.All.List.Count(static cave => cave.IsUnlockedInNormal) - 1);
        if (Tune.LastPlayedSound is { IsPlaying: true })
            return;

        // It waits for the player to come home, and begins anew then, with everybody.
        Tune.StopAllSounds();
        Tune.GetOskelSoundSource().GetLifetime().TryRelease();
    }
}
