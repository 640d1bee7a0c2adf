using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>
/// Cuts what others have tied. Having shears for hands he also cuts his own hair, his tie and, now and then, an ear.
/// </summary>
[Content]
public static class Clipper
{
    private static readonly Color Skin = Color.Hex(0x97A2BE);
    private static readonly Color Hair = Color.Hex(0x3B4258);

    public static Character Body { get; } =
        new(
            "Clipper",
            new()
            {
                Legs = .34f,
                Torso = .40f,
                Girth = .66f,
                Arms = 1.0f,
                Limbs = .68f,
                Head = 1.02f,
                Stoop = .07f,
            },
            Build
        );

    private static Geometry Build(Figure figure)
    {
        var trousers = Color.Hex(0x4A4258);
        var body = figure.BuildLegs(trousers).Add(figure.BuildHips(trousers));
        body.Add(figure.BuildShoes(Paints.Ink.Times(1.5f)));
        body.Add(figure.BuildTorso(Clerks.Shirt)).Add(figure.BuildArms(Clerks.Shirt)).Add(BuildWaistcoat(figure));
        body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(ClerkHead.Jaw(Skin), J.Jaw));
        foreach (var side in Side.Both)
            body.Add(BuildShears(figure, side));
        return body;
    }

    private static Geometry BuildWaistcoat(Figure figure)
    {
        var waistcoat = Blob(.35f, .295f, .28f, Color.Hex(0x55618A), .70f, 14, 8)
            .Drop((middle, _) => middle.Z > .10f && MathF.Abs(middle.X) < .12f || middle.Y > .22f)
            .Move(0, .265f, 0);
        // The rest of his tie.
        var tie = Cube(.11f, .09f, .07f, Paints.Wax.Times(1.1f), .015f);
        tie.Add(Extrude(.04f, 0, Paints.Wax, new(-.035f, 0), new(-.055f, -.13f), new(.06f, -.07f), new(.035f, 0)));
        return figure.OnChest(waistcoat.Add(tie, 0, .47f, .24f));
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .78f);
        head.Add(BuildHair());
        // A plaster where the second ear ended sooner than he had planned.
        var plaster = Cube(.15f, .045f, .02f, Paints.Paper, 0)
            .Add(Cube(.045f, .15f, .022f, Paints.Paper.Times(.94f), 0));
        return head.Add(plaster.Turn(-14, 28, 20), .215f, .12f, .245f);
    }

    /// <summary>Hair that he cut himself, without a mirror.</summary>
    private static Geometry BuildHair()
    {
        var hair = Lathe(
                12,
                Hair,
                (.28f, -.04f),
                (.318f, -.035f),
                (.322f, .05f),
                (.28f, .14f),
                (.17f, .205f),
                (0, .225f)
            )
            .Smooth(40);
        var row = 0;
        hair.Warp(point => point.Y < 0 ? point with { Y = point.Y - .09f * Noise.Hash(row++ % 12, 5) } : point);
        return hair.Scale(1, 1, .88f).Turn(-15, 0, -10).Move(0, .325f, .01f).Jitter(.06f);
    }

    /// <summary>A pair of shears: one blade goes on from the forearm, the other turns about the wrist.</summary>
    private static Geometry BuildShears(Figure figure, Side side)
    {
        var wrist = figure.Rig.Pivots[(int)side.Hand] / WorldScale.UnitsPerMetre;
        var shears = BuildBlade().Scale(side.Sign, 1, 1).Turn(0, 0, side.Sign * 6).Move(wrist).On(side.Forearm);
        var other = BuildBlade().Scale(-side.Sign, 1, 1).Turn(0, 0, side.Sign * -6);
        shears.Add(other.Move(wrist + new Vector3(0, 0, .04f)).On(side.Hand));
        var bolt = Lathe(8, Paints.Gold, (.065f, -.06f), (.065f, .06f), (.03f, .085f)).Turn(90, 0, 0);
        return shears.Add(bolt.Move(wrist).On(side.Forearm));
    }

    /// <summary>A blade that hangs down from its bolt; the edge is straight, the back is not.</summary>
    private static Geometry BuildBlade()
    {
        var blade = Extrude(
            .036f,
            .012f,
            Paints.IronHigh,
            new(.07f, .10f),
            new(-.045f, .08f),
            new(-.04f, -.10f),
            new(-.015f, -.74f),
            new(.10f, -.50f),
            new(.14f, -.14f)
        );
        return blade.Paint((point, _, color) => color.Mix(Paints.Iron, point.X > .03f ? .75f : 0)).Gloss(.6f);
    }
}
