using Torvik.Collectables;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Mining;

namespace Torvik.Content.Sounds.Tests;

public sealed class MomentSoundTests
{
    [Fact]
    public void APrizeThatIsTakenAndADiggerWhoFaintsAreHeard()
    {
        using var game = new TestGame();
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        var player = PlayerWalkTests.Place(game);
        var prize = game.Add(ChunkPrizes.LooseGems(1)).Need<GenericCollectable>();
        game.RunFor(2);
        prize.OnCollected(0);
        game.Await(() => Hears("reward"));

        player.Health.Kill();
        game.Await(() => Hears("faint"));

        // The first time the sound may still have to be computed.
        bool Hears(string clip) => log.Sounds.Any(sound => sound.Clip.StartsWith(clip, StringComparison.Ordinal));
    }
}
