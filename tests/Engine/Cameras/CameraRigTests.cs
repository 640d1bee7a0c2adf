/*
 * Checks which virtual camera the rig shows and how its picture travels from one to the next. Each
 * test builds its own game, adds a rig and cameras, changes priorities, activity, shots or states,
 * and lets frames run before it reads the rig's choice and place, because both are worked out
 * during a frame. Where cameras stand apart they do so along X, so one coordinate tells how far a
 * blend has come.
 */
namespace Engine.Tests;

public sealed class CameraRigTests
{
    [Fact]
    public void TheHighestPriorityIsShownAndOfEqualsTheOneActivatedLast()
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        var first = game.AddCamera("first");
        var second = game.AddCamera("second", new(10, 0, 0), priority: -1);
        game.Step();
        Assert.Same(first, rig.Live);

        // The live camera changes in the next frame, while the picture needs the rig's blend of 1
        // second to follow; 1.1 seconds reach past its end.
        second.Priority = 100;
        game.Step();
        Assert.Equal((second, true), (rig.Live, rig.IsBlending));
        game.RunFor(1.1f);
        Assert.Equal((10, false), (rig.Transform.Position.X, rig.IsBlending));

        second.GameObject.Active = false;
        game.RunFor(1.1f);
        Assert.Same(first, rig.Live);

        // With both at priority 0, the camera activated last wins. Its own blend of 0 replaces the
        // rig's 1, so a single frame brings X to 10.
        second.Priority = 0;
        second.Blend = 0;
        second.GameObject.Active = true;
        game.Step();
        Assert.Equal((second, 10), (rig.Live, rig.Transform.Position.X));

        second.GameObject.Destroy();
        game.RunFor(2);
        Assert.Equal((first, 0), (rig.Live, rig.Transform.Position.X));
    }

    /// <summary>
    /// The picture sets out for 10, turns back in frame 25 and turns again in frame 40. Each new
    /// blend has to start from the picture as it stands; starting from a camera's own place could
    /// move X by more than .4 in one frame.
    /// </summary>
    [Fact]
    public void AChangeOfMindOnTheWayNeverJumps()
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        game.AddCamera("first");
        var second = game.AddCamera("second", new(10, 0, 0), priority: 100);
        // The second camera sits out the first frame, so the rig begins at 0, the value that the
        // loop compares with first.
        second.GameObject.Active = false;
        game.Step();
        second.GameObject.Active = true;

        float last = 0;
        for (var i = 0; i < 100; i++)
        {
            if (i == 25)
                second.Priority = -1;
            if (i == 40)
                second.Priority = 100;
            game.Step();
            Assert.InRange(MathF.Abs(rig.Transform.Position.X - last), 0, .4f);
            last = rig.Transform.Position.X;
        }
        Assert.Equal(10, last, .01f);
    }

    [Fact]
    public void NobodyFliesToAnotherPlaceOfTheWorld()
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        game.AddCamera("here");
        game.Step();

        // Over a distance of 400 the rig cuts within one frame in spite of its blend of 1, whereas
        // a distance of 10 is blended.
        game.AddCamera("elsewhere", new(400, 0, 0), priority: 1);
        game.Step();

        Assert.Equal((400, false), (rig.Transform.Position.X, rig.IsBlending));
    }

    [Fact]
    public void OneThatComesAndGoesInTheSameFrameIsNotShown()
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        var usual = game.AddCamera("usual");
        game.Step();

        // It is destroyed before a frame has run, so its higher priority must not count.
        game.AddCamera("gone", priority: 1).GameObject.Destroy();
        game.Step();

        Assert.Equal((usual, usual.Far), (rig.Live, rig.View.Far));
    }

    [Fact]
    public void ATimelinesShotsOverrulePrioritiesAndSoloEverything()
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        var usual = game.AddCamera("usual", priority: 50);
        var first = game.AddCamera("first", new(10, 0, 0));
        var second = game.AddCamera("second", new(20, 0, 0));
        game.Step();
        // A shot gives its start, its end, its camera and optionally a blend, in seconds. Both
        // shot cameras have priority 0 against 50, so only the timeline can make them live.
        var player = new TimelinePlayer
        {
            Timeline = new()
            {
                new CameraTrack { { 0, 1, first }, { 1, 2, second, .5f } },
            },
        };
        game.Add(player);

        player.Play();
        game.Step(.1f);
        Assert.Equal((first, 10f), (rig.Live, rig.Transform.Position.X));
        // The timeline now stands at 1.1, which is .1 into the second shot's blend of .5.
        game.Game.RunFor(1, .1f);
        Assert.Equal((second, true), (rig.Live, rig.IsBlending));

        // Solo beats even a running shot and cuts to its camera. Once it is cleared, the picture
        // is back at 20 in one frame, without a blend.
        rig.Solo = usual;
        game.Step(.1f);
        Assert.Equal(0, rig.Transform.Position.X);
        rig.Solo = null;
        game.Step(.1f);
        Assert.Equal(20, rig.Transform.Position.X);

        // At about 2.3 the last shot is over, so priorities decide again and the rig's blend of 1
        // is still under way.
        game.Game.RunFor(1, .1f);
        Assert.Equal((usual, true), (rig.Live, rig.IsBlending));
    }

    [Fact]
    public void AnAnimatorsStateChoosesAmongItsCameras()
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        var states = new Animator
        {
            Controller = new()
            {
                ["Player"] = new(),
                ["Shop"] = new(),
                ["Map"] = new(),
            },
        };
        // Priority 1000 would win the rig, yet the state camera is what becomes live: the cameras
        // it manages do not compete by themselves.
        var near = new VirtualCamera { Priority = 1000 };
        var shop = new VirtualCamera { Blend = .5f };
        game.Add(
            new GameObject("Cameras")
            {
                states,
                new GameObject("Near") { near },
                new GameObject("Shop", at: new(8, 0, 0)) { shop },
                new StateCamera { States = states, Cameras = { ["Player"] = near, ["Shop"] = shop } }.As(
                    out var camera
                ),
            }
        );

        game.Step();
        Assert.Equal((camera, near), (rig.Live, camera.Current));
        states.Play("Shop");
        // This is half of the shop camera's blend of .5, so X is near 4 of 8, give or take the
        // easing.
        game.RunFor(.25f);
        Assert.InRange(rig.Transform.Position.X, 2, 6);
        game.RunFor(.5f);
        Assert.Equal(8, rig.Transform.Position.X);
        // Map has no entry in Cameras, so the camera of the previous state stays.
        states.Play("Map");
        game.Step();
        Assert.Same(shop, camera.Current);
    }

    [Fact]
    public void ShakesAddUpAndEachFadesByItself()
    {
        using var game = new TestGame();
        var rig = game.AddRig();
        game.AddCamera("camera");
        game.Step();

        rig.Shake(strength: 2, seconds: 1);
        rig.Shake(strength: 4, seconds: .5f);
        Assert.Equal(6, rig.ShakeNow);
        // Strength falls evenly over each shake's own time: after .25 seconds 2 * .75 + 4 * .5 =
        // 3.5.
        game.Game.RunFor(.25f, .05f);
        Assert.Equal(3.5f, rig.ShakeNow, 1e-3f);
        Assert.InRange(Vector3.Distance(rig.Transform.Position, rig.View.At), 1e-4f, .2f);

        game.Game.RunFor(1, .05f);
        Assert.Equal((0, rig.View.At), (rig.ShakeNow, rig.Transform.Position));

        rig.Shake(strength: 2, seconds: 1);
        // Game time stands still here, yet the shake runs out, because it fades in unscaled time.
        Time.Scale = 0;
        game.Game.RunFor(1.1f, .05f);
        Assert.Equal(0, rig.ShakeNow);
    }
}
