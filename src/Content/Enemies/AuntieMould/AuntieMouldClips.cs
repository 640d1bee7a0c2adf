/*
 * Defines her animation clips in two ways. Wobble and Glide are computed from a phase by Sway and
 * Slide, where head and hair follow the chest's sine at a delay. The others start from Wobble and
 * set key poses, and a second K call with the same time adds more joints to that moment. Swat,
 * Spray, Shake and Hurt end by going back to Wobble; Swoon does not, and its last key, at its full
 * length of 2.6, leaves her squashed.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>
/// Jelly: whatever she does, each storey does it later. Her hair, on <see cref="J.Pack"/>, is the last to know.
/// </summary>
public static class AuntieMouldClips
{
    /// <summary>
    /// Serves as a key time below and is public, so other code can time the blow by the same
    /// number. It must stay between the neighbouring keys at .30 and .60, or the keys would no
    /// longer run in order.
    /// </summary>
    public const float SwatHits = .46f;
    /// <summary>
    /// Has to stay between the keys at .36 and .76. The two later squeezes, at .90 and 1.18, are
    /// plain numbers and do not move with it.
    /// </summary>
    public const float SprayPuffs = .62f;
    public const float ShakeScatters = .72f;
    public const float SwoonLands = 1.62f;

    /// <summary>
    /// Sway has a third, optional parameter, so it cannot be passed as a method the way Slide is;
    /// the lambda lets the default apply. The field must stay above the clips that take it, since
    /// static fields are set in order.
    /// </summary>
    public static readonly Clip Wobble = new("Wobble", 2.2f, (pose, phase) => Sway(pose, phase));

    /// <summary>The doily never leaves the floor.</summary>
    public static readonly Clip Glide = new("Glide", .95f, Slide);

    /// <summary>A blow with the handbag. There is a brick in it, for the neighbours.</summary>
    public static readonly Clip Swat = Stance
        .From(Wobble, "Swat", 1.1f)
        .K(.30f, E.Out, (J.Hips, 0, 20, 0), (J.Chest, -8, 30, 6), (J.Head, 4, -30, 0), (J.Squash, -.06f, 0, 0))
        .K(.30f, E.Out, (J.ArmL, -40, 60, 70), (J.ForeL, -20, 0, 20), (J.ArmR, -60, 0, 10), (J.Pack, -8, 0, 6))
        .K(SwatHits, E.In, (J.Hips, 6, -24, 0), (J.Chest, 16, -40, -6), (J.Head, -10, 44, 0), (J.Squash, .10f, 0, 0))
        .K(SwatHits, E.In, (J.ArmL, -74, -50, 20), (J.ForeL, -10, 0, 0), (J.ArmR, 20, 0, -30), (J.Pack, 22, 0, -10))
        .K(.60f, E.Out, (J.Chest, 10, -50, -8), (J.Squash, -.05f, 0, 0), (J.Pack, -16, 0, 8))
        .K(.76f, E.IO, (J.Squash, .03f, 0, 0), (J.Pack, 10, 0, -4))
        .BackTo(Wobble);

    /// <summary>Three squeezes of the bulb. The cloud stands from the first.</summary>
    public static readonly Clip Spray = Stance
        .From(Wobble, "Spray", 1.7f)
        .K(.36f, E.Out, (J.Chest, -12, -10, 0), (J.Head, -16, 14, 8), (J.ArmR, -110, 10, -30), (J.ForeR, -30, 0, 0))
        .K(.36f, E.Out, (J.ArmL, -30, 0, 40), (J.Squash, .10f, 0, 0), (J.Pack, -10, 0, 0))
        .K(SprayPuffs, E.In, (J.Chest, 8, 10, 0), (J.Head, -6, -10, 0), (J.ArmR, -96, 20, 0), (J.ForeR, -4, 0, 0))
        .K(SprayPuffs, E.In, (J.Squash, -.10f, 0, 0), (J.Pack, 14, 0, 0))
        .K(.76f, E.Out, (J.Squash, .06f, 0, 0), (J.ArmR, -110, 40, 0), (J.Pack, -8, 0, 0))
        .K(.90f, E.In, (J.Squash, -.08f, 0, 0), (J.ArmR, -96, 50, 0), (J.Chest, 8, 26, 0), (J.Pack, 10, 0, 4))
        .K(1.04f, E.Out, (J.Squash, .06f, 0, 0), (J.ArmR, -110, -20, 0), (J.Pack, -8, 0, 0))
        .K(1.18f, E.In, (J.Squash, -.08f, 0, 0), (J.ArmR, -96, -30, 0), (J.Chest, 8, -26, 0), (J.Pack, 10, 0, -4))
        .K(1.34f, E.Out, (J.Squash, .04f, 0, 0), (J.Chest, -4, 0, 0))
        .BackTo(Wobble);

    /// <summary>She shakes herself like a wet dog. What flies off has names and is related to her.</summary>
    public static readonly Clip Shake = Stance
        .From(Wobble, "Shake", 1.5f)
        .K(.32f, E.Out, (J.Squash, -.26f, 0, 0), (J.Chest, 10, 0, 0), (J.Head, 10, 0, 0), (J.Pack, 10, 0, 0))
        .K(.32f, E.Out, (J.ArmR, -20, 0, 20), (J.ArmL, -20, 0, -20))
        .K(.46f, E.IO, (J.Squash, .06f, 0, 0), (J.Chest, -4, 50, 0), (J.Head, -4, 40, 0), (J.Pack, 0, 30, 16))
        .K(.46f, E.IO, (J.ArmR, -10, 0, -60), (J.ArmL, -10, 0, 60))
        .K(.58f, E.IO, (J.Chest, -4, -54, 0), (J.Head, -4, -44, 0), (J.Pack, 0, -30, -16))
        .K(ShakeScatters, E.IO, (J.Squash, .16f, 0, 0), (J.Chest, -4, 54, 0), (J.Head, -4, 44, 0), (J.Pack, 0, 30, 20))
        .K(.84f, E.IO, (J.Chest, -4, -40, 0), (J.Head, -4, -34, 0), (J.Pack, 0, -20, -16), (J.Squash, .04f, 0, 0))
        .K(.98f, E.IO, (J.Chest, 0, 20, 0), (J.Head, 0, 16, 0), (J.Pack, 0, 10, 10), (J.Squash, -.08f, 0, 0))
        .K(1.14f, E.IO, (J.Squash, .04f, 0, 0), (J.Pack, 0, 0, -8))
        .BackTo(Wobble);

    /// <summary>
    /// A shake that dies down: the squash goes -.18, .14, -.07, .03, changing sign at each key, and
    /// the hair tips back and forth in step with it, from -26 down to 6.
    /// </summary>
    public static readonly Clip Hurt = Stance
        .From(Wobble, "Hurt", .6f)
        .K(.07f, E.Out, (J.Squash, -.18f, 0, 0), (J.Chest, -18, 0, 8), (J.Head, -16, 0, 10), (J.Pack, -26, 0, 0))
        .K(.20f, E.IO, (J.Squash, .14f, 0, 0), (J.Chest, 10, 0, -8), (J.Head, 8, 0, -10), (J.Pack, 22, 0, 0))
        .K(.34f, E.IO, (J.Squash, -.07f, 0, 0), (J.Chest, -5, 0, 4), (J.Head, -4, 0, 5), (J.Pack, -12, 0, 0))
        .K(.47f, E.IO, (J.Squash, .03f, 0, 0), (J.Pack, 6, 0, 0))
        .BackTo(Wobble);

    /// <summary>The back of a hand to the brow, and then she is let out of the mould.</summary>
    public static readonly Clip Swoon = Stance
        .From(Wobble, "Swoon", 2.6f)
        .K(.10f, E.Out, (J.Squash, -.14f, 0, 0), (J.Chest, -16, 0, 8), (J.Head, -16, 0, 10), (J.Pack, -24, 0, 0))
        .K(.50f, E.IO, (J.Squash, .16f, 0, 0), (J.Chest, -8, 16, 0), (J.Head, -22, 20, 14), (J.Pack, -6, 0, 14))
        .K(.50f, E.IO, (J.ArmR, -150, 40, -10), (J.ForeR, -70, 30, 0), (J.ArmL, -30, 0, 70))
        .K(.82f, E.IO, (J.Chest, -6, 0, 14), (J.Head, -20, 0, 16), (J.Pack, -4, 0, 20))
        .K(1.14f, E.IO, (J.Chest, -6, 0, -14), (J.Head, -20, 0, -16), (J.Pack, -4, 0, -22), (J.Squash, .20f, 0, 0))
        .K(SwoonLands, E.In, (J.Squash, -.56f, 0, 0), (J.Chest, 0, 0, 0), (J.Head, -8, 0, 0), (J.Pack, 10, 0, 0))
        .K(SwoonLands, E.In, (J.ArmR, -30, 0, 10), (J.ForeR, 0, 0, 0), (J.ArmL, -20, 0, -10))
        .K(1.80f, E.Out, (J.Squash, -.38f, 0, 0), (J.Pack, -18, 0, 6))
        .K(1.98f, E.IO, (J.Squash, -.54f, 0, 0), (J.Pack, 14, 0, -4))
        .K(2.16f, E.IO, (J.Squash, -.48f, 0, 0), (J.Pack, -6, 0, 10))
        .K(2.6f, E.IO, (J.Squash, -.52f, 0, 0), (J.Pack, 10, 0, 26), (J.Head, -8, 0, 6));

    private static void Sway(Pose pose, float phase, float amount = 1)
    {
        // A phase from 0 to 1 is one full turn, so the end meets the start and the loop shows no
        // jump.
        var angle = phase * MathF.Tau;
        pose.Clear();
        pose[J.Chest] = new(0, MathF.Sin(angle) * 8 * amount, MathF.Sin(angle - .5f) * 4 * amount);
        pose[J.Head] = new(-8, MathF.Sin(angle - .4f) * 8 * amount, MathF.Sin(angle - 1.1f) * 6 * amount);
        // The hair lags the chest's turn by 1.8 radians, about .63 of the 2.2 that Wobble lasts;
        // the head's turn lags by .4. The amount scales chest, head and hair, but not the arms or
        // the squash.
        pose[J.Pack] = new(0, 0, MathF.Sin(angle - 1.8f) * 8 * amount);
        pose[J.ArmR] = new(-50 + MathF.Sin(angle) * 4, 0, -6);
        pose[J.ForeR] = new(-40, 0, 0);
        pose[J.ArmL] = new(-16, 0, MathF.Sin(angle - 1) * 6);
        // Twice the angle gives two squashes to one sway. The factor has to be a whole number for
        // the loop to close.
        pose.Squash = MathF.Sin(angle * 2) * .02f;
    }

    private static void Slide(Pose pose, float phase)
    {
        var angle = phase * MathF.Tau;
        // Has to come first, because Sway clears the pose. The lines below then replace the torso,
        // hair and upper arms, while the right forearm keeps its -40 from Sway.
        Sway(pose, phase, 1.2f);
        var push = MathF.Sin(angle);
        pose.Squash = push * .09f;
        // Rocks about X, .6 radians behind the squash; the head follows at 1.2 and the hair at
        // 1.9. The squash peaks at phase .25, the chest at about .35.
        pose[J.Chest] = new(8 + MathF.Sin(angle - .6f) * 9, 0, 0);
        pose[J.Head] = new(-12 + MathF.Sin(angle - 1.2f) * 9, 0, 0);
        pose[J.Pack] = new(MathF.Sin(angle - 1.9f) * 14, 0, 0);
        pose[J.ArmR] = new(-60 + MathF.Sin(angle - .6f) * 14, 0, -16);
        pose[J.ArmL] = new(-10 + MathF.Sin(angle - 1) * 26, 0, 10);
    }
}
