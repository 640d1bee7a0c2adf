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

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.Make("cinder", Pool, floor, health: .6f, damage: 1);

    public static GameObject CinderClerk() =>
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
                ProjectilesPool = Memos,
                IsLobbing = true,
                DistanceToStartRunningAway = 4,
                SecondsBetweenBlows = 1.6f,
            },
        };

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
}
