/*
 * Plays whole matches between two bots, and a few small scenes built by hand, and checks what
 * players, clerks, stoves and guards do to each other. Many tests start with BeginWithIdleBots,
 * which waits until the match is being played and then stops both bots, so that only the test
 * moves the players. The test then warps them into place, deals blows through IHittable or Health,
 * lets game time pass with RunFor or WaitFor and looks at what is left. The tests count on the
 * first bot being of team 0 and the second of team 1.
 */
using Torvik.Combat;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Content.Items;
using Torvik.Content.Shop;
using Torvik.Content.Town;
using Torvik.Enemies;
using Torvik.Enemies.Targets;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Hero.Presence;
using Torvik.Multiplayer;
using Torvik.Music;
using Torvik.Skills;
using Velmora;

namespace Torvik.Content.Matches.Tests;

/// <summary>Tests the match of two neighbours against each other, within one game.</summary>
public sealed class NeighboursTests : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance of the class for each test case, so no match, purse
    /// or boost is carried from one case to the next.
    /// </summary>
    private readonly TestGame _game = new();

    /// <summary>
    /// Searches the scenes anew at each read, so keep a result in a variable if the same clerk is
    /// needed twice. The living guards of the washing places are in this list too.
    /// </summary>
    private List<Enemy> Clerks => _game.Game.Scenes.FindAll<Enemy>().FindAll(static one => !one.Health.IsDead);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// BeginMatch returns before the match is being played, hence the wait. Only the bots are
    /// stopped: clerks, guards, lamp-posts and stoves go on by themselves.
    /// </summary>
    private IReadOnlyList<Bot> BeginWithIdleBots()
    {
        var bots = _game.BeginMatch(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual);
        _game.WaitFor(static () => NetworkMapGameFlow.Instance is { IsPlaying: true }, limit: 5);
        foreach (var bot in bots)
            bot.StopBot();
        return bots;
    }

    [Fact]
    public void AStoveBoilsOverTwiceBeforeItGoesOutAndTheOtherSideHasWon()
    {
        var bots = BeginWithIdleBots();
        var stove = NexusManager.Instance!.GetNexusByTeam(0)!;
        var besieger = bots[1].Need<PlayerFacade>();
        // The besieger stands out of the lamp-post's sight and out of the clerks' way.
        besieger.Warp(stove.Transform.Position + new Vector3(-5, .2f, 4));
        _game.RunFor(.2f);
        // Each blow asks for 2/5 of the full health. Two that count make 4/5 and leave the stove
        // burning, three make 6/5 and put it out.
        var blow = new HitInfo { Amount = stove.Health.MaxValue * 2 / 5, Source = besieger.GameObject };

        for (var third = 0; third < 2; third++)
        {
            // Healing first makes the range below measure the burn of this round alone: between 20
            // and 90 percent of his health.
            besieger.Health.HealFully();
            stove.Need<IHittable>().OnHit(blow);
            _game.RunFor(.3f);
            Assert.InRange(besieger.Health.Percent, .1f, .8f);
            var left = stove.Health.CurrentValue;
            // This blow comes .3 seconds after the one that made the stove boil over, and may take
            // no more than a single point.
            stove.Need<IHittable>().OnHit(blow);
            Assert.InRange(stove.Health.CurrentValue, left - 1, left);
            // The stove's protection has to be over before the next round, or the next blow would
            // be swallowed as well and the last one below wouldn't end the match.
            _game.RunFor(15.5f);
        }
        // There must be clerks now, or finding none after the end would prove nothing.
        Assert.NotEmpty(Clerks);
        stove.Need<IHittable>().OnHit(blow);
        // It is a close end: the other stove goes out too late to count, and isn't the one that is shown.
        NexusManager.Instance!.GetNexusByTeam(1)!.Health.Kill();
        _game.WaitFor(static () => NetworkMapGameFlow.Instance is { IsOver: true }, limit: 2);

        Assert.Equal(1, NetworkMapGameFlow.Instance!.WinnerTeam);
        _game.RunFor(.2f);
        Assert.Same(stove.Need<NexusDestroyCutscene>().VirtualCamera, CameraRig.Main!.Live);
        // The insurance has paid for both times that the stove boiled over, and only that house.
        Assert.Equal(
            [BoilingKettle.Insurance.Sum(), 0],
            bots.Select(static bot => bot.Need<SellAndUpgradeHelper>().Currency.Value)
        );

        // Nobody fights on behind the summary, and nobody new comes.
        Assert.Empty(Clerks);
        // The check just above sees only that the old clerks have gone. The one after this wait
        // would find any who came later.
        _game.RunFor(40, 1 / 20f);
        Assert.Empty(Clerks);
    }

    [Fact]
    public void ABesiegerWithLittleHealthIsThrownBackByTheKettleButDoesNotFaint()
    {
        var besieger = BeginWithIdleBots()[1].Need<PlayerFacade>();
        var stove = NexusManager.Instance!.GetNexusByTeam(0)!;
        besieger.Warp(stove.Transform.Position + new Vector3(-5, .2f, 4));
        _game.RunFor(.2f);
        // He has less health here than a boiling kettle may take from a healthy player, so without
        // a limit on the burn he could faint.
        besieger.Health.SetPercent(.3f);

        stove.Need<IHittable>().OnHit(new() { Amount = stove.Health.MaxValue * 2 / 5, Source = besieger.GameObject });
        _game.RunFor(.3f);

        Assert.InRange(besieger.Health.Percent, .001f, .1f);
        // He was put 5 to the side and 4 to the front, about 6.4 from the stove, so a distance of
        // more than 7 means that he has been pushed outwards.
        Assert.True(Vector3.Distance(besieger.Transform.Position, stove.Transform.Position) > 7);
    }

    [Fact]
    public void BoostsWaitAtHomeWithoutLosingTime()
    {
        // Nothing uses the value. The read is there for what it sets going, before the static
        // currencies and boosts below are touched.
        _ = _game.Game;
        Currencies.Gems.Value = Boosts.StrongTea.Price.Value;
        Assert.True(Boosts.StrongTea.TryBuyForCurrency());
        BeginWithIdleBots();
        Assert.False(Boosts.StrongTea.IsActive);

        // Eight minutes are 480 seconds and the boost has at most 180, so one that ran on during
        // the match would have nothing left at home.
        _game.Game.Clock.Utc += TimeSpan.FromMinutes(8);
        _game.Game.Scenes.Load(MainScene.Key);
        _game.RunFor(.2f);

        Assert.InRange(Boosts.StrongTea.TimeLeft.TotalSeconds, 175, 180);
    }

    /// <summary>
    /// Players are there already when the sides are shared out: one of them may have to go to his own garden first.
    /// </summary>
    [Fact]
    public void ALampPostStrikesNobodyBeforeTheMatchBegins()
    {
        // BeginWithIdleBots would return too late for this test, which needs the time before the
        // match is played.
        var guest = _game.BeginMatch(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual)[0];
        var start = Garden.Pointed.At(NeighboursPlan.Starts[0]);
        guest.Need<PlayerFacade>().Warp(new(start.X, .2f, start.Y));
        var health = guest.Need<PlayerFacade>().Health;
        _game.WaitFor(static () => NetworkMapGameFlow.Instance is { IsPlaying: true }, limit: 5);
        guest.StopBot();

        Assert.True(health.IsFull);
        // He has to be hurt soon after the beginning. This shows that he stood within reach all
        // the while, and that his full health above was no accident of the place.
        _game.WaitFor(() => !health.IsFull, limit: 5);
    }

    /// <summary>
    /// A guard shoots at a player who digs on beside him, and no other bar in a match shows the player's own health.
    /// </summary>
    [Fact]
    public void APlayerWhoIsHurtSeesHisHealthAlsoWithoutAFight()
    {
        BeginWithIdleBots();
        var player = PlayerFacade.Instance!;

        // Health is taken away directly and not by a hit, so that no fight begins, which the first
        // check below confirms.
        player.Health.Add(-player.Health.MaxValue / 4);
        _game.RunFor(3);

        Assert.False(player.IsInCombat);
        Assert.True(player.HealthPresenter!.GetBar()!.GameObject.First().Active);
    }

    [Fact]
    public void TheHealthOfOthersHasTheColorOfTheirSide()
    {
        var bots = _game.BeginMatch(Neighbours.Scene, BotSkill.Usual, BotSkill.Usual);
        _game.WaitFor(() => Clerks.Exists(static one => one.Need<ITeamMember>().Team == 1), limit: 60);

        // Clerks without a tint are left out. The second bot is appended so that a player's bar is
        // compared too and the loop has something to check in any case. The team number is the
        // index into Garden.Both.
        foreach (var one in Clerks.Where(static one => one.Get<TeamTint>() is not null).Append<Component>(bots[1]))
            Assert.Equal(
                Garden.Both[one.Need<ITeamMember>().Team].Color,
                one.Need<IHealthPresenter>().GetBar()!.FillImage.Color
            );
    }

    [Fact]
    public void ClerksRejoiceOverFallenRivalsAndNotOverTheirOwnDigger()
    {
        var fallen = BeginWithIdleBots()[0].Need<PlayerFacade>();
        // Both gardens need a living clerk, or First would throw in the loop below.
        _game.WaitFor(
            () => Garden.Both.All(garden => Clerks.Exists(one => one.Get<ITeamMember>()?.Team == garden.Team)),
            limit: 60
        );
        fallen.Health.Kill();

        foreach (var garden in Garden.Both)
        {
            var clerk = Clerks.First(one => one.Get<ITeamMember>()?.Team == garden.Team);
            // The fallen player is laid at the clerk's feet, so that distance can't be the reason
            // why a clerk doesn't rejoice.
            fallen.Transform.Position = clerk.Transform.Position;
            // The clerk is led out of an attack into idleness by hand, and no game time passes
            // before the check, so the change of state itself has to start the gloating. With a
            // fallen player of team 0, the clerk of team 0 must stay calm and that of team 1 must
            // gloat.
            clerk.ChangeState(Enemy.State.Attack);
            clerk.ChangeState(Enemy.State.Idle);
            Assert.Equal(garden.Team != fallen.Need<ITeamMember>().Team, clerk.Animator.Is(EnemyParameters.Gloating));
        }
    }

    [Theory]
    [InlineData("blow")]
    [InlineData("pea")]
    [InlineData("staple")]
    [InlineData("skill")]
    public void WhateverHurtsClerksHurtsARivalAndHisStoveAndNobodyElse(string weapon)
    {
        var bots = BeginWithIdleBots();
        var (me, rival) = (bots[1].Need<PlayerFacade>(), bots[0].Need<PlayerFacade>());
        var (mine, his) = (NexusManager.Instance!.GetNexusByTeam(1)!, NexusManager.Instance.GetNexusByTeam(0)!);

        Assert.True(IsStruck(rival));
        Assert.True(IsStruck(his));
        Assert.False(IsStruck(mine));
        Assert.False(IsStruck(me));

        // Listens before it strikes and counts only hits whose source is the striking player, so
        // blows from lamp-posts, clerks or kettles don't spoil the answer. Each call has a flag of
        // its own, so handlers left from earlier calls do no harm.
        bool IsStruck(Component target)
        {
            var isStruck = false;
            target.Need<IHittable>().HitInfoEvent += hit => isStruck |= hit.Source == me.GameObject;
            Strike(target.Transform.Position);
            return isStruck;
        }

        void Strike(Vector3 target)
        {
            // A player who stands nearer than this strikes by himself.
            me.Warp(target + new Vector3(weapon == "blow" ? -2.5f : -4, .2f, 0));
            _game.RunFor(.2f);
            // An earlier strike may have made the rival's stove boil over, and a player who has
            // fainted couldn't strike the next target.
            me.Health.HealFully();
            var combat = me.Need<PlayerCombat>();
            if (weapon == "skill")
                new SkillCast(me, new(0, 40, 3, 1)).StrikeEnemies(target, 1, power: 1);
            else if (weapon == "blow")
                combat.CloseCombatHit();
            else
            {
                // The pool decides what the same ranged attack shoots, so one branch serves peas
                // and staples.
                combat.ProjectilePool = weapon == "pea" ? WeaponShots.Peas : WeaponShots.Staples;
                combat.RangeCombatHit();
            }
            // Shots need time to fly. A hit that came later than this would be reported as none.
            _game.RunFor(.5f);
        }
    }

    [Fact]
    public void ThereIsMusicAndPlayersFarAwayAreNotHeard()
    {
        var log = new SoundLog();
        // The log takes the place of the real output before the match begins, so that what is
        // played afterwards can be read from it.
        _game.Game.Audio.Output = log;
        var bots = BeginWithIdleBots();

        Assert.NotNull(BackgroundMusicPlayer.Instance!.Current);
        Assert.True(HearStepOf(bots[0]) > .9f);
        Assert.Equal(0, HearStepOf(bots[1]));

        float HearStepOf(Bot bot)
        {
            SoundLog.Sound? step = null;
            // Both calls share one log, and a step left from the first bot would be taken for one
            // of the second.
            log.Sounds.Clear();
            // The first time, the sound may still have to be computed.
            _game.Await(() =>
            {
                bot.GetInChildren<PlayerMovementSounds>()!.LandSound();
                step = log.Sounds.Find(static sound => sound.Clip.StartsWith("step_", StringComparison.Ordinal));
                return step is not null;
            });
            _game.RunFor(1);
            return step!.Settings.DirectGain;
        }
    }

    [Fact]
    public void TheBetterRocksHaveGuardsWhoMindOnlyThoseWhoDigThere()
    {
        var bots = BeginWithIdleBots();
        _game.RunFor(45, 1 / 20f);
        var guards = _game.Game.Scenes.FindAll<Loyalty>().ConvertAll(static one => one.Need<Enemy>());
        // Clerks have been going past all the time.
        Assert.Equal(4, guards.Count);
        // No guard has picked a target or lost health, so the clerks and the guards have left each
        // other alone.
        Assert.All(guards, static guard => Assert.True(guard is { Target: null, Health.IsFull: true }));

        var (digger, purse) = (bots[1].Need<PlayerFacade>(), bots[1].Need<SellAndUpgradeHelper>().Currency);
        var place = Garden.Pointed.At(NeighboursPlan.GuardedRockery);
        digger.Warp(new(place.X, .2f, place.Y - 3));
        // The nearest guard is looked for after the warp and by flat distance, so a difference in
        // height doesn't count.
        var chemist = guards.MinBy(guard => Vectors.FlatDistance(guard.Transform.Position, digger.Transform.Position))!;
        _game.WaitFor(() => chemist.Target == digger.GameObject, limit: 10);
        // Of the four guards only the one whose rocks are dug may be roused, which leaves three
        // without a target.
        Assert.Equal(3, guards.Count(static guard => guard.Target is null));
        var isStruck = false;
        digger.Hittable.HitInfoEvent += hit => isStruck |= hit.Offender == chemist.GameObject;
        _game.WaitFor(() => isStruck, limit: 15);

        // One blow of his full health fells the guard. The digger is named as its source because
        // the pay is expected in his purse one step later.
        chemist.Need<IHittable>().OnHit(new() { Amount = chemist.Health.MaxValue, Source = digger.GameObject });
        _game.Step();
        Assert.InRange(purse.Value, 1, 200);

        // A pea from a few steps away takes almost no health.
        var sergeant = guards.Find(static guard => guard.Health.IsFull)!;
        digger.Warp(sergeant.Transform.Position + new Vector3(0, .2f, -5));
        _game.RunFor(.5f);
        sergeant.Need<IHittable>().OnHit(new() { Amount = 1, Source = digger.GameObject });
        _game.WaitFor(() => sergeant.Target == digger.GameObject, limit: 1);
    }

    /// <summary>
    /// There is little room between a washing place and the house behind it, and the place's guard always stands there.
    /// </summary>
    [Fact]
    public void AClerkGetsPastTheGuardOfItsOwnWashingPlace()
    {
        var bots = BeginWithIdleBots();
        // The plan of the place is flat: its Y is the Z of the world.
        var hens = new Vector3(NeighboursPlan.HenHouse.X, 0, NeighboursPlan.HenHouse.Y);
        _game.WaitFor(() => Guard() is not null, limit: 5);
        Guard()!.Health.OnHit(new HitInfo { Amount = 10_000, Source = bots[0].GameObject });
        // Guard finds only the living, so after the blow this waits for a successor at the post,
        // and for a clerk of team 0 to be there at the same time.
        _game.WaitFor(() => Guard() is not null && Clerk() is not null, limit: 9);
        var (guard, clerk) = (Guard()!, Clerk()!);

        // The clerk starts 1 before the guard and must get 4 beyond him, so he has to cover 5
        // along X past a guard who doesn't make way.
        clerk.Transform.Position = guard.Transform.Position - new Vector3(1, 0, 0);
        _game.WaitFor(() => clerk.Transform.Position.X > guard.Transform.Position.X + 4, limit: 8);

        Enemy? Guard() =>
            Clerks.Find(one =>
                one.IsSpawned
                && one.Get<StaysAtPost>() is not null
                && Vectors.FlatDistance(one.Transform.Position, hens) < WashingPlaces.Radius
            );

        Enemy? Clerk() =>
            Clerks.Find(static one =>
                one.IsSpawned && one.Get<GoesNextDoor>() is not null && one.Need<ITeamMember>().Team == 0
            );
    }

    [Fact]
    public void APlayerWhoCanPayHiresClerksForHisSide()
    {
        // No match scene is loaded here, so the clerks need a floor. The box is 1 high with its
        // centre at -.5, which puts its top at height 0.
        _game.Add(
            new GameObject("Ground")
            {
                new BoxCollider { Size = new(80, 1, 80), Centre = new(0, -.5f, 0) },
            }
        );
        var shop = _game.Add(MatchStalls.Agency(team: 1, exit: new(4, 0, 0))).GetInChildren<MinionSpawnShop>()!;
        var match = NetworkRunner.StartSolo();
        match.RegisterScene(_game.Game.Scenes.Active);
        match.Spawn(MatchPlayers.MatchPlayer, at: new(0, 0, 30), inputAuthority: match.LocalPlayer);
        _game.Step();
        var cheapest = TempWages.Agency.Items[0];
        // Enough for two clerks and a half, so the third purchase below must be refused and take
        // nothing. With a price of 5 there are 12 coins, two clerks cost 10, and the 2 that are
        // left are 5 / 2 in whole numbers.
        Currencies.MatchCoins.Value = cheapest.Price * 5 / 2;

        for (var i = 0; i < 3; i++)
            shop.Buy(cheapest);
        _game.RunFor(.5f);

        Assert.Equal(cheapest.Price / 2, Currencies.MatchCoins.Value);
        var clerks = _game.Game.Scenes.FindAll<GoesNextDoor>();
        Assert.Equal([1, 1], clerks.Select(static clerk => clerk.Need<ITeamMember>().Team));
        Assert.All(clerks, static clerk => Assert.Null(clerk.Need<Enemy>().Target));
    }

    [Fact]
    public void AClerkWhoShootsForASideSparesItsPlayers()
    {
        var digger = BeginWithIdleBots()[0].Need<PlayerFacade>();
        var (team, hits) = (digger.Need<ITeamMember>().Team, 0);
        var agency = new NetworkEnemyFactory();
        // The agency belongs to the side against the digger, so its stapler starts out as his
        // rival.
        _game.Add(
            new GameObject("Agency")
            {
                new TeamMember { Team = 1 - team },
                agency,
            }
        );
        var kind = Assets.Create<EnemyTemplate>("hired_stapler");
        (kind.Pool, kind.Health, kind.Damage) = (new PoolData { Reference = HiredStapler }, 10_000, 5);
        var stapler = agency.Create(kind, digger.Transform.Position + new Vector3(0, 0, 6), default, "")!;
        digger.Hittable.HitInfoEvent += hit => hits += hit.Offender == stapler.GameObject ? 1 : 0;

        // The side is changed only when a shot is already in the air, so that shot has to spare
        // him too, not just the ones that follow.
        _game.WaitFor(() => _game.Game.Scenes.Find<SimpleProjectile>() is not null, limit: 15);
        TeamManager.Instance.SetTeam(digger, 1 - team);
        _game.RunFor(1);
        Assert.Equal(0, hits);

        // Back on his old side he must be hit again, which shows that the stapler could have
        // reached him all along.
        TeamManager.Instance.SetTeam(digger, team);
        _game.WaitFor(() => hits > 0, limit: 15);

        static GameObject HiredStapler()
        {
            var stapler = Staplers.Stapler();
            stapler.TakeSharedSides();
            return stapler;
        }
    }
}
