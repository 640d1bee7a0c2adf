/*
 * Holds the movements of the chest, built round two poses: Closed, a shut chest with its tongue
 * folded away, and Ready, open with its tongue hanging out. Open leads from Closed to Ready and
 * Shut back again; Snap, Lash and Hurt start and end in Ready, so they fit onto Pant, which moves
 * round the same pose. PayOut starts in Ready too, but ends with the lid almost shut. Wait and
 * Pant are computed from a phase, the others are keys. The poses are static fields and have to
 * stand above the clips that read them.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>
/// The lid is <see cref="J.Head"/>, the eyes are <see cref="J.Pack"/>; the tongue lies folded in three from
/// <see cref="J.LegR"/> to <see cref="J.FootR"/>.
/// </summary>
public static class StrongboxClips
{
    /// <summary>
    /// The lid is at 0, shut, at this moment, after falling from -98 at .30. The animator takes the
    /// time of the hit from here.
    /// </summary>
    public const float SnapHits = .36f;
    /// <summary>
    /// The tongue is stretched here: its three turns of -14, 4 and 8 add up to -14, -10 and -2,
    /// almost a straight line forward.
    /// </summary>
    public const float LashHits = .40f;

    /// <summary>
    /// Names the joints the keyed clips use, also those that rest at zero, so that a clip starting
    /// or ending here leaves nothing over from the pose before.
    /// </summary>
    private static readonly Key[] Closed =
    [
        (J.Root, 0, 0, 0),
        (J.Pos, 0, 0, 0),
        (J.Squash, 0, 0, 0),
        (J.Hips, 0, 0, 0),
        (J.Head, 0, 0, 0),
        (J.Jaw, 0, 0, 0),
        (J.Pack, 0, 0, 0),
        .. TongueIn,
    ];

    /// <summary>
    /// Closed with four joints changed. A negative turn lifts the lid. The tongue's turns add up to
    /// 0, 4 and 78, so two parts lie flat and the last hangs down over the rim.
    /// </summary>
    private static readonly Key[] Ready = Closed.But(
        (J.Head, -58, 0, 0),
        (J.LegR, 0, 0, 0),
        (J.ShinR, 4, 0, 0),
        (J.FootR, 74, 0, 0)
    );

    /// <summary>
    /// Folds the tongue in three: the second part turns back over the first, and the third forward
    /// again, as -176 and 174 leave it at -2. Stopping short of 180 keeps the sheets from lying in
    /// one plane. As a property it can be read by Closed above; a field in this place would still
    /// be null then. Open sets it again at .17, so that the tongue stays in until the lid goes up.
    /// </summary>
    private static Key[] TongueIn => [(J.LegR, 0, 0, 0), (J.ShinR, -176, 0, 0), (J.FootR, 174, 0, 0)];

    /// <summary>A chest. Now and then it looks whether anybody comes.</summary>
    public static readonly Clip Wait = new("StrongboxWait", 6, Peep);

    /// <summary>The lid opens. Then comes <see cref="Pant"/>.</summary>
    public static readonly Clip Open = new Clip("StrongboxOpen", .7f)
        .K(0, E.Lin, Closed)
        .K(.07f, E.IO, (J.Hips, 0, 0, 4), (J.Squash, -.05f, 0, 0))
        .K(.14f, E.IO, (J.Hips, 0, 0, -4), (J.Head, -6, 0, 0), (J.Squash, -.14f, 0, 0))
        .K(.17f, E.Lin, TongueIn)
        .K(.26f, E.Out, (J.Hips, -10, 0, 0), (J.Head, -112, 0, 0), (J.Pos, 0, .30f, 0), (J.Squash, .16f, 0, 0))
        .K(.26f, E.Out, (J.LegR, -30, 0, 0), (J.ShinR, -30, 0, 0), (J.FootR, 10, 0, 0), (J.Jaw, 0, 0, 0))
        .K(
            .42f,
            E.In,
            (J.Hips, 4, 0, 0),
            (J.Head, -74, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.Squash, -.14f, 0, 0),
            (J.LegR, 6, 0, 0),
            (J.ShinR, 20, 0, 0)
        )
        .K(.7f, E.Back, Ready);

    /// <summary>Open and looking forward to it.</summary>
    public static readonly Clip Pant = new("StrongboxPant", .9f, Chatter);

    /// <summary>The first blow: hops forward and shuts.</summary>
    public static readonly Clip Snap = new Clip("StrongboxSnap", .9f)
        .K(0, E.Lin, Ready)
        .K(.20f, E.Out, (J.Hips, -16, 0, 0), (J.Head, -104, 0, 0), (J.Pos, 0, 0, -.14f), (J.Squash, -.16f, 0, 0))
        .K(.20f, E.Out, TongueIn)
        .K(.30f, E.Out, (J.Hips, 12, 0, 0), (J.Head, -98, 0, 0), (J.Pos, 0, .30f, .26f), (J.Squash, .12f, 0, 0))
        .K(SnapHits, E.In, (J.Hips, 20, 0, 0), (J.Head, 0, 0, 0), (J.Pos, 0, .20f, .42f))
        .K(.44f, E.In, (J.Hips, 0, 0, 0), (J.Pos, 0, 0, .40f), (J.Squash, -.16f, 0, 0), (J.Head, -12, 0, 0))
        .K(.52f, E.Out, (J.Head, 0, 0, 0), (J.Squash, .04f, 0, 0))
        .K(.64f, E.IO, (J.Pos, 0, .10f, .2f), (J.Hips, -8, 0, 0), (J.Head, -34, 0, 0))
        .K(.64f, E.Lin, TongueIn)
        .K(.9f, E.IO, Ready);

    /// <summary>The second blow: presents the bill.</summary>
    public static readonly Clip Lash = new Clip("StrongboxLash", 1)
        .K(0, E.Lin, Ready)
        .K(
            .24f,
            E.Out,
            (J.Hips, -14, 0, 0),
            (J.Head, -96, 0, 0),
            (J.Pos, 0, 0, -.08f),
            (J.Squash, .06f, 0, 0),
            (J.LegR, -74, 0, 0),
            (J.ShinR, -40, 0, 0),
            (J.FootR, -46, 0, 0)
        )
        .K(.32f, E.In, (J.Hips, 6, 0, 0), (J.LegR, -20, 0, 0), (J.ShinR, -44, 0, 0), (J.FootR, -60, 0, 0))
        .K(
            LashHits,
            E.In,
            (J.Hips, 12, 0, 0),
            (J.Head, -78, 0, 0),
            (J.Pos, 0, 0, .16f),
            (J.Squash, -.08f, 0, 0),
            (J.LegR, -14, 0, 0),
            (J.ShinR, 4, 0, 0),
            (J.FootR, 8, 0, 0)
        )
        .K(.48f, E.Out, (J.LegR, 0, 0, 0), (J.ShinR, 16, 0, 0), (J.FootR, 34, 0, 0))
        .K(
            .70f,
            E.IO,
            (J.LegR, -10, 0, 0),
            (J.ShinR, -70, 0, 0),
            (J.FootR, 90, 0, 0),
            (J.Hips, -4, 0, 0),
            (J.Pos, 0, 0, 0)
        )
        .K(1, E.IO, Ready);

    /// <summary>
    /// The blow nearly slams the lid, from -58 to -10 in .07, and it springs back past Ready to -70
    /// before settling there.
    /// </summary>
    public static readonly Clip Hurt = new Clip("StrongboxHurt", .42f)
        .K(0, E.Lin, Ready)
        .K(
            .07f,
            E.Out,
            (J.Hips, -14, 0, 6),
            (J.Head, -10, 0, 0),
            (J.Pos, 0, .08f, -.14f),
            (J.Squash, -.12f, 0, 0),
            (J.Pack, 0, 20, 0)
        )
        .K(.16f, E.Out, (J.Head, -70, 0, 0), (J.Squash, .08f, 0, 0))
        .K(.42f, E.Back, Ready);

    /// <summary>
    /// The tongue is folded by .22 and the lid falls after that, until .34; the other way round the
    /// lid would go through the paper. The end, Closed, is also how Wait looks at phase 0.
    /// </summary>
    public static readonly Clip Shut = new Clip("StrongboxShut", .6f)
        .K(0, E.Lin, Ready)
        .K(.22f, E.Out, TongueIn)
        .K(.22f, E.Out, (J.Head, -80, 0, 0), (J.Squash, .05f, 0, 0))
        .K(.34f, E.In, (J.Head, 0, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(.6f, E.IO, Closed);

    /// <summary>Coughs up everything, and is a chest again: an empty one.</summary>
    public static readonly Clip PayOut = new Clip("StrongboxPayOut", 2.2f)
        .K(0, E.Lin, Ready)
        .K(.14f, E.Out, (J.Hips, -14, 0, 0), (J.Head, -20, 0, 0), (J.Squash, -.10f, 0, 0), (J.Pos, 0, 0, -.1f))
        .K(.30f, E.Out, (J.Hips, 16, 0, 0), (J.Head, -104, 0, 0), (J.Squash, .12f, 0, 0), (J.Pos, 0, .06f, 0))
        .K(.44f, E.In, (J.Hips, -6, 0, 0), (J.Head, -26, 0, 0), (J.Squash, -.12f, 0, 0), (J.Pos, 0, 0, 0))
        .K(
            .64f,
            E.Out,
            (J.Hips, 22, 0, 0),
            (J.Head, -118, 0, 0),
            (J.Squash, .16f, 0, 0),
            (J.Pos, 0, .10f, .04f),
            (J.FootR, 20, 0, 0),
            (J.ShinR, -10, 0, 0)
        )
        .K(
            .82f,
            E.In,
            (J.Hips, 0, 0, 0),
            (J.Squash, -.14f, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.FootR, 84, 0, 0),
            (J.ShinR, 6, 0, 0)
        )
        .K(1.1f, E.Out, (J.Head, -96, 0, 0), (J.Squash, 0, 0, 0), (J.Pack, 0, 24, 0))
        .K(1.4f, E.IO, (J.Head, -84, 0, 0), (J.Pack, 0, -24, 0))
        .K(1.62f, E.IO, (J.Head, -90, 0, 0), (J.Pack, 84, 0, 0))
        .K(1.84f, E.In, (J.Head, -7, 0, 0), (J.Squash, -.08f, 0, 0))
        .K(1.94f, E.Out, (J.Head, -16, 0, 0), (J.Squash, .02f, 0, 0))
        .K(2.2f, E.IO, (J.Head, -7, 0, 0), (J.Squash, 0, 0, 0), (J.FootR, 88, 0, 0));

    /// <summary>
    /// The same two angles as in TongueIn, for a clip that writes to a pose instead of using keys.
    /// Change both together. J.LegR is left out, as its folded turn is 0.
    /// </summary>
    private static void Fold(Pose pose)
    {
        pose[J.ShinR] = new(-176, 0, 0);
        pose[J.FootR] = new(174, 0, 0);
    }

    /// <summary>
    /// For most of the six seconds nothing moves. The times below are parts of the phase: .60 is
    /// 3.6 seconds in and .86 about 5.2.
    /// </summary>
    private static void Peep(Pose pose, float phase)
    {
        // There are no keys here to put the tongue away, so it has to be folded in each pose, or
        // it would stick out through the shut box.
        Fold(pose);
        // How far the lid is up, from 0 to 1. It scales both the lid's turn and the stretch of the
        // box.
        var open = Rhythm.Hold(phase, .60f, .86f, .035f);
        pose[J.Head] = new(-36 * open, 0, 0);
        // Looks one way and then the other. Both looks lie between .60 and .86, while the lid is
        // up and the eyes can be seen.
        pose[J.Pack] = new(0, 26 * (Rhythm.Hold(phase, .65f, .71f, .02f) - Rhythm.Hold(phase, .74f, .80f, .02f)), 0);
        // Rises a little with the lid, and sinks by up to .06 round .875, just after the lid has
        // come down.
        pose.Squash = .03f * open - .06f * Rhythm.Swell(phase, .875f, .03f);
    }

    /// <summary>
    /// The middles are Ready's own values, -58, 4 and 74, so going to and from the keyed clips
    /// takes little movement. At phase 0 the lid is exactly at -58.
    /// </summary>
    private static void Chatter(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose[J.Hips] = new(sine * 2, 0, 0);
        pose[J.Head] = new(-58 + sine * 7, 0, 0);
        pose[J.Pack] = new(0, cosine * 5, 0);
        // The two tongue joints move against each other: at phase 0 they are at -1 and 90, at .5
        // at 9 and 58, and the tip flaps.
        pose[J.ShinR] = new(4 - cosine * 5, 0, 0);
        pose[J.FootR] = new(74 + cosine * 16, 0, 0);
        pose.Squash = sine * .03f;
    }
}
