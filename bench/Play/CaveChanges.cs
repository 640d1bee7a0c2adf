using System.Diagnostics;
using Torvik.Content.Caves;

namespace Bench.Play;

/// <summary>How long each floor takes to load, and what the game keeps in memory from floor to floor. Needs a screen.</summary>
internal sealed class CaveChanges : Section
{
    private const int Megabyte = 1 << 20;

    public override void Run(Game game)
    {
        using var played = new PlayedGame(game);
        played.GoToTown();
        PrintMemory("in town");
        // A new player is in the first cave already, so it comes last.
        foreach (var cave in CaveList.All.List.Reverse<Torvik.Caves.CaveLoadSettings>().Where(cave => cave.IsBuilt))
        {
            var own = OwnWork;
            var work = Environment.CpuUsage.TotalTime;
            var (whole, longest) = played.Enter(cave);
            own = OwnWork - own;
            work = Environment.CpuUsage.TotalTime - work;
            Print(
                $"{cave.Id}: loading it",
                $"{whole:0} ms, longest frame {longest:0} ms; work {own.TotalMilliseconds:0} ms, of all cores {work.TotalMilliseconds:0} ms"
            );
            PrintMemory("in it");
        }
        played.GoToTown();
        PrintMemory("in town again");
    }

    /// <summary>Of the main thread: where a busy machine lets it wait, this does not grow.</summary>
    private static TimeSpan OwnWork
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            foreach (ProcessThread thread in process.Threads)
            {
                if (thread.Id == process.Id)
                    return thread.TotalProcessorTime;
            }
            return process.TotalProcessorTime;
        }
    }

    private static void PrintMemory(string where)
    {
        var memory = GC.GetGCMemoryInfo();
        Print(
            $"memory {where}",
            $"{Environment.WorkingSet / Megabyte} MB; heap {memory.TotalCommittedBytes / Megabyte} MB, {memory.HeapSizeBytes / Megabyte} used, {memory.FragmentedBytes / Megabyte} holes"
        );
    }
}
