using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>
/// The lid is <see cref="J.Head"/>, the flap in front of the slot <see cref="J.Jaw"/>, and all above the post
/// <see cref="J.Chest"/>.
/// </summary>
public static class SuggestionBoxClips
{
    public const float SighPuffs = .52f;
    public const float ButtHits = .40f;
    public const float ToppleLands = 1;

    private static readonly Key[] Shut =
    [
        (J.Root, 0, 0, 0),
        (J.Pos, 0, 0, 0),
        (J.Squash, 0, 0, 0),
        (J.Hips, 0, 0, 0),
        (J.Chest, 0, 0, 0),
        (J.Head, 0, 0, 0),
        (J.Jaw, 0, 0, 0),
    ];

    /// <summary>It simmers. At the end of each turn it can't keep it to itself any longer.</summary>
    public static readonly Clip Simmer = new("SuggestionBoxSimmer", 1.6f, Rattle);

    /// <summary>Takes a breath, for whatever comes.</summary>
    public static readonly Clip Breathe = new Clip("SuggestionBoxBreathe", .4f)
        .K(0, E.Lin, Shut)
        .K(.26f, E.Out, (J.Chest, -9, 0, 0), (J.Head, -16, 0, 0), (J.Jaw, 12, 0, 0), (J.Squash, .10f, 0, 0))
        .K(.4f, E.IO, (J.Chest, -10, 0, 0), (J.Head, -12, 0, 0), (J.Squash, .11f, 0, 0));

    /// <summary>Lets it all out through the slot.</summary>
    public static readonly Clip Sigh = new Clip("SuggestionBoxSigh", 1.7f)
        .K(0, E.Lin, Shut.But((J.Chest, -10, 0, 0), (J.Head, -12, 0, 0), (J.Squash, .11f, 0, 0)))
        .K(.40f, E.Out, (J.Chest, -20, 0, 0), (J.Head, -30, 0, 0), (J.Jaw, 10, 0, 0), (J.Squash, .18f, 0, 0))
        .K(SighPuffs, E.In, (J.Chest, 24, 0, 0), (J.Head, 0, 0, 0), (J.Jaw, -100, 0, 0), (J.Squash, -.14f, 0, 0))
        .K(.80f, E.IO, (J.Chest, 20, 3, 0), (J.Jaw, -78, 0, 0), (J.Squash, -.10f, 0, 0))
        .K(.95f, E.IO, (J.Chest, 20, -3, 0), (J.Jaw, -88, 0, 0))
        .K(1.15f, E.IO, (J.Chest, 14, 0, 0), (J.Jaw, -50, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(1.7f, E.IO, Shut);

    /// <summary>Rears up on its post and comes down with the lid.</summary>
    public static readonly Clip Butt = new Clip("SuggestionBoxButt", 1.1f)
        .K(0, E.Lin, Shut)
        .K(.24f, E.Out, (J.Hips, -16, 0, 0), (J.Chest, -22, 0, 0), (J.Head, -64, 0, 0), (J.Squash, .10f, 0, 0))
        .K(ButtHits, E.In, (J.Hips, 26, 0, 0), (J.Chest, 34, 0, 0), (J.Head, 0, 0, 0), (J.Squash, -.10f, 0, 0))
        .K(.50f, E.Out, (J.Chest, 28, 0, 0), (J.Head, -18, 0, 0), (J.Jaw, -40, 0, 0))
        .K(.62f, E.In, (J.Hips, 18, 0, 0), (J.Head, 0, 0, 0), (J.Jaw, 0, 0, 0))
        .K(1.1f, E.Back, Shut);

    public static readonly Clip Hurt = new Clip("SuggestionBoxHurt", .42f)
        .K(0, E.Lin, Shut)
        .K(.07f, E.Out, (J.Chest, -16, 0, 7), (J.Head, -34, 0, 0), (J.Jaw, -30, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(.20f, E.IO, (J.Chest, 8, 0, -4), (J.Head, 0, 0, 0), (J.Jaw, 0, 0, 0), (J.Squash, .04f, 0, 0))
        .K(.42f, E.Back, Shut);

    /// <summary>It falls over, emptied at last.</summary>
    public static readonly Clip Topple = new Clip("SuggestionBoxTopple", 1.6f)
        .K(0, E.Lin, Shut)
        .K(.12f, E.Out, (J.Hips, 10, 0, 0), (J.Chest, 16, 0, 0), (J.Head, -100, 0, 0), (J.Jaw, -90, 0, 0))
        .K(.40f, E.IO, (J.Hips, -12, 0, 6), (J.Chest, -10, 0, 0), (J.Head, -60, 0, 0))
        .K(.62f, E.IO, (J.Hips, -8, 0, -8), (J.Chest, -4, 0, 0))
        .K(ToppleLands, E.In, (J.Hips, -84, 0, 0), (J.Chest, -4, 0, 0), (J.Pos, 0, .05f, 0), (J.Head, -20, 0, 0))
        .K(1.16f, E.Out, (J.Hips, -78, 0, 0), (J.Head, -70, 0, 0), (J.Jaw, -20, 0, 0))
        .K(1.34f, E.In, (J.Hips, -85, 0, 0), (J.Head, -104, 0, 0), (J.Jaw, -60, 0, 0))
        .K(1.6f, E.IO, (J.Hips, -85, 0, 0), (J.Head, -98, 0, 0));

    private static void Rattle(Pose pose, float phase)
    {
        // More and more, until it has to breathe.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        var pressure = phase * phase;
        var rattle = MathF.Abs(MathF.Sin(phase * MathF.Tau * 5));
        pose[J.Chest] = new(cosine * 2, 0, sine * 3);
        pose[J.Head] = new(-13 * rattle * pressure, 0, 0);
        pose[J.Jaw] = new(-16 * rattle * pressure, 0, 0);
        pose.Squash = .05f * pressure * MathF.Sin(phase * MathF.PI);
    }
}
