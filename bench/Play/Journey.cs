using System.Diagnostics;
using System.Globalization;
using Kits;
using Torvik.App;
using Torvik.Content.Journey.Tests;
using Torvik.Content.Texts;

namespace Bench.Play;

/// <summary>
/// Plays the whole game from a new save with a simulated player. "Journey careless 30" plays the first half hour with a
/// careless one. "Journey average 60 records" goes on from the moment when an average player opened that floor in an
/// earlier run, and "Journey average 60 last 7" from the end of that run, with the seed 7. You can go on with his
/// progress, too: <c>TORVIK_DATA=artifacts/journey/average/records ./play</c>. The file overlaps.txt beside it lists
/// the texts and buttons that were covered by something, with pictures. <c>PICTURE_SIZE=1024x768 LANG=de_DE</c> in
/// front tries another window and language.
/// </summary>
internal sealed class Journey : Section
{
    private const int LongestGame = 900;

    private static readonly Dictionary<string, Temper> Tempers = new()
    {
        ["careful"] = Temper.Careful,
        ["average"] = Temper.Average,
        ["careless"] = Temper.Careless,
    };

    public override void Run(Game game)
    {
        GameStart.Register();
        ClipStudio.Shared.IsMute = true;
        var words = Environment.GetCommandLineArgs();
        var temper = words.ElementAtOrDefault(2) ?? "average";
        var minutes = words.Length > 3 ? int.Parse(words[3], CultureInfo.InvariantCulture) : LongestGame;
        // This thread has a game already.
        var luck = words.Length > 5 ? int.Parse(words[5], CultureInfo.InvariantCulture) : 1;
        Task.Run(() => Play(temper, TimeSpan.FromMinutes(minutes), words.ElementAtOrDefault(4) ?? "", luck)).Wait();
    }

    private static void Play(string temper, TimeSpan length, string floor, int luck)
    {
        var clock = Stopwatch.StartNew();
        var folder = Directory.CreateTempSubdirectory("journey-");
        try
        {
            using var game = new Game { LogErrors = false, Random = new Random(luck) };
            Application.Folders = ApplicationFolders.Under(folder.FullName);
            // This must happen before anything is read.
            if (floor.Length > 0)
                CopyProgress(FolderOf(temper, floor), Application.Folders);
            Canvases.Current.Icons = Icons.Set;
            new TextStart().BeforeFirstScene();
            if (Environment.GetEnvironmentVariable("PICTURE_SIZE")?.Split('x') is [var width, var height])
                Display.Current.Pixels = new(
                    int.Parse(width, CultureInfo.InvariantCulture),
                    int.Parse(height, CultureInfo.InvariantCulture)
                );
            _ = new OverlapAudit(game, PathOf(temper, "overlaps"));
            game.FrameStarted += new Oddities(game, static what => Console.WriteLine($"FAILED {what}")).Look;
            var tale = new Tale(game, Tempers[temper]);
            tale.FloorOpened += Keep;
            tale.Tell(length, Console.WriteLine);
            Keep("last");
            foreach (var (error, _) in game.Errors)
                Console.WriteLine($"FAILED {error}");

            void Keep(string name)
            {
                Preferences.Save();
                CopyProgress(Application.Folders, FolderOf(temper, name));
            }
        }
        finally
        {
            folder.Delete(recursive: true);
        }
        Print($"Time for {temper}", $"{clock.Elapsed.TotalSeconds:0} s");
    }

    private static ApplicationFolders FolderOf(string temper, string floor) =>
        ApplicationFolders.Under(PathOf(temper, floor));

    private static string PathOf(string temper, string floor) => Path.Combine("artifacts", "journey", temper, floor);

    private static void CopyProgress(ApplicationFolders from, ApplicationFolders to)
    {
        Directory.CreateDirectory(to.Persistent);
        foreach (var file in Directory.GetFiles(from.Persistent, "preferences*"))
            File.Copy(file, Path.Combine(to.Persistent, Path.GetFileName(file)), overwrite: true);
    }
}
