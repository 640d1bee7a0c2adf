/*
 * Holds three keyed movements for the pen: a straight poke, a jab from overhead, and the tugging
 * that follows when the pen is stuck. Rows with the same time form one pose, and a joint left out
 * of a row has no key at that moment. Tug starts crouched and leaning forward, near where Jab
 * strikes, so the two can follow each other. It loops, and its keys at .62 repeat those at 0 for
 * position, squash, chest and head; change one end and the other must follow, or he jumps at the
 * seam.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>What a nib does beside <see cref="HumanClips"/>.</summary>
public static class NibClips
{
    /// <summary>
    /// The moment the pen is fully forward in Poke. From the wind-up at .20 the right arm goes from
    /// 24 to -84, so 108 degrees in a tenth of a second, and the pose is nearly held until .40. The
    /// keys at .7 repeat those at 0, which brings him back to where he began.
    /// </summary>
    public const float PokeHits = .30f;
    /// <summary>
    /// The moment the pen comes down in Jab, shared with the swing that deals the damage. He
    /// crouches at .10, stretches onto his toes by .28 and leans back until .48, with the arm at
    /// -186; it then drops to -72 in a tenth of a second. Keep this between .48 and .82, or the
    /// keys fall out of order.
    /// </summary>
    public const float JabHits = .58f;

    /// <summary>A blow with the pen, straight ahead.</summary>
    public static readonly Clip Poke = new Clip("Poke", .7f)
        .K(0, E.Lin, (J.Hips, 0, 0, 0), (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -6, 0, -13), (J.ForeR, -34, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, -4, 0, 13))
        .K(0, E.Lin, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0))
        .K(.20f, E.Out, (J.Hips, 0, -30, 0), (J.Chest, -8, -24, 0), (J.Head, 4, 50, 0), (J.Pos, 0, .02f, -.10f))
        .K(.20f, E.Out, (J.ArmR, 24, 0, -34), (J.ForeR, -118, 0, 0), (J.HandR, 62, 0, 0), (J.ArmL, -70, 0, 20))
        .K(.20f, E.Out, (J.LegR, 18, 0, -8), (J.LegL, -24, 0, 8), (J.ShinL, 14, 0, 0), (J.Squash, .05f, 0, 0))
        .K(PokeHits, E.In, (J.Hips, 4, 26, 0), (J.Chest, 20, 24, 0), (J.Head, -16, -46, 0), (J.Pos, 0, -.05f, .18f))
        .K(PokeHits, E.In, (J.ArmR, -84, 0, 6), (J.ForeR, -4, 0, 0), (J.HandR, -24, 0, 0), (J.ArmL, 26, 0, 40))
        .K(PokeHits, E.In, (J.LegR, 30, 0, -8), (J.LegL, -46, 0, 8), (J.ShinL, 40, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(.40f, E.Lin, (J.Chest, 18, 24, 0), (J.ArmR, -82, 0, 6))
        .K(.7f, E.IO, (J.Hips, 0, 0, 0), (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.7f, E.IO, (J.ArmR, -6, 0, -13), (J.ForeR, -34, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, -4, 0, 13))
        .K(.7f, E.IO, (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6), (J.ShinR, 4, 0, 0), (J.ShinL, 4, 0, 0));

    /// <summary>Up on the toes, the pen above everything, and down with it.</summary>
    public static readonly Clip Jab = new Clip("Jab", 1.1f)
        .K(0, E.Lin, Stance.Standing)
        .K(.10f, E.Out, (J.Pos, 0, -.12f, -.02f), (J.Squash, -.12f, 0, 0), (J.Chest, 18, 0, 0), (J.ArmR, 10, 0, -30))
        .K(.10f, E.Out, (J.LegR, -30, 0, -8), (J.LegL, -30, 0, 8), (J.ShinR, 56, 0, 0), (J.ShinL, 56, 0, 0))
        .K(.28f, E.Out, (J.Pos, 0, .16f, -.10f), (J.Squash, .16f, 0, 0), (J.Chest, -22, -18, 0), (J.Head, -2, 20, 0))
        .K(.28f, E.Out, (J.ArmR, -176, 0, -20), (J.ForeR, -14, 0, 0), (J.HandR, 78, 0, 0), (J.ArmL, -64, 0, 40))
        .K(.28f, E.Out, (J.LegR, 8, 0, -8), (J.LegL, -8, 0, 8), (J.ShinR, 10, 0, 0), (J.ShinL, 10, 0, 0))
        .K(.28f, E.Out, (J.FootR, 36, 0, 0), (J.FootL, 36, 0, 0))
        .K(.48f, E.IO, (J.Pos, 0, .12f, -.14f), (J.Squash, .10f, 0, 0), (J.Chest, -28, -22, 0), (J.ArmR, -186, 0, -24))
        .K(JabHits, E.In, (J.Pos, 0, -.06f, .26f), (J.Squash, -.12f, 0, 0), (J.Chest, 40, 14, 0), (J.Head, -34, -16, 0))
        .K(JabHits, E.In, (J.ArmR, -72, 0, 10), (J.ForeR, -4, 0, 0), (J.HandR, -14, 0, 0), (J.ArmL, 34, 0, 50))
        .K(JabHits, E.In, (J.LegR, 30, 0, -8), (J.LegL, -60, 0, 8), (J.ShinR, 20, 0, 0), (J.ShinL, 50, 0, 0))
        .K(JabHits, E.In, (J.FootR, 20, 0, 0), (J.FootL, 0, 0, 0))
        .K(.82f, E.Out, (J.Chest, 36, 14, 0), (J.Pos, 0, -.08f, .22f), (J.Squash, -.04f, 0, 0))
        .K(1.1f, E.IO, Stance.Standing);

    /// <summary>The pen sits in the floor: two tugs, then a look at the player.</summary>
    public static readonly Clip Tug = new Clip("Tug", .62f, loop: true)
        .K(0, E.IO, (J.Pos, 0, -.16f, .24f), (J.Squash, -.10f, 0, 0), (J.Chest, 62, 6, 0), (J.Head, -46, -6, 0))
        .K(0, E.IO, (J.ArmR, -34, 0, 8), (J.ForeR, -6, 0, 0), (J.HandR, 34, 0, 0), (J.ArmL, -38, 0, -6))
        .K(0, E.IO, (J.LegR, 24, 0, -12), (J.LegL, -58, 0, 12), (J.ShinR, 26, 0, 0), (J.ShinL, 52, 0, 0))
        .K(.14f, E.Out, (J.Pos, 0, -.04f, .10f), (J.Squash, .12f, 0, 0), (J.Chest, 44, 0, 0), (J.Head, -30, 0, 6))
        .K(.26f, E.IO, (J.Pos, 0, -.16f, .24f), (J.Squash, -.08f, 0, 0), (J.Chest, 62, 6, 0), (J.Head, -46, -6, 0))
        .K(.40f, E.Out, (J.Pos, 0, -.02f, .08f), (J.Squash, .14f, 0, 0), (J.Chest, 42, -6, 0), (J.Head, -26, 20, -8))
        .K(.62f, E.IO, (J.Pos, 0, -.16f, .24f), (J.Squash, -.10f, 0, 0), (J.Chest, 62, 6, 0), (J.Head, -46, -6, 0));
}
