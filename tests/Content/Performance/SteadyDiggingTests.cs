using Torvik.Content.Guidance.Tests;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Mining;

namespace Torvik.Content.Performance.Tests;

public sealed class SteadyDiggingTests
{
    private const float Frame = 1 / 30f;

    /// <summary>
    /// The average for a frame. The handles of the sounds, the number on the backpack, and a list that still grows take
    /// some 250 bytes. At this rate the collector has nothing to do for half an hour.
    /// </summary>
    private const int MostBytes = 350;

    [Fact]
    public void DiggingFromRockToRockLeavesHardlyAnyGarbage()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var rocks = game.Game.Scenes.FindAll<RocksChunksRoot>().First().RocksChunks;
        // A player who digs beside a camp would fight.
        foreach (var camp in game.Game.Scenes.FindAll<CombatZone>())
            camp.GameObject.Active = false;
        Dig(game, rocks, seconds: 90);

        // On a busy machine clips and newly compiled methods may still arrive, but not in all of the runs.
        var frames = 0;
        var bytes = Garbage.Of(() => frames = Dig(game, rocks, seconds: 15));

        Assert.InRange(bytes / frames, 0, MostBytes);
    }

    private static int Dig(TestGame game, IReadOnlyList<RocksChunkBase> chunks, float seconds)
    {
        var frames = (int)(seconds / Frame);
        for (var i = 0; i < frames; i++)
        {
            var player = PlayerFacade.Instance!;
            if (!player.IsAttacking && i % 30 == 0)
                StandBeforeNextRock(player, chunks);
            if (i % 150 == 0)
                player.ClearBackpack();
            game.Game.Step(Frame);
        }
        return frames;
    }

    private static void StandBeforeNextRock(PlayerFacade player, IReadOnlyList<RocksChunkBase> chunks)
    {
        for (var i = 0; i < chunks.Count; i++)
        {
            if (chunks[i].ActiveRocks.Count == 0)
                continue;

            var rock = chunks[i].ActiveRocks[^1].Transform.Position;
            player.Warp(rock - new Vector3(0, 0, 2));
            return;
        }
    }
}
