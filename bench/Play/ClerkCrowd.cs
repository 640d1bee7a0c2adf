/*
 * Compares the cost of a game step in one camp before and after a hundred clerks are put there.
 * Run brings the player to the camp and has Measure print one line for the empty camp and one for
 * the full one. Measure gets its numbers from Times, which steps the game itself and clocks every
 * step.
 */
using System.Diagnostics;
using Torvik.App;
using Torvik.Caves;
using Torvik.Content.Town;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Places;

namespace Bench.Play;

/// <summary>Measures the cost of a hundred fighting clerks without a picture, and whether they leave garbage.</summary>
internal sealed class ClerkCrowd : Section
{
    private const float FrameSeconds = 1 / 30f;
    private const int Frames = 600;

    public override void Run(Game game)
    {
        var folder = Directory.CreateTempSubdirectory("bench-crowd-");
        Application.Folders = ApplicationFolders.Under(folder.FullName);
        GameStart.Register();
        // A new player begins in the first cave. Everything that is prepared there is ready by now, as it is for all
        // players who come to a camp.
        game.Scenes.Load(MainScene.Key);
        game.RunUntil(static () => CaveTrigger.IsPlayerInCave && !CaveLoader.IsLoading, limit: 60);
        game.RunFor(2, FrameSeconds);
        var player = PlayerFacade.Instance!;
        player.Hittable.SetInvincibility(true);

        var camp = game.Scenes.FindByName("root_cellar_camp_guard")!;
        // The camp to be measured comes last in the list, so the player stands in it afterwards.
        foreach (var name in (string[])["root_cellar_camp_first_nibs", "root_cellar_camp_jam_shelf", camp.Name])
        {
            player.Warp(game.Scenes.FindByName(name)!.Transform.Position);
            Print($"longest frame on entering {name}", $"{Times(game, frames: 90).Max():0.0} ms");
        }
        // The zone is off and the controls are locked before the first measurement, so both are
        // taken under these same conditions.
        camp.Need<CombatZone>().Enabled = false;
        player.Control.Lock(nameof(ClerkCrowd));
        game.RunFor(2, FrameSeconds);
        Measure(game, "nobody");
        FullCamps.Place(camp, count: 100);
        game.RunFor(6, FrameSeconds);
        Measure(game, "100 fighting clerks");
        game.Ended += () => folder.Delete(recursive: true);
    }

    private static void Measure(Game game, string what)
    {
        // The count covers this thread and includes the array that Times returns. Its 600 doubles
        // are 4,800 bytes, so a step without garbage still prints as 8 bytes.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var times = Times(game, Frames);
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(times);
        // In the sorted times, index 300 is the median and index 60 a time that about a tenth of
        // the frames undercut.
        Print(
            what,
            $"{times[Frames / 2]:0.00} ms a frame, {times[Frames / 10]:0.00} ms undisturbed, {bytes / Frames} bytes"
        );
    }

    private static double[] Times(Game game, int frames)
    {
        var times = new double[frames];
        for (var i = 0; i < frames; i++)
        {
            var start = Stopwatch.GetTimestamp();
            game.Step(FrameSeconds);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return times;
    }
}
