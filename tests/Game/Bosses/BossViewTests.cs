/*
 * Checks that the camera in a boss fight keeps both fighters in the picture and moves calmly. Each
 * test sets up a camera with its rig, a player and a boss, lets the view settle for two seconds
 * and then measures. Some go through BossView, the others give a DuelFraming to a virtual camera
 * directly. Positions are judged in viewport coordinates, where 0 to 1 spans the picture.
 */
namespace Torvik.Bosses.Tests;

public sealed class BossViewTests
{
    private const float Height = 6;
    /// <summary>
    /// Half the width of the boss, measured from its middle to either side.
    /// </summary>
    private const float Girth = 2.9f;

    /// <summary>
    /// The rows put the player in front of, behind and beside the boss, near and as far as 52 away,
    /// and one uses an upright screen.
    /// </summary>
    [Theory]
    [InlineData(0, -3, 1280, 720)]
    [InlineData(0, 3, 1280, 720)]
    [InlineData(2, 24, 1280, 720)]
    [InlineData(-5, -26, 1280, 720)]
    [InlineData(30, 4, 1280, 720)]
    [InlineData(-12, 9, 720, 1280)]
    [InlineData(0, -52, 1280, 720)]
    public void BothAreSeenFromHeadToFootBelowTheBar(float x, float z, int width, int height)
    {
        using var game = new TestGame();
        Display.Current.Pixels = new(width, height);
        var camera = new Camera();
        game.Add(new GameObject("Camera") { camera, new CameraRig() });
        var player = game.Add(new GameObject("Player", at: new(x, 0, z)));
        var view = new BossView(priority: 1, distance: 30, pitch: 47, middle: .3f, Height);
        var boss = game.Add(new GameObject("Boss") { view });

        view.Show(player.Transform);
        game.RunFor(2);

        // These are offsets from the boss, which stands at the origin, so the player's position
        // can be used as it is. Each fighter is tested at the feet and at the head.
        foreach (var point in (Vector3[])[default, new(0, Height, 0), new(x, 0, z), new(x, 2.6f, z)])
        {
            var seen = camera.ToViewport(boss.Transform.Position + point);
            Assert.InRange(seen.X, .05f, .95f);
            // The upper limit of .86 keeps the heads below the bar.
            Assert.InRange(seen.Y, .12f, .86f);
            // The depth is checked too, because a point behind the camera could also land within
            // the range of X and Y.
            Assert.InRange(seen.Z, camera.Near, camera.Far);
        }
        // The sides of the boss may come right up to the edge of the picture, but not beyond it.
        foreach (var side in (float[])[-Girth, Girth])
            Assert.InRange(camera.ToViewport(boss.Transform.Position + new Vector3(side, 0, 0)).X, 0, 1);
    }

    /// <summary>There are buttons at the right edge.</summary>
    [Theory]
    [InlineData(9, -8)]
    [InlineData(22, -3)]
    [InlineData(30, 6)]
    public void ThePlayerStaysClearOfTheRightEdgeWhileTheBossIsSeen(float x, float z)
    {
        const float Right = .5f;

        using var game = new TestGame();
        var camera = new Camera();
        game.Add(new GameObject("Camera") { camera, new CameraRig() });
        var player = game.Add(new GameObject("Player", at: new(x, 0, z)));
        var framing = new DuelFraming
        {
            Opponent = game.Add(new GameObject("Boss")).Transform,
            Height = Height,
            Girth = Girth,
            Distance = 17,
            Middle = .3f,
            Pitch = 47,
            Right = Right,
        };
        game.Add(
            new GameObject("View")
            {
                new VirtualCamera { Follow = player.Transform, Body = framing },
            }
        );

        game.RunFor(2);

        // With Right at .5 the limit is .501 + .25 = .751, so about a quarter of the picture stays
        // free at the right.
        Assert.InRange(camera.ToViewport(player.Transform.Position).X, .4f, .501f + Right / 2);
        // The left side of the boss may touch the left edge, with .001 allowed for rounding.
        Assert.InRange(camera.ToViewport(new(-Girth, 0, 0)).X, -.001f, .5f);
    }

    [Fact]
    public void ABossThatLeapsAwayDoesNotTearThePictureAlong()
    {
        // The furthest the camera may move in one step of 1/30 second, which is 45 units a second.
        const float FastestGlide = 1.5f;

        using var game = new TestGame();
        var eye = game.Add(new GameObject("Camera") { new Camera(), new CameraRig() });
        var player = game.Add(new GameObject("Player"));
        var view = new BossView(priority: 1, distance: 30, pitch: 47, middle: .3f, Height);
        var boss = game.Add(new GameObject("Boss", at: new(0, 0, 3)) { view });
        view.Show(player.Transform);
        game.RunFor(2);

        // The boss leaps 20 units at once, from 3 to -17.
        boss.Transform.Position = new(0, 0, -17);
        var (before, fastest) = (eye.Transform.Position, 0f);
        for (var time = 0f; time < 2; time += 1 / 30f)
        {
            var last = eye.Transform.Position;
            game.Step(1 / 30f);
            fastest = MathF.Max(fastest, Vector3.Distance(last, eye.Transform.Position));
        }

        // The camera must really have followed. Without this check one that stands still would
        // pass the limit on its speed.
        Assert.True(Vector3.Distance(before, eye.Transform.Position) > 5);
        Assert.InRange(fastest, 0, FastestGlide);
    }

    [Fact]
    public void ThePictureStaysCalmWhileThePlayerDodgesABlow()
    {
        using var game = new TestGame();
        var eye = game.Add(new GameObject("Camera") { new Camera(), new CameraRig() });
        var player = game.Add(new GameObject("Player", at: new(2, 0, 2)));
        var view = new BossView(priority: 1, distance: 30, pitch: 47, middle: .3f, Height);
        game.Add(new GameObject("Boss") { view });
        view.Show(player.Transform);
        game.RunFor(2);
        // The height part of the view direction tells how steeply the camera looks down.
        var above = eye.Transform.Forward.Y;

        // A sidestep of 3 units must not change the tilt within the first second.
        player.Transform.Position = new(5, 0, 2);
        game.RunFor(1);
        Assert.Equal(above, eye.Transform.Forward.Y, .01f);

        game.RunFor(3);
        // If the player stays there, the camera does adapt in the end and looks down less steeply.
        Assert.True(eye.Transform.Forward.Y > above + .1f);
    }

    [Fact]
    public void ABossThatLiesIsSeenWholeWhileThePlayerWalksOn()
    {
        using var game = new TestGame();
        var camera = new Camera();
        game.Add(new GameObject("Camera") { camera, new CameraRig() });
        var player = game.Add(new GameObject("Player", at: new(12, 0, 3)));
        var boss = game.Add(new GameObject("Boss"));
        var framing = new DuelFraming
        {
            Opponent = boss.Transform,
            Height = Height,
            Width = Height,
            Distance = 17,
            Middle = .3f,
            Pitch = 25,
        };
        game.Add(
            new GameObject("View")
            {
                new VirtualCamera { Follow = player.Transform, Body = framing },
            }
        );

        game.RunFor(2);

        // Tests both ends of the boss, at -6 and 6, and the player's 12, all on the ground along
        // the middle line of the boss.
        foreach (var x in (float[])[-Height, Height, player.Transform.Position.X])
            Assert.InRange(camera.ToViewport(new(x, 0, 0)).X, .05f, .95f);
    }
}
