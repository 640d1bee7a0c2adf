/*
 * Assembles the duellist and the crescents he sends flying, and offers them to the game as two
 * pools and a template per floor. OnFloor passes Pool to StaffNumbers.Make, and Pool names
 * LetterOpenerBody as the method that builds him. His volley takes its shots from Crescents, which
 * names FlyingCrescent in the same way. Both attacks take their hit times from LetterOpenerClips,
 * so animation and damage stay in step.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Bosses;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>A thin duellist. He opens letters from afar, and the players behind them.</summary>
[Content]
public static class LetterOpeners
{
    /// <summary>
    /// LungeHits and ExitLands are moments within the clips they are passed with, so a retimed clip
    /// needs its constant moved too. Cut is listed here because the volley below starts it by name.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            LetterOpenerClips.EnGarde,
            LetterOpenerClips.Advance,
            LetterOpenerClips.Hurt,
            LetterOpenerClips.Exit.On(LetterOpenerClips.ExitLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(LetterOpenerClips.Lunge, LetterOpenerClips.LungeHits)
        )
        .WithSpecials(LetterOpenerClips.Cut);

    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.SwordRing,
            Blow = GameSounds.Swing,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.ClerkMutters,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = LetterOpenerBody);
    public static PoolData Crescents => Assets.Asset<PoolData>(pool => pool.Reference = FlyingCrescent);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("letter_opener", Pool, floor, health: 1.6f, damage: 1.4f);

    /// <summary>
    /// The order of the parts counts: blade and swish are out variables, so they must be declared
    /// before the melee state and the volley use them. The blade's trigger sits 1.9 ahead with
    /// radius .85 and so ends at 2.75, short of the AttackRange of 3.6; the lunge has to cover the
    /// rest.
    /// </summary>
    public static GameObject LetterOpenerBody() =>
        new("Letter opener")
        {
            new StaffBody
            {
                Character = LetterOpener.Body,
                Look = LetterOpener.Armed,
                Moves = Moves,
                Voice = Voice,
                Height = 2.5f,
                Speed = 6.4f,
                AttackRange = 3.6f,
                Stride = 3.2f,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.9f), radius: .85f).Out(out HitTrigger blade),
            new EnemyMeleeAttackState { TriggerOne = blade, LungeSpeed = 12 },
            GameSounds.HeavySwing.ToObject(out var swish, reach: 36),
            new Special
            {
                StartDelay = 3,
                StartDistance = 13,
                Attack = new VolleyAttack
                {
                    Movement = LetterOpenerClips.Cut.Name,
                    Lands = LetterOpenerClips.CutFlies,
                    Shots = Crescents,
                    Count = 2,
                    Angle = 44,
                    Length = 16,
                    Width = 3,
                    Warning = .9f,
                    Damage = 1.2f,
                    OnStrike = { swish.PlaySound, static () => CameraRig.Main?.Shake(1.2f, .25f) },
                },
            },
        };

    /// <summary>
    /// Pool is the same Crescents that the volley names in Shots, so change both together. Speed 17
    /// over a Lifetime of 1 carries the crescent 17, just past the volley's Length of 16; lower
    /// either and it may stop short.
    /// </summary>
    public static GameObject FlyingCrescent() =>
        BossParts
            .Shot("Flying crescent", LetterOpener.Crescent, Color.White, Color.Hex(0xC3E4FF), out var body)
            .With(
                new EnemyShot
                {
                    Pool = Crescents,
                    Body = body,
                    Speed = 17,
                    Height = 1,
                    Lifetime = 1,
                }
            );
}
