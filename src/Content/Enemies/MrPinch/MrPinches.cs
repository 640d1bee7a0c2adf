/*
 * Assembles the elite secretary and his three specials, and offers him as a pool and a template
 * per floor. OnFloor passes Pool to StaffNumbers.MakeElite, and Pool names MrPinchBody as the
 * method that builds him. Besides his plain melee blow he has a bow, a rush that leads into a
 * spin, and a threefold nip. The specials name their clips by string and take hit times and
 * lengths from MrPinchClips, so a retimed clip carries its attack along.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>
/// The Landlady's private secretary. He pinches, he is suddenly in another corner, and his pirouette from there has no
/// end.
/// </summary>
[Content]
public static class MrPinches
{
    /// <summary>
    /// Nip, Pirouette and Bow are listed as specials because the attacks below start them by name;
    /// a new special's clip belongs here too. Nip is also his ordinary swing, with the same hit
    /// time.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            MrPinchClips.Stand,
            MrPinchClips.Mince,
            MrPinchClips.Hurt,
            MrPinchClips.AsPlanned.On(MrPinchClips.AsPlannedLands, nameof(EnemyHurtFeel.Land)),
            StaffMoves.Swing(MrPinchClips.Nip, MrPinchClips.NipHits)
        )
        .WithSpecials(MrPinchClips.Nip, MrPinchClips.Pirouette, MrPinchClips.Bow);

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Scissor,
            Blow = GameSounds.Staple,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.NibGivesUp,
            Size = 1.8f,
        };

    /// <summary>
    /// Hands over the method itself, not a finished body.
    /// </summary>
    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = MrPinchBody);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.MakeElite("mr_pinch", Pool, floor);

    /// <summary>
    /// Triggers and sounds come before the attacks that use them, as their out variables must be
    /// declared first. The claws reach from .6 to 3.0 ahead, while the whirl trigger is centred on
    /// him because the pirouette hits all round. The bow has an endless Cooldown, so once used it
    /// doesn't come back, and it lasts exactly as long as its clip.
    /// </summary>
    public static GameObject MrPinchBody() =>
        new("Mr. Pinch")
        {
            new StaffBody
            {
                // Moves and Voice on the left belong to StaffBody; on the right they are this
                // class's own members.
                Character = MrPinch.Body,
                Moves = Moves,
                Voice = Voice,
                Title = "elite_mr_pinch",
                Height = 3.4f,
                Girth = 1,
                Speed = 5.4f,
                AttackRange = 3.2f,
                Stride = 3,
                Weight = 6,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1.2f, 1.8f), radius: 1.2f).Out(out HitTrigger claws),
            new EnemyMeleeAttackState { TriggerOne = claws, SecondsBetweenBlows = .8f },
            StaffBody.Fist(at: new(0, 1.2f, 0), radius: 1.2f).Out(out HitTrigger whirl),
            GameSounds.Staple.ToObject(out var snap, reach: 36),
            GameSounds.Swing.ToObject(out var swish, reach: 36),
            new Special
            {
                StartDelay = 0,
                StartDistance = 9,
                Attack = new BoastAttack
                {
                    Cooldown = float.PositiveInfinity,
                    Movement = MrPinchClips.Bow.Name,
                    Seconds = MrPinchClips.Bow.Length,
                },
            },
            new Special
            {
                StartDelay = 4,
                StartDistance = 9,
                Attack = new SequenceTask
                {
                    new RushAttack
                    {
                        // The rush is the first half of a sequence, and the spin follows it. Both
                        // play Pirouette, so he seems to keep turning from one into the other, and
                        // the EndRadius of 3.8 equals the spin's Radius. Change the two together,
                        // or the danger changes size midway. Only after the spin does Bow play, as
                        // his daze.
                        TeleportEffect = StaffArrival.Pool,
                        Movement = MrPinchClips.Pirouette.Name,
                        Body = whirl,
                        Length = 16,
                        Width = 3.6f,
                        Brakes = 2,
                        Speed = 17,
                        EndRadius = 3.8f,
                        Damage = .8f,
                        OnStrike = { swish.PlaySound },
                    },
                    new SpinAttack
                    {
                        Movement = MrPinchClips.Pirouette.Name,
                        Daze = MrPinchClips.Bow.Name,
                        Radius = 3.8f,
                        Warning = .8f,
                        Seconds = 3,
                        SecondsBetween = .55f,
                        Speed = 5.8f,
                        Damage = .8f,
                        DazeSeconds = 2,
                        OnStrike = { swish.PlaySound },
                    },
                },
            },
            new Special
            {
                StartDelay = 4,
                StartDistance = 5,
                Attack = new BlowAttack
                {
                    Shape = AttackShape.Fan(5.4f, 70),
                    Movement = MrPinchClips.Nip.Name,
                    Lands = MrPinchClips.NipHits,
                    Times = 3,
                    Warning = .8f,
                    NextWarning = .5f,
                    Lunge = 9,
                    OnStrike = { snap.PlaySound },
                },
            },
        };
}
