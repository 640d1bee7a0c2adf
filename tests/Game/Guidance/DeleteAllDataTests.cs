/*
 * Covers the reset of unfinished beginnings: Run drops the saved properties, here "coins", unless
 * "BlacksmithBought" is saved as true.
 */
using Velmora;

namespace Torvik.Guidance.Tests;

public sealed class DeleteAllDataTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyAPlayerWithoutASmithyStartsOver(bool hasSmithy)
    {
        using var game = new TestGame();
        var saves = DataSaveManager.Instance;
        saves.GetProperty("coins", 0).Value = 5;
        saves.GetProperty("BlacksmithBought", false).Value = hasSmithy;
        DeleteAllDataWhenTutorialNotCompleted.Run();
        Assert.Equal(hasSmithy, saves.HasProperty("coins"));
    }
}
