/*
 * Checks how an UpgradeItem picks the model under its SpawnPoint: the entry with the highest
 * threshold not above the node's level. Level 7 passes 2 and 5 but not 10, so Iron shows; level 1
 * is below them all and falls back to the first entry, Wood.
 */
using Torvik.Economy;

namespace Torvik.Items.Tests;

public sealed class UpgradeItemTests
{
    [Fact]
    public void TheLevelChoosesTheModel()
    {
        using var game = new TestGame();
        var node = new UpgradeNode { Id = "pickaxe" };
        node.SetLevel(7);
        var item = game.Add(
            new UpgradeItem
            {
                UpgradeNode = node,
                SpawnPoint = game.Add(new GameObject("Hand")),
                Items = [new(2, Wood), new(5, Iron), new(10, Gold)],
            }
        );
        List<string?> shown = [item.CurrentItem?.Name];

        foreach (var level in (int[])[10, 1])
        {
            node.SetLevel(level);
            shown.Add(item.CurrentItem?.Name);
        }
        // Level 4 would still show Wood; the free upgrade makes it 5, which reaches Iron's
        // threshold exactly.
        node.SetLevel(4);
        item.UpgradeForFree();
        shown.Add(item.CurrentItem?.Name);
        game.Step();

        Assert.Equal(["Iron", "Gold", "Wood", "Iron"], shown);
        Assert.Single(item.SpawnPoint);
    }

    private static GameObject Wood() => new("Wood");

    private static GameObject Iron() => new("Iron");

    private static GameObject Gold() => new("Gold");
}
