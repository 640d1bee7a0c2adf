namespace Torvik.Cameras.Tests;

public sealed class CameraVolumeTests
{
    [Fact]
    public void TheWorldStaysBlurredUntilTheLastWindowBeforeItCloses()
    {
        using var game = new TestGame();
        var volume = game.Add(new CameraVolume());
        var window = game.Add(new BlursWorld()).GameObject;
        var question = game.Add(new BlursWorld()).GameObject;
        Assert.Equal(1, Blur());

        // Windows outlive a scene, but its cameras don't.
        volume.GameObject.Destroy();
        game.Step();
        game.Add(new CameraVolume());
        Assert.Equal(1, Blur());

        question.Active = false;
        Assert.Equal(1, Blur());
        window.Destroy();
        Assert.Equal(0, Blur());

        float Blur()
        {
            game.RunFor(1);
            return Looks.Current.Blur;
        }
    }
}
