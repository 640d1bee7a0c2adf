/*
 * Assembles an enemy that throws findings from its eyeglass and has a special attack with beams.
 * `OnFloor` makes a template from `Pool`, and the body built for that pool takes its shots out of
 * `Findings`. Two special attacks share one beam line, one sound and the same pair of clips, so a
 * change to any of these touches both.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Items;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Enemies;

/// <summary>One enormous eyeglass. Three red lines look for the player, and where they meet it gets hot.</summary>
[Content]
public static class Inspectors
{
    private static readonly Color Red = Color.Hex(0xFF3B5A);

    /// <summary>
    /// `Aim` and `Beam` are registered here and looked for by name in both special attacks. The
    /// landing is tied to the fall by `nameof`, so the compiler catches a renamed `Land`.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            InspectorClips.Stand,
            InspectorClips.Search,
            InspectorClips.Hurt,
            InspectorClips.Faint.On(InspectorClips.FaintLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Shot(InspectorClips.Mark, InspectorClips.MarkFlies)
        )
        .WithSpecials(InspectorClips.Aim, InspectorClips.Beam);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Lens,
            Blow = GameSounds.Staple,
            Cry = GameSounds.NibSqueaks,
            LastCry = GameSounds.Shatter,
            Talk = GameSounds.ClerkMutters,
        };

    /// <summary>
    /// The references are builder methods, not finished objects, so `FlyingFinding` can name
    /// `Findings` as the pool it belongs to.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = InspectorBody);
    public static PoolData Findings => Assets.Asset<PoolData>(pool => pool.Reference = FlyingFinding);

    /// <summary>
    /// The 1.3 for health and damage is the same on every floor; only the floor number handed to
    /// `StaffNumbers.Make` differs.
    /// </summary>
    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("inspector", Pool, floor, health: 1.3f, damage: 1.3f);

    /// <summary>
    /// The order matters: `lens`, the three lines and `hiss` must be declared before the attacks
    /// that use them. The beam sits inside the lens object, which follows the head joint, while the
    /// left and right rays hang on the body itself and do not follow the head.
    /// </summary>
    public static GameObject InspectorBody() =>
        new("Inspector")
        {
            new StaffBody
            {
                Character = Inspector.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2.3f,
                Speed = 4.4f,
                AttackRange = 10,
                Stride = 3,
            }.AddTo,
            new GameObject("Lens")
            {
                new OnBone { Joint = J.Head, Place = Inspector.Lens },
                Ray(out var beam),
            }.As(out var lens),
            new GameObject("Left ray") { Ray(out var left) },
            new GameObject("Right ray") { Ray(out var right) },
            new EnemyRangeAttackState
            {
                ProjectileSpawnPoint = lens.Transform,
                ProjectilesPool = Findings,
                AimSeconds = .5f,
                SecondsBetweenBlows = 1.8f,
            },
            GameSounds.Fireball.ToObject(out var hiss, reach: 36),
            new Special
            {
                // Several of them would leave nobody time to strike back.
                StartDelay = 5,
                StartDistance = 12,
                Attack = new SelectorTask
                {
                    new SiegeAttack
                    {
                        // Both attacks take the same clips and the same middle line. Only the
                        // `BeamAttack` is also given the two side rays and a damage figure here.
                        Aim = InspectorClips.Aim.Name,
                        Burn = InspectorClips.Beam.Name,
                        Beam = beam,
                        OnStrike = { hiss.PlaySound },
                    },
                    new BeamAttack
                    {
                        Aim = InspectorClips.Aim.Name,
                        Burn = InspectorClips.Beam.Name,
                        Beam = beam,
                        Left = left,
                        Right = right,
                        Damage = 1.5f,
                        OnStrike = { hiss.PlaySound },
                    },
                },
            },
        };

    /// <summary>
    /// The body is kinematic and the collider a trigger, so physics only reports contacts and the
    /// flight is left to `SimpleProjectile`. The hit mask holds just the player's body, while walls
    /// and rocks are listed apart as obstacles.
    /// </summary>
    public static GameObject FlyingFinding() =>
        new("Flying finding", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .45f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer), HitEffectPool = WeaponImpacts.PeaPool },
            new SimpleProjectile
            {
                Pool = Findings,
                Speed = 12,
                Curvature = .4f,
                HowManyTargetsCanHit = 1,
                ObstacleMask = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks),
            },
            new GameObject("Body") { new MeshRenderer { Model = Inspector.Finding } },
        };

    /// <summary>
    /// Hands back the same line that it puts in the `out` parameter. So one call can add the line
    /// to an object and also give it a name for the attacks further down. It starts disabled and
    /// shows nothing until something turns it on.
    /// </summary>
    private static Line Ray(out Line line) =>
        line = new Line
        {
            Enabled = false,
            InWorld = true,
            Color = Red,
        };
}
