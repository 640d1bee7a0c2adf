/*
 * Checks which goal the guiding light chooses, and when it shows itself. Some tests build a small
 * scene with a light and read its position or its body. Others enter a real floor through Enter
 * and ask NextGoal, which puts the question to Goal.Next from where the player stands at that
 * moment. They then change one thing, such as a bridge, a price or a cleared heap, and ask again.
 * Where no frame runs in between, the new answer has to hold at once.
 */
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Mining;
using Torvik.Content.Skills;
using Torvik.Content.Town;
using Torvik.DevTools;
using Torvik.Enemies.Zones;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.Skills;
using Torvik.StandingStill;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Guidance.Tests;

public sealed class GuidingLightTests
{
    /// <summary>
    /// The two cases are the two ways to end the memory of a defeat: a better weapon or a win. The
    /// foe stands at positive X and the rocks at negative X, so the sign of the light's X tells
    /// which of them it leads to.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyIsLedBackToADefeatBeforeHeHasABetterWeaponOrHasWon(bool hasWon)
    {
        using var game = new TestGame();
        game.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = "zones" } });
        var player = PlayerWalkTests.Place(game);
        // The foe comes first in order and is also nearer than the rocks, 20 against 60, so only
        // the defeat can turn the light away from it. Its box reaches from X 12 to 28, which
        // leaves the origin outside.
        game.Add(
            new GameObject("Foe", at: new(20, 0, 0))
            {
                new Goal { Order = 10, IsDue = static () => true },
                new BoxCollider { Size = new(16, 4, 16), IsTrigger = true },
                new CombatZoneSave(),
                new CombatZone { ManualSpawn = true }.As(out var zone),
            }
        );
        game.Add(
            new GameObject("Rocks", at: new(-60, 0, 0))
            {
                new Goal { Order = 20, IsDue = static () => true },
            }
        );
        var body = new GameObject("Body");
        var light = game.Add(
            new GameObject("Light")
            {
                new GuidingLight { Body = body, LeadsAtOnce = static () => true },
            }
        );
        light.Add(body);
        game.RunFor(2);
        Assert.True(light.Transform.Position.X > 1);

        player.Warp(new(20, 0, 0));
        // The flag is set by hand and must still be set when he dies, so that the death counts as
        // a defeat in this zone.
        player.IsInCombatZone = true;
        player.Health.Kill();
        game.RunFor(.1f);
        player.IsInCombatZone = false;
        game.RunFor(4);
        player.Warp(default);
        game.RunFor(2);
        Assert.True(light.Transform.Position.X < -1);

        // Both cases get the coins, so they differ only in what follows. The winner keeps his old
        // weapon.
        Currencies.Coins.Add(1000);
        if (hasWon)
            zone.Complete();
        else
            Upgrades.Weapon.BuyLevel();
        game.RunFor(3);
        Assert.True(light.Transform.Position.X > 1);
    }

    /// <summary>The player has paid all that he had, and doesn't know what comes next.</summary>
    [Fact]
    public void APlayerWhoStaysInARingWithoutAScreenIsLedOn()
    {
        using var game = new TestGame();
        UiAnimStateMachine.ResetToState(ScreenStates.Gameplay);
        var ring = new Vector3(5, 0, 0);
        game.Add(StandingPlaces.Make(ring, radius: 2, new UiTrigger()));
        var player = PlayerWalkTests.Place(game);
        game.RunFor(.5f);
        player.Warp(ring);
        // The rocks come only after he stands in the ring, and the light later still, so its whole
        // wait falls into his stay there.
        game.Add(new GameObject("Rocks", at: new(20, 0, 0)) { new Goal { IsDue = static () => true } });
        game.RunFor(2);
        // Without this the test could pass with a player whom the ring never took in.
        Assert.Equal(PlayerUiTriggerInteractor.State.Selected, PlayerUiTriggerInteractor.Instance!.CurrentState);

        var body = new GameObject("Body");
        var light = new GuidingLight { Body = body, LeadsAtOnce = static () => false };
        game.Add(new GameObject("Light") { light, body });
        // Takes the wait from the light itself, so a changed patience needs no change here. Two
        // seconds are left for it to appear.
        game.RunFor(light.Patience + 2);
        Assert.True(body.IsActive);
    }

    [Fact]
    public void ItLeadsToTheFirstLessonAsSoonAsAWayDoes()
    {
        using var game = new TestGame();
        // Both must be set before the load. The coin makes him begin in town, and the bought
        // blacksmith is no longer what he needs next.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        Currencies.Coins.Add(1);
        game.Game.Scenes.Load(MainScene.Key);
        game.RunFor(3);
        Assert.False(IsNext());

        TownBridge.BridgeIsMended.SetMetStatus(true);
        Assert.True(IsNext());

        PlayerFacade.Instance!.Need<PlayerSkillsManager>().UpgradeForFree(Lessons.All.Skills[0]);
        Assert.False(IsNext());

        // A goal without a trigger below it gives null and so counts as another goal. Some goal
        // must be in reach even where false is expected, or the call throws.
        static bool IsNext() => NextGoal().GameObject.GetInChildren<UiTrigger>()?.State == ScreenStates.Skills;
    }

    [Fact]
    public void ItLeadsFromTheFarthestCornerOfAFloorToAnythingOnIt()
    {
        using var game = new TestGame();
        var cave = game.Add(PenthouseFloor.PenthouseCave());
        var player = PlayerWalkTests.Place(game);
        // This is about 283 from the origin, so a goal near the origin is farther away than the
        // reach of 200 and must still count as within it.
        var corner = new Vector3(200, 0, 200);
        player.Warp(corner);
        game.RunFor(.2f);

        Assert.All(
            cave.GetAllInChildren<Goal>(),
            goal => Assert.True(goal.IsWithin(Distance(goal, corner), reach: 200), goal.GameObject.Path)
        );
        // The counterpart: from outside the floor the same reach must not take in its goals.
        var village = new Vector3(0, 0, -400);
        player.Warp(village);
        game.RunFor(.2f);
        Assert.DoesNotContain(
            cave.GetAllInChildren<Goal>(),
            goal => goal.IsWithin(Distance(goal, village), reach: 200)
        );
    }

    /// <summary>Behind a wall the rocks are near and far in turn, and the light would fly to and fro.</summary>
    [Fact]
    public void TheLastRocksOfAHeapOnlyCallAPlayerWhoCanWalkThereSoon()
    {
        using var game = new TestGame();
        game.Add(RockFields.Generator());
        var root = game.Add(RepossessionYardFloor.RepossessionYardCave());
        var cave = root.Need<CaveModel>();
        // The generator has to be in the scene by now, as its instance is used here. Loading goes
        // on over several frames, so the game must be stepped until it is done.
        var loading = cave.LoadChunks(RocksGenerator.Instance!, RocksGenerator.Instance!.CreateRockDependencies(null));
        game.WaitFor(() => loading.IsCompleted);
        var player = PlayerWalkTests.Place(game);
        var heaps = cave.GetChunksRoot()!.RocksChunks;
        var heap = heaps.Single(static chunk => chunk.Name == "repossession_yard_chunk_08");
        foreach (var other in heaps.Where(other => other != heap))
            other.DestroyAllRocks();
        var last = new Vector3(-6.4f, 0, 68);
        // Leaves the two rocks nearest to that place. The copy is needed because broken rocks drop
        // out of the active ones during the loop.
        foreach (var rock in heap.ActiveRocks.OrderBy(rock => Distance(rock, last)).Skip(2).ToArray())
            rock.Hit(100000);
        game.RunFor(1);
        var goal = heap.GetInChildren<Goal>()!;

        // False means that the heap calls him now, true that it may be left for later. The first
        // place is 6 from the last rocks. The second is about 17 away in a straight line, but the
        // walk is what counts.
        Assert.Equal((false, true), (CanWaitAt(new(-6.4f, 0, 62)), CanWaitAt(new(-16.6f, 0, 54))));

        bool CanWaitAt(Vector3 place)
        {
            // The warp and the short run come before the question, so that the answer belongs to
            // the new place.
            player.Warp(place);
            game.RunFor(.1f);
            return goal.CanWait!();
        }
    }

    [Fact]
    public void TheLastRocksOfEveryHeapComeBeforeTheWayOut()
    {
        using var game = new TestGame();
        var cave = Enter(game, floor: 11);
        cave.GetInChildren<Bridge>()!.Build();
        game.RunFor(3);
        // Only goals of heaps are taken to have CanWait, which is how they are told from the
        // others here and below.
        var heaps = cave.GetAllInChildren<Goal>().Where(static goal => goal.CanWait is not null).ToList();
        Assert.NotEmpty(heaps);
        // The hardest case for the order: each heap says that it can be left for later.
        foreach (var heap in heaps)
            heap.CanWait = static () => true;
        var door = PlayerFacade.Instance!.Transform.Position;
        CaveLoader.CurrentSettings!.IsUnlocked = CaveLoader.CurrentSettings.PlayedTimeline = true;
        var wayBack = game.Game.Scenes.Find<WayBack>()!.Light.Get<Goal>()!;
        Assert.True(wayBack.IsDue());

        // Plays through the order of the light by switching off each goal that it names. Without
        // that, the same goal would come back forever. If the way home came too early, the loop
        // would end with heaps still in the list.
        while (Goal.Next(door, reach: 200) is { Name: not "Way home" } goal)
        {
            goal.Enabled = false;
            heaps.Remove(goal);
        }

        Assert.Empty(heaps.Select(static heap => heap.GameObject.Path));
        // The light also doesn't lead back from the town to a place where nothing is left.
        Assert.False(wayBack.IsDue());
    }

    [Fact]
    public void TheLightLeadsAcrossABridgeBeforeItLeadsBackForLeftovers()
    {
        using var game = new TestGame();
        var cave = Enter(game, floor: 3);
        var bridge = cave.GetInChildren<Bridge>()!;
        var middle = bridge.Transform.Position;
        PlayerFacade.Instance!.Warp(middle + new Vector3(-8, 0, 0));
        // The list counts from zero, so this is its fourth entry, the floor after this one.
        var next = CaveLoadSettingsCollection.Instance.List[3];
        next.IsUnlocked = next.PlayedTimeline = true;
        // Turns the heaps on the near side, where X is smaller than the bridge's, into leftovers.
        foreach (
            var heap in cave.GetAllInChildren<Goal>().Where(goal => goal.CanWait is not null && goal.Place.X < middle.X)
        )
            heap.CanWait = static () => true;
        // Exactly the price, so the bridge can just be paid for.
        Currencies.Coins.Add(bridge.Cost);
        Assert.Same(bridge, NextGoal().GetInParents<Bridge>());

        bridge.Build();
        Assert.True(NextGoal().Place.X > middle.X);
    }

    [Fact]
    public void APlayerWhoHasPaidForABridgeIsLedAcrossAndFromHeapToHeapThere()
    {
        using var game = new TestGame();
        var cave = Enter(game, floor: 3);
        // Room for ore keeps a full backpack from sending him home before the next heap.
        AdminOptions.SetBackpackLevel(30);
        var bridge = cave.GetInChildren<Bridge>()!;
        var middle = bridge.Transform.Position;
        PlayerFacade.Instance!.Warp(middle + new Vector3(-8, 0, 0));
        game.RunFor(.2f);
        Assert.True(NextGoal().Place.X < middle.X);

        bridge.Build();
        var heap = NextGoal();
        Assert.True(heap.Place.X > middle.X);

        PlayerFacade.Instance.Warp(heap.Transform.Position);
        heap.GetInParents<RocksChunkBase>()!.DestroyAllRocks();
        // A long wait, after which the light must neither hold on to the cleared heap nor turn
        // back across the bridge.
        game.RunFor(60);
        Assert.NotSame(heap, NextGoal());
        Assert.True(NextGoal().Place.X > middle.X);
    }

    [Fact]
    public void AFloorWhereOnlyABridgeIsLeftCallsAPlayerWhoCanPayForItByNow()
    {
        using var game = new TestGame();
        var cave = Enter(game, floor: 3);
        // Price and door are taken while this floor is the current one, as both are needed after
        // he has left it.
        var price = cave.GetInChildren<Bridge>()!.Cost;
        var door = Guide.Door(CaveLoader.CurrentSettings!);
        CaveLoader.CurrentSettings!.IsUnlocked = true;
        Assert.True(door.IsDue());
        // Leaves only the bridge to be done. He can't pay for it yet, so the door stops calling.
        foreach (var goal in cave.GetAllInChildren<Goal>().Where(static goal => goal.GetInParents<Bridge>() is null))
            goal.Enabled = false;
        Assert.False(door.IsDue());

        // The floor is no longer loaded here, so the door has to answer from what is remembered of
        // it.
        game.GoToFloor(2);
        Assert.False(door.IsDue());
        Currencies.Coins.Add(price);
        Assert.True(door.IsDue());
    }

    /// <param name="isLoaded">True if the backpack is full: the prize takes no room in it.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlayerWhoHasClearedAHeapIsLedToItsPrizeBeforeAnythingElse(bool isLoaded)
    {
        using var game = new TestGame();
        var cave = Enter(game, floor: 3);
        AdminOptions.SetBackpackLevel(30);
        // A player with coins is past his first trip, which ends sooner.
        Currencies.Coins.Add(1);
        var heap = cave.GetChunksRoot()!.RocksChunks.First(static heap => heap.Get<ChunkPrize>().Exists());
        // A heap has more than one goal, and this is the one for its prize.
        var goal = heap.GetAllInChildren<Goal>().Single(static goal => goal.Order == GuideOrder.Won);
        var beside = heap.GetCenter() + new Vector3(0, 0, -12);
        PlayerFacade.Instance!.Warp(beside);
        foreach (var rock in heap.ActiveRocks.ToArray())
            rock.Hit(100000);
        game.RunFor(4);
        var ore = game.Game.Scenes.Find<OreFactory>()!;
        var backpack = PlayerFacade.Instance.Backpack;
        // Never runs in the first case, where the backpack keeps its room.
        while (isLoaded && backpack.CanPickupMore)
            backpack.AddItemToInventory(ore.CreateBySetting(OreSettings.Pennystone));
        var prize = heap.GetInChildren<GenericCollectable>()!;
        Assert.Same(goal, NextGoal());
        // The light must point at the prize where it lies, not just at the heap.
        Assert.InRange(Distance(prize, goal.Place), 0, 1);

        // A player who is far away isn't called back.
        PlayerFacade.Instance.Warp(beside + new Vector3(0, 0, 60));
        Assert.NotSame(goal, NextGoal());
        PlayerFacade.Instance.Warp(beside);
        Assert.Same(goal, NextGoal());

        prize.OnCollected(0);
        game.RunFor(1);
        Assert.NotSame(goal, NextGoal());
    }

    [Fact]
    public void TheWayHomeLeadsPastNoBossWhoIsStillToBeBeaten()
    {
        using var game = new TestGame();
        var cave = Enter(game, floor: 3);
        var boss = cave.GetAllInChildren<CombatZoneAnalytics>().Single(static zone => zone.HasBoss);
        // A player who has opened a new floor wants to go home.
        CaveLoadSettingsCollection.Instance.List[3].Unlock();
        // With no rocks left to call him, the way home is what remains.
        foreach (var heap in cave.GetChunksRoot()!.RocksChunks)
            heap.DestroyAllRocks();
        PlayerFacade.Instance!.Warp(new(0, 0, 495));
        game.RunFor(1);
        // He stands at Z 495, so a smaller Z leads him back. Once the boss is beaten, the goal
        // must lie beyond the boss instead.
        Assert.True(NextGoal().Place.Z < 495);

        boss.Need<CombatZone>().Complete();
        Assert.True(NextGoal().Place.Z > boss.Transform.Position.Z);
    }

    private static CaveModel Enter(TestGame game, int floor)
    {
        // The first day comes first because it loads the main scene and waits until he is free to
        // go.
        game.BeginFirstDay();
        return game.GoToFloor(floor);
    }

    /// <summary>
    /// Names no present goal, so the answer doesn't lean towards an earlier one. It is null if
    /// nothing is in reach.
    /// </summary>
    private static Goal NextGoal() => Goal.Next(PlayerFacade.Instance!.Transform.Position, reach: 200)!;

    /// <summary>
    /// Measures from the object itself, not from the Place of a goal, and leaves out height, since
    /// prizes hover.
    /// </summary>
    private static float Distance(Component thing, Vector3 place) =>
        Vectors.FlatDistance(thing.Transform.Position, place);
}
