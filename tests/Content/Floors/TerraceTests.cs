using Torvik.Content.Guidance.Tests;
using Torvik.Machines;

namespace Torvik.Content.Floors.Tests;

public sealed class TerraceTests
{
    /// <summary>World units from the middle of a heap to its edge, at most.</summary>
    private const float Heap = 18;

    [Fact]
    public void FromThePenthousesDoorTheWayLeadsRoundToTheNextRocksAndNotToTheWallBelowThem()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        game.GoToFloor(11).GetInChildren<Bridge>()!.Build();
        // A player who has just paid for the bridge stands there, and not at the door.
        game.RunFor(31);
        var (heaps, astray) = (0, new List<string>());

        foreach (var (goal, _, end) in WaysToHeaps.Follow(game))
        {
            var rest = goal.Place - end;
            if (rest.Length() > Heap || MathF.Abs(rest.Y) > 3)
                astray.Add($"{goal.GameObject.Path} {rest:0}");
            heaps++;
        }

        Assert.None(astray);
        Assert.Equal(PenthousePlan.Chunks.Length, heaps);
    }
}
