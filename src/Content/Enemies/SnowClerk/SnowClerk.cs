/*
 * Models the snow clerk in code: the body, a ball for each hand, the snowball that flies and the
 * boulder that rolls. Build joins the parts that Figure supplies with those of the private
 * builders for trim, head, tray and scarf. A part is shaped around its own origin, then moved into
 * place and tied to a joint, through which the clips move it. Add changes the geometry it is
 * called on and returns it too, so some calls are chained and others stand alone.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Enemies;

/// <summary>Works where heating has been discussed. The in-tray on its back is full of snowballs.</summary>
[Content]
public static class SnowClerk
{
    private static readonly Color Parka = Color.Hex(0x7FA6CC);
    private static readonly Color Fur = Color.Hex(0xF0EEF2);
    private static readonly Color Wool = Color.Hex(0xE2603F);
    private static readonly Color Skin = Color.Hex(0x9CB7C4);
    private static readonly Color Snow = Color.Hex(0xEAF6FF);

    /// <summary>
    /// Has to stand above Body: static initialisers run from top to bottom, and Body takes this
    /// value at once.
    /// </summary>
    private static readonly Figure Figure = new()
    {
        Legs = .28f,
        Torso = .42f,
        Girth = .92f,
        Depth = 1.08f,
        Limbs = .95f,
        Arms = .85f,
        Head = .98f,
    };

    public static Character Body { get; } = new("SnowClerk", Figure, Build);

    /// <summary>The snowball in the right mitten, from the tray to the throw.</summary>
    public static Model Handful { get; } =
        Modeller.Make(() => Figure.InHand(BuildBall(.13f, 2).Move(0, 0, .10f)), Shading.Body);

    /// <inheritdoc cref="Handful"/>
    public static Model LeftHandful { get; } =
        Modeller.Make(() => Figure.InLeftHand(BuildBall(.13f, 2).Move(0, 0, .10f)), Shading.Body);

    /// <summary>The small snowball flies, the large one rolls.</summary>
    public static Model Snowball { get; } = Modeller.Make(() => BuildBall(.16f, 2), Shading.Part);
    public static Model Boulder { get; } = Modeller.Make(BuildBoulder, Shading.Part);

    private static Geometry Build(Figure figure)
    {
        var boots = Color.Hex(0x5B4A5E);
        var body = figure.BuildLegs(Color.Hex(0x4A5878)).Add(figure.BuildShoes(boots));
        body.Add(figure.BuildTorso(Parka)).Add(figure.BuildArms(Parka)).Add(figure.BuildCuffs(Fur));
        body.Add(figure.BuildHands(Wool, 1.2f)).Add(BuildTrim(figure));
        body.Add(figure.OnHead(BuildHead()));
        return body.Add(BuildTray(figure)).Add(BuildScarfTail(figure));
    }

    private static Geometry BuildTrim(Figure figure)
    {
        // Each pair is a radius and a height, turned about the upright axis. The hem is tied to
        // J.Hips, so it follows the hips when the chest twists.
        var hem = Lathe(12, Fur, (.30f, -.05f), (.345f, -.02f), (.345f, .05f), (.30f, .08f)).Scale(1, 1, .88f);
        var trim = figure.OnChest(hem.Smooth(40).Move(0, .03f, 0), J.Hips);
        return trim.Add(figure.OnChest(Clothes.Buttons(Paints.Gold, 3, .36f)));
    }

    private static Geometry BuildHead()
    {
        var head = Blob(.28f, .24f, .25f, Skin, .86f, 10, 6).Move(0, .21f, .02f);
        foreach (var side in Side.Both)
        {
            head.Add(Ball(.066f, .066f, .035f, Color.Hex(0xFFE36B)).Glow(.55f), side.Sign * .112f, .255f, .245f);
            // The eye reaches forward to .245 + .035 = .28. The pupil has its centre there, so its
            // front half shows; much further back, it would sink into the eye.
            head.Add(Ball(.024f, .036f, .015f, Paints.Ink, 0), side.Sign * .102f, .25f, .28f);
            head.Add(
                Cube(.15f, .045f, .07f, Skin.Times(.55f), .015f).Turn(0, side.Sign * 14, side.Sign * -12),
                side.Sign * .115f,
                .335f,
                .23f
            );
        }
        // The scarf leaves nothing free but the eyes.
        head.Add(
            Lathe(12, Wool, (.25f, -.10f), (.335f, -.06f), (.345f, .05f), (.33f, .15f), (.26f, .19f))
                .Scale(1, 1, .93f)
                .Smooth(35)
                .Move(0, .02f, .02f)
        );
        // A second, darker turn of wool. Its radius of .352 is just over the scarf's .345, which
        // keeps it from being buried.
        head.Add(
            Lathe(10, Wool.Times(.82f), (.30f, -.02f), (.352f, 0), (.352f, .035f), (.30f, .055f))
                .Scale(1, 1, .94f)
                .Turn(7, 0, 5)
                .Move(0, .06f, .02f)
        );
        // The scarf ends at .19 + .02 = .21 and the hat's fur begins at .335. The eyes, at .255,
        // look out of that gap, so moving either edge can cover them.
        head.Add(BuildHat());
        // Tilted last, so that face, scarf and hat lean as one.
        return head.Turn(-10, 0, 0);
    }

    /// <summary>A hat with fur on the brow, and two flaps that stand out like ears.</summary>
    private static Geometry BuildHat()
    {
        var hat = Lathe(12, Parka, (.27f, .36f), (.28f, .44f), (.22f, .54f), (.10f, .58f), (0, .585f)).Smooth(40);
        hat.Add(
            Lathe(12, Fur, (.27f, .335f), (.325f, .36f), (.325f, .43f), (.27f, .455f)).Smooth(30).Scale(1, 1, .95f)
        );
        // The bobble reaches down to .61 - .08 = .53, below the crown's tip at .585, so no gap
        // shows.
        hat.Add(Ball(.08f, Fur, 0), 0, .61f, 0);
        foreach (var side in Side.Both)
        {
            // Moved down first and turned afterwards, the flap swings out to the side. The other
            // way round it would only slant, straight below its hinge.
            var flap = Cube(.06f, .24f, .19f, Fur, .025f).Move(0, -.10f, 0).Turn(0, 0, side.Sign * 52);
            hat.Add(flap, side.Sign * .30f, .40f, -.02f);
        }
        return hat;
    }

    private static Geometry BuildScarfTail(Figure figure)
    {
        var tail = new Geometry();
        // The pieces are .17 high but only .155 apart, so neighbours overlap by about .015. Their
        // tilt runs -14, -9, -4, 1.
        for (var i = 0; i < 4; i++)
        {
            var color = i % 2 == 0 ? Wool : Wool.Times(.82f);
            tail.Add(
                Cube(.17f, .17f, .05f, color, 0).Turn(-14 + i * 5, 0, 0),
                .05f + i * .012f,
                -.08f - i * .155f,
                -i * .035f
            );
        }
        // Tied to the tray's joint, so the tail swings whenever a clip moves J.Pack.
        return tail.Move(.17f, figure.Neck + .02f, -.27f).On(J.Pack);
    }

    /// <summary>An in-tray: letters in, snow out.</summary>
    private static Geometry BuildTray(Figure figure)
    {
        var tray = Cube(.50f, .05f, .34f, Paints.Wood, 0);
        tray.Add(Cube(.50f, .14f, .035f, Paints.WoodHigh, 0), 0, .05f, -.16f);
        foreach (var side in Side.Both)
            tray.Add(Cube(.035f, .14f, .34f, Paints.WoodHigh, 0), side.Sign * .235f, .05f, 0);
        // Three below and one on top. The front pair are .24 apart with a radius of .115 each, so
        // they all but touch, and the top one sinks slightly into the others.
        foreach (
            var (x, y, z) in ((float, float, float)[])
                [(-.12f, .12f, -.05f), (.12f, .12f, -.05f), (0, .12f, .07f), (0, .27f, 0)]
        )
            tray.Add(BuildBall(.115f, 4), x, y, z);
        tray.AddFine(Cube(.22f, .07f, .02f, Paints.Paper, 0), 0, .05f, -.185f);
        return tray.Move(0, figure.Legs + .30f, -.44f).On(J.Pack);
    }

    /// <summary>
    /// A ball over .12 is made finer: those in the hands (.13) and in flight (.16) are, those in
    /// the tray (.115) are not. Roughness grows with the radius, so the lumps keep their
    /// proportions.
    /// </summary>
    private static Geometry BuildBall(float radius, int seed) =>
        Ball(radius, Snow, radius > .12f ? 1 : 0).Rough(radius * .22f, 9, seed).Smooth(30).Glow(.06f);

    /// <summary>A boulder of snow: a snowball that was rolled on and on. Somebody's hat is in it.</summary>
    private static Geometry BuildBoulder()
    {
        var ball = Ball(.62f, Snow, 2).Rough(.10f, 3, 5).Smooth(30).Glow(.05f);
        // The papers and the hat are placed .58 to .63 from the middle. That is close to the
        // radius of .62, so they stick in the surface instead of floating or disappearing.
        ball.Add(Cube(.34f, .02f, .24f, Paints.Paper, 0).Turn(30, 20, 30), .30f, .46f, .18f);
        ball.Add(Cube(.30f, .02f, .22f, Paints.Paper, 0).Turn(-60, 10, 10), -.20f, .12f, .58f);
        var hat = Lathe(10, Paints.Ink.Times(1.8f), (.24f, 0), (.24f, .02f), (.15f, .03f), (.14f, .18f), (0, .20f));
        // The band goes on before the hat is turned, and so leans with it.
        hat.Add(Lathe(10, Paints.Wax, (.155f, .03f), (.15f, .07f)));
        return ball.Add(hat.Turn(0, 0, 62), -.50f, .28f, -.10f);
    }
}
