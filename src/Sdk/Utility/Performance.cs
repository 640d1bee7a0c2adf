/*
 * Keeps one stopwatch for each key, from StartExecution on. EndExecution stops it and logs the
 * time but leaves it in the dictionary, so the TryGet methods can read the result afterwards. They
 * also work while it still runs, and then give the time so far.
 */
using System.Diagnostics;

namespace Orlith.Diagnostics;

/// <summary>Stopwatches with names. They write into the log what they have measured.</summary>
public static class Performance
{
    private const string Preamble = "Performance:";

    private static readonly PerGame<Dictionary<string, Stopwatch>> RegisteredExecutions = new(() => []);

    /// <summary>
    /// Starting a key again replaces its stopwatch, and the earlier time is lost.
    /// </summary>
    public static void StartExecution(string key) => RegisteredExecutions.Value[key] = Stopwatch.StartNew();

    public static void EndExecution(string key)
    {
        if (!RegisteredExecutions.Value.TryGetValue(key, out var watch))
        {
            Log.InfoFormat("{0} The key \"{1}\" not being currently measured. ignoring", Preamble, key);
            return;
        }
        watch.Stop();
        // These ticks are the stopwatch's own, whose length depends on Stopwatch.Frequency, unlike
        // those of TryGetExecutionTimeTicks.
        Log.InfoFormat(
            "{0} Execution of \"{1}\" took {2} ms ({3} ticks)",
            Preamble,
            key,
            watch.ElapsedMilliseconds,
            watch.ElapsedTicks
        );
    }

    /// <returns>False if that stopwatch was never started.</returns>
    public static bool TryGetExecutionTimeSeconds(string key, out float seconds)
    {
        var isFound = TryGetExecutionTimeTicks(key, out var ticks);
        // 15,000,000 ticks give 1.5 seconds; an unknown key gives 0.
        seconds = (float)TimeSpan.FromTicks(ticks).TotalSeconds;
        return isFound;
    }

    /// <summary>A tick is 100 nanoseconds.</summary>
    /// <inheritdoc cref="TryGetExecutionTimeSeconds"/>
    public static bool TryGetExecutionTimeTicks(string key, out long ticks)
    {
        var watch = RegisteredExecutions.Value.GetValueOrDefault(key);
        ticks = watch?.Elapsed.Ticks ?? 0;
        if (watch == null)
            Log.InfoFormat("{0} The key \"{1}\" has not been measured", Preamble, key);
        return watch != null;
    }
}
