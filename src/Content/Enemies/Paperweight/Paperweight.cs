/*
 * Builds a small skeleton whose head is a snow globe with a skull inside, and the pieces for when
 * it falls apart. Build hangs limb bones between the joints of the rig, ribs on the chest, the
 * glass on the head and the skull on the jaw joint, so the skull can swing apart from the glass.
 * Bones offers the skull, the ribs and one shared long bone as separate models, each with the
 * joint where it starts. BuildSkull and BuildRibs serve both uses, so they are built about their
 * own origin and moved into place by Build.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A predecessor, kept under glass. His skull hangs loose in it like the clapper of a bell.</summary>
[Content]
public static class Paperweight
{
    /// <summary>
    /// The glass, its shine, the snow and the height of the stand are measured from this. The
    /// flakes, the snow's width and the stand's rings are plain numbers and must be changed along
    /// with it.
    /// </summary>
    private const float Radius = .39f;

    private static readonly Color Glass = Color.Hex(0x9FD8FF);
    private static readonly Color Bone = Color.Hex(0xF4EEDD);

    /// <summary>
    /// Must stay above Middle and Body, which read it while the class is being initialized, from
    /// top to bottom.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .34f,
        Torso = .26f,
        Girth = .78f,
        Arms = .95f,
        Limbs = .46f,
    };

    /// <summary>The middle of the glass, in metres.</summary>
    private static readonly Vector3 Middle = new(0, Figure.Neck + Radius * .72f, .02f);

    /// <summary>
    /// Runs from -.12 to .12, so it turns about its middle in flight. It must stay above Bones,
    /// which puts this one model on six limb joints.
    /// </summary>
    private static Model LongBone { get; } =
        Modeller.Make(() => BuildBone(new(0, -.12f, 0), new(0, .12f, 0)), Shading.Part);

    public static Character Body { get; } = new("Paperweight", Figure, Build);

    /// <summary>The bones into which he falls: each piece turns about its middle and starts at a joint.</summary>
    public static IReadOnlyList<LooseBone> Bones { get; } =
    [
        new(J.Jaw, Modeller.Make(BuildSkull, Shading.Part, "Skull")),
        new(J.Chest, Modeller.Make(BuildRibs, Shading.Part, "Ribs")),
        .. ((J[])[J.ArmR, J.ArmL, J.ForeR, J.ForeL, J.LegR, J.LegL]).Select(joint => new LooseBone(joint, LongBone)),
    ];

    /// <summary>A splinter for the moment when the glass breaks.</summary>
    public static Model Splinter { get; } =
        Modeller.Make(() => Solid.Rock(new(.10f, .16f, .04f), 7, 3).Paint(Glass).Glow(.3f).Gloss(1), Shading.None);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildFeet(_ => Figure.Toe(Bone.Times(.95f), .095f, .20f)).Add(figure.BuildHands(Bone, 2.1f));
        foreach (var side in Side.Both)
        {
            // Each bone runs from its own joint to the next and hangs on the upper one, so its far
            // end stays at the next joint when the limb bends.
            body.Add(BuildBone(Place(side.Leg), Place(side.Shin)).On(side.Leg))
                .Add(BuildBone(Place(side.Shin), Place(side.Foot)).On(side.Shin));
            body.Add(BuildBone(Place(side.Arm), Place(side.Forearm)).On(side.Arm))
                .Add(BuildBone(Place(side.Forearm), Place(side.Hand)).On(side.Forearm));
        }
        body.Add(BuildRibs().Move(0, figure.Legs + .15f, 0).On(J.Chest));
        return body.Add(BuildGlass().Move(Middle).On(J.Head))
            .Add(BuildSkull().Move(Middle + new Vector3(0, -.03f, .03f)).On(J.Jaw));

        // The pivots of the rig are in world units and the shapes here in metres, hence the
        // division. Without it the bones would miss their joints.
        Vector3 Place(J joint) => figure.Rig.Pivots[(int)joint] / WorldScale.UnitsPerMetre;
    }

    private static Geometry BuildGlass()
    {
        // Only the far half is drawn, from within, so that the player looks into the glass.
        var glass = Blob(Radius, Radius, Radius, Glass.Times(.66f), .96f, 14, 9)
            .Each(face => Array.Reverse(face.Points))
            .Glow(.22f);
        // The rest of the near half: two windows that mirror themselves in it.
        var shine = Blob(Radius * 1.01f, Radius * 1.01f, Radius * 1.01f, Color.White, .96f, 14, 9);
        // The shine is one hundredth larger than the glass, so the two surfaces don't coincide and
        // flicker. Dividing by the radius lets IsWindow work on a ball of about size 1.
        glass.Add(shine.Drop((middle, _) => !IsWindow(middle / Radius)).Glow(.55f));
        // Paper snow.
        glass.Add(Blob(.31f, .07f, .31f, Paints.Paper, .9f, 10, 4), 0, -Radius * .74f, 0);
        // A step of 2.4 radians is close to the golden angle, so nine flakes spread round the
        // globe without lining up. They climb from -.16 to .20 and are set .04 back.
        for (var i = 0; i < 9; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var flake = Cube(.055f, .055f, .012f, Color.White, 0).Turn(i * 50, i * 70, 0).Glow(.3f);
            glass.AddFine(flake, cosine * .29f, -.16f + i * .045f, sine * .27f - .04f);
        }
        // The pairs are radius and height. Lowered by .80 of the radius, the upper rim lies .272
        // below the middle, where a ball of .39 is about .28 wide; the rim of .27 therefore closes
        // round the glass.
        var stand = Lathe(12, Paints.WoodLow, (.24f, -.10f), (.31f, -.07f), (.33f, 0), (.30f, .04f), (.27f, .04f))
            .Smooth(25);
        stand.Add(Cube(.20f, .08f, .03f, Paints.Gold, .01f), 0, -.025f, .325f);
        return glass.Add(stand, 0, -Radius * .80f, 0);
    }

    /// <summary>
    /// Tests the middle of a face, so whole faces stay or go. The point (.5, .6, .6) passes; (-.5,
    /// .6, .6) fails on x, and anything with z up to .05 is left out because it isn't on the near
    /// side.
    /// </summary>
    private static bool IsWindow(Vector3 at) => at.Y is > .40f and < .80f && at.X is > .42f and < .80f && at.Z > .05f;

    private static Geometry BuildSkull()
    {
        var skull = Blob(.205f, .175f, .195f, Bone, .88f, 10, 7)
            .Move(0, .04f, 0)
            .Add(Cube(.23f, .12f, .19f, Bone.Times(.95f), .03f), 0, -.12f, .045f)
            .Glow(.22f);
        foreach (var side in Side.Both)
        {
            skull.Add(Ball(.066f, .075f, .045f, Paints.Ink), side.Sign * .085f, .02f, .165f);
            // The pupil reaches .235 and the socket .21, so the glow stands out from the dark.
            skull.Add(Ball(.030f, Color.Hex(0xFFE36B), 0).Glow(1), side.Sign * .080f, .015f, .205f);
        }
        skull.Add(Extrude(.02f, 0, Paints.Ink, new(-.022f, 0), new(.022f, 0), new(0, .045f)), 0, -.055f, .185f);
        // The mouth lies at .142 because the front of the jaw block is at .045 + .095 = .14; a
        // little further back and it would vanish in the bone.
        return skull
            .Add(Cube(.17f, .016f, .01f, Paints.Ink, 0), 0, -.115f, .142f)
            .AddFine(Cube(.012f, .07f, .01f, Paints.Ink, 0).Move(.035f, 0, 0).Mirror(), 0, -.115f, .142f);
    }

    private static Geometry BuildRibs()
    {
        var ribs = Lathe(6, Bone.Times(.9f), (.05f, -.16f), (.045f, .12f));
        // Three hoops that widen upwards, flattened to .8 from front to back. The widest ends at
        // .205 * .8 = .164, which is why the tie hangs at .18.
        foreach (var (height, width) in ((float, float)[])[(-.03f, .13f), (.035f, .17f), (.10f, .185f)])
            ribs.Add(Lathe(9, Bone, (width, -.018f), (width + .02f, 0), (width, .018f)).Scale(1, 1, .8f), 0, height, 0);
        ribs.Add(Blob(.15f, .06f, .11f, Bone.Times(.95f), .7f, 8, 4), 0, -.15f, 0);
        // The office remembers him by his tie.
        return ribs.Add(
            Extrude(
                .03f,
                0,
                Paints.Wax,
                new(0, -.26f),
                new(.055f, -.19f),
                new(.028f, 0),
                new(-.028f, 0),
                new(-.055f, -.19f)
            ),
            0,
            .10f,
            .18f
        );
    }

    private static Geometry BuildBone(Vector3 from, Vector3 to)
    {
        // Thinner in the middle than at the ends, with a ball of .056 over each end that hides the
        // open tube and the seam with the next bone.
        var bone = Tube(5, Bone, (from, .040f), (Vector3.Lerp(from, to, .5f), .030f), (to, .040f));
        return bone.AddFine(Ball(.056f, Bone, 0).Smooth(), from.X, from.Y, from.Z)
            .AddFine(Ball(.056f, Bone, 0).Smooth(), to.X, to.Y, to.Z);
    }
}

/// <summary>A piece that flies from one of the joints.</summary>
public sealed record LooseBone(J Joint, Model Model);
