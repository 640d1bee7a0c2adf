/*
 * Checks async methods that wait on the game's frames instead of on real timers. An await resumes
 * on the main thread while the game is stepped, so the tests start a task, step or run the game,
 * and then look at the task and the Journal. Waits and Jobs begun by a component are cancelled
 * when it is destroyed, while Forget reports the error of a task that nobody awaits. Walker
 * supplies the methods under test, and its Door lets a test decide when they may go on.
 */
namespace Engine.Tests;

public sealed class TaskTests : IDisposable
{
    private readonly TestGame _game = new();
    private readonly Journal _journal = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ATaskWaitsOnTheFrameLoopAndIsCancelledWithItsComponent()
    {
        var walker = _game.Add(new Walker { Journal = _journal });

        // An async method runs on the caller's thread up to its first unfinished await, so "begin"
        // is written before any step.
        var walk = walker.Walk();
        Assert.Equal("begin", _journal.Take());
        _game.Step();
        Assert.Equal("frame", _journal.Take());
        _game.RunFor(0.55f);
        Assert.Equal("seconds", _journal.Take());
        // The delay of 3 seconds runs on the game's clock and passes with RunFor, not with real
        // time.
        _game.RunFor(3.1f);
        Assert.Equal("delay", _journal.Take());

        // Walk is now inside its wait of 100 seconds, so only the cancellation can end it.
        walker.Destroy();
        _game.RunFor(0.1f);
        Assert.True(walk.IsCanceled);
        Assert.Equal("cancelled", _journal.Take());
    }

    [Fact]
    public void WhatNeedsNoWaitingCostsNoFrame()
    {
        // Each of these is settled at once: the condition holds already, zero seconds are no wait,
        // and the token is cancelled from the start.
        Assert.True(Frames.Until(() => true).IsCompleted);
        Assert.True(Frames.Seconds(0).IsCompleted);
        Assert.True(Frames.Next(new CancellationToken(true)).IsCanceled);
    }

    [Fact]
    public void TheFirstOfSeveralCanEndTheOthers()
    {
        using var patience = new CancellationTokenSource();
        var answer = new TaskCompletionSource<string>();
        var result = Ask();

        _game.RunFor(0.5f);
        // The answer comes after half of the one second of patience, so the timeout must lose.
        answer.SetResult("yes");
        _game.RunFor(0.1f);

        Assert.Equal("yes", result.Result);
        async Task<string> Ask()
        {
            var late = Frames.RealSeconds(1, patience.Token);
            if (await Task.WhenAny(answer.Task, late) == late)
                return "too late";
            // Ends the wait that lost. Without this it would stay pending until its second is
            // over.
            await patience.CancelAsync();
            return await answer.Task;
        }
    }

    [Fact]
    public void OtherThreadsReachTheMainThread()
    {
        int main = Environment.CurrentManagedThreadId;
        var game = _game.Game;
        int posted = 0;
        // Post only hands the action over, so far can be complete before the action has run. That
        // is why the wait below also checks posted, which stays 0 until then.
        var far = Task.Run(() => game.Post(() => posted = Environment.CurrentManagedThreadId));
        var near = BackFromFar();

        _game.Await(() => posted != 0 && near.IsCompleted && far.IsCompleted);
        Assert.Equal([main, main], [posted, near.Result]);

        static async Task<int> BackFromFar()
        {
            // The work itself happens on a pool thread, but the await returns to the thread it
            // started from, so the id read next is the main one.
            await Task.Run(() => Thread.Sleep(1));
            return Environment.CurrentManagedThreadId;
        }
    }

    /// <summary>Otherwise the test would never end.</summary>
    [Fact]
    public void WhatArrivesAfterTheLastStepHoldsNobodyUp()
    {
        _game.Step();
        var late = new TaskCompletionSource();
        var waiting = Wait();

        // Completing the source elsewhere only queues the rest of Wait for the main thread. No
        // step follows, so it must still be open, and the end of the test must not wait for it.
        var other = new Thread(late.SetResult);
        other.Start();
        other.Join();

        Assert.False(waiting.IsCompleted);

        async Task Wait() => await late.Task;
    }

    [Fact]
    public void AForgottenTaskReportsItsErrorButNotItsCancellation()
    {
        // Leaves no error behind: the assertion below allows exactly one, and that is the failure
        // of the second task.
        Task.FromCanceled(new CancellationToken(true)).Forget();
        Fail().Forget();

        _game.RunFor(0.1f);

        Assert.Equal("broken", Assert.Single(_game.TakeErrors()).Message);
        static async Task Fail()
        {
            await Frames.Next();
            throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void AJobGoesOnOnlyWhileItsComponentExists()
    {
        var door = new TaskCompletionSource();
        var stays = _game.Add(new Walker { Journal = _journal, Door = door.Task });
        var goes = _game.Add(new Walker { Journal = _journal, Door = door.Task });
        var (finished, cancelled) = (stays.Enter(), goes.Enter());
        var watcher = Watch(goes.Enter());

        // Destroyed before the door opens, so both jobs of this walker are caught while waiting
        // and never write "inside".
        goes.Destroy();
        door.SetResult();
        _game.RunFor(0.1f);

        Assert.Equal((true, true), (finished.IsCompleted, cancelled.IsCanceled));
        // The order of the two words is not fixed, so they are sorted and reversed before the
        // comparison. A second "inside" from the destroyed walker would show up here.
        Assert.Equal(
            "told inside",
            _journal.Take().Split(' ').Order(StringComparer.Ordinal).Reverse().Aggregate((a, b) => $"{a} {b}")
        );
        Assert.True(watcher.IsCompletedSuccessfully);

        async Task Watch(Job job)
        {
            try
            {
                // Awaiting a cancelled job throws, so other code can notice that it ended early.
                // The watcher catches this and completes normally.
                await job;
            }
            catch (OperationCanceledException)
            {
                _journal.Write("told");
            }
        }
    }

    [Fact]
    public void AJobInsideAMethodEndsWithTheComponentToo()
    {
        var door = new TaskCompletionSource();
        var walker = _game.Add(new Walker { Journal = _journal, Door = door.Task });
        // Both jobs are waiting at the door when the walker goes, and neither may write the
        // guest's name afterwards.
        var jobs = walker.EnterWith("cat");

        walker.Destroy();
        door.SetResult();
        _game.RunFor(0.1f);

        Assert.Equal("", _journal.Take());
        Assert.All(jobs, job => Assert.True(job.IsCanceled));
    }

    private sealed class Walker : Component
    {
        [Runtime]
        public Journal Journal = null!;
        /// <summary>
        /// Open by default, so a walker that is given no door does not wait in Enter.
        /// </summary>
        public Task Door = Task.CompletedTask;

        public async Task Walk()
        {
            try
            {
                Journal.Write("begin");
                await NextFrame();
                Journal.Write("frame");
                await Seconds(0.5f);
                Journal.Write("seconds");
                await Task.Delay(TimeSpan.FromSeconds(3), Game.Current.Clock);
                Journal.Write("delay");
                await Seconds(100);
            }
            finally
            {
                // Runs however Walk ends. The test reads it as a cancellation because the last
                // wait is far longer than the time it lets pass.
                Journal.Write("cancelled");
            }
        }

        public async Job Enter()
        {
            await Door;
            Journal.Write("inside");
        }

        /// <summary>The same with a lambda and a local function that use a variable of this method.</summary>
        public Job[] EnterWith(string guest)
        {
            // The lambda and Local use guest as well as members of the walker, so they reach the
            // component through captured state and not as its own methods. Their jobs must be tied
            // to it all the same.
            Func<Job> lambda = async () =>
            {
                await Door;
                Journal.Write(guest);
            };
            return [lambda(), Local()];

            async Job Local()
            {
                await Door;
                Journal.Write(guest);
            }
        }
    }
}
