/*
 * Checks three ways of walking: a pedestrian between two ends, a character who plays a scene and
 * goes home, and an avatar moved by its clips. The first two need a ground and a NavSurface before
 * the walker is added, since a NavAgent moves them. The avatar has no agent and gets about by root
 * motion alone. The tests let game time pass and then look at places, speeds and counts.
 */
using Torvik.Strolling;
using Velmora;

namespace Torvik.Tests.Strolling;

public sealed class WalkerTests
{
    [Fact]
    public void APedestrianGoesToAndFroAtThePaceOfTheGameplay()
    {
        using var game = new TestGame();
        // The box is 2 high and centred at -1, so its top lies at 0, where the walkers stand.
        game.Add(new GameObject("Ground", at: new(0, -1, 0)) { new BoxCollider { Size = new(40, 2, 10) } });
        game.Add(new NavSurface { Size = new(40, 10, 10) });
        var time = new TimeManager();
        game.Add(new GameObject("Time") { time });
        var agent = new NavAgent { Speed = 6 };
        game.Add(
            new GameObject("Pedestrian", at: new(-8, 0, 0))
            {
                agent,
                new Pedestrian { LeftPoints = [new(-10, 0, 0)], RightPoints = [new(10, 0, 0)] },
            }
        );

        // From -8 to 9 are 17 units, about 3 seconds at speed 6. Coming back below 5 shows that he
        // has turned round.
        game.WaitFor(() => agent.Transform.Position.X > 9, 6);
        game.WaitFor(() => agent.Transform.Position.X < 5, 6);
        Assert.Equal(6, agent.Velocity.Length(), .1f);

        time.GameplayTimeScale = .5f;
        // The second gives the agent time to slow down to 6 * .5 = 3. The left end is still far
        // away, so he is walking when the speed is read.
        game.RunFor(1);
        Assert.Equal(3, agent.Velocity.Length(), .1f);
    }

    [Fact]
    public void ACharacterPlaysHisSceneOnceAndGoesHomeAfterwards()
    {
        using var game = new TestGame();
        game.Add(new GameObject("Ground", at: new(0, -1, 0)) { new BoxCollider { Size = new(40, 2, 10) } });
        game.Add(new NavSurface { Size = new(40, 10, 10) });
        var (scenes, homecomings) = (0, 0);
        var isWanted = new Shared<bool>();
        var smith = game.Add(
            new GameObject("Smith", at: new(-4, 0, 0))
            {
                new NavAgent(),
                new TaskTree
                {
                    Repeats = true,
                    Root = new SelectorTask
                    {
                        new SequenceTask
                        {
                            // While the trigger is false this check fails and the selector falls
                            // through to the short wait, after which the tree repeats. Once it
                            // passes, the scene is counted, and the second count follows only when
                            // NpcStopAndRotate has ended.
                            new CheckForCutscene { PlayCutsceneTrigger = isWanted },
                            new CallTask { OnRun = { () => scenes++ } },
                            new NpcStopAndRotate(),
                            new CallTask { OnRun = { () => homecomings++ } },
                        },
                        new WaitTask { Seconds = .1f },
                    },
                },
            }
        );
        // Lets the tree run at -4 first, so that this place and direction count as home. The warp
        // and the turn then take him away before the scene begins.
        game.RunFor(.5f);
        smith.Need<NavAgent>().Warp(new(6, 0, 0));
        smith.Transform.Rotation = Angles.About(Vector3.UnitY, 90);
        Assert.Equal(0, scenes);

        isWanted.Value = true;
        game.WaitFor(() => homecomings > 0, 6);
        // The tree repeats with waits of .1 second and the trigger was set to true once, so a
        // scene that could start again would do so within this second.
        game.RunFor(1);

        Assert.Equal((1, 1), (scenes, homecomings));
        Assert.InRange(Vectors.FlatDistance(smith.Transform.Position, new(-4, 0, 0)), 0, .2f);
        Assert.InRange(Angles.Distance(smith.Transform.Rotation, Quaternion.Identity), 0, .2f);
    }

    /// <summary>
    /// The targets lie ahead, to the right, and behind on the left, all 7 to 8 units away.
    /// </summary>
    [Theory]
    [InlineData(0, 8)]
    [InlineData(7, 2)]
    [InlineData(-6, -5)]
    public void AnAvatarIsBroughtToItsTargetByItsClips(float x, float z)
    {
        using var game = new TestGame();
        var target = game.Add(new GameObject("Target", at: new(x, 0, z)));
        // Side lies on the first axis and Speed on the second. The walk carries the avatar 2 units
        // a second forwards, the turns 120 degrees a second to either side, so 20 seconds are
        // ample.
        var walking = Blend.Plane(
            AvatarController.Side,
            AvatarController.Speed,
            (0, 0, new Clip("Stand", 1, loop: true)),
            (0, 1, new Clip("Walk", 1, loop: true).Travel((0, default, 0), (1, new(0, 0, 2), 0))),
            (-1, 0, new Clip("Left", 1, loop: true).Travel((0, default, 0), (1, default, -120))),
            (1, 0, new Clip("Right", 1, loop: true).Travel((0, default, 0), (1, default, 120)))
        );
        var avatar = game.Add(
            new GameObject("Avatar")
            {
                new Animator
                {
                    Controller = new() { ["Walk"] = new(walking) },
                    RootMotion = true,
                },
                new AvatarController { Target = target.Transform },
            }
        );

        game.RunFor(20);

        // The avatar has to stop short of the target, neither on it nor far off.
        Assert.InRange(Vectors.FlatDistance(avatar.Transform.Position, target.Transform.Position), .5f, 1.6f);
    }
}
