/*
 * Models a thin duellist, his blade and the crescent of his cut out of simple shapes. `Build`
 * gathers the body from clothes, head and cape, all measured by one `Figure`; the blade is placed
 * in the hand by that same `Figure`, so `Armed` can join the two without moving either. Many steps
 * bend or paint a shape before the next part is added, and there the order decides which parts are
 * changed.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>A duellist as thin as his blade, in a cape that was an envelope.</summary>
[Content]
public static class LetterOpener
{
    /// <summary>
    /// Static values are set from top to bottom, so the colours and `Figure` stay above the models
    /// built from them, and `Armed` stays below `Body` and `Blade`.
    /// </summary>
    private static readonly Color Silver = Color.Hex(0xC3CCDB);
    private static readonly Color Dark = Color.Hex(0x59637F);
    private static readonly Color Breeches = Color.Hex(0x434B66);
    private static readonly Color Skin = Color.Hex(0xE3D3C6);

    private static readonly Figure Figure = new()
    {
        Legs = .64f,
        Torso = .48f,
        Girth = .62f,
        Arms = 1.2f,
        Limbs = .58f,
        Head = .78f,
    };

    public static Character Body { get; } = new("LetterOpener", Figure, Build);
    public static Model Blade { get; } = Modeller.Make(() => Figure.InHand(BuildBlade()), Shading.Body);

    /// <summary>The body with the blade, of which he never lets go.</summary>
    public static Model Armed { get; } = SkinnedMeshCombiner.CombineMeshes(Body.Model, Blade);

    /// <summary>The crescent that a cut leaves in the air. It flies with its back ahead.</summary>
    public static Model Crescent { get; } = Modeller.Make(BuildCrescent, Shading.None);

    private static Geometry Build(Figure figure)
    {
        var body = figure.BuildLegs(Breeches).Add(BuildBoots(figure));
        body.Add(figure.BuildTorso(Silver)).Add(figure.BuildArms(Silver.Times(.95f))).Add(figure.BuildCuffs(Dark));
        // The skirt is placed by the chest's measure but given to the hip joint, so it turns with
        // the hips and not with the chest like the sash.
        body.Add(BuildSash(figure)).Add(figure.OnChest(Clothes.Skirt(Silver, .10f, -.14f, .39f), J.Hips));
        body.Add(figure.BuildHands(Paints.Paper, 1.35f)).Add(Clothes.Belt(figure, Dark, Paints.Gold));
        body.Add(figure.OnHead(BuildHead()));
        return body.Add(BuildCape(figure));
    }

    /// <summary>
    /// The argument is ignored, so both feet get the same boot.
    /// </summary>
    private static Geometry BuildBoots(Figure figure) =>
        figure.BuildFeet(_ =>
            Lathe(8, Dark, (.085f, .06f), (.085f, .24f), (.125f, .30f), (.115f, .315f))
                .Smooth(35)
                .Add(Figure.Toe(Dark.Times(1.1f), .085f, .17f))
        );

    /// <summary>A sash from the shoulder to the belt, as red as sealing wax.</summary>
    private static Geometry BuildSash(Figure figure) =>
        figure.OnChest(
            Lathe(12, Paints.Wax, (.335f, -.04f), (.365f, -.03f), (.365f, .03f), (.335f, .04f))
                .Scale(1, 1, .80f)
                .Turn(0, 0, 47)
                .Move(0, .27f, 0)
        );

    private static Geometry BuildHead()
    {
        var head = Blob(.19f, .26f, .21f, Skin, .85f, 10, 7).Move(0, .23f, .02f);
        // The nose has opened letters too.
        head.Add(
            Lathe(5, Skin.Mix(Paints.RoofRed, .25f), (.055f, 0), (.04f, .12f), (0, .30f)).Turn(98, 0, 0),
            0,
            .22f,
            .18f
        );
        // `side.Sign` mirrors each piece. The pupils sit at .076 and the eyes at .082, so he
        // squints a little towards his nose.
        foreach (var side in Side.Both)
        {
            head.Add(Ball(.052f, .058f, .03f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .082f, .29f, .20f);
            head.Add(Ball(.02f, .034f, .014f, Paints.Ink, 0), side.Sign * .076f, .285f, .227f);
            head.Add(
                Cube(.12f, .03f, .05f, Paints.Ink, .008f).Turn(0, side.Sign * 12, side.Sign * 20),
                side.Sign * .09f,
                .355f,
                .195f
            );
            // Both halves of the moustache begin at x 0, where they meet, and thin out from .028
            // to .004 at the tips.
            var point = Tube(
                4,
                Paints.Ink,
                (new(0, .13f, .225f), .028f),
                (new(side.Sign * .12f, .12f, .21f), .022f),
                (new(side.Sign * .21f, .20f, .16f), .004f)
            );
            head.Add(point);
        }
        head.Add(Lathe(5, Paints.Ink, (0, -.13f), (.04f, 0)).Turn(-12, 0, 0), 0, .05f, .18f);
        // The hat goes on before the turn, so it tips back by 8 degrees together with the face.
        return head.Add(BuildHat(), 0, .43f, .0f).Turn(-8, 0, 0);
    }

    private static Geometry BuildHat()
    {
        var hat = Lathe(12, Dark, (.42f, .05f), (.43f, .065f), (.21f, .02f), (.19f, .14f), (.13f, .19f), (0, .20f))
            .Smooth(30);
        // Lifts the brim on one side and in front; `Max` leaves the rest level. At x -.43 it rises
        // by .43 * .34, about .15. The band and the feather are added afterwards, so they are not
        // bent.
        hat.Warp(point =>
            point with
            {
                Y = point.Y + MathF.Max(0, -point.X) * .34f + MathF.Max(0, point.Z - .15f) * .5f,
            }
        );
        hat.Add(Lathe(10, Paints.Wax, (.205f, .03f), (.20f, .08f)));
        var feather = Clerks.Quill(Color.Hex(0xF7F1E4), .50f).Turn(-58, -24, 0);
        return hat.Add(feather, -.16f, .12f, -.02f).Turn(-6, 0, 4);
    }

    /// <summary>A cape that was an envelope: the flap is the collar, and the seal has been broken.</summary>
    private static Geometry BuildCape(Figure figure)
    {
        var cape = Extrude(.03f, 0, Paints.Paper, new(-.36f, -.62f), new(.36f, -.62f), new(.27f, .0f), new(-.27f, .0f));
        // Colours only the faces that look forwards, towards his back, which makes a red lining.
        // It has to come before the bars, flap and seal are added, or their front faces would turn
        // red too.
        cape.Paint((_, normal, color) => normal.Z > .5f ? Paints.Wax.Times(.9f) : color);
        foreach (var side in Side.Both)
            cape.Add(Carpentry.Bar(new(side.Sign * .34f, -.60f, -.02f), new(0, -.26f, -.025f), .014f, Paints.Dirt, 4));
        var flap = Extrude(.025f, 0, Paints.Paper.Times(.93f), new(-.27f, .02f), new(0, -.24f), new(.27f, .02f));
        // The layers go outwards from the cloth: bars at about -.02, flap at -.03, seal at -.05.
        // The half turn makes the seal face backwards.
        cape.Add(flap, 0, 0, -.03f).Add(CaveMachines.BuildSeal().Turn(0, 180, 0).Scale(.55f), 0, -.20f, -.05f);
        // Bends the sides forwards round the body: nothing at x 0, but .36 * .36 * 1.3, about .17,
        // at the lower corners. Done after everything is added, so flap and seal bend with the
        // cloth.
        cape.Warp(point => point with { Z = point.Z + point.X * point.X * 1.3f });
        // The top edge lies at y 0, so the tilt swings the cape about its collar; only then is it
        // moved up to the neck. `J.Pack` is the joint that the clips turn to make it fly.
        return cape.Turn(14, 0, 0).Move(0, figure.Neck - .02f, -.19f).On(J.Pack);
    }

    private static Geometry BuildBlade()
    {
        var blade = Extrude(
            .028f,
            .008f,
            Color.Hex(0xE6EEF6),
            new(-.045f, .10f),
            new(.045f, .10f),
            new(.038f, .92f),
            new(0, 1.08f),
            new(-.038f, .92f)
        );
        // The gloss is set on the steel before the gold grip, the wax knob and the guard are
        // added.
        blade.Gloss(1).Add(Lathe(6, Paints.Gold, (.028f, -.14f), (.035f, -.12f), (.028f, .08f)));
        blade.Add(Ball(.045f, Paints.Wax), 0, -.15f, 0);
        return blade.Add(Lathe(9, Paints.Gold, (.10f, .11f), (.115f, .07f), (.05f, .055f)).Smooth(30));
    }

    /// <summary>
    /// Draws two arcs as one closed outline, the outer from left to right and the inner back again.
    /// In the middle they are .24 apart, from .25 down to .01; at the ends they come within .03 of
    /// each other, which makes the points.
    /// </summary>
    private static Geometry BuildCrescent()
    {
        const int Steps = 9;
        var outline = new Vector2[Steps * 2];
        for (var i = 0; i < Steps; i++)
        {
            // The angle runs from -1.25 to 1.25 radians, with 0 at step 4. Dividing by `Steps -
            // 1f` keeps the fraction and lets the last step reach the end.
            var (sine, cosine) = MathF.SinCos((i / (Steps - 1f) - .5f) * 2.5f);
            outline[i] = new(sine * 1.0f, cosine * 1.0f - .75f);
            // Filled from the back, so that inner point 8 lands at index 9, right after outer
            // point 8, and the outline does not cross from end to end.
            outline[^(i + 1)] = new(sine * .98f, cosine * .62f - .61f);
        }
        // Reversing makes the outline run anticlockwise, like the blade's and the cape's. The
        // paint reads y as drawn, with no blue at .25 and more of it towards the tips, so it has
        // to come before the turn that lays the crescent flat.
        return Extrude(.05f, 0, Color.Hex(0xDCEBFF), [.. outline.Reverse()])
            .Paint((point, _, color) => color.Mix(Color.Hex(0x6FA8FF), .25f - point.Y))
            .Turn(90, 0, 0)
            .Glow(.9f);
    }
}
