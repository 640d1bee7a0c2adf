/*
 * Runs enemy and camp tools in a small simulated game and checks what they leave behind: buildings
 * that share damage, drops locked by a camp, shots from a second hand, outlines, growing marks and
 * growing shots. Each test opens its own TestGame, builds bodies in code, adds them, and then
 * moves time on with Step, RunFor or WaitFor before it asserts, because the components do their
 * work while the game runs. Hut and Skull build the bodies that have no ready-made template here.
 * The Skulls pool is static and outlives a single game, so a shot has to be back before the next
 * one is taken.
 */
using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Buildings;
using Torvik.Enemies.Highlighting;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Specials;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Velmora;

namespace Torvik.Content.Enemies.Tests;

/// <summary>Tools for enemies and camps that only a few floors use, or none yet.</summary>
public sealed class EnemyToolTests
{
    /// <summary>
    /// The pool and Skull refer to each other. That works because Reference holds the method and
    /// calls it later, when Skulls has already been assigned.
    /// </summary>
    private static readonly PoolData Skulls = new() { Reference = Skull };

    /// <summary>
    /// Two huts stand under an object with an EnemyBuildingGroup and a third stands outside it, so
    /// the third shows that the damage comes from the group and not from the deaths alone.
    /// </summary>
    [Fact]
    public void BuildingsOfAGroupSufferTogetherAndFallWithTheLastWhoLivesThere()
    {
        using var game = new TestGame();
        var (_, place) = StaffTests.Enter(game);
        var door = new EnemySpawner { SpawnSettings = [new SpawnSet(Nibs.OnFloor(1), 4)], SpawnInterval = .1f };
        var (left, right, alone) = (Hut(), Hut(), Hut());
        game.Add(
            new GameObject("Street", at: place)
            {
                new EnemyBuildingGroup(),
                left,
                right,
                new GameObject("Door") { door },
            }
        );
        game.Add(alone);
        game.Step();

        door.StartSpawn();
        // The shares below are counted in quarters, so all four must have come before the first
        // one dies.
        game.WaitFor(() => door.SpawnedEnemies.Count == 4, 5);
        Beat(2);
        // Two of four are dead, so each hut of the group has lost 2/4 of its health and stands at
        // .5.
        Assert.Equal((.5f, .5f, 1f), (Health(left), Health(right), Health(alone)));
        Beat(2);
        Assert.Equal((0f, 0f, 1f), (Health(left), Health(right), Health(alone)));

        void Beat(int count)
        {
            // Index 0 is read afresh each time. The counts only come out right because a killed
            // enemy leaves SpawnedEnemies, so that the next one moves up to the front.
            for (var i = 0; i < count; i++)
                door.SpawnedEnemies[0].Health.Kill();
        }

        static float Health(GameObject hut) => hut.Need<LegacyHealth>().Percent;
    }

    /// <summary>
    /// Two eggs are dropped in the same camp: the first is lost when the camp's data is cleared,
    /// the second is released when the camp is completed.
    /// </summary>
    [Fact]
    public void WhatAnEnemyDropsIsLockedUntilItsCampIsWonAndGoesIfThatIsLeft()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        // Nine units away the player can't pick up an egg by standing on it, so its state depends
        // on the camp alone.
        player.Warp(place + new Vector3(0, 0, 9));
        var zone = new CombatZone { ManualSpawn = true };
        game.Add(
            new GameObject("Camp", at: place)
            {
                new SaveContainerContext { DataKey = "camp" },
                new SphereCollider { IsTrigger = true },
                new CombatZoneSave(),
                zone,
            }
        );

        var lost = Beat();
        zone.ClearData();
        Assert.False(lost.GameObject.Active);

        var egg = Beat();
        // A locked egg lies there visibly but already counts as collected, and Complete turns that
        // back to false.
        Assert.Equal((true, true), (egg.GameObject.Active, egg.IsCollected));
        zone.Complete();
        Assert.False(egg.IsCollected);
        // Now that the egg is unlocked, coming close must be enough to collect it.
        player.Warp(place);
        game.WaitFor(() => egg.IsCollected, 5);

        GenericCollectable Beat()
        {
            var sergeant = NightStaff.SergeantByDay();
            sergeant.Transform.Position = place;
            var enemy = game.Add(sergeant).Need<Enemy>();
            enemy.SetStats(SergeantBolts.OnFloor(1), "");
            // The arena ties the enemy to the camp and has to be set before the kill, since the
            // drop is made at death.
            enemy.Arena = zone.GameObject;
            enemy.Health.Kill();
            game.RunFor(1.2f);
            // Assert.Single also fails on a second egg, so the egg lost in the first round may not
            // turn up again in the second.
            return Assert.Single(game.Game.Scenes.FindAll<CurrencyCollectable>(), static one => one.Name == "Egg");
        }
    }

    [Fact]
    public void SomebodyCanShootThreeAtOnceOutOfTheOtherHand()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var stapler = Staplers.Stapler();
        // The hand hangs 7 above the stapler's feet, a height that tells its shots from those of
        // the usual hand.
        var hand = new GameObject("Other hand", at: new(0, 7, 0));
        stapler.Add(hand);
        var guns = stapler.Need<EnemyRangeAttackState>();
        guns.OtherSpawnPoints = new Dictionary<int, Transform> { [0] = hand.Transform };
        guns.ShotCount = 3;
        stapler.Transform.Position = place + new Vector3(0, 0, 7);
        game.Add(stapler).Need<Enemy>().SetStats(Staplers.OnFloor(1), "");

        game.WaitFor(() => Shots().Count > 0, 20);
        var shots = Shots().ConvertAll(static shot => shot.Transform.Position);
        Assert.Equal(3, shots.Count);
        // Between 5 and 8 above the floor means that the shots left from the raised hand at 7.
        Assert.All(shots, shot => Assert.InRange(shot.Y - place.Y, 5, 8));
        game.RunFor(.2f);
        // Directions rounded to two decimals must differ three times, so the shots spread and
        // don't fly side by side.
        Assert.Equal(3, Shots().ConvertAll(static shot => MathF.Round(shot.Transform.Forward.X, 2)).Distinct().Count());

        List<SimpleProjectile> Shots() => game.Game.Scenes.FindAll<SimpleProjectile>();
    }

    /// <summary>
    /// Outline and glow are written to the same Surface by two highlighters. Each must leave the
    /// other's part alone, and the Surface is null again once neither needs it.
    /// </summary>
    [Fact]
    public void ALineRoundABodyChangesItsColourAlsoWhileItGlows()
    {
        using var game = new TestGame();
        var body = new MeshRenderer();
        var lights = new EmissionHighlighter { Targets = [body] };
        var line = new ColorizedEmissionHighlighter { Targets = [body], EndColor = Color.Hex(0xFF0000) };
        game.Add(new GameObject("Boss") { body, lights, line });
        game.Step();
        Assert.Null(body.Surface);

        line.Highlight(duration: 1);
        game.RunFor(.5f);
        // After .5 of 1 second the green part has come about halfway down to the 0 of EndColor.
        Assert.Equal(.5f, body.Surface!.Outline!.Value.G, .05f);
        lights.Blink(Color.White, seconds: .2f);
        // Half of the .2 second blink has passed, so the glow is well above 0 when it is checked.
        game.RunFor(.1f);
        Assert.Equal((true, true), (body.Surface.EmissionStrength > .1f, body.Surface.Outline is not null));
        game.RunFor(1);
        Assert.Equal(line.EndColor, body.Surface.Outline);

        line.Enabled = false;
        // Switching the line off clears the surface at once, without a step of the game in
        // between.
        Assert.Null(body.Surface);
        lights.Blink(Color.White, seconds: .2f);
        game.RunFor(.1f);
        // The new blink creates a surface again, and the outline of the disabled line must not
        // return with it.
        Assert.Null(body.Surface!.Outline);
    }

    [Fact]
    public void AMarkCanGrowUntilItIsFull()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        player.Control.Lock(this);
        var clipper = Clippers.Clipper();
        clipper.Add(
            new Special
            {
                StartDelay = .5f,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Circle(6),
                    Movement = "Gloat",
                    Lands = .5f,
                    GrowsFrom = .2f,
                },
            }
        );
        clipper.Transform.Position = place + new Vector3(0, 0, 2);
        game.Add(clipper).Need<Enemy>().SetStats(Clippers.OnFloor(1), "");

        game.WaitFor(() => AttackField.IsAnyShown, 10);
        game.Step();
        var mark = game.Game.Scenes.Find<AttackField>()!;
        // The mark starts at GrowsFrom times the full radius, .2 * 6 = 1.2. The upper limit leaves
        // room for what it has grown since it was shown.
        Assert.InRange(mark.Need<Sector>().Radius, 1.2f, 2);
        game.RunFor(.5f);
        Assert.InRange(mark.Need<Sector>().Radius, 3, 4.5f);
        game.WaitFor(() => mark.Filled >= 1, 2);
        // The mark reaches its full radius of 6 when it is filled, not before or after.
        Assert.Equal(6, mark.Need<Sector>().Radius, .3f);
    }

    [Fact]
    public void AShotCanGrowOutOfNothingEachTime()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        player.Hittable.SetInvincibility(true);
        var nib = game.Add(Nibs.Nib()).Need<Enemy>();
        nib.SetStats(Nibs.OnFloor(1), "");
        // The second round takes a shot from the pool again, and would fail if the size of the
        // first flight were left on it.
        for (var shots = 0; shots < 2; shots++)
        {
            var skull = Pools.Get<EnemyShot>(Skulls, at: place);
            skull.Fire(nib, Vector3.UnitZ, new(), player.Transform);
            Assert.InRange(skull.Body.Transform.LocalScale.X, .001f, .1f);
            game.RunFor(.2f);
            // Half of the .4 seconds of growth has passed, so the body has half of its own size of
            // 2.
            Assert.Equal(1, skull.Body.Transform.LocalScale.X, .1f);
            game.RunFor(.4f);
            // At .6 seconds the growth is over, and the size must be exactly 2 with nothing added.
            Assert.Equal(2, skull.Body.Transform.LocalScale.X);
            // The shot has to be inactive, and so back in its pool, before the next round asks for
            // one.
            game.WaitFor(() => !skull.GameObject.Active, 5);
        }
    }

    /// <summary>
    /// The dust and the detector are declared by As(out ...) while the object is being built, so
    /// they must stand above the EnemyBuilding that takes them.
    /// </summary>
    private static GameObject Hut() =>
        new("Hut")
        {
            new BoxCollider(),
            new LegacyHealth { InitHealth = 100 },
            new ParticleSystem().As(out var dust),
            new GameObject("Near")
            {
                new SphereCollider { IsTrigger = true },
                new PlayerDetector().As(out var near),
            },
            new EnemyBuilding { PlayerDetector = near, HitParticle = dust },
        };

    /// <summary>
    /// The body's size of 2 is the size the shot grows to. With a Speed and a Lifetime of 1 it
    /// flies about one unit, which leaves time to measure it.
    /// </summary>
    private static GameObject Skull() =>
        new("Skull")
        {
            new SphereCollider { IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = 0 },
            new GameObject("Body", size: new(2)).As(out var body),
            new EnemyShot
            {
                Pool = Skulls,
                Body = body,
                Speed = 1,
                Lifetime = 1,
                SecondsToGrow = .4f,
            },
        };
}
