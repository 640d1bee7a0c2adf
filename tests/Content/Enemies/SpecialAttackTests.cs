/*
 * Plays out special attacks, triggers and options of enemies one at a time and checks their effect
 * on bodies, marks and the player. Most tests enter a place through StaffTests, make the player
 * invincible and often lock his controls, so that he neither dies nor walks off. They then give a
 * clipper or nib one Special, and start its life with SetStats. Fight does this for a single
 * attack, and SeeRush goes on until a rush has set off. During a rush the enemy's collider is off,
 * so the tests read its start and end from Collider.Enabled. Waits have limits, so an attack that
 * doesn't come fails the test.
 */
using Torvik.Combat;
using Torvik.Content.Bosses;
using Torvik.Content.DevTools;
using Torvik.Content.Hero;
using Torvik.Enemies;
using Torvik.Enemies.Arenas;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Deciding;
using Torvik.Enemies.Highlighting;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Specials;
using Torvik.Enemies.States;
using Torvik.Hero;
using Torvik.Hero.Reactions;
using Velmora;

namespace Torvik.Content.Enemies.Tests;

/// <summary>Special attacks and options that no enemy of the game uses yet.</summary>
public sealed class SpecialAttackTests
{
    /// <summary>
    /// Rocket names this pool in turn, which works because the method is called only when a rocket
    /// is needed.
    /// </summary>
    private static readonly PoolData Rockets = new() { Reference = Rocket };

    [Fact]
    public void APlayerWhoHasLeftALaneIsNotTouchedByWhatFliesAlongIt()
    {
        // How far a shot may overlap a player who stands just beside the lane before it counts as
        // too large.
        const float Grace = .1f;

        using var game = new TestGame();
        var girth = Players.Player().Need<CharacterController>().Radius;
        // Builds one body of each kind and gathers attacks from its specials and from its decision
        // trees. Inactive children are searched too, since an attack may hang on a part that is
        // hidden at first.
        var volleys = TestOpponents
            .Everybody.List.Select(static kind => kind.Pool.Reference())
            .SelectMany(static body =>
                (List<TreeTask>)
                    [
                        .. body.GetAllInChildren<Special>(inactive: true).Select(static special => special.Attack),
                        .. body.GetAllInChildren<TaskTree>(inactive: true).Select(static tree => tree.Root),
                    ]
            )
            .SelectMany(Volleys)
            .ToList();

        Assert.NotEmpty(volleys);
        // A player just outside the lane has his middle at half its width plus his radius. With a
        // radius of .4, a shot reaching .5 to the side and a lane of 1.4, .5 + .4 = .9 is more
        // than .7 + .1 = .8, so that shot is reported. A lane of 1.8 would allow 1.0, and it would
        // pass.
        Assert.None(
            volleys
                .Select(static volley => (volley.Width, Shot: volley.Shots.Reference()))
                .Where(volley => IsStraight(volley.Shot) && ReachOf(volley.Shot) + girth > volley.Width / 2 + Grace)
                .Select(static volley => $"{volley.Shot.Name} is too large for a lane of {volley.Width}")
        );

        // Goes down through parent tasks to the leaves, so a volley is found however deep it lies
        // in a sequence or selector. Leaves of other types yield nothing.
        static IEnumerable<VolleyAttack> Volleys(TreeTask task) =>
            task is ParentTask parent ? parent.Children.SelectMany(Volleys) : new[] { task }.OfType<VolleyAttack>();

        // A shot that turns after its target or bursts isn't bound to the lane, so its width there
        // says nothing.
        static bool IsStraight(GameObject shot) => shot.Need<EnemyShot>() is { TurnSpeed: 0, BurstRadius: 0 };

        // A sphere reaches as far as its radius, a box half its width. A shot with neither
        // collider makes Need fail.
        static float ReachOf(GameObject shot) =>
            shot.Get<SphereCollider>()?.Radius ?? shot.Need<BoxCollider>().Size.X / 2;
    }

    /// <summary>
    /// First a rush that starts with a teleport, then a summons that picks from a list. Both use
    /// the same arena and the same starting place.
    /// </summary>
    [Fact]
    public void ARushMayComeFromTheFarEndOfTheArenaAndAnybodyOfAListMayBeCalled()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Health.HealFully();
        player.Hittable.SetInvincibility(true);
        var (near, far) = (place + new Vector3(2, 0, 0), place + new Vector3(-5, 0, 0));
        var arena = game.Add(
            new GameObject("Arena")
            {
                new GameObject("Places") { new EnemyTeleportLocations() }[
                    new GameObject("Near", at: near),
                    new GameObject("Far", at: far)
                ],
            }
        );

        var rushing = Call(clipper => new RushAttack
        {
            Movement = "Move",
            Body = clipper.GetInChildren<HitTrigger>()!,
            TeleportEffect = StaffArrival.Pool,
            StopsAtHit = true,
        });
        // The clipper was placed at the near spot, 7 units from the far one. Finding it within 1
        // of the far spot means that it has teleported before the rush.
        game.WaitFor(() => Vectors.FlatDistance(rushing.Transform.Position, far) < 1, 20);
        var hits = 0;
        player.Hittable.HitInfoEvent += _ => hits++;
        game.WaitFor(() => hits > 0, 10);
        game.RunFor(.3f);
        // StopsAtHit must end the rush at the player. A rush that ran on would soon be more than 4
        // away.
        Assert.InRange(rushing.Distance, 0, 4);
        // The first clipper has to go, or its rushes would run on beside the second enemy.
        rushing.GameObject.Destroy();
        game.RunFor(1);

        Call(clipper =>
        {
            // The holder is added to the clipper before its Choose method is handed over as the
            // source of minions.
            clipper.Add(new EnemyTemplateHolder { Templates = [Nibs.OnFloor(1)] }.As(out var staff));
            return new SummonAttack
            {
                Movement = "Gloat",
                Lands = 1,
                Minion = staff.Choose,
            };
        });
        // A minion is told from the caller by its pool, since both are found as Enemy.
        game.WaitFor(
            () => game.Game.Scenes.FindAll<Enemy>().Exists(static called => called.Template.Pool == Nibs.Pool),
            60
        );

        Enemy Call(Func<GameObject, SpecialAttack> make)
        {
            var clipper = Clippers.Clipper();
            clipper.Add(new Special { StartDelay = .5f, Attack = make(clipper) });
            clipper.Transform.Position = near;
            var enemy = game.Add(clipper).Need<Enemy>();
            // The teleport places hang under the arena, so it is set before SetStats starts the
            // enemy's life.
            enemy.Arena = arena;
            enemy.SetStats(Clippers.OnFloor(1), "");
            return enemy;
        }
    }

    /// <summary>The first mark of a full circle used to lie on the last one.</summary>
    [Fact]
    public void ABlowToAllSidesLeavesRoomBetweenItsMarks()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var (hits, ends) = (0, 0);
        // Four fans of 60 degrees cover 240 of 360. Spread evenly they stand 90 degrees apart,
        // with 30 degrees of free floor between neighbours.
        Fight(
            game,
            place + new Vector3(2, 0, 0),
            new BlowAttack
            {
                Shape = AttackShape.Fan(6, 60),
                Count = 4,
                Movement = "Gloat",
                Lands = 1,
                OnHit = { () => hits++ },
                OnCompleted = { () => ends++ },
            }
        );

        game.WaitFor(() => AttackField.IsAnyShown, 20);
        var ways = game.Game.Scenes.FindAll<AttackField>().ConvertAll(static mark => mark.Transform.Forward);
        Assert.Equal(4, ways.Count);
        // A dot product above .5 means less than 60 degrees apart. Each direction matches itself
        // with 1, so a single match shows that no other mark overlaps it.
        Assert.All(ways, way => Assert.Single(ways, other => Vector3.Dot(way, other) > .5f));

        game.WaitFor(() => ends > 0, 5);
        // The player is struck once by the whole blow, and it is completed once, though it has
        // four marks.
        Assert.Equal((1, 1), (hits, ends));
    }

    [Fact]
    public void AMarkCanDrawAPlayerWhoStandsOnItToItsMiddle()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        var mark = AttackField.Show(this, AttackShape.Circle(6), place + new Vector3(4, 0, 0));
        // A curve that stays at 1 keeps the pull at full force, which makes the distance easy to
        // reckon.
        var steady = Curve.Linear((0, 1), (1, 1));

        mark.Throw(mark.Transform.Position, force: 6, seconds: .5f, steady, steady);
        game.RunFor(1);

        // The mark's middle was 4 away. A pull of 6 for .5 seconds covers 3, so 1 is left.
        Assert.Equal(1, Vectors.FlatDistance(player.Transform.Position, mark.Transform.Position), .5f);
    }

    /// <summary>
    /// The shield shows whether the drain is running. The player and a second body stand in the
    /// circle and leave it one after the other.
    /// </summary>
    [Fact]
    public void ADrainLastsUntilNobodyIsLeftInItsCircle()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        // Nine is well outside the Radius of 5, also when measured from the clipper, which stands
        // 2 to the other side.
        var far = new Vector3(9, 0, 0);
        var shield = new GameObject("Shield", active: false);
        var clipper = Clippers.Clipper();
        clipper.Add(shield);
        clipper.Add(new GameObject("Beam") { new Line().As(out var beam) });
        clipper.Add(
            new Special
            {
                Attack = new DrainAttack
                {
                    Movement = "Gloat",
                    Beam = beam,
                    Shield = shield,
                    Radius = 5,
                },
            }
        );
        clipper.Transform.Position = place + new Vector3(2, 0, 0);
        game.Add(clipper).Need<Enemy>().SetStats(Clippers.OnFloor(1), "");
        // The second body lies on the layer of players' bodies and is detectable, so the drain
        // counts it like a player.
        var fellow = new GameObject("Fellow", at: place, layer: PlayerFacade.BodyLayer)
        {
            new SphereCollider { IsTrigger = true },
            new Fellow(),
        };
        game.Add(fellow);

        game.WaitFor(() => shield.Active, 20);
        player.Transform.Position = place - far;
        game.RunFor(.3f);
        // The player is gone, but the fellow is still 2 away from the clipper, so the drain goes
        // on.
        Assert.True(shield.Active);
        fellow.Transform.Position = place - far;
        game.RunFor(.3f);
        Assert.False(shield.Active);
    }

    [Fact]
    public void ATreeKnowsThePhaseOfTheFightAndWhatWasDoneInThisLife()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var (rages, calls) = (0, 0);
        var nib = Nibs.Nib();
        // The selector tries rage first and the call second. At a health of .4 the health
        // condition goes on holding, so the call is reached only because a spent LimitTask fails.
        nib.Add(
            new TaskTree
            {
                Root = new RepeatTask
                {
                    new SelectorTask
                    {
                        new SequenceTask
                        {
                            new HealthWithin { UpTo = .5f },
                            new LimitTask { new CallTask { OnRun = { () => rages++ } } },
                        },
                        new SequenceTask
                        {
                            new TargetNear { Radius = 2 },
                            new CallTask { OnRun = { () => calls++ } },
                        },
                    },
                },
            }
        );
        nib.Transform.Position = place + new Vector3(0, 0, 8);
        var enemy = game.Add(nib).Need<Enemy>();

        // SetStats begins a new life, in which health is full and the limit is fresh. Rages is
        // therefore still life - 1 before the health drops, and exactly life after it, however
        // often the tree has repeated in that half second.
        for (var life = 1; life <= 2; life++)
        {
            enemy.SetStats(Nibs.OnFloor(1), "");
            game.Step();
            Assert.Equal(life - 1, rages);
            enemy.Health.SetPercent(.4f);
            game.RunFor(.5f);
            Assert.Equal(life, rages);
        }
        // The nib set out 8 away and hasn't come within the 2 units of TargetNear yet.
        Assert.Equal(0, calls);
        game.WaitFor(() => calls > 0, 20);
        Assert.InRange(enemy.Distance, 0, 2);
    }

    /// <summary>
    /// Follows one hidden nib from its arrival to its return to the pool, and then into a second
    /// life.
    /// </summary>
    [Fact]
    public void SomebodyCanComeUnseenDoWhatItsClipSaysAndVanish()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var (casts, fights, bursts) = (0, 0, 0);
        var nib = Nibs.Nib();
        nib.Need<EnemySpawnState>().IsHidden = true;
        // Far longer than the 2 seconds measured below, so a nib that vanishes is seen not to wait
        // until its time of lying is over.
        nib.Need<EnemyDeadState>().LieSeconds = 60;
        nib.Add(new EnemyChangeStateListener { Awaited = Enemy.State.Attack, OnEntered = { () => fights++ } });
        nib.Add(new EnemyDeathStateSpecialEffects { OnVanished = { () => bursts++ } });
        nib.Add(
            new Special
            {
                Id = "hiccup",
                Moment = AttackMoment.OnCast,
                Attack = new CallTask { OnRun = { () => casts++ } },
            }
        );
        nib.Transform.Position = place + new Vector3(0, 0, 3);
        var enemy = game.Add(nib).Need<Enemy>();
        enemy.SetStats(Nibs.OnFloor(1), "");
        game.RunFor(1);
        // A hidden enemy counts as spawned although its object is inactive. It isn't shown by
        // itself, so the test activates it next.
        Assert.Equal((false, true), (nib.Active, enemy.IsSpawned));

        nib.Active = true;
        game.WaitFor(() => fights == 1, 5);
        // A cast with another name must not start the special, whose Id is "hiccup".
        enemy.Listener.Cast("yawn");
        game.RunFor(.5f);
        Assert.Equal(0, casts);
        enemy.Listener.Cast("hiccup");
        game.RunFor(.5f);
        Assert.Equal(1, casts);

        var isGone = false;
        enemy.ReadyToBackToPool += _ => isGone = true;
        enemy.Health.Kill();
        // Vanishing happens in the same moment as the death: the effect is called and the body's
        // renderer is switched off, with no step of the game between.
        Assert.Equal((1, false), (bursts, nib.GetInChildren<SkinnedRenderer>()!.Enabled));
        // The nib is offered to its pool between 1.9 and 2.1 seconds after its death.
        game.RunFor(1.9f);
        Assert.False(isGone);
        game.RunFor(.2f);
        Assert.True(isGone);
        enemy.SetStats(Nibs.OnFloor(1), "");
        // The renderer was switched off at death, so a new life has to switch it on, or a reused
        // enemy would stay unseen.
        Assert.True(nib.GetInChildren<SkinnedRenderer>()!.Enabled);
    }

    [Fact]
    public void ABodyBlinksFasterAndFasterAndGoesDark()
    {
        using var game = new TestGame();
        var body = new MeshRenderer();
        var lights = new EmissionHighlighter { Targets = [body] };
        game.Add(new GameObject("Bomb") { body, lights });
        // Each blink takes three quarters of the time before it, but no less than .25 seconds.
        lights.Blink(Color.White, seconds: .5f, times: 5, isHurrying: true);

        // .5, .375, .28, .25 and .25 seconds.
        game.RunFor(.25f);
        // A quarter of a second is the middle of the first blink, where it is brightest.
        Assert.Equal(lights.MaxBrightness, body.Surface!.EmissionStrength, .1f);
        game.RunFor(1.3f);
        // The blinks last about 1.66 seconds in all. At 1.55 the last one is still running, and at
        // 1.75 below the surface must be gone.
        Assert.NotNull(body.Surface);
        game.RunFor(.2f);
        Assert.Null(body.Surface);
    }

    [Fact]
    public void AMarkThatIsStruckFourTimesASecondDoesNotFlicker()
    {
        using var game = new TestGame();
        var (_, place) = StaffTests.Enter(game);
        var field = AttackField.Show(this, AttackShape.Circle(4), place + new Vector3(0, 0, 9));
        var mark = field.Need<Sector>();
        game.Step();
        // The colour is taken before the first strike, as the measure of what counts as a glare.
        var usual = mark.FilledColor;
        var glares = 0;

        for (var i = 0; i < 4; i++)
        {
            field.Strike(new());
            game.Step();
            // Looks one step after the strike, when a glare would be showing.
            glares += mark.FilledColor == usual ? 0 : 1;
            game.RunFor(.23f);
        }

        // Only the first of the four strikes glares. Those that follow within about a quarter of a
        // second leave the colour as it was.
        Assert.Equal(1, glares);
    }

    /// <summary>
    /// The spawner begins at the portal in its own object and is then sent to another. The list
    /// records who opens, brings and closes, in order.
    /// </summary>
    [Fact]
    public void WhereSomebodyComesAPortalIsOpenUntilAllAreThere()
    {
        using var game = new TestGame();
        StaffTests.Enter(game);
        List<string> seen = [];
        var (own, other) = (Portal("own"), Portal("other"));
        var spawner = new EnemySpawner { SpawnSettings = [new SpawnSet(Nibs.OnFloor(1), 4)], SpawnInterval = 1 };
        game.Add(new GameObject("Camp") { spawner, own.GameObject });
        game.Add(other.GameObject);

        spawner.StartSpawn();
        // Half a second in, with one second between arrivals, only the first of four has come, and
        // the portal is still open for the rest.
        game.RunFor(.5f);
        Assert.Equal(["own opens", "own brings"], seen);
        seen.Clear();
        // The change of places must close the old portal before the new one opens. The three who
        // are left then come through the new one, which closes after the last.
        spawner.OverrideSpawnPoints([other]);
        game.RunFor(3);
        Assert.Equal(
            ["own closes", "other opens", "other brings", "other brings", "other brings", "other closes"],
            seen
        );

        spawner.SpawnedEnemies[0].Health.Kill();
        // One of the four who belong to the spawner is dead, which is 1/4.
        Assert.Equal(.25f, spawner.CompletePercent);

        SpawnPoint Portal(string name) =>
            new GameObject(name)
            {
                new SpawnPoint
                {
                    OnSpawnStarted = { () => seen.Add($"{name} opens") },
                    OnEnemySpawned = { () => seen.Add($"{name} brings") },
                    OnSpawnEnded = { () => seen.Add($"{name} closes") },
                },
            }.Need<SpawnPoint>();
    }

    [Fact]
    public void AnEnemyThatWasSlowWhenItBeganToSpinIsNotFlungAboutAfterwards()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var clipper = Clippers.Clipper();
        clipper.Add(
            new Special
            {
                StartDelay = .5f,
                Attack = new SpinAttack
                {
                    Movement = "Move",
                    Daze = "Gloat",
                    Speed = 9,
                },
            }
        );
        clipper.Transform.Position = place + new Vector3(2, 0, 0);
        var enemy = game.Add(clipper).Need<Enemy>();
        enemy.SetStats(Clippers.OnFloor(1), "");
        // Slows the enemy to a quarter before the spin begins, as an effect on it would.
        enemy.Agent.Speed /= 4;
        // Haste differs from 1 as soon as the spin has set its own pace.
        game.WaitFor(() => enemy.Agent.Haste != 1, 20);

        enemy.Agent.Speed = enemy.UsualSpeed;
        // The spin's Speed of 9 must hold for the usual speed. Had the haste been worked out from
        // the slowed one, it would be four times too large, and the enemy would now move at 36.
        Assert.Equal(9, enemy.Agent.Speed * enemy.Agent.Haste, .01f);
    }

    /// <summary>
    /// The ball, the invincibility and the frost belong to one blow. The first try is broken off by
    /// a stun, and the second is allowed to land.
    /// </summary>
    [Fact]
    public void WhatAnAttackBringsAlongGoesWithItAlsoWhenItIsBrokenOff()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var ball = new GameObject("Ball", active: false);
        var frost = new EffectInfo
        {
            EffectParams = new() { EffectTime = .1f, FrostTouches = 10 },
        };
        var hands = player.GetInChildren<PlayerFreezeHandler>()!;
        var clipper = Fight(
            game,
            place + new Vector3(1.5f, 0, 0),
            new BlowAttack
            {
                Shape = AttackShape.Circle(4),
                Movement = "Move",
                Effect = frost,
                IsInvincible = true,
                IsUnannounced = true,
                Missile = ball,
            }
        );
        // The ball is added after Fight returns, which is early enough because the special starts
        // only after its delay of half a second.
        clipper.GameObject.Add(ball);

        game.WaitFor(() => ball.Active, 10);
        clipper.GameObject.Hit(new() { Amount = 10 });
        // The hit came while the blow was being prepared, so it took no health.
        Assert.True(clipper.Health.IsFull);
        // An unannounced blow leaves no mark on the floor, although it has begun.
        Assert.False(AttackField.IsAnyShown);
        clipper.Need<EnemyStun>().Stun(.5f);
        game.RunFor(.1f);
        clipper.GameObject.Hit(new() { Amount = 10 });
        // After the stun the ball is hidden and the same hit counts, so both were taken back when
        // the blow was broken off.
        Assert.Equal((false, false), (ball.Active, clipper.Health.IsFull));

        // The blow that was broken off must not have frozen the player's hands. Only the next one
        // does.
        Assert.False(hands.IsFrozen);
        game.WaitFor(() => hands.IsFrozen, 20);
        Assert.False(ball.Active);
    }

    /// <summary>
    /// The caller disappears while its two minions live, and comes back elsewhere and larger when
    /// both are beaten.
    /// </summary>
    [Fact]
    public void AnEnemyThatCallsForHelpCanBeAwayUntilThatIsBeaten()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var places = new[] { place + new Vector3(2, 0, 0), place + new Vector3(-5, 0, 0) };
        var body = new GameObject("Body");
        var clipper = Fight(
            game,
            places[0],
            new SummonAttack
            {
                Movement = "Gloat",
                Lands = .5f,
                Minion = static _ => Nibs.OnFloor(1),
                Count = 2,
                CallsAfresh = true,
                WaitsUntilLeft = 0,
                Body = body,
                SizeLeft = 1.5f,
            }
        );
        clipper.GameObject.Add(body);
        // The arena may be set after Fight has started the enemy, since the places are needed only
        // when it returns.
        clipper.Arena = game.Add(
            new GameObject("Arena")
            {
                new GameObject("Places") { new EnemyTeleportLocations() }[
                    new GameObject("Near", at: places[0]),
                    new GameObject("Far", at: places[1])
                ],
            }
        );
        // Read before the attack, as the measure for the raised bar and for the one that is set
        // back.
        var bar = clipper.Health.BarOffset.Y;

        game.WaitFor(() => !body.Active, 20);
        game.RunFor(2);
        // Two seconds later the minions still live, so the caller has to be away and can't be
        // touched.
        Assert.Equal((false, false), (body.Active, clipper.Collider.Enabled));
        // The caller is an Enemy as well and has to be left out of the count.
        var called = game.Game.Scenes.FindAll<Enemy>().FindAll(enemy => enemy != clipper && enemy.IsSpawned);
        Assert.Equal(2, called.Count);
        called.ForEach(static nib => nib.Health.Kill());
        game.RunFor(.1f);
        Assert.Equal((true, true), (body.Active, clipper.Collider.Enabled));
        // It left from the first place, so it must come back at the other one.
        Assert.InRange(Vectors.FlatDistance(clipper.Transform.Position, places[1]), 0, 1);
        Assert.Equal(1.5f, clipper.Transform.LocalScale.X, .01f);
        // The bar hangs above the body, and has to rise with the size of 1.5 or it would sink into
        // the larger body.
        Assert.Equal(1.5f * bar, clipper.Health.BarOffset.Y, .01f);

        // A new life sets back both the size and the bar, so that neither carries over when the
        // enemy is used again.
        clipper.SetStats(Clippers.OnFloor(1), "");
        Assert.Equal(1, clipper.Transform.LocalScale.X);
        Assert.Equal(bar, clipper.Health.BarOffset.Y, .01f);
    }

    /// <summary>
    /// First a volley from a place in the arena and not from the enemy, then a rocket that breaks
    /// into parts during its flight.
    /// </summary>
    [Fact]
    public void ShotsComeOutOfTheWallsOrApartInTheAir()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var arena = game.Add(new GameObject("Arena", at: place));
        var muzzle = new Vector3(0, 0, 4);
        Fight(
            game,
            place + new Vector3(2, 0, 0),
            new VolleyAttack
            {
                Movement = "Gloat",
                Lands = .5f,
                Shots = BailiffShots.Cheques,
                Places = [muzzle],
            }
        ).Arena = arena;
        game.WaitFor(() => Flying<EnemyShot>().Count > 0, 10);
        var shot = Assert.Single(Flying<EnemyShot>());
        // The place is reckoned from the arena, which stands at the player's place, and not from
        // the clipper 2 units to the side.
        Assert.InRange(Vectors.FlatDistance(shot.Transform.Position, place + muzzle), 0, 1);
        // From 4 ahead of the player the way to him leads back along Z, so a forward Z close to -1
        // means that the shot is aimed at him.
        Assert.InRange(shot.Transform.Forward.Z, -1, -.9f);

        // The rocket is taken from its pool and set up by hand, without an enemy to throw it.
        Pools.Get<LobbedShot>(Rockets, at: place).Setup(place, place + new Vector3(0, 0, 3), new() { Amount = 12 }, []);
        game.RunFor(.3f);
        Assert.Single(Flying<LobbedShot>());
        // The parts are lobbed shots too. More than three in the air can only come from the one
        // rocket breaking up.
        game.WaitFor(() => Flying<LobbedShot>().Count > 3, 2);

        List<T> Flying<T>()
            where T : Component => game.Game.Scenes.FindAll<T>();
    }

    [Fact]
    public void SomethingCanComeFirstInEachFightAndSomethingElseBesideAllBlows()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        List<string> seen = [];
        var clipper = Clippers.Clipper();
        // A delay of 99 seconds would keep the bow out of the test, so coming first shows that
        // this moment doesn't wait for it.
        clipper.Add(Note("bow", AttackMoment.AtFirst, 99));
        clipper.Add(Note("kick", AttackMoment.InTurn, 1));
        clipper.Add(Note("spit", AttackMoment.Meanwhile, 3));
        clipper.Transform.Position = place + new Vector3(2, 0, 0);
        var enemy = game.Add(clipper).Need<Enemy>();
        enemy.SetStats(Clippers.OnFloor(1), "");

        game.WaitFor(() => seen.Contains("spit"), 20);
        // Several more entries are needed before it can be said that the bow isn't repeated.
        game.WaitFor(() => seen.Count > 4, 20);
        Assert.Equal("bow", seen[0]);
        Assert.Single(seen, static what => what == "bow");
        Assert.Contains("kick", seen);

        Special Note(string what, AttackMoment moment, float delay) =>
            new()
            {
                Moment = moment,
                StartDelay = delay,
                Attack = new CallTask { OnRun = { () => seen.Add(what) } },
            };
    }

    [Fact]
    public void ARushCanBendAfterItsTargetAndStrikeWhereItEnds()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var hits = 0;
        player.Hittable.HitInfoEvent += _ => hits++;
        // The rush runs from 5 ahead of the player towards him. Its HitTrigger sits on no object,
        // so the hit that is counted has to come from the blow at the end.
        var clipper = Fight(
            game,
            place + new Vector3(0, 0, 5),
            new RushAttack
            {
                Movement = "Move",
                Body = new HitTrigger(),
                Length = 8,
                Speed = 10,
                TurnSpeed = 400,
                EndRadius = 5,
            }
        );
        game.WaitFor(() => !clipper.Collider.Enabled, 10);
        // The player is moved sideways only when the rush is under way, so it has to turn to stay
        // with him.
        player.Warp(place + new Vector3(3, 0, 0));
        Assert.Equal(0, hits);
        game.WaitFor(() => clipper.Collider.Enabled, 3);
        // A straight rush of 8 would end 3 behind the old place, about 4.2 from the player. That
        // is still within EndRadius, so the hit alone proves nothing, and the distance below 3
        // shows the bend.
        Assert.Equal((1, true), (hits, clipper.Distance < 3));
    }

    /// <summary>
    /// In a match the Bailiff marked his lanes at players who dug far from the till, and then stood still.
    /// </summary>
    [Fact]
    public void WhereNobodyLosesByFollowingItARushGoesAsFarFromHomeAsItLikes()
    {
        using var game = new TestGame();
        var clipper = SeeRush(
            game,
            new RushAttack
            {
                Movement = "Move",
                Body = new HitTrigger(),
                Length = 13,
                Leash = 1,
            }
        );
        game.WaitFor(() => clipper.Collider.Enabled, 3);
        // Home is where the clipper came into the world. Ending at least 8 from it is far beyond
        // the Leash of 1, and 13 is the full Length.
        Assert.InRange(Vectors.FlatDistance(clipper.Transform.Position, clipper.SpawnPosition), 8, 13);
    }

    [Fact]
    public void ARushCanEndWhereItsTargetStands()
    {
        using var game = new TestGame();
        var arrivals = 0;
        var clipper = SeeRush(
            game,
            new RushAttack
            {
                Movement = "Move",
                Body = new HitTrigger(),
                EndsAtTarget = true,
                OnArrived = { () => arrivals++ },
            }
        );

        game.WaitFor(() => clipper.Collider.Enabled, 3);
        // The rush began 6 away and has to end at the player, neither short of him nor past him,
        // and report its arrival once.
        Assert.Equal((1, true), (arrivals, clipper.Distance < 1));
    }

    [Fact]
    public void ARushCanGatherSpeed()
    {
        using var game = new TestGame();
        var clipper = SeeRush(
            game,
            new RushAttack
            {
                Movement = "Move",
                Body = new HitTrigger(),
                Length = 13,
                Speed = 12,
                SpeedCurve = Curve.Linear((0, .2f), (1, 1)),
            }
        );

        // The first tenth of a second is measured as soon as the rush has set off, at the slow end
        // of the curve.
        var (early, late) = (Run(), 0f);
        // Keeps the fastest stretch, because the last one may hold a moment in which the clipper
        // already stands.
        while (!clipper.Collider.Enabled)
            late = MathF.Max(late, Run());
        // At .2 of a Speed of 12 a tenth of a second covers about .24, at full speed 1.2, so the
        // start is well below a third. The lower limit makes sure that it was moving at all.
        Assert.InRange(early, .1f, late / 3);

        // Moves the game on by a tenth of a second and returns how far the clipper came in it, so
        // each call uses up some of the rush.
        float Run()
        {
            var before = clipper.Transform.Position;
            game.RunFor(.1f);
            return Vectors.FlatDistance(before, clipper.Transform.Position);
        }
    }

    [Fact]
    public void AnEnemyThatRollsSeveralTimesTurnsOnFromWhereItIs()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var courier = Couriers.Courier();
        courier.Transform.Position = place + new Vector3(0, 0, 5);
        game.Add(courier).Need<Enemy>().SetStats(Couriers.OnFloor(2), "");
        var animator = courier.GetInChildren<Animator>()!;

        game.WaitFor(() => animator.State == CourierClips.Roll.Name, 20);
        var before = 0f;
        // Samples the clip thirty times a second for as long as the roll is shown.
        while (animator.State == CourierClips.Roll.Name)
        {
            var now = animator.PhaseOf();
            // The phase may fall back only when the last roll was nearly over, above .8. Dropping
            // from .5 to 0 would mean that the clip was started again in the middle of a roll.
            Assert.True(now >= before || before > .8f, $"From {before:0.00} to {now:0.00}.");
            before = now;
            game.RunFor(1 / 30f);
        }
    }

    [Fact]
    public void AnEnemyThatIsInterruptedWhileItCrumblesIsWholeAgain()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var clipper = Fight(game, place + new Vector3(2, 0, 0), new DissolveAttack { Seconds = 2 });
        var body = clipper.GetInChildren<SkinnedRenderer>()!;

        // Waits until the body is visibly on its way to being gone, so that there is something to
        // take back.
        game.WaitFor(() => body.Surface is { Dissolve: > .4f }, 10);
        clipper.Need<EnemyStun>().Stun(.5f);
        game.RunFor(.1f);
        // The stun breaks the attack off, and the half-dissolved surface has to go with it.
        Assert.Null(body.Surface);

        // The next attempt is left to finish. The body then stays dissolved until a new life
        // clears it.
        game.WaitFor(() => body.Surface is { Dissolve: 1 }, 20);
        clipper.SetStats(Clippers.OnFloor(1), "");
        Assert.Null(body.Surface);
    }

    [Fact]
    public void AnEnemyThatHasCrumbledAwayIsSeenAgainWhenItCanNotGoOn()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var clipper = Clippers.Clipper();
        // The dissolving is over while the sequence still waits, so the stun strikes a later task
        // and the body must be shown again all the same.
        clipper.Add(
            new Special
            {
                StartDelay = .5f,
                Attack = new SequenceTask
                {
                    new DissolveAttack(),
                    new WaitTask { Seconds = 9 },
                },
            }
        );
        clipper.Transform.Position = place + new Vector3(2, 0, 0);
        var enemy = game.Add(clipper).Need<Enemy>();
        enemy.SetStats(Clippers.OnFloor(1), "");
        var body = enemy.GetInChildren<SkinnedRenderer>()!;

        game.WaitFor(() => body.Surface is { Dissolve: 1 }, 10);
        // The blink writes to the same surface as the dissolving. When it ends it may remove only
        // its own part, or the body would be seen too early.
        enemy.Need<EmissionHighlighter>().Blink(Color.White, seconds: .1f);
        game.RunFor(1);
        Assert.Equal(1, body.Surface!.Dissolve);
        enemy.Need<EnemyStun>().Stun(.5f);
        game.RunFor(.1f);
        Assert.Null(body.Surface);
    }

    /// <summary>Letters used to fly on to the town, and came down there.</summary>
    [Fact]
    public void NothingIsThrownAfterAPlayerWhoHasGoneHome()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        var gnaw = Gnaws.OnFloor(1).Spawn(place + new Vector3(0, 0, 8), Quaternion.Identity, "left");
        // The gnaw has to be in the middle of an attack when the player leaves, or there would be
        // nothing to hold back.
        game.WaitFor(() => gnaw.LockState, 10);

        player.IsInTown = true;
        game.RunFor(4);
        // Four seconds are given for a throw that was begun to come down. No area may be left by
        // it.
        Assert.Empty(game.Game.Scenes.FindAll<AreaEffects>());
    }

    /// <summary>
    /// The body is declared before the shot that takes it. Parts names the pool of what the rocket
    /// breaks into.
    /// </summary>
    private static GameObject Rocket() =>
        new("Rocket")
        {
            new GameObject("Body").As(out var body),
            new LobbedShot
            {
                Pool = Rockets,
                Body = body,
                Parts = RimeShots.Icicles,
            },
        };

    /// <summary>Places an enemy that has just set off, and a player who stands still and bears it.</summary>
    private Enemy SeeRush(TestGame game, RushAttack rush)
    {
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var clipper = Fight(game, place + new Vector3(0, 0, 6), rush);
        // The collider goes off when the rush sets off, so the caller gets the enemy at the start
        // of its way and can wait for the collider to come back.
        game.WaitFor(() => !clipper.Collider.Enabled, 10);
        return clipper;
    }

    /// <summary>
    /// Returns at once, before the attack begins. The delay of half a second leaves callers time to
    /// add objects or set an arena.
    /// </summary>
    private static Enemy Fight(TestGame game, Vector3 place, SpecialAttack attack)
    {
        var clipper = Clippers.Clipper();
        clipper.Add(new Special { StartDelay = .5f, Attack = attack });
        clipper.Transform.Position = place;
        var enemy = game.Add(clipper).Need<Enemy>();
        // The special has to be on the body before the enemy's life starts here.
        enemy.SetStats(Clippers.OnFloor(1), "");
        return enemy;
    }

    /// <summary>
    /// Stands in a circle like a second player but has no health or controls, so only its place
    /// matters.
    /// </summary>
    private sealed class Fellow : Component, IDetectable
    {
        public bool IsDetectable => true;

        /// <summary>
        /// IsDetectable stays true, so there is no change to report, and listeners needn't be kept.
        /// </summary>
        event Action<IDetectable>? IDetectable.DetectionChanged
        {
            add { }
            remove { }
        }
    }
}
