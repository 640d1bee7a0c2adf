/*
 * Builds the fixed furniture of the royal tomb, from columns and room doors to carpet, luggage and
 * sand, along with a coffee mill whose crank is a model of its own. The properties pass a builder
 * to Modeller.Make, some through a lambda that picks a variant, such as a whole or a broken
 * column. The builders work in metres with the floor at y 0 and the front towards positive z. They
 * join simple shapes and often drop the result of a call, so they rely on Geometry changing in
 * place. CrownMachines borrows the colours and the slipper from here.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Floors;

/// <summary>
/// The ninth floor: a royal tomb that is let by the room, with everything a guest could wish for except quiet.
/// </summary>
[Content]
public static class OldCrown
{
    /// <summary>
    /// The colours stand above the models because static initialisers run in order, and a builder
    /// may need them while its model is being made.
    /// </summary>
    internal static readonly Color Sand = Color.Hex(0xD9B985);
    internal static readonly Color Blue = Color.Hex(0x2F5FB0);
    private static readonly Color Cedar = Color.Hex(0x8A5A3C);

    /// <summary>A striped column, 3.4 metres high.</summary>
    public static Model Column { get; } = Modeller.Make(() => BuildColumn(7, isWhole: true));
    /// <summary>
    /// Three drums instead of seven, and then the broken branch of BuildColumn in place of the
    /// capital.
    /// </summary>
    public static Model ColumnBroken { get; } = Modeller.Make(() => BuildColumn(3, isWhole: false));

    /// <summary>The front of a room, 2.2 metres wide, with its number and the guest's sandals.</summary>
    public static Model RoomDoor { get; } = Modeller.Make(() => BuildRoomDoor(1, isLit: false));

    /// <summary>The front of a room where somebody is up: light falls out.</summary>
    public static Model RoomDoorLit { get; } = Modeller.Make(() => BuildRoomDoor(2, isLit: true));

    /// <summary>A golden face with a sleeping mask.</summary>
    public static Model Sarcophagus { get; } = Modeller.Make(BuildSarcophagus);

    /// <summary>A crown, 4 metres across, half sunk into the floor: nobody has had a head for it since.</summary>
    public static Model BuriedCrown { get; } = Modeller.Make(BuildBuriedCrown);

    /// <summary>The reception: keys, a bell, and nobody.</summary>
    public static Model Reception { get; } = Modeller.Make(BuildReception);

    /// <summary>
    /// A mill that has ground the king's coffee for five centuries. Its crank turns about y at
    /// <see cref="CoffeeCrankPlace"/>.
    /// </summary>
    public static Model CoffeeMill { get; } = Modeller.Make(BuildCoffeeMill);
    public static Model CoffeeCrank { get; } = Modeller.Make(BuildCoffeeCrank, Shading.Part);
    /// <summary>
    /// The mill's axle ends at 2.64, so it reaches .02 into the crank's hub and no gap shows
    /// between them.
    /// </summary>
    public static Vector3 CoffeeCrankPlace { get; } = WorldScale.ToObject(new(0, 2.62f, 0));

    /// <summary>A bowl of fire on a striped post.</summary>
    public static Model FireBowl { get; } = Modeller.Make(() => BuildFireBowl(1.25f));

    /// <summary>The same, low enough for the camera to look over it.</summary>
    public static Model FireBowlLow { get; } = Modeller.Make(() => BuildFireBowl(.4f));

    /// <summary>A piece of the avenue's edge: 1.6 metres along x, low enough for every side.</summary>
    public static Model Kerb { get; } = Modeller.Make(BuildKerb);

    /// <summary>Two pieces lie on each square of the avenue.</summary>
    public const float RunnerLength = 6.5f;

    /// <summary>A worn piece of the long blue carpet along z, 2.2 metres wide.</summary>
    public static Model Runner { get; } = Modeller.Make(BuildRunner, Shading.None);

    /// <summary>Jars with something to be kept for ever: breakfast.</summary>
    public static Model Jars { get; } = Modeller.Make(BuildJars);
    public static Model Luggage { get; } = Modeller.Make(BuildLuggage);
    public static Model SandDrift { get; } = Modeller.Make(BuildSandDrift, Shading.None);

    /// <summary>
    /// The underside is left out because a drum normally stands on something. The top stays, since
    /// the next drum of a column is narrower and leaves a ledge in view.
    /// </summary>
    internal static Geometry BuildDrum(float radius, float height, Color color) =>
        Lathe(10, color, (radius, 0), (radius, height)).Drop((_, normal) => normal.Y < -.9f);

    private static Geometry BuildColumn(int drums, bool isWhole)
    {
        const float Height = .42f;

        var column = Cube(1.0f, .26f, 1.0f, Sand.Times(1.05f), .04f).Move(0, .13f, 0);
        // Each drum is .012 narrower than the last, from .36 down to .288 for the seventh. The
        // turn of 11 degrees keeps the ten-sided drums from lining up their edges.
        for (var i = 0; i < drums; i++)
            column.Add(
                BuildDrum(.36f - .012f * i, Height, i % 2 == 0 ? Sand : Blue).Turn(0, i * 11, 0),
                0,
                .26f + i * Height,
                0
            );
        // Seven drums end at .26 + 7 * .42 = 3.2, and three at 1.52.
        var top = .26f + drums * Height;
        // The top stump leans by 9 degrees, which lifts one edge by about .05. It is sunk by .08,
        // so its open underside stays hidden. A second drum lies beside the column.
        if (!isWhole)
            return column
                .Add(BuildDrum(.34f, .3f, Sand.Times(1.1f)).Turn(17, 0, 9), .02f, top - .08f, 0)
                .Add(BuildDrum(.35f, Height, Blue).Turn(0, 0, 82), 1.05f, .32f, .1f);

        // The capital starts at a radius of .3 and so covers the last drum of .288. It ends at
        // 3.54, where the slab begins, and the slab ends at 3.7.
        column.Add(Lathe(10, Paints.Gold, (.3f, 0), (.52f, .26f), (.52f, .34f)).Gloss(.7f), 0, top, 0);
        return column.Add(Cube(.9f, .16f, .9f, Sand.Times(1.1f), .03f), 0, top + .42f, 0);
    }

    private static Geometry BuildRoomDoor(int seed, bool isLit)
    {
        var front = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            front.Add(Cube(.4f, 2.5f, .6f, Sand, .05f).Taper(0, 2.5f, .9f), side * .95f, 1.25f, 0);
            front.Add(Cube(.42f, .22f, .62f, Blue, .02f), side * .95f, 1.95f, 0);
        }
        front.Add(Cube(2.5f, .42f, .76f, Sand.Times(1.1f), .05f), 0, 2.6f, 0);
        front.Add(Cube(1.4f, .2f, .1f, Paints.Gold, .02f).Gloss(.7f), 0, 2.6f, .38f);
        // The number has one stroke more than the seed: 1 gives two strokes at -.08 and .08, 2
        // gives three at -.16, 0 and .16. Without the float in 2f, an odd seed would push them off
        // centre.
        for (var stroke = 0; stroke <= seed; stroke++)
            front.Add(Cube(.07f, .13f, .03f, Paints.Ink, 0), (stroke - seed / 2f) * .16f, 2.6f, .44f);

        // The leaf is moved so that its left edge lies on the y axis. The later turn then swings
        // it on its hinge, and only after that does it go to -.68, into the frame.
        var leaf = Cube(1.36f, 2.26f, .12f, Blue.Times(.85f), .02f).Move(.68f, 1.16f, 0);
        leaf.Add(Cube(1.0f, .8f, .05f, Blue.Times(1.2f), .02f), .68f, 1.68f, .06f);
        leaf.Add(Cube(1.0f, .7f, .05f, Blue.Times(1.2f), .02f), .68f, .68f, .06f);
        leaf.Add(Ball(.07f, Paints.Gold, 0), 1.2f, 1.16f, .1f);
        // A sign: do not disturb.
        leaf.Add(Cube(.22f, .4f, .03f, Paints.Wax, 0).Turn(0, 0, 7), 1.18f, .92f, .12f);
        front.Add(leaf.Turn(0, isLit ? -62 : 0, 0), -.68f, 0, .02f);
        // The glowing sheet stands behind the leaf and shows through the gap of the open door.
        if (isLit)
            front.Add(Cube(1.4f, 2.3f, .04f, Color.Hex(0xFFC462), 0).Glow(.8f), 0, 1.16f, -.2f);

        front.Add(Cube(1.3f, .05f, .7f, Cedar, 0), 0, .03f, .75f);
        foreach (var side in (float[])[-1, 1])
            front.AddFine(BuildSlipper(Sand.Times(.8f)).Scale(.62f).Turn(0, side * 9, 0), side * .16f + .2f, .05f, .8f);
        // The sizes above are before this scale: the lintel of 2.5 comes out at 2.2 metres.
        return front.Scale(.88f);
    }

    private static Geometry BuildSarcophagus()
    {
        // One outline serves both chest and lid, so they keep the same shape. It is drawn upright
        // and laid down by a turn of 90 degrees about x, which makes its y run along z.
        var outline = new Vector2[]
        {
            new(-.42f, -1.5f),
            new(.42f, -1.5f),
            new(.72f, .5f),
            new(.5f, 1.3f),
            new(0, 1.55f),
            new(-.5f, 1.3f),
            new(-.72f, .5f),
        };
        // Its head end is raised, as in any good bed.
        var chest = Extrude(.5f, .05f, Sand, outline).Turn(90, 0, 0).Move(0, .3f, 0);
        chest.Add(
            Extrude(.3f, .08f, Paints.Gold.Times(.92f), outline).Turn(90, 0, 0).Scale(.95f).Gloss(.6f),
            0,
            .68f,
            0
        );
        // The bands get shorter as z grows, to follow the outline: 1.216 wide at -.1 and .748 at
        // 1.2.
        foreach (var z in (float[])[-.1f, .35f, .8f, 1.2f])
            chest.Add(Cube(1.18f - z * .36f, .06f, .2f, Blue, .01f), 0, .84f, z);
        chest.Add(Blob(.5f, .3f, .5f, Blue, .8f, 10, 6), 0, .84f, -.86f);
        chest.Add(Blob(.33f, .26f, .38f, Color.Hex(0xF2C469), .85f, 10, 6).Gloss(.5f), 0, 1.0f, -.84f);
        chest.Add(Cube(.62f, .14f, .2f, Color.Hex(0xB8427A), .04f), 0, 1.2f, -.92f);
        foreach (var side in (float[])[-1, 1])
            chest.Add(Cube(.16f, .03f, .05f, Paints.Ink, 0), side * .15f, 1.28f, -.9f);
        chest.Add(Ball(.06f, Color.Hex(0xE8A94A), 0), 0, 1.24f, -.68f);
        // The tilt about the middle pushes one end down, by about .18 at 1.5 metres out. The lift
        // gives back .12 of that.
        return chest.Turn(-7, 0, 0).Move(0, .12f, 0);
    }

    private static Geometry BuildBuriedCrown()
    {
        const int Points = 8;
        const float Radius = 2;

        // The profile climbs the outside, crosses the rim and goes down the inside, which gives a
        // wall .2 thick. Its lower edge at -.6 is below the floor.
        var crown = Lathe(16, Paints.Gold, (Radius, -.6f), (Radius, .9f), (Radius * .9f, .9f), (Radius * .9f, -.6f));
        crown.Add(
            Lathe(16, Paints.Gold.Times(.75f), (Radius + .08f, .1f), (Radius + .08f, .34f))
                .Drop((_, normal) => MathF.Abs(normal.Y) > .5f)
        );
        Color[] stones = [Paints.Rose, Color.Hex(0x4FC4FF), Color.Hex(0x7FE08A)];
        for (var i = 0; i < Points; i++)
        {
            // One point is missing. The king has it under his pillow.
            var point =
                i == 5
                    ? Lathe(4, Paints.Gold, (.5f, .8f), (.4f, 1)).Scale(1, 1, .3f)
                    : Lathe(4, Paints.Gold, (.62f, .8f), (.05f, 1.85f))
                        .Scale(1, 1, .34f)
                        .Add(Ball(.17f, Paints.Gold, 0), 0, 1.92f, 0);
            // The stone sits at 1.9 + .12 = 2.02 from the middle once the point is in place, so it
            // just breaks through the outer wall.
            point.Add(Ball(.2f, .2f, .1f, stones[i % 3], 0).Glow(.5f), 0, .58f, .12f);
            // Radius * .95 is the middle of the wall. The point is moved there first and then
            // turned round the axis, in steps of 45 degrees.
            crown.Add(point.Move(0, 0, Radius * .95f).Turn(0, i * 360f / Points, 0));
        }
        // The result is not kept, as the calls change the crown itself. The sand comes after the
        // tilt and so stays level.
        crown.Gloss(.8f).Turn(-16, 0, 9);
        var sand = Solid.Rock(new(2.3f, .7f, 2), 14, 3, .1f).Cut(-Vector3.UnitY, 0).Paint(Sand.Times(.9f)).Jitter(.07f);
        return crown.Add(sand, -.1f, -.1f, -.1f);
    }

    private static Geometry BuildReception()
    {
        var desk = Cube(2.8f, 1.0f, .7f, Cedar).Move(0, .5f, .5f);
        desk.Add(Cube(3.0f, .12f, .9f, Sand.Times(1.1f), .03f), 0, 1.06f, .5f);
        for (var i = 0; i < 5; i++)
            desk.Add(Cube(.3f, .72f, .05f, i % 2 == 0 ? Blue : Sand, 0), (i - 2) * .54f, .52f, .86f);
        desk.Add(
            Lathe(9, Paints.Gold, (.17f, 0), (.16f, .07f), (.08f, .14f), (.03f, .2f)).Gloss(.9f),
            .7f,
            1.12f,
            .56f
        );
        desk.Add(Cube(.7f, .05f, .44f, Paints.Paper, 0).Turn(0, 8, 0), -.4f, 1.14f, .56f);

        desk.Add(Cube(3.0f, 1.5f, .14f, Cedar.Times(.7f), .02f), 0, 1.95f, -.5f);
        desk.Add(Cube(3.2f, .14f, .34f, Paints.Gold.Times(.9f), .02f), 0, 2.74f, -.46f);
        foreach (var side in (float[])[-1, 1])
            desk.Add(Cube(.2f, 2.7f, .3f, Blue, .02f), side * 1.55f, 1.35f, -.46f);
        for (var i = 0; i < 10; i++)
        {
            // Ten places in two rows of five. The division i / 5 is done in whole numbers before
            // the .62 comes in, so 7 gives x 0 and y 1.78.
            var (x, y) = ((i % 5 - 2) * .54f, 2.4f - i / 5 * .62f);
            // Two keys are out: the fourth in the upper row and the second in the lower. Their
            // hooks are left out with them.
            if (i is 3 or 6)
                continue;
            desk.Add(Lathe(6, Paints.Gold, (.1f, 0), (.1f, .04f)).Turn(90, 0, 0).Glow(.2f), x, y, -.42f);
            desk.Add(Cube(.06f, .26f, .04f, Paints.Gold, 0).Glow(.2f), x, y - .2f, -.4f);
        }
        return desk;
    }

    private static Geometry BuildCoffeeMill()
    {
        var mill = Cube(1.9f, .22f, 1.9f, Sand, .04f).Move(0, .11f, 0);
        mill.Add(Cube(1.5f, 1.15f, 1.5f, Cedar, .05f), 0, .8f, 0)
            .Add(Cube(1.7f, .14f, 1.7f, Cedar.Times(1.3f), .03f), 0, 1.42f, 0);
        mill.Add(Cube(.96f, .5f, .1f, Cedar.Times(1.35f), .03f), 0, .62f, .78f)
            .Add(Ball(.09f, Paints.Gold, 0), 0, .62f, .88f);
        mill.Add(Cube(.8f, .2f, .5f, Color.Hex(0x4A2C20), 0), 0, .8f, .92f);
        // The profile rises on the outside to the rim at 2.24 and then folds inwards and down to
        // 1.9, so the funnel is hollow and the beans at 2.16 lie in it.
        mill.Add(
            Lathe(12, Paints.Gold, (.34f, 1.46f), (.5f, 1.6f), (.78f, 2.16f), (.8f, 2.24f), (.66f, 2.24f), (.4f, 1.9f))
                .Smooth(35)
                .Gloss(.8f)
        );
        mill.Add(Solid.Rock(new(.6f, .2f, .6f), 11, 4, .2f).Paint(Color.Hex(0x5A3626)).Jitter(.14f), 0, 2.16f, 0);
        return mill.Add(Bar(new(0, 1.9f, 0), new(0, 2.64f, 0), .07f, Paints.IronHigh, 6));
    }

    private static Geometry BuildCoffeeCrank()
    {
        // The hub is at the origin, so a turn about y swings the arm and its handle, 1.15 metres
        // out, round the axle.
        var crank = Ball(.14f, Paints.Gold, 0).Add(Bar(new(0, 0, 0), new(1.15f, .1f, 0), .06f, Paints.IronHigh, 6));
        return crank.Add(Lathe(8, Blue.Times(1.2f), (.1f, .06f), (.15f, .3f), (.13f, .46f), (0, .52f)), 1.15f, 0, 0);
    }

    private static Geometry BuildFireBowl(float height)
    {
        var bowl = Cube(.6f, .16f, .6f, Sand, .03f).Move(0, .08f, 0);
        // The post is cut into pieces of about .3, but at least one: 1.25 gives four of .3125, and
        // .4 gives a single one. Dividing the height by the count makes them fill it exactly.
        var drums = Math.Max(1, (int)(height / .3f));
        for (var i = 0; i < drums; i++)
            bowl.Add(BuildDrum(.17f, height / drums, i % 2 == 0 ? Blue : Sand), 0, .16f + i * height / drums, 0);
        // The bowl starts .02 below the top of the post, so the two overlap and no seam opens.
        bowl.Add(
            Lathe(9, Blue.Times(.8f), (.14f, 0), (.42f, .2f), (.46f, .32f), (.34f, .26f)).Gloss(.8f),
            0,
            .14f + height,
            0
        );
        bowl.Add(Lathe(9, Paints.Gold, (.47f, .26f), (.47f, .34f), (.38f, .34f)), 0, .14f + height, 0);
        foreach (var (x, z, size) in ((float, float, float)[])[(0, 0, 1), (.13f, .08f, .66f), (-.14f, .04f, .7f)])
        {
            var flame = Lathe(6, Paints.Flame, (.1f, 0), (.17f, .16f), (.09f, .36f), (0, .62f)).Scale(size);
            // Colour and sway are set while the foot of the flame is still at y 0. The foot then
            // has no sway and the tip the most. Once lifted onto the tall post, the flame would
            // have heights above 1 throughout, and all of it would slide as one.
            flame
                .Gradient(0, .42f, Color.Hex(0xFFA63A), Color.Hex(0xFF5414))
                .Glow(.7f)
                .Sway(middle => Math.Clamp(middle.Y, 0, 1));
            // The bowl's inner edge lies .26 above its foot, at .14 + height, so the flames start
            // level with it.
            bowl.Add(flame, x, .4f + height, z);
        }
        return bowl;
    }

    private static Geometry BuildKerb()
    {
        // The stone is 1.7 long, so pieces laid 1.6 apart overlap by .1 and hide the joint. It
        // also goes .03 into the ground.
        var kerb = Cube(1.7f, .46f, .62f, Sand.Times(.92f), .06f).Move(0, .2f, 0);
        return kerb.Add(Cube(.6f, .48f, .64f, Blue.Times(.9f), .05f), 0, .2f, 0);
    }

    private static Geometry BuildRunner()
    {
        // RunnerLength is in world units, while builders work in metres.
        const float Length = RunnerLength / WorldScale.UnitsPerMetre;
        const int Steps = 5;

        var runner = new Geometry();
        (float From, float To, Color Color)[] stripes =
        [
            (-1.1f, -.96f, Paints.Gold.Mix(Sand, .4f).Times(.62f)),
            (-.96f, -.84f, Blue.Times(.6f)),
            (-.84f, .84f, Blue.Times(.82f)),
            (.84f, .96f, Blue.Times(.6f)),
            (.96f, 1.1f, Paints.Gold.Mix(Sand, .4f).Times(.62f)),
        ];
        foreach (var (from, to, color) in stripes)
            for (var i = 0; i < Steps; i++)
            {
                // A step ends where the next one begins, so the carpet has no gaps: the first
                // covers -.5 to -.3 of the length, the second -.3 to -.1.
                var (near, far) = ((i / (float)Steps - .5f) * Length, ((i + 1f) / Steps - .5f) * Length);
                // Read before the points are added, as it is the index of the first of these four.
                var first = runner.Points.Count;
                // The order of the corners makes the face look up. Reversed, it would look into
                // the floor.
                runner.Points.AddRange([
                    new(from, .03f, near),
                    new(from, .03f, far),
                    new(to, .03f, far),
                    new(to, .03f, near),
                ]);
                // The wear depends on the step alone, so all five stripes fade together across the
                // carpet.
                runner.AddFace(color.Mix(Sand, .1f + .22f * Noise.Hash(i, 3)), first, first + 1, first + 2, first + 3);
            }
        // The diamonds begin at .032, just over the cloth at .03, so that the two don't flicker.
        foreach (var z in (float[])[-1.3f, 0, 1.3f])
            runner.Add(Lathe(4, Paints.Gold.Mix(Sand, .4f).Times(.7f), (.34f, .032f), (.33f, .036f)), 0, 0, z);
        return runner;
    }

    private static Geometry BuildJars()
    {
        var jars = new Geometry();
        (float X, float Z, float Size)[] places = [(-.34f, 0, 1), (.3f, .06f, .86f), (0, .5f, .72f)];
        foreach (var (x, z, size) in places)
        {
            var jar = Lathe(9, Sand.Times(1.06f), (.17f, 0), (.3f, .3f), (.27f, .56f), (.16f, .66f)).Smooth(40);
            jar.Add(Lathe(9, Blue, (.305f, .3f), (.29f, .44f)).Drop((_, normal) => MathF.Abs(normal.Y) > .6f));
            // The dead asked for hens to keep them company.
            jar.Add(Ball(.19f, .2f, .19f, Color.Hex(0xF3E6D0)), 0, .8f, 0);
            jar.Add(Lathe(4, Paints.Gold, (.06f, 0), (0, .16f)).Turn(90, 0, 0), 0, .8f, .17f);
            jar.Add(Cube(.05f, .14f, .2f, Paints.Wax, 0), 0, 1, 0);
            // Scaled about its foot, a smaller jar still stands on the floor. The turn follows
            // from x: -.34 gives about -20 degrees and .3 gives 18.
            jars.Add(jar.Scale(size).Turn(0, x * 60, 0), x, 0, z);
        }
        return jars;
    }

    private static Geometry BuildLuggage()
    {
        var luggage = BuildTrunk(1.1f, .5f, .62f, Cedar).Turn(0, 6, 0);
        // The lower trunk is .5 high, so this one stands on it and ends at .86, where the hat box
        // begins. Change one height and whatever lies above must move too.
        luggage.Add(BuildTrunk(.8f, .36f, .5f, Blue.Times(.9f)).Turn(0, -14, 0), .06f, .5f, 0);
        luggage.Add(Lathe(10, Color.Hex(0xE7C8A0), (.3f, 0), (.3f, .3f), (.33f, .3f), (.33f, .4f)), -.1f, .86f, 0);
        return luggage.Add(BuildTrunk(.5f, .7f, .3f, Color.Hex(0xB8554A)).Turn(0, 24, 0), .85f, 0, .2f);

        static Geometry BuildTrunk(float width, float height, float depth, Color color)
        {
            var trunk = Cube(width, height, depth, color, .03f).Move(0, height / 2, 0);
            // The straps are .03 higher and deeper than the trunk, so they stand out by .015 all
            // round.
            foreach (var side in (float[])[-1, 1])
                trunk.Add(
                    Cube(width * .08f, height + .03f, depth + .03f, Paints.Leather, 0),
                    side * width * .3f,
                    height / 2,
                    0
                );
            return trunk.AddFine(
                Cube(.2f, .14f, .02f, Paints.Paper, 0).Turn(0, 0, 9),
                0,
                height * .5f,
                depth / 2 + .01f
            );
        }
    }

    /// <summary>
    /// Stands on the floor with its toe towards positive z. It is made at the king's size, and the
    /// guard and the sandals at the doors scale it down.
    /// </summary>
    internal static Geometry BuildSlipper(Color color)
    {
        var slipper = Blob(.17f, .05f, .36f, color.Times(.7f), .6f, 9, 4).Move(0, .05f, 0);
        return slipper.Add(Blob(.18f, .13f, .2f, color, .7f, 9, 5), 0, .11f, .15f);
    }

    /// <summary>
    /// The brightness follows the slope: .92 where the sand looks straight up, .62 where it is
    /// upright.
    /// </summary>
    private static Geometry BuildSandDrift() =>
        Solid
            .Rock(new(1.5f, .34f, 1.05f), 15, 6, .1f)
            .Cut(-Vector3.UnitY, .02f)
            .Paint((_, normal, _) => Sand.Times(.62f + .3f * normal.Y))
            .Jitter(.05f);
}
