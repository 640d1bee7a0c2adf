/*
 * Lets simulated diggers play a row of seeds for one skill after another and prints how the
 * matches went. Run reads the command line and has up to three matches played at once, each set up
 * by Play. Describe turns a match into a line as soon as it has ended, and Report sums up a skill
 * when all its matches are done. The seeds are the same for each skill, so the skills can be
 * compared.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Torvik.App;
using Torvik.Content.Matches;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Plays Closing Time from start to end with simulated players of growing skill. "ClosingTimeNights 20 3" plays 20
/// matches for each skill with three players, and "ClosingTimeNights 20 1" with one player beside a bot.
/// "ClosingTimeNights 1 2 0.5" shows one of them minute by minute, and "ClosingTimeNights 20 3 0.5 100" begins with the
/// seed 100. Other numbers can be tried without a build: artifacts/remote.txt may have remote values, each as "key
/// text" on a line of its own.
/// </summary>
internal sealed class ClosingTimeNights : Section
{
    private const int AtOnce = 3;

    /// <summary>
    /// The path is relative, so the file is looked for under the working directory. Play cuts each
    /// line at its first blank, so the text may hold blanks itself. A line without a blank, or a
    /// key that comes twice, ends in an exception.
    /// </summary>
    private static readonly string Tried = Path.Combine("artifacts", "remote.txt");

    private static readonly float[] Skills = [.1f, .35f, .6f, .85f];

    public override void Run(Game game)
    {
        GameStart.Register();
        var words = Environment.GetCommandLineArgs();
        var matches = words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 25;
        var players = words.Length > 3 ? int.Parse(words[3], CultureInfo.InvariantCulture) : 2;
        var skills =
            words.Length > 4
                ? Array.ConvertAll(words[4].Split(','), static word => float.Parse(word, CultureInfo.InvariantCulture))
                : Skills;
        // The seeds run from here to first + matches - 1, so "20 3 0.5 100" plays 100 to 119.
        var first = words.Length > 5 ? int.Parse(words[5], CultureInfo.InvariantCulture) : 0;
        foreach (var skill in skills)
        {
            var clock = Stopwatch.StartNew();
            var played = new ConcurrentBag<PlayedMatch>();
            // This thread has a game already.
            Task.Run(() =>
                    Parallel.For(
                        first,
                        first + matches,
                        new ParallelOptions { MaxDegreeOfParallelism = AtOnce },
                        seed =>
                        {
                            var match = Play(players, skill, seed, isTold: matches == 1);
                            played.Add(match);
                            Console.WriteLine($"    {seed, 3}: {Describe(match)}");
                        }
                    )
                )
                .Wait();
            Report($"{players} of skill {skill:0.00}", [.. played]);
            Print("  took", $"{clock.Elapsed.TotalSeconds:0} s");
        }
    }

    private static PlayedMatch Play(int players, float skill, int seed, bool isTold) =>
        PlayedMatch.Play(
            ClosingTime.Scene,
            players,
            seed,
            (game, _) =>
            {
                game.FrameStarted += new Oddities(
                    game,
                    what => Console.WriteLine($"    {seed, 3}: FAILED {what}")
                ).Look;
                if (players == 1)
                    BotCheats.Bring();
                return new MatchDigger(game, skill, new ClosingTimeErrands(game, skill).All);
            },
            static _ => $"{WavesController.Instance!.Beaten}",
            isTold ? static game => Console.WriteLine(ClosingTimeErrands.Describe(game)) : null,
            File.Exists(Tried)
                ? File.ReadLines(Tried)
                    .Select(static line => line.Split(' ', 2))
                    .ToDictionary(static pair => pair[0], static pair => pair[1])
                : null
        );

    private static string Describe(PlayedMatch match) =>
        $"{(match.WinnerTeam == 0 ? "won " : "lost")} after {match.Seconds / 60:0.0} min, {match.Notes} waves beaten, "
        + $"{match.Fainted:0} s on the floor, stood about for {match.LongestStay:0} s";

    /// <summary>
    /// Wins and minutes come from the matches that ended, the other numbers from all of them. If
    /// none ended, DefaultIfEmpty makes the minutes 0 instead of throwing. The list must not be
    /// empty, and Notes must be a whole number, as Play writes it. With 20 played, 18 ended and 12
    /// won, it prints "12 of 20 won" and "2 without an end".
    /// </summary>
    private static void Report(string what, List<PlayedMatch> played)
    {
        var over = played.FindAll(static match => match.IsOver);
        Print(
            what,
            $"{over.Count(static match => match.WinnerTeam == 0)} of {played.Count} won, "
                + $"{over.Select(static match => match.Seconds / 60).DefaultIfEmpty().Average():0.0} minutes "
                + $"({over.Select(static match => match.Seconds / 60).DefaultIfEmpty().Min():0.0} to "
                + $"{over.Select(static match => match.Seconds / 60).DefaultIfEmpty().Max():0.0}), "
                + $"{played.Average(static match => int.Parse(match.Notes)):0.0} waves beaten, "
                + $"{played.Average(static match => match.Fainted):0} s on the floor, "
                + $"stood about for {played.Max(static match => match.LongestStay):0} s at most, "
                + $"{played.Count - over.Count} without an end"
        );
        // Equal texts are counted together. GroupBy keeps the order of first appearance, so these
        // are the first three kinds met, not the three most frequent.
        foreach (var error in played.SelectMany(static match => match.Errors).GroupBy(static error => error).Take(3))
            Console.WriteLine($"    FAILED {error.Count()} times: {error.Key}");
    }
}
