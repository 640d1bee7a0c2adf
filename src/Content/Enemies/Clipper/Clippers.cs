/*
 * Puts the Clipper together as an enemy: the Clipper method builds the game object from body,
 * moves, voice, two hit triggers and a melee state, Pool refers to that method, and OnFloor makes
 * the template for a floor from the pool.
 */
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;

namespace Torvik.Content.Enemies;

/// <summary>Two shears for hands: the player never knows which comes first, and both come soon.</summary>
[Content]
public static class Clippers
{
    /// <summary>
    /// The left swing's index, -1, has to match the second entry of NormalIndexes below, as the
    /// left fist is TriggerTwo.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves.Fighter(
        ClipperClips.Idle,
        ClipperClips.Walk,
        ClipperClips.Hurt,
        ClipperClips.Jam.On(ClipperClips.JamLands, nameof(EnemyHurtFeel.Land)),
        StaffMoves.Swing(ClipperClips.SnipRight, ClipperClips.SnipHits),
        StaffMoves.Swing(ClipperClips.SnipLeft, ClipperClips.SnipHits, index: -1)
    );

    private static StaffVoice Voice =>
        new()
        {
            Threat = StaffSounds.Shear,
            Blow = GameSounds.Staple,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.ClerkMutters,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Clipper);

    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("clipper", Pool, floor, health: 1.2f, damage: 1.1f);

    /// <summary>
    /// The fists come before the attack state because their out variables fill its triggers. The
    /// two spheres overlap between X -.4 and .4, so a target straight ahead is within reach of
    /// either hand.
    /// </summary>
    public static GameObject Clipper() =>
        new("Clipper")
        {
            new StaffBody
            {
                // Here the bare name Clipper means this method, so the class is reached through
                // its namespace.
                Character = Enemies.Clipper.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 2,
                Stride = 3.2f,
            }.AddTo,
            StaffBody.Fist(at: new(.5f, 1, 1.2f), radius: .9f).Out(out HitTrigger right),
            StaffBody.Fist(at: new(-.5f, 1, 1.2f), radius: .9f).Out(out HitTrigger left),
            new EnemyMeleeAttackState
            {
                TriggerOne = right,
                TriggerTwo = left,
                NormalIndexes = [0, -1],
                SecondsBetweenBlows = .6f,
            },
        };
}
