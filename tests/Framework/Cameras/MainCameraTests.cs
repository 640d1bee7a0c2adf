/*
 * Checks that MainCamera, sitting on one object with a Camera, can swap and restore the culling
 * mask and keeps its rendering path in step with the display quality.
 */
namespace Velmora.Tests;

public sealed class MainCameraTests
{
    [Fact]
    public void AnotherCullingLastsUntilTheFirstOneIsRestored()
    {
        using var game = new TestGame();
        var eye = new Camera { Layers = 0b1011 };
        var main = Add(game, eye);

        main.ChangeCulling(new CameraCullingSettings { Mask = 0b0100 });
        Assert.True(eye.Sees(2));
        // The mask is spoiled on purpose, so restoring must use the one remembered from before the
        // change.
        eye.Layers = 0;
        main.RestoreDefaultCulling();

        Assert.Equal(0b1011u, eye.Layers);
    }

    [Fact]
    public void TheRenderingPathFollowsTheQualityAndTellsOfRealChangesOnly()
    {
        using var game = new TestGame();
        Display.Current.Quality = Quality.High;
        var main = Add(game, new Camera());
        var changes = new List<RenderingPath>();
        main.OnChanged += () => changes.Add(main.RenderingPath);

        main.RenderingPath = RenderingPath.DeferredShading;
        main.RenderingPath = RenderingPath.Forward;
        Assert.Equal(Quality.High, Display.Current.Quality);
        main.RenderingPath = RenderingPath.VertexLit;
        Display.Current.Quality = Quality.Ultra;
        Display.Current.Quality = Quality.Medium;

        // Five assignments give two events: the two paths set at High change nothing, VertexLit
        // does, and only one of the two quality changes brings a new path.
        Assert.Equal([RenderingPath.VertexLit, RenderingPath.Forward], changes);
    }

    private static MainCamera Add(TestGame game, Camera eye)
    {
        var main = new MainCamera();
        game.Add(new GameObject("Camera") { eye, main });
        return main;
    }
}
