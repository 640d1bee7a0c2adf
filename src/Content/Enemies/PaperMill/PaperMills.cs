/*
 * Puts together the paper enemy from shared staff parts, a model from PaperMill and clips from
 * PaperMillClips. OnFloor makes the template from Pool, and Pool refers to PaperMillBody, which
 * lists the components. The body has two hit triggers: one in front for the plain butt, and one
 * about its middle for the rush. Its one special holds a rush and then a spin in a single
 * sequence, so one start delay and one start distance govern both.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>A propeller of memos: across the room, a dance on the spot, and then it doesn't know where it is.</summary>
[Content]
public static class PaperMills
{
    /// <summary>
    /// The special below asks for Crouch, Dash, Spin and Reel by name, so all four must be listed
    /// here. The butt is paired with its own hit time.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            PaperMillClips.Stand,
            PaperMillClips.Walk,
            PaperMillClips.Hurt,
            PaperMillClips.TakeOff,
            StaffMoves.Swing(PaperMillClips.Butt, PaperMillClips.ButtHits)
        )
        .WithSpecials(PaperMillClips.Crouch, PaperMillClips.Dash, PaperMillClips.Spin, PaperMillClips.Reel);

    /// <summary>
    /// Makes a new voice at each read, while Moves is a single shared object.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.Wings,
            Blow = GameSounds.Swing,
            Cry = StaffSounds.Paper,
            LastCry = GameSounds.Wings,
            Size = 1.2f,
            IsHandy = false,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = PaperMillBody);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("paper_mill", Pool, floor, health: 2, damage: 1.2f);

    public static GameObject PaperMillBody() =>
        new("Paper mill")
        {
            new StaffBody
            {
                // The front trigger ends at 1.2 + 1 = 2.2, within the AttackRange of 2.4, so a
                // target in range is nearly within reach of the butt.
                Character = PaperMill.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2.5f,
                Girth = .7f,
                Speed = 4.6f,
                AttackRange = 2.4f,
                Stride = 3,
                Weight = 1.6f,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.2f), radius: 1).Out(out HitTrigger head),
            new EnemyMeleeAttackState { TriggerOne = head },
            StaffBody.Fist(at: new(0, 1, 0), radius: 1.1f).Out(out HitTrigger propeller),
            GameSounds.Wings.ToObject(out var wings, reach: 36),
            new Special
            {
                StartDelay = 3,
                StartDistance = 14,
                Attack = new SequenceTask
                {
                    new RushAttack
                    {
                        // Crouch plays before Dash. At a speed of 17 the lane of 13 takes about
                        // .76 seconds if nothing slows it, so the .30 second Dash clip runs some
                        // two and a half times. The trigger is 2.2 across in a lane of 3.4. The
                        // spin after it, at 2.2 seconds, is about six and a half turns of the .34
                        // second clip.
                        First = PaperMillClips.Crouch.Name,
                        Movement = PaperMillClips.Dash.Name,
                        Body = propeller,
                        Length = 13,
                        Width = 3.4f,
                        Warning = .9f,
                        Brakes = 2,
                        Speed = 17,
                        OnStrike = { wings.PlaySound },
                    },
                    new SpinAttack
                    {
                        Movement = PaperMillClips.Spin.Name,
                        Daze = PaperMillClips.Reel.Name,
                        Radius = 3.2f,
                        Warning = .7f,
                        Seconds = 2.2f,
                        Damage = .7f,
                        OnStrike = { wings.PlaySound },
                    },
                },
            },
        };
}
