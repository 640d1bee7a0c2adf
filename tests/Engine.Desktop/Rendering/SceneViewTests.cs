/*
 * Turns and places a camera without opening a window, and checks the point on which SceneView
 * centres the fog.
 */
namespace Engine.Desktop.Tests;

public sealed class SceneViewTests
{
    [Theory]
    [InlineData(6)]
    [InlineData(50)]
    public void TheMiddleOfFogNeverJumpsWhileACameraLooksUp(float height)
    {
        using var game = new Game();
        var camera = new Camera();
        var eye = new GameObject("Eye", at: new(0, height, 0)) { camera };
        var view = new SceneView();
        Vector3? last = null;
        // The camera turns from steeply down to above the horizon. From a height of 50, its line
        // of sight meets the ground 572 away at 5 degrees and 635 away at 4.5, so following that
        // point would far exceed the 4 allowed.
        for (var pitch = 85f; pitch > -30; pitch -= .5f)
        {
            eye.Transform.LocalAngles = new(pitch, 0, 0);
            view.Set(camera, 1);
            // The first turn has nothing before it and is compared with itself.
            Assert.InRange(Vectors.FlatDistance(view.Focus, last ?? view.Focus), 0, 4);
            last = view.Focus;
        }
    }

    [Fact]
    public void FogLiesAboutWhatAHighCameraShows()
    {
        using var game = new Game();
        var camera = new Camera();
        _ = new GameObject("Eye", at: new(0, 50, -45)) { camera };
        // From (0, 50, -45) this direction leads straight to the origin, so the focus must lie
        // there.
        camera.Transform.Rotation = Angles.Look(new(0, -50, 45));
        var view = new SceneView();
        view.Set(camera, 1);
        Assert.InRange(view.Focus.Length(), 0, .01f);
    }
}
