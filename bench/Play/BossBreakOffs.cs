using Torvik.App;
using Torvik.Content.Bosses.Tests;

namespace Bench.Play;

/// <summary>
/// Breaks off the fights with all bosses: in the entrance, three times in each attack, and while the boss falls, in
/// every way that players have. "BossBreakOffs drains" plays only the boss of that floor.
/// </summary>
internal sealed class BossBreakOffs : Section
{
    private const int Ways = 5;

    private static readonly float[] Moments = [.4f, 1.6f, 3.4f];

    public override void Run(Game game)
    {
        GameStart.Register();
        var floor = Environment.GetCommandLineArgs().ElementAtOrDefault(2);
        var courts = (floor is null ? Duel.All : [Duel.In(floor)])
            .Select(static duel => (Cave: duel.ToString(), duel.Court))
            .ToList();
        // This thread has a game already.
        Task.Run(() => Parallel.ForEach(courts, static boss => Report(boss.Cave, boss.Court))).Wait();
    }

    private static void Report(string cave, string court)
    {
        var folder = Directory.CreateTempSubdirectory("boss-break-offs-");
        try
        {
            using var breakOffs = new BreakOffs(folder.FullName, cave, court);
            var faults = breakOffs.Run(Moments, Ways);
            Print(cave, faults.Count == 0 ? "nothing stays" : $"{faults.Count} faults");
            foreach (var fault in faults)
                Console.WriteLine($"    {fault}");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
