/*
 * Sets up two enemies that share a body and differ in what they throw. CinderClerk and
 * CinderSecretary both go through Make, which only takes another pool of memos. The clerk throws
 * burning memos; the secretary throws one that comes apart into three of those same burning memos.
 * Each pool refers to the method that builds its objects, and the two template methods pair a pool
 * with its numbers for a floor.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Enemies;

/// <summary>A spark with a clipboard. Throws memos that catch fire on the way, and giggles.</summary>
[Content]
public static class Cinders
{
    /// <summary>
    /// The one time TossLetsGo serves both the fire in the hand and the shot, so the fire leaves
    /// the hand as the memo sets out. Both kinds of cinder use these moves.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves.Fighter(
        CinderClips.Flicker,
        CinderClips.Skip,
        CinderClips.Hurt,
        CinderClips.Fizzle,
        StaffMoves.Shot(
            StaffMoves.Throw(CinderClips.Toss, Cinder.Handful, .1f, CinderClips.TossLetsGo),
            CinderClips.TossLetsGo
        )
    );

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Flame,
            Blow = GameSounds.Fireball,
            Cry = GameSounds.NibSqueaks,
            LastCry = GameSounds.Splash,
            Size = .8f,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = CinderClerk);
    public static PoolData Memos => Assets.Asset<PoolData>(pool => pool.Reference = BurningMemo);

    /// <summary>The cinders of the Penthouse.</summary>
    public static PoolData SecretaryPool => Assets.Asset<PoolData>(pool => pool.Reference = CinderSecretary);
    public static PoolData Triplicates => Assets.Asset<PoolData>(pool => pool.Reference = MemoInTriplicate);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.Make("cinder", Pool, floor, health: .6f, damage: 1);

    /// <summary>The memo that he throws comes apart on the way: everybody gets a copy.</summary>
    public static EnemyTemplate SecretaryOnFloor(int floor) =>
        StaffNumbers.Make("cinder_secretary", SecretaryPool, floor, health: .6f, damage: 1.2f);

    public static GameObject CinderClerk() => Make(Memos);

    public static GameObject CinderSecretary() => Make(Triplicates);

    /// <summary>
    /// The fire is worn as a second skinned model and listed as put away by its model name, the
    /// same model that the throw in Moves is given. The object Hand follows the tool joint and has
    /// to be created before the attack, which takes it as the point where memos start.
    /// </summary>
    private static GameObject Make(PoolData memos) =>
        new("Cinder")
        {
            new StaffBody
            {
                Character = Cinder.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 1.4f,
                Girth = .5f,
                Speed = 5.6f,
                AttackRange = 9.5f,
                Stride = 2.6f,
                Weight = .5f,
            }.AddTo,
            new SkinnedRenderer { Model = Cinder.Handful },
            new Belongings { PutAway = [Cinder.Handful.Name] },
            new GameObject("Hand") { new OnBone { Joint = J.Tool } }.As(out var hand),
            new EnemyRangeAttackState
            {
                ProjectileSpawnPoint = hand.Transform,
                ProjectilesPool = memos,
                IsLobbing = true,
                DistanceToStartRunningAway = 4,
                SecondsBetweenBlows = 1.6f,
            },
        };

    /// <summary>
    /// Pool names the pool that refers to this very method. The triplicate uses it too, for its
    /// parts, so a change here alters what both kinds of cinder throw.
    /// </summary>
    public static GameObject BurningMemo() =>
        new("Burning memo")
        {
            StaffShots.Tumbling(Cinder.Memo).As(out var body),
            StaffSounds.FlameLands.ToObject(out var flare, volume: .6f, reach: 30),
            new LobbedShot
            {
                Pool = Memos,
                Body = body,
                Radius = 1.7f,
                BurstPool = StaffBursts.CoalPool,
                OnBurst = { flare.PlaySound },
            },
        };

    /// <summary>
    /// Has no radius or burst of its own here; it is given three parts from Memos, spread by 2.8.
    /// Its Pool must be Triplicates, not the pool of its parts.
    /// </summary>
    public static GameObject MemoInTriplicate() =>
        new("Memo in triplicate")
        {
            StaffShots.Tumbling(Cinder.Memo, size: 1.6f).As(out var body),
            new LobbedShot
            {
                Pool = Triplicates,
                Body = body,
                Parts = Memos,
                PartCount = 3,
                PartSpread = 2.8f,
            },
        };
}
