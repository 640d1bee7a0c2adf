/*
 * Steers the player with pressed keys or scripted calls and checks where he ends up after a given
 * game time. Each test calls Place first, adds its box obstacles around the origin, then presses a
 * key: W leads along positive Z, D along positive X. Free walking covers a little over 7 units a
 * second, and most ranges here follow from that. Place also serves the other test classes, while
 * WayIn measures half a second of movement.
 */
using Torvik.Hero;

namespace Torvik.Content.Hero.Tests;

public sealed class PlayerWalkTests
{
    [Fact]
    public void TheStickWalksThePlayerAtOnceAndStopsItAtOnce()
    {
        using var game = new TestGame();
        var player = Place(game);
        var told = new List<string>();
        player.Movement.StartMoving += () => told.Add("start");
        player.Movement.StopMoving += () => told.Add("stop");

        InputState.Current.Press(Key.D);
        game.RunFor(1);
        var way = player.Transform.Position;
        Assert.InRange(way.X, 7, 7.6f);
        Assert.InRange(way.Z, -.01f, .01f);
        Assert.True(player.IsMoving);
        Assert.True(Vector3.Dot(player.Transform.Forward, Vector3.UnitX) > .99f);

        InputState.Current.Release(Key.D);
        // Two frames are granted for stopping; from then on the position may not change within
        // three decimals.
        game.Step();
        game.Step();
        var rest = player.Transform.Position;
        game.RunFor(.5f);
        Assert.Equal(rest.X, player.Transform.Position.X, 3);
        Assert.Equal(["start", "stop"], told);
    }

    /// <summary>
    /// The change is a fraction of the normal speed: 7.3 * 1.5 is about 11, and 7.3 * .5 about 3.7.
    /// A change of -3 would turn the speed negative, yet the player must still creep forward by
    /// about .8.
    /// </summary>
    [Theory]
    [InlineData(.5f, 11)]
    [InlineData(-.5f, 3.7f)]
    [InlineData(-3, .8f)]
    public void EffectsOnTheSpeedAreFelt(float change, float way)
    {
        using var game = new TestGame();
        var player = Place(game);
        player.Movement.AddAdditionalMoveSpeedPercent(change);
        InputState.Current.Press(Key.D);

        game.RunFor(1);

        Assert.InRange(player.Transform.Position.X, way * .93f, way * 1.03f);
    }

    [Fact]
    public void ThePlayerFindsPastACornerButNotThroughAWall()
    {
        using var game = new TestGame();
        var player = Place(game);
        // The pillar spans x = -2.7 to .3, so a player at x = 0 runs into it close to its right
        // corner and has to be led to the right.
        game.Add(new GameObject("Pillar", at: new(-1.2f, 1, 3)) { new BoxCollider { Size = new(3, 4, 1) } });
        // The wall is 30 wide and its near face is at z = 7.5. It has no corner within reach, so
        // the player must stop in front of it.
        game.Add(new GameObject("Wall", at: new(0, 1, 8)) { new BoxCollider { Size = new(30, 4, 1) } });
        InputState.Current.Press(Key.W);

        game.RunFor(2);

        Assert.InRange(player.Transform.Position.Z, 6.7f, 6.9f);
        Assert.InRange(player.Transform.Position.X, .8f, 1.2f);
    }

    /// <summary>
    /// A post at -.35 spans x = -.85 to .15, so the short way round is on the positive side. The
    /// product of player X and post X is negative exactly when he passed on the side away from the
    /// post's centre. The last row repeats a case with much shorter frames, since the outcome must
    /// not hang on the frame rate.
    /// </summary>
    [Theory]
    [InlineData(-.35f, 60)]
    [InlineData(.35f, 60)]
    [InlineData(.35f, 500)]
    public void ThePlayerGoesRoundAPostOnTheShorterSide(float post, int frames)
    {
        using var game = new TestGame();
        var player = Place(game);
        game.Add(new GameObject("Post", at: new(post, 1, 3)) { new BoxCollider { Size = new(1, 4, .4f) } });
        InputState.Current.Press(Key.W);

        game.RunFor(2, step: 1f / frames);

        Assert.True(player.Transform.Position.Z > 5, $"{player.Transform.Position}");
        Assert.True(player.Transform.Position.X * post < 0, $"{player.Transform.Position}");
    }

    [Fact]
    public void ThePlayerFindsThroughTheGapBetweenAFenceAndAWall()
    {
        using var game = new TestGame();
        var player = Place(game);
        // The fence ends at x = .3 and the wall begins at x = 1.8, which leaves a gap of 1.5. The
        // player starts at x = 0, behind the fence, and has to shift sideways to get through.
        game.Add(new GameObject("Fence", at: new(-2.7f, 1, 3)) { new BoxCollider { Size = new(6, 4, .4f) } });
        game.Add(new GameObject("Wall", at: new(2.3f, 1, 5)) { new BoxCollider { Size = new(1, 4, 30) } });
        InputState.Current.Press(Key.W);

        game.RunFor(2);

        Assert.True(player.Transform.Position.Z > 5, $"{player.Transform.Position}");
    }

    /// <summary>Two corners of two walls each: a niche, and a bend in a cave's wall.</summary>
    public static TheoryData<(float X, float Z, float Turn, float Width, float Depth)[]> Corners =>
        [
            [(-1.5f, 3, -25, 3, .4f), (.3f, 3, 40, .6f, .4f)],
            [(-3, 4, 0, 7, 2), (4, .9f, 45, 8, 2)],
        ];

    [Theory]
    [MemberData(nameof(Corners))]
    public void APlayerWhoRunsIntoACornerStandsStill((float X, float Z, float Turn, float Width, float Depth)[] walls)
    {
        using var game = new TestGame();
        var player = Place(game);
        foreach (var (x, z, turn, width, depth) in walls)
            game.Add(
                new GameObject("Wall", at: new(x, 1, z), turn: new(0, turn, 0))
                {
                    new BoxCollider { Size = new(width, 4, depth) },
                }
            );
        InputState.Current.Press(Key.W);
        game.RunFor(2);

        // Compares frame by frame, because a player trembling between two walls could end near
        // where he began and a total distance would hide it.
        for (var frame = 0; frame < 30; frame++)
        {
            var before = player.Transform.Position;
            game.Step();
            Assert.InRange(Vector3.Distance(before, player.Transform.Position), 0, .005f);
        }
    }

    /// <summary>
    /// Locks are held by name, and each has to be released. W stays pressed throughout, so the
    /// player walks off after the last unlock without a new key press.
    /// </summary>
    [Fact]
    public void ThePlayerStandsStillUntilNothingHoldsHim()
    {
        using var game = new TestGame();
        var player = Place(game);
        InputState.Current.Press(Key.W);
        player.Control.Lock("stun");
        player.Control.Lock("cutscene");

        player.Control.Unlock("stun");
        game.RunFor(.5f);
        Assert.Equal(0, player.Transform.Position.Z, 3);

        player.Control.Unlock("cutscene");
        game.RunFor(.5f);
        Assert.InRange(player.Transform.Position.Z, 3, 4);
    }

    [Fact]
    public void AScriptedMoveEndsWhereItShouldAndLeavesThePlayerStanding()
    {
        using var game = new TestGame();
        var player = Place(game);
        var target = game.Add(new GameObject("Target", at: new(3, 0, 4), turn: new(0, 90, 0)));
        InputState.Current.Press(Key.S);

        // The target is 5 units away, more than half a second of walking covers, and the held S
        // must not disturb the move.
        player.Movement.MoveTo(target.Transform);
        game.RunFor(.5f);
        Assert.True(Vector3.Distance(new(3, 0, 4), player.Transform.Position) < .01f);

        player.Movement.RestorePlayerControl();
        game.RunFor(.5f);
        // S is still held and counts again from here: from z = 4, half a second of walking leads
        // back to about .35.
        Assert.InRange(player.Transform.Position.Z, 0, 1);
    }

    /// <summary>
    /// ForgetWay makes the player ignore the way held at that moment. The cases go through what
    /// makes it count again: letting go and pressing anew, turning to another way, waiting long
    /// enough, and letting go under a lock.
    /// </summary>
    [Fact]
    public void BehindADoorTheWayThatWasHeldCountsOnlyAfterItWasLetGoOrTurned()
    {
        using var game = new TestGame();
        var player = Place(game);
        InputState.Current.Press(Key.W);

        game.Step();
        player.Movement.ForgetWay();
        Assert.InRange(WayIn(game, player).Length(), 0, .01f);

        InputState.Current.Release(Key.W);
        // This frame sees the key up; without it, release and press would fall between the same
        // two frames.
        game.Step();
        InputState.Current.Press(Key.W);
        Assert.InRange(WayIn(game, player).Z, 3, 4);

        player.Movement.ForgetWay();
        InputState.Current.Release(Key.W);
        InputState.Current.Press(Key.D);
        Assert.InRange(WayIn(game, player).X, 3, 4);

        player.Movement.ForgetWay();
        // D is never released here, so the forgetting must have run out by itself within 1.6
        // seconds.
        game.RunFor(1.6f);
        Assert.InRange(WayIn(game, player).X, 3, 4);

        // The player let go of the stick while the cave was being loaded.
        player.Movement.ForgetWay();
        player.Control.Lock("loading");
        InputState.Current.Release(Key.D);
        game.Step();
        InputState.Current.Press(Key.D);
        player.Control.Unlock("loading");
        Assert.InRange(WayIn(game, player).X, 3, 4);
    }

    /// <summary>
    /// Runs the game for half a second itself and returns the displacement, so each call also moves
    /// the test forward. Unhindered walking gives about 3.65, hence the ranges of 3 to 4.
    /// </summary>
    private static Vector3 WayIn(TestGame game, PlayerFacade player)
    {
        var from = player.Transform.Position;
        game.RunFor(.5f);
        return player.Transform.Position - from;
    }

    /// <summary>
    /// The floor's top is at y = 0 and reaches 100 units each way from the origin. The short run
    /// lets the player go through some frames before the caller presses keys or adds obstacles.
    /// </summary>
    internal static PlayerFacade Place(TestGame game)
    {
        game.Add(new GameObject("Floor", at: new(0, -1, 0)) { new BoxCollider { Size = new(200, 2, 200) } });
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.1f);
        return player;
    }
}
