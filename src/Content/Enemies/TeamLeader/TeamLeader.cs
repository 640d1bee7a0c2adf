/*
 * Builds the team leader's body and his flag out of simple coloured shapes. Build stacks the parts
 * of the figure from the legs up and hangs vest, cap and whistle on chest, head and jaw. The flag
 * is modelled apart, placed in the hand by the same Figure, and then joined to the body in Armed.
 * Static initializers run from top to bottom, so the colours and Figure must stay above Body and
 * Flag, and those two above Armed.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>Leads from behind, with a whistle and a flag. The flag's back is white.</summary>
[Content]
public static class TeamLeader
{
    private static readonly Color Amber = Color.Hex(0xF0A93C);
    private static readonly Color Skin = Color.Hex(0xC98F6A);
    private static readonly Color Trousers = Color.Hex(0x4B4A66);

    /// <summary>
    /// Body and Flag share these proportions, so a change here moves the hand and what it holds
    /// together.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .34f,
        Torso = .50f,
        Girth = .98f,
        Depth = 1.12f,
        Limbs = .8f,
        Arms = 1.05f,
        Head = .96f,
        Stoop = .02f,
    };

    public static Character Body { get; } = new("TeamLeader", Figure, Build);
    public static Model Flag { get; } = Modeller.Make(() => Figure.InHand(BuildFlag()), Shading.Body);

    /// <summary>The body with the flag, of which he never lets go.</summary>
    public static Model Armed { get; } = SkinnedMeshCombiner.CombineMeshes(Body.Model, Flag);

    private static Geometry Build(Figure figure)
    {
        // Add changes the geometry it is called on and returns it. That is why the results below
        // can be dropped and body still grows.
        var body = figure.BuildLegs(Trousers).Add(figure.BuildShoes(Paints.Ink.Times(1.4f)));
        body.Add(figure.BuildTorso(Color.Hex(0xEFE8DA))).Add(figure.BuildArms(Color.Hex(0xEFE8DA), .3f));
        body.Add(figure.BuildForearms(Skin)).Add(figure.BuildHands(Skin, 1.15f)).Add(BuildVest(figure));
        body.Add(figure.OnHead(BuildHead()));
        // Goes on the jaw instead of the head, so the whistle moves when a clip turns J.Jaw.
        return body.Add(figure.OnHead(BuildWhistle(), J.Jaw));
    }

    /// <summary>A bright vest with a stripe, so that the team can see where it is not.</summary>
    private static Geometry BuildVest(Figure figure)
    {
        // Drop cuts a gap .14 wide down the front and opens the neck. It measures before the Move,
        // so the limit of .24 ends up at .51 on the chest.
        var vest = Blob(.352f, .30f, .282f, Amber, .70f, 14, 8)
            .Drop((middle, _) => middle.Z > .12f && MathF.Abs(middle.X) < .07f || middle.Y > .24f)
            .Move(0, .27f, 0);
        // Is .024 larger than the vest in width and depth, so it lies on top of the cloth, and it
        // gets the same front gap below.
        var stripe = Blob(.376f, .045f, .306f, Color.Hex(0xFFF4C8), .70f, 14, 3).Glow(.2f);
        vest.Add(stripe.Drop((middle, _) => middle.Z > .12f && MathF.Abs(middle.X) < .07f), 0, .17f, 0);
        vest.Add(Cube(.15f, .10f, .03f, Color.White, .01f).Turn(-8, 0, 0), .17f, .40f, .25f);
        vest.AddFine(Cube(.10f, .02f, .01f, Paints.Wax, 0).Turn(-8, 0, 0), .17f, .405f, .271f);
        return figure.OnChest(vest);
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .85f);
        // A cap with a button on top and a peak that has been polished.
        var cap = Lathe(12, Amber, (.29f, 0), (.305f, .09f), (.25f, .20f), (.12f, .25f), (0, .255f)).Smooth(40);
        // The band's .312 is just more than the cap's widest .305, or it would vanish inside.
        cap.Add(Lathe(12, Trousers, (.30f, -.01f), (.312f, .0f), (.312f, .06f), (.30f, .07f)));
        cap.Add(Ball(.04f, Trousers, 0), 0, .26f, 0);
        // An arc of 170 degrees turned back by half of that, 85, so that the peak sits centred
        // over the face. The second, darker arc runs its profile inwards for the underside.
        var peak = Lathe(10, Trousers, 170, (.28f, 0), (.43f, .01f)).Turn(0, -85, 0);
        cap.Add(peak).Add(Lathe(10, Trousers.Times(.7f), 170, (.43f, .005f), (.28f, -.01f)).Turn(0, -85, 0));
        cap.Add(Cube(.09f, .09f, .03f, Paints.Gold, 0).Turn(0, 0, 45), 0, .04f, .31f);
        // Scaled and tilted about its own origin first, and only then lifted onto the head.
        return head.Add(cap.Scale(1.03f, 1, .95f).Turn(-17, 0, 0), 0, .365f, .0f);
    }

    /// <summary>A whistle that never leaves his mouth.</summary>
    private static Geometry BuildWhistle()
    {
        // A lathe stands upright, so a quarter turn lays the drum on its side.
        var whistle = Lathe(8, Paints.IronHigh, (.065f, -.045f), (.075f, -.03f), (.075f, .03f), (.065f, .045f))
            .Turn(0, 0, 90);
        whistle.Add(Cube(.07f, .045f, .15f, Paints.IronHigh, .01f), 0, .045f, -.06f);
        whistle.Add(Cube(.05f, .02f, .03f, Paints.Ink, 0), 0, .072f, -.02f);
        var jaw = Blob(.235f, .075f, .18f, Skin.Times(.93f), .8f, 10, 4).Move(0, .06f, .10f);
        return jaw.Add(whistle.Gloss(.8f).Scale(1.15f), 0, .055f, .39f);
    }

    /// <summary>A flag with a curve that goes up. It is the only one he has.</summary>
    private static Geometry BuildFlag()
    {
        var flag = Tube(6, Paints.WoodHigh, (new(0, -.40f, 0), .026f), (new(0, 1.10f, 0), .026f));
        flag.Add(Ball(.05f, Paints.Gold), 0, 1.13f, 0);
        var cloth = new Geometry();
        // The cloth is cut in strips because Warp only moves points: a single plate would have
        // none in the middle to bend.
        const int Strips = 5;
        for (var i = 0; i < Strips; i++)
        {
            var strip = Cube(.125f, .46f, .02f, Amber, 0)
                .Paint((_, normal, color) => normal.Z < -.5f ? Color.Hex(0xE9E6EA) : color);
            // Strips .125 wide stand .122 apart, so neighbours overlap by .003 and no slit shows.
            // Their centres run from -.06 to -.548.
            cloth.Add(strip, -.06f - i * .122f, 0, 0);
        }
        // Added before the warp, so that the drawn line waves with the cloth instead of cutting
        // through it.
        cloth.Add(BuildCurve(), -.30f, 0, .018f);
        // At X = -.3 the wave gives sin(-2.7) * .045, about -.019 in depth, and the slope lowers
        // the point by .018.
        cloth.Warp(point => point with { Z = point.Z + MathF.Sin(point.X * 9) * .045f, Y = point.Y + point.X * .06f });
        return flag.Add(cloth, -.02f, .84f, 0);
    }

    private static Geometry BuildCurve()
    {
        Vector3[] points = [new(-.22f, -.13f, 0), new(-.08f, -.02f, 0), new(0, -.09f, 0), new(.17f, .12f, 0)];
        var curve = new Geometry();
        for (var i = 0; i + 1 < points.Length; i++)
            curve.Add(Carpentry.Bar(points[i], points[i + 1], .018f, Paints.Wax, 4));
        // The triangle points up. The last stretch runs .17 across and .21 up, about 39 degrees
        // from upright, so a turn of 40 lines the arrowhead up with it.
        var head = Extrude(.02f, 0, Paints.Wax, new(-.06f, 0), new(.06f, 0), new(0, .10f));
        return curve.Add(head.Turn(0, 0, -40), .16f, .11f, 0);
    }
}
