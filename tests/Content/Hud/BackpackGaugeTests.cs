/*
 * Checks that the sound of a full backpack is played for the piece that fills it and for none
 * before, using a log in place of the audio output.
 */
using Torvik.Content.Hero.Tests;
using Torvik.Content.Mining;
using Torvik.Mining;

namespace Torvik.Content.Hud.Tests;

public sealed class BackpackGaugeTests
{
    [Fact]
    public void OnlyTheLastPieceThatFitsIsHeard()
    {
        using var game = new TestGame();
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        game.Add(RockFields.Generator());
        var backpack = PlayerWalkTests.Place(game).Backpack;
        game.Add(BackpackGauge.Build());
        var ore = game.Game.Scenes.Find<OreFactory>()!;
        bool IsHeard() => log.Sounds.Any(sound => sound.Clip.StartsWith("backpack_full", StringComparison.Ordinal));

        // Stops one piece short of Size, so the next piece added is the one that fills the
        // backpack.
        while (backpack.Count < backpack.Size - 1)
            backpack.AddItemToInventory(ore.CreateBySetting(OreSettings.Pennystone));
        game.RunFor(.2f);
        Assert.False(IsHeard());

        backpack.AddItemToInventory(ore.CreateBySetting(OreSettings.Pennystone));
        game.Await(IsHeard);
    }
}
