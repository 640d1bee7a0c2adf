/*
 * Sets up the forecaster and the two things he sends out, each with its own pool. His ranged
 * attack lobs a FlyingCloud from Clouds, and where that bursts it leaves a Shower from Showers,
 * which does the raining. The cloud on his string is a separate model, which the throw in Moves
 * keeps in step with the shot.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>
/// A cloud on a string. He lets it go, and it rains where the player is: it follows, but not as fast as he runs.
/// </summary>
[Content]
public static class Forecasters
{
    /// <summary>The height of the cloud above the place where it rains, in world units.</summary>
    private const float CloudHeight = 3;

    /// <summary>
    /// LetGoLeaves goes to both Throw and Shot, so that the cloud in his hand and the one in flight
    /// change places at the same moment.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves.Fighter(
        ForecasterClips.Stand,
        ForecasterClips.Walk,
        ForecasterClips.Hurt,
        ForecasterClips.Soak,
        StaffMoves.Shot(
            StaffMoves.Throw(ForecasterClips.LetGo, Forecaster.Cloud, .02f, ForecasterClips.LetGoLeaves),
            ForecasterClips.LetGoLeaves
        )
    );

    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.Rumble,
            Blow = GameSounds.Wings,
            Cry = GameSounds.NibSqueaks,
            LastCry = GameSounds.Splash,
            Talk = GameSounds.ClerkMutters,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = ForecasterBody);
    public static PoolData Clouds => Assets.Asset<PoolData>(pool => pool.Reference = FlyingCloud);
    /// <summary>
    /// FlyingCloud refers to this pool as its AreaPool, and Shower names it as its own Pool.
    /// </summary>
    public static PoolData Showers => Assets.Asset<PoolData>(pool => pool.Reference = Shower);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("forecaster", Pool, floor, health: 1.3f, damage: 1.1f);

    /// <summary>
    /// The shot starts at 2.8 - 3 = -.2, below his feet, because FlyingCloud carries its body
    /// CloudHeight above its root. The cloud is thus first seen at 2.8, and stays there if
    /// CloudHeight is changed.
    /// </summary>
    public static GameObject ForecasterBody() =>
        new("Forecaster")
        {
            new StaffBody
            {
                // With an AttackRange of 10 and a retreat that starts at 6, he has the band
                // between them to throw from.
                Character = Forecaster.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2.2f,
                Speed = 4.6f,
                AttackRange = 10,
                Stride = 3,
            }.AddTo,
            new SkinnedRenderer { Model = Forecaster.Cloud },
            new Belongings(),
            new GameObject("String", at: new(0, 2.8f - CloudHeight, 0)).As(out var loose),
            new EnemyRangeAttackState
            {
                ProjectileSpawnPoint = loose.Transform,
                ProjectilesPool = Clouds,
                IsLobbing = true,
                DistanceToStartRunningAway = 6,
                SecondsBetweenBlows = 3.2f,
            },
        };

    /// <summary>
    /// Only the body is raised: the root travels at the level where the rain is to fall, and the
    /// shower is left there.
    /// </summary>
    public static GameObject FlyingCloud() =>
        new("Flying cloud")
        {
            new GameObject("Body", at: new(0, CloudHeight, 0), turn: new(0, 180, 0))
            {
                new MeshRenderer { Model = Forecaster.FreeCloud },
            }.As(out var body),
            GameSounds.Splash.ToObject(out var splash, volume: .7f, reach: 30),
            new LobbedShot
            {
                Pool = Clouds,
                Body = body,
                Radius = 2,
                Curvature = 2,
                AreaPool = Showers,
                OnBurst = { splash.PlaySound },
            },
        };

    /// <summary>
    /// Six seconds with .6 between leave room for about ten rounds of damage on a player who stays
    /// inside. He throws every 3.2 seconds, so a second shower can start while the first still
    /// rains.
    /// </summary>
    public static GameObject Shower() =>
        new("Shower")
        {
            StaffWeather.Rain(),
            new AreaEffects
            {
                Pool = Showers,
                Radius = 1.9f,
                Lifetime = 6,
                SecondsBetween = .6f,
                Damage = .25f,
                Icon = Icons.Cloud,
                NumberColor = Color.Hex(0x8CD4FF),
                Speed = 2.6f,
            },
        };
}
