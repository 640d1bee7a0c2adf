using Torvik.Content.Floors;

namespace Bench.Play;

/// <summary>
/// Measures how long each floor takes to load, and how much memory the game keeps from floor to floor. Needs a screen.
/// </summary>
internal sealed class CaveChanges : Section
{
    private const int Megabyte = 1 << 20;

    public override void Run(Game game)
    {
        using var played = new PlayedGame(game);
        played.GoToTown();
        PrintMemory("in town");
        // A new player begins in the first cave, so that one comes last.
        foreach (var cave in CaveList.All.List.Reverse<Torvik.Caves.CaveLoadSettings>().Where(cave => cave.IsBuilt))
        {
            Print($"{cave.Id}: loading it", played.Enter(cave).ToString());
            PrintMemory("in it");
        }
        played.GoToTown();
        PrintMemory("in town again");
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
