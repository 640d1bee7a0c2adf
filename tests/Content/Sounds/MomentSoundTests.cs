using Torvik.Collectables;
using Torvik.Content.Hero.Tests;
using Torvik.Content.Honours;
using Torvik.Content.Items;
using Torvik.Content.Mining;
using Torvik.Honours;
using Torvik.Items;
using Velmora.Achievements;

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

    /// <summary>The cards turn so fast that the sound of one is still heard when the next one turns.</summary>
    [Fact]
    public void EachCardThatTurnsIsHeard()
    {
        using var game = new TestGame();
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        game.Add(Winnings.Build());
        game.RunFor(.1f);

        WinningsView.Instance!.Show(Enumerable.Repeat(new WonCard("lighthouse", Rarity.Epic, 1), 3), from: null);

        game.Await(() => log.Sounds.Count(static sound => sound.Clip == "prize_rarity_2") == 3);
    }

    /// <summary>A player who hurries from screen to screen sees the banner bit by bit.</summary>
    [Fact]
    public void ADeedIsHeardOnceHoweverOftenItsBannerComes()
    {
        using var game = new TestGame();
        var log = new SoundLog();
        game.Game.Audio.Output = log;
        var banner = game.Add(HonoursContent.Banner()).GetInChildren<DeedBanner>(inactive: true)!.Banner;
        ScreenStates.Gameplay.ResetToState();

        AchievementsManager.Instance.ReportProgress(Deeds.SofaIncluded);
        game.Await(() => log.Sounds.Count > 0);
        ScreenStates.Shop.ResetToState();
        game.WaitFor(() => !banner.IsShown, limit: 1);
        ScreenStates.Gameplay.ResetToState();
        game.WaitFor(() => banner.IsShown, limit: 2);
        game.RunFor(1);

        Assert.Single(log.Sounds);
    }
}
