using System.Globalization;
using System.Reflection;
using Engine.Desktop;
using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Journey.Tests;
using Torvik.Content.Matches;
using Torvik.Content.MatchPlay.Tests;
using Torvik.DevTools;
using Torvik.Hero;
using Torvik.Multiplayer;
using Torvik.StandingStill;
using Torvik.Ui;
using Velmora.DevMode;

namespace Bench.Play;

/// <summary>
/// The orders that a <see cref="Puppet"/> understands. Places count from the entrance of the cave, or from the middle
/// of the town. Times are seconds of the game. Most orders answer with the state of the game.
/// </summary>
public sealed class PuppetStrings
{
    internal const float Frame = 1 / 30f;

    /// <summary>
    /// The number of frames from one that is drawn to the next, while no pictures are taken. The renderer cleans up in
    /// every 600th frame, so that one has to be among them.
    /// </summary>
    private const int Unseen = 15;

    /// <summary>Seconds from one line about a match to the next.</summary>
    private const int SecondsOfNews = 15;

    private readonly DesktopHost _window;
    private readonly string _folder;
    private readonly Newcomer _newcomer;
    private readonly Action? _draw;
    private readonly System.Diagnostics.Stopwatch _clock = System.Diagnostics.Stopwatch.StartNew();
    private double _lead;
    private bool _isSeen;
    private Reel? _reel;
    private Closeup? _closeup;

    internal PuppetStrings(Game game, DesktopHost window, string folder)
    {
        (Game, _window, _folder) = (game, window, folder);
        _newcomer = new Newcomer(game);
        _draw = game.Render;
        game.Render = Draw;
        game.FrameStarted += KeepPace;
    }

    public Game Game { get; }

    private static PlayerFacade? Me => PlayerFacade.Instance;

    private static Vector3 Origin =>
        Me is { IsInTown: false } && CaveLoadPoint.Instance is { } entrance ? entrance.Transform.Position : default;

    private static bool IsFree => Me is { Control.IsLocked: false } && !CaveLoader.IsLoading;

    public string State() =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{Time.Now:0} s{(Time.Scale == 0 ? " and standing still" : "")}, {(Me is { } me ? $"at {me.Transform.Position - Origin:0.0} {(me.IsInTown ? "in town" : "in a cave")}, health {me.Health.CurrentValue} of {me.Health.MaxValue}, ore {me.Backpack.Count} of {me.Backpack.Size}, held by \"{me.Control}\"" : "nobody")}, "
                + $"screen {UiAnimStateMachine.CurrentState?.Name}, ring {PlayerUiTriggerInteractor.Instance?.CurrentTrigger?.GameObject.Path}, "
                + $"{Currencies.Coins.Value} coins, {Currencies.Gems.Value} gems, match {MultiplayerGame.Status}, {Game.Errors.Count()} errors"
        );

    /// <summary>Takes a picture: NAME.png.</summary>
    public string Look(string name)
    {
        _isSeen = true;
        Step(1);
        Save(name);
        return Rest();
    }

    /// <summary>
    /// From now on each text and button that is covered by something is listed in NAME.txt, with a picture.
    /// </summary>
    public string Audit(string name = "audit")
    {
        _ = new OverlapAudit(Game, Path.Combine(_folder, name));
        return State();
    }

    /// <summary>
    /// From now on each frame is compared with its neighbours, until "Found()" tells what flashed, jumped or was gone
    /// for a moment. The folder NAME gets strips of pictures of it.
    /// </summary>
    public string Compare(string name = "frames")
    {
        Found();
        _window.Add(_reel = new Reel(Game, Path.Combine(_folder, name)));
        return State();
    }

    /// <summary>Ends <see cref="Compare"/>.</summary>
    public string Found()
    {
        if (_reel is not { } reel)
            return State();
        _window.Remove(reel);
        _reel = null;
        return reel.TakeNews() + "\n" + State();
    }

    /// <summary>
    /// From now on the player and his opponent are filmed from the side, with the sounds that begin, until "Cut()". The
    /// folder NAME gets sheets of pictures.
    /// </summary>
    /// <param name="height">World units from the lower to the upper edge of a picture.</param>
    public string Film(string name = "film", float height = 8)
    {
        Cut();
        _window.Add(_closeup = new Closeup(Game, Path.Combine(_folder, name), height));
        return State();
    }

    /// <summary>Ends <see cref="Film"/>.</summary>
    public string Cut()
    {
        if (_closeup is not { } closeup)
            return State();
        _window.Remove(closeup);
        _closeup = null;
        return $"{closeup.End()} sheets\n{State()}";
    }

    /// <summary>Lets time pass.</summary>
    /// <param name="every">Seconds from one picture to the next, NAME-0000.png and so on; 0 for none.</param>
    public string Wait(float seconds, float every = 0, string name = "wait") =>
        During(seconds, every, name, static () => true);

    /// <summary>
    /// Lets a player who knows nothing about the game go on: he walks by the stick, digs, fights, sells and buys.
    /// </summary>
    public string Play(float seconds, float every = 0, string name = "play")
    {
        var end = Time.RealNow + seconds;
        var pictures = Pictures(every, name);
        _newcomer.Stepped += pictures;
        _newcomer.Reaches(() => Time.RealNow >= end, float.MaxValue);
        _newcomer.Stepped -= pictures;
        return Rest();
    }

    /// <summary>Plays in the present match until some seconds after its end.</summary>
    /// <param name="skill">The player's skill, from 0 to 1.</param>
    public string PlayMatch(float seconds, float every = 0, string name = "match", float skill = .5f)
    {
        var isNeighbours = MultiplayerGameConfig.Active == MatchModes.Neighbours;
        var digger = new MatchDigger(
            Game,
            skill,
            isNeighbours ? new NeighboursErrands(Game, skill).All : new ClosingTimeErrands(Game, skill).All
        );
        var (news, next, end) = (new List<string>(), 0.0, double.MaxValue);
        var state = During(
            seconds,
            every,
            name,
            () =>
            {
                if (NetworkMapGameFlow.Instance is { IsOver: true } && end == double.MaxValue)
                    end = Time.RealNow + SecondsOfNews;
                if (NetworkMapGameFlow.Instance is not { IsPlaying: true } || Me is null)
                    return NetworkRunner.Current is not null && Time.RealNow < end;
                digger.Act();
                if (Time.RealNow >= next)
                {
                    next = Time.RealNow + SecondsOfNews;
                    news.Add(isNeighbours ? NeighboursErrands.Describe(Game) : ClosingTimeErrands.Describe(Game));
                }
                return true;
            }
        );
        return string.Join('\n', [.. news, state]);
    }

    /// <summary>Walks to a place, round corners.</summary>
    public string Walk(float x, float z, float patience = 40, float every = 0, string name = "walk")
    {
        var target = Origin + new Vector3(x, 0, z);
        var walker = new Walker(Game);
        var isThere = false;
        var state = During(
            patience,
            every,
            name,
            () =>
            {
                InputState.Current.MoveStick(Stick.Left, walker.GoTo(target));
                isThere = Me is { } me && Vectors.FlatDistance(me.Transform.Position, target) < .7f;
                return !isThere;
            }
        );
        return (isThere ? "There. " : "NOT THERE. ") + state;
    }

    /// <summary>Pushes the stick.</summary>
    public string Push(float x, float y, float seconds, float every = 0, string name = "push") =>
        During(
            seconds,
            every,
            name,
            () =>
            {
                InputState.Current.MoveStick(Stick.Left, new(x, y));
                return true;
            }
        );

    public string Tap(Key key)
    {
        InputState.Current.Press(key);
        Step(3);
        InputState.Current.Release(key);
        return Wait(.5f);
    }

    /// <summary>Clicks at a place in pixels of the window, counted from its upper left corner.</summary>
    public string Click(float x, float y)
    {
        InputState.Current.MoveMouse(new(x, y));
        Step(1);
        InputState.Current.Press(MouseButton.Left);
        Step(2);
        InputState.Current.Release(MouseButton.Left);
        return Wait(.5f);
    }

    /// <summary>Clicks the first control whose path contains this text.</summary>
    public string Click(string path) =>
        Game
            .Scenes.FindAll<Control>()
            .Find(one => one.IsUsable && one.GameObject.Path.Contains(path, StringComparison.OrdinalIgnoreCase))
            is { } control
            ? Click(control.Rect.Middle.X, control.Rect.Middle.Y)
            : "There are only\n" + Controls();

    /// <summary>Lists the controls that can be clicked, with their places.</summary>
    public string Controls() =>
        string.Join(
            '\n',
            Game.Scenes.FindAll<Control>()
                .Where(static one => one.IsUsable)
                .Select(static one => $"{one.GameObject.Path} {one.Rect.Middle:0}")
        );

    /// <summary>Calls a function of the debug window by its name in code.</summary>
    public string Cheat(string name, params object[] words)
    {
        var functions = new[] { typeof(DebugWindow).Assembly, typeof(MatchModes).Assembly }
            .SelectMany(static one => one.GetTypes())
            .SelectMany(static type =>
                type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            )
            .Where(static one => one.GetCustomAttribute<DebugWindowPropertyAttribute>() is not null)
            .ToList();
        if (functions.Find(one => one.Name == name) is not { } function)
            return "There are only " + string.Join(", ", functions.Select(static one => one.Name));
        var kinds = function.GetParameters();
        function.Invoke(
            null,
            [
                .. kinds.Select(
                    (kind, i) =>
                        i < words.Length
                            ? Convert.ChangeType(words[i], kind.ParameterType, CultureInfo.InvariantCulture)
                            : kind.DefaultValue
                ),
            ]
        );
        return Wait(.5f);
    }

    /// <summary>Goes into the cave of a floor by a cheat. Floors are counted from 1.</summary>
    public string Enter(int floor)
    {
        AdminOptions.SelectCave(floor);
        AdminOptions.SpawnCave();
        return Arrive();
    }

    /// <summary>Waits until the player may move.</summary>
    public string Arrive(float patience = 60)
    {
        Wait(1);
        return During(patience, 0, "", static () => !IsFree);
    }

    private void Step(int frames)
    {
        for (var i = 0; i < frames; i++)
            Game.Step(Frame);
    }

    /// <param name="goesOn">Asked before each frame; false ends it.</param>
    private string During(float seconds, float every, string name, Func<bool> goesOn)
    {
        var pictures = Pictures(every, name);
        for (var end = Time.RealNow + seconds; Time.RealNow < end && goesOn(); pictures())
            Step(1);
        return Rest();
    }

    private string Rest()
    {
        InputState.Current.MoveStick(Stick.Left, default);
        // A picture is only there after the next frame.
        if (_isSeen)
            Step(1);
        _isSeen = false;
        return State();
    }

    /// <summary>Makes an action that takes the pictures. Call it after each frame.</summary>
    private Action Pictures(float every, string name)
    {
        var (next, number) = (every > 0 ? Time.RealNow : double.MaxValue, 0);
        return () =>
        {
            if (Time.RealNow < next)
            {
                _isSeen = false;
                return;
            }
            // Changes are laid out in one frame and visible in the next.
            if (_isSeen)
            {
                Save($"{name}-{number++:0000}");
                next += every;
            }
            _isSeen = true;
        };
    }

    private void Save(string name) => Display.Current.SavePicture(Path.Combine(_folder, name + ".png"));

    /// <summary>Draws only some frames while no pictures are taken, so that hours pass in minutes.</summary>
    private void Draw()
    {
        if (_isSeen || _reel is not null || _closeup is not null || Time.Frame % Unseen == 0)
        {
            _draw?.Invoke();
            _window.Show();
        }
    }

    /// <summary>In a match the game keeps to real time, because the others do.</summary>
    private void KeepPace()
    {
        _lead = !MultiplayerGame.InstanceExists ? 0 : Math.Max(-1, _lead + Frame - _clock.Elapsed.TotalSeconds);
        _clock.Restart();
        if (_lead > 0)
            Thread.Sleep(TimeSpan.FromSeconds(_lead));
    }
}
