/*
 * Holds the one bite clip, which serves both the rat's ordinary blow and its special. It starts
 * and ends in the same stance, so it can be played twice in a row without a jump.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>What a shredder does beside <see cref="HumanClips"/>.</summary>
public static class ShredderClips
{
    /// <summary>
    /// Here the jaw closes from 34 to 0 while the chest goes from -12 to 34, in the .10 seconds
    /// after the wind-up. The keys and both attacks in Shredders read this value.
    /// </summary>
    public const float BiteHits = .24f;

    /// <summary>A jump with open jaws.</summary>
    public static readonly Clip Bite = new Clip("Bite", .55f)
        .K(0, E.Lin, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Jaw, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(0, E.Lin, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6))
        .K(
            .14f,
            E.Out,
            (J.Chest, -12, 0, 0),
            (J.Head, -28, 0, 0),
            (J.Jaw, 34, 0, 0),
            (J.Pos, 0, .04f, -.08f),
            (J.Squash, -.12f, 0, 0)
        )
        .K(
            BiteHits,
            E.In,
            (J.Chest, 34, 0, 0),
            (J.Head, -14, 0, 0),
            (J.Jaw, 0, 0, 0),
            (J.Pos, 0, .10f, .22f),
            (J.Squash, .10f, 0, 0)
        )
        .K(BiteHits, E.In, (J.ArmR, 40, 0, -40), (J.ArmL, 40, 0, 40), (J.LegR, 50, 0, -6), (J.LegL, 50, 0, 6))
        .K(.55f, E.IO, (J.Chest, 3, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.55f, E.IO, (J.ArmR, -6, 0, -13), (J.ArmL, -4, 0, 13), (J.LegR, -2, 0, -6), (J.LegL, -2, 0, 6));
}
