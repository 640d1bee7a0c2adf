/*
 * Checks which of two boss fights is switched on by a remote setting. The setting chooses between
 * the usual and the other fight, and DisableBoth overrules it so that neither is there.
 */
using Torvik.Enemies.Zones;
using Velmora;

namespace Torvik.Bosses.Tests;

public sealed class BossChoiceTests
{
    [Theory]
    [InlineData(false, false, "Usual")]
    [InlineData(true, false, "Other")]
    [InlineData(true, true, "")]
    public void ThePublisherDecidesWhichOfTwoFightsIsThere(bool isNew, bool isNobodyThere, string expected)
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["new_reaper_test"] = isNew ? "true" : "false" };
        // Both begin inactive, so one that is active after the step was switched on by the
        // toggler.
        var (usual, other) = (new GameObject("Usual", active: false), new GameObject("Other", active: false));
        game.Add(
            new GameObject("Choice")
            {
                new BossABTestCombatZoneToggler
                {
                    OldBossCZ = usual,
                    NewBossCZ = other,
                    DisableBoth = isNobodyThere,
                },
                usual,
                other,
            }
        );

        game.Step();

        // Joins the names of the active fights: an empty text means none, and two active ones
        // would match no expected value.
        Assert.Equal(expected, string.Concat(new[] { usual, other }.Where(one => one.Active).Select(one => one.Name)));
    }
}
