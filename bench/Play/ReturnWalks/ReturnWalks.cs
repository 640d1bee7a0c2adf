using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Torvik.App;

namespace Bench.Play;

/// <summary>
/// Plays matches whose players are lost, come back and lead in turn, on lines that are slow and lose packets.
/// "ReturnWalks Neighbours 7 100 3" plays a hundred of them from the seed 7 on, three at a time. With "told" behind it,
/// each reports its steps.
/// </summary>
internal sealed class ReturnWalks : Section
{
    public override void Run(Game game)
    {
        GameStart.Register();
        var words = Environment.GetCommandLineArgs();
        var scene = words.ElementAtOrDefault(2) ?? "Closing Time";
        var first = Number(3, 1);
        var options = new ParallelOptions { MaxDegreeOfParallelism = Number(5, 2) };
        var isTold = words.ElementAtOrDefault(6) == "told";
        var doubts = new ConcurrentDictionary<string, ConcurrentDictionary<int, string>>();
        // This thread has a game already.
        Task.Run(() => Parallel.For(first, first + Number(4, 20), options, Walk)).Wait();
        foreach (var (what, where) in doubts.OrderByDescending(static doubt => doubt.Value.Count))
            Print(
                $"Another {what} after all were lost",
                $"{where.Count} walks, as #{where.First().Key} {where.First().Value}"
            );

        int Number(int place, int initial) =>
            words.Length > place ? int.Parse(words[place], CultureInfo.InvariantCulture) : initial;

        void Walk(int seed)
        {
            var clock = Stopwatch.StartNew();
            var walk = new ReturnWalk(scene, seed, isTold ? step => Console.WriteLine($"  #{seed} {step}") : null);
            try
            {
                walk.Go();
            }
            catch (Exception error)
            {
                walk.Faults.Add($"{error}");
            }
            foreach (var (what, example) in walk.Doubts)
                doubts.GetOrAdd(what, static _ => new())[seed] = example;
            var faults = walk.Faults.CountBy(static fault => fault);
            Console.WriteLine(
                string.Join(
                    "\n    FAILED ",
                    faults
                        .Select(static fault => $"{fault.Value} x {fault.Key}")
                        .Prepend($"  #{seed} ({clock.Elapsed.TotalSeconds:0} s) {walk.Story}")
                )
            );
        }
    }
}
