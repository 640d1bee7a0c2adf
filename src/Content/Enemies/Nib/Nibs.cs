/*
 * Assembles the basic clerk and offers him as a pool and a template per floor. Pool names the Nib
 * method as his builder, and OnFloor gives that pool to StaffNumbers.Make with his health and
 * damage.
 */
using Oskel;
using Torvik.Combat;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;

namespace Torvik.Content.Enemies;

/// <summary>The basic clerk: pokes with the pen, which sticks in the floor when nobody stands there any more.</summary>
[Content]
public static class Nibs
{
    /// <summary>
    /// The jab and its hit time go together, and Tug is what he plays while the pen is stuck.
    /// </summary>
    private static readonly AnimatorController Moves = StaffMoves
        .Clerk(StaffMoves.Swing(NibClips.Jab, NibClips.JabHits))
        .WithStuck(NibClips.Tug);

    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.NibSqueaks,
            Blow = GameSounds.Swing,
            Cry = GameSounds.NibSqueaks,
            LastCry = GameSounds.NibGivesUp,
            Talk = GameSounds.ClerkMutters,
            IsArmed = true,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Nib);

    public static EnemyTemplate OnFloor(int floor) => StaffNumbers.Make("nib", Pool, floor, health: 1.5f, damage: 1);

    /// <summary>
    /// The pen's trigger and the thud come before the parts that use them. AimSeconds of .42 lies
    /// .16 before JabHits, so look at both when retiming the jab.
    /// </summary>
    public static GameObject Nib() =>
        new("Nib")
        {
            new StaffBody
            {
                // Needs the namespace in front, because within this class plain Nib means the
                // method.
                Character = Enemies.Nib.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 1.9f,
                Weight = .65f,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.3f), radius: .9f).Out(out HitTrigger pen),
            new EnemyMeleeAttackState { TriggerOne = pen, AimSeconds = .42f },
            GameSounds.PickOnStone.ToObject(out var thud, volume: .7f, pitchDeviation: .1f, reach: 30),
            new StuckWeapon { OnStuck = { thud.PlaySound } },
        };
}
