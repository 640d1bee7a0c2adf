/*
 * Assembles the elite sergeant from his animator, voice, pools and the objects they build. OnFloor
 * hands the body pool to StaffNumbers for a given floor. The body carries two attacks: the ranged
 * one draws on Pencils, and the special lob draws on Volleys, whose shot draws on PencilRain when
 * it bursts. Strike times come from SergeantBoltClips, so attack and movement agree. Elements of
 * an initialiser run from top to bottom, so a part caught with "out var" must stand above those
 * that use it.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Hero.Presence;
using Torvik.Places;

namespace Torvik.Content.Enemies;

/// <summary>On duty at night. What he shoots straight up comes down again, all of it.</summary>
[Content]
public static class SergeantBolts
{
    /// <summary>
    /// Leap has to be registered here because the special asks for it by name. The tread marks .25
    /// and .75 are phases of March, at which the body is lowest, while the other numbers are
    /// seconds. With nameof, renaming Land carries through to the event.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            SergeantBoltClips.Attention,
            StaffMoves.Tread(SergeantBoltClips.March, .25f, .75f),
            SergeantBoltClips.Hurt,
            SergeantBoltClips.WindDown.On(SergeantBoltClips.WindDownLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Shot(SergeantBoltClips.Shoot, SergeantBoltClips.ShootFires)
        )
        .WithSpecials(SergeantBoltClips.Leap);

    /// <summary>
    /// Builds a new StaffVoice at each read, since it is a computed property and not a stored one.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.Lever,
            Blow = GameSounds.Staple,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.CageRattles,
            Size = 1.8f,
            IsArmed = true,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = SergeantBoltBody);
    /// <summary>
    /// Reference receives the builder method itself, not an object. FlyingPencil reads this pool
    /// for its own projectile, so calling the builder here would send the two round in a circle.
    /// The same holds for Volleys and PencilVolley.
    /// </summary>
    public static PoolData Pencils => Assets.Asset<PoolData>(pool => pool.Reference = FlyingPencil);
    /// <summary>
    /// The volley flies unseen: its Body is an empty object, so there is a transform to move but
    /// nothing to draw.
    /// </summary>
    public static PoolData Volleys => Assets.Asset<PoolData>(pool => pool.Reference = PencilVolley);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.MakeElite("sergeant_bolt", Pool, floor);

    /// <summary>
    /// The mouth follows the tool bone at an offset, so pencils start from the weapon in whatever
    /// pose he holds it. The special plays Leap by name and strikes at LeapShoots, .62 seconds in,
    /// at the top of the jump.
    /// </summary>
    public static GameObject SergeantBoltBody() =>
        new("Sergeant Bolt")
        {
            new StaffBody
            {
                Character = SergeantBolt.Body,
                Look = SergeantBolt.Armed,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_sergeant_bolt",
                Height = 3.4f,
                Girth = 1,
                Speed = 4.4f,
                AttackRange = 10,
                Stride = 3.2f,
                Weight = 6,
            }.AddTo,
            GameSounds.StepOnMetal.ToObject(out var boots, volume: .7f, pitchDeviation: .05f, reach: 30),
            new GenericStepSounds { FramedSound = boots },
            new GameObject("Mouth")
            {
                new OnBone { Joint = J.Tool, Place = new(0, -.45f, .65f) },
            }.As(out var mouth),
            new EnemyRangeAttackState
            {
                ProjectileSpawnPoint = mouth.Transform,
                ProjectilesPool = Pencils,
                AimSeconds = .4f,
            },
            GameSounds.Wings.ToObject(out var whirr, reach: 40),
            new Special
            {
                StartDelay = 4,
                Attack = new LobAttack
                {
                    Movement = SergeantBoltClips.Leap.Name,
                    Lands = SergeantBoltClips.LeapShoots,
                    Warning = .9f,
                    Shots = Volleys,
                    Damage = 1.4f,
                    Rest = 1,
                    IsInvincible = true,
                    OnStrike = { whirr.PlaySound },
                },
            },
        };

    /// <summary>
    /// Hits and obstacles use separate masks: the trigger looks for the player's body layer, the
    /// projectile for walls and rocks. The model's quarter turn sits on the child, which leaves the
    /// root's own rotation free for the flight.
    /// </summary>
    public static GameObject FlyingPencil() =>
        new("Flying pencil", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .45f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
            new SimpleProjectile
            {
                Pool = Pencils,
                Speed = 15,
                Curvature = .4f,
                HowManyTargetsCanHit = 1,
                ObstacleMask = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks),
            },
            new GameObject("Body", turn: new(-90, 0, 0)) { new MeshRenderer { Model = SergeantBolt.Pencil } },
        };

    /// <summary>Pencils that the player sees only when they come back.</summary>
    public static GameObject PencilVolley() =>
        new("Pencil volley")
        {
            new GameObject("Nothing").As(out var body),
            GameSounds.Staple.ToObject(out var clatter, reach: 36),
            new LobbedShot
            {
                Pool = Volleys,
                Body = body,
                Radius = 5.7f,
                ShortestFlight = 1.5f,
                BurstPool = PencilRain.Pool,
                OnBurst = { clatter.PlaySound },
            },
        };
}
