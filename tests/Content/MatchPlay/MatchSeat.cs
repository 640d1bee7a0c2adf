/*
 * Runs one game on a background thread and lends that thread to callers, one task at a time. Do
 * leaves the task in a field, wakes the thread with one semaphore and blocks on the other until
 * the task has ended, so the caller stands still meanwhile. Ask is Do with an answer, and Dispose
 * ends the loop by waking the thread without a task.
 */
namespace Torvik.Content.MatchPlay.Tests;

/// <summary>
/// One of the games at a <see cref="MatchTable"/>. It has its own thread, and does something only when told to.
/// </summary>
internal sealed class MatchSeat : IDisposable
{
    private readonly SemaphoreSlim _order = new(0);
    private readonly SemaphoreSlim _done = new(0);
    private readonly Thread _thread;
    private Action<Game>? _task;
    private Exception? _failure;

    public MatchSeat(int seed)
    {
        _thread = new Thread(() => Play(seed)) { IsBackground = true };
        _thread.Start();
    }

    public void Do(Action<Game> task)
    {
        _task = task;
        _order.Release();
        _done.Wait();
        if (_failure is { } failure)
        {
            _failure = null;
            throw new InvalidOperationException("The game could not do that.", failure);
        }
    }

    public T Ask<T>(Func<Game, T> question)
    {
        var answer = default(T);
        Do(game => answer = question(game));
        return answer!;
    }

    public void Dispose()
    {
        _task = null;
        _order.Release();
        _thread.Join();
        _order.Dispose();
        _done.Dispose();
    }

    private void Play(int seed)
    {
        var folder = Directory.CreateTempSubdirectory("match-seat-");
        using (var game = new Game { LogErrors = false, Random = new Random(seed) })
        {
            Application.Folders = ApplicationFolders.Under(folder.FullName);
            // Waits before every look at the task. Null, which only Dispose sets, ends the loop,
            // and the game is then disposed in its own thread.
            for (_order.Wait(); _task is { } task; _order.Wait())
            {
                try
                {
                    task(game);
                }
                catch (Exception error)
                {
                    // Kept for Do, which throws it in the caller's thread. Uncaught here, it would
                    // end the whole process.
                    _failure = error;
                }
                _done.Release();
            }
        }
        folder.Delete(recursive: true);
    }
}
