/*
 * Runs routines and delayed calls on a Host component and reads from a Journal in which order they
 * got their turn. A routine runs at once up to its first wait, and later frames resume it when
 * that wait is over. Take returns the words written since the last Take, so each assertion covers
 * just the steps before it. The tests also fix what ends a routine or call: Stop, CancelCalls,
 * deactivation, destruction or an exception.
 */
namespace Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly Journal _journal = new();
    private readonly Host _host;

    /// <summary>
    /// The host is added here because a field initialiser cannot use _game, another instance field.
    /// </summary>
    public RoutineTests() => _host = _game.Add(new Host());

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ARoutineRunsFromWaitToWaitAndCanBeTakenUpAgain()
    {
        var body = Body();
        var routine = _host.Run(body);
        Assert.Equal("begin", _journal.Take());

        // Nested work starts in the frame that reaches it and, once it ends, the outer routine
        // goes on in that same frame, so nesting costs no frame of its own.
        _game.Step();
        Assert.Equal("frame nested", _journal.Take());
        _game.Step();
        Assert.Equal("nested-end waits", _journal.Take());

        routine.Stop();
        _game.RunFor(1);
        Assert.Equal("", _journal.Take());
        Assert.True(routine.IsDone);

        // The enumerator has kept its place, so running it again continues right behind the half
        // second it was stopped in, without waiting for the rest.
        _host.Run(body);
        Assert.Equal("on", _journal.Take());
        // Disabling the component does not end its routines, unlike deactivating its object.
        _host.Enabled = false;
        _game.Step();
        Assert.Equal("end", _journal.Take());

        IEnumerator<Wait> Body()
        {
            _journal.Write("begin");
            yield return Wait.Frame;
            _journal.Write("frame");
            yield return Wait.For(Nested());
            _journal.Write("waits");
            yield return Wait.Seconds(0.5f);
            _journal.Write("on");
            yield return Wait.EndOfFrame;
            _journal.Write("end");
        }

        IEnumerator<Wait> Nested()
        {
            _journal.Write("nested");
            // A default Wait lasts until the next frame.
            yield return default;
            _journal.Write("nested-end");
        }
    }

    [Fact]
    public void EachWaitEndsAtItsMomentOfTheFrame()
    {
        bool open = false;
        _game.Game.Render = () => _journal.Write("picture");
        _host.Frame = () => _journal.Write("frame");
        // 0.05 seconds are over in the third step, at 0.06. The routine waiting for this one
        // follows it within the same frame.
        var other = _host.Run(Say(Wait.Seconds(0.05f), "seconds"));
        _host.Run(Say(Wait.PhysicsStep, "step"));
        _host.Run(Say(Wait.EndOfFrame, "end"));
        _host.Run(Say(Wait.For(other), "other"));
        _host.Run(Say(Wait.Until(() => open), "until"));

        _game.Step(0.02f);
        // This fixes the order within a frame: physics steps, OnFrame, the picture, and then what
        // waited for the end of the frame. Other waits end between OnFrame and the picture, as the
        // next two steps show.
        Assert.Equal("step frame picture end", _journal.Take());
        open = true;
        _game.Step(0.02f);
        Assert.Equal("frame until picture", _journal.Take());
        _game.Step(0.02f);
        Assert.Equal("frame seconds other picture", _journal.Take());
    }

    [Fact]
    public void RealSecondsPassWhileTheGameStandsStill()
    {
        // At scale 0 the game's seconds stand still, so only the wait for real seconds can end in
        // the first run.
        Time.Scale = 0;
        _host.Run(Say(Wait.Seconds(0.1f), "game"));
        _host.Run(Say(Wait.RealSeconds(0.1f), "real"));

        _game.RunFor(0.2f);
        Assert.Equal("real", _journal.Take());

        Time.Scale = 1;
        _game.RunFor(0.2f);
        Assert.Equal("game", _journal.Take());
    }

    [Fact]
    public void RoutinesAndCallsEndWithTheActivityOfTheirObject()
    {
        _host.Run(Say(Wait.Frame, "routine"));
        _host.Later(0.01f, () => _journal.Write("call"));

        // Switched off and on again with no frame between: the routine and the call are dropped at
        // once and do not come back with the object.
        _host.GameObject.Active = false;
        _host.GameObject.Active = true;
        _game.RunFor(0.1f);

        Assert.Equal("", _journal.Take());
        Assert.False(_host.AnyPendingCall);
    }

    [Fact]
    public void CallsCanBeDelayedRepeatedAndCancelled()
    {
        var repeated = _host.Every(0.1f, () => _journal.Write("tick"));
        _host.Later(0.25f, () => _journal.Write("once"));
        _host.Run(Say(Wait.Seconds(0.45f), "routine"));

        // Ticks are due at 0.1, 0.2 and 0.3 and the single call at 0.25, so it lands between the
        // second and third tick.
        _game.RunFor(0.32f);
        Assert.Equal("tick tick once tick", _journal.Take());

        repeated.Stop();
        // The routine is still waiting for its 0.45 seconds, but routines do not count as pending
        // calls. CancelCalls below spares it for the same reason, and it ends within the total of
        // 0.52.
        Assert.False(_host.AnyPendingCall);
        _host.Later(0.05f, () => _journal.Write("never"));
        Assert.True(_host.AnyPendingCall);
        _host.CancelCalls();
        _game.RunFor(0.2f);
        Assert.Equal("routine", _journal.Take());
    }

    [Fact]
    public void AFailingRoutineEndsAloneAndIsReportedWithItsObject()
    {
        // The failing routine is started first, so the other one would miss its turn if the
        // exception stopped the loop.
        _host.Run(Fail());
        _host.Run(Say(Wait.Frame, "other"));

        _game.Step();

        Assert.Equal("other", _journal.Take());
        Assert.Same(_host, Assert.Single(_game.Game.Errors).source);
        _game.TakeErrors();

        static IEnumerator<Wait> Fail()
        {
            yield return default;
            throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void ARoutineLetsGoOfWhatItHoldsWhenItsObjectIsDestroyed()
    {
        // Run gets as far as the wait inside StandStill, so the pause is already in force on the
        // next line.
        _host.Run(StandStill());
        Assert.Equal(0, Time.Scale);

        _host.GameObject.Destroy();
        _game.Step();

        Assert.Equal(1, Time.Scale);

        static IEnumerator<Wait> StandStill()
        {
            // Destroying the object must dispose the enumerator, which is what runs this using and
            // gives the scale back. The 60 seconds never pass in the test.
            using var pause = Time.RequestScale(0);
            yield return Wait.RealSeconds(60);
        }
    }

    [Fact]
    public void ErrorsOfTasksAndRepeatedCallsAreReportedAndWhatWaitsGoesOn()
    {
        // A failed task counts as ended: its error is reported and the routine that waited for it
        // continues.
        _host.Run(Say(Wait.For(Task.FromException(new IOException("lost"))), "on"));
        // An exception does not cancel the repetition, so 0.25 seconds bring two errors, at 0.1
        // and 0.2.
        _host.Every(0.1f, () => throw new IOException("again"));

        _game.RunFor(0.25f);

        Assert.Equal("on", _journal.Take());
        Assert.Equal(["lost", "again", "again"], _game.TakeErrors().Select(error => error.Message));
    }

    private IEnumerator<Wait> Say(Wait wait, string word)
    {
        yield return wait;
        _journal.Write(word);
    }

    private sealed class Host : Component
    {
        /// <summary>
        /// Stays null in tests that do not care about OnFrame.
        /// </summary>
        public Action? Frame;

        protected override void OnFrame() => Frame?.Invoke();
    }
}
