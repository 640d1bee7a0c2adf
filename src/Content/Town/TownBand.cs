using Torvik.Caves;
using Torvik.Content.Floors;
using Torvik.Content.Sounds;

namespace Torvik.Content.Town;

/// <summary>
/// The band that plays the town's tune. With every floor that is won, somebody comes home and takes up an instrument in
/// it.
/// </summary>
public sealed class TownBand : Component
{
    protected override void OnEnable()
    {
        CaveLoadSettings.OnAnyUnlocked += Join;
        Join();
    }

    protected override void OnDisable() => CaveLoadSettings.OnAnyUnlocked -= Join;

    /// <summary>Adds the new instrument, which is heard when the player comes home the next time.</summary>
    private static void Join() => GameLoops.SetFloorsWon(CaveList.FloorsWon);
}
