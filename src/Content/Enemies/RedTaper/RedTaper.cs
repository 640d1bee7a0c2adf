using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A spool that learnt to walk on its pins. Whatever it says comes out as tape.</summary>
[Content]
public static class RedTaper
{
    /// <summary>The height of the spool's axis, in metres.</summary>
    private const float Axis = .60f;

    private static readonly Color Tape = Color.Hex(0xD8324A);

    // The spool turns by itself on the pack's joint, so that the pins stay where they stand. On each side the first pin
    // is the arm, the second its forearm, the third its shin, the fourth the leg: all four share a hub.
    private static readonly Rig Rig = new(
        WorldScale.UnitsPerMetre,
        (J.Hips, 0, .05f, -.45f),
        (J.Chest, 0, Axis, 0),
        (J.Pack, 0, Axis, 0),
        (J.ArmR, -.20f, Axis, 0),
        (J.ForeR, -.20f, Axis, 0),
        (J.LegR, -.20f, Axis, 0),
        (J.ShinR, -.20f, Axis, 0)
    );

    public static Character Body { get; } = new("Red taper", Rig, Build);

    /// <summary>The wad that it spits, turning about its middle.</summary>
    public static Model Wad { get; } = Modeller.Make(BuildWad, Shading.Part);

    /// <summary>The tape where the wad has landed. Feet stick there; one metre in radius.</summary>
    public static Model Tangle { get; } = Modeller.Make(() => BuildLoops(9, .30f, .92f, .03f), Shading.None);

    private static Geometry Build()
    {
        var body = BuildSpool().Add(BuildFace()).Move(0, Axis, 0).On(J.Pack).Add(BuildTail());
        foreach (var side in Side.Both)
        {
            body.Add(BuildPin(side.Sign, 50).On(side.Arm)).Add(BuildPin(side.Sign, 16).On(side.Forearm));
            body.Add(BuildPin(side.Sign, -20).On(side.Shin)).Add(BuildPin(side.Sign, -54).On(side.Leg));
        }
        return body;
    }

    /// <summary>A spool round the z axis.</summary>
    private static Geometry BuildSpool()
    {
        var spool = Lathe(12, Tape, (.25f, -.28f), (.33f, -.23f), (.355f, 0), (.33f, .23f), (.25f, .28f)).Smooth(30);
        // Wound in layers, not quite evenly.
        foreach (var (height, lean) in ((float, float)[])[(-.12f, 5), (.02f, -6), (.13f, 4)])
            spool.Add(
                Lathe(12, Tape.Times(1.18f), (.35f, -.04f), (.375f, -.035f), (.375f, .035f), (.35f, .04f))
                    .Drop((_, normal) => MathF.Abs(normal.Y) > .95f)
                    .Turn(lean, 0, 0),
                0,
                height,
                0
            );
        foreach (var end in (float[])[-1, 1])
            spool
                .Add(
                    Lathe(12, Paints.WoodHigh, (.32f, -.035f), (.375f, -.02f), (.375f, .02f), (.32f, .035f)).Smooth(25),
                    0,
                    end * .30f,
                    0
                )
                .Add(Lathe(12, Tape.Times(.82f), (.30f, -.042f), (.30f, .042f)), 0, end * .30f, 0);
        spool.Turn(90, 0, 0);
        return spool;
    }

    /// <summary>A loose end, always behind it: it starts on the spool and ends on the floor.</summary>
    private static Geometry BuildTail() =>
        Ribbon(
                new(.05f, .92f, -.14f),
                new(.10f, .78f, -.42f),
                new(.02f, .42f, -.58f),
                new(.10f, .10f, -.74f),
                new(-.06f, .04f, -1.0f)
            )
            .Between(J.Pack, J.Root, point => (point.Y - .2f) / .6f);

    private static Geometry Ribbon(params Vector3[] path)
    {
        var ribbon = new Geometry();
        for (var i = 0; i + 1 < path.Length; i++)
        {
            var way = path[i + 1] - path[i];
            ribbon.Add(
                Cube(.09f, way.Length() + .02f, .014f, Tape.Times(i % 2 == 0 ? 1.1f : .9f), 0).Aim(way),
                (path[i] + path[i + 1]) / 2
            );
        }
        return ribbon;
    }

    /// <summary>The hole of the spool is a mouth.</summary>
    private static Geometry BuildFace()
    {
        var face = Lathe(9, Paints.WoodHigh, (.15f, 0), (.13f, .035f), (.10f, .035f))
            .Add(Lathe(9, Paints.Ink, (.115f, 0), (.10f, .02f)))
            .Turn(90, 0, 0)
            .Move(0, -.12f, .335f);
        face.Add(Ribbon(new(.02f, -.15f, .34f), new(.03f, -.26f, .40f), new(.01f, -.34f, .38f)));
        foreach (var side in Side.Both)
        {
            var eye = Ball(.085f, .10f, .055f, Color.Hex(0xFFE36B))
                .Glow(.55f)
                .Add(Ball(.032f, .052f, .02f, Paints.Ink, 0), -side.Sign * .012f, 0, .048f);
            eye.Add(Cube(.18f, .05f, .06f, Tape.Times(.42f), .012f).Turn(0, 0, side.Sign * 22), 0, .115f, .02f);
            face.Add(eye, side.Sign * .125f, .10f, .345f)
                .Add(Ball(.034f, .04f, .025f, Color.Hex(0xFFE36B), 0).Glow(.55f), side.Sign * .245f, .02f, .34f);
        }
        return face;
    }

    /// <summary>A pin: out and up to its round head, then straight down to the point.</summary>
    private static Geometry BuildPin(float side, float turn)
    {
        var knee = new Vector3(.40f, .30f, 0);
        var foot = new Vector3(.66f, -Axis, 0);
        var pin = Carpentry.Bar(new(.05f, 0, 0), knee, .030f, Paints.IronLow);
        pin.Add(Tube(5, Paints.IronHigh, (knee, .026f), (Vector3.Lerp(knee, foot, .85f), .022f), (foot, .004f)).Flat());
        pin.Add(Ball(.085f, Paints.Paper, 1), knee);
        return pin.Scale(side, 1, 1).Turn(0, -side * turn, 0).Move(side * .20f, Axis, 0);
    }

    private static Geometry BuildWad()
    {
        var wad = Ball(.17f, Tape, 1).Flat().Jitter(.2f);
        for (var i = 0; i < 3; i++)
            wad.Add(
                Lathe(9, Tape.Times(1.15f), (.165f, -.035f), (.185f, 0), (.165f, .035f))
                    .Drop((_, normal) => MathF.Abs(normal.Y) > .95f)
                    .Turn(i * 62, i * 40, 0)
            );
        return wad.Add(Carpentry.Bar(new(-.05f, -.28f, 0), new(.05f, .26f, 0), .014f, Paints.IronHigh))
            .Add(Ball(.05f, Paints.Paper, 0), .055f, .29f, 0);
    }

    /// <summary>Loops of tape, flat on the ground.</summary>
    private static Geometry BuildLoops(int count, float least, float most, float height)
    {
        var loops = new Geometry();
        for (var i = 0; i < count; i++)
        {
            var part = i / (count - 1f);
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var radius = float.Lerp(most * .62f, least, part);
            var loop = Lathe(
                    11,
                    Tape.Times(.8f + .1f * (i % 4)),
                    (radius + .05f, 0),
                    (radius + .05f, .012f),
                    (radius - .05f, .012f)
                )
                .Drop((middle, normal) => normal.Y < .5f || middle.AsXZ().Length() < radius * .4f);
            loops.Add(
                loop.Scale(1, 1, .7f + .3f * Noise.Hash(i, 3)).Turn(0, i * 47, 0),
                cosine * (most - radius) * .8f,
                .012f + height * part,
                sine * (most - radius) * .8f
            );
        }
        return loops;
    }
}
