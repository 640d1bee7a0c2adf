/*
 * Builds the meshes of a shop till: the counter, the register, the loose parts that move on it,
 * and what is left when it is wrecked. BuildRegister lets AddKeys and AddWindow write into its
 * geometry and adds the lamp after them; BuildSpring serves both the wreck and the last flag.
 * Register, drawer and crank are modelled around their own origins, and the public places say
 * where they belong, measured from the foot of the counter. Width and CounterHeight tie the parts
 * together.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Matches;

/// <summary>Barnaby's till. It has grown with its responsibilities.</summary>
[Content]
public static class TillModels
{
    private const float Width = 2.3f;
    private const float CounterHeight = .98f;

    private static readonly Color Lacquer = Color.Hex(0x74304A);
    private static readonly Color Marble = Color.Hex(0xF3E6D0);
    private static readonly Color Ivory = Color.Hex(0xFFF3D6);
    private static readonly Color Soot = Color.Hex(0x3A2F3C);

    /// <summary>The slope of the keys, on which people lean.</summary>
    private static readonly Vector3 KeySlope = Vector3.Normalize(new(0, .62f, .78f));

    /// <summary>The counter, eight-sided, so that players can queue at it from everywhere.</summary>
    public static Model Counter { get; } = Modeller.Make(BuildCounter);

    /// <summary>The register on the counter: place it at <see cref="OnCounter"/>.</summary>
    public static Model Register { get; } = Modeller.Make(() => BuildRegister(isBattered: false), name: "Till");
    public static Model Battered { get; } = Modeller.Make(() => BuildRegister(isBattered: true), name: "Battered till");

    /// <summary>The wreck that is left on the counter.</summary>
    public static Model Wreck { get; } = Modeller.Make(BuildWreck, name: "Wreck of a till");

    /// <summary>The drawer, which slides out of the register along z.</summary>
    public static Model Drawer { get; } = Modeller.Make(BuildDrawer, name: "Till drawer");

    /// <summary>The crank, which turns about x.</summary>
    public static Model Crank { get; } = Modeller.Make(BuildCrank, name: "Till crank");

    /// <summary>The last flag. It comes up on its spring when the last sale has been made.</summary>
    public static Model LastFlag { get; } = Modeller.Make(BuildLastFlag, name: "Last flag of a till");

    /// <summary>A receipt for everything that was sold today.</summary>
    public static Model Receipt { get; } = Modeller.Make(BuildReceipt, Shading.None, "Long receipt");

    /// <summary>The last coin, as large as a plate, standing on its edge.</summary>
    public static Model LastCoin { get; } = Modeller.Make(BuildLastCoin, Shading.Part);

    public static Vector3 OnCounter { get; } = WorldScale.ToObject(new(0, CounterHeight, 0));
    /// <summary>
    /// The drawer's panel reaches .23 before its own origin, so at z .50 it ends at .73, barely in
    /// front of the register, whose front is at about .72 at this height.
    /// </summary>
    public static Vector3 DrawerPlace { get; } = WorldScale.ToObject(new(0, CounterHeight + .18f, .50f));
    public static Vector3 CrankPlace { get; } = WorldScale.ToObject(new(Width / 2 + .06f, CounterHeight + .74f, 0));

    private static Geometry BuildCounter()
    {
        var counter = Lathe(8, Paints.WoodLow, (1.72f, 0), (1.72f, .12f), (1.6f, .16f), (1.6f, .8f));
        // A panel is made facing z and then turned about the counter's axis. The half step of 22.5
        // degrees puts it on a flat side and not on a corner: a side lies 1.6 * cos 22.5, about
        // 1.48, from the axis, where a panel at 1.5 with a thickness of .07 just meets it.
        for (var side = 0; side < 8; side++)
        {
            var panel = Boards(1.16f, .62f, .07f, 4, side * 3).Move(0, .47f, 1.5f);
            panel.AddFine(Cube(.24f, .24f, .04f, Paints.Gold, 0).Turn(0, 0, 45), 0, .47f, 1.55f);
            counter.Add(panel.Turn(0, side * 45 + 22.5f, 0));
        }
        counter.Add(Lathe(8, Paints.Gold.Times(.9f), (1.68f, .8f), (1.74f, .82f), (1.74f, .86f)).Gloss(.6f));
        return counter.Add(
            Lathe(8, Marble, (1.82f, .86f), (1.86f, .9f), (1.86f, .95f), (1.8f, CounterHeight)).Gloss(.5f)
        );
    }

    private static Geometry BuildRegister(bool isBattered)
    {
        var lacquer = isBattered ? Lacquer.Times(.74f) : Lacquer;
        var gold = isBattered ? Paints.Gold.Times(.78f) : Paints.Gold;
        // Its side view, pushed through from ear to ear: x is forwards here.
        var register = Extrude(
                Width,
                .05f,
                lacquer,
                new(-.62f, 0),
                new(.70f, 0),
                new(.74f, .34f),
                new(.64f, .44f),
                new(.20f, 1.0f),
                new(.06f, 1.34f),
                new(-.44f, 1.34f),
                new(-.66f, .9f)
            )
            .Turn(0, -90, 0);
        foreach (var side in (float[])[-1, 1])
            register.Add(Cube(.1f, .1f, 1.5f, gold, .02f), side * (Width / 2 - .02f), .05f, .03f);
        // Covers the edge where the front, which ends at .34, goes over into the slope of the
        // keys, which begins at .44.
        register.Add(Cube(Width + .08f, .08f, .1f, gold, .02f), 0, .40f, .70f);
        AddKeys(register, isBattered);
        AddWindow(register, gold, isBattered);
        if (!isBattered)
            return register.Add(BuildLamp());

        // Repairs: a plank, a plaster, and the hope that nobody looks.
        register.Add(Plank(1.3f, .16f, .07f, 3).Turn(0, 0, 22), -.36f, .62f, .66f);
        register.Add(Cube(.5f, .16f, .03f, Color.Hex(0xF3D9B8), 0).Turn(-38, 0, 38), .66f, .66f, .56f);
        // Lies .015 further forward than the first strip, so that the two don't flicker where they
        // cross. Both are tilted by 38 degrees to follow the slope of the keys.
        register.Add(Cube(.5f, .16f, .03f, Color.Hex(0xF3D9B8), 0).Turn(-38, 0, -38), .66f, .66f, .575f);
        // The order matters: soot first, so that the lamp stays bright, then the lamp, then the
        // lean, so that it tips with the till. Spot allows at most .62 of soot from height .8
        // upwards, and half of that at .3.
        return register.Paint((point, _, color) => color.Mix(Soot, Spot(point))).Add(BuildLamp()).Turn(0, 3, -5);
    }

    /// <summary>How much soot lies at a place: in patches, more of it above.</summary>
    private static float Spot(Vector3 place) =>
        Math.Clamp((Noise.At(place * 1.9f) + .1f) * 1.1f, 0, .62f) * Math.Clamp(place.Y + .2f, 0, 1);

    private static void AddKeys(Geometry register, bool isBattered)
    {
        const int Rows = 3;
        const int Columns = 6;

        for (var row = 0; row < Rows; row++)
        for (var column = 0; column < Columns; column++)
        {
            // The gaps come from row and column, so they don't change from build to build.
            if (isBattered && Noise.Hash(row, column, 5) < .45f)
                continue;
            var color = column == Columns - 1 ? Paints.Cyan.Mix(Ivory, .3f) : Ivory;
            // KeySlope stands upright on the register's slope, which runs from (.64, .44) to (.20,
            // 1.0): .44 back for .56 up gives .62 and .78. The rows climb at the same rate, .13
            // back for .165 up, and 2.5 is the middle of six columns. Whoever changes the outline
            // or the number of columns must change these too.
            var key = Lathe(7, color, (.1f, 0), (.12f, .07f), (.09f, .10f)).Aim(KeySlope);
            register.Add(key, (column - 2.5f) * .31f, .55f + row * .165f, .565f - row * .13f);
        }
    }

    /// <summary>The window in which the sum pops up that the player owes, on little flags.</summary>
    private static void AddWindow(Geometry register, Color gold, bool isBattered)
    {
        const int Flags = 4;

        register.Add(Cube(1.9f, .56f, .34f, Paints.Ink.Times(1.5f), .02f), 0, 1.58f, -.2f);
        foreach (var side in (float[])[-1, 1])
            register.Add(
                Lathe(6, gold, (.11f, 1.3f), (.08f, 1.4f), (.08f, 1.86f), (.13f, 1.94f)),
                side * .98f,
                0,
                -.1f
            );
        register.Add(Cube(2.16f, .13f, .46f, gold, .03f), 0, 1.92f, -.2f);
        for (var flag = 0; flag < Flags; flag++)
        {
            var lean = isBattered ? (flag - 1.5f) * 17 : 0;
            var price = Cube(.34f, .34f, .02f, Color.Hex(0xFFF0B8), 0).Glow(isBattered ? .1f : .5f);
            // Flag 0 carries the one and the others a nought, so the sum reads 1000. The figure is
            // added before the flag is turned, and so leans with it.
            price.Add(BuildFigure(flag), 0, 0, .015f);
            register.Add(price.Turn(0, 0, lean), (flag - 1.5f) * .42f, 1.58f - (isBattered ? flag * .03f : 0), -.01f);
        }
    }

    /// <summary>The figure on a flag: a nought, or a one for people who have something.</summary>
    private static Geometry BuildFigure(int flag) =>
        flag == 0
            ? Cube(.05f, .2f, .01f, Paints.Ink, 0)
            : Cube(.15f, .2f, .01f, Paints.Ink, 0).Add(Cube(.06f, .11f, .014f, Color.Hex(0xFFF0B8), 0));

    private static Geometry BuildDrawer()
    {
        var drawer = Cube(Width - .34f, .26f, .1f, Lacquer.Times(1.15f), .02f).Move(0, 0, .18f);
        drawer.Add(Cube(Width - .44f, .05f, .9f, Paints.WoodLow, 0), 0, -.08f, -.28f);
        drawer.Add(
            Tube(5, Paints.Gold, (new(-.3f, 0, .24f), .035f), (new(0, -.03f, .32f), .035f), (new(.3f, 0, .24f), .035f))
        );
        // Six piles in two rows: the odd ones lie .22 further back, and the heights go round .05,
        // .08 and .11.
        for (var i = 0; i < 6; i++)
            drawer.Add(
                Lathe(7, Paints.Gold.Times(.9f + i % 2 * .15f), (.12f, 0), (.12f, .05f + i % 3 * .03f)).Gloss(.7f),
                (i - 2.5f) * .3f,
                -.05f,
                -.1f - i % 2 * .22f
            );
        return drawer;
    }

    private static Geometry BuildCrank()
    {
        // The hub has its middle on the origin and its axis along x, so turning the crank about x
        // leaves it in place while the handle circles at .42.
        var crank = Lathe(8, Paints.IronHigh, (.14f, -.05f), (.14f, .05f)).Turn(0, 0, 90);
        crank.Add(Bar(new(.05f, 0, 0), new(.1f, .42f, 0), .04f, Paints.IronHigh));
        return crank.Add(Lathe(7, Paints.Ink, (.06f, 0), (.08f, .14f), (.05f, .26f)).Turn(0, 0, -90), .1f, .42f, 0);
    }

    /// <summary>
    /// A lamp on top, which shows from afar that there still is a till. It fades with the till: alone it would hang in
    /// the air.
    /// </summary>
    private static Geometry BuildLamp()
    {
        var lamp = Lathe(8, Paints.Gold, (.2f, -.08f), (.22f, -.02f), (.12f, .04f)).Gloss(.6f);
        lamp.Add(
            Lathe(9, Color.Hex(0xFFE9A0), (.13f, .03f), (.27f, .2f), (.27f, .36f), (.14f, .54f)).Smooth(50).Glow(1)
        );
        lamp.Add(Lathe(8, Paints.Gold, (.17f, .52f), (.1f, .62f), (.03f, .68f), (0, .8f)).Gloss(.6f));
        return lamp.Move(0, 2.06f, -.2f);
    }

    private static Geometry BuildWreck()
    {
        var box = Solid.Box(new Vector3(-Width / 2, 0, -.6f), new Vector3(Width / 2, .9f, .6f));
        Vector3[] seeds =
        [
            new(-.8f, .2f, .2f),
            new(-.3f, .6f, -.3f),
            new(.2f, .2f, .3f),
            new(.7f, .5f, -.2f),
            new(.9f, .1f, .4f),
            new(-.9f, .7f, -.4f),
            new(.1f, .8f, 0),
        ];
        var wreck = new Geometry();
        var parts = box.Split(seeds);
        for (var i = 0; i < parts.Length; i++)
        {
            var middle = parts[i].Middle;
            // At the origin a piece shrinks and turns about its own middle, which was read before
            // the move. Its index gives the angles, 6, 47 and 1 degrees for piece 1, so neighbours
            // lie differently. Broken sides are sooty, and sides that looked upwards are the
            // lightest.
            var part = parts[i]
                .Paint(
                    (kind, normal, _) =>
                        (kind == SideKind.Break ? Soot : Lacquer.Times(.62f)).Times(.9f + .2f * normal.Y)
                )
                .Move(-middle)
                .Scale(.86f)
                .Turn(i * 31 % 50 - 25, i * 47, i * 23 % 44 - 22);
            // Sinks the pieces into a low heap: a middle at .7 comes to .31, while one at .2 would
            // come to .09 and is held at .16.
            wreck.Add(part, middle.X * 1.16f, MathF.Max(.16f, middle.Y * .44f), middle.Z * 1.25f);
        }
        // The springs have been waiting for this.
        foreach (var (x, z, lean) in ((float, float, float)[])[(-.5f, .35f, -24), (.55f, .1f, 18), (.05f, -.35f, -6)])
            wreck.Add(BuildSpring(.75f).Turn(lean * .6f, 0, lean), x, .25f, z);
        // Loose keys in a spiral of 2.4 radians a step, so that one doesn't lie right beside the
        // next. The widest reach is 1.34, at the last key, which still lies on the marble.
        for (var i = 0; i < 9; i++)
            wreck.AddFine(
                Lathe(7, Ivory, (.1f, 0), (.12f, .06f)).Turn(i * 37 % 30, 0, i * 53 % 40 - 20),
                MathF.Cos(i * 2.4f) * (.7f + i * .08f),
                .02f,
                MathF.Sin(i * 2.4f) * (.6f + i * .06f)
            );
        return wreck;
    }

    private static Geometry BuildSpring(float height)
    {
        // Counts the pieces of wire, not the windings: 20 pieces at 6 to a winding make 3 1/3
        // windings, and at low detail 10 at 4 make 2 1/2. The path needs one point more than there
        // are pieces.
        var turns = DetailScope.IsLow ? 10 : 20;
        var path = new (Vector3, float)[turns + 1];
        for (var i = 0; i <= turns; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / (DetailScope.IsLow ? 4 : 6));
            path[i] = (new(cosine * .11f, height * i / turns, sine * .11f), .022f);
        }
        return Tube(4, Paints.IronHigh, path);
    }

    private static Geometry BuildLastFlag()
    {
        var flag = BuildSpring(.9f);
        flag.Add(Cube(1.35f, .66f, .06f, Marble, .02f), 0, 1.2f, 0)
            .Add(Cube(1.2f, .52f, .07f, Paints.Ink, 0), 0, 1.2f, 0);
        // A moon: it is late, everybody go home.
        var moon = new Vector2[14];
        // The outline goes along the outer arc in 0 to 6 and back along the inner one in 7 to 13,
        // hence 13 - i; with both arcs in the same direction it would cross itself. Dividing by 6f
        // makes seven points reach from -100 to 100 degrees, both ends included.
        for (var i = 0; i < 7; i++)
        {
            var (sine, cosine) = MathF.SinCos((i / 6f * 200 - 100) * MathF.PI / 180);
            moon[i] = new(cosine * .2f - .04f, sine * .2f);
            moon[13 - i] = new(cosine * .11f - .05f, sine * .185f);
        }
        return flag.Add(Extrude(.02f, 0, Color.Hex(0xFFE9A0), moon).Glow(.9f), 0, 1.2f, .045f);
    }

    /// <summary>A receipt that runs out of the slot, over the edge of the counter and across the square.</summary>
    private static Geometry BuildReceipt()
    {
        // Heights count from the ground. Between z .80 and 1.84 the paper lies .02 to .04 above
        // the counter's top at .98, then it drops past the rim and runs on just above the ground.
        // A new CounterHeight needs new places here.
        Vector2[] way =
        [
            new(0, 1.32f),
            new(.3f, 1.36f),
            new(.62f, 1.12f),
            new(.80f, 1.02f),
            new(1.3f, 1.01f),
            new(1.84f, 1.0f),
            new(1.95f, .7f),
            new(1.93f, .3f),
            new(2.1f, .05f),
            new(2.7f, .03f),
            new(3.3f, .05f),
        ];
        return Ribbon(.34f, Paints.Paper, way);
    }

    /// <summary>Paper that runs forwards through these places (z, y).</summary>
    internal static Geometry Ribbon(float width, Color color, params ReadOnlySpan<Vector2> way)
    {
        var ribbon = new Geometry();
        for (var i = 0; i < way.Length; i++)
        {
            // Place i owns the points 2 * i and 2 * i + 1, and the faces below count on that. The
            // sine lets the paper sway by up to .04.
            foreach (var side in (float[])[-1, 1])
                ribbon.Points.Add(new(side * width / 2 + MathF.Sin(i * .9f) * .04f, way[i].Y, way[i].X));
            if (i == 0)
                continue;
            var (near, far) = (i * 2 - 2, i * 2);
            var tone = color.Times(i % 2 == 0 ? 1 : .92f);
            ribbon.AddFace(tone, near, far, far + 1, near + 1);
            // The same four points in reverse order make the underside, a little darker. For i = 1
            // the upper face joins 0, 2, 3, 1 and this one 1, 3, 2, 0.
            ribbon.AddFace(tone.Times(.8f), near + 1, far + 1, far, near);
        }
        return ribbon;
    }

    private static Geometry BuildLastCoin()
    {
        var coin = Lathe(14, Paints.Gold, (.30f, -.035f), (.33f, 0), (.30f, .035f), (.24f, .035f), (.23f, .02f));
        coin.Add(Lathe(6, Paints.Amber, (.1f, .02f), (.1f, .04f)))
            .Add(Lathe(6, Paints.Amber, (.1f, -.04f), (.1f, -.02f)));
        // A quarter turn lays the lathe's axis along x and so stands the coin on its edge. The
        // origin stays in its middle, so it has to be placed .33 above whatever it stands on.
        return coin.Gloss(.9f).Turn(0, 0, 90);
    }
}
