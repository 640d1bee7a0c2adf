/*
 * Plays two games tick by tick and checks that what happens in one of them arrives in the other as
 * it should. Seat 0 leads the match at first, so clerks are spawned there, while seat 1 stands for
 * the fellow who only hears of things. A test acts inside a seat with Do, lets time pass with Play
 * so that the news can cross, and then asks one seat or both. Where the moment isn't known
 * beforehand, it steps in a loop with an upper bound. Objects belong to the game they were taken
 * from, so across games enemies are matched by their network ids.
 */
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
using Torvik.Hero.Reactions;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.Skills;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests what two players do, and what each of them sees of it.</summary>
public sealed class ClosingTimeTests : ClosingTimeOfTwo
{
    [Fact]
    public void APlayerWhoBeatsAllWavesHasWonForBoth()
    {
        // The blows come from the second game, so winning also shows that the blows of a player
        // who doesn't lead count. They are repeated because later waves bring clerks whom the
        // first blow couldn't meet.
        PlayUntilOver(static _ =>
        {
            foreach (var one in Game.Current.Scenes.FindAll<NetworkEnemy>())
                one.Need<LegacyHealth>().OnHit(new HitInfo { Amount = 100_000 });
        });

        Assert.Equal([true, true], Table.AskAll(static _ => NetworkMatchInfo.Instance!.IsWin));
        Assert.All(
            Table.AskAll(static _ => WavesController.Instance!.Beaten),
            static beaten => Assert.InRange(beaten, 8, 13)
        );
    }

    [Fact]
    public void TheTillFallsForBoth()
    {
        PlayUntilOver(static _ =>
            NexusManager.Instance!.Nexuses[0].Need<LegacyHealth>().OnHit(new HitInfo { Amount = 10_000 })
        );

        // A match that is still going on might not be won either, but PlayUntilOver has already
        // made sure that both games have seen the end.
        Assert.Equal([false, false], Table.AskAll(static _ => NetworkMatchInfo.Instance!.IsWin));
    }

    [Fact]
    public void APlayerWhoBuysTwiceInAHurryHasBoughtTwoLevelsForAll()
    {
        Table
            .Seats[1]
            .Do(static _ =>
            {
                // Both purchases are made in one go with no tick between them, so the second can't
                // wait for the leader to confirm the first. From level 1, two purchases make 3.
                Currencies.MatchCoins.Value = 1000;
                SharedTools.LampOil.BuyLevel();
                SharedTools.LampOil.BuyLevel();
            });
        Play(seconds: 1);

        Assert.Equal([3, 3], Table.AskAll(static _ => SharedTools.LampOil.Level));
    }

    [Fact]
    public void EverybodyHasHisSkillsAndBoostsAtHand()
    {
        foreach (var seat in Table.Seats)
            seat.Do(static _ =>
            {
                // Each seat pays from its own purse, which holds exactly the price of one boost.
                Currencies.Gems.Value = Boosts.StrongTea.Price.Value;
                Assert.True(Boosts.StrongTea.TryBuyForCurrency());
                Assert.True(PlayerFacade.Instance!.Skills.Upgrade(Lessons.KettleRain));
            });
        Play(seconds: 1);

        Assert.Equal(
            [true, true],
            Table.AskAll(static _ => UISkillSlotManager.Instance!.Buttons[0].GameObject.IsActive)
        );
        Assert.Equal(
            [true, true],
            Table.AskAll(static _ => PlayerFacade.Instance!.EffectsHandler.HasEffect(Boosts.StrongTeaEffect))
        );
    }

    [Fact]
    public void AFellowsSkillsAreSeenAndStrikeOnlyInHisGame()
    {
        Play(seconds: 2);
        var (watcher, caster) = (Table.Seats[0], Table.Seats[1]);
        // Skills are learned by number, counted from 1, which is why the loop includes the count
        // itself.
        for (var number = 1; number <= watcher.Ask(static _ => Lessons.All.Skills.Count); number++)
        {
            caster.Do(_ =>
            {
                SkillCheats.Learn(number);
                var skills = PlayerFacade.Instance!.Skills;
                Assert.True(skills.Use(skills.Slots[0]));
            });
            Play(seconds: 1);

            // Only the names are compared, as sets. A skill that leaves several pieces of one name
            // counts once, so the games may differ in how many they show but not in what they
            // show.
            var loose = Table.AskAll(static game =>
                game.Scenes.FindAll<Ability>().Select(static one => one.Name).ToHashSet()
            );
            // Two empty sets would be equal, so the caster's game must show something before the
            // comparison means anything.
            Assert.NotEmpty(loose[1]);
            Assert.Equal(loose[1].Order(), loose[0].Order());
            // Gives the pieces of this skill time to go, so that they aren't taken for pieces of
            // the next one.
            Play(seconds: 6);
        }

        watcher.Do(static game =>
        {
            var fellow = game.Scenes.FindAll<PlayerFacade>().Single(static one => one.IsOfFellow);
            var cast = new SkillCast(fellow, new(0, 40, 3, 1, Effect: Aftermath.Scald(1)));
            // The blow is aimed at the guard's own place, so it can't miss for want of a target.
            // It must still report no hit, because here the one who casts is a fellow.
            Assert.False(cast.StrikeEnemies(GuardIn(game).Transform.Position, 1, power: 1));
        });
    }

    [Fact]
    public void AFellowsPackFillsAndEmptiesForAll()
    {
        const int Blow = 6;
        const int Blows = 50;

        Play(seconds: 1);
        Table
            .Seats[1]
            .Do(static game =>
            {
                var rock = game.Scenes.Find<MultiplayerRock>()!;
                // The rock has to know its digger before the first blow, since the ore is expected
                // in that player's pack.
                rock.SetDigger(PlayerFacade.Instance!.GameObject);
                for (var i = 0; i < Blows; i++)
                    rock.Hit(Blow);
            });
        Play(seconds: 3);
        // Ten points of blows give one piece of ore: 6 * 50 = 300, so both games must count 30.
        Assert.Equal([Blow * Blows / 10, Blow * Blows / 10], Table.AskAll(OreOfSecond));

        Table.Seats[1].Do(static _ => PlayerFacade.Instance!.ClearBackpack());
        Play(seconds: 1);
        Assert.Equal([0, 0], Table.AskAll(OreOfSecond));

        // Asks for the player by his number, because PlayerFacade.Instance is a different player
        // in each game.
        static int OreOfSecond(Game game) =>
            PlayerFacade.All.Single(static player => player.Object!.InputAuthority.Number == 2).Backpack.Count;
    }

    /// <summary>He is brought back as in a game alone, even if he falls into the same hole again.</summary>
    [Fact]
    public void APlayerWhoFallsOutOfThePlaceIsBroughtBack()
    {
        for (var fall = 0; fall < 2; fall++)
        {
            Table.Seats[1].Do(static _ => PlayerFacade.Instance!.Warp(new(80, -10, 0)));
            Play(seconds: 2);

            // The height alone tells that he is back: he was put at -10 and must stand within 0.3
            // of the floor at 0.
            Assert.Equal(0, Table.Seats[1].Ask(static _ => PlayerFacade.Instance!.Transform.Position.Y), .3f);
        }
    }

    /// <summary>In the other game blows are only for show, and each of them used to look like a miss.</summary>
    [Fact]
    public void AllSeeTheSameClerksWithTheirWeaponsStuck()
    {
        // One set for each seat gathers ids over the whole run. The games may show the same clerk
        // stuck at different ticks, so comparing them tick by tick would fail where nothing is
        // wrong.
        var stuck = Table.AskAll(static _ => new HashSet<uint>());
        for (var step = 0; step < 25 * MatchTable.TicksPerSecond; step++)
        {
            Table.Step();
            foreach (var (seat, seen) in Table.Seats.Zip(stuck))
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

    /// <summary>The skill strikes in the game that leads, but the ore belongs to the player who used it.</summary>
    [Fact]
    public void SkillsOfAPlayerWhoDoesNotLeadScaldAndDig()
    {
        const int Blow = 1;

        Play(seconds: 2);
        var before = Table.Seats[0].Ask(HealthOfGuard);
        Table
            .Seats[1]
            .Do(static game =>
            {
                var cast = new SkillCast(PlayerFacade.Instance!, new(0, 40, 3, 1, Effect: Aftermath.Scald(1)));
                cast.StrikeEnemies(GuardIn(game).Transform.Position, 1, power: .01f);
                cast.StrikeRocks(game.Scenes.Find<MultiplayerRock>()!.Transform.Position + Vector3.UnitY, .5f);
            });
        Play(seconds: 5);

        // The guard must lose at least two points, one by the blow and one or more by the scald.
        // From 100 he may end anywhere from 1 to 98; the lower end makes sure that he is still
        // alive.
        Assert.InRange(Table.Seats[0].Ask(HealthOfGuard), 1, before - Blow - 1);
        // The leader's pack stays empty although the blow is worked out in his game.
        Assert.Equal([0, 24], Table.AskAll(static _ => PlayerFacade.Instance!.Backpack.Count));
    }

    [Fact]
    public void AClerkWhoRushesIsNotDoneForFellowsBeforeHisLastRush()
    {
        var id = Table
            .Seats[0]
            .Ask(static _ =>
            {
                var place = PlayerFacade.Instance!.Transform.Position + new Vector3(0, 0, 4);
                var courier = Couriers.OnFloor(0).Spawn(place, Quaternion.Identity, "");
                // Otherwise the till's lamps would beat him first.
                courier.Need<IHittable>().SetInvincibility(true);
                return courier.Need<NetworkObject>().Id;
            });
        // While a game doesn't know the courier, Find gives null, the state is null too, and the
        // answer is no. The loop below then simply goes on waiting.
        bool IsDone(Game game) =>
            game.Scenes.FindAll<Enemy>().Find(one => one.Need<NetworkObject>().Id == id)?.Animator.State
            == CourierClips.StandUp.Name;

        for (var time = 0f; !Table.Seats[1].Ask(IsDone); time += MatchTable.StepSeconds)
        {
            Assert.True(time < 30);
            Table.Step();
        }
        // Asked in the very tick in which the second game first shows him getting up. If that game
        // were ahead of the leader's, this would fail.
        Assert.True(Table.Seats[0].Ask(IsDone));
    }

    [Fact]
    public void APlayerWhoRunsSeesWhereThrownThingsReallyComeDown()
    {
        // A chemist guards the rocks there.
        var place = new Vector3(ClosingTimePlan.ChemistsStand.X + 5, 0, ClosingTimePlan.ChemistsStand.Y);
        Table.Seats[1].Do(_ => PlayerFacade.Instance!.Warp(place));
        static Vector3? FindMark(Game game) =>
            game.Scenes.FindAll<AttackField>().Find(static field => field.IsShown)?.Transform.Position;

        var marks = new Vector3?[2];
        // Runs until both games have shown a mark, for at most 20 seconds.
        for (var tick = 0; marks.Contains(null); tick++)
        {
            Assert.True(tick < 20 * MatchTable.TicksPerSecond);
            // Turns the player round every 15 ticks: ticks 0 to 14 give -1, ticks 15 to 29 give 1,
            // and so on. He keeps running but stays near the chemist.
            var way = tick / 15 % 2 * 2 - 1;
            Table.Seats[1].Do(_ => InputState.Current.MoveStick(Stick.Left, new(0, way)));
            Table.Step();
            // Keeps the first mark of each game and leaves it alone afterwards. The games may show
            // it at different ticks, and a later throw must not replace it.
            for (var i = 0; i < marks.Length; i++)
                marks[i] ??= Table.Seats[i].Ask(FindMark);
        }
        Assert.InRange(Vector3.Distance(marks[0]!.Value, marks[1]!.Value), 0, .1f);
    }

    [Fact]
    public void AllReadTheLevelOverAClerkForAsLongAsHeLives()
    {
        var clerk = Table
            .Seats[0]
            .Ask(static _ => Nibs.OnFloor(4).Spawn(PlayerFacade.Instance!.Transform.Position, Quaternion.Identity, ""));
        Play(seconds: 2);
        // Floors count from 0 and badges from 1, so the clerk of floor 4 carries a 5.
        Assert.Equal([1, 1], Table.AskAll(CountBadges));

        Table.Seats[0].Do(_ => clerk.Health.Kill());
        Play(seconds: 1);
        Assert.Equal([0, 0], Table.AskAll(CountBadges));

        static int CountBadges(Game game) =>
            game.Scenes.FindAll<LevelWorldSpaceUIElement>().Count(static badge => badge.LevelText.Text == "5");
    }

    [Fact]
    public void AllSeeAClerkReelNoMatterWhoHasStruckIt()
    {
        var id = Table
            .Seats[0]
            .Ask(static _ =>
            {
                var kind = Nibs.OnFloor(0);
                // With so much health he outlives the test, so he can't stop reeling by dying.
                kind.Health = 100_000;
                var place = PlayerFacade.Instance!.Transform.Position;
                return kind.Spawn(place, Quaternion.Identity, "").Need<NetworkObject>().Id;
            });
        Enemy Find() => NetworkRunner.Current!.Find(id)!.Need<Enemy>();
        Play(seconds: 2);

        // The stun of 1.6 seconds lies between the two looks: after one second he must still reel,
        // after two he must be well again.
        Table.Seats[1].Do(_ => Find().GameObject.Hit(new HitInfo { Amount = 1, Stun = 1.6f }));
        Play(seconds: 1);
        Assert.Equal([true, true], Table.AskAll(_ => Find().IsStunned));
        Play(seconds: 1);
        Assert.Equal([false, false], Table.AskAll(_ => Find().IsStunned));
    }

    [Fact]
    public void ABlowIsSeenAlsoInAGameThatHearsOfItOnlyWhenItHasBegun()
    {
        var id = Table
            .Seats[0]
            .Ask(static _ =>
            {
                var place = PlayerFacade.Instance!.Transform.Position - new Vector3(0, 0, 3);
                var kind = Nibs.OnFloor(0);
                kind.Health = 100_000;
                return kind.Spawn(place, Quaternion.Identity, "").Need<NetworkObject>().Id;
            });
        Enemy Find() => NetworkRunner.Current!.Find(id)!.Need<Enemy>();
        // During the first attack the other game may still show how he arrives.
        Play(seconds: 1);
        // Lets the second game show one whole attack first, from beginning to end. Then the test
        // waits for the leader's game to start another, which is the one that counts.
        AwaitIn(1, () => Find().IsPlayingAttackAnimation, seconds: 10);
        AwaitIn(1, () => !Find().IsPlayingAttackAnimation, seconds: 5);
        AwaitIn(0, () => Find().Animator.Is(EnemyParameters.Attacking), seconds: 10);
        // Steps the leader's game alone, so the blow is under way there while the second game has
        // not moved on and can't have shown it yet.
        for (var i = 0; !Table.Seats[0].Ask(_ => Find().IsPlayingAttackAnimation); i++)
        {
            Assert.True(i < MatchTable.TicksPerSecond);
            Table.Seats[0].Do(static game => game.Step(MatchTable.StepSeconds));
        }

        Table.StandStill(seconds: 1);
        // The time is short on purpose: the second game has to join the blow that is already
        // running, and waiting longer might let it pass with the next one.
        AwaitIn(1, () => Find().IsPlayingAttackAnimation, seconds: .3f);

        // Asks before it steps, so something that has already come costs no tick. The time counted
        // is that of the games, not of the clock on the wall.
        void AwaitIn(int seat, Func<bool> hasCome, float seconds)
        {
            for (var time = 0f; !Table.Seats[seat].Ask(_ => hasCome()); time += MatchTable.StepSeconds)
            {
                Assert.True(time < seconds);
                Table.Step();
            }
        }
    }

    [Fact]
    public void FellowsHearTheWarningOfWhatGuardsDoBesideTheirBlowsAndKnowThatTheyFight()
    {
        var id = Table.Seats[0].Ask(CallChemist);
        Enemy Find() => NetworkRunner.Current!.Find(id)!.Need<Enemy>();
        Play(seconds: 1);
        var areWarned = new bool[2];
        for (var i = 0; i < 2; i++)
        {
            // The handler runs long after the loop, when a captured i would be 2 and point past
            // the end of the array. Each round therefore keeps a copy of its own.
            var seat = i;
            Table
                .Seats[seat]
                .Do(_ =>
                {
                    var enemy = Find();
                    // The event comes with normal attacks too, so only a start during the special
                    // move counts. Once set, the mark stays, whatever attacks follow.
                    enemy.Listener.OnNormalAttackAnimStarted += () =>
                        areWarned[seat] |= enemy.Animator.Is(EnemyParameters.Special);
                });
        }
        // Waits for the leader's game only. The other one is then checked without further delay,
        // so it must have been warned by the end of the same second.
        for (var time = 0; !areWarned[0]; time++)
        {
            Assert.True(time < 20);
            Play(seconds: 1);
        }

        Assert.True(areWarned[1]);
        Assert.Equal([true, true], Table.AskAll(_ => Find().IsFighting));
    }

    [Fact]
    public void AllSeeTheFlashInWhichSomebodyArrives()
    {
        Play(seconds: 2);

        Assert.Equal([true, true], Table.AskAll(static game => game.Scenes.FindByName("Match arrival") is not null));
    }

    [Fact]
    public void StaffRejoicesOverTheFallenInAllGames()
    {
        Play(seconds: 3);
        Table
            .Seats[0]
            .Do(static game => PlayerFacade.Instance!.Warp(GuardIn(game).Transform.Position + new Vector3(0, 0, 2)));
        Play(seconds: 3);
        Table.Seats[0].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        var haveSeen = new bool[2];
        for (var i = 0; i < 3 * MatchTable.TicksPerSecond; i++)
        {
            Table.Step();
            // Looks at every tick and remembers, since the gesture may be over in one game before
            // it shows in the other.
            for (var seat = 0; seat < 2; seat++)
                haveSeen[seat] |= Table
                    .Seats[seat]
                    .Ask(static game => GuardIn(game).Animator.Is(EnemyParameters.Gloating));
        }

        Assert.Equal([true, true], haveSeen);
    }

    /// <summary>The wave sends its clerks on to the till again and again.</summary>
    [Fact]
    public void NobodyGlidesToTheTillWhileHeRejoices()
    {
        // Wave 0 has a delay of one second, so its clerks are there by now. Without any, MaxBy
        // would give null and the test would break off below.
        Play(seconds: 3);
        // A clerk who sees the till by then goes on to it, so the test takes the one who is farthest away.
        var clerk = Table
            .Seats[0]
            .Ask(static _ =>
                WavesController
                    .Instance!.Waves[0]
                    .SpawnedEnemies.MaxBy(static one =>
                        Vectors.FlatDistance(
                            one.Transform.Position,
                            NexusManager.Instance!.Nexuses[0].Transform.Position
                        )
                    )!
            );
        Table.Seats[0].Do(_ => PlayerFacade.Instance!.Warp(clerk.Transform.Position + new Vector3(0, 0, 2)));
        Play(seconds: 1);
        Table.Seats[0].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        Play(seconds: 1);

        var place = clerk.Transform.Position;
        Play(seconds: 1);
        Assert.InRange(Vector3.Distance(place, clerk.Transform.Position), 0, .5f);
        // A clerk could also stand still for another reason, so he must still be rejoicing when
        // the distance is taken.
        Assert.True(clerk.Animator.Is(EnemyParameters.Gloating));
    }

    [Fact]
    public void FellowsSeeWithWhatAndWhenSomebodyStrikesAndThatHeReels()
    {
        // The target stands only in the first game. What the second game shows of the weapon and
        // the blows must therefore come from the fellow himself and not from a target it sees too.
        var post = Table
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

        Table.Seats[0].Do(_ => post.Destroy());
        Play(seconds: 2);
        Assert.Equal((ToolType.Pickaxe, false), SeenByFellow());

        // The stun lasts 1.5 seconds, so it shows after one second and is over after three.
        Table.Seats[0].Do(static _ => PlayerFacade.Instance!.Need<PlayerStunEffect>().Stun(1.5f));
        Play(seconds: 1);
        Assert.True(IsReeling());
        Play(seconds: 2);
        Assert.False(IsReeling());

        static PlayerFacade FindFellow() => PlayerFacade.All.First(static one => !one.HasInputAuthority);
        bool IsReeling() => Table.Seats[1].Ask(static _ => FindFellow().GetInChildren<Animator>()!.State == "Stunned");
        (ToolType, bool) SeenByFellow() =>
            Table
                .Seats[1]
                .Ask(static _ => (FindFellow().Inventory.HandSwitch.CurrentToolType, FindFellow().IsAttacking));
    }

    [Fact]
    public void WhatSkillsLeaveBehindWorksAlsoForAPlayerWhoDoesNotLead()
    {
        Play(seconds: 2);
        var guard = Table.Seats[0].Ask(GuardIn);
        // Read before the effects begin, because the check at the end only asks whether both
        // values have fallen.
        var (damage, speed) = (guard.Damage, guard.Agent.Speed);
        var id = guard.Need<NetworkObject>().Id;

        Table
            .Seats[1]
            .Do(game =>
            {
                // The guard taken above belongs to the first game. The second player has to act on
                // his own game's copy, found by the shared id, or nothing would have to cross.
                var seen = game.Scenes.FindAll<NetworkEnemy>().Single(enemy => enemy.Object!.Id == id);
                seen.Need<LegacyHealth>().AddEffect(Aftermath.RingingEars(3));
                seen.Need<LegacyHealth>().AddEffect(Aftermath.WobblyKnees(3));
            });
        Play(seconds: 1);

        Assert.True(guard.Damage < damage && guard.Agent.Speed < speed);
    }

    [Fact]
    public void APlayerWhoIsHealedByAFellowIsWellInAllGames()
    {
        Table.Seats[0].Do(static _ => PlayerFacade.Instance!.Health.Add(-50));
        Play(seconds: 1);
        // The healing is done on the fellow as the second game sees him, so it has to find its way
        // to the game he plays in.
        Table.Seats[1].Do(static _ => PlayerFacade.All.Single(static one => !one.IsLocal).Health.HealFully());
        Play(seconds: 1);

        // Looks at both players in both games, four views in all, so a game that still shows the
        // old wound fails.
        Assert.All(
            Table.AskAll(static _ => PlayerFacade.All.All(static one => one.Health.IsFull)),
            static areWell => Assert.True(areWell)
        );
    }

    [Fact]
    public void TheBossIsShownWhenHeComesAlsoToGamesThatHaveStoodStill()
    {
        Play(seconds: 1);
        Table.StandStill(seconds: 5);
        // The loop may also end because time is up. The check at the end catches that, since the
        // entrance won't have started then.
        for (var i = 0; i < 30 * MatchTable.TicksPerSecond && !HasBossCome(); i++)
            Table.Step();
        Play(seconds: 1);
        Assert.Equal([true, true], Table.AskAll(static _ => NetworkBossIntroController.Instance!.HasStarted));
    }

    [Fact]
    public void ThePictureStaysWithTheBossAsHeComesIn()
    {
        for (var i = 0; i < 40 * MatchTable.TicksPerSecond && !HasBossCome(); i++)
            Table.Step();
        Play(seconds: 1);

        // Ten degrees to either side are allowed, as the angle has no sign.
        Assert.All(Table.AskAll(AngleToBoss), static degrees => Assert.InRange(degrees, 0, 10));

        static float AngleToBoss(Game game)
        {
            var eye = Camera.Main!.Transform;
            // Heights are left out of both directions, so a camera that looks down on the boss
            // isn't counted as looking past him.
            var way = (game.Scenes.Find<Boss>()!.Transform.Position - eye.Position).Flat().Normalized();
            return float.RadiansToDegrees(MathF.Acos(Vector3.Dot(way, eye.Forward.Flat().Normalized())));
        }
    }

    [Fact]
    public void APlayerWhoTradesWhenTheBossComesInGoesOnAfterwards()
    {
        Play(seconds: 1);
        // The plan is flat: its Y is the Z of the place, and the height is 0.
        var stall = new Vector3(ClosingTimePlan.Counter.X, 0, ClosingTimePlan.Counter.Y);
        Table.Seats[0].Do(_ => PlayerFacade.Instance!.Warp(stall));
        Play(seconds: 3);
        Assert.True(Table.Seats[0].Ask(static _ => ScreenStates.MatchTools.IsActive));

        for (var i = 0; i < 40 * MatchTable.TicksPerSecond && !HasBossCome(); i++)
            Table.Step();
        // Nothing is played after the boss has come, so the tools must already be closed in the
        // tick in which he is there.
        Assert.False(Table.Seats[0].Ask(static _ => ScreenStates.MatchTools.IsActive));
        // He hasn't moved from the stall, so the tools must open again by themselves once the
        // entrance is over.
        Play(seconds: 7);
        Assert.True(Table.Seats[0].Ask(static _ => ScreenStates.MatchTools.IsActive));
    }

    [Fact]
    public void EverybodySeesTheBossGoBeforeTheChestComes()
    {
        for (var i = 0; i < 40 * MatchTable.TicksPerSecond && !HasBossCome(); i++)
            Table.Step();
        Play(seconds: 6);
        // One player stands far off and the other close by. The distances below are measured from
        // the close one, who is two units away when the boss falls.
        Table.Seats[0].Do(static game => PlayerFacade.Instance!.Warp(BossIn(game) + Vector3.UnitX * 20));
        Table.Seats[1].Do(static game => PlayerFacade.Instance!.Warp(BossIn(game) + Vector3.UnitX * 2));
        Play(seconds: 1);
        Table.Seats[0].Do(static _ => WavesController.Instance!.Waves[^1].SpawnedEnemies[0].Health.Kill());

        Play(seconds: 2);
        // Two seconds after his death the boss must still lie near the player, and neither game
        // may show the chest yet.
        Assert.InRange(Table.Seats[1].Ask(WayToBoss), 0, 4);
        Assert.Equal([false, false], Table.AskAll(static game => game.Scenes.Find<ChestFromAbove>().Exists()));
        Play(seconds: 2);
        // The boss is still found in the scene but has moved away from the player. If he were
        // removed altogether, BossIn would fail here instead of giving a distance.
        Assert.InRange(Table.Seats[1].Ask(WayToBoss), 5, 50);

        static Vector3 BossIn(Game game) => game.Scenes.Find<Boss>()!.Transform.Position;

        static float WayToBoss(Game game) =>
            Vectors.FlatDistance(BossIn(game), PlayerFacade.Instance!.Transform.Position);
    }

    [Fact]
    public void APlayerWhoLiesFaintedOrSeesStarsAtTheEndCheersWithTheOthers()
    {
        Play(seconds: 2);
        Table.Seats[1].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        Play(seconds: 1);
        Table
            .Seats[0]
            .Do(static _ =>
            {
                // The stun is still on when the end comes, since both happen in the same call. The
                // other player was killed a second before, so each of them has something that
                // could keep him from cheering.
                PlayerFacade.Instance!.Need<PlayerStunEffect>().Stun(1);
                NetworkMapGameFlow.Instance!.EndGame(new(0));
            });
        Play(seconds: 5);

        Assert.All(
            Table.AskAll(static game => game.Scenes.FindAll<PlayerFacade>()).SelectMany(static ofGame => ofGame),
            static one =>
            {
                // A Z of -0.9 allows him to look about 26 degrees past the straight line, and
                // -1.01 leaves room for rounding.
                Assert.InRange(one.Transform.Forward.Z, -1.01f, -.9f);
                Assert.Equal(PlayerAnimatorHashes.Cheer, one.GetInChildren<Animator>()!.State);
            }
        );
    }

    [Fact]
    public void APlayerWhoLiesFaintedKeepsHisScreenWhenAFellowGetsUp()
    {
        Play(seconds: 2);
        Table.Seats[1].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        Play(seconds: 2);
        Table.Seats[0].Do(static _ => PlayerFacade.Instance!.Health.Kill());
        // Waits until the second player is up again, looking once a second. The first fell two
        // seconds after him, so if both lie equally long, he has about a second left when the loop
        // ends.
        for (var i = 0; i < 20 && Table.Seats[1].Ask(static _ => PlayerFacade.Instance!.Health.IsDead); i++)
            Play(seconds: 1);

        Assert.True(Table.Seats[0].Ask(static _ => PlayerFacade.Instance!.Health.IsDead));
        Assert.True(Table.Seats[0].Ask(static _ => ScreenStates.Death.IsActive));
    }

    /// <summary>
    /// The last wave is the boss's, and the leader's game is the one asked. A true answer therefore
    /// says nothing yet about what the other game shows.
    /// </summary>
    private bool HasBossCome() =>
        Table.Seats[0].Ask(static _ => WavesController.Instance!.Waves[^1].SpawnedEnemies.Count > 0);

    /// <param name="act">What the player does who doesn't lead the match.</param>
    private void PlayUntilOver(Action<Game> act)
    {
        const int Longest = 120 * MatchTable.TicksPerSecond;

        // Goes on until both games have seen the end and not just the first of them, or until 120
        // seconds of play are up.
        for (var i = 0; i < Longest && !Table.AskAll(IsOver).TrueForAll(static isOver => isOver); i++)
        {
            // Acts at once and then at every tenth tick, which is often enough to meet each new
            // wave.
            if (i % 10 == 0)
                Table.Seats[1].Do(act);
            Table.Step();
        }
        // Tells a finished match from one that merely ran out of time, so callers may rely on the
        // end having come.
        Assert.Equal([true, true], Table.AskAll(IsOver));
    }
}
