/*
 * Builds the town's free-standing models in code. A Model property hands a private builder to
 * Modeller.Make, and the builder joins primitive shapes into one Geometry, measured in metres with
 * y up. Add changes the geometry it is called on and returns it, so plain statements and chains
 * mix, and a Move or Turn reaches only what has been put together by then. Two props are split
 * into models that must meet again: the portal with its light and pane at PortalLightPlace, and
 * the gum machine with its filling at GumPlace. WorldScale converts those places and the pane's
 * radius from metres.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>The things that stand between the houses.</summary>
[Content]
public static class TownProps
{
    public static Model Well { get; } = Modeller.Make(BuildWell);
    public static Model Fountain { get; } = Modeller.Make(BuildFountain);
    public static Model Fence { get; } = Modeller.Make(BuildFence);
    public static Model Lantern { get; } = Modeller.Make(BuildLantern);
    public static Model StreetLamp { get; } = Modeller.Make(BuildStreetLamp);
    public static Model FlowerBed { get; } = Modeller.Make(BuildFlowerBed);

    /// <summary>The bridge over the brook, 4 metres (6.56 units) along z.</summary>
    public static Model BrookBridge { get; } =
        Modeller.Make(() => BuildBrookBridge(isBroken: false), name: "Brook bridge");

    /// <summary>The same bridge, after the Office has impounded its middle.</summary>
    public static Model BrokenBridge { get; } =
        Modeller.Make(() => BuildBrookBridge(isBroken: true), name: "Broken bridge");

    /// <summary>The sad pumpkin on which Hetta tests her blades.</summary>
    public static Model Pumpkin { get; } = Modeller.Make(BuildPumpkin);
    public static Model ChoreBoard { get; } = Modeller.Make(BuildChoreBoard);
    public static Model BellFrame { get; } = Modeller.Make(BuildBellFrame);

    /// <summary>A bell that hangs from the origin; swing it about x.</summary>
    public static Model Bell { get; } = Modeller.Make(BuildBell);
    public static Model Portal { get; } = Modeller.Make(BuildPortal);

    /// <summary>
    /// The light within the portal, which takes the tint; spin it about z at <see cref="PortalLightPlace"/>.
    /// </summary>
    public static Model PortalLight { get; } = Modeller.Make(BuildPortalLight, Shading.None);

    /// <summary>
    /// The pane in the portal through which players can look, at the same place. Its radius is
    /// <see cref="PortalRadius"/> world units.
    /// </summary>
    public static Model PortalPane { get; } = Modeller.Make(BuildPortalPane, Shading.None);
    public static float PortalRadius { get; } = PaneRadius * WorldScale.UnitsPerMetre;
    /// <summary>
    /// The height of 1.55 is also the centre round which BuildPortal sets its stones. Change both
    /// together, or light and pane slip out of the arch.
    /// </summary>
    public static Vector3 PortalLightPlace { get; } = WorldScale.ToObject(new(0, 1.55f, 0));

    /// <summary>An empty glass on its foot.</summary>
    public static Model GumMachine { get; } = Modeller.Make(BuildGumMachine);

    /// <summary>All gems that fit in, growing up from the origin; place them at <see cref="GumPlace"/>.</summary>
    public static Model GumFilling { get; } = Modeller.Make(BuildGumFilling, Shading.Part);
    /// <summary>
    /// The red body of the machine ends at .9. BuildGumFilling counts its heights from here, so the
    /// glass centre at 1.28 becomes .38 there.
    /// </summary>
    public static Vector3 GumPlace { get; } = WorldScale.ToObject(new(0, .9f, 0));

    /// <summary>The crate in which a new building comes.</summary>
    public static Model BuildingCrate { get; } = Modeller.Make(BuildBuildingCrate);

    /// <summary>
    /// Stones are moved out to the radius first and turned about the origin after, which sets them
    /// in a circle. The width factor 6.6 is a little over two pi, so neighbours overlap instead of
    /// leaving gaps: with radius .72 and 10 stones, .475 wide against .452 of circumference.
    /// </summary>
    private static Geometry Ring(float radius, int count, float height, Color color, int row)
    {
        var ring = new Geometry();
        for (var i = 0; i < count; i++)
        {
            var stone = Cube(radius * 6.6f / count, height, .3f, color.Times(.9f + .2f * Noise.Hash(i, row, 3)), .05f);
            // Odd rows start half a stone further on, so joints do not line up: with 10 stones,
            // row 1 begins at 18 degrees and row 0 at 0.
            ring.Add(stone.Move(0, 0, radius).Turn(0, (i + row % 2 * .5f) / count * 360, 0));
        }
        return ring;
    }

    private static Geometry BuildWell()
    {
        var well = new Geometry();
        // Rows are .27 high but only .26 apart, so they sink slightly into each other and leave no
        // slit.
        for (var row = 0; row < 3; row++)
            well.Add(Ring(.72f, 10, .27f, Paints.CutStone, row), 0, .15f + row * .26f, 0);
        well.Add(Lathe(10, Color.Hex(0x3FA7D6), (.62f, .5f), (.62f, .52f)).Glow(.2f).Gloss(1));
        foreach (var side in (float[])[-1, 1])
        {
            well.Add(Plank(.14f, 1.9f, .14f, 4, .03f), side * .78f, 1.2f, 0);
            for (var i = 0; i < 3; i++)
            {
                // From board to board the roof drops .2 and goes out .26, a slope of about 38
                // degrees, hence the turn. Multiplying by side mirrors it over z.
                var board = Cube(2.0f, .1f, .36f, Paints.RoofBlue.Times(.9f + .12f * i)).Turn(side * 38, 0, 0);
                well.Add(board, 0, 2.4f - i * .2f, side * (.14f + i * .26f));
            }
        }
        well.Add(Lathe(7, Paints.WoodHigh, (.08f, -.75f), (.08f, .75f)).Turn(0, 0, 90), 0, 1.75f, 0);
        // The rope ends at y = 1.34, where the bucket's rim is: 1.1 plus .24. Both stand at x = .1
        // and z = .06, so move them together.
        well.Add(Bar(new(.1f, 1.7f, .06f), new(.1f, 1.34f, .06f), .015f, Paints.Paper));
        return well.Add(Lathe(8, Paints.Wood, (.12f, 0), (.16f, .24f), (.13f, .22f)), .1f, 1.1f, .06f);
    }

    private static Geometry BuildFountain()
    {
        var water = Color.Hex(0x57BDE8);
        var fountain = Lathe(12, Paints.CutStone.Times(.85f), (1.5f, 0), (1.5f, .14f), (1.36f, .18f));
        fountain.Add(
            Lathe(12, Paints.CutStone, (1.3f, .1f), (1.38f, .5f), (1.38f, .58f), (1.18f, .58f), (1.16f, .42f))
        );
        fountain.Add(Lathe(12, water, (1.18f, .42f), (1.18f, .44f)).Glow(.2f).Gloss(1));
        fountain.Add(
            Lathe(8, Paints.CutStone, (.3f, .3f), (.18f, .7f), (.2f, 1.2f), (.75f, 1.42f), (.75f, 1.5f), (.6f, 1.48f))
                .Smooth(25)
        );
        fountain.Add(Lathe(10, water, (.62f, 1.44f), (.62f, 1.47f)).Glow(.2f).Gloss(1));
        fountain.Add(
            Lathe(7, Color.Hex(0xBFE9F7), (.14f, 1.4f), (.07f, 1.75f), (.13f, 2.0f), (0, 2.08f))
                .Glow(.25f)
                .Smooth()
                .Gloss(1)
        );
        for (var i = 0; i < 6; i++)
        {
            // The water leaves the upper bowl inside its rim of .75, clears it at .88 and ends at
            // y = .45, just above the lower water at .44. Each fall is built facing +z and then
            // turned to its place.
            var fall = Tube(
                4,
                Color.Hex(0xBFE9F7),
                (new(0, 1.5f, .70f), .05f),
                (new(0, 1.35f, .88f), .045f),
                (new(0, .45f, .95f), .06f)
            );
            fountain.Add(fall.Glow(.2f).Gloss(1).Turn(0, i * 60, 0));
        }
        return fountain;
    }

    private static Geometry BuildFence()
    {
        var fence = new Geometry();
        foreach (var side in (float[])[-1, 1])
            fence.Add(Plank(.14f, .85f, .14f, 4 + (int)side, .03f), side * .75f, .42f, 0);
        fence.Add(Plank(1.6f, .13f, .1f, 3).Turn(0, 0, 1.5f), 0, .62f, .03f);
        return fence.Add(Plank(1.6f, .13f, .1f, 5).Turn(0, 0, -1.5f), 0, .34f, .03f);
    }

    private static Geometry BuildLantern()
    {
        var lantern = Plank(.14f, 2.1f, .14f, 2, .03f).Move(0, 1.05f, 0).Add(Plank(.7f, .1f, .1f, 3), .22f, 1.98f, 0);
        return lantern.Add(Carpentry.Lantern(Color.Hex(0xFFD87A)), .46f, 1.95f, 0);
    }

    private static Geometry BuildStreetLamp()
    {
        // Smooth runs while there is only the post, so the glass and the cap added later keep
        // their edges.
        var lamp = Lathe(8, Paints.IronLow, (.2f, 0), (.18f, .2f), (.07f, .3f), (.055f, 2.4f), (.12f, 2.45f))
            .Smooth(30);
        lamp.Add(Lathe(6, Color.Hex(0xFFD87A), (.13f, 2.45f), (.2f, 2.8f)).Glow(1));
        return lamp.Add(Lathe(6, Paints.IronLow, (.26f, 2.8f), (.24f, 2.86f), (.05f, 3.05f), (0, 3.16f)));
    }

    private static Geometry BuildFlowerBed()
    {
        var bed = Cube(1.8f, .26f, .7f, Paints.Wood)
            .Move(0, .13f, 0)
            .Add(Cube(1.68f, .06f, .58f, Color.Hex(0x5C4032), 0), 0, .25f, 0);
        Color[] colors = [Color.Hex(0xFF6B7E), Color.Hex(0xFFE066), Color.White, Color.Hex(0x9E8CF0)];
        // Low detail takes only even indices: seven flowers, at columns 0, 2, 4, 6 of the first
        // row and 1, 3, 5 of the second. Height and place depend on i alone, so these stand where
        // they do in full detail, but only the first and third colours appear.
        var step = DetailScope.IsLow ? 2 : 1;
        for (var i = 0; i < 14; i += step)
        {
            var height = .14f + Noise.Hash(i, 4) * .12f;
            var flower = Lathe(5, Paints.Leaf, (.07f, 0), (.02f, height))
                .Add(Lathe(5, colors[i % 4], (.03f, 0), (.09f, .04f), (0, .09f)), 0, height, 0);
            // i % 7 - 3 gives columns -3 to 3, so x stays within .705 and inside the soil's
            // half-width of .84. i / 7 is an integer division and gives row 0 or 1, at z = -.15 or
            // .15.
            bed.Add(flower.Sway(.15f), (i % 7 - 3) * .235f, .27f, (i / 7 - .5f) * .3f);
        }
        return bed;
    }

    private static Geometry BuildBrookBridge(bool isBroken)
    {
        const int Stones = 9;
        var bridge = new Geometry();
        for (var i = 0; i < Stones; i++)
        {
            // The broken bridge skips stones 2 to 6 and keeps 0, 1, 7 and 8. Since the loop is
            // shared, the ends are placed exactly as on the whole bridge and one model can replace
            // the other.
            if (isBroken && i is > 1 and < Stones - 2)
                continue;
            // Position of the stone's middle on a scale from -1 to 1: -.89 for the first, 0 for
            // the fifth, .89 for the last. The rise is a parabola over it, .55 in the middle and
            // about .12 at the ends, and the turn of along * 26 roughly follows its slope.
            var along = (i + .5f) / Stones * 2 - 1;
            var rise = .55f * (1 - along * along);
            var stone = Cube(1.9f, .36f, .52f, Paints.CutStone.Times(.92f + .16f * Noise.Hash(i, 1)), .05f)
                .Turn(along * 26, 0, 0);
            bridge.Add(stone, 0, rise - .1f, along * 2);
            foreach (var side in (float[])[-1, 1])
                bridge.Add(
                    Cube(.3f, .42f, .48f, Paints.CutStone.Times(.85f + .2f * Noise.Hash(i, 2, (int)side)), .05f)
                        .Turn(along * 26, 0, 0),
                    side * .95f,
                    rise + .2f,
                    along * 2
                );
        }
        return bridge;
    }

    private static Geometry BuildPumpkin()
    {
        var pumpkin = new Geometry();
        for (var i = 0; i < 8; i++)
            pumpkin.Add(
                Blob(.17f, .27f, .2f, i % 2 == 0 ? Color.Hex(0xF08A34) : Color.Hex(0xE57A26), .85f, 8, 6)
                    .Move(0, .27f, .21f)
                    .Turn(0, i * 45, 0)
            );
        pumpkin.Add(
            Tube(
                    5,
                    Color.Hex(0x5E8A3C),
                    (new(0, .45f, 0), .07f),
                    (new(.02f, .6f, 0), .045f),
                    (new(.09f, .66f, 0), .035f)
                )
                .Flat()
        );
        foreach (var side in (float[])[-1, 1])
        {
            pumpkin.Add(
                Extrude(.08f, 0, Paints.Ink, new(-.06f, -.03f), new(.06f, -.05f), new(.02f, .07f)).Scale(side, 1, 1),
                side * .14f,
                .33f,
                .375f
            );
            // The turn of side * -32 points the outer ends down, and the middle piece below sits
            // higher, at .175 against .15, so the mouth droops.
            pumpkin.Add(Cube(.09f, .03f, .05f, Paints.Ink, 0).Turn(0, 0, side * -32), side * .08f, .15f, .40f);
        }
        pumpkin.Add(Cube(.05f, .03f, .05f, Paints.Ink, 0), 0, .175f, .41f);
        // A plaster from the last test.
        return pumpkin.Add(Cube(.18f, .05f, .02f, Color.Hex(0xF3D9B8), 0).Turn(-20, 0, 30), .24f, .46f, .31f);
    }

    private static Geometry BuildChoreBoard()
    {
        var board = new Geometry();
        foreach (var side in (float[])[-1, 1])
            board.Add(Plank(.16f, 2.3f, .16f, 4, .03f), side * 1.05f, 1.15f, 0);
        board
            .Add(Boards(2.0f, 1.2f, .08f, 5, 2), 0, 1.35f, 0)
            .Add(Plank(2.5f, .1f, .5f, 3).Turn(20, 0, 0), 0, 2.3f, .12f)
            .Add(Plank(2.5f, .1f, .5f, 6).Turn(-20, 0, 0), 0, 2.3f, -.3f);
        for (var i = 0; i < 7; i++)
        {
            var paper = Cube(
                .34f,
                .42f - i % 2 * .08f,
                .02f,
                i % 3 == 0 ? Color.Hex(0xFBE9B0)
                    : i % 3 == 1 ? Paints.Paper
                    : Color.Hex(0xD9E8F0),
                0
            );
            paper
                .AddFine(Cube(.22f, .025f, .01f, Paints.IronLow, 0), 0, .06f, .012f)
                .AddFine(Cube(.22f, .025f, .01f, Paints.IronLow, 0), 0, 0, .012f);
            paper.AddFine(Ball(.03f, Paints.Wax, 0), 0, .15f, .02f);
            // i / 4 is an integer division: from i = 4 on, sheets drop by .52 and shift by .2, so
            // sheet 4 hangs at x = -.49, y = 1.10. At z = .06 the back of a sheet is .01 in front
            // of the boards.
            board.Add(
                paper.Turn(0, 0, Noise.Hash(i, 2) * 16 - 8),
                (i % 4 - 1.5f) * .46f + i / 4 * .2f,
                1.62f - i / 4 * .52f,
                .06f
            );
        }
        return board;
    }

    private static Geometry BuildBellFrame()
    {
        var frame = new Geometry();
        foreach (var side in (float[])[-1, 1])
        {
            frame.Add(Plank(.2f, 2.5f, .2f, 3, .03f), side * .7f, 1.25f, 0);
            frame.Add(Plank(.14f, 1.1f, .14f, 5).Turn(34, 0, 0), side * .7f, .45f, -.3f);
            frame.Add(Plank(.14f, 1.1f, .14f, 5).Turn(-34, 0, 0), side * .7f, .45f, .3f);
        }
        frame.Add(Plank(1.9f, .2f, .24f, 4, .03f), 0, 2.45f, 0);
        foreach (var side in (float[])[-1, 1])
            frame.Add(Cube(2.1f, .08f, .62f, Color.Hex(0x3F4A78)).Turn(side * 34, 0, 0), 0, 2.74f, side * .24f);
        return frame.Add(Carpentry.Lantern(Color.Hex(0x9FB4FF)), .95f, 2.35f, .1f);
    }

    private static Geometry BuildBell()
    {
        // The profile runs from the rim at y = -.72 up to the crown at -.07, below the pivot at 0.
        // The block on top reaches from -.11 to .03 and so spans the pivot.
        var bell = Lathe(
                12,
                Paints.Gold,
                (.34f, -.72f),
                (.37f, -.66f),
                (.25f, -.4f),
                (.2f, -.16f),
                (.1f, -.08f),
                (0, -.07f)
            )
            .Smooth(40)
            .Gloss(.8f);
        return bell.Add(Ball(.07f, Paints.IronLow), 0, -.74f, 0)
            .Add(Cube(.08f, .14f, .08f, Paints.IronLow, 0), 0, -.04f, 0);
    }

    private static Geometry BuildPortal()
    {
        var portal = Lathe(12, Paints.CutStone.Times(.8f), (1.9f, 0), (1.9f, .12f), (1.75f, .18f)).Scale(1, 1, .62f);
        const int Stones = 13;
        for (var i = 0; i < Stones; i++)
        {
            var tone = StonePaint.Mountain.Middle.Times(.9f + .2f * Noise.Hash(i, 6));
            var stone = Cube(.62f, .42f + i % 2 * .1f, .56f + i % 2 * .1f, tone, .06f);
            stone.AddFine(
                Cube(.14f, .14f, .04f, Color.Hex(0x7FD8FF), 0).Turn(0, 0, 45).Glow(.9f),
                0,
                0,
                .30f + i % 2 * .05f
            );
            // Thirteen stones 24 degrees apart cover -144 to 144 degrees, with stone 6 at the top;
            // the 72 degrees left open lie at the foot. A stone is moved out by 1.42 before the
            // turn and lifted by 1.55 after it, so it circles the centre of the arch.
            portal.Add(stone.Move(0, 1.42f, 0).Turn(0, 0, (i - 6) * 24), 0, 1.55f, 0);
        }
        return portal;
    }

    /// <summary>
    /// In metres. The inner faces of the stones lie 1.21 or less from the centre, so a pane of 1.26
    /// runs into them and its edge is hidden along the arch.
    /// </summary>
    private const float PaneRadius = 1.26f;

    private static Geometry BuildPortalPane()
    {
        const int Sides = 18;

        var pane = new Geometry();
        for (var side = 0; side < Sides; side++)
        {
            var (sine, cosine) = MathF.SinCos(side * MathF.Tau / Sides);
            pane.Points.Add(new(cosine * PaneRadius, sine * PaneRadius, 0));
        }
        int[] corners = [.. Enumerable.Range(0, Sides)];
        // Two faces share the same points in opposite corner order, so the pane has a front on
        // either side.
        pane.AddFace(Color.White, corners);
        pane.AddFace(Color.White, [.. corners.Reverse()]);
        return pane;
    }

    /// <summary>A whirl with three arms.</summary>
    private static Geometry BuildPortalLight()
    {
        var light = new Geometry();
        const int Rings = 6;
        const int Sides = 18;
        // Points come in 7 rings of 18, numbered ring * 18 + side, and the faces below rely on
        // that order. In ring 0 the radius is 0, so its points coincide. Each ring is twisted .22
        // radians beyond the one before, which bends the arms, and the middle lies .10 behind the
        // rim.
        for (var ring = 0; ring <= Rings; ring++)
        {
            for (var side = 0; side < Sides; side++)
            {
                var (sine, cosine) = MathF.SinCos(side * MathF.Tau / Sides + ring * .22f);
                var radius = ring / (float)Rings * 1.28f;
                light.Points.Add(new(cosine * radius, sine * radius, -.10f * (1 - ring / (float)Rings)));
            }
        }
        for (var ring = 0; ring < Rings; ring++)
        {
            for (var side = 0; side < Sides; side++)
            {
                var next = (side + 1) % Sides;
                // The sine repeats after 6 sides, so 18 sides give three arms. Shifted to the
                // range 0 to 1, it brightens the grey by up to .45 in the inmost ring and half
                // that in the outmost. Grey leaves the hue to the tint.
                var arm = MathF.Sin(side * MathF.Tau / 6) * .5f + .5f;
                var color = ColorMath.Grey(.55f + .45f * arm * (1 - ring * .1f));
                var (inner, outer) = (ring * Sides, ring * Sides + Sides);
                light.AddFace(color, inner + side, outer + side, outer + next, inner + next);
                light.AddFace(color, inner + next, outer + next, outer + side, inner + side);
            }
        }
        return light.Tint().Glow(.95f);
    }

    private static Geometry BuildGumMachine()
    {
        var red = Color.Hex(0xE0564A);
        var machine = Lathe(10, red, (.42f, 0), (.42f, .1f), (.26f, .2f), (.3f, .7f), (.42f, .8f), (.42f, .9f))
            .Smooth(25);
        machine.Add(Ball(.46f, Color.Hex(0xBFE4F0), 1).Gloss(1).Glow(.08f), 0, 1.28f, 0);
        machine.Add(Lathe(10, red, (.3f, 1.66f), (.28f, 1.76f), (.08f, 1.84f), (0, 1.92f)).Smooth(30));
        machine.Add(Lathe(8, Paints.IronHigh, (.1f, 0), (.1f, .05f)).Turn(90, 0, 0), 0, .55f, .26f);
        return machine.Add(Cube(.2f, .16f, .1f, Paints.Ink, 0), 0, .3f, .27f);
    }

    /// <summary>The gems lie just outside the glass, which is not really one.</summary>
    private static Geometry BuildGumFilling()
    {
        var gems = new Geometry();
        for (var i = 0; i < 18; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var height = .1f + i * .032f;
            // Keeps the gems on a sphere round the glass centre at .38. Its radius is the root of
            // .2, about .447, against .46 for the glass, so balls of .1 stick out through it. The
            // floor of .02 keeps the root real; with 18 gems it is not reached, but it would be
            // from i = 23 on.
            var radius = MathF.Sqrt(MathF.Max(.02f, .2f - (height - .38f) * (height - .38f)));
            Color[] colors = [Paints.Cyan, Paints.Rose, Paints.Violet];
            gems.Add(Ball(.1f, colors[i % 3], 0).Flat().Glow(.5f), cosine * radius, height, sine * radius);
        }
        return gems;
    }

    private static Geometry BuildBuildingCrate()
    {
        // Scaling comes first, so the straps and the label are added in final metres and not
        // enlarged.
        var crate = MineProps.BuildCrate().Scale(2.4f);
        // The straps differ in thickness by .005, so their tops do not share one plane, and
        // flicker, where they cross.
        crate
            .Add(Cube(1.66f, .09f, .3f, Paints.Wax, 0), 0, 1.645f, 0)
            .Add(Cube(.3f, .095f, 1.66f, Paints.Wax, 0), 0, 1.645f, 0);
        return crate.Add(Cube(.8f, .5f, .03f, Paints.Paper, 0).Turn(0, 0, -6), 0, .85f, .87f);
    }
}
