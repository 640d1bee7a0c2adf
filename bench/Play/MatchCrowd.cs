/*
 * Begins a match of three bots, with the saves in a temporary folder, and times frames before and
 * after a crowd of clerks is spawned around the centre. Both measurements run on the same host and
 * match, so the second figure contains the diggers, too, and has to be read against the first.
 */
using System.Diagnostics;
using Engine.Desktop;
using Torvik.App;
using Torvik.Content.Enemies;
using Torvik.Content.Hero;
using Torvik.Content.Matches;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Measures whether Closing Time runs at 30 frames a second on Low with three diggers and sixty clerks. Needs a screen.
/// </summary>
internal sealed class MatchCrowd : Section
{
    private const int Clerks = 60;
    private const int Frames = 240;
    private const int Settled = 150;

    public override void Run(Game game)
    {
        var folder = Path.Combine(Path.GetTempPath(), $"bench-{Guid.NewGuid():N}");
        Application.Folders = ApplicationFolders.Under(folder);
        using var host = new DesktopHost(game, new DesktopOptions { FixedFrame = 1 / 30f });
        using var world = new WorldRenderer();
        using var canvas = new CanvasLayer();
        host.Add(world);
        host.Add(canvas);
        GameStart.Register();
        GameStart.Open(game, PracticeGround.Name, Quality.Low);
        Display.Current.VerticalSync = false;
        BotMatches.Begin(ClosingTime.Scene, BotSkill.Usual, BotSkill.Usual, BotSkill.Usual);
        Measure(host, "three diggers");
        for (var i = 0; i < Clerks; i++)
        {
            // A spiral: 2.4 radians, about 137.5 degrees, from one clerk to the next keep them out
            // of rows, while the radius grows from 8 to 8 + 59 * .12 = 15.08.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var place = new Vector3(sine, 0, cosine) * (8 + i * .12f);
            Nibs.OnFloor(4).Spawn(place, Quaternion.Identity, "crowd");
        }
        // This text is built before Measure runs a frame, so the triangles are those of the last
        // frame without clerks.
        Measure(host, $"and {Clerks} clerks, with {world.DrawnTriangles} triangles before");
        Display.Current.SavePicture(
            Path.Combine(Directory.CreateDirectory(Path.Combine("artifacts", "matches")).FullName, "crowd.png")
        );
        host.RunFrame();
        game.Ended += () => Directory.Delete(folder, recursive: true);
    }

    private static void Measure(DesktopHost host, string what)
    {
        for (var i = 0; i < Settled; i++)
            host.RunFrame();
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var begin = Stopwatch.GetTimestamp();
            host.RunFrame();
            times[i] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        }
        Array.Sort(times);
        // After sorting, index 120 of 240 is the median, and about a tenth of the frames were
        // faster than index 24.
        Print(what, $"{times[Frames / 2]:0.0} ms, {times[Frames / 10]:0.0} ms undisturbed");
    }
}
