/*
 * Checks the size of the window and the position of the mouse on screens of several sizes and
 * scales. The test starts this same assembly again under xvfb-run, where Main sets the scale,
 * opens the host, moves the pointer and prints what the engine reports. The test then compares the
 * printed lines. The pointer and the scale are set through Xlib, so the engine meets them as it
 * would on a real desktop.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Tests;

/// <summary>
/// Each case is a program of its own on its own virtual screen, so that its settings don't touch other windows.
/// </summary>
public sealed partial class MouseOnScreensTests
{
    private const string Screen = "libX11.so.6";

    /// <summary>
    /// The window asks for 400 by 300. At 144 dots per inch, 1.5 times the usual 96, that becomes
    /// 600 by 450. Where this is larger than the screen, the size of the screen is expected
    /// instead.
    /// </summary>
    [VirtualScreenTheory]
    [InlineData("1000x800", 144, "600, 450")]
    [InlineData("320x240", 96, "320, 240")]
    [InlineData("500x400", 144, "500, 400")]
    public void ThePictureFillsTheWindowAndTheMouseIsWhereItPoints(string screen, int dotsPerInch, string firstSize)
    {
        var self = typeof(MouseOnScreensTests).Assembly.Location;
        // The option -a picks a free display number. The running .NET host then executes this
        // assembly, with the dots per inch as its only argument.
        var start = new ProcessStartInfo(
            "xvfb-run",
            ["-a", "-s", $"-screen 0 {screen}x24", Environment.ProcessPath!, "exec", self, $"{dotsPerInch}"]
        )
        {
            RedirectStandardOutput = true,
        };
        using var program = Process.Start(start)!;

        // Reading to the end waits for the program to close its output. Lines that don't start
        // with "picture" are other messages and are passed over.
        Assert.Equal(
            [$"picture <{firstSize}>, mouse <200, 150>", "picture <300, 200>, mouse <100, 50>"],
            program.StandardOutput.ReadToEnd().Split('\n').Where(line => line.StartsWith("picture"))
        );
    }

    private static void Main(string[] arguments)
    {
        // No name is given, so Xlib takes the display from the environment, where xvfb-run has put
        // it.
        var screen = Open(0);
        var root = GetRoot(screen);
        // The scale is set before the host opens its window, so that it is there to be found at
        // the start.
        Enlarge(screen, root, arguments[0]);
        using var game = new TestGame();
        // The window lies in the corner of the screen, so positions on the screen and in the
        // window are the same.
        var options = new DesktopOptions
        {
            Width = 400,
            Height = 300,
            Place = Vector2.Zero,
            FixedFrame = .02f,
        };
        using var host = new DesktopHost(game.Game, options);

        PointAt(200, 150);
        Raylib.SetWindowSize(300, 200);
        PointAt(100, 50);

        void PointAt(int x, int y)
        {
            // Without a source window the pointer is moved to a position on the root window,
            // wherever it was before.
            MovePointer(screen, 0, root, 0, 0, 0, 0, x, y);
            // Xlib collects its requests. This sends them and waits until the server has handled
            // them, before frames are run to pick up the change.
            Synchronise(screen, 0);
            for (var i = 0; i < 5; i++)
                host.RunFrame();
            Console.WriteLine($"picture {Display.Current.Pixels}, mouse {InputState.Current.Pointer.Position}");
        }
    }

    /// <summary>Sets the scale in the way in which desktops tell their programs.</summary>
    private static void Enlarge(nint screen, nint root, string dotsPerInch)
    {
        const int Resources = 23;
        const int Text = 31;
        var setting = $"Xft.dpi: {dotsPerInch}";
        // The text is sent as items of 8 bits and replaces any earlier value. Its length in
        // characters is its length in bytes only because it is plain ASCII.
        SetProperty(screen, root, Resources, Text, 8, 0, setting, setting.Length);
        Synchronise(screen, 0);
    }

    [LibraryImport(Screen, EntryPoint = "XOpenDisplay")]
    private static partial nint Open(nint name);

    [LibraryImport(Screen, EntryPoint = "XDefaultRootWindow")]
    private static partial nint GetRoot(nint screen);

    [LibraryImport(Screen, EntryPoint = "XSync")]
    private static partial int Synchronise(nint screen, int discard);

    [LibraryImport(Screen, EntryPoint = "XChangeProperty", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetProperty(
        nint screen,
        nint window,
        nint name,
        nint type,
        int bits,
        int mode,
        string value,
        int length
    );

    [LibraryImport(Screen, EntryPoint = "XWarpPointer")]
    private static partial int MovePointer(
        nint screen,
        nint from,
        nint to,
        int left,
        int top,
        int width,
        int height,
        int x,
        int y
    );

    private sealed class VirtualScreenTheoryAttribute : TheoryAttribute
    {
        public VirtualScreenTheoryAttribute()
        {
            // Setting Skip here makes xUnit report the cases as skipped and not as failed.
            if (!File.Exists("/usr/bin/xvfb-run"))
                Skip = "This machine has no virtual screens.";
        }
    }
}
