/*
 * Assembles the shredder from its animator, voice, pool and body. OnFloor passes the pool to
 * StaffNumbers with health .6 and damage .8. The body has a melee state that uses a hit trigger
 * and a special that strikes twice, and both take their moment from ShredderClips.BiteHits.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>
/// A rat that has eaten a contract. It bites, and when the player thinks that was it, it bites again.
/// </summary>
[Content]
public static class Shredders
{
    /// <summary>
    /// The same clip goes in twice: as the ordinary swing, and as a special that BlowAttack asks
    /// for by name.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Clerk(StaffMoves.Swing(ShredderClips.Bite, ShredderClips.BiteHits))
        .WithSpecials(ShredderClips.Bite);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Motor,
            Blow = GameSounds.Staple,
            Cry = GameSounds.RatChatter,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.RatChatter,
            Size = .8f,
            IsHandy = false,
        };

    /// <summary>
    /// Shredder here is the method below, handed over without being called.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Shredder);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("shredder", Pool, floor, health: .6f, damage: .8f);

    /// <summary>
    /// The trigger's centre is 1 ahead with a radius of .75, so it covers .25 to 1.75 in front.
    /// AttackRange is set apart from it, so check one when changing the other. In the special, the
    /// second bite has a warning of .45 after .8 for the first.
    /// </summary>
    public static GameObject Shredder() =>
        new("Shredder")
        {
            new StaffBody
            {
                // Needs the "Enemies." prefix, because inside this class the bare name means the
                // method.
                Character = Enemies.Shredder.Body,
                Moves = Moves,
                Voice = Voice,
                Kinds = [StaffKinds.Shredders],
                Height = 1.3f,
                Girth = .5f,
                Speed = 7,
                AttackRange = 1.9f,
                Stride = 3,
                Weight = .5f,
            }.AddTo,
            StaffBody.Fist(at: new(0, .7f, 1), radius: .75f).Out(out HitTrigger teeth),
            new EnemyMeleeAttackState { TriggerOne = teeth, SecondsBetweenBlows = .8f },
            GameSounds.Staple.ToObject(out var snap, reach: 30),
            new Special
            {
                StartDelay = 4,
                StartDistance = 3.5f,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Fan(3, 80),
                    Movement = ShredderClips.Bite.Name,
                    Lands = ShredderClips.BiteHits,
                    Times = 2,
                    Warning = .8f,
                    NextWarning = .45f,
                    Lunge = 9,
                    OnStrike = { snap.PlaySound },
                },
            },
        };
}
