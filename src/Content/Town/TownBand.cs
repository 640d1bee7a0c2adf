using Torvik.Caves;
using Torvik.Content.Floors;
using Torvik.Content.Sounds;

namespace Torvik.Content.Town;

/// <summary>With every floor that is won somebody comes home and takes up an instrument in the town's tune.</summary>
public sealed class TownBand : Component
{
    protected override void OnEnable()
    {
        CaveLoadSettings.OnAnyUnlocked += Join;
        Join();
    }

    protected override void OnDisable() => CaveLoadSettings.OnAnyUnlocked -= Join;

    /// <summary>Heard when the player comes home the next time.</summary>
    private static void Join() => GameLoops.SetFloorsWon(CaveList.FloorsWon);
}
