namespace Engine.Tests;

/// <summary>Measures what code leaves for the garbage collector.</summary>
public static class Garbage
{
    /// <summary>
    /// The bytes that one run of the code allocates on this thread. It is the least of several runs, because now and
    /// then the runtime allocates something itself, for example when it compiles a method anew.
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
