using System.Diagnostics;
using System.Globalization;
using Engine.Desktop;
using Torvik.App;
using Torvik.Content.Hero;
using Torvik.Content.Matches;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Bench.Play;

/// <summary>
/// Shows the places of matches to somebody who walks there alone: how long they load, what a frame costs on Low, and a
/// picture from each spot. "MatchPlaces Neighbours 0,0;20,5 High" takes pictures of that scene at these places. They
/// are in artifacts/matches. Needs a screen.
/// </summary>
internal sealed class MatchPlaces : Section
{
    private const int Frames = 120;
    private const int Settled = 50;

    private static readonly CultureInfo Culture = CultureInfo.InvariantCulture;

    public override void Run(Game game)
    {
        var words = Environment.GetCommandLineArgs();
        var scene = words.ElementAtOrDefault(2) ?? ClosingTime.Scene;
        var quality = Enum.Parse<Quality>(words.ElementAtOrDefault(4) ?? nameof(Quality.Low));
        var folder = Path.Combine(Path.GetTempPath(), $"bench-{Guid.NewGuid():N}");
        Application.Folders = ApplicationFolders.Under(folder);
        using var host = new DesktopHost(game, new DesktopOptions { FixedFrame = 1 / 30f });
        using var world = new WorldRenderer();
        host.Add(world);
        GameStart.Register();
        GameStart.Open(game, PracticeGround.Name, quality);
        Display.Current.VerticalSync = false;
        for (var i = 0; i < Settled; i++)
            host.RunFrame();
        Print($"{scene}: loading it for the first time", $"{Load(game, host, scene):0} ms");
        Print($"{scene}: later", $"{Load(game, host, scene):0} ms");
        // The visitor does nothing but stand there.
        var visitor = BotMatches.Begin(scene, BotSkill.Of(0))[0];
        visitor.Enabled = false;

        var pictures = Directory.CreateDirectory(Path.Combine("artifacts", "matches")).FullName;
        var times = new double[Frames];
        foreach (var spot in (words.ElementAtOrDefault(3) ?? "0,-7").Split(';'))
        {
            var place = Array.ConvertAll(spot.Split(','), static number => float.Parse(number, Culture));
            visitor.Need<PlayerFacade>().Warp(new(place[0], 0, place[1]));
            for (var i = 0; i < Settled; i++)
                host.RunFrame();
            for (var i = 0; i < Frames; i++)
            {
                var begin = Stopwatch.GetTimestamp();
                host.RunFrame();
                times[i] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
            }
            Array.Sort(times);
            Display.Current.SavePicture(Path.Combine(pictures, $"{scene} {spot}.png"));
            host.RunFrame();
            Print(
                $"at {spot} with {world.DrawnTriangles} triangles",
                $"{times[Frames / 2]:0.0} ms, {times[Frames / 10]:0.0} ms undisturbed"
            );
        }
        game.Ended += () => Directory.Delete(folder, recursive: true);
    }

    /// <returns>The milliseconds until everything is visible.</returns>
    private static double Load(Game game, DesktopHost host, string scene)
    {
        var start = Stopwatch.GetTimestamp();
        game.Scenes.Load(scene);
        // The place is only looked at, so no match begins.
        game.Scenes.Find<MultiplayerMapLoader>()?.Enabled = false;
        var models = Models.PrepareAsync(game.Scenes.Active.Roots.SelectMany(Models.Of));
        while (!models.IsCompleted)
            host.RunFrame();
        host.RunFrame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
