using System.Diagnostics;

namespace Bench;

/// <summary>
/// The measurements of one subject, on a game of their own. To add one, add a file: the program finds it.
/// </summary>
internal abstract class Section
{
    private const int Rounds = 30;

    public abstract void Run(Game game);

    /// <summary>Prints how long something takes.</summary>
    /// <returns>The median of many rounds, in milliseconds.</returns>
    protected static double Measure(string what, Action action)
    {
        double time = TimeOf(action);
        Print(what, $"{time:0.000} ms");
        return time;
    }

    /// <summary>
    /// Prints how long something takes, and how many times as long as the plainest code for the same.
    /// </summary>
    protected static void Compare(string what, Action action, Action plain)
    {
        double time = TimeOf(action);
        double plainTime = TimeOf(plain);
        Print(what, $"{time:0.000} ms, {time / plainTime:0.0} x plain");
    }

    /// <summary>Prints how many bytes each call leaves to the garbage collector.</summary>
    protected static void MeasureGarbage(string what, Action action)
    {
        const int calls = 600;
        for (int i = 0; i < calls; i++)
            action();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < calls; i++)
            action();
        long bytes = GC.GetAllocatedBytesForCurrentThread() - before;
        Print(what, $"{(double)bytes / calls:0.#} bytes");
    }

    private static double TimeOf(Action action)
    {
        var start = Stopwatch.StartNew();
        while (start.ElapsedMilliseconds < 300)
            action();
        var times = new double[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            long begin = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[Rounds / 2];
    }

    protected static void Print(string what, string result) => Console.WriteLine($"  {what, -60} {result}");
}
