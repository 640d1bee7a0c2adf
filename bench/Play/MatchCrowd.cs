using System.Diagnostics;
using Engine.Desktop;
using Torvik.App;
using Torvik.Content.Enemies;
using Torvik.Content.Hero;
using Torvik.Content.Multiplayer;
using Torvik.Enemies;
using Torvik.Hero;

namespace Bench.Play;

/// <summary>
/// The fullest moment of a match as its leader sees it: three players and sixty enemies round the till, on Low. Needs a screen.
/// A picture lies in artifacts/matches.
/// </summary>
internal sealed class MatchCrowd : Section
{
    private const int Enemies = 60;
    private const int Players = 3;
    private const int Frames = 150;

    public override void Run(Game game)
    {
        var folder = Path.Combine(Path.GetTempPath(), $"bench-{Guid.NewGuid():N}");
        Application.Folders = ApplicationFolders.Under(folder);
        using var host = new DesktopHost(game, new DesktopOptions { FixedFrame = 1 / 30f });
        using var world = new WorldRenderer();
        host.Add(world);
        GameStart.Register();
        GameStart.Open(game, PracticeGround.Name, Quality.Low);
        Display.Current.VerticalSync = false;
        game.Scenes.Load("Closing Time Alone");
        Measure(host, world, "nobody but those who wait there");

        var match = NetworkRunner.StartSolo();
        // The first one sits here and is there already.
        for (byte i = 2; i <= Players; i++)
            match.Spawn(MatchPlayers.MatchPlayer, at: new(i * 3 - 7, .2f, -8), inputAuthority: new PlayerRef(i));
        foreach (var player in PlayerFacade.All)
            player.Hittable.SetInvincibility(true);
        EnemyTemplate[] kinds = [Nibs.OnFloor(1), Damps.OnFloor(1), Staplers.OnFloor(1)];
        for (var i = 0; i < Enemies; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / Enemies);
            kinds[i % kinds.Length].Spawn(new Vector3(x, 0, z) * (9 + i % 3), Quaternion.Identity, "crowd");
        }
        Measure(host, world, $"{Players} players and {Enemies} enemies");
        Display.Current.SavePicture(
            Path.Combine(Directory.CreateDirectory(Path.Combine("artifacts", "matches")).FullName, "Crowd.png")
        );
        host.RunFrame();
        match.Shutdown();
        game.Ended += () => Directory.Delete(folder, recursive: true);
    }

    private static void Measure(DesktopHost host, WorldRenderer world, string what)
    {
        for (var i = 0; i < Frames; i++)
            host.RunFrame();
        var times = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var begin = Stopwatch.GetTimestamp();
            host.RunFrame();
            times[i] = Stopwatch.GetElapsedTime(begin).TotalMilliseconds;
        }
        Array.Sort(times);
        Print(
            $"{what}, {world.DrawnTriangles} triangles",
            $"{times[Frames / 2]:0.0} ms, {times[Frames / 10]:0.0} ms undisturbed"
        );
    }
}
