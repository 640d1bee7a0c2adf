namespace Engine;

/// <summary>The tasks that wait for a frame, a time or a condition. They are looked at once a frame.</summary>
internal sealed class FrameWaits
{
    private readonly List<FrameWait> _waits = [];

    public Task Add(FrameWait wait)
    {
        _waits.Add(wait);
        return wait.Done.Task;
    }

    /// <summary>
    /// Ends the waits that are over. A task that goes on may wait again: for the next frame at the earliest.
    /// </summary>
    public void Resume(Clock clock)
    {
        int count = _waits.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            var wait = _waits[i];
            if (!wait.TryEnd(clock))
                _waits[kept++] = wait;
        }
        _waits.RemoveRange(kept, count - kept);
    }
}
