/*
 * Assembles the trolley enemy and its lone variant from shared parts: one animation controller,
 * one voice and one Build method. The templates for a floor refer to a pool, the pool refers to
 * the method that makes the object, and that method calls Build with the body, the two rush clips,
 * and the number and length of the runs. All else in the object, such as speed, reach and damage
 * of the rush, is the same for both.
 */
using Oskel;
using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Hero;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>
/// Two clerks on a tea trolley who run players down. It has no brakes: walls stop it, and then it stands there.
/// </summary>
[Content]
public static class Trolleys
{
    /// <summary>
    /// One controller serves both variants, so it lists the clips of both. RushAttack is given its
    /// clips by name only, and the three it may be given are those in WithSpecials.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            TrolleyClips.Idle,
            TrolleyClips.Walk,
            TrolleyClips.Hurt,
            TrolleyClips.Crash.On(TrolleyClips.CrashLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(TrolleyClips.Prod, TrolleyClips.ProdHits)
        )
        .WithSpecials(TrolleyClips.Paw, TrolleyClips.Charge, TrolleyClips.Ride);

    /// <summary>
    /// Each read makes a new voice, so two trolleys do not share one.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.CageRattles,
            Blow = GameSounds.Swing,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.Shatter,
            Size = 1.5f,
        };

    /// <summary>
    /// Hands over the method itself without calling it, so no trolley is built at this point.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Trolley);
    public static PoolData LonePool => Assets.Asset<PoolData>(pool => pool.Reference = LoneTrolley);

    /// <summary>
    /// Health is 2.2 here against 1.6 for the lone one, and damage is 1.3 for both.
    /// </summary>
    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("trolley", Pool, floor, health: 2.2f, damage: 1.3f);

    /// <summary>The clerk whose colleague is on leave. He takes two shorter runs instead.</summary>
    public static EnemyTemplate AloneOnFloor(int floor) =>
        StaffNumbers.Make("lone_trolley", LonePool, floor, health: 1.6f, damage: 1.3f);

    /// <summary>
    /// Inside this class the bare name Trolley means this method, so the type with the body has to
    /// be written with its namespace.
    /// </summary>
    public static GameObject Trolley() =>
        Build(Enemies.Trolley.Body, TrolleyClips.Paw, TrolleyClips.Charge, times: 1, length: 17);

    /// <summary>
    /// Ride serves as threat and as run, and two runs of 10 make 20 in all, against a single 17 for
    /// the pair.
    /// </summary>
    public static GameObject LoneTrolley() =>
        Build(Enemies.Trolley.Lone, TrolleyClips.Ride, TrolleyClips.Ride, times: 2, length: 10);

    /// <summary>
    /// The order of the entries matters: fork, front and rattle are declared by out arguments
    /// within the list and used by entries further down. The fork's trigger lies at z 1.7 for the
    /// melee blow, while the rush strikes with one close to the body at .6. Both variants bear the
    /// object name "Trolley".
    /// </summary>
    private static GameObject Build(Character body, Clip threat, Clip charge, int times, float length) =>
        new("Trolley")
        {
            new CollectableDropper { CollectableAsset = TeaBiscuits.Biscuits },
            new DropOnDead(),
            new StaffBody
            {
                Character = body,
                Moves = Moves,
                Voice = Voice,
                Height = 2.3f,
                Girth = .9f,
                Speed = 5,
                AttackRange = 2.9f,
                Stride = 4,
                Weight = 3,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.7f), radius: 1).Out(out HitTrigger fork),
            new EnemyMeleeAttackState { TriggerOne = fork, SecondsBetweenBlows = 1.6f },
            StaffBody.Fist(at: new(0, 1, .6f), radius: 1.1f).Out(out HitTrigger front),
            GameSounds.CageRattles.ToObject(out var rattle, reach: 36),
            new Special
            {
                StartDelay = 2.5f,
                StartDistance = 15,
                Attack = new RushAttack
                {
                    First = threat.Name,
                    Movement = charge.Name,
                    Daze = StaffMoves.Hurt,
                    DazeSeconds = 1.9f,
                    Body = front,
                    Times = times,
                    Length = length,
                    Width = 3.6f,
                    Warning = 1,
                    Brakes = 1.4f,
                    Speed = 19,
                    Damage = 1.4f,
                    KnockBack = 18,
                    Stun = .9f,
                    OnStrike = { rattle.PlaySound },
                },
            },
            StaffEffects.Steam(),
        };
}
