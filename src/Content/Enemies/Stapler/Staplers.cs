/*
 * Builds the light and the heavy stapler and the staple that both of them shoot. The templates
 * name a pool, each of those pools refers to a factory method, and both factories go through Make,
 * which gives the attack state the common Shots pool. StaplerShot builds what that pool holds and
 * is told the same pool in turn. The two enemies differ in name, body, shot count and the numbers
 * in their templates, so a change in Make touches both.
 */
using Torvik.Combat;
using Torvik.Content.Items;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Enemies;

/// <summary>Shoots staples and walks backwards.</summary>
[Content]
public static class Staplers
{
    /// <summary>
    /// Shot pairs the aiming clip with the moment in it at which the staple leaves. Both staplers
    /// use this controller, so the heavy one fires at the same moment of the clip.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves.Clerk(
        StaffMoves.Shot(StaplerClips.Aim, StaplerClips.AimFires)
    );

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Staple,
            Blow = GameSounds.Staple,
            Cry = GameSounds.NibSqueaks,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.ClerkMutters,
            IsArmed = true,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Stapler);

    /// <summary>The staplers of the Counting House.</summary>
    public static PoolData HeavyPool => Assets.Asset<PoolData>(pool => pool.Reference = HeavyStapler);
    /// <summary>
    /// Refers to the method without calling it, as StaplerShot itself reads Shots for its
    /// projectile.
    /// </summary>
    public static PoolData Shots => Assets.Asset<PoolData>(pool => pool.Reference = StaplerShot);

    /// <summary>
    /// Less health but more damage per template than the heavy one, which has 1 and .6. Three heavy
    /// hits come to 1.8, twice the .9 of a single staple here.
    /// </summary>
    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("stapler", Pool, floor, health: .7f, damage: .9f);

    /// <summary>
    /// Three staples at once, with room for a player between them. Anybody close in front of him is hit by all of them.
    /// </summary>
    public static EnemyTemplate HeavyOnFloor(int floor) =>
        StaffNumbers.Make("heavy_stapler", HeavyPool, floor, health: 1, damage: .6f);

    public static GameObject Stapler() => Make("Stapler", Enemies.Stapler.Body, shots: 1);

    /// <summary>
    /// The shot count matches the three mouths that HeavyBody is built with (-24, 0 and 24
    /// degrees). Nothing ties the two together, so change them as a pair.
    /// </summary>
    public static GameObject HeavyStapler() => Make("Heavy stapler", Enemies.Stapler.HeavyBody, shots: 3);

    /// <summary>
    /// The Mouth object is made before the attack state, which needs its transform as the spawn
    /// point. It sits on the tool joint and so follows the stapler as it is animated. There is one
    /// Mouth however many shots are asked for: the heavy stapler's three staples start from the
    /// same point and part by ShotAngle.
    /// </summary>
    private static GameObject Make(string name, Character body, int shots) =>
        new(name)
        {
            new StaffBody
            {
                Character = body,
                Moves = Moves,
                Voice = Voice,
                Height = 2,
                Speed = 5,
                AttackRange = 9.5f,
            }.AddTo,
            new GameObject("Mouth")
            {
                new OnBone { Joint = J.Tool, Place = new(0, -.5f, .9f) },
            }.As(out var mouth),
            new EnemyRangeAttackState
            {
                ProjectileSpawnPoint = mouth.Transform,
                ProjectilesPool = Shots,
                ShotCount = shots,
                ShotAngle = 16,
                AimSeconds = .5f,
                SecondsBetweenBlows = 1.4f,
            },
        };

    /// <summary>A staple that is slow enough for players to step out of its way.</summary>
    public static GameObject StaplerShot() =>
        new("Stapler's shot", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .45f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer) },
            new SimpleProjectile
            {
                Pool = Shots,
                Speed = 13,
                Curvature = .5f,
                HowManyTargetsCanHit = 1,
                ObstacleMask = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks),
                ObstacleEffectPool = WeaponImpacts.MuzzlePool,
            },
            new MeshRenderer { Model = Models.Shots.Staple },
            new Trail
            {
                Lifetime = .22f,
                Width = .3f,
                Color = Color.Hex(0xFF6A4A).WithAlpha(.75f),
            },
        };
}
