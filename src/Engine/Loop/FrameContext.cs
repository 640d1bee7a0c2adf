using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Brings the ends of tasks and the posts of other threads to the main thread, once a frame. What is posted while it
/// runs waits for the next frame.
/// </summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _queue = new();

    public override void Post(SendOrPostCallback call, object? state) => _queue.Enqueue((call, state));

    public override void Send(SendOrPostCallback call, object? state)
    {
        if (Current == this)
        {
            call(state);
            return;
        }
        using var done = new ManualResetEventSlim();
        Post(
            _ =>
            {
                try
                {
                    call(state);
                }
                finally
                {
                    done.Set();
                }
            },
            null
        );
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    public void Pump()
    {
        for (int left = _queue.Count; left > 0 && _queue.TryDequeue(out var next); left--)
            try
            {
                next.Call(next.State);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, "posted call");
            }
    }
}
