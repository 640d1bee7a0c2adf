using Torvik.Cameras;

namespace Torvik.Tests;

public sealed class FadeObjectsTests
{
    [Fact]
    public void AHouseFadesAwayAndComesBackButItsSignStays()
    {
        using var game = new TestGame();
        var (wall, sign, hidden) = (new MeshRenderer(), new MeshRenderer(), new MeshRenderer { Enabled = false });
        var house = game.Add(
            new GameObject("House")
            {
                new GameObject("Wall") { wall },
                new GameObject("Cellar") { hidden },
                new GameObject("Sign", tag: FadeObjects.SkipInFading) { sign },
            }
        );
        var fade = game.Add(new FadeObjects { ParentOfObjectsToFade = [house] });

        fade.FadeAllObjects();
        game.RunFor(.5f);
        Assert.Equal(.5f, wall.Visibility, .05f);
        game.RunFor(.6f);
        Assert.Equal((false, true, 1), (wall.Enabled, sign.Enabled, sign.Visibility));

        fade.FadeAllObjects();
        fade.ShowAllObjects();
        game.RunFor(1.1f);
        Assert.Equal((true, 1, false), (wall.Enabled, wall.Visibility, hidden.Enabled));
    }
}
