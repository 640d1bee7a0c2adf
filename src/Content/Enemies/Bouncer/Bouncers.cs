/*
 * Puts the bouncer together as an enemy that can be spawned. OnFloor makes a template for a floor
 * out of Pool, and Pool refers to the method Bouncer, which builds the object with its body, its
 * glove for the normal blow and its special attack. The clips and their hit times come from
 * BouncerClips, so animation and damage keep the same clock.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero.Presence;

namespace Torvik.Content.Enemies;

/// <summary>A wardrobe in a suit. "Not tonight": players in front of him then fly out.</summary>
[Content]
public static class Bouncers
{
    /// <summary>
    /// The special attack in Bouncer refers to Refuse and Shove by clip name, so the clips given to
    /// WithSpecials and the names given there must stay the same pair.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            BouncerClips.Idle,
            StaffMoves.Tread(BouncerClips.Walk, 0, .5f),
            BouncerClips.Hurt,
            BouncerClips.Fall.On(BouncerClips.FallLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(BouncerClips.Cuff, BouncerClips.CuffHits)
        )
        .WithSpecials(BouncerClips.Refuse, BouncerClips.Shove);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Knuckle,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.StepOnWood,
            LastCry = GameSounds.BigGrowl,
            Size = 1.8f,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Bouncer);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("bouncer", Pool, floor, health: 2, damage: 1.1f);

    /// <summary>
    /// The order of the parts matters: the fist and the thud are created first, because the attacks
    /// below them use the variables glove and thud that they fill.
    /// </summary>
    public static GameObject Bouncer() =>
        new("Bouncer")
        {
            new StaffBody
            {
                // Written with its namespace because the plain name Bouncer means the method in
                // this class.
                Character = Enemies.Bouncer.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 3,
                Girth = 1,
                Speed = 3.8f,
                AttackRange = 2.7f,
                Stride = 3,
                Weight = 4,
            }.AddTo,
            GameSounds.StepOnWood.ToObject(out var feet, volume: .7f, pitchDeviation: .08f, reach: 24),
            new GenericStepSounds { FramedSound = feet },
            StaffBody.Fist(at: new(0, 1.2f, 1.5f), radius: 1.1f).Out(out HitTrigger glove),
            new EnemyMeleeAttackState { TriggerOne = glove, KnockBack = 8 },
            GameSounds.RamThud.ToObject(out var thud, reach: 36),
            new Special
            {
                StartDelay = 3.5f,
                StartDistance = 4,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Fan(5, 110),
                    Threat = BouncerClips.Refuse.Name,
                    Movement = BouncerClips.Shove.Name,
                    Lands = BouncerClips.ShoveHits,
                    Warning = 1.1f,
                    KnockBack = 30,
                    Rest = .8f,
                    OnStrike = { thud.PlaySound, static () => CameraRig.Main?.Shake(1.6f, .3f) },
                },
            },
        };
}
