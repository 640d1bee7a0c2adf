namespace Engine.Tests;

/// <summary>Measures what code leaves for the garbage collector.</summary>
public static class Garbage
{
    /// <summary>
    /// Bytes that one run of the code allocates on this thread: the least of several runs, as the runtime itself now and
    /// then allocates, for example when it compiles a method anew.
    /// </summary>
    public static long Of(Action code)
    {
        var least = long.MaxValue;
        for (var run = 0; run < 5 && least > 0; run++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            code();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
