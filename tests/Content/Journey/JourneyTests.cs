using Torvik.Caves;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Town;

namespace Torvik.Content.Journey.Tests;

/// <summary>The first quarter of an hour. The measurement of the same name plays the whole game.</summary>
public sealed class JourneyTests
{
    [Fact]
    public void APlayerWinsTheFirstFloorAndAlwaysHasSomethingNew()
    {
        using var game = new TestGame();
        game.Game.Scenes.Load(MainScene.Key);
        var diary = new Diary(game.Game);
        var newcomer = new Newcomer(game.Game);
        newcomer.Stepped += diary.Look;

        var isThere = newcomer.Reaches(static () => CaveLoader.CurrentSettings?.Id == "post_gallery", seconds: 15 * 60);

        Assert.True(isThere, newcomer.ToString());
        Assert.Empty(diary.Lulls);
    }
}
