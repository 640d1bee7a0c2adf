/*
 * Checks the chests that reward a won camp: how one falls, floats and opens, and where they stand
 * on the built floors. The floor tests build the object tree with FloorMap.Build, which skips the
 * walking that a FloorMap does, and then search the scene. They take a prize's position plus its
 * Aside as the place of the chest, and measure flat, so height plays no part.
 */
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Items;
using Torvik.Machines;
using Torvik.StandingStill;
using Torvik.Travel;

namespace Torvik.Content.Floors.Tests;

public sealed class ArenaChestTests
{
    /// <summary>
    /// The second number is how many looping particle systems play on the landed chest: none for
    /// Common, and one more for each step up to 3 for Legendary.
    /// </summary>
    [Theory]
    [InlineData(Rarity.Common, 0)]
    [InlineData(Rarity.Rare, 1)]
    [InlineData(Rarity.Epic, 2)]
    [InlineData(Rarity.Legendary, 3)]
    public void AChestComesDownAndFloatsInItsRarityUntilItIsOpened(Rarity rarity, int floating)
    {
        using var game = new TestGame();
        var chest = CampPrizes.Chest(CaveMachines.Chest, CaveMachines.ChestLid, 1.2f, CardPacks.Cellars, 0, 1, rarity);
        game.Add(chest);
        // Kept before the fall, because the chest must come back to exactly this place and, within
        // a small tolerance, to this height.
        var (place, size) = (chest.Transform.Position, chest.Transform.LocalScale);
        var effects = chest.Need<ArenaChestEffectPlayer>();
        var landings = 0;
        effects.OnLanded.Add(() => landings++);

        effects.Fall();
        game.RunFor(.2f);
        Assert.True(chest.Transform.Position.Y > place.Y + 2);
        Assert.Equal(0, CountFloating());

        // With the .2 s before, this makes 1.4 s, by which time the fall must be over and OnLanded
        // must have come exactly once.
        game.RunFor(1.2f);
        Assert.Equal(1, landings);
        Assert.Equal(place, chest.Transform.Position);
        Assert.Equal(size.Y, chest.Transform.LocalScale.Y, .001f);
        Assert.Equal(floating, CountFloating());

        // No time passes between Open and the checks, so the loops must stop and the opening
        // effect must start within the call itself.
        effects.Open();
        Assert.Equal(0, CountFloating());
        Assert.True(effects.Opening.IsPlaying);

        int CountFloating() =>
            chest.GetAllInChildren<ParticleSystem>().Count(static one => one is { Loops: true, IsPlaying: true });
    }

    /// <summary>
    /// A player who fetches a prize wants nothing from a machine, and the other way round. Nobody wants a trap.
    /// </summary>
    [Theory]
    [MemberData(nameof(Floors))]
    public void NoPrizeLiesOnAnotherThingsPlace(string id)
    {
        // Added to the radius of every ring: a ring of radius 1 keeps prizes more than 3.3 units
        // away.
        const float ChestReach = 2.3f;

        using var game = new TestGame();
        game.Add(FloorMap.Build(id));
        game.Step();
        var scenes = game.Game.Scenes;
        // A trigger without a sphere collider counts with radius 1. Triggers are searched with the
        // inactive ones included, so a ring that is switched off still keeps its place free.
        var rings = scenes
            .FindAll<UiTrigger>(inactive: true)
            .Select(static ring => (ring.Transform.Position, Radius: ring.Get<SphereCollider>()?.Radius ?? 1))
            .Concat(scenes.FindAll<WayPointUnlock>().Select(static stone => (stone.Transform.Position, Radius: 1.4f)))
            .Concat(scenes.FindAll<FloorTrap>().Select(static trap => (trap.Transform.Position, trap.Radius)))
            .ToArray();
        var prizes = scenes.FindAll<CombatZoneChestReward>(inactive: true);
        // Without this, a floor on which no prize is found would pass, as the loop would check
        // nothing.
        Assert.NotEmpty(prizes);
        foreach (var prize in prizes)
        {
            var place = prize.Transform.Position + prize.Aside;
            Assert.All(
                rings,
                ring => Assert.True(Vectors.FlatDistance(ring.Position, place) > ring.Radius + ChestReach, prize.Name)
            );
        }
    }

    /// <summary>A player who has the rune goes home, and leaves behind what is out of sight.</summary>
    [Theory]
    [MemberData(nameof(Floors))]
    public void ABosssChestIsSeenFromItsRune(string id)
    {
        const float Sight = 9;

        using var game = new TestGame();
        game.Add(FloorMap.Build(id));
        game.Step();
        // Runes outside a camp, or in a camp without a chest, are passed over.
        foreach (var rune in game.Game.Scenes.FindAll<CaveRune>(inactive: true))
            if (CombatZone.At(rune.Transform.Position)?.Get<CombatZoneChestReward>() is { } prize)
                Assert.InRange(
                    Vectors.FlatDistance(rune.Transform.Position, prize.Transform.Position + prize.Aside),
                    0,
                    Sight
                );
    }

    /// <summary>The player is alone there and looks at something else.</summary>
    [Fact]
    public void ABosssChestOpensByItselfOnce()
    {
        using var game = new TestGame();
        var court = new CombatZone();
        game.Add(
            new GameObject("Court")
            {
                new SphereCollider { Radius = 9, IsTrigger = true },
                new Velmora.SaveContainerContext { DataKey = "court" },
                new CombatZoneSave { IsSaving = false },
                CampPrizes.Chest(isLarge: true),
                court,
            }
        );
        game.Step();
        // Wins the camp directly, so the test needs no foes.
        court.Complete();
        game.RunFor(3);
        Assert.Equal(0, Currencies.Gems.Value);

        // The total must be exactly 10 after the long wait: a chest that paid a second time in
        // these 20 s would push it higher.
        game.RunFor(20);
        Assert.Equal(10, Currencies.Gems.Value);
        Assert.False(court.Need<CombatZoneChestReward>().IsWaiting);
    }

    /// <summary>The player stands between shelves, where there isn't room on every side of him.</summary>
    [Fact]
    public void NoPrizeComesDownOnThePlayer()
    {
        // LeaveRoom is asked for this much, but the check below is content with more than half of
        // it, 1.4 units.
        const float Room = 2.8f;

        using var game = new TestGame();
        game.Add(FloorMap.Build("records"));
        game.Step();
        var prize = game.Game.Scenes.FindByName("records_camp_lower_shelves")!.Need<CombatZoneChestReward>();
        // Tries 25 spots in a grid of 1 unit around the prize and skips those with no walkable
        // ground within half a unit.
        for (var x = -2; x <= 2; x++)
        for (var z = -2; z <= 2; z++)
            if (game.Game.Navigation.Sample(prize.Transform.Position + new Vector3(x, 0, z), .5f, out var player))
            {
                // The offset found for the spot before would still be set, so each spot starts
                // again from none.
                prize.Aside = default;
                prize.LeaveRoom(player, Room);
                Assert.True(Vectors.FlatDistance(prize.Transform.Position + prize.Aside, player) > Room / 2);
            }
    }

    public static TheoryData<string> Floors => [.. FloorMap.Layouts];
}
