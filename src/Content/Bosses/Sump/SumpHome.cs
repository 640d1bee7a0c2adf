/*
 * Builds the furniture, the living room and the portrait of Uncle Sump out of simple shapes. A
 * piece of furniture is a Junk: a name and its parts, each a place paired with a builder that
 * models round that part's own origin, so heights in a builder make sense only together with the
 * place. SumpLivingRoom shows the pieces whole, while SumpShots throws those in All and lets them
 * burst. Calls on a Geometry change it in place and also return it, so the order of painting,
 * turning and adding decides the result.
 */
using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>
/// The furniture of Uncle Sump. It stands in his living room, can be seen in his open mouth, and flies at players when
/// he spits.
/// </summary>
[Content]
public static class SumpHome
{
    /// <summary>
    /// The colours stand above the models because static initialisers run in the order of the text:
    /// a builder that ran before these lines would paint with the default colour. For the same
    /// reason All comes after the six pieces, or it would hold nulls.
    /// </summary>
    internal static readonly Color Wallpaper = Color.Hex(0xE6C58E);
    internal static readonly Color Stripe = Color.Hex(0xC77A5C);
    private static readonly Color Plush = Color.Hex(0xB93A52);
    private static readonly Color Mahogany = Color.Hex(0x7A4634);

    /// <summary>
    /// Places are measured from the floor under the middle of the sofa. Arms at x ±.98 and cushions
    /// at ±.42 mirror each other, so move both sides together.
    /// </summary>
    public static Junk Sofa { get; } =
        new(
            "Sofa",
            new(new(0, .28f, 0), BuildSeat),
            new(new(0, .84f, -.38f), () => Blob(.98f, .44f, .17f, Plush, .5f, 12, 6).Turn(-9, 0, 0)),
            new(new(-.98f, .54f, .02f), () => Blob(.18f, .34f, .46f, Plush, .6f, 10, 6)),
            new(new(.98f, .54f, .02f), () => Blob(.18f, .34f, .46f, Plush, .6f, 10, 6)),
            new(new(-.42f, .56f, .06f), () => Blob(.44f, .15f, .40f, Plush.Times(1.12f), .55f, 10, 5)),
            new(new(.42f, .56f, .06f), () => Blob(.44f, .15f, .40f, Plush.Times(1.12f), .55f, 10, 5))
        );

    /// <summary>A lamp whose shade glows. Put a light at 2.5 units.</summary>
    public static Junk Lamp { get; } =
        new(
            "Standard lamp",
            new(
                new(0, .1f, 0),
                () => Lathe(9, Paints.Gold.Times(.85f), (.26f, -.1f), (.26f, -.05f), (.05f, .04f), (.035f, .55f))
            ),
            new(new(0, 1.0f, 0), () => Lathe(6, Paints.Gold.Times(.85f), (.035f, -.36f), (.035f, .5f))),
            new(new(0, 1.56f, 0), BuildShade)
        );

    /// <summary>
    /// The record lies between .355 and .385 and the lid of the player ends at .365, so the disc
    /// sinks slightly into the lid and shows no gap.
    /// </summary>
    public static Junk Gramophone { get; } =
        new(
            "Gramophone",
            new(new(0, .17f, 0), BuildPlayer),
            new(new(0, .74f, -.10f), BuildHorn),
            new(new(.02f, .37f, .04f), () => Lathe(12, Paints.Ink, (.24f, -.015f), (.24f, .015f)).Gloss(.8f))
        );

    /// <summary>
    /// The drawers are .26 high and .30 apart, which leaves .04 between them. The middle one stands
    /// .08 further forward, as if pulled open.
    /// </summary>
    public static Junk Drawers { get; } =
        new(
            "Chest of drawers",
            new(new(0, .55f, -.04f), BuildCabinet),
            new(new(0, .26f, .02f), () => BuildDrawer(0)),
            new(new(0, .56f, .10f), () => BuildDrawer(1)),
            new(new(0, .86f, .02f), () => BuildDrawer(2))
        );

    /// <summary>A plant that has never been watered and has never needed it.</summary>
    public static Junk Aspidistra { get; } =
        new(
            "Aspidistra",
            new(
                new(0, .24f, 0),
                () => Lathe(9, Color.Hex(0x5673B8), (.20f, -.24f), (.30f, .18f), (.34f, .20f), (.33f, .26f)).Smooth(30)
            ),
            new(new(0, .85f, 0), BuildLeaves)
        );

    public static Junk Slippers { get; } =
        new(
            "Slippers",
            new(new(-.19f, .12f, 0), () => BuildSlipper().Turn(0, -9, 0)),
            new(new(.19f, .12f, 0), () => BuildSlipper().Turn(0, 9, 0))
        );

    /// <summary>The things that he spits, one at random each time.</summary>
    public static IReadOnlyList<Junk> All { get; } = [Sofa, Lamp, Gramophone, Drawers, Aspidistra, Slippers];

    /// <summary>Seven metres wide, open towards the camera: floor, wallpaper, and the slime behind both.</summary>
    public static Model Room { get; } = Modeller.Make(BuildRoom, Shading.Building);

    /// <summary>A portrait on the wall: he himself, and Auntie Mould.</summary>
    public static Model Portrait { get; } = Modeller.Make(BuildPortrait, Shading.Part);

    private static Geometry BuildSeat()
    {
        // The legs reach down to -.28 and the part stands at .28, so the feet meet the floor at 0.
        // Their tops at -.09 enter the seat by .01, as its underside lies at .05 - .15 = -.10.
        var seat = Cube(1.9f, .30f, .84f, Plush.Times(.78f), .04f).Move(0, .05f, 0);
        foreach (var side in Side.Both)
        foreach (var end in (float[])[-.3f, .32f])
            seat.AddFine(Lathe(6, Paints.Gold, (.05f, -.28f), (.08f, -.09f)), side.Sign * .82f, 0, end);
        return seat;
    }

    private static Geometry BuildShade()
    {
        var light = Color.Hex(0xFFC36B);
        var shade = Lathe(10, light, (.43f, -.26f), (.41f, -.20f), (.23f, .24f), (0, .24f)).Smooth(30);
        // The gradient spans the same heights as the profile above, -.26 to .24; change them
        // together.
        shade.Gradient(-.26f, .24f, light, light.Times(.84f)).Glow(.6f);
        // Ten tassels, 36 degrees apart, close the circle. Each is moved out to .41 and only then
        // turned, which carries it round the rim. They join after the gradient and the glow, so
        // they keep the plain colour of the plush.
        for (var i = 0; i < 10; i++)
            shade.AddFine(Cube(.05f, .11f, .02f, Plush, 0).Move(0, -.29f, .41f).Turn(0, i * 36, 0));
        return shade;
    }

    private static Geometry BuildPlayer()
    {
        var player = Cube(.62f, .34f, .62f, Mahogany, .03f)
            .Add(Cube(.68f, .05f, .68f, Mahogany.Times(1.25f), .015f), 0, .17f, 0);
        return player.Add(
            Tube(5, Paints.Gold, (new(.30f, 0, .1f), .02f), (new(.44f, 0, .1f), .02f), (new(.44f, .14f, .1f), .025f))
        );
    }

    private static Geometry BuildHorn()
    {
        var brass = Paints.Gold;
        // The profile climbs the outside to the rim at .42 and then returns inside to .05, which
        // gives the funnel an inner wall.
        var horn = Lathe(10, brass, (.04f, -.34f), (.06f, -.10f), (.16f, .12f), (.42f, .32f), (.15f, .14f), (.05f, 0));
        // Finds the inner wall by its direction: its faces look up, with a normal of about .83 and
        // .58 in y, while the outside looks down. This has to happen before the horn is turned by
        // 44 degrees, because the test follows the horn's own axis.
        horn.Paint((point, normal, color) => normal.Y > .4f && point.Y > -.05f ? Plush.Times(1.1f) : color);
        horn.Smooth(35).Turn(44, 0, 0).Move(0, .02f, .06f);
        return horn.Add(
            Tube(6, brass, (new(0, -.42f, -.16f), .03f), (new(0, -.30f, -.20f), .035f), (new(0, -.20f, -.14f), .04f))
        );
    }

    private static Geometry BuildCabinet()
    {
        // With the part at .55, the plinth added below ends at -.50 - .05 = -.55, exactly on the
        // floor.
        var cabinet = Cube(1.1f, .98f, .54f, Mahogany.Times(.75f), .03f);
        cabinet.Add(Cube(1.2f, .08f, .64f, Mahogany.Times(1.3f), .02f), 0, .52f, .02f);
        return cabinet.Add(Cube(1.14f, .10f, .58f, Mahogany.Times(.6f), .02f), 0, -.50f, .01f);
    }

    /// <summary>A drawer with odd socks in it.</summary>
    private static Geometry BuildDrawer(int number)
    {
        var drawer = Cube(.98f, .26f, .50f, Mahogany.Times(1.1f), .02f);
        foreach (var side in Side.Both)
            drawer.Add(Ball(.04f, Paints.Gold, 0), side.Sign * .28f, 0, .26f);
        var sock = number == 1 ? Color.Hex(0x7FB8D8) : Paints.Gold;
        // The sock shifts with the number: x is -.2, 0 and .2 for drawers 0, 1 and 2.
        return drawer.Add(Blob(.10f, .14f, .05f, sock, .7f, 7, 4).Turn(30, 0, 12), number * .2f - .2f, .10f, .25f);
    }

    private static Geometry BuildLeaves()
    {
        var leaves = new Geometry();
        for (var i = 0; i < 9; i++)
        {
            var height = .72f + .34f * Noise.Hash(i, 8);
            var leaf = Extrude(
                .02f,
                0,
                Paints.GrassLow,
                new(-.02f, 0),
                new(.02f, 0),
                new(.12f, .45f),
                new(0, 1),
                new(-.12f, .45f)
            );
            // The gradient comes before the scaling, while the leaf still runs from 0 to 1 in y.
            leaf.Gradient(0, 1, Paints.GrassLow.Times(.7f), Paints.Leaf).Scale(1.5f, height * 1.15f, 1);
            // Leans of 12, 21 and 30 degrees take turns. The turn round the pot comes last, so
            // each leaf leans and bends in its own direction; steps of 137 degrees keep the nine
            // from lining up (0, 137, 274, 51 and so on). The foot at -.42 ends up at .43, below
            // the rim of the pot at .50.
            leaves.Add(leaf.Turn(12 + i % 3 * 9, 0, 0).Bend(70).Turn(0, i * 137, 0), 0, -.42f, 0);
        }
        return leaves;
    }

    private static Geometry BuildSlipper()
    {
        // The sole reaches down to -.12, which the part's height of .12 lifts to the floor.
        var slipper = Blob(.15f, .06f, .30f, Color.Hex(0x5A4B8C), .7f, 8, 4).Move(0, -.06f, 0);
        slipper.Add(Blob(.155f, .13f, .17f, Color.Hex(0x7C68B8), .7f, 8, 4), 0, 0, .12f);
        return slipper.Add(Ball(.07f, Paints.Paper, 0), 0, .14f, .16f);
    }

    private static Geometry BuildRoom()
    {
        const int Columns = 22;
        const float Radius = 3.5f;
        const float Depth = .72f;
        const float Height = 3.05f;

        // Round things are made as circles and then squashed in z by Depth, so the room is 7 wide
        // and 5.04 deep.
        var boards = Lathe(Columns, Paints.Wood, (Radius + .5f, -.2f), (Radius, 0)).Scale(1, 1, Depth);
        // Points whose x falls in the same band of about .45 share a shade, which draws planks.
        // The cast cuts towards zero, so the band in the middle runs from -.45 to .45.
        var room = boards.Paint((point, _, _) => Paints.Wood.Times(.8f + .2f * Noise.Hash((int)(point.X * 2.2f))));
        // The three discs of the carpet end at .02, .03 and .04. Each must top the one below, or
        // their surfaces would coincide and flicker. SumpLivingRoom stands the slippers at .04, on
        // the uppermost.
        room.Add(Lathe(16, Stripe.Times(.8f), (2.1f, 0), (2.1f, .02f)).Scale(1, 1, Depth));
        room.Add(Lathe(16, Wallpaper, (1.85f, .02f), (1.85f, .03f)).Scale(1, 1, Depth));
        room.Add(Lathe(16, Stripe.Times(.8f), (1.7f, .03f), (1.7f, .04f)).Scale(1, 1, Depth));
        for (var i = 0; i < Columns; i++)
        {
            // The wall covers 250 degrees and leaves 110 open towards +z. After the 180 is taken
            // off below, the strips run from about -119 to 119 degrees, with 0 at the back.
            var angle = (i + .5f) / Columns * 250 + 55;
            // An equal share of the arc, about .69, and 2% more so that neighbours overlap and
            // leave no slits.
            var width = 2 * MathF.PI * Radius * 250 / 360 / Columns * 1.02f;
            var strip = Cube(width, Height, .08f, i % 2 == 0 ? Wallpaper : Stripe, 0).Move(0, Height / 2, 0);
            strip.Add(Cube(width, .9f, .14f, Mahogany.Times(.9f + i % 2 * .12f), 0), 0, .45f, .02f);
            strip.Add(Cube(width, .08f, .20f, Mahogany.Times(1.4f), 0), 0, .93f, .03f);
            // The landlord is coming through.
            var drop = .25f + .55f * Noise.Hash(i, 3);
            // A blob reaches .62 of the width to either side, more than half a strip, so the slime
            // of neighbouring strips runs together.
            strip.Add(Blob(width * .62f, drop, .16f, Color.Hex(0x23A67C), .7f, 7, 4).Gloss(1), 0, Height - .1f, .05f);
            // The squash follows the turn, so that it acts along the room's z and not along that
            // of the strip.
            room.Add(strip.Move(0, 0, -Radius).Turn(0, angle - 180, 0).Scale(1, 1, Depth));
        }
        // The posts hide the cut ends of the wall, which lie at 3.5 * sin 125° = 2.87 and 3.5 *
        // .72 * .57 = 1.45. They are not squashed, so a change of Radius, Depth or the arc means
        // placing them anew.
        foreach (var side in Side.Both)
            room.Add(Lathe(8, Mahogany, (.20f, 0), (.17f, .2f), (.17f, Height)), side.Sign * 2.90f, 0, 1.45f);
        return room;
    }

    private static Geometry BuildPortrait()
    {
        var portrait = Cube(.95f, .72f, .07f, Paints.Gold, .02f)
            .Add(Cube(.80f, .57f, .04f, Color.Hex(0x4A5A6E), 0), 0, 0, .03f);
        foreach (var (x, size, color) in ((float, float, uint)[])[(-.16f, .22f, 0x3FC492), (.19f, .17f, 0xB0306E)])
        {
            // The body is flattened before the eyes are added, so these keep their own shape. All
            // measures follow from size: at .22 the eyes sit .08 to either side and .21 up.
            var person = Lathe(10, Color.Hex(color), (size, 0), (size * .9f, size), (0, size * 1.7f)).Scale(1, 1, .12f);
            foreach (var side in Side.Both)
                person.Add(Ball(.025f, .035f, .01f, Paints.Ink, 0), side.Sign * size * .36f, size * .95f, size * .12f);
            portrait.Add(person, x, -.28f, .05f);
        }
        // Sits on the crown of the first figure, whose tip is at -.28 + .22 * 1.7 = .09.
        return portrait.Add(Blob(.10f, .05f, .03f, Color.Hex(0xE26F9F), .8f, 7, 4), -.16f, .08f, .07f);
    }
}
