/*
 * Builds two ambushing melee enemies, their pools and their templates for a floor. OnFloor and
 * BoldOnFloor hand a pool to StaffNumbers.Make, and that pool refers back to SmallPrint or
 * BoldPrint, which make the object itself. Both go through Build, so body, fist and melee state
 * are the same code. Only the character and the special's task differ: a lone ambush, or an ambush
 * followed by a blow in a circle. The letters left behind come from a third pool, to which they
 * return by themselves.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Combat;
using Torvik.Content.Honours;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Honours;

namespace Torvik.Content.Enemies;

/// <summary>Flat, grey and easily overlooked. A player who has hit him finds him behind his own back.</summary>
[Content]
public static class SmallPrints
{
    /// <summary>
    /// Set shorter than the paragraph effect lasts, this would take the letters away in mid-air.
    /// </summary>
    private const float PuffSeconds = 4;

    /// <summary>
    /// The slice is registered under index -1, and Build names 0 and -1 in NormalIndexes. The two
    /// places have to agree, or the melee state asks for a swing that isn't here.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            SmallPrintClips.Idle,
            SmallPrintClips.Walk,
            SmallPrintClips.Hurt,
            SmallPrintClips.File,
            StaffMoves.Swing(SmallPrintClips.Chop, SmallPrintClips.ChopHits),
            StaffMoves.Swing(SmallPrintClips.Slice, SmallPrintClips.SliceHits, index: -1)
        )
        .WithSpecials(SmallPrintClips.Vanish, SmallPrintClips.Rise, SmallPrintClips.Flop);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Paper,
            Blow = GameSounds.Swing,
            Cry = StaffSounds.Paper,
            LastCry = GameSounds.NibGivesUp,
            IsHandy = false,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = SmallPrint);
    public static PoolData BoldPool => Assets.Asset<PoolData>(pool => pool.Reference = BoldPrint);
    public static PoolData Letters => Assets.Asset<PoolData>(pool => pool.Reference = FallingLetters);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("small_print", Pool, floor, health: 1.2f, damage: 1.4f);

    /// <summary>The one in bold makes his point where the player stands.</summary>
    public static EnemyTemplate BoldOnFloor(int floor) =>
        StaffNumbers.Make("bold_print", BoldPool, floor, health: 1.4f, damage: 1.4f);

    public static GameObject SmallPrint() => Build(Enemies.SmallPrint.Body, Ambush());

    public static GameObject BoldPrint()
    {
        // Comes before the enemy, because OnStrike needs slap while the blow is being put
        // together.
        var sound = GameSounds.Stamp.ToObject(out var slap, reach: 30);
        var print = Build(
            Enemies.SmallPrint.Bold,
            new SequenceTask
            {
                Ambush(isStartling: true),
                new BlowAttack
                {
                    Shape = AttackShape.Circle(3.6f),
                    Movement = SmallPrintClips.Flop.Name,
                    Lands = SmallPrintClips.FlopHits,
                    Warning = 1.1f,
                    Damage = 1.5f,
                    KnockBack = 16,
                    OnStrike = { slap.PlaySound, static () => CameraRig.Main?.Shake(2, .3f) },
                },
            }
        );
        // Makes the sound's object a child of the enemy, so that the slap comes from where he is.
        print.Add(sound);
        return print;
    }

    /// <summary>Letters that he leaves where he was.</summary>
    public static GameObject FallingLetters() =>
        new("Falling letters")
        {
            new ReturnToPool { Data = Letters, Delay = PuffSeconds },
            StaffEffects.Paragraphs(),
        };

    private static AmbushAttack Ambush(bool isStartling = false) =>
        new()
        {
            Vanish = SmallPrintClips.Vanish.Name,
            Rise = SmallPrintClips.Rise.Name,
            RiseSeconds = SmallPrintClips.RiseSeconds,
            Puff = Letters,
            HoldsTarget = isStartling,
        };

    /// <summary>
    /// Both triggers are the same fist, so chop and slice hurt in the same place.
    /// </summary>
    private static GameObject Build(Character body, TreeTask trick) =>
        new("Small print")
        {
            new StaffBody
            {
                // Title stays unset, so StaffBody gives him the ordinary bar and a level badge,
                // and doesn't count him as an elite. AttackRange stays at its default of 2.1,
                // which is just how far the fist reaches: its centre is 1.2 ahead and its radius
                // .9.
                Character = body,
                Moves = Moves,
                Voice = Voice,
                Height = 1.8f,
                Stride = 3,
                Weight = .6f,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.2f), radius: .9f).Out(out HitTrigger edge),
            new EnemyMeleeAttackState
            {
                TriggerOne = edge,
                NormalIndexes = [0, -1],
                TriggerTwo = edge,
            },
            new Special
            {
                Moment = AttackMoment.AtWill,
                StartDelay = 3,
                Attack = trick,
            },
            new DeedOnDeath { Deed = Deeds.SmallPrintRead },
        };
}
