/*
 * Checks that destroying one ShadowDistanceChanger hands the shadow distance to one that is still
 * there, and that the distance becomes null once none is left.
 */
namespace Torvik.Lighting.Tests;

public sealed class ShadowDistanceTests
{
    [Fact]
    public void APlaceThatGoesLeavesTheShadowsToTheNextOne()
    {
        using var game = new TestGame();
        var cave = game.Add(new ShadowDistanceChanger { Distance = 10 });
        var town = game.Add(new ShadowDistanceChanger { Distance = 30 });

        cave.GameObject.Destroy();
        game.Step();
        Assert.Equal(30, Display.Current.ShadowDistance);

        town.GameObject.Destroy();
        game.Step();
        Assert.Null(Display.Current.ShadowDistance);
    }
}
