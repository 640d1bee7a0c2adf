/*
 * Drives one game as a player with random wishes. Live reads orders on a thread of its own,
 * compares the saved game with the diary of the last life, and then gives turns: first to an
 * order, then to a match, to the wait for others, or to play alone. The handlers that Begin
 * attaches work in each frame beside these turns: they keep the pace, write the diary and look for
 * trouble. The files in the player's folder outlast a kill and link one life to the next.
 * ComeToRest ends the loop with a last check of the purchases.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Device;
using Engine.Desktop;
using Kits;
using Orlith.Localization;
using Sessions;
using Torvik.Caves;
using Torvik.Content;
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Journey.Tests;
using Torvik.Content.Matches;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Controls;
using Torvik.DevTools;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.StandingStill;
using Torvik.Travel;
using Torvik.Ui;

namespace Bench.Play;

/// <summary>
/// One program of <see cref="RandomPlay"/>: a player who goes on playing, presses whatever there is in between, and is
/// killed at any moment. The next program compares what he had with what he finds.
/// </summary>
internal sealed class RandomPlayer
{
    /// <summary>
    /// Each step of the game has this fixed length, however long it really takes; KeepPace fits the
    /// steps to real time.
    /// </summary>
    private const float Frame = 1 / 30f;

    /// <summary>Seconds after which a player counts as stuck if he can't do anything.</summary>
    private const double Patience = 240;

    /// <summary>Real seconds in which paid things must arrive once all trouble is over.</summary>
    private const int CalmSeconds = 20;

    /// <summary>Seconds that the way to the board may take, from the deepest cave.</summary>
    private const double WayToBoard = 150;

    /// <summary>All keys that have a meaning in the game.</summary>
    public static readonly Key[] Keys =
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

    /// <summary>
    /// Names that are hard to show or handle: empty, blank, in several scripts, with markup and a
    /// placeholder, and very long.
    /// </summary>
    private static readonly string[] Typed =
    [
        "Marmalade",
        "",
        " ",
        "ÄÖ 漢字 العربية",
        "<sprite name=gem>{0}",
        new('W', 300),
    ];

    private readonly string _folder;
    private readonly Random _random;
    private readonly LifeDiary _diary;
    /// <summary>
    /// Filled by the thread that reads the input and emptied by the one that plays.
    /// </summary>
    private readonly ConcurrentQueue<string> _orders = new();
    /// <summary>
    /// The last 12 deeds with their times, written below each trouble to show what led to it.
    /// </summary>
    private readonly Queue<string> _deeds = new();
    private readonly Stopwatch _clock = Stopwatch.StartNew();
    private readonly float _haste;
    private Game _game = null!;
    private Mishaps _mishaps = null!;
    /// <summary>
    /// The last time at which the player could act, as Watch has seen it.
    /// </summary>
    private double _lastFree;
    /// <summary>
    /// Seconds by which the game is ahead of its pace; below 0 if it is late.
    /// </summary>
    private double _timeLead;
    /// <summary>
    /// Set once he is told to go home. It ends the loop in Live and forbids new kills.
    /// </summary>
    private bool _isCalm;
    private DesktopHost? _window;

    /// <param name="haste">How many game seconds pass in a real one while the player is alone.</param>
    public RandomPlayer(string folder, int luck, float haste)
    {
        (_folder, _random, _haste) = (folder, new Random(luck), haste);
        _diary = new LifeDiary(folder);
    }

    /// <summary>Plays until the program is killed, or told to go home.</summary>
    /// <param name="isSeen">Whether he plays in a window.</param>
    public void Live(bool isSeen)
    {
        // ReadLine blocks, so it needs a thread of its own. The thread ends when the input is
        // closed.
        new Thread(() =>
        {
            while (Console.ReadLine() is { } order)
                _orders.Enqueue(order);
        })
        {
            // A thread in the foreground that still waits for input would keep the program from
            // ending.
            IsBackground = true,
        }.Start();

        using var game = _game = new Game { LogErrors = false, Random = new Random(_random.Next()) };
        var saved = Path.Combine(_folder, "game");
        // This has to come before Belongings.Now, which must read this player's saved game.
        Application.Folders = ApplicationFolders.Under(saved);
        var log = File.AppendText(Path.Combine(_folder, "log"));
        // Without this, lines that still wait in the writer would be lost in a kill.
        log.AutoFlush = true;
        game.Log.Written += line =>
        {
            lock (log)
                log.WriteLine($"{DateTime.Now:HH:mm:ss} {line.Severity} {line.Text}");
            // An error counts as one of a service if the first line of its trace lies in Orlith.
            // It is excused only while a mishap is felt; other errors are always complaints.
            var isOfService = line.Trace?.TrimStart().StartsWith("at Orlith.", StringComparison.Ordinal) == true;
            if (line.Severity >= LogSeverity.Error && !(isOfService && _mishaps.AreFelt))
                Complain($"{line.Text.Split('\n')[0]}{line.Trace?.Split('\n').FirstOrDefault()}", line.Trace);
        };
        Canvases.Current.Icons = Icons.Set;
        if (isSeen)
            OpenWindow();
        // Taken before the game starts, so that it shows what the last life has left on the disk.
        // Begin uses it again to see whether the start itself takes something away.
        var found = Belongings.Now();
        if (
            _diary.CompareWithLastLife(found, Path.Combine(Application.Folders.Persistent, "preferences")) is
            { Count: > 0 } differences
        )
            Complain($"After the kill there are {string.Join(", ", differences)}");
        Begin(found);
        while (!_isCalm && Display.Current.ExitCode is null)
        {
            // An order goes first. A runner means that a match is on; a MultiplayerGame without a
            // runner means that he still waits for one.
            if (_orders.TryDequeue(out var order))
                Obey(order);
            else if (NetworkRunner.Current is not null)
                PlayMatch();
            else if (MultiplayerGame.Instance is not null)
                WaitForOthers();
            else
                PlayAlone();
        }
        game.Quit();
        _window?.Dispose();
    }

    private void OpenWindow()
    {
        // Half of a listed size, so 1920 x 1080 becomes 960 x 540.
        var size = Windows[_random.Next(Windows.Length)] / 2;
        _window = new DesktopHost(
            _game,
            new()
            {
                FixedFrame = Frame,
                Width = (int)size.X,
                Height = (int)size.Y,
            }
        );
        _window.Add(new WorldRenderer());
        _window.Add(new CanvasLayer());
        _window.Add(new OverlayLayer());
        Display.Current.Quality = Quality.Low;
        _game.Render += _window.Show;
    }

    private void Begin(Belongings found)
    {
        _mishaps = new(_game, _random);
        // The lead of the last life is taken over, so that the clock doesn't jump back with each
        // new program. Without the file there is no lead.
        _mishaps.Ahead = File.Exists(ClockFile)
            ? TimeSpan.Parse(File.ReadAllText(ClockFile), CultureInfo.InvariantCulture)
            : default;
        // Attached before the start, so that the start keeps the pace, too. The other handlers
        // have to wait until there is a player to look at.
        _game.FrameStarted += KeepPace;
        _game.Start("Splash Screen");
        // Each round takes a little more than one second of the game, so the limit is a little
        // over two minutes.
        for (var time = 0f; PlayerFacade.Instance is null || CaveLoader.IsLoading; time += 1)
        {
            if (time > 120)
            {
                // The run goes on after this complaint. If he still can't act, Watch ends it
                // later.
                Complain("The game does not begin.");
                break;
            }
            Tap(Key.Enter);
            _game.RunFor(1, Frame);
        }
        _game.RunFor(1, Frame);
        // Only losses count here, because the start may give him something.
        if (found.LossesTo(Belongings.Now()).ToList() is { Count: > 0 } losses)
            Complain($"The start leaves only {string.Join(", ", losses)}");

        // This empties the diary, so it must come after the comparison in Live. After a kill
        // during the start, the next life still finds the old pages.
        _diary.Begin();
        _game.FrameStarted += _diary.Note;
        // Attached after the diary, so the frame in which Watch kills the program has been noted.
        _game.FrameStarted += Watch;
        _game.FrameStarted += new Oddities(_game, what => Complain(what)).Look;
        // The currencies' events keep the trail alive, so no field holds it. It writes each change
        // to the file before it raises Changed, so the line is there when MayDie draws.
        new MoneyTrail(change => File.AppendAllText(MoneyFile, change + "\n")).Changed += MayDie;
        // The start doesn't count towards his patience.
        _lastFree = Time.RealNow;
    }

    /// <summary>
    /// Each life appends to this file, so it tells of all of them.
    /// </summary>
    private string MoneyFile => Path.Combine(_folder, "money");

    private string ClockFile => Path.Combine(_folder, "clock");

    /// <summary>In a match the game keeps to real time, because others see it. Alone it may hurry.</summary>
    private void KeepPace()
    {
        // With a haste of 4, a frame of 1/30 s may take 8.3 ms. If the work took 3 ms, the other
        // 5.3 ms are slept.
        var haste = MultiplayerGame.Instance is null ? _haste : 1;
        _timeLead += Time.RealDelta / haste - _clock.Elapsed.TotalSeconds;
        // Restarted before the sleep, so that the next frame counts the sleep as time spent and
        // evens out one that was too long.
        _clock.Restart();
        if (_timeLead > 0)
            Thread.Sleep(TimeSpan.FromSeconds(_timeLead));
        // Time that was lost isn't made up for.
        _timeLead = Math.Max(_timeLead, -.1);
    }

    /// <summary>Sometimes kills the program in the moments after a payment, which are the worst for that.</summary>
    private void MayDie()
    {
        // One change of money in 150 leads to a kill, and none once he has come to rest.
        if (_random.Next(150) != 0 || _isCalm)
            return;
        // The delay of up to 0.7 real seconds runs on another thread. So the game goes on saving
        // meanwhile, and the kill can hit any step of it.
        var delay = _random.Next(700);
        Task.Run(() =>
        {
            Thread.Sleep(delay);
            Process.GetCurrentProcess().Kill();
        });
    }

    private void Watch()
    {
        // Without a network the game asks for one and stands still.
        if (!Web.HasNetwork || PlayerFacade.Instance is { Control.IsLocked: false } && !CaveLoader.IsLoading)
            _lastFree = Time.RealNow;
        // One free frame is enough to begin the wait anew.
        if (Time.RealNow < _lastFree + Patience)
            return;
        Complain(
            $"Nobody can do anything for {Patience} s on screen {UiAnimStateMachine.CurrentState?.Name} in {_game.Scenes.Active.Name}, "
                + $"match {MultiplayerGame.Status}, covered {Handset.Current.CoversGame}, time {Time.Scale}, keys held by \"{MainInput.Current.Player.Map.Locks}\", player at {PlayerFacade.Instance?.Transform.Position:0}, held by \"{PlayerFacade.Instance?.Control}\", loading {CaveLoader.IsLoading}"
        );
        // The complaint has to be written first, because nothing here runs after the kill.
        Process.GetCurrentProcess().Kill();
    }

    private void PlayAlone()
    {
        // The memory is measured after a forced collection, so that garbage doesn't look like
        // growth.
        if (_random.Next(400) == 0)
            Tell($"{GC.GetTotalMemory(true) / 1e6:0} MB after {Time.RealNow / 60:0} minutes");
        // A turn with the newcomer ends after at most about 6 seconds, or earlier when a match
        // comes up, so that Live can look for orders again.
        var until = Time.RealNow + _random.NextDouble() * 6;
        // A player often waits for something to end before he can walk. But nothing ends behind a window that stops the
        // time.
        if (Time.Scale == 0 && ButtonFocus.HoldsPlayer && _random.Next(3) == 0)
            GetFree();
        else if (_random.Next(5) < 3)
            new Newcomer(_game).Reaches(
                () => Time.RealNow > until || MultiplayerGame.Instance is not null,
                float.MaxValue
            );
        else
            Meddle();
    }

    private void WaitForOthers()
    {
        // With turns of half a second, he meddles about every 30 seconds.
        if (_random.Next(60) == 0)
            Meddle();
        _game.RunFor(.5f, Frame);
    }

    /// <summary>
    /// Goes from one thing to the next and fights everybody there. He may leave before the others do.
    /// </summary>
    private void PlayMatch()
    {
        Do("plays a match");
        Tell(
            $"plays {MultiplayerGameConfig.Active!.GameName}, {(MultiplayerGame.BotData is null ? "with others" : "with a bot")}"
        );
        var (reason, outcome) = (EndReason.Ok, "undecided");
        // The reason is caught here because the loop below ends only when the runner is gone, or
        // when he is called home.
        NetworkRunner.Current!.Ended += end => reason = end;
        var whims = new MatchWhims(_game);
        var digger = new MatchDigger(_game, _random.NextSingle(), whims.Follow);
        // After 15 to 114 seconds he brings about an end by cheating, so that no match lasts for
        // the whole run.
        var end = Time.RealNow + 15 + _random.Next(100);
        while (NetworkRunner.Current is not null && !_orders.Contains(RandomPlay.Home))
        {
            // Other orders are calls to a match, and he is in one. The order to go home ends the
            // loop before this line and stays in the queue for Live.
            _orders.Clear();
            digger.Act();
            if (NetworkMapGameFlow.Instance is { IsOver: true })
                outcome = NetworkMatchInfo.Instance!.IsWin ? "won" : "lost";
            _game.Step(Frame);
            // During play he meddles about every 13 seconds, and after its end about every 1.3, so
            // that he soon finds a way out.
            if (_random.Next(NetworkMapGameFlow.Instance is { IsOver: true } ? 40 : 400) == 0)
                Meddle();
            if (Time.RealNow < end || NetworkMapGameFlow.Instance is not { IsPlaying: true })
                continue;
            // If the match is still being played in 20 seconds, he tries again.
            end += 20;
            if (_random.Next(2) == 0)
                MatchCheats.Win();
            else
                MatchCheats.Lose();
        }
        // The stick keeps its last direction, so without this he would walk on after the match.
        InputState.Current.MoveStick(Stick.Left, default);
        Tell($"comes home from the match, which is {outcome}: {reason}");
    }

    private void Obey(string order)
    {
        // Noted even if he is busy and the order has no effect.
        Do(order);
        if (order == RandomPlay.Home)
            ComeToRest();
        else if (NetworkRunner.Current is null && MultiplayerGame.Instance is null)
            GoToMatch(order);
    }

    /// <summary>Walks to the board, as any player does.</summary>
    private void GoToMatch(string mode)
    {
        // Without a ticket or the needed cave he could never join, so he is given both.
        if (!MatchModes.ClosingTime.CanAfford || !CaveLoadSettingsCollection.Instance.List[3].IsUnlocked)
        {
            AdminOptions.Unlock1To6Caves();
            Currencies.Tickets.Add(20);
        }
        var walker = new Walker(_game);
        for (
            var end = Time.RealNow + WayToBoard;
            Time.RealNow < end && UiAnimStateMachine.CurrentState != ScreenStates.Matches;

        )
        {
            // This covers three cases: there is no player yet, he is held, or he is in a cave.
            // From a cave he teleports as soon as that is possible; otherwise he tries about every
            // 2 seconds to get free.
            if (PlayerFacade.Instance is not { Control.IsLocked: false, IsInTown: true } me)
            {
                if (
                    TeleportTrigger.Instance is { CanTeleport: true } way
                    && PlayerFacade.Instance is { IsInTown: false }
                )
                    way.StartTeleport();
                else if (_random.Next(60) == 0)
                    GetFree();
                // Time only passes in a step. Without this one the loop would never reach its end,
                // because continue skips the step below.
                _game.Step(Frame);
                continue;
            }
            // A window may lie over the town.
            if (MainInput.Current.Player.Map.Locks.IsLocked && _random.Next(30) == 0)
                GetFree();
            // Sought anew in each frame. As long as there is no board, the stick rests.
            var board = _game.Scenes.FindAll<UiTrigger>().Find(static one => one.State == ScreenStates.Matches);
            InputState.Current.MoveStick(Stick.Left, board is null ? default : walker.GoTo(board.Transform.Position));
            _game.Step(Frame);
        }
        InputState.Current.MoveStick(Stick.Left, default);
        if (UiAnimStateMachine.CurrentState != ScreenStates.Matches)
        {
            // This is only told and not a complaint: he may be held up on the way, and the next
            // order lets him try again.
            Tell(
                $"has not come to the board, but to {PlayerFacade.Instance?.Transform.Position:0} on screen {UiAnimStateMachine.CurrentState?.Name}, "
                    + $"in town {PlayerFacade.Instance?.IsInTown}, keys held by \"{MainInput.Current.Player.Map.Locks}\", held by \"{PlayerFacade.Instance?.Control}\", {walker}"
            );
            return;
        }
        _game.Scenes.Find<MatchBoardPanel>()!.Page.Wish(new MatchBoardWish.Join(mode, default));
        // Gives the wish time to work before Live looks whether he waits for a match.
        _game.RunFor(2, Frame);
    }

    /// <summary>Closes anything that lies over the game, even a film for which the player gets a reward.</summary>
    private void GetFree()
    {
        // Neither way is sure to close something, so the callers try again by chance.
        if (_random.Next(2) == 0)
            Tap(Key.Escape);
        else
            ClickAnyControl();
    }

    /// <summary>Waits until all trouble is over. Then everything that was paid for has to arrive.</summary>
    private void ComeToRest()
    {
        // Set first, because a late delivery changes money and could make MayDie kill the program
        // during this check.
        _isCalm = true;
        _mishaps.Calm();
        // This is done twice. The second time the store reports what was handed over after the first.
        for (var time = 0; time < 2; time++)
        {
            _game.Pause(true);
            _game.Pause(false);
            // Measured in real time, because a hasty game would let 20 of its own seconds pass too
            // soon. Both rounds together take at least 40 seconds.
            for (var end = Environment.TickCount64 + CalmSeconds * 1000; Environment.TickCount64 < end; )
                _game.RunFor(.5f, Frame);
        }
        var paid = Handset.Current.Store.GetPurchases();
        var open = paid.Where(static one => one is { State: 1, IsRestored: false }).ToList();
        if (open.Count > 0)
            Complain($"Paid and never delivered: {string.Join(", ", open.Select(static one => one.ProductId))}");
        // Counts the lines of deliveries by currency and amount and takes the largest group. Three
        // lines of 80 gems and one of 500 coins give 3, since one purchase may bring several
        // currencies and a plain sum would count it more than once. Without any lines,
        // DefaultIfEmpty makes it 0.
        var deliveries = File.Exists(MoneyFile)
            ? File.ReadLines(MoneyFile)
                .Where(static line => line.Contains($"{nameof(PurchasingController)}.Deliver"))
                // The bonus of a first purchase has an entry of its own.
                .CountBy(static line => string.Join(' ', line.Split('\t')[..2]))
                .Select(static one => one.Value)
                .DefaultIfEmpty()
                .Max()
            : 0;
        Tell($"has paid {paid.Count} times, and was given money {deliveries} times");
        // Fewer deliveries prove nothing, because only the largest group is counted. The file
        // tells of earlier lives, too, so the list of purchases has to reach back as far.
        if (deliveries > paid.Count)
            Complain("Something was delivered twice.");
    }

    /// <summary>
    /// Does one random thing out of 24 and then lets up to a second pass, so that it can take
    /// effect. It is used alone, while waiting and in matches.
    /// </summary>
    private void Meddle()
    {
        var display = Display.Current;
        switch (_random.Next(24))
        {
            // The size of a real window is left alone. Then 0 falls through to the case below 13
            // and presses a key.
            case 0 when _window is null:
                display.Pixels = Windows[_random.Next(Windows.Length)];
                Do($"window {display.Pixels}");
                break;
            case 1:
                var qualities = Enum.GetValues<Quality>();
                display.Quality = qualities[_random.Next(qualities.Length)];
                break;
            case 2:
                var languages = GameLanguages.Current.Offered;
                GameLanguages.Current.Speak(languages[_random.Next(languages.Count)]);
                Do($"speaks {GameLanguages.Current}");
                break;
            case 3:
                // Leaves the game and comes back in the opposite order, with one frame of up to a
                // third of a second in between.
                _game.Focus(false);
                _game.Pause(true);
                _game.Step(_random.NextSingle() / 3);
                _game.Pause(false);
                _game.Focus(true);
                Do("pause");
                break;
            case 4:
                _game.WarnOfMemory();
                break;
            case 5:
                Do(_mishaps.Happen());
                // Written after each mishap, whichever it was, so that the next life begins with
                // the same lead.
                File.WriteAllText(ClockFile, _mishaps.Ahead.ToString("c", CultureInfo.InvariantCulture));
                break;
            case 6 or 7:
                BuyAnything();
                break;
            case 8:
                InputState.Current.Type(Typed[_random.Next(Typed.Length)]);
                break;
            case < 13:
                Tap(Keys[_random.Next(Keys.Length)]);
                break;
            // 13 to 20, which makes a click on a control the most frequent deed, with 8 chances in
            // 24.
            case < 21:
                ClickAnyControl();
                break;
            default:
                Drag(Anywhere(), _random.Next(2) == 0 ? Anywhere() : null);
                break;
        }
        _game.RunFor(_random.NextSingle(), Frame);
    }

    private Vector2 Anywhere() => new Vector2(_random.NextSingle(), _random.NextSingle()) * Display.Current.Pixels;

    /// <summary>Buys something for money, at the till.</summary>
    private void BuyAnything()
    {
        var products = Assets.All<ProductNode>().ToList();
        var product = products[_random.Next(products.Count)];
        Do($"buys {product.Id}");
        PurchasingController.Instance.Buy(product);
        _game.RunFor(1, Frame);
        // A store in trouble may not open its till. Then there is nothing to pay.
        if (!Handset.Current.Store.IsOpen)
            return;
        _game.Scenes.Find<StoreTill>()?.Page.Wish(TillWish.Pay);
        // The money is taken after a moment. What follows is the worst time to be killed.
        _game.RunFor(1.2f + _random.NextSingle(), Frame);
        // One purchase in four ends with a kill, 1.2 to 2.2 seconds of the game after he has paid.
        // The next life has to find what he bought.
        if (_random.Next(4) == 0 && !_isCalm)
            Process.GetCurrentProcess().Kill();
    }

    private void ClickAnyControl()
    {
        var controls = _game
            .Scenes.FindAll<Control>()
            .FindAll(static one => one is { IsUsable: true, TakesKeys: true });
        // Without this, the draw below would reach into an empty list.
        if (controls.Count == 0)
            return;
        var control = controls[_random.Next(controls.Count)];
        Do($"clicks {control.GameObject.Path}");
        // He clicks with the mouse at the middle of the control, so whatever lies over it gets the
        // click, as with a real player.
        Drag(control.Rect.Middle, null);
    }

    private void Tap(Key key)
    {
        // Press and release each get a frame of their own; within a single frame the game could
        // miss the key.
        Do($"presses {key}");
        InputState.Current.Press(key);
        _game.Step(Frame);
        InputState.Current.Release(key);
        _game.Step(Frame);
    }

    /// <param name="to">The end of the way; null for a click.</param>
    private void Drag(Vector2 from, Vector2? to)
    {
        InputState.Current.MoveMouse(from);
        _game.Step(Frame);
        InputState.Current.Press(MouseButton.Left);
        _game.Step(Frame);
        // Moves in five steps of a fifth, with a frame after each, so that the game sees a
        // movement and not a jump. For a click, to is null and the loop doesn't run.
        for (var part = .2f; to is { } end && part <= 1; part += .2f)
        {
            InputState.Current.MoveMouse(Vector2.Lerp(from, end, part));
            _game.Step(Frame);
        }
        InputState.Current.Release(MouseButton.Left);
        _game.Step(Frame);
    }

    private void Do(string deed)
    {
        _deeds.Enqueue($"{Time.RealNow:0.0} {deed}");
        if (_deeds.Count > 12)
            _deeds.Dequeue();
    }

    /// <summary>Writes a trouble down. Any thread may call this.</summary>
    private void Complain(string trouble, string? trace = null)
    {
        Tell($"FAILED {trouble}");
        // The lock keeps complaints from several threads apart, so that each stays whole in the
        // file.
        lock (_diary)
            File.AppendAllText(
                Path.Combine(_folder, "troubles"),
                $"{trouble}\n    {trace?.Trim()}\n    {string.Join("\n    ", _deeds)}\n\n"
            );
    }

    /// <summary>
    /// The folder's name, such as player-2, tells whose news it is, since several players write to
    /// one screen.
    /// </summary>
    private void Tell(string news) =>
        Console.WriteLine($"  {DateTime.Now:HH:mm:ss} {Path.GetFileName(_folder)}: {news}");
}
