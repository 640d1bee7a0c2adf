/*
 * Covers a UiTrigger that CombatZoneUiTrigger holds back while the chest lies in an unfinished
 * CombatZone. Camp, chest and player all stand at the origin, so the player is inside both trigger
 * spheres from the start.
 */
using Torvik.Enemies.Zones;
using Torvik.StandingStill;
using Velmora;

namespace Torvik.Enemies.Tests;

public sealed class CombatZoneUiTriggerTests
{
    [Fact]
    public void AChestAmongEnemiesOpensOnceTheyAreBeaten()
    {
        using var game = new TestGame();
        var entered = 0;
        var zone = new CombatZone();
        game.Add(
            new GameObject("Camp")
            {
                new SphereCollider { Radius = 9, IsTrigger = true },
                new CombatZoneSave { IsSaving = false },
                zone,
            }
        );
        game.Add(
            new GameObject("Chest")
            {
                new SphereCollider { Radius = 2, IsTrigger = true },
                new UiTrigger { OnTrigger = { () => entered++ } },
                new CombatZoneUiTrigger(),
            }
        );
        // The camp and the chest run for a second before the player appears, so the chest has had
        // time to meet its zone.
        game.RunFor(1);
        game.Add(
            new GameObject("Player", tag: TagTrigger.PlayerTag)
            {
                new Rigidbody { Kinematic = true },
                new SphereCollider { Radius = .5f },
            }
        );
        game.RunFor(1);
        Assert.Equal(0, entered);

        zone.Complete();
        game.RunFor(1);
        // The player has not moved, so completing the zone must itself let the waiting entry
        // through, and just once.
        Assert.Equal(1, entered);
    }
}
