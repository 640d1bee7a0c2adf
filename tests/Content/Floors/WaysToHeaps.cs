using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Content.Floors.Tests;

internal static class WaysToHeaps
{
    /// <summary>
    /// Each heap in the order in which the light chooses them, and where its way from the player's place ends. Each
    /// heap is dug away before the next.
    /// </summary>
    public static IEnumerable<(Goal Goal, RocksChunkBase Heap, Vector3 End)> Follow(TestGame game)
    {
        foreach (var other in game.Game.Scenes.FindAll<Goal>())
            other.Enabled = other.FindPlace is not null && other.GetInParents<RocksChunkBase>().Exists();
        var door = PlayerFacade.Instance!.Transform.Position;
        var way = new NavPath { EndsAtObstacles = true };

        while (Goal.Next(door, 200) is { } goal)
        {
            var heap = goal.GetInParents<RocksChunkBase>()!;
            game.Game.Navigation.FindPath(door, goal.Place, way);
            yield return (goal, heap, way.Corners[^1]);
            heap.DestroyAllRocks();
            game.Step();
        }
    }
}
