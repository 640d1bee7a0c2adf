/*
 * Checks how a virtual camera finds its place and angle, and how the real camera converts between
 * world, viewport and pixels. A body such as framing or a dolly places the virtual camera from the
 * target it follows, the rig takes that over during a frame, and the tests read the result from
 * the rig or from the camera beside it. Therefore a frame has to run after each change and before
 * each check.
 */
namespace Engine.Tests;

public sealed class VirtualCameraTests
{
    private sealed class Walker : Component
    {
        protected override void OnFrame() => Transform.Position += new Vector3(6, 0, 0) * Time.Delta;
    }

    /// <summary>
    /// Damping that closed a fixed share of the distance per frame would lag more at 20 frames a
    /// second than at 144. At a speed of 6, a lag of 1.304 means that the camera is about .217
    /// seconds behind, whatever the frame length.
    /// </summary>
    [Fact]
    public void TheLagIsTheSameAtEveryFrameRate()
    {
        var lags = new[] { 1 / 144f, 1 / 60f, 1 / 20f }.Select(frame =>
        {
            using var game = new TestGame();
            var rig = game.AddRig();
            var walker = new Walker();
            game.Add(walker);
            var camera = game.AddCamera("camera");
            camera.Follow = walker.Transform;
            camera.Body = new Framing { Damping = new(1) };
            // Two seconds give the lag time to level off before it is measured.
            game.Game.RunFor(2, frame);
            return walker.Transform.Position.X - rig.Transform.Position.X;
        });

        Assert.All(lags, lag => Assert.Equal(1.304f, lag, .01f));
    }

    /// <summary>
    /// With a damping of 2 a single frame would leave the camera far behind a jump of 500. Settling
    /// comes after the jump and before the frame, and has to work alike for the whole rig and for
    /// one camera.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterATeleportSettlingEndsTheLag(bool wholeRig)
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        var player = game.Add(new GameObject("Player"));
        var camera = game.AddCamera("camera");
        camera.Follow = player.Transform;
        camera.Body = new Framing { Damping = new(2) };
        game.Step();

        player.Transform.Position = new(500, 0, 0);
        if (wholeRig)
            rig.Settle();
        else
            camera.Settle();
        game.Step();

        Assert.Equal(500, rig.Transform.Position.X, .01f);
    }

    /// <summary>
    /// The framed point is the player's place plus the offset, (3, 0, 5) + (0, 1, 0) = (3, 1, 5).
    /// It has to appear at the chosen part of the picture and at the same depth on wide and on tall
    /// displays, even with a turned camera.
    /// </summary>
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void FramingPlacesItsTargetInThePicture(int width, int height)
    {
        using var game = new TestGame();
        Display.Current.Pixels = new(width, height);
        var camera = game.AddRig().Need<Camera>();
        var player = game.Add(new GameObject("Player", at: new(3, 0, 5)));
        var framing = new Framing { Yaw = 30, Offset = new(0, 1, 0) };
        var shot = game.AddCamera("shot");
        shot.Follow = player.Transform;
        shot.Body = framing;

        game.Step();
        AssertNear(new(.5f, .5f, Framing.CloseDistance), camera.ToViewport(new(3, 1, 5)));
        // No damping is set, so the new place in the picture is reached in one frame.
        framing.Screen = new(.3f, .4f);
        game.Step();
        AssertNear(new(.3f, .4f, Framing.CloseDistance), camera.ToViewport(new(3, 1, 5)));
    }

    [Fact]
    public void SmallStepsWithinTheDeadZoneDoNotMoveTheCamera()
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        var player = game.Add(new GameObject("Player"));
        var shot = game.AddCamera("shot");
        shot.Follow = player.Transform;
        shot.Body = new Framing { DeadZone = 1 };
        game.Step();
        var before = rig.Transform.Position;

        // A step of .9 stays inside the zone of 1, so the camera must not move at all, hence the
        // exact comparison. At 3 the camera makes up only what exceeds the zone, 3 - 1 = 2.
        player.Transform.Position = new(.9f, 0, 0);
        game.Step();
        Assert.Equal(before, rig.Transform.Position);
        player.Transform.Position = new(3, 0, 0);
        game.Step();
        Assert.Equal(before.X + 2, rig.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void LookAtKeepsItsTargetAtAPlaceOfThePicture()
    {
        using var game = new TestGame();
        var camera = game.AddRig().Need<Camera>();
        var target = game.Add(new GameObject("Target", at: new(-12, 0, 9)));
        var shot = game.AddCamera("shot", new(0, 2, 0));
        shot.LookAt = target.Transform;
        // The body is left unset, so the camera stays at (0, 2, 0) and only turns, until the
        // target is right of the middle at .7 of the width.
        shot.AimScreen = new(.7f, .5f);

        game.Step();

        var seen = camera.ToViewport(target.Transform.Position);
        Assert.Equal(.7f, seen.X, .01f);
        Assert.Equal(.5f, seen.Y, .02f);
    }

    [Fact]
    public void ADollyRidesItsPathAtEvenSpeed()
    {
        var path = new CameraPath(new(0, 0, 0), new(10, 0, 0), new(20, 0, 10), new(20, 0, 30));
        // The argument of At is a length along the path, so points 1 apart in it are about 1 apart
        // in space, even in the bend. The loop stops 1 before the end to keep the second point on
        // the path.
        for (float way = 0; way < path.Length - 1; way++)
            Assert.Equal(1, Vector3.Distance(path.At(way), path.At(way + 1)), .05f);

        using var game = new TestGame();
        var rig = game.AddRig();
        var target = game.Add(new GameObject("Target", at: new(20, 0, 20)));
        var dolly = new Dolly(path);
        var shot = game.AddCamera("shot");
        shot.Follow = target.Transform;
        shot.Body = dolly;
        game.Step();
        Assert.Equal(0, rig.Transform.Position.X, .01f);
        // Part is a share of the whole path: 0, the default, is its start and 1 its end at Z 30.
        dolly.Part = 1;
        game.Step();
        Assert.Equal(30, rig.Transform.Position.Z, .01f);
        // Nearest takes over from Part, which is still 1: the dolly goes to the point closest to
        // the target, at Z 20.
        dolly.Nearest = true;
        game.Step();
        Assert.Equal(20, rig.Transform.Position.Z, .05f);
        // The ground shifts the whole path by 5 along Z. A point at Z 20 still exists on it, so
        // nothing changes until the target moves to the origin; then the shifted start at Z 5 is
        // the nearest.
        dolly.Ground = game.Add(new GameObject("Ground", at: new(0, 0, 5))).Transform;
        game.Step();
        Assert.Equal(20, rig.Transform.Position.Z, .05f);
        target.Transform.Position = default;
        game.Step();
        Assert.Equal(5, rig.Transform.Position.Z, .05f);
    }

    [Fact]
    public void PixelsAndWorldPointsConvertBothWays()
    {
        using var game = new TestGame();
        Display.Current.Pixels = new(1000, 800);
        var camera = game.AddRig().Need<Camera>();
        game.AddCamera("shot", new(1, 2, 3)).Transform.LocalAngles = new(20, 40, 0);
        game.Step();
        // The point lies 10 ahead, 1 to the right and 1 down. Pixels count downwards, so on a
        // display of 1000x800 both of its coordinates exceed the middle, (500, 400).
        var point =
            camera.Transform.Position + camera.Transform.Forward * 10 + camera.Transform.Right - camera.Transform.Up;

        var pixel = camera.ToScreen(point);
        Assert.True(pixel is { X: > 500, Y: > 400 }, "to the right of the middle and below it");

        // A pixel holds no depth, so the ray gets the distance back from the known point. This
        // works only if the direction has length 1. The viewport keeps the depth in Z and needs no
        // such help.
        var (from, direction) = camera.ScreenRay(new(pixel.X, pixel.Y));
        AssertNear(point, from + direction * Vector3.Distance(from, point));
        AssertNear(point, camera.ToWorld(camera.ToViewport(point)));
    }

    /// <summary>
    /// One tolerance covers the three axes together, so for viewport points it mixes shares of the
    /// picture with depth.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .01f, $"expected {expected}, was {actual}");
}
