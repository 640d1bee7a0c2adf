/*
 * Builds the mesh and skeleton of a jelly enemy from turned, boxed and tubular shapes. Rig fixes
 * the joint pivots, and Build joins the parts, which are modelled in metres in the rest pose. The
 * jelly and the arms blend between two joints so that they bend, while the doily, face, hair,
 * pearls and what she holds follow a single joint. Only the arms read their places from the rig;
 * the other parts are matched to it by hand, so moving a joint means moving them too.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A jelly of the old school, turned out on her own doily. Her hair has been in the cellar too long.</summary>
[Content]
public static class AuntieMould
{
    private static readonly Color Low = Color.Hex(0xA82E6C);
    private static readonly Color High = Color.Hex(0xFF86B6);
    private static readonly Color Fluff = Color.Hex(0xA6DDB4);
    private static readonly Color Pearl = Color.Hex(0xFFF6E8);

    /// <summary>
    /// Static fields are set from top to bottom, and Body takes Rig as an argument, so Rig must
    /// stay above Body. Only the right arm is written out, but BuildArms also reads the left
    /// pivots, which Rig has to supply.
    /// </summary>
    private static readonly Rig Rig = new(
        WorldScale.UnitsPerMetre,
        (J.Hips, 0, .06f, 0),
        (J.Chest, 0, .50f, 0),
        (J.Head, 0, 1.02f, 0),
        (J.ArmR, -.50f, .90f, .06f),
        (J.ForeR, -.72f, .74f, .14f),
        (J.HandR, -.84f, .56f, .24f),
        (J.Tool, -.86f, .52f, .26f),
        (J.Pack, 0, 1.46f, -.08f),
        (J.Jaw, 0, 1.08f, .40f)
    );

    /// <summary>No legs. Her hair wobbles on <see cref="J.Pack"/>.</summary>
    public static Character Body { get; } = new("AuntieMould", Rig, Build);

    private static Geometry Build()
    {
        // Jelly, doily and arms come back with their joints already set; the other parts get
        // theirs here through On. Props are built round their own origin and then moved to the
        // hand: the bag's handle tops out at .25, which the move of .34 lifts to .59, close to the
        // hand pivot at .56.
        var body = BuildJelly().Add(BuildDoily()).Add(BuildArms()).Add(BuildFace().On(J.Head));
        body.Add(BuildHair().On(J.Pack)).Add(BuildPearls().On(J.Head));
        body.Add(BuildPerfume().Move(-.86f, .50f, .30f).On(J.HandR));
        return body.Add(BuildHandbag().Move(.84f, .34f, .26f).On(J.HandL));
    }

    /// <summary>Three storeys, fluted by the mould, each softer than the one below.</summary>
    private static Geometry BuildJelly()
    {
        var jelly = Lathe(
                24,
                Low,
                (.60f, .03f),
                (.70f, .08f),
                (.67f, .34f),
                (.57f, .50f),
                (.48f, .54f),
                (.47f, .78f),
                (.40f, .95f),
                (.34f, .99f),
                (.42f, 1.10f),
                (.43f, 1.30f),
                (.34f, 1.46f),
                (0, 1.52f)
            )
            .Warp(point =>
            {
                // Twelve waves round the axis push points out or in by up to 5 percent. The clamp
                // gives full depth up to a height of .4, half of it at .9 and none from 1.4, so
                // the crown stays round.
                var flute = 1 + .05f * MathF.Sin(MathF.Atan2(point.X, point.Z) * 12) * Math.Clamp(1.4f - point.Y, 0, 1);
                return new(point.X * flute, point.Y, point.Z * flute);
            })
            .Gradient(0, 1.3f, Low, High)
            .Smooth(50)
            .Gloss(1)
            .Glow(.10f);
        // Each ring bends between the joints above and below it.
        return jelly.Each(face =>
        {
            // The weight is the share of the upper joint. Below the split it runs from 0 at .20 to
            // 1 at .70; above it, from 0 at .80 to 1 at 1.04, so a point at .92 is half head and
            // half chest. At .80 both cases come to pure chest, which keeps the seam closed; new
            // bounds must keep that.
            var height = jelly.Middle(face).Y;
            var (upper, lower, from) = height > .80f ? (J.Head, J.Chest, .80f) : (J.Chest, J.Hips, .20f);
            face.FirstJoint = (byte)upper;
            face.SecondJoint = (byte)lower;
            face.Weights = Array.ConvertAll(
                face.Points,
                point => Math.Clamp((jelly.Points[point].Y - from) / (height > .80f ? .24f : .50f), 0, 1)
            );
        });
    }

    private static Geometry BuildDoily()
    {
        var doily = Lathe(20, Pearl.Times(.96f), (.66f, .012f), (.86f, .02f), (.86f, .035f), (.66f, .05f));
        // Twenty scallops in steps of 18 degrees close the circle, set half a step on, from 9 to
        // 351 degrees. Count and step must change together.
        for (var i = 0; i < 20; i++)
            doily.Add(Lathe(6, Pearl, (.085f, .012f), (.085f, .035f)).Move(0, 0, .86f).Turn(0, i * 18 + 9, 0));
        return doily.On(J.Hips);
    }

    private static Geometry BuildArms()
    {
        var arms = new Geometry();
        foreach (var side in Side.Both)
        {
            var (shoulder, elbow, wrist) = (Place(side.Arm), Place(side.Forearm), Place(side.Hand));
            var arm = Tube(
                8,
                High,
                (Vector3.Lerp(shoulder, elbow, -.4f), .12f),
                (shoulder, .13f),
                (elbow, .11f),
                (Vector3.Lerp(elbow, wrist, .5f), .10f),
                (wrist, .075f)
            );
            // The upper arm has weight .5 at the elbow's height, 1 at about .083 above it and 0 at
            // .083 below. This works because the arm hangs down in the rest pose; a level arm
            // could not be split by height.
            arms.Add(arm.Gloss(1).Between(side.Arm, side.Forearm, point => .5f + (point.Y - elbow.Y) * 6));
            var hand = Ball(.11f, High.Times(1.05f))
                .Gloss(1)
                .Add(Lathe(8, Pearl, (.09f, .03f), (.12f, .06f), (.09f, .09f)));
            arms.Add(hand.Move(wrist + new Vector3(0, -.03f, .03f)).On(side.Hand));
        }
        return arms;
    }

    /// <summary>
    /// The rig is made with a scale to world units, while the shapes are modelled in metres, so the
    /// scale is divided out again.
    /// </summary>
    private static Vector3 Place(J joint) => Rig.Pivots[(int)joint] / WorldScale.UnitsPerMetre;

    private static Geometry BuildFace()
    {
        var face = new Geometry();
        foreach (var side in Side.Both)
        {
            face.Add(Ball(.088f, .105f, .05f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .155f, 1.245f, .375f);
            // The front of the eye is at .375 + .05 = .425. The pupil reaches .422 + .022 = .444,
            // so it stands out and stays visible.
            face.Add(Ball(.036f, .056f, .022f, Paints.Ink, 0), side.Sign * .142f, 1.235f, .422f);
            // Eyelids put on with a trowel.
            var lid = Cube(.20f, .075f, .09f, Color.Hex(0x3F9FB4), .025f).Turn(-14, side.Sign * 18, side.Sign * -10);
            face.Add(lid, side.Sign * .158f, 1.345f, .368f);
            for (var i = 0; i < 2; i++)
            {
                var lash = Lathe(4, Paints.Ink, (.016f, 0), (0, .10f)).Turn(40, 0, side.Sign * (-46 - i * 26));
                face.Add(lash, side.Sign * (.225f + i * .02f), 1.325f - i * .035f, .385f);
            }
            face.Add(Ball(.065f, .045f, .03f, Color.Hex(0xF0306A), 0).Smooth(60), side.Sign * .265f, 1.13f, .318f);
        }
        // Two lips, and a beauty spot that wanders.
        face.Add(Ball(.085f, .036f, .045f, Color.Hex(0xC4123C)).Gloss(.9f), 0, 1.085f, .415f);
        face.Add(Ball(.050f, .030f, .040f, Color.Hex(0xC4123C), 0).Smooth(60), 0, 1.115f, .415f);
        return face.Add(Ball(.020f, Paints.Ink, 0), .135f, 1.125f, .398f);
    }

    /// <summary>Whipped up, gone green, and a cherry on top.</summary>
    private static Geometry BuildHair()
    {
        var hair = new Geometry();
        const int Swirls = 4;
        for (var i = 0; i < Swirls; i++)
        {
            // Runs 0, .25, .5, .75; without the cast the integer division would give 0 for each
            // swirl. Radii shrink from .42 to about .17. The cherry, its stem and the pins have
            // fixed heights, so another number of swirls means moving them by hand.
            var part = i / (float)Swirls;
            var radius = .42f * (1 - part * .78f);
            var swirl = Blob(radius, .13f, radius, Fluff.Times(.88f + part * .25f), .9f, 11, 6);
            hair.Add(
                swirl.Rough(.05f, 6, i).Turn(5, 0, i % 2 == 0 ? 6 : -6),
                0,
                1.53f + i * .145f,
                -.10f - part * .03f
            );
        }
        hair.Smooth(35);
        hair.Add(Ball(.085f, Color.Hex(0xE8243C)).Gloss(1), .02f, 2.09f, -.12f);
        hair.Add(Tube(4, Color.Hex(0x5C7A3A), (new(.02f, 2.14f, -.12f), .012f), (new(.09f, 2.28f, -.15f), .010f)));
        foreach (var side in Side.Both)
            hair.Add(
                Lathe(5, Paints.Gold, (.014f, -.34f), (.014f, .34f), (.035f, .36f)).Turn(0, 0, side.Sign * 62),
                0,
                1.76f,
                .07f
            );
        return hair;
    }

    private static Geometry BuildPearls()
    {
        var pearls = new Geometry();
        for (var i = 0; i < 11; i++)
        {
            // Angles run from -1.5 to 1.5 radians, so the string covers only the front half. The
            // middle pearl hangs lowest, at .965. The radius of .385 less the pearl's .042 leaves
            // .343, just outside the neck's .34.
            var (sine, cosine) = MathF.SinCos((i - 5) * .30f);
            pearls.Add(Ball(.042f, Pearl, 0).Smooth(60).Gloss(1), sine * .385f, 1.00f - cosine * .035f, cosine * .385f);
        }
        return pearls;
    }

    /// <summary>A bottle of perfume that nobody has worn since the flood.</summary>
    private static Geometry BuildPerfume()
    {
        var bottle = Lathe(
                8,
                Color.Hex(0xB8F03C),
                (.06f, -.10f),
                (.115f, -.06f),
                (.115f, .05f),
                (.045f, .10f),
                (.045f, .14f)
            )
            .Glow(.45f)
            .Gloss(1);
        bottle.Add(Lathe(8, Paints.Gold, (.055f, .13f), (.055f, .19f)));
        bottle.Add(Lathe(6, Paints.Gold, (.02f, 0), (.03f, .08f)).Turn(90, 0, 0), 0, .165f, .04f);
        bottle.Add(Tube(5, Paints.Wax, (new(0, .16f, -.04f), .016f), (new(-.05f, .14f, -.12f), .016f)));
        return bottle.Add(Ball(.075f, .06f, .06f, Paints.Wax), -.09f, .12f, -.17f);
    }

    private static Geometry BuildHandbag()
    {
        var leather = Color.Hex(0x6A4A8C);
        var bag = Cube(.34f, .24f, .15f, leather, .04f).Taper(-.12f, .12f, .8f);
        // The taper leaves the top .34 * .8 = .272 wide, so this bar of .29 overhangs it a little
        // on both sides.
        bag.Add(Cube(.29f, .04f, .13f, Paints.Gold, .01f), 0, .125f, 0).Add(Ball(.03f, Paints.Gold, 0), 0, .16f, 0);
        return bag.Add(
            Tube(
                5,
                leather,
                (new(-.11f, .12f, 0), .018f),
                (new(-.08f, .25f, 0), .018f),
                (new(.08f, .25f, 0), .018f),
                (new(.11f, .12f, 0), .018f)
            )
        );
    }
}
