using System.Diagnostics;
using Torvik.Content.Floors;
using Torvik.Hero;

namespace Bench.Play;

/// <summary>
/// Measures the real game on Low at the places with the most to see, while the digger walks and mines. "FullPlaces
/// drains" plays one floor. Needs a screen.
/// </summary>
internal sealed class FullPlaces : Section
{
    private const int Frames = 240;

    /// <summary>The milliseconds of a frame at 30 frames a second.</summary>
    private const double Limit = 1000 / 30.0;

    private readonly double[] _times = new double[Frames];

    public override void Run(Game game)
    {
        var wanted = Environment.GetCommandLineArgs().ElementAtOrDefault(2) ?? "";
        using var played = new PlayedGame(game);
        // A new player begins in the first cave, so that one comes last.
        for (var i = CaveList.All.List.Count - 1; i >= 0; i--)
        {
            var cave = CaveList.All.List[i];
            if (!cave.IsBuilt || !cave.Id.Contains(wanted, StringComparison.Ordinal))
                continue;
            Print($"{cave.Id}: loading it", played.Enter(cave).ToString());
            // The map is measured at the door, because nobody can open it in a fight.
            played.ToggleMap();
            Play(played, "the map");
            played.ToggleMap();
            Print("the fullest place", $"{played.GoToFullestPlace()} triangles");
            Play(played);
            Print("garbage of a frame while walking", $"{MeasureGarbage(played, isWalking: true):0} bytes");
            Print("garbage of a frame while mining", $"{MeasureGarbage(played, isWalking: false):0} bytes");
        }
        Print("the leap home", $"longest frame {played.GoToTown():0} ms");
        Play(played);
        Print("garbage of a frame in town", $"{MeasureGarbage(played, isWalking: true):0} bytes");
    }

    private void Play(PlayedGame played, string what = "a frame")
    {
        var work = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i++)
        {
            // The digger walks in a small circle. While he rests, he uses the pickaxe.
            Lead(played, i, isWalking: i % 60 < 30);
            var start = Stopwatch.GetTimestamp();
            played.RunFrame();
            _times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        work = Environment.CpuUsage.TotalTime - work;
        Array.Sort(_times);
        var usual = _times[Frames / 2];
        Print(
            $"{what} with {played.World.DrawnTriangles} triangles",
            $"{usual:0.0} ms, {usual / Limit:0.00} of what it may take; {_times[Frames / 10]:0.0} ms undisturbed, {work.TotalMilliseconds / Frames:0} ms of all cores together"
        );
    }

    private static double MeasureGarbage(PlayedGame played, bool isWalking)
    {
        var garbage = 0L;
        for (var i = -Frames; i < Frames; i++)
        {
            if (i == 0)
                garbage = GC.GetAllocatedBytesForCurrentThread();
            if (i % 60 == 0)
                PlayerFacade.Instance!.ClearBackpack();
            Lead(played, i, isWalking);
            played.RunFrame();
        }
        return (GC.GetAllocatedBytesForCurrentThread() - garbage) / (double)Frames;
    }

    private static void Lead(PlayedGame played, int frame, bool isWalking) =>
        played.Way = isWalking ? new(MathF.Sin(frame * .1f), MathF.Cos(frame * .1f)) : default;
}
