/*
 * Fights on floors 2 to 7 in turn and checks through weak references that the caves left behind
 * can be collected.
 */
using System.Runtime.CompilerServices;
using Torvik.Caves;
using Torvik.Content.Guidance.Tests;
using Torvik.DevTools;
using Torvik.Enemies.Zones;
using Torvik.Hero;

namespace Torvik.Content.Performance.Tests;

public sealed class LeftCaveTests
{
    [Fact]
    public void CavesInWhichThePlayerHasFoughtGoFromMemory()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        AdminOptions.MakePlayerImmortal(true);

        var caves = Enumerable.Range(2, 6).Select(floor => Visit(game, floor)).ToList();
        game.RunFor(10);
        // The first collection finds what has finalizers, and the second frees what those still
        // held.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();

        // The last cave is skipped because the player is still in it.
        Assert.DoesNotContain(caves.SkipLast(1), static cave => cave.IsAlive);
    }

    /// <summary>Goes to the floor, wins a camp, and leaves in the middle of the boss's fight.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Visit(TestGame game, int floor)
    {
        // Strong references stay in this method's frame. Were it inlined, the caller could keep a
        // cave alive and the test would fail.
        game.GoToFloor(floor);
        game.RunFor(2);

        var player = PlayerFacade.Instance!;
        var camp = CaveLoader.LoadedCave!.GetInChildren<CombatZone>()!;
        player.Warp(camp.Transform.Position);
        game.RunFor(8);
        Assert.True(player.IsInCombatZone);
        AdminOptions.KillEnemies();
        game.RunFor(8);
        AdminOptions.SpawnCaveAndTeleport();
        game.RunFor(30);
        return new(CaveLoader.LoadedCave);
    }
}
