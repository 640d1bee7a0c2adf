/*
 * Keeps three blows as keyed clips, together with the moments at which a use can hang its events.
 * Each blow starts and ends in the same stance, so it can be repeated without a jump, and goes
 * through a wind-up, a fast stroke to the hit and a slower way back. The three stances extend
 * Stand, and the clips are built from the stances. Static fields are initialised in the order in
 * which they are written, so Stand has to come before the stances and these before the clips.
 */
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Clips;

/// <summary>Blows with weapons. Each use adds its own events at the moments named here.</summary>
public static class WeaponClips
{
    /// <summary>
    /// Just after the wind-up is complete at .18, when the weapon starts forwards. No key lies on
    /// it, so moving it does not change the picture.
    /// </summary>
    public const float SwatBegins = .19f;
    /// <summary>
    /// The key of the hit in both Swat and BackSwat, .09 seconds after the wind-up. Until
    /// SwatLeaves the arm then turns by just 6 degrees, in Swat from -18 to -12, before it sweeps
    /// on by 52 to the key at .44. Keep it between .18 and SwatLeaves.
    /// </summary>
    public const float SwatHits = .27f;
    /// <summary>
    /// Falls after SwatLeaves and before the follow-through ends at .44, so the stroke from
    /// SwatBegins lasts .19 seconds.
    /// </summary>
    public const float SwatEnds = .38f;
    /// <summary>
    /// Just after the moment on tiptoe, which lasts until .41.
    /// </summary>
    public const float SmashBegins = .42f;
    /// <summary>
    /// The key at which the weapon is down: the right arm comes from -172 to -74 in the .09 seconds
    /// before it. It belongs between .41 and .62.
    /// </summary>
    public const float SmashHits = .5f;
    /// <summary>
    /// Just before the body has settled from the blow at .62.
    /// </summary>
    public const float SmashEnds = .6f;

    /// <summary>
    /// The moment at which the weapon leaves what it has hit. Players feel the hit a frame or two later than it
    /// happens.
    /// </summary>
    private const float SwatLeaves = .34f;

    /// <summary>
    /// Both the length of the two swats and the time of their last key, so that the stance is
    /// reached exactly at the end. It has to stay above .44, the last key before it.
    /// </summary>
    private const float SwatSeconds = .6f;
    private const float SmashSeconds = .9f;

    /// <summary>Between two blows: legs a little apart.</summary>
    private static readonly Key[] Stand =
    [
        (J.Pos, 0, 0, 0),
        (J.Squash, 0, 0, 0),
        (J.LegR, 4, 0, -8),
        (J.LegL, -10, 0, 8),
        (J.ShinR, 6, 0, 0),
        (J.ShinL, 10, 0, 0),
    ];

    /// <summary>
    /// Where Swat begins and ends: the chest is turned to -10 and the head back by 10, with the
    /// weapon arm held out at the side. Spreading Stand here fails if that field has not been
    /// initialised yet.
    /// </summary>
    private static readonly Key[] FromRight =
    [
        .. Stand,
        (J.Hips, 0, -6, 0),
        (J.Chest, 2, -10, 0),
        (J.Head, 0, 10, 0),
        (J.ArmR, -54, 0, -34),
        (J.ForeR, -58, 0, 0),
        (J.HandR, 8, 0, 0),
        (J.ArmL, -20, 0, 20),
        (J.ForeL, -40, 0, 0),
    ];

    /// <summary>
    /// Where BackSwat begins and ends. Chest and head are turned the other way than in FromRight,
    /// 12 and -10, and the weapon arm lies across the body, with its Z at 14 instead of -34.
    /// </summary>
    private static readonly Key[] FromLeft =
    [
        .. Stand,
        (J.Hips, 0, 6, 0),
        (J.Chest, 4, 12, 0),
        (J.Head, 0, -10, 0),
        (J.ArmR, -50, 26, 14),
        (J.ForeR, -52, 0, 0),
        (J.HandR, 0, 0, 0),
        (J.ArmL, -10, 0, 20),
        (J.ForeL, -36, 0, 0),
    ];

    /// <summary>
    /// Where Smash begins and ends. The left arm reaches inwards to the weapon, turned by -24. From
    /// the heave at .34 to the settling at .62 its X stays within 4 degrees of that of the right
    /// arm, so a change to one arm needs the same change to the other.
    /// </summary>
    private static readonly Key[] WithBothArms =
    [
        .. Stand,
        (J.Hips, 0, 0, 0),
        (J.Chest, 6, 0, 0),
        (J.Head, -4, 0, 0),
        (J.ArmR, -40, 0, -6),
        (J.ForeR, -46, 0, 0),
        (J.HandR, 0, 0, 0),
        (J.ArmL, -52, -24, 6),
        (J.ForeL, -50, 0, 0),
    ];

    /// <summary>A blow from behind the right shoulder, flat across: with a shovel or a pan.</summary>
    public static readonly Clip Swat = new Clip("Swat", SwatSeconds)
        .K(0, E.IO, FromRight)
        .K(.18f, E.Out, (J.Hips, -3, -16, 0), (J.Chest, -9, -26, 3), (J.Head, 8, 34, 0), (J.Pos, 0, .03f, -.08f))
        .K(.18f, E.Out, (J.ArmR, -116, -30, -58), (J.ForeR, -68, 0, 0), (J.HandR, 30, 0, 0), (J.ArmL, -64, 0, 18))
        .K(.18f, E.Out, (J.LegR, 18, 0, -12), (J.LegL, -24, 0, 8), (J.ShinL, 16, 0, 0), (J.Squash, .06f, 0, 0))
        .K(SwatHits, E.In, (J.Hips, 8, 12, 0), (J.Chest, 20, 24, -5), (J.Head, -16, -28, 0), (J.Pos, 0, -.08f, .16f))
        .K(SwatHits, E.In, (J.ArmR, -64, -18, 3), (J.ForeR, -6, 0, 0), (J.HandR, -16, 0, -12), (J.ArmL, 28, 0, 34))
        .K(SwatHits, E.In, (J.LegR, 28, 0, -10), (J.LegL, -44, 0, 8), (J.ShinR, 20, 0, 0), (J.ShinL, 46, 0, 0))
        .K(SwatHits, E.In, (J.Squash, -.08f, 0, 0))
        .K(SwatLeaves, E.Lin, (J.Chest, 20, 26, -5), (J.ArmR, -64, -12, 5), (J.HandR, -18, 0, -10))
        .K(.44f, E.IO, (J.Chest, 17, 32, -5), (J.ArmR, -62, 40, 28), (J.HandR, -26, 0, 0), (J.Squash, -.02f, 0, 0))
        .K(SwatSeconds, E.IO, FromRight);

    /// <summary>The way back, from the left shoulder up to the right: a sword's second stroke.</summary>
    public static readonly Clip BackSwat = new Clip("BackSwat", SwatSeconds)
        .K(0, E.IO, FromLeft)
        .K(.18f, E.Out, (J.Hips, 2, 16, 0), (J.Chest, 4, 28, 0), (J.Head, 2, -34, 0), (J.Pos, 0, -.02f, -.06f))
        .K(.18f, E.Out, (J.ArmR, -78, 62, 22), (J.ForeR, -78, 0, 0), (J.HandR, 8, 0, 36), (J.ArmL, -10, 0, 42))
        .K(.18f, E.Out, (J.LegR, -20, 0, -10), (J.LegL, 14, 0, 10), (J.ShinR, 16, 0, 0), (J.Squash, .05f, 0, 0))
        .K(SwatHits, E.In, (J.Hips, 6, -2, 0), (J.Chest, 16, 0, 2), (J.Head, -14, 2, 0), (J.Pos, 0, -.07f, .16f))
        .K(SwatHits, E.In, (J.ArmR, -100, 10, 15), (J.ForeR, -6, 0, 0), (J.HandR, 38, 0, -17), (J.ArmL, -58, 0, 24))
        .K(SwatHits, E.In, (J.LegR, -40, 0, -8), (J.LegL, 26, 0, 10), (J.ShinR, 44, 0, 0), (J.ShinL, 20, 0, 0))
        .K(SwatHits, E.In, (J.Squash, -.07f, 0, 0))
        .K(SwatLeaves, E.Lin, (J.Hips, 6, -4, 0), (J.Chest, 15, -4, 2), (J.ArmR, -98, 4, 11), (J.HandR, 34, 0, -17))
        .K(.44f, E.IO, (J.Hips, 6, -14, 0), (J.Chest, 10, -30, 4), (J.Head, -10, 26, 0), (J.Squash, -.02f, 0, 0))
        .K(.44f, E.IO, (J.ArmR, -80, -54, -34), (J.HandR, 0, 0, -16))
        .K(SwatSeconds, E.IO, FromLeft);

    /// <summary>
    /// Heaved up with both arms, a moment on tiptoe, and down with everything: for weapons that are too heavy.
    /// </summary>
    public static readonly Clip Smash = new Clip("Smash", SmashSeconds)
        .K(0, E.IO, WithBothArms)
        .K(.12f, E.IO, (J.Chest, 20, 0, 0), (J.Head, -12, 0, 0), (J.Pos, 0, -.07f, 0), (J.Squash, -.06f, 0, 0))
        .K(.12f, E.IO, (J.ArmR, -26, 0, -4), (J.LegR, -20, 0, -10), (J.LegL, -20, 0, 10), (J.ShinR, 36, 0, 0))
        .K(.12f, E.IO, (J.ShinL, 36, 0, 0))
        .K(.34f, E.Out, (J.Chest, -22, 0, 0), (J.Head, 16, 0, 0), (J.Pos, 0, .14f, -.06f), (J.Squash, .1f, 0, 0))
        .K(.34f, E.Out, (J.ArmR, -168, 0, -10), (J.ForeR, -36, 0, 0), (J.HandR, 24, 0, 0), (J.ArmL, -164, -12, 10))
        .K(.34f, E.Out, (J.ForeL, -36, 0, 0), (J.LegR, 8, 0, -8), (J.LegL, -10, 0, 8), (J.ShinR, 4, 0, 0))
        .K(.34f, E.Out, (J.ShinL, 8, 0, 0))
        .K(.41f, E.Lin, (J.Chest, -24, 0, 0), (J.Pos, 0, .16f, -.07f), (J.ArmR, -172, 0, -10), (J.ArmL, -168, -12, 10))
        .K(SmashHits, E.In, (J.Chest, 40, 0, 0), (J.Head, -30, 0, 0), (J.Pos, 0, -.16f, .18f), (J.Squash, -.13f, 0, 0))
        .K(SmashHits, E.In, (J.ArmR, -74, 0, 4), (J.ForeR, -6, 0, 0), (J.HandR, 2, 0, 0), (J.ArmL, -72, -16, -4))
        .K(SmashHits, E.In, (J.ForeL, -10, 0, 0), (J.LegR, 14, 0, -14), (J.LegL, -58, 0, 12), (J.ShinR, 34, 0, 0))
        .K(SmashHits, E.In, (J.ShinL, 66, 0, 0))
        .K(.62f, E.Out, (J.Chest, 36, 0, 0), (J.Squash, -.04f, 0, 0), (J.ArmR, -78, 0, 4), (J.ArmL, -76, -16, -4))
        .K(SmashSeconds, E.IO, WithBothArms);
}
