/*
 * Puts the stoker together as an enemy: body, animator, voice, shovel blow and coal lob. OnFloor
 * makes the template for a floor from Pool, whose reference is StokerClerk; the Special there
 * throws shots from Coals, whose reference is FlyingCoal. Clip times from StokerClips decide when
 * the shovel hits and when the coals leave.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>
/// A belly with a door. He heaves his coals all round: right beside him nothing comes down but his shovel.
/// </summary>
[Content]
public static class Stokers
{
    /// <summary>
    /// Heave has to be among the specials, because the attack below asks for it by its name.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            StokerClips.Stand,
            StokerClips.Waddle,
            StokerClips.Hurt,
            StokerClips.GoOut.On(StokerClips.GoOutLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(StokerClips.Whack, StokerClips.WhackHits)
        )
        .WithSpecials(StokerClips.Heave);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Shovel,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.BigGrowl,
            Size = 1.5f,
            IsArmed = true,
        };

    /// <summary>
    /// The method itself is handed over, not its result, so reading the pool doesn't build the
    /// prefab on this line.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = StokerClerk);
    /// <summary>
    /// FlyingCoal refers back to this pool. That circle works because the method is passed and not
    /// called here.
    /// </summary>
    public static PoolData Coals => Assets.Asset<PoolData>(pool => pool.Reference = FlyingCoal);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("stoker", Pool, floor, health: 1.6f, damage: 1.2f);

    /// <summary>
    /// Shovel, blade and roar are out variables of earlier entries, so those have to stay above the
    /// states that use them. The fist reaches from z .5 to 2.7, and 2.7 is also the AttackRange.
    /// The coals land on a ring of 5.6: less .7 scatter and their radius of 1.9 that leaves 3.0,
    /// just outside the shovel's reach. Nine coals .04 apart are all gone .32 after the first, well
    /// within the clip's 1.8.
    /// </summary>
    public static GameObject StokerClerk() =>
        new("Stoker")
        {
            new StaffBody
            {
                Character = Stoker.Body,
                Look = Stoker.Armed,
                Moves = Moves,
                Voice = Voice,
                Height = 2.5f,
                Girth = .9f,
                Speed = 4.2f,
                AttackRange = 2.7f,
                Stride = 3,
                Weight = 2.5f,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.6f), radius: 1.1f).Out(out HitTrigger shovel),
            new EnemyMeleeAttackState { TriggerOne = shovel, KnockBack = 6 },
            new GameObject("Blade", at: new(0, 2, 1)).As(out var blade),
            GameSounds.Fireball.ToObject(out var roar, reach: 36),
            new Special
            {
                StartDelay = 2.5f,
                StartDistance = 10,
                Attack = new LobAttack
                {
                    Movement = StokerClips.Heave.Name,
                    Lands = StokerClips.HeaveLetsGo,
                    Warning = 1.3f,
                    Shots = Coals,
                    From = blade.Transform,
                    Count = 9,
                    Ring = 5.6f,
                    Scatter = .7f,
                    IsRoundSelf = true,
                    SecondsBetween = .04f,
                    OnStrike = { roar.PlaySound },
                },
            },
        };

    /// <summary>
    /// Body and flare are made before the shot that uses them. Its Pool is the one the lob attack
    /// draws from.
    /// </summary>
    public static GameObject FlyingCoal() =>
        new("Flying coal")
        {
            StaffShots.Tumbling(Stoker.Coal).As(out var body),
            StaffSounds.FlameLands.ToObject(out var flare, volume: .6f, reach: 30),
            new LobbedShot
            {
                Pool = Coals,
                Body = body,
                Radius = 1.9f,
                BurstPool = StaffBursts.CoalPool,
                OnBurst = { flare.PlaySound },
            },
        };
}
