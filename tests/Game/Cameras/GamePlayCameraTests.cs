namespace Torvik.Cameras.Tests;

public sealed class GamePlayCameraTests
{
    [Fact]
    public void AShotGoesItsWayAndCallsOnceAtItsEnd()
    {
        using var game = new TestGame();
        var camera = new GamePlayCamera();
        game.Add(
            new GameObject("Camera")
            {
                new Camera(),
                new CameraRig { Blend = 0 },
                camera,
            }
        );
        game.Step();
        var calls = 0;

        camera.PlayAnimation(new(10, 0, 0), new(10, 0, 10), 1, () => calls++);
        game.RunFor(.5f);
        Assert.Equal(5, camera.Transform.Position.X, .5f);
        game.RunFor(.6f);
        Assert.Equal((false, 1), (camera.IsAnimating, calls));

        camera.PlayAnimation(default, default, 0, () => calls++);
        Assert.Equal(2, calls);

        camera.PlayAnimation(default, Vector3.UnitZ, 1, () => calls++);
        camera.StopAnimation();
        game.RunFor(2);
        Assert.Equal(2, calls);
    }
}
