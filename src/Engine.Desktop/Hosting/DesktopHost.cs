using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Opens the window and runs a game in it, frame by frame, until one of them ends.</summary>
public sealed class DesktopHost : IDisposable
{
    private const int FramesBetweenChecks = 120;

    private readonly DesktopOptions _options;
    private readonly FrameTimer _timer = new();
    private readonly MemoryWatch _memory = new();
    private readonly PadPlay _padPlay = new();
    private readonly List<IDrawLayer> _layers = [];
    private readonly HashSet<string> _reported = [];
    private DesktopWindow _window;
    private NativeClicks _clicks;
    private int _frames;

    public DesktopHost(Game game, DesktopOptions options)
    {
        Game = game;
        _options = options;
        _window = new DesktopWindow(options);
        DesktopWindow.Measure();
        DesktopWindow.MeasureScreen();
        game.Render = Draw;
        Application.Shell = new DesktopShell();
        InputState.Current.Clipboard = new DesktopClipboard();
        InputState.Current.ReadKey = NativeKeys.Read;
        Machine.Graphics = NativeGraphics.Read();
        Machine.MemoryReturn = NativeMemory.GiveBack;
        game.Clock.HasDeviceDate = options.FixedFrame == 0;
    }

    public Game Game { get; }

    /// <summary>
    /// Called after the picture is drawn, before it is shown. This is the place to feed the sound device.
    /// </summary>
    public event Action? FrameDrawn;

    /// <summary>Adds a layer, such as the world, the canvas or anything else that is drawn.</summary>
    public void Add(IDrawLayer layer)
    {
        var place = _layers.FindIndex(other => other.Order > layer.Order);
        _layers.Insert(place < 0 ? _layers.Count : place, layer);
    }

    public void Remove(IDrawLayer layer) => _layers.Remove(layer);

    /// <returns>The program's exit code.</returns>
    public int Run()
    {
        var display = Display.Current;
        _timer.Restart();
        try
        {
            while (display.ExitCode is null && !_window.WantsToClose && !IsLastFrame)
                RunFrame();
            return display.ExitCode ?? 0;
        }
        catch (Exception error) when (error is not WindowException)
        {
            Game.Report(error, this);
            return 1;
        }
        finally
        {
            // This also runs when the program fails, because it saves what the player has reached.
            Game.Quit();
        }
    }

    private bool IsLastFrame => _options.FrameCount > 0 && _frames >= _options.FrameCount;

    public void RunFrame()
    {
        _window.Update(Game);
        if (_window.IsMinimised)
        {
            Idle();
            return;
        }

        DesktopInput.Read(Overlays.Current, _clicks);
        Game.Step(NextFrameLength());
        _padPlay.Follow(InputState.Current);
        Show();
    }

    /// <summary>Brings the picture of the last step to the screen. For code that makes the steps itself.</summary>
    public void Show()
    {
        FrameDrawn?.Invoke();
        SavePictures();
        // This comes before the window library asks where the mouse is. Otherwise a quick click would count where the
        // mouse was before.
        _clicks = NativeClicks.Take();
        Raylib.EndDrawing();
        _frames++;
        if (_frames % FramesBetweenChecks == 0)
            CheckMachine();
    }

    public void Dispose()
    {
        Game.Render = null;
        _window.Dispose();
    }

    /// <summary>
    /// A driver that was reset has lost the window's pictures, shapes and programs: a new window takes its place, the
    /// game goes on.
    /// </summary>
    internal void RestartGraphics()
    {
        Game.Log.Warning("The graphics card was lost and starts anew.");
        var options = _window.Describe(_options);
        foreach (var layer in _layers)
            layer.Forget();
        _window.Dispose();
        _window = new DesktopWindow(options, _window.IsFocused);
        DesktopWindow.Measure();
        _timer.Restart();
    }

    private void CheckMachine()
    {
        if (NativeGraphics.IsLost)
            RestartGraphics();
        if (_memory.IsNewlyLow())
            Game.WarnOfMemory();
    }

    private float NextFrameLength()
    {
        if (_options.FixedFrame > 0)
            return _options.FixedFrame;

        var (limit, screen) = (Display.Current.FrameLimit, Display.Current.RefreshRate);
        // No screen keeps exactly the rate that it reports. If the game waited for the screen's beat and for its own
        // limit, it would miss a beat now and then.
        var isScreensOwn = limit > 0 && Math.Abs(screen - limit) <= 1;
        return _timer.Next(isScreensOwn ? limit + 2 : limit);
    }

    /// <summary>A minimised game stands still, as it does on a phone in the background.</summary>
    private void Idle()
    {
        Thread.Sleep(50);
        Raylib.PollInputEvents();
        // Clicks that were meant for other programs must not press what lies under the mouse when the window comes
        // back.
        NativeClicks.Take();
        _clicks = default;
        _timer.Restart();
    }

    private void Draw()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        foreach (var layer in _layers)
            Draw(layer);
    }

    /// <summary>
    /// Draws a layer. If it fails, the others are still drawn, and the error is reported once, not sixty times a
    /// second.
    /// </summary>
    private void Draw(IDrawLayer layer)
    {
        try
        {
            layer.Draw(Display.Current.Pixels);
        }
        catch (Exception error)
        {
            if (_reported.Add($"{layer.GetType()} {error.GetType()} {error.Message}"))
                Game.Report(error, layer);
        }
    }

    private void SavePictures()
    {
        if (_options.Picture is { } last && _frames == _options.FrameCount - 1)
            Display.Current.SavePicture(last);
        while (Display.Current.TakePicture(out var path))
        {
            Rlgl.DrawRenderBatchActive();
            ScreenPicture.Save(path);
        }
    }
}
