/*
 * Checks that the town can be walked: by a search over a grid of the whole finished town, and by a
 * player who is steered with the stick through narrow places. The search asks IsFree for each cell
 * it reaches, and Explore returns the length of the shortest way to each free cell, which the
 * first test compares with the straight line. The steering tests wait until the scene is loaded
 * and the loading screen has released the input, then warp the player into town, hold the stick
 * and demand progress within a time limit.
 */
using Torvik.Caves;
using Torvik.Content.Tavern;
using Torvik.Hero;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Town.Buildings;

namespace Torvik.Content.Town.Tests;

/// <summary>The town's buildings may not stand in its people's way.</summary>
public sealed class TownWaysTests
{
    private const float Step = .5f;
    /// <summary>
    /// Bounds the search. Open ground without a wall around it would otherwise let Explore go on
    /// for ever.
    /// </summary>
    private const float Reach = 45;
    private const float Girth = .65f;

    /// <summary>
    /// Filled by the overlap query and read at once in IsFree; the search may ask for some 25,000
    /// cells, all through this one list.
    /// </summary>
    private readonly List<Collider> _met = [];

    [Fact]
    public void EveryRingIsReachedWithoutADetourInTheFinishedTown()
    {
        const float LongestDetour = 1.6f;
        const float AtThePortal = 4;

        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(() => PlayerFacade.Instance is not null);
        var rings = game.Game.Scenes.FindAll<UiTrigger>(inactive: true);
        foreach (var building in game.Game.Scenes.FindAll<Building>(inactive: true))
        {
            // A building's own ring is tested before that building stands but after the earlier
            // ones in the list do, because the player has to reach it to pay.
            foreach (var ring in rings.Where(ring => ring.GetInParents<Building>() == building))
                Assert.True(IsFree(game, ring.Transform.Position), $"One can't pay for {building.Name}");
            building.SetAsBuilt();
            game.Step();
        }

        // Explored only now, when all buildings stand.
        var ways = Explore(game);
        var places = rings
            .Where(static ring => ring.GetInParents<Building>() is null)
            .Select(static ring => ring.Transform.Position)
            .Append(EmptyPurse.BeforeDoor)
            .Where(static place => place.Length() > AtThePortal);
        // A place 20 from the middle may take up to 32 on foot. A place that can't be reached has
        // no entry, counts as infinitely far and fails. Places within 4 of the middle are left
        // out, since there a small detour makes a large ratio.
        Assert.All(
            places,
            place =>
            {
                var straight = new Vector2(place.X, place.Z).Length();
                Assert.InRange(
                    ways.GetValueOrDefault(Cell(place), float.PositiveInfinity) / straight,
                    0,
                    LongestDetour
                );
            }
        );
    }

    /// <param name="z">Where the player begins, beside the bridge.</param>
    /// <param name="way">-1 for west, 1 for east.</param>
    [Theory]
    [InlineData(-7, -2, -1)]
    [InlineData(-7, 1, -1)]
    [InlineData(-20, 8, 1)]
    public void APlayerWhoRunsAgainstTheBankSlidesOntoTheBridge(float x, float z, int way)
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading);
        // Single throws unless exactly one building has this condition, so the right bridge is
        // finished.
        game.Game.Scenes.FindAll<Building>(inactive: true)
            .Single(static building => building.IsBuiltCondition == TownBridge.BridgeIsMended)
            .SetAsBuilt();
        var player = PlayerFacade.Instance!.Transform;
        // The loading screen takes all keys until it is gone.
        game.WaitFor(static () => !InputState.Current.IsChoosing);
        PlayerFacade.Instance!.Warp(new(x, 0, z));

        InputState.Current.MoveStick(Stick.Left, new(way, 0));
        game.WaitFor(() => TownPlan.IsOnBridge(new(player.Position.X, player.Position.Z)), limit: 4);
        // Reaching the bridge isn't enough: the player has to get more than 11 from his start, so
        // from -7 he passes -18 going west.
        game.WaitFor(() => MathF.Abs(player.Position.X - x) > 11, limit: 3);
    }

    [Fact]
    public void OneWalksAlongTheBrookBehindTheCrateAndRoundTheLimeTree()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading);
        game.Game.Scenes.Find<Blacksmith>(inactive: true)!.BuyBlacksmith();
        var player = PlayerFacade.Instance!.Transform;
        game.WaitFor(static () => !InputState.Current.IsChoosing);
        PlayerFacade.Instance!.Warp(new(-9.4f, 0, -8));
        game.Step();
        // Makes sure that the crate is there; without it the walk would show nothing about the way
        // behind it.
        Assert.Contains(game.Game.Scenes.FindAll<BoxCollider>(), static one => one.Name == "Town crate");

        // The player is first shown how the smithy rises.
        InputState.Current.MoveStick(Stick.Left, new(0, 1));
        game.WaitFor(() => player.Position.Z > 16, limit: 18);
    }

    [Theory]
    [InlineData(36, -16, 0, -1)] // Around the tavern
    [InlineData(-27, -6.8f, -1, 0)] // From Ambrose to his cake, in front of the tower
    public void OneWalksBetweenHouseAndFence(float x, float z, int wayX, int wayZ)
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading);
        var player = PlayerFacade.Instance!.Transform;
        game.WaitFor(static () => !InputState.Current.IsChoosing);
        PlayerFacade.Instance!.Warp(new(x, 0, z));

        InputState.Current.MoveStick(Stick.Left, new(wayX, wayZ));
        game.WaitFor(() => Vectors.FlatDistance(player.Position, new(x, 0, z)) > 5, limit: 3);
    }

    /// <summary>
    /// Rounds to the nearest cell: (5.2, -3.1) becomes (10, -6), which stands for the point (5,
    /// -3).
    /// </summary>
    private static (int, int) Cell(Vector3 place) =>
        ((int)MathF.Round(place.X / Step), (int)MathF.Round(place.Z / Step));

    /// <summary>
    /// Tests a body's width from 1.4 to 2 above the ground, so low things don't block. Triggers are
    /// left out, or the rings would block themselves, and the player's own colliders don't count.
    /// </summary>
    private bool IsFree(TestGame game, Vector3 place)
    {
        const float OverSteps = 1.4f;
        const float Head = 2;

        var foot = place with { Y = TownPlan.Ground.HeightAt(new(place.X, place.Z)) };
        var (low, high) = (foot + new Vector3(0, OverSteps, 0), foot + new Vector3(0, Head, 0));
        game.Game.Physics.OverlapCapsule(low, high, Girth, _met, triggers: false);
        return _met.TrueForAll(static collider => collider.GetInParents<PlayerFacade>() is not null);
    }

    /// <summary>Measures how far each place is from the portal on foot.</summary>
    private Dictionary<(int, int), float> Explore(TestGame game)
    {
        var (ways, open) = (new Dictionary<(int X, int Z), float>(), new PriorityQueue<(int X, int Z), float>());
        // The start lies 3 from the middle and begins with a way of 3, so that lengths compare
        // with straight distances from the middle.
        open.Enqueue(Cell(new(0, 0, -3)), 3);
        while (open.TryDequeue(out var cell, out var way))
        {
            var place = new Vector3(cell.X, 0, cell.Z) * Step;
            // The queue gives out the shortest way first, so a cell's first entry is final and
            // later copies are dropped.
            if (ways.ContainsKey(cell) || place.Length() > Reach || !IsFree(game, place))
                continue;
            ways[cell] = way;
            // A straight step costs .5 and a diagonal one about .71. The cell itself is queued as
            // well, but is dropped because it already has its way.
            for (var x = -1; x <= 1; x++)
            for (var z = -1; z <= 1; z++)
                open.Enqueue((cell.X + x, cell.Z + z), way + new Vector2(x, z).Length() * Step);
        }
        return ways;
    }
}
