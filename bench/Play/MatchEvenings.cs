/*
 * Has two roles, told apart by the seventh command line word. Without it, Run starts this program
 * again for each player, with that player's number as the last word, and passes on what the
 * children print. With it, Spend copies the saved progress, opens a window and lets an Evening
 * lead the player through the matches. Afterwards a fresh game reads the same folder, and whatever
 * differs from the belongings at the end of the evening is reported as failed.
 */
using System.Diagnostics;
using System.Globalization;
using Engine.Desktop;
using Kits;
using Torvik.App;
using Torvik.Boot;
using Torvik.Content;
using Torvik.Content.Economy;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.StandingStill;

namespace Bench.Play;

/// <summary>
/// Plays whole evenings at the Night Shift, in real windows and real time: from the town to the board, through lobby,
/// match and summary, and home after some matches. "MatchEvenings neighbours 2 3 .7" lets two players of that skill
/// play three matches. Their pictures and saves are in artifacts/evenings. Needs a screen, and the progress that
/// "Journey" leaves when the fourth floor opens.
/// </summary>
internal sealed class MatchEvenings : Section
{
    private const string Progress = "artifacts/journey/average/drains";
    private const double LongestMatch = 20 * 60;

    private static readonly CultureInfo Culture = CultureInfo.InvariantCulture;

    private static readonly string[] Play = ["match_play_free", "match_play"];

    public override void Run(Game game)
    {
        var words = Environment.GetCommandLineArgs();
        var mode = words.ElementAtOrDefault(2) ?? "closing_time";
        var players = int.Parse(words.ElementAtOrDefault(3) ?? "2", Culture);
        var matches = int.Parse(words.ElementAtOrDefault(4) ?? "2", Culture);
        var skill = float.Parse(words.ElementAtOrDefault(5) ?? ".6", Culture);
        // Index 6 is the player's number, which Invite adds. It also gives each player a folder of
        // his own, such as "neighbours 2".
        if (words.ElementAtOrDefault(6) is { } seat)
            Spend(game, mode, matches, skill, $"artifacts/evenings/{mode} {seat}");
        else
            Parallel.ForEach(Enumerable.Range(1, players), number => Invite([.. words, .. Missing(number)]));

        // The words that the call has left out, and the player's number.
        IEnumerable<string> Missing(int number) =>
            new[]
            {
                nameof(MatchEvenings),
                mode,
                $"{players}",
                $"{matches}",
                skill.ToString(Culture),
                $"{number}",
            }.Skip(words.Length - 1);
    }

    /// <summary>Starts a program for each player.</summary>
    private static void Invite(string[] words)
    {
        var start = new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true };
        using var player = Process.Start(start)!;
        // ReadLine returns null once the child has closed its output. Reading on until then also
        // keeps the child from blocking on a full pipe.
        while (player.StandardOutput.ReadLine() is { } line)
            if (line.Length > 0)
                Console.WriteLine($"  {words[^1]} | {line}");
        player.WaitForExit();
    }

    private static void Spend(Game game, string mode, int matches, float skill, string folder)
    {
        // CopyFolder doesn't overwrite, so a file left from an earlier evening would make it
        // throw.
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);
        CopyFolder(Progress, folder);
        var pictures = Directory.CreateDirectory(Path.Combine(folder, "pictures")).FullName;
        ClipStudio.Shared.IsMute = true;
        Belongings had;
        // The block ends before Find looks into the folder, so the window is closed by then and
        // the comparison sees what was really saved.
        using (var window = new GameWindow(game, folder, new DesktopOptions { Width = 960, Height = 540 }))
        {
            var player = new SeatedPlayer(game, window, pictures);
            game.Log.Written += line =>
            {
                if (line.Severity >= LogSeverity.Warning)
                    player.Tell($"{line.Severity}: {line.Text}");
            };
            GameStart.Open(game, "Splash Screen", Quality.Low);
            try
            {
                new Evening(game, player, mode, skill).Spend(matches);
            }
            catch (TimeoutException error)
            {
                // A step that takes too long ends the evening but not the check of the saves
                // below.
                player.Tell($"FAILED {error.Message}");
            }
            // Has to be read while this game still runs, as it is the side that the saves are
            // compared with.
            had = Belongings.Now();
            game.Quit();
        }
        // This thread has a game already.
        var found = Task.Run(() => Find(folder)).Result;
        foreach (var difference in found.Differences(had))
            Console.WriteLine($"FAILED After a new start there is {difference}");
    }

    /// <summary>
    /// Reads the belongings as a newly started game finds them in the folder.
    /// </summary>
    private static Belongings Find(string folder)
    {
        using var game = new Game();
        Application.Folders = ApplicationFolders.Under(folder);
        return Belongings.Now();
    }

    private static void CopyFolder(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }

    /// <summary>One player's evening.</summary>
    private sealed class Evening(Game game, SeatedPlayer player, string mode, float skill)
    {
        /// <summary>
        /// Being in town isn't enough: the controls must be free, no multiplayer game may be left,
        /// and no loading page may cover the view. A missing loading page counts as not active.
        /// </summary>
        private static bool IsInTown =>
            PlayerFacade.Instance is { IsInTown: true, Control.IsLocked: false }
            && MultiplayerGame.Instance is null
            && LoadingPage.Instance?.IsActive != true;

        /// <summary>
        /// False before the start, after the end and without a match; IsMatch is true as long as
        /// the match's flow exists.
        /// </summary>
        private static bool IsPlaying => NetworkMapGameFlow.Instance is { IsPlaying: true };

        public void Spend(int matches)
        {
            // Limits the key presses below to one in two seconds of real time.
            var nextTry = 0.0;
            player.Await(
                "town",
                static () => IsInTown,
                patience: 120,
                () =>
                {
                    // Questions about age and news of the day may come up. A player who wants to play clicks them away.
                    if (Time.RealNow < nextTry)
                        return;
                    nextTry = Time.RealNow + 2;
                    InputState.Current.Press(Key.Enter);
                }
            );
            // The evening must not end early because there are no tickets.
            Currencies.Tickets.Add(matches);
            // Taken after the gift of tickets, so that they don't show up as a gain of the first
            // match.
            var before = Belongings.Now();
            player.Tell($"has {before}");
            player.Goal = game
                .Scenes.FindAll<UiTrigger>()
                .Find(static ring => ring.State?.CompareWith(ScreenStates.Matches) == true)
                ?.Transform.Position;
            player.Await("board", static () => ScreenStates.Matches.IsActive, patience: 60);
            player.Press("lobby", static () => MultiplayerGame.Instance is not null, patience: 20, Play, below: mode);
            for (var match = 1; match <= matches; match++)
            {
                player.Await("start", static () => IsPlaying, patience: 90);
                PlayMatch();
                // With two matches, the first ends with a vote for another and the wait for a
                // lobby without a match, the second with the way home and the wait for the town.
                if (match == matches)
                    player.Press("way home", static () => !IsMatch, patience: 30, ["match_go_home"]);
                else
                    player.Press("end of the votes", static () => !IsMatch, patience: 30, ["match_again"]);
                player.Await(
                    "home",
                    () => match == matches ? IsInTown : MultiplayerGame.Instance is not null && !IsMatch,
                    patience: 60
                );
                var now = Belongings.Now();
                player.Tell($"has {string.Join(", ", now.Differences(before))}");
                // Shifting by 20 bits turns bytes into MB. The argument true asks for a collection
                // first, so that garbage hardly counts.
                player.Tell(
                    $"memory: {Environment.WorkingSet >> 20} MB, {GC.GetTotalMemory(true) >> 20} of them managed"
                );
                // The next match is compared with this state, so each note tells the gain of one
                // match and not of the evening.
                before = now;
            }
        }

        private static bool IsMatch => NetworkMapGameFlow.Instance is not null;

        private void PlayMatch()
        {
            // Any mode but "neighbours" is played as Closing Time, here and in the notes below.
            var errands =
                mode == "neighbours" ? new NeighboursErrands(game, skill).All : new ClosingTimeErrands(game, skill).All;
            var digger = new MatchDigger(game, skill, errands);
            var nextNote = 0.0;
            player.Await(
                "end of the match",
                static () => !IsPlaying,
                LongestMatch,
                () =>
                {
                    digger.Act();
                    if (Time.RealNow < nextNote)
                        return;
                    // A note a minute; the first comes at once, because nextNote starts at 0.
                    nextNote = Time.RealNow + 60;
                    player.Tell(
                        mode == "neighbours" ? NeighboursErrands.Describe(game) : ClosingTimeErrands.Describe(game)
                    );
                }
            );
            // The flow may be gone already, and then the team stays blank.
            player.Tell($"team {NetworkMapGameFlow.Instance?.WinnerTeam} has won; {digger.Fainted:0} s on the floor");
            player.Press(
                "summary",
                static () => ScreenStates.MatchSummary.IsActive,
                patience: 60,
                ["go_on", "match_take_reward"]
            );
        }
    }
}
