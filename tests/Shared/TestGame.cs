using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>
/// A game for one test, without window and sound. Time moves only by its steps. At its end it asserts that no component
/// has failed.
/// </summary>
public sealed class TestGame : IDisposable
{
    private readonly string _folder = Path.Combine(Path.GetTempPath(), $"test-game-{Guid.NewGuid():N}");
    private readonly Game _game = new()
    {
        LogErrors = false,
        KeepsFrameRate = false,
        Random = new Random(1),
    };
    private readonly GameContext _context = new(SynchronizationContext.Current!);

    public TestGame()
    {
        Application.Folders = ApplicationFolders.Under(_folder);
        // Texts and prices must not depend on the machine on which the test runs.
        Machine.Locale = new UserLocale("en", "");
        SynchronizationContext.SetSynchronizationContext(_context);
    }

    /// <summary>
    /// The game, together with its context. If the game was made before the test method, the framework has put its own
    /// context over the game's, and waits for what arrives after the last step. So each caller gets the game's context
    /// back here.
    /// </summary>
    public Game Game
    {
        get
        {
            SynchronizationContext.SetSynchronizationContext(_context);
            return _game;
        }
    }

    /// <summary>Copies the files that a game would leave on the disk if it were killed now.</summary>
    public static void CopyProgress(string from, string to)
    {
        Directory.CreateDirectory(to);
        for (var tries = 50; ; tries--)
        {
            try
            {
                foreach (var file in Directory.GetFiles(from, "preferences*", SearchOption.AllDirectories))
                    File.Copy(file, Path.Combine(to, Path.GetFileName(file)), overwrite: true);
                return;
            }
            catch (IOException) when (tries > 0)
            {
                // The game's own thread is saving at this moment.
                Thread.Sleep(10);
            }
        }
    }

    /// <summary>Puts a tree into the active scene.</summary>
    public GameObject Add(GameObject root) => Game.Scenes.Active.Add(root);

    /// <summary>Puts a component on an object of its own into the active scene.</summary>
    public T Add<T>(T component)
        where T : Component
    {
        Add(new GameObject(typeof(T).Name) { component });
        return component;
    }

    public void Step(float seconds = 1 / 60f) => Game.Step(seconds);

    /// <summary>Presses a key long enough for the game to notice, and then waits a moment for its effect.</summary>
    public void Press(Key key, float pause = .2f)
    {
        InputState.Current.Press(key);
        RunFor(.1f);
        InputState.Current.Release(key);
        RunFor(pause);
    }

    public void RunFor(float seconds, float step = 1 / 60f) => Game.RunFor(seconds, step);

    public bool RunUntil(Func<bool> done, float limit = 60) => Game.RunUntil(done, limit);

    /// <summary>
    /// Runs the game until a condition is met. It fails if that takes more than the limit of seconds.
    /// </summary>
    public void WaitFor(
        Func<bool> done,
        float limit = 60,
        [CallerArgumentExpression(nameof(done))] string condition = ""
    ) => Assert.True(RunUntil(done, limit), $"After {limit} s this is still not so: {condition}");

    /// <summary>
    /// Runs the game until a condition is met that depends on other threads, files or servers. Those keep real time,
    /// and so does the game meanwhile. A busy machine may take long, so the patience is only used up if the condition
    /// is never met.
    /// </summary>
    public void Await(
        Func<bool> done,
        float patience = 120,
        [CallerArgumentExpression(nameof(done))] string condition = ""
    ) => Assert.True(RunInRealTime(patience, done), $"After {patience} real seconds this is still not so: {condition}");

    /// <summary>
    /// Runs the game in real time, so that other threads, files and servers could do something that they should not do.
    /// </summary>
    public void Idle(float realSeconds) => RunInRealTime(realSeconds, static () => false);

    private bool RunInRealTime(float limit, Func<bool> done)
    {
        var start = Stopwatch.GetTimestamp();
        for (var (now, last) = (0.0, 0.0); now < limit; last = now)
        {
            if (done())
                return true;
            Thread.Sleep(1);
            now = Stopwatch.GetElapsedTime(start).TotalSeconds;
            Step((float)Math.Min(now - last, 1 / 30.0));
        }
        return done();
    }

    /// <summary>Takes out the errors that the test expects, so that the end doesn't complain about them.</summary>
    public Exception[] TakeErrors()
    {
        Exception[] errors = [.. Game.Errors.Select(e => e.error)];
        Game.Errors.Clear();
        return errors;
    }

    public void Dispose()
    {
        if (_context.WasDeserted)
            throw new InvalidOperationException(
                "The test spent, saved or awaited something before it first used the TestGame of its class, and that came to an end when the game stepped no more. Make the game in the test method."
            );
        Game.Dispose();
        DeleteFolder();
        // This doesn't use the property. Otherwise everything that the framework awaits from here on would come to a
        // game that steps no more.
        if (_game.Errors.Count > 0)
            throw new AggregateException("Components failed during the test.", _game.Errors.Select(e => e.error));
    }

    /// <summary>A download that is being cancelled on its own thread may still write something.</summary>
    private void DeleteFolder()
    {
        for (var patience = 500; Directory.Exists(_folder); patience--)
        {
            try
            {
                Directory.Delete(_folder, recursive: true);
            }
            catch (IOException) when (patience > 0)
            {
                Thread.Sleep(20);
            }
        }
    }

    /// <summary>Notices when the framework waits for a game that steps no more, and lets the framework go on.</summary>
    private sealed class GameContext(SynchronizationContext game) : SynchronizationContext
    {
        private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

        public bool WasDeserted { get; private set; }

        public override void Post(SendOrPostCallback call, object? state)
        {
            if (!call.Method.Module.Name.StartsWith("xunit", StringComparison.Ordinal))
            {
                game.Post(call, state);
                return;
            }

            var calls = 0;
            game.Post(_ => MakeOnce(), null);
            // Without this, several awaits in a row would each use up the patience.
            Task.Delay(WasDeserted ? TimeSpan.Zero : Patience)
                .ContinueWith(_ => MakeOnce(isLate: true), TaskScheduler.Default);

            void MakeOnce(bool isLate = false)
            {
                if (Interlocked.Increment(ref calls) != 1)
                    return;
                WasDeserted |= isLate;
                call(state);
            }
        }

        public override void Send(SendOrPostCallback call, object? state)
        {
            if (Current == this)
                call(state);
            else
                game.Send(call, state);
        }

        public override SynchronizationContext CreateCopy() => this;
    }
}
