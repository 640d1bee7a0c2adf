namespace Oskel;

/// <summary>The routines that run for one source.</summary>
internal sealed class SoundRoutines
{
    private sealed class MaintainedCoroutine
    {
        public readonly TaskCompletionSource<bool> Result = new();
        public Routine? Routine;
    }

    private readonly List<MaintainedCoroutine> _maintained = [];

    /// <returns>True when the routine ran to its end, false when it was stopped.</returns>
    public Task<bool> Start(IEnumerator<Wait> routine)
    {
        var maintained = new MaintainedCoroutine();
        _maintained.Add(maintained);
        maintained.Routine = Game.Current.Routines.Start(Maintain(routine, maintained));
        return maintained.Result.Task;
    }

    /// <summary>Stops all routines, the newest first.</summary>
    public void StopAll()
    {
        while (_maintained.Count > 0)
        {
            var maintained = _maintained[^1];
            _maintained.Remove(maintained);
            maintained.Routine?.Stop();
            maintained.Result.TrySetResult(false);
        }
    }

    private IEnumerator<Wait> Maintain(IEnumerator<Wait> routine, MaintainedCoroutine maintained)
    {
        while (MoveNext(routine, maintained))
            yield return routine.Current;
        _maintained.Remove(maintained);
        maintained.Result.TrySetResult(true);
    }

    /// <summary>Code that waits for a routine gets its error.</summary>
    private static bool MoveNext(IEnumerator<Wait> routine, MaintainedCoroutine maintained)
    {
        try
        {
            return routine.MoveNext();
        }
        catch (Exception error)
        {
            maintained.Result.TrySetException(error);
            return false;
        }
    }
}
