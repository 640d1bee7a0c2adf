using Torvik.Caves;
using Torvik.Combat;
using Torvik.Content.Mining;
using Torvik.Guidance;
using Torvik.HardMode;
using Torvik.Machines;
using Torvik.Mining;
using Torvik.Travel;

namespace Torvik.Content.Floors.Tests;

/// <summary>A heap pays only once its last rock is gone, so every rock needs a way to it.</summary>
public sealed class RockReachTests
{
    /// <summary>World units from the digger to the middle of a rock, with a hand's breadth to spare.</summary>
    private const float Reach = 2.4f;

    [Theory]
    [MemberData(nameof(ReachTests.Floors), MemberType = typeof(ReachTests))]
    public void ThePickaxeGetsAtEveryRock(string id, int difficulty)
    {
        using var game = new TestGame();
        HardModeController.Level = difficulty;
        game.Add(RockFields.Generator());
        var root = FloorMap.Build(id);
        game.Add(root);
        var cave = root.Need<CaveModel>();
        var loading = cave.LoadChunks(RocksGenerator.Instance!, RocksGenerator.Instance!.CreateRockDependencies(null));
        game.WaitFor(() => loading.IsCompleted);
        var rocks = root.GetAllInChildren<IMineable>().Select(static rock => rock.GameObject).ToArray();
        Assert.True(rocks.Length > 300);
        var heaps = cave.GetChunksRoot()!
            .RocksChunks.ToLookup(
                static chunk => chunk.GetInChildren<Goal>()?.IsDue() != false,
                static chunk => chunk.ActiveRocks.Select(static rock => rock.GameObject).ToArray()
            );

        // The light leads nobody behind a bridge that isn't paid. A player can break a rock that is in his way, so only
        // things that stay for good can bar it.
        foreach (var rock in rocks)
            rock.Active = false;
        PullLevers(game);
        Assert.None(FindUnreachable(game, heaps[true].SelectMany(static heap => heap)));
        // From the brink a player may reach across to a rock or two.
        Assert.All(
            heaps[false],
            heap => Assert.True(FindUnreachable(game, heap).Count > heap.Length / 2, heap[0].Path)
        );
        foreach (var bridge in game.Game.Scenes.FindAll<Bridge>())
            bridge.Build();
        PullLevers(game);
        Assert.None(FindUnreachable(game, rocks));
    }

    private static void PullLevers(TestGame game)
    {
        foreach (var lever in game.Game.Scenes.FindAll<Lever>())
            lever.DisableLever();
        game.RunFor(3.2f);
    }

    private static List<string> FindUnreachable(TestGame game, IEnumerable<GameObject> rocks)
    {
        var navigation = game.Game.Navigation;
        Assert.True(navigation.Sample(WayPointsRoot.Instance!.FirstWaypoint!.GetSpawnPoint(), 4, out var reached));
        var path = new NavPath();
        var unreachable = new List<string>();
        foreach (var rock in rocks)
        {
            // The rock stands in its own way to what lies behind it.
            rock.Active = true;
            var place = rock.Transform.Position;
            navigation.FindPath(reached, place, path);
            var end = path.Corners.LastOrDefault(reached);
            if (Vectors.FlatDistance(end, place) < Reach)
                reached = end;
            else
                unreachable.Add($"{rock.Path} at {place:0.0}, the way ends at {end:0.0}");
            rock.Active = false;
        }
        return unreachable;
    }
}
