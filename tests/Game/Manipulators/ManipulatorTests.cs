/*
 * Checks three kinds of scene manipulators: objects that remember what was done to them, a Scaler,
 * and a mover along waypoints. The first test builds the same cave twice within one game, so that
 * only the saved data can carry the state over. The other two run for a given time and compare the
 * result with values worked out from speed or duration.
 */
using Torvik.StandingStill;
using Velmora;

namespace Torvik.Manipulators.Tests;

public sealed class ManipulatorTests
{
    [Fact]
    public void WhatWasMovedAndSwitchedIsSoAtTheNextVisit()
    {
        using var game = new TestGame();
        var (boulder, lever) = Visit();
        Assert.Equal(new(0, 5, 0), boulder.Transform.LocalPosition);

        // The boulder waits at its Starting pose and travels to the place where it was put in the
        // scene, here (3, 0, 0).
        boulder.Triggered(shakesCamera: false);
        lever.Need<UiTrigger>().OnSelected.Raise();
        game.RunFor(2.2f);
        Assert.Equal((new(3, 0, 0), 1), (boulder.Transform.LocalPosition, lever.CurrentState));

        boulder.GameObject.Parent!.Destroy();
        game.Step();
        (boulder, lever) = Visit();
        Assert.Equal((new(3, 0, 0), 1), (boulder.Transform.LocalPosition, lever.CurrentState));
        lever.Need<UiTrigger>().OnSelected.Raise();
        Assert.Equal(0, lever.CurrentState);

        (MoveObject, UiTriggerState) Visit()
        {
            // Both visits start from fresh components; the shared DataKey is what links the second
            // cave to the first one's state.
            var moved = new MoveObject { Starting = new(Quaternion.Identity, new(0, 5, 0), Vector3.One) };
            var state = new UiTriggerState();
            game.Add(
                new GameObject("Cave")
                {
                    new SaveContainerContext { DataKey = "cave" },
                    new GameObject("Boulder", at: new(3, 0, 0)) { moved },
                    new GameObject("Lever")
                    {
                        new BoxCollider { IsTrigger = true },
                        new UiTrigger(),
                        state,
                    },
                }
            );
            return (moved, state);
        }
    }

    /// <summary>
    /// Each leg from 1 to 3 takes a second. After 2.5 s a single ping-pong is back at 1 and has
    /// disabled itself, while a looping one is halfway up again at 2.
    /// </summary>
    [Theory]
    [InlineData(Scaler.ScaleMode.PingPong, false, .5f, 2, true)]
    [InlineData(Scaler.ScaleMode.PingPong, false, 1.5f, 2, true)]
    [InlineData(Scaler.ScaleMode.PingPong, false, 2.5f, 1, false)]
    [InlineData(Scaler.ScaleMode.PingPong, true, 2.5f, 2, true)]
    [InlineData(Scaler.ScaleMode.Normal, false, 1.5f, 3, false)]
    [InlineData(Scaler.ScaleMode.Normal, true, 1.5f, 2, true)]
    public void AScalerGoesToItsEndAndBack(Scaler.ScaleMode mode, bool loops, float seconds, float size, bool goesOn)
    {
        using var game = new TestGame();
        var scaler = game.Add(
            new Scaler
            {
                Mode = mode,
                Loop = loops,
                EndScale = new(3),
            }
        );
        game.RunFor(seconds);
        Assert.InRange(scaler.Transform.LocalScale.X, size - .1f, size + .1f);
        Assert.Equal(goesOn, scaler.Enabled);
    }

    /// <summary>
    /// The first 10 units take 1 s at speed 10. The speed then becomes 15, so after 1.5 s the
    /// second leg has covered 0.5 * 15 = 7.5 units, and it ends at about 1.67 s.
    /// </summary>
    [Theory]
    [InlineData(.5f, 5, 0)]
    [InlineData(1.5f, 10, 7.5f)]
    [InlineData(1.9f, 10, 10)]
    public void WhatMovesByWaypointsIsFasterAfterEach(float seconds, float x, float z)
    {
        using var game = new TestGame();
        var (turns, ends) = (0, 0);
        var mover = game.Add(
            new MoveObjectByWaypoints
            {
                Waypoints = [new(10, 0, 0), new(10, 0, 10)],
                MoveSpeed = 10,
                SpeedIncrease = 5,
                OnDirectionChanged = { () => turns++ },
                OnArrived = { () => ends++ },
            }
        );
        game.RunFor(.1f);
        Assert.Equal(default, mover.Transform.Position);

        mover.Move();
        game.RunFor(seconds);
        Assert.InRange(Vector3.Distance(new(x, 0, z), mover.Transform.Position), 0, .4f);
        // Only the waypoint between two legs counts as a turn; the last one counts as the arrival.
        Assert.Equal((x >= 10 ? 1 : 0, z >= 10 ? 1 : 0), (turns, ends));
    }
}
