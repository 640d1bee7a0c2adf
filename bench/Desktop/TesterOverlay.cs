/*
 * Starts the game's services in a folder of its own, then compares frames with the testers'
 * overlay shut and open over a very long log. Two clocks are used: WorkOf asks the system for the
 * processor time of the whole program, while TimedLayer wraps the overlay layer and times only its
 * Draw on the calling thread. The shut state must be measured before the log is filled and the
 * overlay shown, because the printed cost is the difference.
 */
using System.Diagnostics;
using Engine.Desktop;
using Orlith;
using Orlith.TesterGUI;
using Torvik.App;

namespace Bench.Desktop;

/// <summary>
/// Measures the cost of the testers' overlay with a hundred thousand lines in its log. Needs a screen.
/// </summary>
internal sealed class TesterOverlay : Section
{
    private const int Lines = 100_000;
    private const int Frames = 200;

    public override void Run(Game game)
    {
        // A fresh name for each run keeps saved data from an earlier run out of this one. The
        // folder is deleted when the game ends.
        var folder = Path.Combine(Path.GetTempPath(), $"bench-{Guid.NewGuid():N}");
        Application.Folders = ApplicationFolders.Under(folder);
        game.Ended += () => Directory.Delete(folder, recursive: true);
        game.LogErrors = false;
        GameStart.Register();
        using var host = new DesktopHost(game, new DesktopOptions { FixedFrame = 1 / 60f });
        using var overlays = new OverlayLayer();
        var timed = new TimedLayer(overlays);
        host.Add(timed);
        Display.Current.VerticalSync = false;
        Core.Initialize();
        // Initialization goes on while frames run, and the overlay's service is asked for only
        // after it.
        while (!Core.IsInitialized)
            host.RunFrame();

        var shut = WorkOf(host);
        MeasureGarbage("a frame without it leaves", host.RunFrame);
        for (var i = 0; i < Lines; i++)
            game.Log.Message($"The {i}th bottle of tea stands in the cellar of the town hall and waits for its owner.");
        new PrefsParam<string>("FoldoutPref", "").Value = "Basic App Info";
        TesterAccess.Open();
        Core.GetService<ITesterGUIService>()!.Show();
        var open = WorkOf(host);
        MeasureGarbage("a frame with it leaves", host.RunFrame);
        Print("the game's thread: usual and undisturbed", timed.Describe());
        Print("all processors, where they draw", $"{open - shut:0.00} ms");

        for (var i = 0; i < Lines; i++)
            game.Log.Message($"第{i}瓶茶在市政厅的地窖里等着它的主人。 الزجاجة رقم {i} تنتظر صاحبها في القبو");
        // Only its frames matter here, not its result: they fill the list of times that Describe
        // reads next.
        WorkOf(host);
        Print("the same with Chinese and Arabic lines", timed.Describe());
    }

    /// <summary>The milliseconds that one frame takes on all processors together.</summary>
    private static double WorkOf(DesktopHost host)
    {
        using var program = Process.GetCurrentProcess();
        // One frame runs before the clock is read, so work left over from what came just before is
        // not counted.
        host.RunFrame();
        var before = program.TotalProcessorTime;
        for (var i = 0; i < Frames; i++)
            host.RunFrame();
        // A Process object keeps the values it has read, so without this the second reading could
        // repeat the first.
        program.Refresh();
        // Threads add up: 500 ms of processor time over 200 frames gives 2.5 ms, even if the
        // frames themselves were shorter.
        return (program.TotalProcessorTime - before).TotalMilliseconds / Frames;
    }

    private sealed class TimedLayer(IDrawLayer layer) : IDrawLayer
    {
        private readonly List<double> _times = [];

        public int Order => layer.Order;

        public void Draw(Vector2 pixels)
        {
            var start = Stopwatch.GetTimestamp();
            layer.Draw(pixels);
            _times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        public string Describe()
        {
            // Takes a copy of the newest 200 times, so sorting leaves the full list in order. With
            // fewer than 200 draws it would throw.
            var last = _times[^Frames..];
            last.Sort();
            // The sorted item 100 is the usual time. Item 10 is beaten by only one draw in twenty,
            // so it shows the cost when little else disturbs it.
            return $"{last[Frames / 2]:0.00} ms, {last[Frames / 20]:0.00} ms";
        }
    }
}
