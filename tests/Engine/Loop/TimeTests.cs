/*
 * Drives a test game frame by frame and checks what the static Time and the game's clock report
 * afterwards: speed requests, game time against real time, physics steps, timers and errors. xUnit
 * makes a new instance of the class for each test, so each has its own game, which Dispose ends.
 * The nested components count physics steps or throw on purpose.
 */
namespace Engine.Tests;

public sealed class TimeTests : IDisposable
{
    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheSlowestWishForASpeedWins()
    {
        // The lowest of 0.3, 0 and the plain 2 counts, so time stands still until the pause is
        // released.
        var slowMotion = Time.RequestScale(0.3f);
        var pause = Time.RequestScale(0);
        Time.Scale = 2;
        Assert.Equal(0, Time.Scale);

        pause.Release();
        // A second release must not touch the other request: the scale goes to 0.3, not on to 2.
        pause.Release();
        Assert.Equal(0.3f, Time.Scale);
        slowMotion.Scale = 0.5f;
        Assert.Equal(0.5f, Time.Scale);

        slowMotion.Dispose();
        Assert.Equal((2, false), (Time.Scale, slowMotion.IsHeld));
    }

    [Fact]
    public void GameTimeStandsStillWhileRealTimeGoesOn()
    {
        var steps = _game.Add(new StepCounter());
        _game.RunFor(1, 0.1f);
        Time.Scale = 0;
        _game.RunFor(1, 0.1f);

        // Ten frames of 0.1 s hold 50 physics steps of 0.02 s. The paused second adds real time
        // only.
        Assert.Equal((1, 2, 50), (Math.Round(Time.Now, 3), Math.Round(Time.RealNow, 3), steps.Count));
        Assert.Equal((0, 0.1f), (Time.Delta, Time.RealDelta));
        Assert.Equal(0.02f, steps.Delta);
    }

    [Fact]
    public void ALongStopDoesNotHangInPhysics()
    {
        var steps = _game.Add(new StepCounter());

        // An hour would need 180,000 steps of 0.02 s. Just 50 may run, and the short frame after
        // it must not catch up on the rest.
        _game.Step(3600);
        _game.Step(0.01f);

        Assert.Equal(50, steps.Count);
    }

    [Fact]
    public void OneLongFrameHardlyMovesTheSmoothOne()
    {
        _game.RunFor(1, 0.02f);
        _game.Step(0.2f);

        Assert.InRange(Time.SmoothDelta, 0.03f, 0.04f);
    }

    [Fact]
    public void TimersOfTheClockFireOnTheirFrame()
    {
        var fired = new List<int>();
        // Due at 0.2 s and then every 0.3 s, it fires in frames 2, 5 and 8. Disposal before the
        // second run keeps frame 11 silent.
        using (
            _game.Game.Clock.CreateTimer(
                _ => fired.Add(Time.Frame),
                null,
                TimeSpan.FromSeconds(0.2),
                TimeSpan.FromSeconds(0.3)
            )
        )
            _game.RunFor(1, 0.1f);
        _game.RunFor(1, 0.1f);

        Assert.Equal([2, 5, 8], fired);
    }

    [Fact]
    public void AFailingTimerStopsNeitherTheOthersNorTheGame()
    {
        int fired = 0;
        var clock = _game.Game.Clock;
        var second = TimeSpan.FromSeconds(1);
        using var bad = clock.CreateTimer(_ => throw new IOException("broken"), null, second, Timeout.InfiniteTimeSpan);
        using var good = clock.CreateTimer(_ => fired++, null, second, second);

        _game.RunFor(2.5f, 0.1f);

        Assert.Equal(2, fired);
        Assert.Equal("broken", Assert.Single(_game.TakeErrors()).Message);
    }

    [Fact]
    public void ASpeedThatIsNoNumberDoesNotStopTime()
    {
        Time.Scale = float.NaN;
        using var request = Time.RequestScale(float.PositiveInfinity);
        _game.RunFor(1, 0.1f);

        Assert.Equal(1, Time.Now, 3);
    }

    [Fact]
    public void AnErrorThatComesAgainAndAgainDoesNotHideANewOne()
    {
        _game.Add(new Failing());
        _game.RunFor(20);
        var late = _game.Add(new FailingOnce());
        _game.Step();

        // The upper bound shows that the repeated error is not stored without end, the last entry
        // that the new one still gets in.
        Assert.InRange(_game.Game.Errors.Count, 2, 200);
        Assert.Same(late, _game.Game.Errors[^1].source);
        _game.TakeErrors();
    }

    private sealed class Failing : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("old");
    }

    private sealed class FailingOnce : Component
    {
        protected override void OnStart() => throw new InvalidOperationException("new");
    }

    private sealed class StepCounter : Component
    {
        [Runtime]
        public int Count;

        [Runtime]
        public float Delta;

        protected override void OnPhysicsStep()
        {
            Count++;
            Delta = Time.Delta;
        }
    }
}
