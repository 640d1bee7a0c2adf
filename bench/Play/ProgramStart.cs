using System.Diagnostics;
using Torvik.App;

namespace Bench.Play;

/// <summary>
/// Measures the time from the start of the real program until the player can begin, beside a program that ends at once.
/// Needs a screen.
/// </summary>
internal sealed class ProgramStart : Section
{
    private const string Begun = "The player can begin";
    private const double Limit = 10;

    public override void Run(Game game)
    {
        // The first start builds files that the later ones find.
        var folder = Path.Combine(Path.GetTempPath(), $"bench-start-{Guid.NewGuid():N}");
        Answer(folder);
        try
        {
            var nothing = TimeOf("--scene Nowhere", folder, static (process, _) => process.HasExited);
            Print("a start that ends at once", $"{nothing:0.0} s");
            foreach (var what in (string[])["the first start", "a later start"])
            {
                var start = TimeOf("", folder, static (_, log) => HasBegun(log));
                Print(what, $"{start:0.0} s, {start / Limit:0.00} of what it may take, {start / nothing:0} x nothing");
            }
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Answers the first questions beforehand, because the player's time for them doesn't count.</summary>
    private static void Answer(string folder)
    {
        var phone = Directory.CreateDirectory(Path.Combine(folder, "data", "phone")).FullName;
        File.WriteAllText(Path.Combine(phone, "privacy.json"), """{ "Age": "Adult", "Allowed": [] }""");
    }

    private static double TimeOf(string arguments, string folder, Func<Process, string, bool> isDone)
    {
        var log = Path.Combine(folder, "data", "log.txt");
        if (File.Exists(log))
            File.Delete(log);
        var order = new ProcessStartInfo("dotnet", $"{FindProgram()} {arguments}")
        {
            RedirectStandardError = true,
            RedirectStandardOutput = true,
        };
        order.Environment["TORVIK_DATA"] = folder;
        var watch = Stopwatch.StartNew();
        using var program = Process.Start(order)!;
        while (!isDone(program, log) && watch.Elapsed.TotalSeconds < 60)
            Thread.Sleep(20);
        var time = watch.Elapsed.TotalSeconds;
        if (!program.HasExited)
            program.Kill();
        program.WaitForExit();
        return time;
    }

    /// <summary>
    /// The program that ./play has built, because it starts sooner. If there is none, the one beside this program.
    /// </summary>
    private static string FindProgram()
    {
        var own = typeof(GameStart).Assembly.Location;
        var published = Path.Combine(Path.GetDirectoryName(own)!, "..", "..", "..", "play", Path.GetFileName(own));
        return File.Exists(published) ? published : own;
    }

    private static bool HasBegun(string log)
    {
        if (!File.Exists(log))
            return false;

        using var stream = new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd().Contains(Begun, StringComparison.Ordinal);
    }
}
