/*
 * Puts the snow clerk together as an enemy who attacks from a distance, along with the two things
 * he sends off. OnFloor joins his numbers to a pool, which refers to SnowClerkBody. That body
 * throws with either hand, and an index ties together clip, visible ball and starting point: 0 is
 * the right hand, 1 the left. The ranged attack draws on Snowballs and the special on Boulders,
 * and each shot names the pool it belongs to.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Combat;
using Torvik.Content.Bosses;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Content.Enemies;

/// <summary>
/// A scarf up to the eyes. Small snowballs fly, out of whichever hand is warmer. The large one is rolled: slowly, and
/// through everything.
/// </summary>
[Content]
public static class SnowClerks
{
    /// <summary>
    /// These indexes have to match NormalIndexes in SnowClerkBody, and 1 is also the key in
    /// OtherSpawnPoints. If they part, a ball may start from the wrong hand.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            SnowClerkClips.Shiver,
            SnowClerkClips.Trudge,
            SnowClerkClips.Hurt,
            SnowClerkClips.Freeze,
            Throw(SnowClerkClips.Throw, SnowClerk.Handful, index: 0),
            Throw(SnowClerkClips.LeftThrow, SnowClerk.LeftHandful, index: 1)
        )
        .WithSpecials(SnowClerkClips.Push);

    /// <summary>
    /// Made anew at each read, so no two bodies are built with the same voice object, while Moves
    /// is shared.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Snow,
            Blow = GameSounds.Swing,
            Cry = StaffSounds.Snow,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.ClerkMutters,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = SnowClerkBody);
    /// <summary>
    /// Snowball names this pool, and this pool names Snowball. Reference is given the method and
    /// not its result, so that neither has to be finished before the other. The boulders do the
    /// same.
    /// </summary>
    public static PoolData Snowballs => Assets.Asset<PoolData>(pool => pool.Reference = Snowball);
    public static PoolData Boulders => Assets.Asset<PoolData>(pool => pool.Reference = SnowBoulder);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("snow_clerk", Pool, floor, health: 1, damage: 1);

    public static GameObject SnowClerkBody() =>
        new("Snow clerk")
        {
            new StaffBody
            {
                // An AttackRange of 9 replaces StaffBody's 2.1, which is meant for fists. Each
                // ball has a renderer of its own and is listed in PutAway by its model's name,
                // because it should be seen only during a throw.
                Character = SnowClerk.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 1.9f,
                Speed = 4.6f,
                AttackRange = 9,
                Stride = 2.8f,
            }.AddTo,
            new SkinnedRenderer { Model = SnowClerk.Handful },
            new SkinnedRenderer { Model = SnowClerk.LeftHandful },
            new Belongings { PutAway = [SnowClerk.Handful.Name, SnowClerk.LeftHandful.Name] },
            new GameObject("Hand") { new OnBone { Joint = J.Tool } }.As(out var hand),
            new GameObject("Left hand") { new OnBone { Joint = J.HandL } }.As(out var leftHand),
            new EnemyRangeAttackState
            {
                NormalIndexes = [0, 1],
                ProjectileSpawnPoint = hand.Transform,
                OtherSpawnPoints = new Dictionary<int, Transform> { [1] = leftHand.Transform },
                ProjectilesPool = Snowballs,
                AimSeconds = .5f,
            },
            GameSounds.Rumble.ToObject(out var rumble, volume: .5f, reach: 30),
            new Special
            {
                StartDelay = 5,
                StartDistance = 11,
                Attack = new VolleyAttack
                {
                    Movement = SnowClerkClips.Push.Name,
                    Lands = SnowClerkClips.PushLetsGo,
                    Shots = Boulders,
                    Count = 1,
                    Length = 15,
                    Width = 3.2f,
                    Damage = 1.4f,
                    KnockBack = 12,
                    OnStrike = { rumble.PlaySound },
                },
            },
        };

    /// <summary>
    /// The body is kinematic, so SimpleProjectile moves it and not the physics. Players are found
    /// through the HitMask, walls and rocks through the ObstacleMask; both end in the same burst of
    /// snow. One target uses the ball up.
    /// </summary>
    public static GameObject Snowball() =>
        new("Snowball", layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = .45f, IsTrigger = true },
            new Rigidbody { Kinematic = true },
            new HitTrigger { HitMask = Layers.Mask(PlayerFacade.BodyLayer), HitEffectPool = StaffBursts.SnowPool },
            new SimpleProjectile
            {
                Pool = Snowballs,
                Speed = 12,
                Curvature = 1.6f,
                HowManyTargetsCanHit = 1,
                ObstacleMask = Layers.Mask(WorldLayers.Walls, WorldLayers.Rocks),
                ObstacleEffectPool = StaffBursts.SnowPool,
            },
            StaffShots.Tumbling(SnowClerk.Snowball),
        };

    /// <summary>
    /// A Speed of 6.5 over a Lifetime of 2.6 makes 16.9, which covers the special's Length of 15.
    /// If either is lowered, check that the boulder still gets to the end of its lane.
    /// </summary>
    public static GameObject SnowBoulder() =>
        BossParts
            .Shot("Snow boulder", SnowClerk.Boulder, Color.White, Color.Hex(0xBFE4FF), out var body)
            .With(
                new EnemyShot
                {
                    Pool = Boulders,
                    Body = body,
                    Speed = 6.5f,
                    Height = .8f,
                    Lifetime = 2.6f,
                }
            );

    /// <summary>
    /// The inner call shows the ball in the hand from .22 to .66, and the outer one sets off the
    /// shot at .66. Both use ThrowLetsGo, so the ball leaves the hand just as the real one appears.
    /// The model has to belong to the hand that the clip moves.
    /// </summary>
    private static (int Index, Clip Clip) Throw(Clip clip, Model ball, int index) =>
        StaffMoves.Shot(
            StaffMoves.Throw(clip, ball, SnowClerkClips.ThrowTakes, SnowClerkClips.ThrowLetsGo),
            SnowClerkClips.ThrowLetsGo,
            index
        );
}
