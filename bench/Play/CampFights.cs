/*
 * Runs many seeded fights in parallel and prints a line of results for each camp. There are two
 * kinds: single brawls in the first camps, one game per fight, to compare manners; and sieges, in
 * which one player fights the same camp again and again with random whims and faults are
 * collected. Both go through Try, which gives each run its seed and a folder of its own. The words
 * of the command line choose the kinds, the camps, the number of fights and the seeds.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Torvik.App;
using Torvik.Content.Enemies.Tests;
using Torvik.Content.Floors;
using Torvik.Enemies.Zones;

namespace Bench.Play;

/// <summary>
/// Fights every camp a hundred times, with players who do whatever comes into their heads. They must always win in the
/// end. It also shows how players with different manners do in the first camps. "CampFights drains 4" plays only the
/// camps with that word in their names, each four times for each player. "CampFights drains 4 100" uses other players
/// than those. "CampFights first" plays only the first camps with the different manners.
/// </summary>
internal sealed class CampFights : Section
{
    /// <summary>
    /// Five players with 20 fights each make the hundred fights of a camp. The command line can
    /// change the second number but not the first.
    /// </summary>
    private const int Players = 5;
    private const int FightsOfEach = 20;
    /// <summary>
    /// Holds for each pair of a first camp and a manner, whatever number of fights the command line
    /// asks for.
    /// </summary>
    private const int Brawls = 20;
    private const string First = "first";

    private static readonly Whim[] Whims = Enum.GetValues<Whim>();

    /// <summary>
    /// The first camps with the weapon that an average player has there, and its level. Some players have been lucky
    /// with their cards.
    /// </summary>
    private static readonly (string Cave, string Camp, string Item, int Weapon)[] FirstCamps =
    [
        ("root_cellar", "root_cellar_camp_first_nibs", "tin_shovel", 1),
        ("root_cellar", "root_cellar_camp_jam_shelf", "tin_shovel", 2),
        ("root_cellar", "root_cellar_camp_guard", "tin_shovel", 5),
        ("root_cellar", "root_cellar_camp_guard", "pea_cannon", 5),
        ("post_gallery", "post_gallery_camp_guard", "tin_shovel", 8),
        ("post_gallery", "post_gallery_camp_guard", "pea_cannon", 8),
    ];

    public override void Run(Game game)
    {
        GameStart.Register();
        var words = Environment.GetCommandLineArgs();
        var wanted = words.ElementAtOrDefault(2);
        var fights = words.Length > 3 ? int.Parse(words[3], CultureInfo.InvariantCulture) : FightsOfEach;
        // Moves the seeds of the sieges: 100 gives players 100 to 104 instead of 0 to 4. The
        // brawls keep their seeds from 0 to 19.
        var firstSeed = words.Length > 4 ? int.Parse(words[4], CultureInfo.InvariantCulture) : 0;
        // Any other word skips this table, even if it is part of the name of a first camp. Such a
        // camp is then met in the sieges below.
        foreach (var (cave, camp, item, weapon) in wanted is null or First ? FirstCamps : [])
        foreach (var manner in Enum.GetValues<Manner>())
            Report(
                $"{camp}, {item}, {manner}",
                Try(Brawls, (folder, seed) => Fight(folder, seed, cave, camp, item, weapon, manner))
            );
        if (wanted == First)
            return;
        foreach (var (cave, camp) in FindCamps().Where(camp => camp.Camp.Contains(wanted ?? "")))
        {
            var sieges = Try(Players, (folder, seed) => Besiege(folder, firstSeed + seed, cave, camp, fights));
            var faults = sieges.SelectMany(static siege => siege.Faults).ToList();
            var longest = sieges.Max(static siege => siege.LongestFight);
            Print(camp, $"{Players * fights - faults.Count} of {Players * fights} sound, the longest {longest:0} s");
            foreach (var fault in faults.Take(3))
                Console.WriteLine($"    {fault}");
        }
    }

    /// <summary>
    /// Reads the camps from the assets of the built caves, without opening a game. Inactive camps
    /// are included, and a camp goes by the name of its object.
    /// </summary>
    private static List<(string Cave, string Camp)> FindCamps() =>
        [
            .. CaveList
                .All.List.Where(static cave => cave.IsBuilt)
                .SelectMany(cave =>
                    cave.Asset()
                        .GetAllInChildren<CombatZoneRestarter>(inactive: true)
                        .Select(camp => (cave.Id, camp.Name))
                ),
        ];

    /// <summary>
    /// One player is opened and armed once and then fights all rounds, so what a fight leaves
    /// behind can show in a later one. The result of a fight is null when nothing was wrong.
    /// </summary>
    private static (List<string> Faults, float LongestFight) Besiege(
        string folder,
        int seed,
        string cave,
        string camp,
        int fights
    )
    {
        var faults = new List<string>();
        // Depends only on the seed, so a seed brings the same whims in the same order.
        var random = new Random(seed);
        using var player = new WhimsicalPlayer(folder, cave, camp, seed);
        try
        {
            player.Open();
            Fighter.Arm(cave);
            for (var fight = 0; fight < fights; fight++)
            {
                // Draws 0 to 3 whims, since the upper bound of Next is excluded. The same whim can
                // come twice in one fight.
                if (player.Fight(random.GetItems(Whims, random.Next(4))) is { } fault)
                    faults.Add(fault);
                player.Reset();
            }
        }
        catch (TimeoutException fault)
        {
            // A timeout ends the siege of this player but not those of the others; the seed in the
            // text tells which one to repeat. Other exceptions aren't caught here.
            faults.Add($"Seed {seed} gave up: {fault.Message}");
        }
        return (faults, player.LongestFight);
    }

    private static Brawl Fight(
        string folder,
        int seed,
        string cave,
        string camp,
        string item,
        int weapon,
        Manner manner
    )
    {
        // Seeded and made anew for each brawl, so nothing carries over from one to the next.
        using var game = new Game { LogErrors = false, Random = new Random(seed) };
        Application.Folders = ApplicationFolders.Under(folder);
        return Brawl.Fight(game, cave, camp, weapon, manner, item);
    }

    private static List<T> Try<T>(int times, Func<string, int, T> fight)
    {
        // Several threads add results at once, hence the bag. Their order is not that of the
        // seeds, so callers may only sum up or list them. Wait blocks until the last run is done,
        // and passes on a failure wrapped in an AggregateException.
        var results = new ConcurrentBag<T>();
        // This thread has a game already.
        Task.Run(() => Parallel.For(0, times, seed => results.Add(InFolder(folder => fight(folder, seed))))).Wait();
        return [.. results];
    }

    private static T InFolder<T>(Func<string, T> fight)
    {
        var folder = Directory.CreateTempSubdirectory("camp-fight-");
        // The fight disposes its game or player before it returns, so the folder is deleted only
        // after that, and also when the fight throws.
        try
        {
            return fight(folder.FullName);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Needs at least one brawl, because Average throws on an empty list.
    /// </summary>
    private static void Report(string what, List<Brawl> brawls) =>
        Print(
            what,
            $"{brawls.Count(static brawl => brawl.IsWon)} of {brawls.Count} won, "
                + $"{brawls.Average(static brawl => brawl.Seconds):0} s, "
                + $"{brawls.Average(static brawl => brawl.HealthLeft):0.00} left, "
                + $"the guard fought {brawls.Average(static brawl => brawl.Guard.Seconds):0} s "
                + $"and showed {brawls.Average(static brawl => brawl.Guard.PartShown):P0}"
        );
}
