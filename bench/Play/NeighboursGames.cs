/*
 * Run plays the matches in parallel, each with its own Game, random seed and temporary folder, and
 * sums up those that were decided. Match.Play sets up two bots, steps the game by fixed amounts
 * until a stove is dead or the time is up, and condenses what it saw into a Result. Teams are the
 * numbers 0 and 1 throughout: they index the stoves and gardens and name the winner, while a seat
 * is a bot's index. Consecutive seeds belong together, because they decide who gets which garden
 * and shopping list.
 */
using System.Diagnostics;
using System.Globalization;
using Torvik.App;
using Torvik.Combat;
using Torvik.Content.Matches;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Lets bots play "Neighbours" against each other without a picture: who wins, how long it takes, and who gets stuck.
/// "NeighboursGames 40 1 4" plays forty matches from the seed 1 on, four at a time. Two more words let two kinds of
/// shoppers meet, such as "Digger Greedy". A greedy one buys everything that he can.
/// </summary>
internal sealed class NeighboursGames : Section
{
    /// <summary>
    /// Game time for one step. It doesn't depend on real time, so the longest match takes about
    /// 18,000 steps, however fast they run.
    /// </summary>
    private const float FrameSeconds = 1 / 20f;
    private const float LongestMatch = 15 * 60;

    /// <summary>
    /// The distance between the seeds of two matches. The random numbers of neighbouring seeds begin alike, so all
    /// matches would have the same gear.
    /// </summary>
    private const int BetweenSeeds = 104_729_131;

    public override void Run(Game game)
    {
        var words = Environment.GetCommandLineArgs();
        var (count, seed, atOnce) = (Number(words, 2, 4), Number(words, 3, 1), Number(words, 4, 2));
        var results = new Result[count];
        Parallel.For(
            0,
            count,
            new ParallelOptions { MaxDegreeOfParallelism = atOnce },
            i =>
            {
                // Each match writes its own slot, so the results stay in the order of the seeds
                // whichever match ends first. A single match is told in detail; with more, the
                // reports would mix.
                results[i] = new Match(seed + i, isTold: count == 1, words.Skip(5).Take(2).ToArray()).Play();
                lock (results)
                    Console.WriteLine($"  {seed + i, 4} {results[i]}");
            }
        );
        // A match that ran out of time has the winner -1 and counts in none of the figures below.
        // DefaultIfEmpty puts in a 0 when nothing was decided, as Min, Max and Average would
        // throw.
        var over = results.Where(static one => one.Winner >= 0).ToArray();
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"  {over.Length} of {count} decided; round {over.Count(static one => one.Winner == 0)}, pointed "
                    + $"{over.Count(static one => one.Winner == 1)}; first {over.Count(static one => one.Seat == 0)}; "
                    + $"{string.Join(", ", over.CountBy(static one => one.Shopper).Select(static one => $"{one.Key} {one.Value}"))}; minutes {over.Select(static one => one.Seconds / 60).DefaultIfEmpty().Min():0.0} "
                    + $"to {over.Select(static one => one.Seconds / 60).DefaultIfEmpty().Max():0.0}, usually "
                    + $"{over.Select(static one => one.Seconds / 60).DefaultIfEmpty().Average():0.0}; "
                    + $"turned after half of the time {over.Count(static one => one.WasTurned)}"
            )
        );
    }

    private static int Number(string[] words, int place, int otherwise) =>
        words.ElementAtOrDefault(place) is { } word ? int.Parse(word, CultureInfo.InvariantCulture) : otherwise;

    /// <summary>
    /// Winner is a team, or -1 if the time ran out. Seconds and Stuck are game time, Real is clock
    /// time, and Left is the health of the winner's stove as a fraction.
    /// </summary>
    private sealed record Result(
        int Winner,
        float Seconds,
        float Left,
        int Captures,
        bool WasTurned,
        float Stuck,
        double Real
    )
    {
        /// <summary>The winner's seat. The first bot counts as the game's own player.</summary>
        public int Seat { get; init; }
        public string Shopper { get; init; } = "";

        public override string ToString() =>
            string.Create(
                CultureInfo.InvariantCulture,
                $"{(Winner < 0 ? "nobody" : Winner == 0 ? "round" : "pointed"), -8} {Seat} {Shopper, -8} after {Seconds / 60:0.0} min with {Left:0%}; "
                    + $"{Captures} places changed hands, {(WasTurned ? "turned, " : "")}{Stuck:0} s stuck; {Real:0} s real"
            );
    }

    private sealed class Match(int seed, bool isTold, string[] shoppers)
    {
        /// <summary>
        /// Where and when each bot's present spell of standing began. This is kept for one match,
        /// so a Match is good for one call of Play.
        /// </summary>
        private readonly Dictionary<Bot, (Vector3 Place, float Since)> _still = [];
        private float _longestStill;

        /// <summary>The seconds for which nobody has a reason to stand still.</summary>
        private const float Long = 20;

        public Result Play()
        {
            var clock = Stopwatch.StartNew();
            var folder = Directory.CreateTempSubdirectory("bench-neighbours-");
            // The same two bots meet twice and change gardens in between. So luck with lists and tea doesn't favour a
            // garden.
            using var game = new Game { Random = new Random(unchecked(seed / 2 * BetweenSeeds)) };
            Application.Folders = ApplicationFolders.Under(folder.FullName);
            GameStart.Register();
            var bots = BotMatches.Begin(Neighbours.Scene, BotSkill.Of(.5f), BotSkill.Of(.5f));
            // The first bot counts as this game's own player. That must not favour a garden either.
            if (seed % 2 == 1)
                for (var i = 0; i < bots.Count; i++)
                {
                    // With an odd seed, bot 0 gets garden 1 and team 1, and bot 1 the others.
                    // Team, spawn point and position have to change together, or a bot would come
                    // back to life in the garden of his opponent. The plan is flat, so its Y is
                    // the Z of the world.
                    var start = Garden.Both[1 - i].At(NeighboursPlan.Starts[0]);
                    TeamManager.Instance.SetTeam(bots[i].Need<PlayerFacade>(), 1 - i);
                    bots[i].Need<PlayerFacade>().OverrideSpawnPoint(new(start.X, .2f, start.Y));
                    bots[i].Need<PlayerFacade>().Warp(new(start.X, .2f, start.Y));
                }
            // Each kind of shopper sits in each place equally often.
            for (var i = 0; i < shoppers.Length; i++)
                bots[seed / 2 % 2 == 0 ? i : 1 - i].Need<SellAndUpgradeHelper>().List = game
                    .Scenes.Find<BotSpawner>()!
                    .ShoppingLists.FirstOrDefault(list => list.Name == shoppers[i]);
            game.Step(FrameSeconds);

            // Sorted, so that the index of a stove is the number of its team. The winner and the
            // lead are worked out from that.
            var stoves = NexusManager.Instance!.Nexuses.OrderBy(static one => one.TeamMember.Team).ToArray();
            var places = game.Scenes.FindAll<CaptureSystemFacade>();
            var owners = places.Select(static one => one.Team).ToArray();
            var ahead = new List<int>();
            var (time, captures) = (0f, 0);
            while (time < LongestMatch && !stoves.Any(static one => one.Health.IsDead))
            {
                game.Step(FrameSeconds);
                time += FrameSeconds;
                // Starts the match itself as soon as there is a flow that neither plays nor is
                // over, instead of waiting for players.
                if (NetworkMapGameFlow.Instance is { IsPlaying: false, IsOver: false } flow)
                    flow.StartGame();
                Watch(game, time);
                // Compares with the owner of the step before, so a place that goes back and forth
                // counts each time, and one that becomes neutral counts, too, if its team changes.
                for (var i = 0; i < places.Count; i++)
                    if (places[i].Team != owners[i])
                        (owners[i], captures) = (places[i].Team, captures + 1);
                // One entry for each full second: 1 if the stove of team 0 has more health, -1 if
                // that of team 1 has, 0 if they are equal.
                if ((int)time > ahead.Count)
                    ahead.Add(Math.Sign(stoves[0].Health.CurrentValue - stoves[1].Health.CurrentValue));
                // True in the step in which the time passes a multiple of ten seconds, as from
                // 9.98 to 10.03.
                if (isTold && (int)(time / 10) != (int)((time - FrameSeconds) / 10))
                    Tell(game, time, stoves, places);
            }
            // The dead stove's team has lost. If both died in the same step, the first test
            // decides for team 1.
            var winner =
                stoves[0].Health.IsDead ? 1
                : stoves[1].Health.IsDead ? 0
                : -1;
            // The second half of the entries. The match was turned if the later winner was behind
            // in at least one of these seconds: for team 0 that is a -1.
            var late = ahead.Skip(ahead.Count / 2).ToArray();
            var result = new Result(
                winner,
                time,
                winner < 0 ? 0 : stoves[winner].Health.Percent,
                captures,
                winner >= 0 && late.Contains(winner == 0 ? -1 : 1),
                _longestStill,
                clock.Elapsed.TotalSeconds
            )
            {
                Seat = winner < 0 ? -1 : bots.ToList().FindIndex(bot => bot.Team == winner),
                Shopper =
                    winner < 0
                        ? ""
                        : bots.First(bot => bot.Team == winner).Need<SellAndUpgradeHelper>().List?.Name ?? "Greedy",
            };
            // Three are enough to see what went wrong; an error that comes back with each step
            // would flood the output.
            foreach (var error in game.Errors.Take(3))
                Console.WriteLine($"  {seed}: {error}");
            NetworkRunner.Current?.Shutdown();
            // The game may use the folder until it ends, and it is disposed only when Play
            // returns.
            game.Ended += () => folder.Delete(recursive: true);
            return result;
        }

        /// <summary>Adds up how long a bot stood at one place although he could walk and struck at nothing.</summary>
        private void Watch(Game game, float time)
        {
            foreach (var bot in game.Scenes.FindAll<Bot>())
            {
                // A bot seen for the first time begins his spell here and now, with a length of 0.
                var (place, since) = _still.GetValueOrDefault(bot, (bot.Transform.Position, time));
                // A new spell begins when he is dead, attacks or has moved more than 1.5 from
                // where the spell began. The distance is not taken from the last step, so
                // shuffling about on the spot still counts as standing.
                if (
                    bot.Health.IsDead
                    || bot.Need<PlayerFacade>().IsAttacking
                    || Vectors.FlatDistance(place, bot.Transform.Position) > 1.5f
                )
                    (place, since) = (bot.Transform.Position, time);
                _still[bot] = (place, since);
                // Keeps the longest single spell of the two bots, not their sum.
                _longestStill = Math.Max(_longestStill, time - since);
                // The window is as wide as one step, from 20 to 20.05 seconds, so a long spell is
                // reported once and not in each step.
                if (time - since is > Long and <= Long + FrameSeconds)
                    Console.WriteLine(
                        $"  {seed}: stands at {place.X:0},{place.Z:0} after {time:0} s: {bot.Describe()}"
                    );
            }
        }

        private static void Tell(Game game, float time, NexusBuilding[] stoves, List<CaptureSystemFacade> places)
        {
            // Team, level and progress of each place, in the same order from note to note.
            var owners = places.Select(static one => $"{one.Team}/{one.Level}/{one.Progress:0.0}");
            var clerks = game
                .Scenes.FindAll<Enemy>()
                .FindAll(static one => one is { IsSpawned: true, Health.IsDead: false });
            Console.WriteLine(
                $"  {time, 5:0} stoves {stoves[0].Health.CurrentValue, 5} {stoves[1].Health.CurrentValue, 5}; places "
                    + $"{string.Join(' ', owners)}; clerks {string.Join(' ', clerks.Select(Describe))}"
            );
            foreach (var bot in game.Scenes.FindAll<Bot>())
                Console.WriteLine(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"        {bot.Team} {bot.Describe(), -60} {bot.Transform.Position.X:0},{bot.Transform.Position.Z:0} health {bot.Health.Percent:0.00} "
                            + $"ore {bot.Backpack.Count} money {bot.Need<SellAndUpgradeHelper>().Currency?.Value} levels {bot.CombatUpgrade.Level} {bot.MiningUpgrade.Level}"
                    )
                );
        }

        /// <summary>
        /// Team and position; a clerk who attacks gets an exclamation mark and the name of his
        /// target.
        /// </summary>
        private static string Describe(Enemy one) =>
            $"{one.Get<ITeamMember>()?.Team}:{one.Transform.Position.X:0},{one.Transform.Position.Z:0}"
            + (one.CurrentState == Enemy.State.Attack ? $"!{one.Target?.Name}" : "");
    }
}
