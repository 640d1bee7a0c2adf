using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Bosses;

/// <summary>King Ubbo's hands, on their own: they hear badly, but they hear.</summary>
public static class UbboHandClips
{
    public const float GrabHits = .30f;
    public const float SlapHits = .46f;

    /// <summary>Metres from the wrist of an upright hand to the floor under a flat one.</summary>
    private const float Down = .15f - UbboHand.Height;

    private static readonly (J Base, J Tip)[] Fingers =
    [
        (J.ArmR, J.ForeR),
        (J.ArmL, J.ForeL),
        (J.LegR, J.ShinR),
        (J.LegL, J.ShinL),
    ];

    /// <summary>The hand stands on its whirlwind and gropes ahead.</summary>
    public static readonly Clip Whirls = new("Whirls", .7f, Whirl);

    /// <summary>Closes on the player whom it has touched.</summary>
    public static readonly Clip Grab = Closed(new Clip("Grab", .8f), 0, E.Lin, 12)
        .K(0, E.Lin, (J.Hips, 14, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.14f, E.Out, (J.Hips, -34, 0, 0), (J.Pos, 0, .22f, -.24f), (J.Squash, .06f, 0, 0))
        .Closed(.14f, E.Out, -14)
        .K(GrabHits, E.In, (J.Hips, 66, 0, 0), (J.Pos, 0, -.12f, .42f), (J.Squash, -.06f, 0, 0))
        .Closed(GrabHits, E.In, 34)
        .Closed(.38f, E.Out, 88)
        .K(.56f, E.Lin, (J.Hips, 60, 0, 0), (J.Pos, 0, -.08f, .40f), (J.Squash, 0, 0, 0))
        .Closed(.56f, E.Lin, 88)
        .K(.8f, E.IO, (J.Hips, 14, 0, 0), (J.Pos, 0, 0, 0))
        .Closed(.8f, E.IO, 12);

    /// <summary>The hand lies flat on the floor and pats about: somebody was here.</summary>
    public static readonly Clip Feels = new("Feels", 2.4f, Feel);

    /// <summary>Stands quite still, one finger up. Do the same.</summary>
    public static readonly Clip Listens = new("Listens", 2.2f, Listen);

    /// <summary>Slaps the floor where somebody stood.</summary>
    public static readonly Clip Slap = new Clip("Slap", 1.2f)
        .K(0, E.Lin, PoseKeys.Of(Feels))
        .K(.28f, E.Out, (J.Hips, 24, 0, 0), (J.Pos, 0, .62f, -.20f), (J.Squash, .06f, 0, 0))
        .Closed(.28f, E.Out, -16)
        .K(.34f, E.Lin, (J.Hips, 20, 0, 0), (J.Pos, 0, .66f, -.24f))
        .K(SlapHits, E.In, (J.Hips, 90, 0, 0), (J.Pos, 0, Down, .10f), (J.Squash, -.16f, 0, 0))
        .Closed(SlapHits, E.In, -6)
        .K(.58f, E.Out, (J.Squash, .04f, 0, 0), (J.Pos, 0, Down + .10f, .10f))
        .K(.70f, E.In, (J.Squash, 0, 0, 0), (J.Pos, 0, Down, .10f))
        .K(.90f, E.Lin, (J.Hips, 90, 0, 0), (J.Pos, 0, Down, .10f))
        .Closed(.90f, E.Lin, 0)
        .K(1.2f, E.IO, PoseKeys.Of(Feels));

    /// <summary>Falls down, since nobody sends it any more.</summary>
    public static readonly Clip Drops = Closed(new Clip("Drops", 1.1f), 0, E.Lin, 12)
        .K(0, E.Lin, (J.Hips, 14, 0, 0), (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.18f, E.Out, (J.Hips, -20, 0, 10), (J.Pos, 0, .20f, 0))
        .Closed(.18f, E.Out, -20)
        .K(.56f, E.In, (J.Hips, -88, 0, 24), (J.Pos, 0, Down, -.1f), (J.Squash, -.10f, 0, 0))
        .Closed(.56f, E.In, 20)
        .K(.70f, E.Out, (J.Pos, 0, Down + .08f, -.1f), (J.Squash, 0, 0, 0))
        .K(.82f, E.In, (J.Pos, 0, Down, -.1f))
        .Closed(1.1f, E.IO, 46);

    /// <param name="bend">Degrees in each joint: 0 is straight, 88 a fist.</param>
    private static Clip Closed(this Clip clip, float at, Func<float, float> ease, float bend)
    {
        var keys = new List<Key> { (J.Head, bend * .7f, 0, 0), (J.Jaw, bend * .7f, 0, 0) };
        foreach (var (root, tip) in Fingers)
            keys.AddRange([(root, bend, 0, 0), (tip, bend * 1.1f, 0, 0)]);
        return clip.K(at, ease, [.. keys]);
    }

    private static void Bend(Pose pose, int finger, float bend)
    {
        var (root, tip) = Fingers[finger];
        pose[root] = new(bend, 0, 0);
        pose[tip] = new(bend * 1.1f, 0, 0);
    }

    private static void Whirl(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose.Pos = new(sine * .06f, cosine * .05f, 0);
        pose[J.Hips] = new(14 + sine * 6, cosine * 16, sine * 9);
        for (var finger = 0; finger < Fingers.Length; finger++)
            Bend(pose, finger, 18 + 20 * MathF.Sin(phase * MathF.Tau + finger * .9f));
        pose[J.Head] = new(10 + cosine * 12, 0, 0);
    }

    private static void Feel(Pose pose, float phase)
    {
        var way = MathF.Sin(phase * MathF.Tau);
        // Pats three times on each side.
        var pat = MathF.Max(0, MathF.Sin(phase * MathF.Tau * 6));
        pose.Clear();
        pose.Pos = new(way * .30f, Down + pat * .22f, way * way * .12f);
        pose[J.Hips] = new(90 - pat * 16, -way * 22, 0);
        for (var finger = 0; finger < Fingers.Length; finger++)
            Bend(pose, finger, 4 - pat * 10);
    }

    private static void Listen(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        pose.Pos = new(0, .05f + sine * .03f, 0);
        // Turns to one side, waits, turns to the other.
        pose[J.Hips] = new(4, 46 * MathF.Tanh(sine * 3), cosine * 3);
        Bend(pose, 0, -4);
        for (var finger = 1; finger < Fingers.Length; finger++)
            Bend(pose, finger, 74);
        pose[J.Head] = pose[J.Jaw] = new(48, 0, 0);
    }
}
