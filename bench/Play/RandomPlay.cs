using System.Diagnostics;
using System.Globalization;
using Kits;
using Orlith.Localization;
using Torvik.App;
using Torvik.Caves;
using Torvik.Content.Guidance.Tests;
using Torvik.Hero;

namespace Bench.Play;

/// <summary>
/// Somebody who presses whatever there is, and now and then pulls the plug. "RandomPlay 60 7" is an hour with the luck of that
/// number. In between he plays on, or there would be little to lose. Nothing may fail or be lost, and memory must not grow.
/// </summary>
internal sealed class RandomPlay : Section
{
    private const float Frame = 1 / 30f;

    /// <summary>Minutes from one start of the program to the next, on average.</summary>
    private const double MeanLife = 5;

    /// <summary>Real seconds after which everything has to be on the disk.</summary>
    private const double TimeToSave = 2;

    private static readonly Key[] Keys =
    [
        Key.Escape,
        Key.Enter,
        Key.Space,
        Key.I,
        Key.M,
        Key.B,
        Key.Q,
        Key.Digit1,
        Key.Digit2,
        Key.Digit3,
        Key.Digit4,
        Key.Tab,
        Key.Left,
        Key.Right,
        Key.Up,
        Key.Down,
    ];

    private static readonly Vector2[] Windows =
    [
        new(1280, 720),
        new(1920, 1080),
        new(320, 200),
        new(2560, 1440),
        new(720, 1280),
        new(1600, 400),
    ];

    private readonly List<string> _troubles = [];
    private readonly List<(double Moment, Belongings Had)> _moments = [];

    public override void Run(Game game)
    {
        GameStart.Register();
        ClipStudio.Shared.IsMute = true;
        var words = Environment.GetCommandLineArgs();
        var minutes = words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 60;
        var luck = words.Length > 3 ? int.Parse(words[3], CultureInfo.InvariantCulture) : 1;
        // This thread has a game already.
        Task.Run(() => Play(minutes * 60, new Random(luck))).Wait();
        foreach (var trouble in _troubles.GroupBy(static trouble => trouble))
            Console.WriteLine($"  FAILED {trouble.Count()} x {trouble.Key}");
    }

    private void Play(double seconds, Random random)
    {
        var folder = Directory.CreateTempSubdirectory("random-play-").FullName;
        for (var life = 1; seconds > 0; life++)
        {
            var length = Math.Min(seconds, -60 * MeanLife * Math.Log(1 - random.NextDouble()) + 20);
            seconds -= length;
            var before = GC.GetTotalMemory(true);
            (folder, var last, var after) = Live(folder, length, random);
            Print(
                $"Life {life}, {length / 60:0.0} minutes: {last}",
                $"{(after - before) / 1e6:0} MB in use at its end"
            );
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <returns>What a program finds that was killed in this moment, and what the player had.</returns>
    private (string Folder, string Last, long Memory) Live(string folder, double length, Random random)
    {
        using var game = new Game { LogErrors = false, Random = new Random(random.Next()) };
        Application.Folders = ApplicationFolders.Under(folder);
        game.Log.Written += line =>
        {
            if (line.Severity >= LogSeverity.Error)
                Complain($"{line.Text.Split('\n')[0]}{line.Trace?.Split('\n').FirstOrDefault()}");
        };
        Canvases.Current.Icons = Icons.Set;
        CompareWithLastLife();
        var found = Belongings.Now();
        game.Start("Splash Screen");
        for (var time = 0f; PlayerFacade.Instance is null || CaveLoader.IsLoading; time += 1)
        {
            if (time > 120)
            {
                Complain("The game does not begin.");
                break;
            }
            Tap(game, Key.Enter);
            game.RunFor(1, Frame);
            Thread.Sleep(20);
        }
        game.RunFor(1, Frame);
        if (found.LossesTo(Belongings.Now()).ToList() is { Count: > 0 } losses)
            Complain($"The start leaves only {string.Join(", ", losses)}");

        _moments.Clear();
        var clock = Stopwatch.StartNew();
        game.FrameStarted += () => Remember(clock.Elapsed.TotalSeconds);
        var player = new Newcomer(game);
        for (var end = Time.RealNow + length; Time.RealNow < end; )
        {
            var until = Time.RealNow + random.NextDouble() * 6;
            if (random.Next(5) < 3)
                player.Reaches(() => Time.RealNow > until, float.MaxValue);
            else
                Meddle(game, random);
        }
        // Killed: nobody saves anything, and what is on the disk is all there is.
        var copy = Directory.CreateTempSubdirectory("random-play-").FullName;
        Copy(folder, copy);
        game.Ended += () => Directory.Delete(folder, recursive: true);
        return (copy, Belongings.Now().ToString(), GC.GetTotalMemory(true));
    }

    private void Remember(double moment)
    {
        var now = Belongings.Now();
        if (_moments.Count == 0 || now.Differences(_moments[^1].Had).Any())
            _moments.Add((moment, now));
        // The first one was still true when the time began.
        while (_moments.Count > 1 && _moments[1].Moment < moment - TimeToSave)
            _moments.RemoveAt(0);
    }

    /// <summary>What is on the disk has to be all that somebody had in one of the last moments: nothing lost, nothing twice.</summary>
    private void CompareWithLastLife()
    {
        if (_moments.Count == 0)
            return;

        var found = Belongings.Now();
        var differences = _moments
            .Select(moment => found.Differences(moment.Had).ToList())
            .MinBy(static all => all.Count)!;
        if (differences.Count > 0)
            Complain($"After the kill there are {string.Join(", ", differences)}");
    }

    /// <summary>Every thread may.</summary>
    private void Complain(string trouble)
    {
        lock (_troubles)
            _troubles.Add(trouble);
    }

    private static void Meddle(Game game, Random random)
    {
        var display = Display.Current;
        switch (random.Next(12))
        {
            case 0:
                display.Pixels = Windows[random.Next(Windows.Length)];
                break;
            case 1:
                var qualities = Enum.GetValues<Quality>();
                display.Quality = qualities[random.Next(qualities.Length)];
                break;
            case 2:
                var languages = GameLanguages.Current.Offered;
                GameLanguages.Current.Speak(languages[random.Next(languages.Count)]);
                break;
            case 3:
                game.Focus(false);
                game.Pause(true);
                game.Step(random.NextSingle() / 3);
                game.Pause(false);
                game.Focus(true);
                break;
            case 4:
                game.WarnOfMemory();
                break;
            case < 8:
                Tap(game, Keys[random.Next(Keys.Length)]);
                break;
            default:
                Click(game, new Vector2(random.NextSingle(), random.NextSingle()) * display.Pixels);
                break;
        }
        game.RunFor(random.NextSingle(), Frame);
    }

    private static void Tap(Game game, Key key)
    {
        InputState.Current.Press(key);
        game.Step(Frame);
        InputState.Current.Release(key);
        game.Step(Frame);
    }

    private static void Click(Game game, Vector2 place)
    {
        InputState.Current.MoveMouse(place);
        game.Step(Frame);
        InputState.Current.Press(MouseButton.Left);
        game.Step(Frame);
        InputState.Current.Release(MouseButton.Left);
        game.Step(Frame);
    }

    private static void Copy(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            CopyFile(file, copy);
        }
    }

    /// <summary>It may be written, or take the place of another, in this very moment.</summary>
    private static void CopyFile(string file, string copy)
    {
        while (File.Exists(file))
            try
            {
                File.Copy(file, copy, overwrite: true);
                return;
            }
            catch (IOException)
            {
                Thread.Sleep(1);
            }
    }
}
