namespace Velmora;

/// <summary>Calls methods after some frames, even if the scene has changed by then.</summary>
public static class MethodInvoker
{
    private static readonly PerGame<List<(Action Method, Routine Call)>> Pending = new(static () => []);

    /// <param name="framesToWait">The number of frames that pass before the frame of the call.</param>
    /// <param name="loop">Whether the call is repeated until it is removed.</param>
    public static void CallAfterFrames(Action actionToCall, int framesToWait, bool loop = false)
    {
        Pending.Value.RemoveAll(static pending => pending.Call.IsDone);
        Pending.Value.Add(
            (actionToCall, Game.Current.Routines.Start(CountDown(actionToCall, Math.Max(0, framesToWait), loop)))
        );
    }

    /// <summary>
    /// Removes a call that is still to come. If the method was added several times, this removes the latest call.
    /// </summary>
    public static void RemoveInvokedMethod(Action actionToRemove)
    {
        var index = Pending.Value.FindLastIndex(pending => !pending.Call.IsDone && pending.Method == actionToRemove);
        if (index < 0)
            return;
        Pending.Value[index].Call.Stop();
        Pending.Value.RemoveAt(index);
    }

    private static IEnumerator<Wait> CountDown(Action method, int frames, bool loop)
    {
        do
        {
            for (var i = 0; i <= frames; i++)
                yield return Wait.Frame;
            method();
        } while (loop);
    }
}
