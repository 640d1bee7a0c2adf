/*
 * Puts the courier together as an enemy that can be spawned. OnFloor makes the template for a
 * floor from Pool, and Pool refers to the Courier method, which builds the object with its body,
 * its melee blow and its rolling rush. Moves supplies the clips for all of these, and the rush
 * names its three clips again, so both lists have to agree.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Clips;
using Torvik.Content.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;

namespace Torvik.Content.Enemies;

/// <summary>Delivers himself: three lanes in a row, and then he is dizzy.</summary>
[Content]
public static class Couriers
{
    /// <summary>
    /// One controller shared by each courier built here. Tuck, Roll and StandUp go in the order in
    /// which the rush plays them: start, movement, daze.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Fighter(
            CourierClips.Idle,
            CourierClips.Walk,
            HumanClips.Hurt,
            CourierClips.Flop,
            StaffMoves.Swing(CourierClips.Swing, CourierClips.SwingHits)
        )
        .WithSpecials(CourierClips.Tuck, CourierClips.Roll, CourierClips.StandUp);

    /// <summary>
    /// Makes a new StaffVoice at each read, unlike Moves, which is built once.
    /// </summary>
    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Horn,
            Blow = GameSounds.HeavySwing,
            Cry = GameSounds.NibSqueaks,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.ClerkMutters,
            Size = 1.1f,
            IsHandy = false,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Courier);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("courier", Pool, floor, health: 1.4f, damage: 1.2f);

    /// <summary>
    /// The entries are evaluated from top to bottom, and the order matters: satchel, ball and
    /// rumble are out variables that must be assigned before the attack that uses them. The satchel
    /// zone reaches to 1.2 + 1 = 2.2 in front of him and serves the normal blow; the ball zone is
    /// centred on him and serves the rush. The braces after OnStrike add the sound to the existing
    /// collection and do not replace it.
    /// </summary>
    public static GameObject Courier() =>
        new("Courier")
        {
            new StaffBody
            {
                // Inside this class the bare name Courier means the method above, so the model's
                // class needs its namespace in front.
                Character = Enemies.Courier.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2,
                Girth = .7f,
                Speed = 5.4f,
                AttackRange = 2.3f,
                Stride = 2.4f,
                Weight = 1.5f,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.2f), radius: 1).Out(out HitTrigger satchel),
            new EnemyMeleeAttackState { TriggerOne = satchel },
            StaffBody.Fist(at: new(0, .8f, 0), radius: .9f).Out(out HitTrigger ball),
            GameSounds.Rumble.ToObject(out var rumble, volume: .6f, reach: 30),
            new Special
            {
                StartDelay = 3,
                StartDistance = 14,
                Attack = new RushAttack
                {
                    First = CourierClips.Tuck.Name,
                    Movement = CourierClips.Roll.Name,
                    Daze = CourierClips.StandUp.Name,
                    DazeSeconds = 1.7f,
                    Body = ball,
                    Times = 3,
                    Length = 13,
                    Width = 3,
                    Warning = .85f,
                    Brakes = 1,
                    Speed = 18,
                    KnockBack = 10,
                    OnStrike = { rumble.PlaySound },
                },
            },
            StaffEffects.LostPost(),
        };
}
