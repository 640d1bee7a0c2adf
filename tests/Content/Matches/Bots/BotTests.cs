/*
 * Checks how bots play: that they dig, trade, fight, faint and return, and that what they do is
 * not taken for the player's doing. All tests but one begin a match in a game of their own, let
 * simulated time pass by steps or until a condition holds, and then look at the bots' health,
 * levels, purses and animations. The remaining one joins a match through a server and closes that
 * server halfway. xUnit makes a new instance for each test, so the game in the field is not shared
 * between them.
 */
using Torvik.Combat;
using Torvik.Content.Enemies;
using Torvik.Content.Items;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Items;
using Torvik.Multiplayer;
using Velmora;

namespace Torvik.Content.Matches.Tests;

public sealed class BotTests : IDisposable
{
    private const float FrameSeconds = 1 / 30f;

    private readonly TestGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The match has 900 simulated seconds to end. If it doesn't, the loop runs out and the first
    /// assertion after it fails. The states are gathered on the way, because at the end only the
    /// last one could be seen.
    /// </summary>
    [Fact]
    public void ItLivesThroughAWholeMatch()
    {
        var bot = _game.BeginMatch(ClosingTime.Scene, BotSkill.Usual, BotSkill.Usual)[0];
        var purse = bot.Need<SellAndUpgradeHelper>();
        var states = new HashSet<BotStates>();
        var (place, still) = (bot.Transform.Position, 0f);
        for (
            var longest = 900f;
            longest > 0 && NetworkMapGameFlow.Instance is not { IsOver: true };
            longest -= FrameSeconds
        )
        {
            _game.Step(FrameSeconds);
            states.Add(bot.BotState);
            var isBusy = bot.Health.IsDead || bot.Need<PlayerFacade>().IsAttacking;
            // Counts the seconds without progress. The distance is taken from the last mark, not
            // from the last frame, so a bot that walks slowly still counts as moving once it is
            // more than 1 away. Death and attacks set the count back too.
            still = isBusy || Vectors.FlatDistance(place, bot.Transform.Position) > 1 ? 0 : still + FrameSeconds;
            // The mark moves only when the count is back at 0. A bot that stays within 1 of it
            // gains 1/30 second a frame, and so fails the test after about 600 idle frames.
            if (still == 0)
                place = bot.Transform.Position;
            Assert.InRange(still, 0, 20);
        }

        Assert.True(NetworkMapGameFlow.Instance is { IsOver: true });
        // The first set is the one that must be contained in the second, so further states do no
        // harm.
        Assert.Superset(new HashSet<BotStates> { BotStates.Mining, BotStates.Upgrading, BotStates.Fighting }, states);
        Assert.InRange(bot.MiningUpgrade.Level + bot.CombatUpgrade.Level, 5, 20);
        Assert.NotEqual(0, purse.Wealth);
    }

    [Fact]
    public void WhatItBuysIsNotReportedAsThePlayers()
    {
        var bot = _game.BeginMatch(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual)[1];
        var told = new List<string>();
        // Reporting is allowed first, so that a missing consent can't be the reason for an empty
        // log.
        Device.Handset.Current.Privacy.AllowAll();
        Device.DevToDev.Log.Written += told.Add;

        _game.RunFor(1);
        var purse = bot.Need<SellAndUpgradeHelper>();
        purse.Currency.Add(1000);
        purse.SellBackpackOresAndUpgrade();
        _game.RunFor(1);

        // Proves that something was bought at all. Without this, the absence of payments in the
        // log would say nothing.
        Assert.InRange(bot.MiningUpgrade.Level + bot.CombatUpgrade.Level, 3, 99);
        Assert.DoesNotContain(told, static line => line.StartsWith("paid"));
    }

    /// <summary>
    /// The first bot's blows must shake the camera and the second's must not. The second always
    /// goes first, while the camera is still at rest, since a shake left by the first would spoil
    /// the check for zero.
    /// </summary>
    [Fact]
    public void ItsBlowsAreNotFeltByThePlayer()
    {
        var bots = _game.BeginMatch(ClosingTime.Scene, BotSkill.Usual, BotSkill.Usual);
        _game.Step(FrameSeconds);

        bots[1].Need<PlayerCombat>().CloseCombatHit();
        Assert.Equal(0, CameraRig.Main!.ShakeNow);
        bots[0].Need<PlayerCombat>().CloseCombatHit();
        Assert.NotEqual(0, CameraRig.Main.ShakeNow);

        Burst(bots[1]);
        Assert.Equal(0, CameraRig.Main.ShakeNow);
        Burst(bots[0]);
        Assert.NotEqual(0, CameraRig.Main.ShakeNow);

        static void Burst(Bot shooter)
        {
            // Ends the shake of the blow or the burst before, so that what is measured afterwards
            // comes from this explosion alone.
            CameraRig.Main!.StopShake();
            var blow = new HitInfo { Source = shooter.GameObject };
            Pools.Get<Explosion>(WeaponShots.Bangs).Explode(shooter.Transform.Position, 1, blow, [], null);
        }
    }

    [Theory]
    [InlineData("closing_time")]
    [InlineData("neighbours")]
    public void ItTakesThePlaceOfAPlayerWhoDoesNotCome(string mode)
    {
        using var hall = new MatchHall();
        using var player = new MatchGame(game =>
        {
            // However long the player has been at home, the match begins at once.
            game.RunFor(600, step: .2f);
            MatchServer.Address = $"127.0.0.1:{hall.Port}";
            Assets.All<MultiplayerGameConfig>().First(one => one.Id == mode).Activate();
            MultiplayerMapLoader.Load(isFree: true);
        });
        player.WaitFor(static () => Game.Current.Scenes.Find<Bot>() is not null, "somebody else has come");
        player.Do(static () =>
        {
            var bot = Game.Current.Scenes.Find<Bot>()!;
            Assert.True(bot.IsOfFellow);
            Assert.NotEmpty(((IAvatar)bot.Need<BotAvatar>()).Name);
            // With teams, the bot must be on the other side: true against false. Without them, its
            // team must equal the player's: false against true. Either way the two values differ.
            Assert.NotEqual(GameStateController.Current!.HasTeams, bot.Team == TeamManager.Instance.LocalPlayerTeam);
            Assert.InRange(
                Vectors.FlatDistance(bot.Transform.Position, PlayerFacade.Instance!.Transform.Position),
                1,
                90
            );

            var (mine, his) = (
                PlayerFacade.Instance.Inventory.Controller,
                bot.Need<PlayerFacade>().Inventory.Controller
            );
            foreach (
                var item in (InventoryItem[])
                    [HelmetItems.SundayCrown, ArmourItems.PotatoSack, BootsItems.OddSocks, BackpackItems.BreadBag]
            )
                mine.EquipItem(item);
            // The log is listened to only after the player has dressed, so that his own choices
            // can't appear in it. What is written from here on would come from the bot's change of
            // clothes.
            var told = new List<string>();
            Device.Handset.Current.Privacy.AllowAll();
            Device.DevToDev.Log.Written += told.Add;
            bot.Need<InventoryRandomizer>().Randomize();
            Assert.Empty(told);
            Assert.NotEqual(mine.GetAllEquippedItems(), his.GetAllEquippedItems());
        });

        // The other player is a bot, so nobody misses the server.
        hall.Dispose();
        // The loss must have been noticed before the next wait. Otherwise that one could pass on
        // the state from before the server was closed.
        player.WaitFor(static () => NetworkRunner.Current is { Session.IsCutOff: true }, "the server is lost");
        player.WaitFor(static () => NetworkMapGameFlow.Instance is { IsPlaying: true }, "the match goes on");
        player.Do(static () => NetworkMapGameFlow.Instance!.EndGame(new(TeamManager.Instance.LocalPlayerTeam)));
        player.WaitFor(static () => NetworkMatchInfo.Instance is { Gain.Experience: > 0 }, "it is won and paid");
        // A bot of another team only has to be there still. One that shares the winner's team must
        // also reach the cheering animation.
        player.WaitFor(
            static () =>
                Game.Current.Scenes.Find<Bot>() is { } bot
                && (bot.Team != TeamManager.Instance.LocalPlayerTeam || StateOf(bot) == PlayerAnimatorHashes.Cheer),
            "all are still there, and whoever has won with the player cheers"
        );
    }

    /// <summary>
    /// One bot gets three strong items, each raised by 9 levels, and the other a tin shovel.
    /// Everything that decides a fight or the digging must still come out equal.
    /// </summary>
    [Fact]
    public void BothSidesHaveTheSameChanceWhateverTheyWear()
    {
        var bots = _game.BeginMatch(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual);
        _game.RunFor(1, FrameSeconds);
        foreach (
            var item in (InventoryItem[])
                [WeaponItems.TheLastWord, BackpackItems.BottomlessPocket, BootsItems.LandladysSlippers]
        )
        {
            item.Upgrades.AddLevel(9);
            bots[0].Need<PlayerFacade>().Inventory.Controller.EquipItem(item);
        }
        bots[1].Need<PlayerFacade>().Inventory.Controller.EquipItem(WeaponItems.TinShovel);
        _game.RunFor(1, FrameSeconds);
        // The query runs only when the assertion below asks for its first and last elements, which
        // is before any combat level is changed.
        var numbers = bots.Select(static bot =>
        {
            var (combat, body) = (bot.PlayerAttack.Combat, bot.Need<PlayerFacade>());
            return (
                combat.TotalDamage,
                combat.TotalAttackSpeed,
                combat.CriticalChance,
                combat.HitTrigger.Transform.LocalScale,
                bot.Health.MaxValue,
                body.Need<PlayerMovement>().TotalMoveSpeed,
                bot.Backpack.Size
            );
        });
        Assert.Equal(numbers.First(), numbers.Last());
        // A better weapon brings health.
        Assert.All(
            bots,
            static bot =>
            {
                var before = bot.Health.MaxValue;
                bot.CombatUpgrade.SetLevel(4);
                // The gain must be the whole value of level 4, not the difference to a lower
                // level. This holds only if the level before added no health.
                Assert.Equal(MatchUpgrades.Health.GetValueForLevel(4), bot.Health.MaxValue - before);
            }
        );
    }

    /// <summary>
    /// The clerk appears 4 away, and nothing here tells the bot to fight it. After that the bot is
    /// killed, and has to get up and have something in its backpack, each within a limit of its
    /// own.
    /// </summary>
    [Fact]
    public void ItStrikesBackFaintsAndReturns()
    {
        var bot = _game.BeginMatch(ClosingTime.Scene, BotSkill.Usual)[0];
        _game.RunFor(3, FrameSeconds);
        var clerk = Stampers.OnFloor(1).Spawn(bot.Transform.Position + Vector3.UnitZ * 4, Quaternion.Identity, "test");
        _game.WaitFor(() => clerk.Health.IsDead, limit: 60);

        bot.Health.Kill();
        _game.WaitFor(() => !bot.Health.IsDead, limit: 10);
        _game.WaitFor(() => !bot.Backpack.IsEmpty, limit: 30);
    }

    [Fact]
    public void APlayerBesideItSeesItLieThereAndGetUp()
    {
        var bot = _game.BeginMatch(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual)[1];
        _game.RunFor(3, FrameSeconds);
        var body = bot.Need<PlayerFacade>();
        // Puts the bot at its own spawn point, where it could rest, so that healing at home gets
        // its chance to wake the dead too early.
        body.Warp(body.RespawnBehaviour.CustomSpawnPoint!.Value);

        bot.Health.Kill();
        _game.RunFor(2.5f, FrameSeconds);
        // The bot has tea, and could rest at home, but nobody gets well while he lies on the floor.
        Assert.True(bot.Health.IsDead);
        Assert.Equal(PlayerAnimatorHashes.Death, StateOf(bot));
        _game.WaitFor(() => !bot.Health.IsDead, limit: 10);
        // The animator gets a few frames to leave the death pose after the health has come back.
        _game.RunFor(.2f, FrameSeconds);
        Assert.NotEqual(PlayerAnimatorHashes.Death, StateOf(bot));
    }

    /// <summary>A mind that weighs nothing, and does the first thing for which there is a reason.</summary>
    [Fact]
    public void ItCanHaveAPlainMind()
    {
        var bot = _game.BeginMatch(ClosingTime.Scene, BotSkill.Usual)[0];
        var place = new Shared<Vector3>("Place");
        // The usual mind must be off, or two minds would steer the same bot.
        bot.Mind.Enabled = false;
        // The selector tries its branches from the top and takes the first that succeeds: heal,
        // fight, sell, dig. Digging is last because it has no condition before it. The fighting,
        // selling and digging tasks share one place with the walk that follows them.
        bot.GameObject.Add(
            new TaskTree
            {
                Repeats = true,
                Root = new SelectorTask
                {
                    new SequenceTask
                    {
                        new IsLowHealth(),
                        new Heal { UsePotion = false },
                    },
                    new SequenceTask
                    {
                        new IsEnemiesComing { ResponseCurve = Curve.Linear((0, 1), (1, .5f)), Threshold = .5f },
                        new FightClosestEnemy { TargetPosition = place },
                        Go(),
                    },
                    new SequenceTask
                    {
                        new IsBackpackIsFull { FullPercent = .2f },
                        new SellAndUpgrade { TargetPosition = place },
                        Go(),
                        new WaitTask { Seconds = 2 },
                    },
                    new SequenceTask
                    {
                        new SetBotState { BotState = BotStates.Mining },
                        new MineAction { TargetPosition = place },
                        Go(),
                        new MiningTick { TargetWaitingTime = 2, Distribution = .3f },
                    },
                },
            }
        );
        _game.RunFor(2, FrameSeconds);
        var rock = _game
            .Game.Scenes.FindAll<MultiplayerRock>()
            .MinBy(rock => Vectors.FlatDistance(rock.Transform.Position, bot.Transform.Position))!;
        // Points from the rock to the bot, so the bot lands 5 away on the side where it already
        // was. With the rock at X 10 and the bot at X 30, it lands at X 15.
        var way = (bot.Transform.Position - rock.Transform.Position).Flat().Normalized();
        bot.Need<PlayerFacade>().Warp(rock.Transform.Position + way * 5);

        _game.WaitFor(() => bot.MiningUpgrade.Level + bot.CombatUpgrade.Level > 2, limit: 60);
        var clerk = Stampers.OnFloor(1).Spawn(bot.Transform.Position + Vector3.UnitZ * 4, Quaternion.Identity, "test");
        _game.WaitFor(() => clerk.Health.IsDead, limit: 60);

        // Builds new tasks at each call, so that every branch has its own walk, while the place is
        // the same object in all of them.
        SequenceTask Go() =>
            new()
            {
                new SetTargetPosition { TargetPosition = place },
                new SetMovement(),
                new CheckProximity
                {
                    TargetPosition = place,
                    Range = 3,
                    WaitUntilInRange = true,
                },
            };
    }

    [Fact]
    public void WithoutTeaOfItsOwnItGetsWellAtTheTable()
    {
        var bot = _game.BeginMatch(ClosingTime.Scene, BotSkill.Usual)[0];
        _game.RunFor(3, FrameSeconds);
        // Drinks until nothing is left, with 6 seconds after each cup. With tea still in hand, the
        // recovery below would not prove that the table heals.
        for (; bot.IsAnyPotionsLeft; _game.RunFor(6, FrameSeconds))
            bot.Heal(usePotion: true);

        bot.Health.SetPercent(.2f);
        _game.WaitFor(() => bot.Health.IsFull, limit: 20);
    }

    [Fact]
    public void WhatItHasLeftHelpsEverybodyOnceNothingIsLeftToDig()
    {
        var bots = _game.BeginMatch(ClosingTime.Scene, BotSkill.Usual, BotSkill.Usual);
        _game.RunFor(3, FrameSeconds);
        // With this bot stopped and all rocks broken, the tools must be paid for by the other one,
        // from the purse filled below.
        bots[0].StopBot();
        foreach (var rock in _game.Game.Scenes.FindAll<MultiplayerRock>())
            rock.Hit(rock.Health);
        var purse = bots[1].Need<SellAndUpgradeHelper>().Currency;
        purse.Value = 400;

        // Falling from 400 to below 100 means that more than 300 has been spent.
        _game.WaitFor(() => purse.Value < 100, limit: 60);

        Assert.True(SharedTools.LampOil.Level > 1 && SharedTools.IronApron.Level > 1);
        // The bot is still at most one level better than the player beside it.
        Assert.InRange(bots[1].CombatUpgrade.Level, 1, 2);
    }

    /// <summary>The studio may give tools away for an evening.</summary>
    [Fact]
    public void OfWhatCostsNothingItDoesNotBuyForEver()
    {
        var purse = _game.BeginMatch(ClosingTime.Scene, BotSkill.Usual, BotSkill.Usual)[1].Need<SellAndUpgradeHelper>();
        _game.RunFor(1, FrameSeconds);
        // At a price of 0 the purse never runs dry, so it can't be what ends the buying. Some
        // other limit has to keep the level within 5.
        SharedTools.LampOil.PriceValues.SetValues("""{"value":[0,0]}""");
        purse.Currency.Value = 90;
        purse.SellBackpackOresAndUpgrade();
        _game.RunFor(2, FrameSeconds);

        Assert.InRange(SharedTools.LampOil.Level, 1, 5);
    }

    [Fact]
    public void ItPicksUpWhatHasLainBelowTheRocksOfItsSide()
    {
        var bots = _game.BeginMatch(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual);
        _game.WaitFor(static () => NetworkMapGameFlow.Instance is { IsPlaying: true }, limit: 5);
        bots[0].StopBot();
        // The purses themselves are kept, not their amounts, so each later look at a value reads
        // the present one.
        var purses = bots.Select(static bot => bot.Need<SellAndUpgradeHelper>().Currency).ToArray();
        var rock = _game
            .Game.Scenes.FindAll<MultiplayerRock>()
            .MinBy(rock => Vectors.FlatDistance(rock.Transform.Position, bots[1].Transform.Position))!;

        // Names the second bot and its team as the diggers, but gives no backpack. The hit with
        // the rock's full health then breaks it at once.
        rock.SetDigger(bots[1].GameObject, backpack: null, bots[1].Team);
        rock.Hit(rock.Health);
        _game.WaitFor(() => purses[1].Value > 0, limit: 15);

        // The other side must have gained nothing from this rock.
        Assert.Equal(0, purses[0].Value);
    }

    private static string? StateOf(Bot bot) => bot.GetInChildren<Animator>()!.State;
}
