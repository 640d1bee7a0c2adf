using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Builds models on all cores but one, which stays free for what must not wait. When a place is seen for the first
/// time, hundreds of models are needed at once.
/// </summary>
internal sealed class ModelWorkshop : IThreadPoolWorkItem
{
    public static readonly ModelWorkshop Shared = new();

    private static readonly int MostWorkers = Math.Max(1, Environment.ProcessorCount - 1);

    private readonly ConcurrentQueue<Action> _urgent = new();
    private readonly ConcurrentQueue<Action> _others = new();
    private int _workers;

    /// <param name="isUrgent">Whether the player waits for it, as behind a loading page.</param>
    public void Add(Action build, bool isUrgent)
    {
        (isUrgent ? _urgent : _others).Enqueue(build);
        if (TryBegin())
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    void IThreadPoolWorkItem.Execute()
    {
        do
        {
            while (_urgent.TryDequeue(out var build) || _others.TryDequeue(out build))
                build();
            Interlocked.Decrement(ref _workers);
            // Work that came in meanwhile may have found all places taken.
        } while (!(_urgent.IsEmpty && _others.IsEmpty) && TryBegin());
    }

    private bool TryBegin()
    {
        if (Interlocked.Increment(ref _workers) <= MostWorkers)
            return true;

        Interlocked.Decrement(ref _workers);
        return false;
    }
}
