using Torvik.Bosses;
using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Content.MatchPlay.Tests;
using Torvik.Content.Shop;
using Torvik.Content.Skills;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Hero;
using Torvik.Hero.Healing;
using Torvik.Hero.Reactions;
using Torvik.Hud;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.Skills;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Matches.Tests;

/// <summary>Two whole games that defend the till together.</summary>
public sealed class ClosingTimeTests : IDisposable
{
    private readonly MatchTable _table = new(ClosingTime.Scene, players: 2, seed: 1, Hurry);

    public void Dispose() => _table.Dispose();

    [Fact]
    public void WhoeverBeatsAllWavesHasWonForBoth()
    {
        PlayUntilOver(static _ =>
        {
            foreach (var one in Game.Current.Scenes.FindAll<NetworkEnemy>())
                one.Need<LegacyHealth>().OnHit(new HitInfo { Amount = 100_000 });
        });

        Assert.Equal([true, true], _table.AskAll(static _ => NetworkMatchInfo.Instance!.IsWin));
        Assert.All(
            _table.AskAll(static _ => WavesController.Instance!.Beaten),
            static beaten => Assert.InRange(beaten, 8, 13)
        );
    }

    [Fact]
    public void TheTillFallsForBoth()
    {
        PlayUntilOver(static _ =>
            NexusManager.Instance!.Nexuses[0].Need<LegacyHealth>().OnHit(new HitInfo { Amount = 10_000 })
        );

        Assert.Equal([false, false], _table.AskAll(static _ => NetworkMatchInfo.Instance!.IsWin));
    }

    [Fact]
    public void WhoeverBuysTwiceInAHurryHasBoughtTwoLevelsForAll()
    {
        _table
            .Seats[1]
            .Do(static _ =>
            {
                Currencies.MatchCoins.Value = 1000;
                SharedTools.LampOil.BuyLevel();
                SharedTools.LampOil.BuyLevel();
            });
        Play(seconds: 1);

        Assert.Equal([3, 3], _table.AskAll(static _ => SharedTools.LampOil.Level));
    }

    [Fact]
    public void EverybodyHasHisSkillsAndBoostsAtHand()
    {
        foreach (var seat in _table.Seats)
            seat.Do(static _ =>
            {
                Currencies.Gems.Value = Boosts.StrongTea.Price.Value;
                Assert.True(Boosts.StrongTea.TryBuyForCurrency());
                Assert.True(PlayerFacade.Instance!.Skills.Upgrade(Lessons.KettleRain));
            });
        Play(seconds: 1);

        Assert.Equal(
            [true, true],
            _table.AskAll(static _ => UISkillSlotManager.Instance!.Buttons[0].GameObject.IsActive)
        );
        Assert.Equal(
            [true, true],
            _table.AskAll(static _ => PlayerFacade.Instance!.EffectsHandler.HasEffect(Boosts.StrongTeaEffect))
        );
    }

    [Fact]
    public void AFellowsSkillsAreSeenAndStrikeOnlyInHisGame()
    {
        Play(seconds: 2);
        var (watcher, caster) = (_table.Seats[0], _table.Seats[1]);
        for (var number = 1; number <= watcher.Ask(static _ => Lessons.All.Skills.Count); number++)
        {
            caster.Do(_ =>
            {
                SkillCheats.Learn(number);
                var skills = PlayerFacade.Instance!.Skills;
                Assert.True(skills.Use(skills.Slots[0]));
            });
            Play(seconds: 1);

            var loose = _table.AskAll(static game =>
                game.Scenes.FindAll<Ability>().Select(static one => one.Name).ToHashSet()
            );
            Assert.NotEmpty(loose[1]);
            Assert.Equal(loose[1].Order(), loose[0].Order());
            Play(seconds: 6);
        }

        watcher.Do(static game =>
        {
            var fellow = game.Scenes.FindAll<PlayerFacade>().Single(static one => one.IsOfFellow);
            var cast = new SkillCast(fellow, new(0, 40, 3, 1, Effect: Aftermath.Scald(1)));
            Assert.False(cast.StrikeEnemies(GuardIn(game).Transform.Position, 1, power: 1));
        });
    }

    [Fact]
    public void AFellowsPackFillsAndEmptiesForAll()
    {
        const int Blow = 6;
        const int Blows = 50;

        Play(seconds: 1);
        _table
            .Seats[1]
            .Do(static game =>
            {
                var rock = game.Scenes.Find<MultiplayerRock>()!;
                rock.SetDigger(PlayerFacade.Instance!);
                for (var i = 0; i < Blows; i++)
                    rock.Hit(Blow);
            });
        Play(seconds: 3);
        Assert.Equal([Blow * Blows / 10, Blow * Blows / 10], _table.AskAll(OreOfSecond));

        _table.Seats[1].Do(static _ => PlayerFacade.Instance!.ClearBackpack());
        Play(seconds: 1);
        Assert.Equal([0, 0], _table.AskAll(OreOfSecond));

        static int OreOfSecond(Game game) =>
            PlayerFacade.All.Single(static player => player.Object!.InputAuthority.Number == 2).Backpack.Count;
    }

    /// <summary>As he would be alone, also if he comes back to the same hole.</summary>
    [Fact]
    public void WhoeverFallsOutOfThePlaceIsBroughtBack()
    {
        for (var fall = 0; fall < 2; fall++)
        {
            _table.Seats[1].Do(static _ => PlayerFacade.Instance!.Warp(new(80, -10, 0)));
            Play(seconds: 2);

            Assert.Equal(0, _table.Seats[1].Ask(static _ => PlayerFacade.Instance!.Transform.Position.Y), .3f);
        }
    }

    /// <summary>Elsewhere blows are for show: each one looked like a miss there.</summary>
    [Fact]
    public void AllSeeTheSameClerksWithTheirWeaponsStuck()
    {
        var stuck = _table.AskAll(static _ => new HashSet<uint>());
        for (var step = 0; step < 25 * MatchTable.TicksPerSecond; step++)
        {
            _table.Step();
            foreach (var (seat, seen) in _table.Seats.Zip(stuck))
                seat.Do(game =>
                    seen.UnionWith(
                        game.Scenes.FindAll<NetworkEnemy>()
                            .Where(static clerk => clerk.Need<LegacyHealth>().IsExposed)
                            .Select(static clerk => clerk.Object!.Id)
                    )
                );
        }

        Assert.Equal(stuck[0].Order(), stuck[1].Order());
    }

    /// <summary>It works in the game that leads, and the ore is one's own.</summary>
    [Fact]
    public void SkillsOfWhoeverDoesNotLeadScaldAndDig()
    {
        const int Blow = 1;

        Play(seconds: 2);
        var before = _table.Seats[0].Ask(HealthOfGuard);
        _table
            .Seats[1]
            .Do(static game =>
            {
                var cast = new SkillCast(PlayerFacade.Instance!, new(0, 40, 3, 1, Effect: Aftermath.Scald(1)));
                cast.StrikeEnemies(GuardIn(game).Transform.Position, 1, power: .01f);
                cast.StrikeRocks(game.Scenes.Find<MultiplayerRock>()!.Transform.Position + Vector3.UnitY, .5f);
            });
        Play(seconds: 5);

        Assert.InRange(_table.Seats[0].Ask(HealthOfGuard), 1, before - Blow - 1);
        Assert.Equal([0, 24], _table.AskAll(static _ => PlayerFacade.Instance!.Backpack.Count));
    }

    [Fact]
    public void ANightGoesOnWhereItWasWhenAllPlayersWereLost()
    {
        Play(seconds: 2);
        _table
            .Seats[0]
            .Do(static game =>
            {
                WavesController.Instance!.Waves[0].ForceComplete(canComplete: true);
                GuardIn(game).Health.Add(-100);
                Currencies.MatchCoins.Value = SharedTools.IronApron.Price;
                SharedTools.IronApron.BuyLevel();
                NexusManager.Instance!.Nexuses[0].Health.Add(-400);
                PlayerFacade.Instance!.Health.Kill();
            });
        var health = _table.Seats[0].Ask(HealthOfGuard);
        var till = _table.Seats[0].Ask(HealthOfTill);
        _table.Step();

        _table.LoseAll();

        Assert.Equal(health, _table.Seats[0].Ask(HealthOfGuard));
        Assert.Equal(till, _table.Seats[0].Ask(HealthOfTill));
        Assert.True(_table.Seats[0].Ask(static _ => PlayerFacade.Instance!.Tea.Cups) > 0);
        Assert.False(_table.Seats[0].Ask(static _ => PlayerFacade.Instance!.Health.IsDead));
        Assert.Equal(1, _table.Seats[0].Ask(static _ => WavesController.Instance!.Beaten));
        Play(seconds: 4);
        Assert.NotEmpty(_table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[2].SpawnedEnemies));
    }

    [Fact]
    public void WhoeverFallsInTheLastMomentOfTheLeaderHasFallenForTheNextOne()
    {
        Play(seconds: 2);
        _table
            .Seats[0]
            .Do(static game =>
            {
                GuardIn(game).Health.Kill();
                game.Step(MatchTable.StepSeconds);
                NetworkRunner.Current!.Shutdown();
            });
        Play(seconds: 1);

        Assert.Equal(Enemy.State.Dead, _table.Seats[1].Ask(static game => GuardIn(game).CurrentState));
    }

    [Fact]
    public void WhatTheLeaderBuysOrBeatsWhileAnotherTakesOverIsTheSameForAll()
    {
        Play(seconds: 2);
        _table.PassOnTheLead();
        _table
            .Seats[0]
            .Do(static game =>
            {
                Currencies.MatchCoins.Value = 1000;
                SharedTools.LampOil.BuyLevel();
                GuardIn(game).Health.Kill();
            });
        Play(seconds: 2);

        Assert.Equal([2, 2], _table.AskAll(static _ => SharedTools.LampOil.Level));
        Assert.Equal([true, true], _table.AskAll(static game => GuardIn(game).Collider.Enabled));
    }

    [Fact]
    public void AnEndThatTheLeaderSeesWhileAnotherTakesOverHoldsForAll()
    {
        Play(seconds: 1);
        _table.PassOnTheLead();
        _table.Seats[0].Do(static _ => NetworkMapGameFlow.Instance!.EndGame(new(TeamManager.NeutralTeam)));
        Play(seconds: 2);

        Assert.Equal([true, true], _table.AskAll(static _ => NetworkMapGameFlow.Instance!.IsOver));
    }

    [Fact]
    public void WhoeverHasMissedTheEndKnowsHowManyWavesWereBeaten()
    {
        Play(seconds: 1);
        _table.PassOnTheLead();
        _table
            .Seats[1]
            .Do(static game =>
            {
                WavesController.Instance!.Waves[0].Complete();
                game.Step(MatchTable.StepSeconds);
                NetworkMapGameFlow.Instance!.EndGame(new(TeamManager.NeutralTeam));
                game.Step(MatchTable.StepSeconds);
            });
        Play(seconds: 1);

        Assert.Equal([1, 1], _table.AskAll(static _ => WavesController.Instance!.Beaten));
    }

    [Fact]
    public void WhoeverComesAfterTheEndGoesToo()
    {
        Play(seconds: 1);
        _table.Seats[0].Do(static _ => NetworkMapGameFlow.Instance!.EndGame(new(TeamManager.NeutralTeam)));
        Play(seconds: 1);
        _table
            .Seats[0]
            .Do(static _ =>
                Couriers.OnFloor(0).Spawn(PlayerFacade.Instance!.Transform.Position, Quaternion.Identity, "")
            );
        Play(seconds: 1);

        Assert.Equal([0, 0], _table.AskAll(static game => game.Scenes.FindAll<Enemy>().Count));
    }

    [Fact]
    public void TheNextWavesAreNoLaterWhenGamesHaveStoodStill()
    {
        Play(seconds: 1);
        _table.StandStill(seconds: 5);
        Play(seconds: 4);
        Assert.NotEmpty(_table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[4].SpawnedEnemies));
    }

    [Fact]
    public void WhoeverRushesIsNotDoneForFellowsBeforeHisLastRush()
    {
        var id = _table
            .Seats[0]
            .Ask(static _ =>
            {
                var place = PlayerFacade.Instance!.Transform.Position + new Vector3(0, 0, 4);
                var courier = Couriers.OnFloor(0).Spawn(place, Quaternion.Identity, "");
                // The till's lamps would have him first.
                courier.Need<IHittable>().SetInvincibility(true);
                return courier.Need<NetworkObject>().Id;
            });
        bool IsDone(Game game) =>
            game.Scenes.FindAll<Enemy>().Find(one => one.Need<NetworkObject>().Id == id)?.Animator.State
            == CourierClips.StandUp.Name;

        for (var time = 0f; !_table.Seats[1].Ask(IsDone); time += MatchTable.StepSeconds)
        {
            Assert.True(time < 30);
            _table.Step();
        }
        Assert.True(_table.Seats[0].Ask(IsDone));
    }

    [Fact]
    public void WhoeverRunsSeesWhereItReallyComesDownThatIsThrownAtHim()
    {
        // The chemist guards the rocks there.
        var place = new Vector3(ClosingTimePlan.ChemistsStand.X + 5, 0, ClosingTimePlan.ChemistsStand.Y);
        _table.Seats[1].Do(_ => PlayerFacade.Instance!.Warp(place));
        static Vector3? FindMark(Game game) =>
            game.Scenes.FindAll<AttackField>().Find(static field => field.IsShown)?.Transform.Position;

        var marks = new Vector3?[2];
        for (var tick = 0; marks.Contains(null); tick++)
        {
            Assert.True(tick < 20 * MatchTable.TicksPerSecond);
            var way = tick / 15 % 2 * 2 - 1;
            _table.Seats[1].Do(_ => InputState.Current.MoveStick(Stick.Left, new(0, way)));
            _table.Step();
            for (var i = 0; i < marks.Length; i++)
                marks[i] ??= _table.Seats[i].Ask(FindMark);
        }
        Assert.InRange(Vector3.Distance(marks[0]!.Value, marks[1]!.Value), 0, .1f);
    }

    [Fact]
    public void AllReadTheLevelOverAClerkForAsLongAsHeLives()
    {
        var clerk = _table
            .Seats[0]
            .Ask(static _ => Nibs.OnFloor(4).Spawn(PlayerFacade.Instance!.Transform.Position, Quaternion.Identity, ""));
        Play(seconds: 2);
        Assert.Equal([1, 1], _table.AskAll(CountBadges));

        _table.Seats[0].Do(_ => clerk.Health.Kill());
        Play(seconds: 1);
        Assert.Equal([0, 0], _table.AskAll(CountBadges));

        static int CountBadges(Game game) =>
            game.Scenes.FindAll<LevelWorldSpaceUIElement>().Count(static badge => badge.LevelText.Text == "5");
    }

    [Fact]
    public void ABlowIsSeenAlsoByWhoeverHearsOfItOnlyWhenItHasBegun()
    {
        var id = _table
            .Seats[0]
            .Ask(static _ =>
            {
                var place = PlayerFacade.Instance!.Transform.Position - new Vector3(0, 0, 3);
                return Nibs.OnFloor(0).Spawn(place, Quaternion.Identity, "").Need<NetworkObject>().Id;
            });
        Enemy Find() => NetworkRunner.Current!.Find(id)!.Need<Enemy>();
        AwaitIn(0, () => Find().Animator.Is(EnemyParameters.Attacking), seconds: 10);
        for (var i = 0; i < MatchTable.TicksPerSecond / 4; i++)
            _table.Seats[0].Do(static game => game.Step(MatchTable.StepSeconds));
        Assert.True(_table.Seats[0].Ask(_ => Find().IsPlayingAttackAnimation));

        _table.StandStill(seconds: 1);
        AwaitIn(1, () => Find().IsPlayingAttackAnimation, seconds: .3f);

        void AwaitIn(int seat, Func<bool> hasCome, float seconds)
        {
            for (var time = 0f; !_table.Seats[seat].Ask(_ => hasCome()); time += MatchTable.StepSeconds)
            {
                Assert.True(time < seconds);
                _table.Step();
            }
        }
    }

    [Fact]
    public void FellowsHearTheWarningOfWhatGuardsDoBesideTheirBlowsAndKnowThatTheyFight()
    {
        var id = _table.Seats[0].Ask(CallChemist);
        Enemy Find() => NetworkRunner.Current!.Find(id)!.Need<Enemy>();
        Play(seconds: 1);
        var areWarned = new bool[2];
        for (var i = 0; i < 2; i++)
        {
            var seat = i;
            _table
                .Seats[seat]
                .Do(_ =>
                {
                    var enemy = Find();
                    enemy.Listener.OnNormalAttackAnimStarted += () =>
                        areWarned[seat] |= enemy.Animator.Is(EnemyParameters.Special);
                });
        }
        for (var time = 0; !areWarned[0]; time++)
        {
            Assert.True(time < 20);
            Play(seconds: 1);
        }

        Assert.True(areWarned[1]);
        Assert.Equal([true, true], _table.AskAll(_ => Find().IsFighting));
    }

    [Fact]
    public void WhatAGuardBreaksOffWhileTheServerIsSilentEndsInAllGames()
    {
        var id = _table.Seats[0].Ask(CallChemist);
        bool IsSpecial(Game _) => NetworkRunner.Current!.Find(id)!.Need<Enemy>().Animator.Is(EnemyParameters.Special);
        Play(seconds: 1);
        for (var step = 0; !_table.Seats[1].Ask(IsSpecial); step++)
        {
            Assert.True(step < 20 * MatchTable.TicksPerSecond);
            _table.Step();
        }

        _table.StallServer(seconds: 2);
        Play(seconds: 1);

        Assert.Equal([false, false], _table.AskAll(IsSpecial));
    }

    [Fact]
    public void AllSeeTheFlashInWhichSomebodyArrives()
    {
        Play(seconds: 2);

        Assert.Equal([true, true], _table.AskAll(static game => game.Scenes.FindByName("Match arrival") is not null));
    }

    [Fact]
    public void StaffRejoicesOverTheFallenInAllGames()
    {
        Play(seconds: 3);
        _table
            .Seats[0]
            .Do(static game => PlayerFacade.Instance!.Warp(GuardIn(game).Transform.Position + new Vector3(0, 0, 2)));
        Play(seconds: 3);
        _table.Seats[0].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        var haveSeen = new bool[2];
        for (var i = 0; i < 3 * MatchTable.TicksPerSecond; i++)
        {
            _table.Step();
            for (var seat = 0; seat < 2; seat++)
                haveSeen[seat] |= _table
                    .Seats[seat]
                    .Ask(static game => GuardIn(game).Animator.Is(EnemyParameters.Gloating));
        }

        Assert.Equal([true, true], haveSeen);
    }

    /// <summary>Its wave sends it on to the till again and again.</summary>
    [Fact]
    public void NobodyGlidesToTheTillWhileHeRejoices()
    {
        Play(seconds: 3);
        var clerk = _table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[0].SpawnedEnemies[0]);
        _table.Seats[0].Do(_ => PlayerFacade.Instance!.Warp(clerk.Transform.Position + new Vector3(0, 0, 2)));
        Play(seconds: 1);
        _table.Seats[0].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        Play(seconds: 1);

        var place = clerk.Transform.Position;
        Play(seconds: 1);
        Assert.InRange(Vector3.Distance(place, clerk.Transform.Position), 0, .5f);
        Assert.True(clerk.Animator.Is(EnemyParameters.Gloating));
    }

    [Fact]
    public void FellowsSeeWithWhatAndWhenSomebodyStrikesAndThatHeReels()
    {
        var post = _table
            .Seats[0]
            .Ask(static game =>
                game.Scenes.Active.Add(
                    new GameObject(
                        "Post",
                        at: PlayerFacade.Instance!.Transform.Position + new Vector3(0, 0, 1.2f),
                        layer: WorldLayers.Enemies
                    )
                    {
                        new SphereCollider { Radius = .5f },
                        new LegacyHealth { InitHealth = 100_000, ShowBar = false },
                    }
                )
            );
        Play(seconds: 2);
        Assert.Equal((ToolType.Weapon, true), SeenByFellow());

        _table.Seats[0].Do(_ => post.Destroy());
        Play(seconds: 2);
        Assert.Equal((ToolType.Pickaxe, false), SeenByFellow());

        _table.Seats[0].Do(static _ => PlayerFacade.Instance!.Need<PlayerStunEffect>().Stun(1.5f));
        Play(seconds: 1);
        Assert.True(IsReeling());
        Play(seconds: 2);
        Assert.False(IsReeling());

        static PlayerFacade FindFellow() => PlayerFacade.All.First(static one => !one.HasInputAuthority);
        bool IsReeling() => _table.Seats[1].Ask(static _ => FindFellow().GetInChildren<Animator>()!.State == "Stunned");
        (ToolType, bool) SeenByFellow() =>
            _table
                .Seats[1]
                .Ask(static _ => (FindFellow().Inventory.HandSwitch.CurrentToolType, FindFellow().IsAttacking));
    }

    [Fact]
    public void WhatSkillsLeaveBehindWorksAlsoForWhoeverDoesNotLead()
    {
        Play(seconds: 2);
        var guard = _table.Seats[0].Ask(GuardIn);
        var (damage, speed) = (guard.Damage, guard.Agent.Speed);
        var id = guard.Need<NetworkObject>().Id;

        _table
            .Seats[1]
            .Do(game =>
            {
                var seen = game.Scenes.FindAll<NetworkEnemy>().Single(enemy => enemy.Object!.Id == id);
                seen.Need<LegacyHealth>().AddEffect(Aftermath.RingingEars(3));
                seen.Need<LegacyHealth>().AddEffect(Aftermath.WobblyKnees(3));
            });
        Play(seconds: 1);

        Assert.True(guard.Damage < damage && guard.Agent.Speed < speed);
    }

    [Fact]
    public void WhoeverIsHealedByAFellowIsWellInAllGames()
    {
        _table.Seats[0].Do(static _ => PlayerFacade.Instance!.Health.Add(-50));
        Play(seconds: 1);
        _table.Seats[1].Do(static _ => PlayerFacade.All.Single(static one => !one.IsLocal).Health.HealFully());
        Play(seconds: 1);

        Assert.All(
            _table.AskAll(static _ => PlayerFacade.All.All(static one => one.Health.IsFull)),
            static areWell => Assert.True(areWell)
        );
    }

    [Fact]
    public void SignsOfWhatWorkedInALostGameLeaveTheBars()
    {
        Play(seconds: 2);
        var id = _table.Seats[0].Ask(static game => GuardIn(game).Need<NetworkObject>().Id);
        _table.Seats[0].Do(_ => Weaken(id));
        Play(seconds: 1);
        Assert.True(_table.Seats[1].Ask(_ => HasSign(id)));

        _table.Lose(seat: 0);
        Play(seconds: 4);
        Assert.DoesNotContain(true, _table.AskAll(_ => HasSign(id)));

        _table.Seats[0].Do(_ => Weaken(id));
        Play(seconds: 1);
        Assert.DoesNotContain(false, _table.AskAll(_ => HasSign(id)));
    }

    [Fact]
    public void ASignLastsAsLongAsItsEffectAlsoIfTheServerIsSilentAtItsEnd()
    {
        Play(seconds: 2);
        var id = _table.Seats[0].Ask(static game => GuardIn(game).Need<NetworkObject>().Id);

        // It works for two seconds and a half.
        _table.Seats[0].Do(_ => Weaken(id));
        Play(seconds: 2);
        Assert.Equal([true, true], _table.AskAll(_ => HasSign(id)));

        for (var i = 0; i < MatchTable.TicksPerSecond && _table.Seats[0].Ask(_ => HasSign(id)); i++)
            _table.Step();
        _table.Seats[0].Do(_ => Weaken(id));
        Play(seconds: 1);
        Assert.Equal([true, true], _table.AskAll(_ => HasSign(id)));

        // After a second of silence the first game no longer speaks for the guard.
        _table.StallServer(seconds: 2);
        Play(seconds: 1);
        Assert.Equal([false, false], _table.AskAll(_ => HasSign(id)));
    }

    [Fact]
    public void WhoeverComesBackAfterHisEnemiesHaveLeftIsAtPeaceInAllGames()
    {
        Play(seconds: 2);
        var post = _table.Seats[0].Ask(static game => GuardIn(game).Transform.Position);
        _table.Seats[1].Do(_ => PlayerFacade.Instance!.Warp(post + Vector3.UnitX * 3));
        Play(seconds: 2);
        Assert.True(_table.Seats[0].Ask(IsFellowFighting));

        _table.Seats[0].Do(static game => PlayerFacade.Instance!.Later(.6f, () => SendAway(game)));
        _table.Lose(seat: 1);
        Play(seconds: 1);

        Assert.False(_table.Seats[0].Ask(IsFellowFighting));

        static void SendAway(Game game)
        {
            foreach (var enemy in game.Scenes.FindAll<Enemy>())
                enemy.Agent.Warp(new(0, 0, -12));
        }

        static bool IsFellowFighting(Game game) => PlayerFacade.All.Single(static one => !one.IsLocal).IsInCombat;
    }

    [Fact]
    public void WhoeverComesBackSeesHimselfAtOnce()
    {
        Play(seconds: 5);
        _table.Lose(seat: 1);
        Play(seconds: 1);
        Assert.NotEqual(
            MatchViews.OverviewName,
            _table.Seats[1].Ask(static _ => CameraRig.Main!.Live!.GameObject.Name)
        );
        // Nobody speaks to him as long as he has something to read.
        Assert.False(_table.Seats[1].Ask(static _ => OpeningBanner.IsInHand));
    }

    [Fact]
    public void TheBossIsShownWhenHeComesAlsoToGamesThatHaveStoodStill()
    {
        Play(seconds: 1);
        _table.StandStill(seconds: 5);
        for (var i = 0; i < 30 * MatchTable.TicksPerSecond && !HasBossCome(); i++)
            _table.Step();
        Play(seconds: 1);
        Assert.Equal([true, true], _table.AskAll(static _ => NetworkBossIntroController.Instance!.HasStarted));
    }

    [Fact]
    public void ThePictureStaysWithTheBossAsHeComesIn()
    {
        for (var i = 0; i < 40 * MatchTable.TicksPerSecond && !HasBossCome(); i++)
            _table.Step();
        Play(seconds: 1);

        Assert.All(_table.AskAll(AngleToBoss), static degrees => Assert.InRange(degrees, 0, 10));

        static float AngleToBoss(Game game)
        {
            var eye = Camera.Main!.Transform;
            var way = (game.Scenes.Find<Boss>()!.Transform.Position - eye.Position).Flat().Normalized();
            return float.RadiansToDegrees(MathF.Acos(Vector3.Dot(way, eye.Forward.Flat().Normalized())));
        }
    }

    [Fact]
    public void WhoeverTradesWhenTheBossComesInGoesOnAfterwards()
    {
        Play(seconds: 1);
        var stall = new Vector3(ClosingTimePlan.Counter.X, 0, ClosingTimePlan.Counter.Y);
        _table.Seats[0].Do(_ => PlayerFacade.Instance!.Warp(stall));
        Play(seconds: 3);
        Assert.True(_table.Seats[0].Ask(static _ => ScreenStates.MatchTools.IsActive));

        for (var i = 0; i < 40 * MatchTable.TicksPerSecond && !HasBossCome(); i++)
            _table.Step();
        Assert.False(_table.Seats[0].Ask(static _ => ScreenStates.MatchTools.IsActive));
        Play(seconds: 7);
        Assert.True(_table.Seats[0].Ask(static _ => ScreenStates.MatchTools.IsActive));
    }

    [Fact]
    public void EverybodySeesTheBossGoBeforeTheChestComes()
    {
        for (var i = 0; i < 40 * MatchTable.TicksPerSecond && !HasBossCome(); i++)
            _table.Step();
        Play(seconds: 6);
        _table.Seats[0].Do(static game => PlayerFacade.Instance!.Warp(BossIn(game) + Vector3.UnitX * 20));
        _table.Seats[1].Do(static game => PlayerFacade.Instance!.Warp(BossIn(game) + Vector3.UnitX * 2));
        Play(seconds: 1);
        _table.Seats[0].Do(static _ => WavesController.Instance!.Waves[^1].SpawnedEnemies[0].Health.Kill());

        Play(seconds: 2);
        Assert.InRange(_table.Seats[1].Ask(WayToBoss), 0, 4);
        Assert.Equal([false, false], _table.AskAll(static game => game.Scenes.Find<ChestFromAbove>().Exists()));
        Play(seconds: 2);
        Assert.InRange(_table.Seats[1].Ask(WayToBoss), 5, 50);

        static Vector3 BossIn(Game game) => game.Scenes.Find<Boss>()!.Transform.Position;

        static float WayToBoss(Game game) =>
            Vectors.FlatDistance(BossIn(game), PlayerFacade.Instance!.Transform.Position);
    }

    [Fact]
    public void WhoeverLiesFaintedAtTheEndCheersWithTheOthersOnceHeIsUp()
    {
        Play(seconds: 2);
        _table.Seats[1].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        Play(seconds: 1);
        _table.Seats[0].Do(static _ => NetworkMapGameFlow.Instance!.EndGame(new(0)));
        Play(seconds: 5);

        Assert.All(
            _table.AskAll(static game => game.Scenes.FindAll<PlayerFacade>()).SelectMany(static ofGame => ofGame),
            static one =>
            {
                Assert.InRange(one.Transform.Forward.Z, -1.01f, -.9f);
                Assert.Equal(PlayerAnimatorHashes.Cheer, one.GetInChildren<Animator>()!.State);
            }
        );
    }

    [Fact]
    public void WhoeverLiesFaintedKeepsHisScreenWhenAFellowGetsUp()
    {
        Play(seconds: 2);
        _table.Seats[1].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        Play(seconds: 2);
        _table.Seats[0].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        for (var i = 0; i < 20 && _table.Seats[1].Ask(static _ => PlayerFacade.Instance!.Health.IsDead); i++)
            Play(seconds: 1);

        Assert.True(_table.Seats[0].Ask(static _ => PlayerFacade.Instance!.Health.IsDead));
        Assert.True(_table.Seats[0].Ask(static _ => ScreenStates.Death.IsActive));
    }

    [Fact]
    public void OnlyOneBossComesWhenTheServerHasLostTime()
    {
        Play(seconds: 1);
        _table.StallServer(seconds: 3);
        Play(seconds: 32);
        Assert.Single(_table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[^1].SpawnedEnemies));
    }

    [Fact]
    public void ClerksWhoArriveWhileTheServerIsSilentGetOnTheirFeet()
    {
        Play(seconds: 3);
        _table.StallServer(seconds: 2);
        var clerks = _table.AskAll(static game => game.Scenes.FindAll<Enemy>());
        Play(seconds: 3);

        Assert.All(clerks, static ofGame => Assert.DoesNotContain(ofGame, static clerk => !clerk.IsSpawned));
    }

    [Fact]
    public void WhatAFellowBuysWhileTheServerIsSilentIsBoughtForAll()
    {
        Play(seconds: 1);
        _table.StallServer(seconds: 2);
        _table
            .Seats[1]
            .Do(static _ =>
            {
                Currencies.MatchCoins.Value = 1000;
                SharedTools.LampOil.BuyLevel();
            });
        _table.StallServer(seconds: 1);
        Play(seconds: 2);

        Assert.Equal([2, 2], _table.AskAll(static _ => SharedTools.LampOil.Level));
    }

    [Fact]
    public void WhoeverComesBackWhenTheBossIsThereFindsTheGateOpenAndGuardsKnowTheirPosts()
    {
        Play(seconds: 27);
        var post = _table.Seats[0].Ask(static game => GuardIn(game).SpawnPosition);
        _table
            .Seats[0]
            .Do(static game =>
            {
                var guard = GuardIn(game);
                guard.Agent.Warp(guard.Transform.Position + new Vector3(0, 0, 5));
                NexusManager.Instance!.Nexuses[0].Health.Add(-600);
            });
        Play(seconds: 1);
        var called = _table.Seats[0].Ask(CalledNumbers);

        _table.LoseAll();
        Play(seconds: 1);

        Assert.Equal(called, _table.Seats[0].Ask(CalledNumbers));
        Assert.True(_table.Seats[0].Ask(static game => game.Scenes.Find<Besieged>()!.Battered.Active));
        Assert.False(_table.Seats[0].Ask(static game => game.Scenes.Find<BurstingDoors>()!.Bar.Active));
        Assert.True(_table.Seats[0].Ask(static game => game.Scenes.Find<BurstingDoors>()!.Light.Active));
        Assert.InRange(Vector3.Distance(post, _table.Seats[0].Ask(static game => GuardIn(game).SpawnPosition)), 0, .5f);
    }

    private void Play(int seconds)
    {
        for (var i = 0; i < seconds * MatchTable.TicksPerSecond; i++)
            _table.Step();
    }

    private bool HasBossCome() =>
        _table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[^1].SpawnedEnemies.Count > 0);

    private static List<(Model?, Model?)> CalledNumbers(Game game) =>
        [.. game.Scenes.FindAll<QueueSign>().Select(static sign => (sign.Tens.Model, sign.Ones.Model))];

    private static void Weaken(uint id) =>
        NetworkRunner.Current!.Find(id)!.Need<LegacyHealth>().AddEffect(Aftermath.WobblyKnees(3));

    private static bool HasSign(uint id) =>
        NetworkRunner
            .Current!.Find(id)!
            .Need<IHealthPresenter>()
            .GetBar()!
            .EffectManager!.EffectIcons[0]
            .GameObject.Active;

    private static int HealthOfGuard(Game game) => GuardIn(game).Health.CurrentValue;

    private static string HealthOfTill(Game game) =>
        NexusManager.Instance!.Nexuses[0].Need<LegacyHealth>().DisplayValue;

    private static Enemy GuardIn(Game game) =>
        game.Scenes.FindAll<Enemy>().Find(static enemy => enemy.Get<NetworkEnemyDetectorOverride>() is not null)!;

    /// <returns>Its id.</returns>
    private static uint CallChemist(Game game)
    {
        var place = PlayerFacade.Instance!.Transform.Position - new Vector3(0, 0, 5);
        return NightChemists.OnFloor(0).Spawn(place, Quaternion.Identity, "").Need<NetworkObject>().Id;
    }

    /// <param name="act">What the one does who doesn't lead the match.</param>
    private void PlayUntilOver(Action<Game> act)
    {
        const int Longest = 120 * MatchTable.TicksPerSecond;

        for (var i = 0; i < Longest && !_table.AskAll(IsOver).TrueForAll(static isOver => isOver); i++)
        {
            if (i % 10 == 0)
                _table.Seats[1].Do(act);
            _table.Step();
        }
        Assert.Equal([true, true], _table.AskAll(IsOver));
    }

    private static bool IsOver(Game game) => NetworkMapGameFlow.Instance is { IsOver: true };

    /// <summary>A night of one minute.</summary>
    private static void Hurry(Game game)
    {
        var waves = WavesController.Instance!.Waves;
        for (var i = 0; i < waves.Count; i++)
            waves[i].SpawnDelay = 1 + i * 2;
        NetworkBossIntroController.Instance!.DelayStart(waves[^1].SpawnDelay);
    }
}
