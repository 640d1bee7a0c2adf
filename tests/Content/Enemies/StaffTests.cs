/*
 * Plays short scenes in a simulated game to check how enemies fight, die and come back from their
 * pools. A test makes its own TestGame, calls Enter to get a player and an open spot, spawns
 * enemies at offsets from that spot, and then runs game time until something can be observed.
 * Where a fight has to last, the player is made invincible or healed, or the enemy gets a huge
 * amount of health, so that neither side dies too early. Tests about pooling go through two lives
 * of the same kind, and there the checks at the start of the second life are the ones that find
 * leftovers.
 */
using Torvik.Combat;
using Torvik.Content.Bosses;
using Torvik.Content.DevTools;
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Content.Matches;
using Torvik.Content.Skills;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Velmora;

namespace Torvik.Content.Enemies.Tests;

public sealed class StaffTests
{
    private const int Floor = 1;

    /// <summary>
    /// The set is worked out anew at each enumeration. Except also drops duplicates, so a kind
    /// listed twice is still tried once.
    /// </summary>
    private static IEnumerable<EnemyTemplate> Staff =>
        TestOpponents.Everybody.List.Except(TestOpponents.Everybody.Bosses);

    [Fact]
    public void TheDiggerDoesNotSwingAtAnEnemyThatHasRushedPastHimUntilItIsBack()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        var body = Trolleys.Trolley();
        body.Transform.Position = place + new Vector3(2, 0, 0);
        var trolley = game.Add(body).Need<Enemy>();
        trolley.SetStats(Trolleys.OnFloor(9), "");
        game.WaitFor(() => player.IsAttacking, 5);

        // The second that follows gives a swing begun while the trolley was near time to end, so
        // the assertion sees only swings begun after the rush.
        game.WaitFor(() => Vectors.FlatDistance(trolley.Transform.Position, player.Transform.Position) > 7, 20);
        game.RunFor(1);
        Assert.False(player.IsAttacking);

        // Health is read only now, so damage from before the rush can't pass for the new blow. The
        // trolley must still be alive here.
        var health = trolley.Health.CurrentValue;
        game.WaitFor(() => trolley.Health.CurrentValue < health, 10);
    }

    [Fact]
    public void TheFightIsOverForAPlayerWhoGetsAwayDuringARushAndBeginsAgainWhenHeIsBack()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        var kind = Trolleys.OnFloor(Floor);
        // The player strikes without being told to, so the trolley needs enough health to live
        // through both halves of the fight.
        kind.Health = 100_000;
        var trolley = kind.Spawn(place + new Vector3(0, 0, 3), Quaternion.Identity, "left behind");
        // The collider is off while the trolley rushes. Both conditions must hold together, or the
        // player would leave before the fight or outside a rush.
        game.WaitFor(() => player.IsInCombat && !trolley.Collider.Enabled, 20);

        player.Warp(place + new Vector3(0, 0, 40));
        game.RunFor(3);
        Assert.False(player.IsInCombat);

        var health = trolley.Health.CurrentValue;
        // The trolley has moved in the meantime, so the player goes to where it is now and not to
        // where it was spawned.
        player.Warp(trolley.Transform.Position + new Vector3(2, 0, 0));
        game.WaitFor(() => player.IsInCombat && trolley.Health.CurrentValue < health, 10);
    }

    /// <summary>Alone with a player who doesn't move, every enemy lands a blow.</summary>
    [Fact]
    public void NobodyIsHarmless()
    {
        // Game seconds that each kind gets for its first blow.
        const float Patience = 25;

        using var game = new TestGame();
        // Enemies that come only to matches are tried, too.
        AssertTried(ClosingTimeFights.Kinds);
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        var hits = 0;
        // Blows are counted by the event because health says nothing about an invincible player.
        player.Hittable.HitInfoEvent += _ => hits++;
        List<string> harmless = [];
        foreach (var kind in Staff)
        {
            kind.Health = 100_000;
            // Blows may have pushed the player away from the last enemy, and the next one is
            // spawned relative to this place.
            player.Warp(place);
            hits = 0;
            var enemy = kind.Spawn(place + new Vector3(0, 0, 3), Quaternion.Identity, "alone");
            // Names are gathered instead of failing at once, so one run reports all the harmless
            // kinds.
            if (!game.RunUntil(() => hits > 0, Patience))
                harmless.Add(kind.Name);
            enemy.ReturnToPool();
            game.RunFor(.1f);
        }
        Assert.None(harmless);
    }

    /// <summary>Testers can call every enemy, so each of them is tried alone.</summary>
    internal static void AssertTried(IEnumerable<IEnemyTemplate> staff)
    {
        // Kinds are matched by name, so a template made anew elsewhere still counts as known.
        var known = TestOpponents.Everybody.List.Select(static kind => kind.Name).ToHashSet();
        Assert.None(
            staff
                .Where(kind => !known.Contains(kind.Name))
                .Select(static kind => $"{kind.Name} lacks its line in TestOpponents")
        );
    }

    /// <summary>Bars go from one enemy to the next: no bar may bring along the signs of the last one.</summary>
    [Fact]
    public void TheBarOverAHeadShowsWhatWorksOnIt()
    {
        using var game = new TestGame();
        game.Add(GameHud.WorldElements());
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        // The Nibs pool comes twice in a row, so a bar is tried first on the same kind again and
        // then on other kinds.
        foreach (var pool in (PoolData[])[Nibs.Pool, Nibs.Pool, Damps.Pool, RockGuards.SergeantPool])
        {
            var kind = StaffNumbers.Make("somebody", pool, Floor, health: 100, damage: 1);
            var enemy = kind.Spawn(place + new Vector3(0, 0, 3), Quaternion.Identity, "alone");
            game.RunFor(1);
            var sign = enemy.Health.WorldBar.Bar!.EffectManager!.EffectIcons[0].GameObject;
            // This finds a leftover: the last enemy went back to its pool right after its sign
            // came on, with no game time for the effect to run out.
            Assert.False(sign.Active);

            enemy.Health.AddEffect(Aftermath.Scald(1));
            Assert.True(sign.Active);
            enemy.ReturnToPool();
            game.RunFor(.1f);
        }
    }

    [Fact]
    public void ATemperIsLostOnceInALifeAndOutlastsASlow()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        var kind = CountingEngines.OnFloor(Floor);
        kind.Health = 100_000;
        // The second life shows that the raised speeds are gone at its start and that the temper
        // can be lost again.
        for (var life = 0; life < 2; life++)
        {
            var engine = kind.Spawn(place + new Vector3(0, 0, 3), Quaternion.Identity, "alone");
            engine.Health.SetPercent(.4f);
            // The engine may take a while to lose its temper after the drop in health. An attack
            // speed above that of its template is the sign that it has.
            Assert.True(game.RunUntil(() => engine.AttackSpeed > kind.AttackSpeed, 40));
            // Taken after the temper is lost and before the chill, these are the speeds the engine
            // must get back to.
            var (feet, blows) = (engine.Agent.Speed, engine.AttackSpeed);
            Assert.True(feet > engine.UsualSpeed);

            engine.Need<EffectsHandler>().AddEffect(ColdCallers.Chill);
            Assert.True(engine.Agent.Speed < feet);
            // Long enough for the chill to wear off. The comparison is exact: falling back to the
            // usual speed would fail, and so would a second temper on top of the first.
            game.RunFor(40);
            Assert.Equal((feet, blows), (engine.Agent.Speed, engine.AttackSpeed));
            engine.ReturnToPool();
            game.RunFor(.1f);
        }
    }

    [Fact]
    public void AnEngineThatSteamedWhenItsFightWasBrokenOffIsCoolInItsNextLife()
    {
        using var game = new TestGame();
        var (_, place) = Enter(game);
        var kind = CountingEngines.OnFloor(Floor);
        for (var life = 0; life < 2; life++)
        {
            var engine = kind.Spawn(place + new Vector3(0, 0, 3), Quaternion.Identity, "alone");
            var pipe = engine.GameObject.Find("Left pipe")!;
            // In the second life this is the real check, because the first one ended with the pipe
            // still steaming.
            Assert.False(pipe.Active);

            // No game time passes before the next check, so the pipe has to answer to the change
            // of health itself.
            engine.Health.SetPercent(.4f);
            Assert.True(pipe.Active);
            engine.ReturnToPool();
            game.RunFor(.1f);
        }
    }

    /// <summary>
    /// An enemy that leaps or lies there is not on its feet. No change of speed may put it back on them.
    /// </summary>
    [Fact]
    public void ASlowBreaksNoLeapAndWakesNobodyWhoHasFallen()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        var kind = RedTapers.OnFloor(Floor);
        kind.Health = 100_000;
        var taper = kind.Spawn(place + new Vector3(0, 0, 3), Quaternion.Identity, "alone");
        // The agent may still be off just after the spawn. Only once it has been on does its going
        // off mean a leap.
        game.WaitFor(() => taper.Agent.Enabled);
        game.WaitFor(() => !taper.Agent.Enabled, 40);

        taper.Need<EffectsHandler>().AddEffect(Aftermath.WobblyKnees(3));
        Assert.False(taper.Agent.Enabled);

        // The taper must have landed before it is killed, or the agent would be off because of the
        // leap and the last check would prove nothing.
        game.WaitFor(() => taper.Agent.Enabled);
        taper.Health.Kill();
        game.RunFor(.5f);
        Assert.False(taper.Agent.Enabled);
    }

    [Fact]
    public void AuntieMouldIsLessWithEachQuarterOfHerHealthAndWholeInHerNextLife()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        var kind = AuntieMoulds.OnFloor(Floor);
        kind.Health = 100_000;
        for (var life = 0; life < 2; life++)
        {
            var auntie = kind.Spawn(place + new Vector3(0, 0, 3), Quaternion.Identity, "alone");
            // The first life ends at a size of .7, so in the second one this fails if the scale
            // isn't put back.
            Assert.Equal(1, auntie.Transform.LocalScale.X);
            // Each health lies just below a quarter mark, .75, .5 and .25, and each mark costs a
            // tenth of her size. The comparison is exact, so the shrinking has to end on the very
            // number.
            foreach (var (health, size) in new[] { (.7f, .9f), (.45f, .8f), (.2f, .7f) })
            {
                auntie.Health.SetPercent(health);
                Assert.True(game.RunUntil(() => auntie.Transform.LocalScale.X == size, 30), $"{size}");
            }
            auntie.ReturnToPool();
            game.RunFor(.1f);
        }
    }

    [Fact]
    public void WhatBreaksHurtsAgainFurtherAwayAndHalfAsMuch()
    {
        const int Hit = 40;

        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        var hits = new List<int>();
        player.Hittable.HitInfoEvent += hit => hits.Add(hit.Amount);
        var shooter = Nibs.OnFloor(Floor).Spawn(place + new Vector3(0, 0, 9), Quaternion.Identity, "far");
        // The list of hits must hold a single entry in the end, so the shooter is kept from
        // noticing the player and adding blows of its own.
        shooter.Detector.GameObject.Active = false;
        // It starts 5 ahead of the player and is fired along +Z, away from him, so what hits him
        // later is a splinter.
        var shot = Pools.Get<EnemyShot>(LandladyShots.Surcharges, at: place + new Vector3(0, 0, 5));

        // The shot flies past the player. He stands between two of the splinters' ways until one comes along.
        shot.Fire(shooter, Vector3.UnitZ, new() { Amount = Hit, Source = shooter.GameObject }, player.Transform);
        // The wait ends with the first splinter and the count follows at once, so they must all
        // appear together.
        game.WaitFor(() => CountClauses() > 0);
        Assert.Equal(shot.SplinterCount, CountClauses());
        var splinter = game.Game.Scenes.FindAll<EnemyShot>().Find(static shot => shot.Name.StartsWith("Clause"))!;
        // He is put 2 units ahead of the splinter on its way, but at the height of the ground and
        // not at that of the splinter.
        player.Warp(splinter.Transform.Position with { Y = place.Y } + splinter.Transform.Forward * 2);
        game.WaitFor(() => hits.Count > 0);
        Assert.Equal([Hit / 2], hits);

        int CountClauses() =>
            game.Game.Scenes.FindAll<EnemyShot>().Count(static shot => shot.Name.StartsWith("Clause"));
    }

    [Fact]
    public void AfterAStunPlayerAndEnemyFightOn()
    {
        var blow = new HitInfo { Amount = 1, Stun = 1 };
        using var game = new TestGame();
        var (player, place) = Enter(game);
        var enemy = Nibs.OnFloor(Floor).Spawn(place + new Vector3(0, 0, 3), Quaternion.Identity, "stunned");
        // The stun has to interrupt an enemy that is already fighting, otherwise going on
        // afterwards would show nothing.
        game.WaitFor(() => enemy.CurrentState == Enemy.State.Attack);

        enemy.GameObject.Hit(blow);
        player.GameObject.Hit(blow);
        Assert.True(enemy.IsStunned && player.IsStunned && player.Control.IsLocked);

        // A little longer than the stun of 1 second. The lock on the player's control must be gone
        // as well, or he would stand there helpless.
        game.RunFor(1.2f);
        Assert.False(enemy.IsStunned || player.IsStunned || player.Control.IsLocked);
        Assert.False(enemy.Need<EnemyStun>().Stars!.IsPlaying);
        // Read after the stun, so the blow that caused it doesn't count as fighting on. The player
        // isn't invincible here, and either side's success will do.
        var health = player.Health.CurrentValue;
        game.WaitFor(() => player.Health.CurrentValue < health || enemy.Health.IsDead);
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void RedTapeTiesUpAPlayerWhoStaysInItOfHisOwnWill(bool leaves, bool isInFilm)
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        Pools.Get<AreaEffects>(RedTapers.Tangles, at: place).Begin(default);

        // The tape lies there for a second before he leaves or a film begins, so it has to let go
        // of somebody it had already begun to hold.
        game.RunFor(1);
        if (leaves)
            player.Warp(place + new Vector3(5, 0, 0));
        if (isInFilm)
            player.Films.Lock(this);
        // Only the player who stays and is in no film is tied up. In the other two cases the full
        // 2 seconds must pass without a stun.
        Assert.Equal(!leaves && !isInFilm, game.RunUntil(() => player.IsStunned, 2));
    }

    /// <summary>In camps with several of them a player lost most of his health without a step in between.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AStunnedPlayerCanMoveBeforeHeIsStunnedAgain(bool isTiedUp)
    {
        const float LeastBreak = .5f;

        using var game = new TestGame();
        var (player, place) = Enter(game);
        // Three sources begin half a second apart, so that their stuns would overlap or follow
        // closely if nothing held them back.
        for (var i = 0; i < 3; i++)
        {
            if (isTiedUp)
                Pools.Get<AreaEffects>(RedTapers.Tangles, at: place).Begin(default);
            else
                Trolleys.OnFloor(Floor).Spawn(place + new Vector3(2 * i, 0, 5), Quaternion.Identity, $"{i}");
            game.RunFor(.5f);
        }
        // The first stun has no break before it, so the count starts at the least one allowed and
        // lets it pass.
        var (stuns, free) = (0, LeastBreak);
        for (var time = 0f; time < 20; time += .05f)
        {
            var wasStunned = player.IsStunned;
            game.RunFor(.05f);
            // He can be hurt in this test and has to live through 20 seconds of it.
            player.Health.HealFully();
            if (player.IsStunned && !wasStunned)
            {
                stuns++;
                Assert.True(free >= LeastBreak, $"Free for {free:0.00} s");
            }
            // Adds up the time since he was last stunned, in steps of .05. A new stun after six
            // free steps would be reported as 0.30 s and fail.
            free = player.IsStunned ? 0 : free + .05f;
        }
        // With fewer than two stuns no break would have been measured at all.
        Assert.True(stuns > 1, $"{stuns}");
    }

    [Fact]
    public void AHazardWarnsAndLastsUntilItIsEnded()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        // The hazard has to know its own pool, so the pool is handed on to the method that builds
        // it.
        var pool = Assets.Create<PoolData>("hot_lane", static pool => pool.Reference = () => Lane(pool));
        var lane = Pools.Get<AreaEffects>(pool, at: place);
        var full = player.Health.CurrentValue;
        lane.Begin(new() { Amount = 1 });

        // Just short of the warning of 1 second, so there may be no damage yet. A second later, at
        // 1.9, there must be some.
        game.RunFor(.9f);
        Assert.Equal(full, player.Health.CurrentValue);
        game.RunFor(1);
        Assert.True(player.Health.CurrentValue < full);

        player.Warp(place + new Vector3(1.5f, 0, 0));
        var left = player.Health.CurrentValue;
        game.RunFor(30);
        // Not an exact comparison, since he may have regained health in the meantime. What counts
        // is that he lost none beside the lane.
        Assert.True(player.Health.CurrentValue >= left);
        Assert.True(lane.Covers(place));

        lane.End();
        Assert.False(lane.Covers(place));

        static GameObject Lane(PoolData pool) =>
            new("Hot Lane")
            {
                new AreaEffects
                {
                    Pool = pool,
                    Shape = AttackShape.Lane(4, 2),
                    Warning = 1,
                    Lifetime = float.PositiveInfinity,
                    Damage = 1,
                },
            };
    }

    /// <summary>The Counting Engine's sums go on in halves, unless somebody stopped them.</summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(6, 0)]
    public void ASumThatMeetsNobodyIsDivided(float ahead, int halves)
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        // With 0 he stands 9 to the side and the sum flies on to be divided. With 6 he stands in
        // its way and stops it.
        player.Warp(place + new Vector3(ahead == 0 ? 9 : 0, 0, ahead));
        var start = place + new Vector3(0, 1.2f, 0);
        Pools
            .Get<ProjectileBehaviour>(CountingEngines.Sums, at: start)
            .Fire(new() { Amount = 9, Source = player.GameObject }, start, null);

        game.RunFor(.9f);
        var parts = game.Game.Scenes.FindAll<ProjectileBehaviour>().FindAll(static shot => shot.Damage.Amount > 0);
        // Amounts are whole numbers, so half of 9 is 4. Counting only those leaves out the
        // undivided sum.
        Assert.Equal(halves, parts.Count(static shot => shot.Damage.Amount == 4));
    }

    [Fact]
    public void AHeavyBlowThrowsSomebodyOverUntilTheNextLife()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        for (var life = 0; life < 2; life++)
        {
            var nib = Nibs.OnFloor(Floor).Spawn(place + new Vector3(0, 0, 6), Quaternion.Identity, "fragile");
            game.WaitFor(() => nib.CurrentState == Enemy.State.Attack);
            // In the second life this shows that the body is back under its animation after having
            // been thrown.
            Assert.False(nib.Need<CharacterRagdoll>().IsOn);

            nib.GameObject.Hit(new HitInfo { Amount = 10_000, Source = player.GameObject });
            Assert.True(nib.Need<CharacterRagdoll>().IsOn);
            game.RunFor(1.5f);
            var hips = nib.Animator.Bone(J.Hips).Position.Y;
            // Hips at most .6 above the ground mean that the nib lies there and doesn't stand.
            Assert.InRange(hips - nib.Transform.Position.Y, 0, .6f);
            // Here death itself takes the enemy out of the game. The next life must not begin
            // before that, or it would get another body.
            game.WaitFor(() => !nib.GameObject.IsActive, 10);
        }
    }

    [Fact]
    public void GlassFallsApartAndIsWholeInItsNextLife()
    {
        using var game = new TestGame();
        var (_, place) = Enter(game);
        for (var life = 0; life < 2; life++)
        {
            var inkwell = Inkwells.OnFloor(Floor).Spawn(place + new Vector3(0, 0, 6), Quaternion.Identity, "brittle");
            game.WaitFor(() => inkwell.CurrentState == Enemy.State.Attack);
            // After the first life the skin was hidden and splinters lay about, so both must have
            // been undone by now.
            Assert.True(inkwell.GetInChildren<SkinnedRenderer>()!.Enabled);
            Assert.Empty(inkwell.GetAllInChildren<BrokenPart>());

            inkwell.Health.Kill();
            game.RunFor(2);
            Assert.False(inkwell.GetInChildren<SkinnedRenderer>()!.Enabled);
            var parts = inkwell.GetAllInChildren<BrokenPart>();
            Assert.True(parts.Count > 3);
            // The pieces must have come down near the ground without falling through it.
            Assert.All(parts, part => Assert.InRange(part.Transform.Position.Y - place.Y, 0, 1));
            game.WaitFor(() => !inkwell.GameObject.IsActive, 10);
        }
    }

    [Fact]
    public void AMimicShinesForAsLongAsItIsShut()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        // Only Warp is to change his distance from the box, as that is what opens and shuts it.
        player.Control.Lock(this);
        var box = Strongboxes.Strongbox();
        var shine = box.Need<MimicAttackState>().Highlight!;
        box.Transform.Position = place + new Vector3(0, 0, 7);
        var mimic = game.Add(box).Need<Enemy>();
        mimic.SetStats(Strongboxes.OnFloor(1), "");

        game.RunFor(3);
        Assert.True(shine.Active);
        // From 7 units away to 3, which is near enough for the box to open. Going back to 7 shuts
        // it again.
        player.Warp(place + new Vector3(0, 0, 4));
        game.WaitFor(() => !shine.Active, 3);
        player.Warp(place);
        game.WaitFor(() => shine.Active, 3);
        mimic.Health.Kill();
        Assert.False(shine.Active);
        // This mimic was added by hand and not spawned from a pool, so setting its stats anew is
        // what begins its next life.
        mimic.SetStats(Strongboxes.OnFloor(1), "");
        game.RunFor(3);
        Assert.True(shine.Active);
    }

    /// <summary>Its clips decide which of its special attacks it begins.</summary>
    [Fact]
    public void ASuggestionBoxSighsFromAfarAndStrikesAPlayerWhoIsNear()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        // Only blows that knock him back count, so being hurt by the sigh isn't taken for a
        // strike.
        var shoves = 0;
        player.Hittable.HitInfoEvent += hit => shoves += hit.KnockBack > 0 ? 1 : 0;
        SuggestionBoxes.OnFloor(Floor).Spawn(place + new Vector3(0, 0, 9), Quaternion.Identity, "cross");

        game.WaitFor(() => game.Game.Scenes.FindAll<AreaEffects>().Count > 0, 15);
        Assert.Equal(0, shoves);
        player.Warp(place + new Vector3(0, 0, 6));
        game.WaitFor(() => shoves > 0, 10);
    }

    [Fact]
    public void AnEnemyThatWaitsLooksForSomethingToDo()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        // Longer than the 40 seconds of watching, so the stapler finds nobody to fight and only
        // waits.
        player.Need<LegacyHealth>().MakeUndetectableForWhile(60);
        var stapler = Staplers.OnFloor(Floor).Spawn(place + new Vector3(0, 0, 6), Quaternion.Identity, "bored");
        var seen = new HashSet<string>();
        for (var i = 0; i < 40; i++)
        {
            game.RunFor(1);
            seen.Add(stapler.Animator.State!);
        }
        // The numbers must match exactly: a way to wait that never comes up makes too few, and a
        // state that isn't waiting makes too many.
        Assert.Equal(StaffMoves.WaysToWait, seen.Count);
    }

    /// <summary>No enemy strikes from outside the picture, and none may stay there and be shot.</summary>
    [Fact]
    public void AnEnemyThatShootsFromAfarComesIntoThePictureForIt()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Control.Lock(this);
        player.Hittable.SetInvincibility(true);
        game.Add(new GameObject("Eye", at: place + new Vector3(0, 20, -14)) { new Camera() }).Transform.LookAt(place);
        // It begins on the camera's side of the place, where it has to walk before it may shoot.
        var chemist = NightChemists.OnFloor(Floor).Spawn(place - new Vector3(0, 0, 9), Quaternion.Identity, "unseen");

        var shots = 0;
        chemist.Listener.OnHit += () => shots++;
        game.RunFor(20);

        // Fewer than 5 in 20 seconds would mean that it hardly came into the picture, more than 20
        // that it fires faster than once a second.
        Assert.InRange(shots, 5, 20);
    }

    /// <summary>One step too far, and back again, would go on for as long as they wait.</summary>
    [Fact]
    public void AnEnemyThatWaitsBetweenTwoStepsIntoTheMiddle()
    {
        using var game = new TestGame();
        var (_, place) = Enter(game);
        // All three must have joined before a place is asked for. With neighbours at -40 and 40
        // degrees the middle is 0, so the one at 10 has to be sent there in a single answer.
        _ = Wait(-40);
        var between = Wait(10);
        _ = Wait(40);

        var way = Skirmish.Current.PlaceAround(place, between, distance: 5) - place;

        // The angle is measured from +Z towards +X, the same way in which Wait lays them out.
        Assert.Equal(0, float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), tolerance: 3f);

        Enemy Wait(float degrees)
        {
            var way = Vector3.Transform(new(0, 0, 5), Angles.About(Vector3.UnitY, degrees));
            var nib = Nibs.OnFloor(Floor).Spawn(place + way, Quaternion.Identity, "waiting");
            Skirmish.Current.Join(nib);
            return nib;
        }
    }

    [Fact]
    public void AnEnemyThatLeapsOutOfTheGroundIsInItInTheFirstPicture()
    {
        using var game = new TestGame();
        var (_, place) = Enter(game);
        var nib = Nibs.OnFloor(Floor).Spawn(place + new Vector3(0, 0, 4), Quaternion.Identity, "new");

        // A single step and no more: a nib that stood there even for one picture would be seen
        // before it leaps out.
        game.Step();

        Assert.Equal(StaffMoves.Arrive.Name, nib.Animator.State);
    }

    /// <summary>Whatever an enemy was doing when its last life ended, nothing of that shows in the next one.</summary>
    [Fact]
    public void EverybodyLooksTheSameInEachLife()
    {
        using var game = new TestGame();
        var (player, place) = Enter(game);
        player.Hittable.SetInvincibility(true);
        List<string> changed = [];
        foreach (var kind in TestOpponents.Everybody.List)
        {
            kind.Health = 100_000;
            // The first life lasts 5 seconds, so the enemy is in the middle of something when it
            // ends. The second needs no time, since its look is taken at the start.
            var (first, second) = (Live(kind, seconds: 5), Live(kind, seconds: 0));
            if (first != second)
                changed.Add($"{first} -> {second}");
        }
        Assert.Empty(changed);

        string Live(EnemyTemplate kind, float seconds)
        {
            player.Warp(place);
            var enemy = kind.Spawn(place + new Vector3(0, 0, 4), Quaternion.Identity, "again");
            game.WaitFor(() => enemy.IsSpawned);
            var parts = enemy.GetAllInChildren<SkinnedRenderer>().Where(static part => part.IsActive);
            // The look must be put together before time runs on, because the query reads which
            // parts are active only when it is enumerated.
            var look = string.Join(", ", parts.Select(static part => part.Model!.Name));
            game.RunFor(seconds);
            enemy.ReturnToPool();
            game.RunFor(.1f);
            return look;
        }
    }

    /// <summary>Puts a player on open ground, without enemies.</summary>
    internal static (PlayerFacade Player, Vector3 Place) Enter(TestGame game)
    {
        // The cave has to be in the game before its camp can be looked up by name below.
        game.Add(CaveList.All.List.First(static cave => cave.Id == "root_cellar").Asset());
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        game.RunFor(.5f);
        var camp = game.Game.Scenes.FindByName("root_cellar_camp_guard")!;
        // With the camp off its own enemies stay away, and its position is the open ground that
        // the tests measure their offsets from.
        camp.Active = false;
        player.Warp(camp.Transform.Position);
        return (player, camp.Transform.Position);
    }
}
