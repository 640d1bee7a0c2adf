using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Multiplayer.Tests;
using Torvik.Hero;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

public sealed class BotTests : IDisposable
{
    private const float FrameSeconds = 1 / 30f;

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ItLivesThroughAWholeMatch()
    {
        var bot = BotMatches.Begin(ClosingTime.Scene, BotSkill.Usual, BotSkill.Usual)[0];
        var purse = bot.Need<SellAndUpgradeHelper>();
        var states = new HashSet<BotStates>();
        var (place, still) = (bot.Transform.Position, 0f);
        for (
            var longest = 600f;
            longest > 0 && NetworkMapGameFlow.Instance is not { IsOver: true };
            longest -= FrameSeconds
        )
        {
            _game.Step(FrameSeconds);
            states.Add(bot.BotState);
            var isBusy = bot.Health.IsDead || bot.Need<PlayerFacade>().IsAttacking;
            still = isBusy || Vectors.FlatDistance(place, bot.Transform.Position) > 1 ? 0 : still + FrameSeconds;
            if (still == 0)
                place = bot.Transform.Position;
            Assert.InRange(still, 0, 20);
        }

        Assert.True(NetworkMapGameFlow.Instance is { IsOver: true });
        Assert.Superset(new HashSet<BotStates> { BotStates.Mining, BotStates.Upgrading, BotStates.Fighting }, states);
        Assert.InRange(bot.MiningUpgrade.Level + bot.CombatUpgrade.Level, 5, 20);
        Assert.NotEqual(0, purse.Wealth);
    }

    [Theory]
    [InlineData("closing_time")]
    [InlineData("neighbours")]
    public void ItTakesThePlaceOfWhoeverDoesNotCome(string mode)
    {
        using var hall = new MatchHall();
        using var player = new MatchGame(game =>
        {
            // However long somebody has been at home, the match begins at once.
            game.RunFor(600, step: .2f);
            MatchServer.Address = $"127.0.0.1:{hall.Port}";
            Assets.All<MultiplayerGameConfig>().First(one => one.Id == mode).Activate();
            MultiplayerMapLoader.Load(isFree: true);
        });
        player.WaitFor(static () => Game.Current.Scenes.Find<Bot>() is not null, "somebody else has come");
        player.Do(static () =>
        {
            var bot = Game.Current.Scenes.Find<Bot>()!;
            Assert.True(bot.IsFellow);
            Assert.NotEmpty(((IAvatar)bot.Need<BotAvatar>()).Name);
            Assert.NotEqual(GameStateController.Current!.HasTeams, bot.Team == TeamManager.Instance.LocalPlayerTeam);
            Assert.InRange(
                Vectors.FlatDistance(bot.Transform.Position, PlayerFacade.Instance!.Transform.Position),
                1,
                90
            );
        });

        // Nobody else is there, so nobody misses the server.
        hall.Dispose();
        player.WaitFor(static () => NetworkRunner.Current is { Session.IsCutOff: true }, "the server is lost");
        player.WaitFor(static () => NetworkMapGameFlow.Instance is { IsPlaying: true }, "the match goes on");
        player.Do(MatchCheats.Win);
        player.WaitFor(static () => NetworkMatchInfo.Instance is { Gain.Experience: > 0 }, "it is won and paid");
    }

    [Fact]
    public void BothSidesHaveTheSameChance()
    {
        var bots = BotMatches.Begin(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual);
        _game.RunFor(1, FrameSeconds);
        var gear = bots.Select(static bot =>
            bot.Need<PlayerFacade>().Inventory.Controller.GetAllEquippedItems().ConvertAll(static item => item?.Rarity)
        );
        Assert.Equal(gear.First(), gear.Last());
        // A better weapon brings health.
        Assert.All(
            bots,
            static bot =>
            {
                var before = bot.Health.MaxValue;
                bot.CombatUpgrade.SetLevel(4);
                Assert.Equal(MatchUpgrades.Health.GetValueForLevel(4), bot.Health.MaxValue - before);
            }
        );
    }

    [Fact]
    public void ItStrikesBackFaintsAndReturns()
    {
        var bot = BotMatches.Begin(ClosingTime.Scene, BotSkill.Usual)[0];
        _game.RunFor(3, FrameSeconds);
        var clerk = Stampers.OnFloor(1).Spawn(bot.Transform.Position + Vector3.UnitZ * 4, Quaternion.Identity, "test");
        _game.WaitFor(() => clerk.Health.IsDead, limit: 60);

        bot.Health.Kill();
        _game.WaitFor(() => !bot.Health.IsDead, limit: 10);
        _game.WaitFor(() => !bot.Backpack.IsEmpty, limit: 30);
    }
}
