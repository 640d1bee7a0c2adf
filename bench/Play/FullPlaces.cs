using System.Diagnostics;
using Torvik.Content.Caves;

namespace Bench.Play;

/// <summary>The real game on Low where most is to be seen, while the digger walks and mines. Needs a screen.</summary>
internal sealed class FullPlaces : Section
{
    private const int Frames = 240;

    public override void Run(Game game)
    {
        using var played = new PlayedGame(game);
        foreach (var cave in CaveList.All.List)
        {
            var (whole, longest) = played.Enter(cave);
            Console.WriteLine($"  {cave.Id}: loaded in {whole:0} ms, longest frame {longest:0} ms");
            played.GoToFullestPlace();
            Play(played);
        }
    }

    private static void Play(PlayedGame played)
    {
        var times = new double[Frames];
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        var work = Environment.CpuUsage.TotalTime;
        for (var i = 0; i < Frames; i++)
        {
            // In a small circle, with rests in which the pickaxe speaks.
            var angle = i * .1f;
            played.Way = i % 60 < 30 ? new(MathF.Sin(angle), MathF.Cos(angle)) : default;
            var start = Stopwatch.GetTimestamp();
            played.RunFrame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        work = Environment.CpuUsage.TotalTime - work;
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        played.Way = default;
        Array.Sort(times);
        Console.WriteLine(
            $"    a frame: {times[Frames / 10]:0.0} ms at best, {times[Frames / 2]:0.0} ms usually, {work.TotalMilliseconds / Frames:0} ms on all cores, {played.World.DrawnTriangles} triangles, {garbage / Frames} bytes of garbage"
        );
    }
}
