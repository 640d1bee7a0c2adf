/*
 * Puts Big Stamp into the game as the guard of a floor: animator, voice, pool, template and body.
 * OnFloor passes Pool to StaffNumbers, and Pool refers to BigStampBody, which adds his two fists,
 * his normal blows and one special in two steps. The clips and their times all come from
 * BigStampClips, so animation and damage are tuned in one place.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>Guards the Root Cellar. Stamps with both fists, curls up like a hedgehog, and rolls.</summary>
[Content]
public static class BigStamps
{
    /// <summary>
    /// The index -1 of the left swing comes back in NormalIndexes on the body, next to the left
    /// trigger, so the two must change together. The four specials are asked for by name in the
    /// attacks below.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            BigStampClips.Idle,
            BigStampClips.Walk,
            BigStampClips.Hurt,
            BigStampClips.Nap.On(BigStampClips.NapLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(BigStampClips.StampRight, BigStampClips.StampHits),
            StaffMoves.Swing(BigStampClips.StampLeft, BigStampClips.StampHits, index: -1)
        )
        .WithSpecials(BigStampClips.CurlUp, BigStampClips.Hum, BigStampClips.Roll, BigStampClips.StandUp);

    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.BigGrowl,
            Blow = GameSounds.Stamp,
            Cry = GameSounds.PickOnStone,
            LastCry = GameSounds.BigGrowl,
            Size = 2.2f,
        };

    /// <summary>
    /// Refers to the method that builds him and doesn't call it here.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = BigStampBody);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.MakeGuard("big_stamp", Pool, floor, health: 22);

    /// <summary>
    /// Right, left, ball and rumble are set by the lines that create them, so these come before the
    /// attacks that use them. The fists lie 2 ahead and .9 to each side, while the ball is centred
    /// on him, as rolling he can hit with any side.
    /// </summary>
    public static GameObject BigStampBody() =>
        new("Big Stamp")
        {
            new StaffBody
            {
                Character = BigStamp.Body,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_big_stamp",
                Height = 3.6f,
                Girth = 1.4f,
                Speed = 3.6f,
                AttackRange = 3.6f,
                Stride = 3.4f,
                Weight = 8,
            }.AddTo,
            StaffBody.Fist(at: new(.9f, .8f, 2), radius: 1.4f).Out(out HitTrigger right),
            StaffBody.Fist(at: new(-.9f, .8f, 2), radius: 1.4f).Out(out HitTrigger left),
            new EnemyMeleeAttackState
            {
                TriggerOne = right,
                TriggerTwo = left,
                NormalIndexes = [0, -1],
                KnockBack = 11,
            },
            StaffBody.Fist(at: new(0, 1, 0), radius: 1.5f).Out(out HitTrigger ball),
            GameSounds.Rumble.ToObject(out var rumble, reach: 40),
            new Special
            {
                StartDelay = 5,
                StartDistance = 12,
                Attack = new SequenceTask
                {
                    new CurlUpAttack
                    {
                        // The order of the two attacks matters, as the roll starts from the pose
                        // in which curling up ends. Hum fills the time in between. The daze lasts
                        // 1.3 + 1 = 2.3 seconds, so StandUp can play to its end and leaves one
                        // second more in which he can be hit.
                        Movement = BigStampClips.CurlUp.Name,
                        Curled = BigStampClips.Hum.Name,
                        Lands = BigStampClips.CurlSeconds,
                        Damage = .4f,
                        KnockBack = 14,
                    },
                    new RushAttack
                    {
                        Movement = BigStampClips.Roll.Name,
                        Daze = BigStampClips.StandUp.Name,
                        DazeSeconds = BigStampClips.StandSeconds + 1,
                        Body = ball,
                        Times = 2,
                        Length = 14,
                        Width = 4.4f,
                        Warning = 1.1f,
                        Brakes = 1.6f,
                        Speed = 15,
                        Damage = 3,
                        KnockBack = 18,
                        OnStrike = { rumble.PlaySound, static () => CameraRig.Main?.Shake(2, .5f) },
                    },
                },
            },
        };
}
