using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>The operating system's window, and what happens to it told to the game.</summary>
internal sealed class DesktopWindow : IDisposable
{
    /// <summary>
    /// The share of a screen's height that the window may take. Its title and the desktop's own bars need the rest.
    /// </summary>
    private const float ShareBesideBars = .87f;

    /// <summary>
    /// True if a player uses the window. With a fixed length of frames they must be the same even when the window lies
    /// behind others.
    /// </summary>
    private readonly bool _mindsFocus;
    private readonly NativeFullScreen? _manager = NativeFullScreen.HasManager ? new() : null;
    private bool _focused;
    private bool _minimised;
    private bool _verticalSync;

    /// <summary>What the window manager was last asked for, or has done by itself.</summary>
    private bool _shallBeFull;

    /// <summary>What the manager has made of the window. It answers some frames late.</summary>
    private bool _isFull;

    /// <summary>The monitor that the full screen fills.</summary>
    private (Vector2 Place, int Width, int Height) _monitor;

    /// <summary>The size of the window before it filled the screen.</summary>
    private Vector2 _size;

    /// <param name="focused">Whether the window has the focus, as the game was last told.</param>
    public DesktopWindow(DesktopOptions options, bool focused = true)
    {
        if (!NativeScreen.IsThere || !NativeScreen.CanDraw)
            throw NoWindow();
        if (!NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out _))
            throw new WindowException(
                "The window library is missing. It exists for x64 processors and for Macs: see README.md."
            );

        _focused = focused;
        _mindsFocus = options is { Hidden: false, FixedFrame: 0 };
        NativeMemory.KeepForReuse();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // The system enlarges what a player sees. Pictures that are taken in secret have the same size on every machine.
        var flags = options.Hidden ? ConfigFlags.HiddenWindow : ConfigFlags.HighDpiWindow;
        Raylib.SetConfigFlags(flags | ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow);
        Raylib.InitWindow(options.Width, options.Height, options.Title);
        if (!Raylib.IsWindowReady())
            throw NoWindow();

        // The window library would scale the mouse for good by the size asked for against the size given. They differ
        // where the system enlarges all, and where the window manager has made the window fit.
        Raylib.SetMouseScale(1, 1);
        if (options.Place is { } place)
            Raylib.SetWindowPosition((int)place.X, (int)place.Y);
        if (!options.Hidden)
            FitToMonitor(new(options.Width, options.Height));

        // Escape is the game's "back", so it must not close the window.
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetTargetFPS(0);
    }

    public bool IsFocused => _focused;
    public bool IsMinimised => _minimised;
    public bool WantsToClose => Raylib.WindowShouldClose();

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>The options that open a window of the same size at the same place.</summary>
    public DesktopOptions Describe(DesktopOptions options) =>
        options with
        {
            Width = Raylib.GetScreenWidth(),
            Height = Raylib.GetScreenHeight(),
            Place = Raylib.GetWindowPosition(),
        };

    /// <summary>Brings display, focus and pause up to date. Called once a frame.</summary>
    public void Update(Game game)
    {
        Measure();
        if (InputState.Current.Keys.WasPressed(Key.F11))
            Display.Current.FullScreen = !Display.Current.FullScreen;
        Apply(Display.Current);

        var focused = !_mindsFocus || Raylib.IsWindowFocused();
        if (focused != _focused)
        {
            _focused = focused;
            // The system lets go of the mouse then. A player who has turned to another window didn't click.
            if (!focused)
                InputState.Current.CancelTouch(InputState.MouseFinger);
            game.Focus(focused);
        }

        var minimised = Raylib.IsWindowMinimized();
        if (minimised != _minimised)
        {
            _minimised = minimised;
            game.Pause(minimised);
        }
    }

    private static bool HasMonitor => Raylib.GetMonitorCount() > 0;

    /// <summary>
    /// Makes the window fit its screen. Otherwise the player could not see the buttons at its edge or move it by its
    /// title.
    /// </summary>
    private void FitToMonitor(Vector2 wanted)
    {
        if (!HasMonitor)
            return;
        var (place, width, height) = FindMonitor();
        var hasBars = _manager is not null || !OperatingSystem.IsLinux();
        var most = new Vector2(width, hasBars ? height * ShareBesideBars : height);
        // The window manager may have narrowed it already.
        var own = Vector2.Max(FindSize(), wanted);
        if (own.X <= most.X && own.Y <= most.Y)
            return;
        var size = Vector2.Min(own, most);
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        var corner = place + (new Vector2(width, height) - size) / 2;
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        // The window manager knows how much of the screen is free.
        Raylib.MaximizeWindow();
    }

    /// <summary>The size of the window as the system measures it: in pixels. Only a Mac counts in points.</summary>
    private static Vector2 FindSize() =>
        OperatingSystem.IsMacOS()
            ? new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight())
            : new(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    private static WindowException NoWindow() =>
        new("No window could be opened. The game needs a screen and OpenGL 3.3 (on a server: xvfb-run).");

    /// <summary>Tells the running game how large its picture is.</summary>
    public static void Measure()
    {
        var display = Display.Current;
        display.Pixels = new(Math.Max(1, Raylib.GetRenderWidth()), Math.Max(1, Raylib.GetRenderHeight()));
        display.Density = Math.Max(.25f, Raylib.GetWindowScaleDPI().X);
        var rate = HasMonitor ? Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) : 0;
        display.RefreshRate = rate > 0 ? rate : 60;
    }

    /// <summary>
    /// Tells the running game how large its picture would be in full screen. Asking takes too long for each frame.
    /// </summary>
    public static void MeasureScreen()
    {
        if (!HasMonitor)
            return;
        var (_, width, height) = FindMonitor();
        Display.Current.ScreenPixels =
            new Vector2(width, height) * (OperatingSystem.IsMacOS() ? Raylib.GetWindowScaleDPI().X : 1);
    }

    private void Apply(Display display)
    {
        if (display.VerticalSync != _verticalSync)
        {
            _verticalSync = display.VerticalSync;
            if (_verticalSync)
                Raylib.SetWindowState(ConfigFlags.VSyncHint);
            else
                Raylib.ClearWindowState(ConfigFlags.VSyncHint);
        }
        if (_manager is not null)
            AgreeWith(_manager, display);
        else
            FillMonitor(display);
    }

    private void AgreeWith(NativeFullScreen manager, Display display)
    {
        if (display.FullScreen != _shallBeFull)
        {
            if (manager.TryAsk(display.FullScreen))
                _shallBeFull = display.FullScreen;
        }
        // The desktop has keys and menus of its own for it.
        else if (manager.IsFull != _isFull)
            display.FullScreen = _shallBeFull = _isFull = !_isFull;
    }

    private void FillMonitor(Display display)
    {
        if (!HasMonitor)
        {
            // All are asleep; the first to wake is filled anew.
            _monitor = default;
            return;
        }
        var isFull = Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode);
        if (isFull && FindMonitor() is var monitor && monitor != _monitor)
        {
            // It was unplugged or has another size now. The next frame fills the one that the window comes to lie on.
            ToggleFull(isFull);
            Raylib.SetWindowPosition((int)monitor.Place.X, (int)monitor.Place.Y);
        }
        else if (display.FullScreen != isFull)
        {
            _monitor = FindMonitor();
            ToggleFull(isFull);
            // The window library would keep it above all, even above the window that the player changes to.
            Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
        }
    }

    /// <summary>
    /// The window library alone would make the window smaller each time where the system enlarges all.
    /// </summary>
    private void ToggleFull(bool isFull)
    {
        if (!isFull)
            _size = FindSize();
        Raylib.ToggleBorderlessWindowed();
        MacBars.Show(isFull);
        if (isFull)
            Raylib.SetWindowSize((int)_size.X, (int)_size.Y);
    }

    private static (Vector2 Place, int Width, int Height) FindMonitor()
    {
        var monitor = Raylib.GetCurrentMonitor();
        return (Raylib.GetMonitorPosition(monitor), Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
    }
}
