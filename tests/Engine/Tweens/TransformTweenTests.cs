/*
 * Checks the tweens that move, turn, spin, aim and shake a Transform. Add usually supplies the
 * body, a child of a raised parent, so that world and local coordinates differ. The tests step the
 * game by known times and compare the transform with values worked out for a linear ease or for
 * the tween's end. Some also change the transform by hand between steps, to show that a tween
 * leaves alone what it doesn't drive.
 */
namespace Engine.Tests;

public sealed class TransformTweenTests
{
    /// <summary>
    /// The parent stands at height 5, so a body at local 0 has a world Y of 5.
    /// </summary>
    private static Transform Add(TestGame game, Vector3 turn = default) =>
        game.Add(new GameObject("Parent", at: new(0, 5, 0)) { new GameObject("Body", turn: turn) })
            .Find("Body")!
            .Transform;

    [Fact]
    public void AxesMoveByThemselvesAndCanSnap()
    {
        using var game = new TestGame();
        var body = Add(game);
        body.MoveYTo(1, 1).SetEase(Ease.Linear);
        body.LocalMoveXTo(10, 1).SetEase(Ease.Linear).SetSnap();

        game.Step(.25f);
        // X would be 2.5 and snaps to the even 2. Y has gone a quarter of the way from 5 to 1.
        Assert.Equal(new Vector3(2, 4, 0), body.Position);
        // Neither tween drives Z, so this push must still be there at the end.
        body.Position += new Vector3(0, 0, 7);
        game.Step(.75f);
        Assert.Equal(new Vector3(10, 1, 7), body.Position);
    }

    /// <summary>
    /// Fast takes the short way, so 350 is reached through -5, which is 355. FastBeyond360 really
    /// turns twice and is at 360 halfway. LocalAxisAdd adds the angle to the present turn.
    /// </summary>
    [Theory]
    [InlineData(RotateMode.Fast, 350, 355, 350)]
    [InlineData(RotateMode.FastBeyond360, 720, 360, 0)]
    [InlineData(RotateMode.LocalAxisAdd, 90, 45, 90)]
    public void AnglesAreReachedOnTheWayThatTheModeSays(RotateMode mode, float angle, float middle, float end)
    {
        using var game = new TestGame();
        var body = Add(game);
        body.LocalRotateTo(new(0, angle, 0), 1, mode).SetEase(Ease.Linear);

        game.Step(.5f);
        // The remainder by 360 makes equal directions compare as equal: 355 and -5 differ by 360,
        // which gives 0.
        Assert.Equal(0, MathF.IEEERemainder(middle - body.LocalAngles.Y, 360), .01f);
        game.Step(.5f);
        Assert.Equal(0, MathF.IEEERemainder(end - body.LocalAngles.Y, 360), .01f);
    }

    [Fact]
    public void AddedAnglesTurnAboutTheWorldsOrTheObjectsAxes()
    {
        using var game = new TestGame();
        var world = Add(game, turn: new(90, 0, 0));
        var local = Add(game, turn: new(90, 0, 0));
        // Turned by 90 degrees about X, both bodies look straight down. A turn about the world's Y
        // can't change that direction, while one about the body's own Y swings it to +X.
        world.RotateTo(new(0, 90, 0), 1, RotateMode.WorldAxisAdd);
        local.RotateTo(new(0, 90, 0), 1, RotateMode.LocalAxisAdd);

        game.Step(1);

        AssertNear(-Vector3.UnitY, world.Forward);
        AssertNear(Vector3.UnitX, local.Forward);
    }

    [Fact]
    public void SpinningGoesOnAndLookingFacesThePoint()
    {
        using var game = new TestGame();
        var spinning = Add(game);
        var looking = Add(game);
        spinning.Spin(new(0, 90, 0));
        looking.LookTo(looking.Position + new Vector3(-3, 0, 0), 1);

        game.Game.RunFor(6.5f, .1f);

        // 90 degrees per second for 6.5 seconds make 585, which is one full turn and 225.
        Assert.Equal(225, spinning.LocalAngles.Y, .1f);
        AssertNear(-Vector3.UnitX, looking.Forward);
    }

    [Fact]
    public void AShakeAlongOneAxisCanBeSeenEachTime()
    {
        using var game = new TestGame();
        for (var i = 0; i < 20; i++)
        {
            var body = game.Add(new GameObject("Sign")).Transform;
            var (least, most) = (0f, 0f);

            // Fifteen frames of a sixtieth cover the whole quarter second. Each of the 20 shakes
            // must swing clearly to both sides, past 4 and below -1, for a strength of 6.
            body.ShakePosition(.25f, new Vector3(0, 0, 6));
            for (var step = 0; step < 15; step++)
            {
                game.RunFor(1 / 60f);
                (least, most) = (MathF.Min(least, body.LocalPosition.Z), MathF.Max(most, body.LocalPosition.Z));
            }

            Assert.True(most > 4 && least < -1, $"From {least:0.0} to {most:0.0}.");
        }
    }

    [Fact]
    public void AShakeFadesOutAndBringsEverythingBackWhileTheObjectMovesOn()
    {
        using var game = new TestGame();
        var body = Add(game, turn: new(0, 30, 0));
        body.ShakePosition(1, .5f);
        body.ShakeRotation(1, 6);
        body.ShakeScale(1, .1f);
        float early = 0;
        float late = 0;
        for (var i = 1; i <= 60; i++)
        {
            // The object moves on by 1 per frame while it shakes. The shake may therefore only add
            // its offset to the current position, and the distance from (0, 0, i) is that offset
            // alone.
            body.LocalPosition += new Vector3(0, 0, 1);
            game.Step();
            var reach = Vector3.Distance(new(0, 0, i), body.LocalPosition);
            if (i < 20)
                early = MathF.Max(early, reach);
            if (i > 50)
                late = MathF.Max(late, reach);
        }

        Assert.InRange(early, .2f, .9f);
        // The last ten frames may reach at most half as far as the first nineteen, which shows the
        // fading.
        Assert.InRange(late, 0, early / 2);
        AssertNear(new(0, 0, 60), body.LocalPosition);
        // The forward direction of the first turn of 30 degrees: its sine is .5 and its cosine is
        // the root of .75.
        AssertNear(new(.5f, 0, MathF.Sqrt(.75f)), body.Forward);
        AssertNear(Vector3.One, body.LocalScale);
    }

    private static void AssertNear(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < .01f, $"expected {expected}, was {actual}");
}
