using Torvik.Caves;
using Torvik.Content.Guidance.Tests;
using Torvik.DevTools;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Mining;

namespace Torvik.Content.Floors.Tests;

public sealed class TerraceTests
{
    /// <summary>From the middle of a heap to its edge, at most.</summary>
    private const float Heap = 16;

    [Fact]
    public void FromThePenthousesDoorTheWayLeadsRoundToTheNextRocksAndNotToTheWallBelowThem()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        AdminOptions.SelectCave(11);
        AdminOptions.SpawnCave();
        game.WaitFor(() => CaveLoader.CurrentSettings?.CaveLevel == 11 && !CaveLoader.IsLoading, limit: 30);
        CaveLoader.LoadedCave!.GetInChildren<Bridge>()!.Build();
        game.RunFor(3);
        foreach (var other in game.Game.Scenes.FindAll<Goal>())
            other.Enabled = other.FindPlace is not null && other.GetInParents<RocksChunkBase>().Exists();
        var door = PlayerFacade.Instance!.Transform.Position;
        var way = new NavPath { EndsAtObstacles = true };
        var (heaps, astray) = (0, new List<string>());

        while (Goal.Next(door, 200) is { } goal)
        {
            game.Game.Navigation.FindPath(door, goal.Place, way);
            var rest = goal.Place - way.Corners[^1];
            if (rest.Length() > Heap || MathF.Abs(rest.Y) > 3)
                astray.Add($"{goal.GameObject.Path} {rest:0}");
            goal.GetInParents<RocksChunkBase>()!.DestroyAllRocks();
            game.Step();
            heaps++;
        }

        Assert.True(astray.Count == 0, string.Join('\n', astray));
        Assert.Equal(PenthousePlan.Chunks.Length, heaps);
    }
}
