using System.Diagnostics;
using Engine.Desktop;
using Torvik.App;
using Torvik.Caves;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Places;
using Torvik.Travel;

namespace Bench.Play;

/// <summary>The real game in its window, with a digger that the measurement moves.</summary>
internal sealed class PlayedGame : IDisposable
{
    private const float FrameLength = 1 / 30f;

    private readonly string _folder = Path.Combine(Path.GetTempPath(), $"bench-{Guid.NewGuid():N}");
    private readonly Game _game;
    private readonly GameWindow _window;

    public PlayedGame(Game game, Quality quality = Quality.Low)
    {
        _game = game;
        _window = new GameWindow(game, _folder, new DesktopOptions { FixedFrame = FrameLength })
        {
            Hands = () => InputState.Current.MoveStick(Stick.Left, Way),
        };
        GameStart.Open(game, MainScene.Key, quality);
        Display.Current.VerticalSync = false;
        // A new player begins in the first cave and has to read a letter.
        RunUntil(() => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading);
        RunUntil(() =>
            !InputState.Current.IsChoosing
            && PlayerFacade.Instance is { Control.IsLocked: false }
            && World.DrawnTriangles > 0
        );
    }

    public WorldRenderer World => _window.World;
    public CanvasLayer Canvas => _window.Canvas;

    /// <summary>The direction in which the digger goes, with a length up to 1.</summary>
    public Vector2 Way { get; set; }

    public void RunFrame() => _window.RunFrame();

    public void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
            RunFrame();
    }

    public void Remove(IDrawLayer layer) => _window.Remove(layer);

    /// <returns>The time until the digger could stand in the cave.</returns>
    public Delay Enter(CaveLoadSettings cave)
    {
        var isThere = false;
        CaveLoader.Load(cave, _ => isThere = true);
        var times = RunUntil(() => isThere && !CaveLoader.IsLoading);
        new GameObject("Way in") { new TeleportToCaveTrigger().As(out var way) };
        _game.Scenes.Active.Add(way.GameObject);
        way.TeleportToFirstWaypoint();
        way.GameObject.Destroy();
        Run(60);
        return times;
    }

    /// <returns>The milliseconds of the longest frame on the way.</returns>
    public double GoToTown()
    {
        TeleportTrigger.Instance!.StartTeleport();
        var longest = RunUntil(() => PlayerFacade.Instance!.IsInTown).LongestFrame;
        PlayerFacade.Instance!.Warp(MainScene.Start + new Vector3(6, 0, 4));
        Run(60);
        return longest;
    }

    /// <summary>Shows the map of the cave, or puts it away.</summary>
    public void ToggleMap()
    {
        InputState.Current.Press(Key.M);
        Run(1);
        InputState.Current.Release(Key.M);
        Run(60);
    }

    /// <summary>
    /// Moves the digger to the place where the picture has the most triangles: in front of one of the chunks.
    /// </summary>
    /// <returns>The number of triangles there, with all rocks whole.</returns>
    public int GoToFullestPlace()
    {
        var most = 0;
        var fullest = PlayerFacade.Instance!.Transform.Position;
        foreach (var chunk in _game.Scenes.FindAll<RocksChunkBase>())
        {
            var before = chunk.GetCenter() - new Vector3(0, 0, 7.3f);
            PlayerFacade.Instance!.Warp(before);
            Run(3);
            if (World.DrawnTriangles <= most)
                continue;

            most = World.DrawnTriangles;
            fullest = before;
        }
        PlayerFacade.Instance!.Warp(fullest);
        Run(30);
        return most;
    }

    private Delay RunUntil(Func<bool> done)
    {
        var start = Stopwatch.StartNew();
        var own = OwnWork;
        double longest = 0;
        while (!done())
        {
            if (start.Elapsed.TotalMinutes > 5)
                throw new TimeoutException("The game did not get there within five minutes.");

            var frame = Stopwatch.GetTimestamp();
            RunFrame();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(frame).TotalMilliseconds);
        }
        return new(start.Elapsed.TotalMilliseconds, longest, (OwnWork - own).TotalMilliseconds);
    }

    /// <summary>The processor time of the main thread.</summary>
    private static TimeSpan OwnWork
    {
        get
        {
            using var process = Process.GetCurrentProcess();
            foreach (ProcessThread thread in process.Threads)
            {
                if (thread.Id == process.Id)
                    return thread.TotalProcessorTime;
            }
            return process.TotalProcessorTime;
        }
    }

    public void Dispose()
    {
        _window.Dispose();
        _game.Ended += () => Directory.Delete(_folder, recursive: true);
    }
}

/// <summary>How long the player waits, in milliseconds.</summary>
/// <param name="Work">The work of the main thread. It doesn't grow if a busy machine makes the thread wait.</param>
internal readonly record struct Delay(double Whole, double LongestFrame, double Work)
{
    public override string ToString() =>
        $"{Whole:0} ms, of which {Work:0} ms are work; longest frame {LongestFrame:0} ms";
}
