/*
 * Builds the two projectiles, the explosion and the pools for all three. A pea carries a trigger
 * and deals its hits itself on the way. A staple has no collider or hit trigger: it knows a pool
 * of explosions, and the Bang taken from there does the hitting within its radius. As with the
 * impacts, a pool keeps the method that builds the object, and the object names the pool to which
 * it belongs.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Items;

/// <summary>The shots of ranged weapons.</summary>
[Content]
public static class WeaponShots
{
    /// <summary>
    /// What ends the flight of either projectile. Enemies and players are left out because they are
    /// hit through Everybody instead.
    /// </summary>
    private static readonly uint Obstacles = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks);

    /// <summary>The shooter decides whom of them the shot spares.</summary>
    private static readonly uint Everybody = Layers.Mask(WorldLayers.Enemies, PlayerFacade.BodyLayer);

    /// <summary>
    /// Holds the method uncalled, because Pea itself asks for this pool while it is being built.
    /// </summary>
    public static PoolData Peas => Assets.Asset<PoolData>(pool => pool.Reference = Pea);
    public static PoolData Staples => Assets.Asset<PoolData>(pool => pool.Reference = Staple);
    public static PoolData Bangs => Assets.Asset<PoolData>(pool => pool.Reference = Bang);

    /// <summary>
    /// The trigger's radius of .9 is far wider than the visible tail of .16, so a near miss still
    /// counts as a hit. The body is kinematic: SimpleProjectile moves it, not forces.
    /// </summary>
    public static GameObject Pea() =>
        new("Pea", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .9f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Everybody, HitEffectPool = WeaponImpacts.PeaPool },
            new SimpleProjectile
            {
                Pool = Peas,
                // A pea goes on to enemies further behind.
                LifetimeAfterHit = .3f,
                Overshoot = 4,
                Speed = 26,
                Curvature = .8f,
                ObstacleMask = Obstacles,
                ObstacleEffectPool = WeaponImpacts.PeaPool,
            },
            new MeshRenderer { Model = Shots.Pea },
            Tail(Color.Hex(0x9BF05A), width: .16f),
        };

    /// <summary>
    /// Slower than a pea, with 20 against 26, and with a stronger curve.
    /// </summary>
    public static GameObject Staple() =>
        new("Staple", layer: WorldLayers.Detectors)
        {
            new ExplodingProjectile
            {
                // Two pools that must not be mixed up: this one takes back the staple itself, the
                // next one supplies the blast.
                Pool = Staples,
                ExplosionPool = Bangs,
                ExplosionRadius = 3,
                Speed = 20,
                Curvature = 2.2f,
                // The player aims behind its target already, and this shot is to burst on the target.
                Overshoot = -1,
                ObstacleMask = Obstacles,
            },
            new MeshRenderer { Model = Shots.Staple },
            Tail(Color.Hex(0xFF9A3A), width: .22f),
        };

    /// <summary>
    /// The blast of a staple. Its second handler shakes the camera only if the offender has a
    /// PlayerFacade that is not a fellow's. Without an offender or a facade the chain yields null,
    /// and null == false is false, so nothing shakes.
    /// </summary>
    [Unseen]
    public static GameObject Bang()
    {
        var sound = GameSounds.Explosion.ToObject(out var boom, volume: .5f, pitchDeviation: .08f, reach: 60);
        // The order matters: Fire has to stand before Explosion, which takes the particle system
        // from its out variable. DisposeDelay leaves time for the smoke, whose last wisps are gone
        // after .05 + 1.4 = 1.45 seconds.
        return new("Bang")
        {
            sound,
            Fire(out var fire),
            new Explosion
            {
                OwnPool = Bangs,
                ExplodeParticle = fire,
                HitMask = Everybody,
                DisposeDelay = 2.5f,
                OnExploded =
                {
                    _ => boom.PlaySound(),
                    static blow =>
                    {
                        // In a match everybody's shots are seen, but only the player's own are felt.
                        if (blow.Offender?.Get<PlayerFacade>()?.IsOfFellow == false)
                            CameraRig.Main?.Shake(1.6f, .35f);
                    },
                },
            },
        };
    }

    /// <summary>
    /// The length follows from the speed: a pea covers about 26 * .16 = 4.2 while its tail lasts, a
    /// staple 3.2.
    /// </summary>
    private static Trail Tail(Color color, float width) =>
        new()
        {
            Lifetime = .16f,
            Width = width,
            Color = color.WithAlpha(.7f),
        };

    /// <summary>
    /// Hands out the main system so that Explosion can start it. Sparks and smoke hang beneath its
    /// object and, like it, do not play at once, so a pooled blast stays dark until it goes off.
    /// </summary>
    private static GameObject Fire(out ParticleSystem fire)
    {
        fire = new ParticleSystem
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 12)],
            Duration = .1f,
            Shape = new Ball(.5f),
            Lifetime = (.16f, .34f),
            Speed = (2, 7),
            Drag = 5,
            Size = (.6f, 1.2f),
            SizeOverLife = static age => 1 - age * .6f,
            Color = Color.Hex(0xFFB84A),
            OtherColor = Color.Hex(0xFF6A2A),
            Look = new Puff { Added = .3f, Hardness = .5f },
            MaxCount = 40,
        };
        return new("Fire", at: new(0, .3f, 0))
        {
            fire,
            new GameObject("Sparks") { Sparks() },
            new GameObject("Smoke") { Smoke() },
        };
    }

    /// <summary>
    /// Flung upwards and pulled back down by gravity, unlike the fire, which has none set.
    /// </summary>
    private static ParticleSystem Sparks() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(0, 26)],
            Duration = .1f,
            Shape = new Ball(.2f) { Upwards = true },
            Lifetime = (.3f, .6f),
            Speed = (6, 14),
            Gravity = 16,
            Size = (.04f, .07f),
            Color = Color.Hex(0xFFE2A0),
            OtherColor = Color.Hex(0xFF8A3A),
            Look = new Spark(),
            MaxCount = 80,
        };

    /// <summary>
    /// Starts .05 later than fire and sparks and outlives both. The negative gravity lets it rise,
    /// and it grows from .6 to 1.5 of its size. A longer lifetime needs a look at DisposeDelay in
    /// Bang.
    /// </summary>
    private static ParticleSystem Smoke() =>
        new()
        {
            PlaysAtOnce = false,
            Bursts = [new(.05f, 9)],
            Duration = .2f,
            Shape = new Ball(.6f) { Upwards = true },
            Lifetime = (.7f, 1.4f),
            Speed = (1, 2.6f),
            Drag = 2,
            Gravity = -1,
            Size = (.5f, .9f),
            SizeOverLife = static age => .6f + age * .9f,
            Color = Color.Hex(0x6A5E6C).WithAlpha(.45f),
            MaxCount = 30,
        };
}
