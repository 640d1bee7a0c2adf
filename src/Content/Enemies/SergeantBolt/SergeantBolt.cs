/*
 * Models the tin soldier, his crossbow and his pencil out of lathed, boxed and rounded shapes.
 * Build joins the body from the parts that the small methods make, tied to joints so that they
 * move with the pose; Armed then merges that body with the crossbow. BuildPencil serves the arrow,
 * the quiver and the crossbow alike. Static initialisers run from top to bottom, so the colours,
 * Figure and Keyhole must stay above the models that use them.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A tin soldier with a ruler for a bow. Somebody winds him up every evening.</summary>
[Content]
public static class SergeantBolt
{
    private static readonly Color Coat = Color.Hex(0xD8442E);
    private static readonly Color White = Color.Hex(0xF6F0E6);
    private static readonly Color Navy = Color.Hex(0x2F3558);
    private static readonly Color Skin = Color.Hex(0xE8A878);
    private static readonly Color Yellow = Color.Hex(0xFFC83A);

    /// <summary>
    /// BuildQuiver reads Legs to find its height, but Keyhole is a fixed point, so a change to the
    /// legs or torso needs a look at it.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .56f,
        Torso = .60f,
        Girth = 1.06f,
        Depth = 1.02f,
        Arms = 1.3f,
        Limbs = 1.0f,
        Head = .92f,
    };

    /// <summary>Where the key goes in, in metres.</summary>
    private static readonly Vector3 Keyhole = new(0, .84f, -.30f);

    /// <summary>The key in his back hangs on <see cref="J.Pack"/> and turns about z.</summary>
    public static Character Body { get; } = new("SergeantBolt", Figure.Rig.With(J.Pack, Keyhole), () => Build(Figure));

    public static Model Crossbow { get; } = Modeller.Make(() => Figure.InHand(BuildCrossbow()), Shading.Body);

    /// <summary>The body with the crossbow, of which he never lets go.</summary>
    public static Model Armed { get; } = SkinnedMeshCombiner.CombineMeshes(Body.Model, Crossbow);

    /// <summary>A pencil, his arrow. It sticks where it lands; its point is at the origin.</summary>
    public static Model Pencil { get; } = Modeller.Make(() => BuildPencil(.85f), Shading.Part);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(White).Add(BuildBoots(figure)).Add(figure.BuildTorso(Coat));
        body.Add(figure.OnChest(Clothes.Skirt(Coat, .10f, -.14f, .39f), J.Hips)).Add(figure.BuildArms(Coat));
        body.Add(figure.BuildCuffs(White)).Add(figure.BuildHands(White, 1.05f)).Add(BuildFront(figure));
        // The key moves to the very point where the rig has J.Pack, so that it spins in place and
        // doesn't swing round.
        body.Add(BuildEpaulettes(figure)).Add(BuildQuiver(figure)).Add(BuildKey().Move(Keyhole).On(J.Pack));
        return body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(BuildJaw(), J.Jaw));
    }

    private static Geometry BuildBoots(Figure figure) =>
        figure.BuildFeet(_ =>
            Lathe(9, Navy, (.125f, .05f), (.125f, .24f), (.145f, .30f), (.13f, .31f))
                .Smooth(35)
                .Gloss(.8f)
                .Add(Figure.Toe(Navy.Times(1.1f), .12f, .19f).Gloss(.8f))
        );

    /// <summary>Crossed belts and a row of buttons.</summary>
    private static Geometry BuildFront(Figure figure)
    {
        var front = Clothes.Buttons(Yellow, 4, .42f).Move(0, 0, .02f);
        foreach (var side in Side.Both)
        {
            // Flattened before it is turned about z, so both rings keep the same depth, and turns
            // of 46 degrees either way make the cross.
            var belt = Lathe(12, White, (.33f, -.035f), (.362f, -.028f), (.362f, .028f), (.33f, .035f))
                .Scale(1, 1, .80f);
            front.Add(belt.Turn(0, 0, side.Sign * 46).Move(0, .27f, 0));
        }
        // The buckle covers the crossing at height .27; its z of .30 lies just outside the belts'
        // front, .362 x .80 = .29.
        return figure.OnChest(front.Add(Cube(.10f, .10f, .04f, Yellow, .015f).Turn(0, 0, 45), 0, .27f, .30f));
    }

    private static Geometry BuildEpaulettes(Figure figure)
    {
        var epaulettes = new Geometry();
        foreach (var side in Side.Both)
        {
            // Pivots are in world units and the geometry in metres, hence the division.
            var shoulder = figure.Rig.Pivots[(int)side.Arm] / WorldScale.UnitsPerMetre;
            // Six bits of fringe hang at 30, 54 and so on to 150 degrees, round the outer side
            // only; side.Sign mirrors them for the other shoulder.
            var plate = Lathe(10, Yellow, (.13f, 0), (.175f, .02f), (.15f, .06f), (0, .085f)).Smooth(40).Gloss(.7f);
            for (var i = 0; i < 6; i++)
                plate.AddFine(
                    Cube(.035f, .08f, .03f, Yellow.Times(.85f), 0)
                        .Move(0, -.03f, .155f)
                        .Turn(0, side.Sign * (30 + i * 24), 0)
                );
            // Tilted about its own middle first and moved after, or the tilt would swing it off
            // the shoulder.
            epaulettes.Add(
                plate.Turn(0, 0, side.Sign * -14).Move(shoulder + new Vector3(side.Sign * .02f, .065f, 0)).On(side.Arm)
            );
        }
        return epaulettes;
    }

    private static Geometry BuildHead()
    {
        var head = ClerkHead.Build(Skin, .55f).Add(Faces.Moustache(Navy, 1.1f).Move(0, .015f, .06f));
        foreach (var side in Side.Both)
            head.Add(
                Lathe(8, Coat.Mix(Skin, .45f), (.055f, 0), (.05f, .01f)).Turn(80, side.Sign * 34, 0),
                side.Sign * .195f,
                .155f,
                .235f
            );
        // His shako is as high as his rank, with a plume for the rest.
        var shako = Lathe(12, Navy, (.285f, 0), (.285f, .06f), (.25f, .08f), (.30f, .44f), (.27f, .46f)).Smooth(25);
        shako.Add(Lathe(12, Yellow, (.262f, .06f), (.262f, .11f))).Add(Lathe(12, White, (.305f, .40f), (.308f, .45f)));
        // An arc of 160 degrees turned back by half, 80, lies evenly about the front. The next
        // strip has its profile the other way round, so the peak has a face on both sides.
        shako.Add(Lathe(10, Paints.Ink, 160, (.27f, .02f), (.365f, .02f)).Turn(0, -80, 0));
        shako.Add(Lathe(10, Paints.Ink, 160, (.365f, .015f), (.27f, .01f)).Turn(0, -80, 0));
        shako.Add(Lathe(8, Yellow, (.10f, 0), (.08f, .03f)).Turn(96, 0, 0).Gloss(.8f), 0, .25f, .265f);
        shako.Add(Blob(.075f, .17f, .075f, White, .9f, 8, 5).Rough(.03f, 12).Flat(), 0, .58f, .20f);
        return head.Add(shako.Turn(-14, 0, 0), 0, .35f, -.02f).Turn(-8, 0, 0);
    }

    private static Geometry BuildJaw() => Blob(.235f, .085f, .18f, Skin.Times(.93f), .8f, 10, 4).Move(0, .055f, .10f);

    private static Geometry BuildKey()
    {
        var key = Lathe(6, Yellow, (.035f, 0), (.035f, .22f)).Turn(-90, 0, 0);
        foreach (var side in Side.Both)
        {
            // The last point repeats the first, which closes the profile and gives the ring its
            // inner wall.
            var ring = Lathe(
                9,
                Yellow,
                (.075f, -.025f),
                (.125f, -.025f),
                (.125f, .025f),
                (.075f, .025f),
                (.075f, -.025f)
            );
            key.Add(ring.Turn(90, 0, 0), side.Sign * .115f, 0, -.24f);
        }
        return key.Gloss(.8f);
    }

    /// <summary>A quiver, ready for a great deal of correction.</summary>
    private static Geometry BuildQuiver(Figure figure)
    {
        var quiver = Lathe(9, Paints.Leather, (.10f, -.22f), (.125f, .20f), (.135f, .22f), (.12f, .24f)).Smooth(30);
        for (var i = 0; i < 5; i++)
        {
            // 1.256 is about a fifth of a full turn in radians, so the five pencils stand evenly.
            var (sine, cosine) = MathF.SinCos(i * 1.256f);
            quiver.Add(BuildPencil(.40f).Turn(180, 0, 0).Move(0, .46f, 0), cosine * .06f, 0, sine * .06f);
        }
        return quiver.Turn(-8, 0, 24).Move(-.22f, figure.Legs + .36f, -.30f).On(J.Chest);
    }

    /// <summary>A pencil that stands on its point.</summary>
    private static Geometry BuildPencil(float length)
    {
        var pencil = Lathe(6, Yellow, (.004f, 0), (.014f, .04f));
        // Painted before the wood joins it, so that the ink stays on the tip.
        pencil.Paint(Paints.Ink).Add(Lathe(6, Paints.WoodHigh, (.014f, .04f), (.04f, .12f)));
        // Tip, metal and rubber keep their size and the shaft takes the rest: at a length of .85
        // it runs from .12 to .73. A length of .24 or less leaves no shaft.
        pencil.Add(Lathe(6, Yellow, (.04f, .12f), (.04f, length - .12f)));
        return pencil
            .Add(Lathe(6, Paints.IronHigh, (.042f, length - .12f), (.042f, length - .07f)))
            .Add(Lathe(6, Paints.Rose, (.038f, length - .07f), (.034f, length)));
    }

    /// <summary>A crossbow: a ruler across, a rubber band behind, a pencil on top.</summary>
    private static Geometry BuildCrossbow()
    {
        var crossbow = Cube(.085f, .86f, .10f, Paints.Wood, .02f).Move(0, .25f, 0);
        crossbow.Add(Cube(.10f, .20f, .15f, Paints.WoodLow, .03f), 0, -.20f, -.03f);
        var ruler = Cube(.98f, .045f, .10f, Paints.WoodHigh, .01f);
        for (var i = 0; i < 11; i++)
            ruler.AddFine(Cube(.012f, .01f, i % 5 == 0 ? .07f : .04f, Paints.Ink, 0), -.44f + i * .088f, .025f, .02f);
        // The marks are already on the ruler, so they bend with it. At x = .47 it sinks by .47 x
        // .47 x .55 = .12, to about .50, where the rubber bands begin; a new curve needs new ends
        // for them.
        crossbow.Add(ruler.Warp(point => point with { Y = point.Y - point.X * point.X * .55f }), 0, .62f, 0);
        foreach (var side in Side.Both)
            crossbow.Add(Carpentry.Bar(new(side.Sign * .47f, .50f, .02f), new(0, .20f, .07f), .016f, Paints.Rose, 5));
        // Turned point up, with the point at .80, so the blunt end is at .22, just in front of the
        // middle of the band at .20.
        return crossbow.Add(BuildPencil(.58f).Turn(180, 0, 0).Move(0, .80f, .095f));
    }
}
