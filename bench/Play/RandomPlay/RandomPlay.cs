using System.Diagnostics;
using System.Globalization;
using Torvik.App;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Lets several people press whatever there is, alone and in matches. Meanwhile their programs are killed, cables are
/// pulled and machines sleep. "RandomPlay 60 7" plays for an hour with the seed 7. If there is a screen, one of them
/// plays in a window. Nothing may fail, be lost or be paid twice, nobody may get stuck, and memory must not grow.
/// </summary>
internal sealed class RandomPlay : Section
{
    /// <summary>The word that tells a player to stop.</summary>
    public const string Home = "home";

    private const int Players = 3;

    /// <summary>The first word for a program that plays, and for the one that watches over the players.</summary>
    private const string Player = "player",
        Inside = "inside";

    /// <summary>The last word for the player with a window.</summary>
    public const string Window = "window";

    /// <summary>Real seconds from one trouble to the next, on average. Some minutes are calmer than others.</summary>
    private const double LeastPeace = 5,
        MostPeace = 80;

    /// <summary>Milliseconds in which players finish and stop using the server.</summary>
    private const int RestTime = 120_000;

    /// <summary>The tickets for a match, in each mode.</summary>
    private const int Price = 1;

    private static readonly string[] Modes = ["closing_time", "neighbours"];

    private readonly List<string> _lost = [];

    public override void Run(Game game)
    {
        // The words behind the section's name.
        var words = Environment.GetCommandLineArgs()[2..];
        switch (words.FirstOrDefault())
        {
            case Player:
                GameStart.Register();
                Kits.ClipStudio.Shared.IsMute = true;
                // This thread has a game already.
                Task.Run(() =>
                        new RandomPlayer(words[1], Number(words, 2, 1), Number(words, 3, 1)).Live(
                            words.Contains(Window)
                        )
                    )
                    .Wait();
                break;
            case Inside:
                Watch(Number(words, 1, 60), new Random(Number(words, 2, 1)), Number(words, 3, 4));
                break;
            default:
                HomeNetwork.Enter([nameof(RandomPlay), Inside, .. words]);
                break;
        }
    }

    private static int Number(string[] words, int place, int otherwise) =>
        words.ElementAtOrDefault(place) is { } word ? int.Parse(word, CultureInfo.InvariantCulture) : otherwise;

    private void Watch(int minutes, Random random, int haste)
    {
        var network = new HomeNetwork(Players);
        var folder = Directory.CreateTempSubdirectory("random-play-").FullName;
        Console.WriteLine($"  in {folder}");
        var players = Enumerable
            .Range(0, Players)
            .Select(i => new Seat(network, i, Path.Combine(folder, $"player-{i + 1}"), haste, random))
            .ToArray();
        var end = DateTime.UtcNow.AddMinutes(minutes);
        var nextTrouble = DateTime.UtcNow.AddSeconds(60);
        var peace = LeastPeace;
        while (DateTime.UtcNow < end)
        {
            Thread.Sleep(200);
            foreach (var player in players)
                player.KeepPlaying();
            if (DateTime.UtcNow < nextTrouble)
                continue;
            if (random.Next(10) == 0)
                peace = LeastPeace * Math.Pow(MostPeace / LeastPeace, random.NextDouble());
            nextTrouble = DateTime.UtcNow.AddSeconds(-peace * Math.Log(1 - random.NextDouble()));
            Trouble(players, network, random);
        }
        Rest(players);
        Sum(players);
    }

    private static void Trouble(Seat[] players, HomeNetwork network, Random random)
    {
        var player = players[random.Next(players.Length)];
        switch (random.Next(10))
        {
            case 0 or 1:
                player.Kill();
                break;
            case 2 or 3:
                player.Sleep(random.Next(8) == 0 ? 40 : 15 * random.NextDouble());
                break;
            case 4 or 5:
                player.LoseNetwork(random.Next(4) == 0 ? 25 : 4 * random.NextDouble());
                break;
            case 6:
                foreach (var server in Servers())
                    server.Kill();
                Tell("the server is killed");
                break;
            default:
                var mode = Modes[random.Next(Modes.Length)];
                Tell($"who wants to play {mode}?");
                foreach (var one in players)
                    one.Order(mode);
                break;
        }
    }

    /// <summary>
    /// Ends all trouble. All players must come home with everything that is theirs, and no program may be left.
    /// </summary>
    private void Rest(Seat[] players)
    {
        Tell("all go home");
        foreach (var player in players)
            player.GoHome();
        if (!Await(() => players.All(static player => player.IsHome)))
            _lost.Add("Somebody does not end.");
        if (!Await(static () => !Servers().Any()))
            _lost.Add("A server is left.");

        bool Await(Func<bool> isDone)
        {
            for (var time = 0; time < RestTime && !isDone(); time += 200)
            {
                Thread.Sleep(200);
                foreach (var player in players)
                    player.KeepPlaying();
            }
            return isDone();
        }
    }

    private void Sum(Seat[] players)
    {
        foreach (
            var trouble in players.SelectMany(static player => player.Troubles).Concat(_lost).GroupBy(static one => one)
        )
            Console.WriteLine($"  FAILED {trouble.Count()} x {trouble.Key}");
        Console.WriteLine("  Where money came from and went:");
        var changes = players.SelectMany(static player =>
            player.Money.Select(line => (player, words: line.Split('\t')))
        );
        var known = changes.Where(static change => change.words.Length == 4).ToList();
        foreach (
            var reason in known
                .GroupBy(static change => (Currency: change.words[0], Reason: change.words[2]))
                .OrderBy(static reason => reason.Key.Currency)
        )
        {
            var amounts = reason
                .Select(static change => int.Parse(change.words[1], CultureInfo.InvariantCulture))
                .ToList();
            Console.WriteLine(
                $"  {reason.Key.Currency, -14} {amounts.Count, 5} x, {amounts.Min()} to {amounts.Max()}: {reason.Key.Reason}"
            );
        }
        // A match takes its ticket once and gives each reward once. Players may buy as often as they like.
        foreach (
            var twice in known
                .Where(static change => change.words[3] != "" && !change.words[2].Contains("Purchas"))
                .GroupBy(static change => (change.player, change.words[0], change.words[2], change.words[3]))
                .Where(static same => same.Count() > 1)
        )
            Console.WriteLine($"  FAILED {twice.Count()} times in one match: {twice.Key}");
        foreach (
            var (player, words) in known.Where(static change =>
                change.words[2].Contains($"{nameof(MultiplayerGameConfig)}.{nameof(MultiplayerGameConfig.TryPaying)}")
                && int.Parse(change.words[1], CultureInfo.InvariantCulture) != -Price
            )
        )
            Console.WriteLine($"  FAILED {player} has paid {words[1]} {words[0]} for one match: {words[3]}");
    }

    private static IEnumerable<Process> Servers() =>
        Process
            .GetProcesses()
            .Where(static process =>
                File.Exists($"/proc/{process.Id}/cmdline")
                && File.ReadAllText($"/proc/{process.Id}/cmdline").Contains("TorvikServer")
            );

    internal static void Tell(string news) => Console.WriteLine($"  {DateTime.Now:HH:mm:ss} {news}");
}
