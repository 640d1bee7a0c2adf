/*
 * Builds, in code alone, the mesh of a rat in a postman's coat and cap, and the meshes of the
 * paper wad and slimy patch that go with him. Body gives Character the proportions in Figure
 * together with Build, which gathers legs, arms, coat and tail and then sets head, jaw and cap on
 * joints of their own, so that clips can move them apart. Wad and Mash go through Modeller
 * instead, each with its own builder. Parts are mostly shaped about their own middle and placed
 * afterwards, so the order of Turn and Move matters.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>Postmaster Gnaw. The cap came with the post, and is two sizes up. What he cannot deliver he eats.</summary>
[Content]
public static class Gnaw
{
    private static readonly Color Fur = Color.Hex(0x8A6F74);
    private static readonly Color Pink = Color.Hex(0xE0A8A0);
    private static readonly Color Coat = Color.Hex(0xC24E36);

    /// <summary>
    /// Static initialisers run from top to bottom, so this must stay above Body, which takes its
    /// value at once. Pack's height matches Legs plus Torso (.34 + .80 = 1.14): change either and
    /// the pivot of the cap has to follow.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .34f,
        Torso = .80f,
        Girth = 1.38f,
        Depth = 1.12f,
        Arms = 1.25f,
        Limbs = 1.15f,
        Head = 1.5f,
        Stoop = .22f,
        // The cap slides about the neck.
        Pack = new(0, 1.14f, .24f),
    };

    public static Character Body { get; } = new("Postmaster Gnaw", Figure, Build);

    /// <summary>Half-read letters, turning about their middle.</summary>
    public static Model Wad { get; } = Modeller.Make(BuildWad, Shading.Part);

    /// <summary>The mash that he has spat, one metre in radius.</summary>
    public static Model Mash { get; } = Modeller.Make(BuildMash, Shading.None);

    /// <summary>
    /// Add changes the geometry it is called on and also returns it. That is why the results of the
    /// middle steps can be dropped and body still holds every part at the end.
    /// </summary>
    private static Geometry Build(Figure figure)
    {
        var trousers = Color.Hex(0x3A4266);
        var body = figure
            .BuildLegs(trousers)
            .Add(figure.BuildHips(trousers))
            .Add(figure.BuildFeet(_ => Figure.Toe(Pink, .14f, .30f)));
        body.Add(figure.BuildTorso(Fur.Times(1.15f)))
            .Add(figure.BuildArms(Coat))
            .Add(figure.BuildCuffs(Paints.Gold))
            .Add(figure.BuildHands(Pink, 1.05f));
        body.Add(BuildCoat(figure)).Add(BuildTail());
        // The jaw is placed by OnHead like the head but tied to J.Jaw, as the cap below is to
        // J.Pack. Without those joints both would follow the head stiffly, and the jaw and cap
        // keys of the clips would not show.
        body.Add(figure.OnHead(BuildHead())).Add(figure.OnHead(BuildJaw(), J.Jaw));
        return body.Add(figure.OnHead(BuildCap(), J.Pack));
    }

    private static Geometry BuildCoat(Figure figure)
    {
        var coat = Clothes.Coat(figure, Coat, Coat.Times(.6f), -.20f);
        var front = new Geometry();
        foreach (var side in Side.Both)
        {
            // Three buttons a side, at heights .40, .28 and .16; the top one sits .02 farther back
            // than the others.
            for (var i = 0; i < 3; i++)
                front.Add(
                    Ball(.032f, .032f, .02f, Paints.Gold, 0),
                    side.Sign * .115f,
                    .40f - i * .12f,
                    .27f + (i == 0 ? -.02f : 0)
                );
            // Sign mirrors the tilt as well as the place. A plain -14 would lean both shoulder
            // pieces to the same side.
            front.Add(
                Lathe(8, Paints.Gold, (.09f, 0), (.10f, .02f), (.06f, .05f)).Turn(0, 0, side.Sign * -14),
                side.Sign * .30f,
                .50f,
                0
            );
        }
        front.Add(
            Lathe(11, Coat.Times(.62f), (.20f, .50f), (.25f, .56f), (.21f, .62f), (.14f, .62f)).Smooth(30),
            0,
            0,
            .03f
        );
        return coat.Add(figure.OnChest(front));
    }

    private static Geometry BuildHead()
    {
        var head = Blob(.27f, .20f, .24f, Fur, .85f, 12, 7)
            .Move(0, .18f, .04f)
            .Add(Blob(.15f, .11f, .21f, Fur.Times(1.14f), .85f, 10, 6), 0, .15f, .28f);
        head.Add(Ball(.055f, Color.Hex(0xE0707A)).Gloss(1), 0, .205f, .48f);
        foreach (var side in Side.Both)
        {
            head.Add(
                Lathe(9, Fur, (.15f, -.02f), (.17f, 0), (.15f, .02f)).Turn(78, side.Sign * 24, 0),
                side.Sign * .30f,
                .27f,
                -.04f
            );
            // The ear's front face lies about .02 ahead of its centre and the pink starts .032
            // ahead of it, so it stays clear of the fur. Both need the same Turn to remain
            // parallel.
            head.Add(
                Lathe(9, Pink, (.11f, 0), (.11f, .012f)).Turn(78, side.Sign * 24, 0),
                side.Sign * .303f,
                .27f,
                -.008f
            );
            // The eye's front is at z .235 + .035 = .27 and the pupil's centre at .268, so about
            // half the pupil stands out. It is also .01 nearer the nose than the eye, which gives
            // a slight squint.
            head.Add(Ball(.058f, .066f, .035f, Color.Hex(0xFFE36B)).Glow(.7f), side.Sign * .115f, .265f, .235f)
                .Add(Ball(.024f, .034f, .014f, Paints.Ink, 0), side.Sign * .105f, .26f, .268f);
            // The three whiskers of a side share one root and fan out to heights .22, .13 and .04.
            for (var i = 0; i < 3; i++)
                head.AddFine(
                    Carpentry.Bar(
                        new(side.Sign * .08f, .15f, .40f),
                        new(side.Sign * .36f, .22f - i * .09f, .38f),
                        .006f,
                        Paints.Paper,
                        3
                    )
                );
        }
        return head.Add(BuildTeeth());
    }

    /// <summary>A strip of somebody's letter, cut into teeth.</summary>
    private static Geometry BuildTeeth()
    {
        // Fifteen points zigzag from x -.238 to .238, the even ones down at -.075, which makes
        // eight tips. The last two close the strip along the top.
        var grin = new Vector2[17];
        for (var i = 0; i < 15; i++)
            grin[i] = new((i - 7) * .034f, i % 2 == 0 ? -.075f : 0);
        // Right before left: the zigzag ends on the right, and the other order would make the
        // outline cross itself.
        grin[15] = new(.24f, .035f);
        grin[16] = new(-.24f, .035f);
        // Bends the flat strip round the snout: the middle stays where it is, while the ends at x
        // .238 go back by .238 * .238 * 4.2, about .24.
        return Extrude(.02f, 0, Color.White, grin)
            .Warp(point => point with { Z = point.Z - point.X * point.X * 4.2f })
            .Glow(.1f)
            .Move(0, .08f, .445f);
    }

    /// <summary>
    /// The top of the jaw reaches .07 and the underside of the snout .04, so they overlap and a
    /// shut mouth shows no gap.
    /// </summary>
    private static Geometry BuildJaw() => Blob(.15f, .05f, .18f, Fur.Times(.85f), .8f, 10, 5).Move(0, .02f, .22f);

    private static Geometry BuildCap()
    {
        var blue = Coat.Times(.92f);
        var cap = Lathe(14, blue, (.335f, 0), (.345f, .07f), (.435f, .21f), (.40f, .285f), (.20f, .325f), (0, .33f))
            .Smooth(35);
        // The band stands about .007 outside the cap, so the two surfaces never share a place.
        // Drop removes the faces that look nearly straight up or down and leaves only the wall.
        cap.Add(Lathe(14, Paints.Gold, (.342f, .005f), (.352f, .065f)).Drop((_, normal) => MathF.Abs(normal.Y) > .9f));
        // The peak is an arc of 170 turned back by half of that, 85, to centre it; change the two
        // together. Its underside lists its points from the inside outwards, against the order of
        // the top, so that it faces down.
        cap.Add(Lathe(12, Paints.Ink.Times(1.5f), 170, (.47f, -.05f), (.34f, .01f)).Turn(0, -85, 0).Gloss(1))
            .Add(Lathe(12, Paints.Ink, 170, (.33f, -.005f), (.47f, -.06f)).Turn(0, -85, 0));
        // The tilt comes before the move, so the cap leans about the middle of its own rim and not
        // about the origin of the head.
        return cap.Add(BuildHorn().Move(0, .155f, .40f)).Turn(-17, 0, 6).Move(0, .335f, -.035f);
    }

    /// <summary>The post's horn, on the front.</summary>
    private static Geometry BuildHorn()
    {
        // The profile ends where it began, which makes a ring with a hole. Its broad faces have a
        // normal Y of about .93, so the limit of .98 spares them; the .9 used for the cap's band
        // would cut them away.
        var horn = Lathe(10, Paints.Gold, (.055f, -.012f), (.085f, 0), (.055f, .012f), (.045f, 0), (.055f, -.012f))
            .Drop((_, normal) => MathF.Abs(normal.Y) > .98f)
            .Turn(90, 0, 0);
        return horn.Add(
                Lathe(7, Paints.Gold, (.012f, 0), (.02f, .08f), (.05f, .13f)).Turn(0, 0, -90),
                .03f,
                -.055f,
                .01f
            )
            .Turn(-28, 0, 0);
    }

    /// <summary>
    /// The share of the hips falls from 1 at z -.45 to 0 at -.95 and is about .46 at the second
    /// point, so the tail's root sways with the body while its end keeps to the root joint.
    /// </summary>
    private static Geometry BuildTail() =>
        Tube(
                6,
                Pink,
                (new(0, .30f, -.36f), .09f),
                (new(.18f, .14f, -.72f), .075f),
                (new(-.10f, .09f, -1.02f), .055f),
                (new(.06f, .26f, -1.28f), .035f),
                (new(.20f, .46f, -1.22f), .01f)
            )
            // Its end drags behind on the floor.
            .Between(J.Hips, J.Root, point => (point.Z + .95f) / .5f);

    private static Geometry BuildWad()
    {
        var wad = Ball(.19f, Paints.Paper.Times(.85f), 1).Flat().Jitter(.14f);
        for (var i = 0; i < 5; i++)
        {
            // Steps of 2.4 radians are close to the golden angle, so the sheets spread round the
            // ball without lining up.
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var direction = new Vector3(cosine, .8f - .4f * i, sine);
            // The direction is not of length 1 (the first is (1, .8, 0), about 1.28 long), so it
            // is normalised before scaling. At .17 the sheets are sunk a little into the ball of
            // .19.
            wad.Add(
                Cube(.16f, .20f, .014f, i % 2 == 0 ? Paints.Paper : Color.Hex(0xCFE0EC), 0)
                    .Turn(0, i * 40, 0)
                    .Aim(direction),
                Vector3.Normalize(direction) * .17f
            );
        }
        return wad.Add(Ball(.05f, Color.Hex(0x7FBF4A), 0).Glow(.5f), .12f, .10f, .10f);
    }

    private static Geometry BuildMash()
    {
        var slime = Color.Hex(0x8DA84A);
        var outline = new Vector2[16];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / outline.Length);
            // Even points reach nearly to 1 and odd ones stop at .80, which gives eight lobes
            // within the one metre.
            outline[i] = new Vector2(cosine, sine) * (i % 2 == 0 ? 1 - .08f * Noise.Hash(i, 2) : .80f);
        }
        // Outlines are drawn upright and laid flat by the quarter turn. The inner pool is raised
        // by .01, since two tops at the same height would flicker.
        var mash = Extrude(.03f, 0, slime.Times(.75f), outline)
            .Turn(-90, 0, 0)
            .Gloss(1)
            .Add(
                Extrude(.03f, 0, slime, [.. outline.Select(point => point * .74f)]).Turn(-90, 0, 0).Glow(.22f),
                0,
                .01f,
                0
            );
        for (var i = 0; i < 10; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            // Distances run from .12 to .795, which keeps the centre of each scrap inside the
            // notches of the outline.
            var way = .12f + .075f * i;
            var scrap = Cube(.24f, .17f, .012f, i % 3 == 0 ? Color.Hex(0xCFE0EC) : Paints.Paper, 0)
                .Turn(-62 + 30 * Noise.Hash(i, 4), i * 67, 12);
            // The lumps swap sine and cosine, so they lie at the scrap's distance but mirrored to
            // another spot.
            mash.Add(scrap, cosine * way, .05f, sine * way)
                .Add(
                    Ball(.05f + .03f * Noise.Hash(i, 5), slime.Times(1.3f), 0).Glow(.5f),
                    sine * way,
                    .03f,
                    cosine * way
                );
        }
        return mash;
    }
}
