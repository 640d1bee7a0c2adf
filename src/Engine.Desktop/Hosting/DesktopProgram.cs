using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>A game with everything that a desktop gives it: window, world, canvas, input and sound.</summary>
public static class DesktopProgram
{
    /// <param name="start">Loads the first scene; the window is open by then.</param>
    /// <returns>The program's exit code.</returns>
    public static int Run(DesktopOptions options, Action<Game> start)
    {
        try
        {
            using var game = new Game();
            using var host = new DesktopHost(game, options with { Title = Numbered(options.Title) });
            using var world = new WorldRenderer(waitsForModels: options.FixedFrame > 0);
            using var canvas = new CanvasLayer();
            using var overlays = new OverlayLayer();
            host.Add(world);
            host.Add(canvas);
            host.Add(overlays);
            OpenAlOutput.Attach(game);
            start(game);
            var display = Display.Current;
            var saved = new TaskCompletionSource();
            using var end = EndOn(PosixSignal.SIGTERM, display, saved.Task);
            using var interruption = EndOn(PosixSignal.SIGINT, display, saved.Task);
            using var closedTerminal = EndOn(PosixSignal.SIGHUP, display, saved.Task);
            try
            {
                return host.Run();
            }
            finally
            {
                saved.SetResult();
            }
        }
        catch (WindowException error)
        {
            Console.Error.WriteLine(error.Message);
            return 1;
        }
    }

    /// <summary>
    /// The title with the number of this copy of the game. A player who has forgotten another window must not think
    /// that his progress is gone because this one begins anew.
    /// </summary>
    private static string Numbered(string title) =>
        Application.Folders.Number is > 1 and var number ? $"{title} ({number})" : title;

    /// <summary>
    /// Gives the game time to save when it is ended from outside, as by a machine that shuts down. The signal comes on
    /// another thread and at once: a minimised game makes no frames. Windows ends the program as soon as that thread
    /// returns.
    /// </summary>
    private static PosixSignalRegistration EndOn(PosixSignal signal, Display display, Task saved) =>
        PosixSignalRegistration.Create(
            signal,
            context =>
            {
                context.Cancel = true;
                display.Close();
                saved.Wait();
            }
        );
}
