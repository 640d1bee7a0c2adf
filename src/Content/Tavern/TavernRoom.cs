/*
 * Models the tavern's room and furniture from boxes, planks, balls and turned profiles. The public
 * models are made from the private Build methods, and EmptyPurse places them and reads Width and
 * Depth to size everything round the room. The floor's surface lies at y 0 and the furniture is
 * built upwards from there, so a piece stands on the floor without an offset. In the model's own
 * coordinates the back wall is at -Depth / 2, and the side at +Depth / 2 is open.
 */
using Torvik.Content.Models;
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Tavern;

/// <summary>The inside of "The Empty Purse", in metres. The wall in front of the camera is left out.</summary>
[Content]
public static class TavernRoom
{
    /// <summary>
    /// The camera, triggers and door places in EmptyPurse follow from these two sizes. The shelves
    /// and the furniture have fixed measures and do not follow.
    /// </summary>
    public const float Width = 9.6f;
    public const float Depth = 7;
    private const float WallHeight = 2.9f;

    /// <summary>
    /// Static members are set in the order of the text, so the colours stand above the models whose
    /// builders read them.
    /// </summary>
    private static readonly Color Plaster = Color.Hex(0xE2C9A4);
    private static readonly Color Bottle = Color.Hex(0x4F9E62);

    public static Model Walls { get; } = Modeller.Make(BuildWalls, Shading.Building, "Tavern walls");
    public static Model Floor { get; } = Modeller.Make(BuildFloor, name: "Tavern floor");
    public static Model Counter { get; } = Modeller.Make(BuildCounter, name: "Tavern counter");
    public static Model Table { get; } = Modeller.Make(BuildTable, name: "Tavern table");
    public static Model Hearth { get; } = Modeller.Make(BuildHearth, name: "Tavern hearth");

    private static Geometry BuildFloor()
    {
        var floor = new Geometry();
        const int Planks = 14;
        // Each plank takes 7 / 14 = .5 m of the depth and is cut .015 m short to leave a gap; the
        // middles run from -3.25 to 3.25. A plank is .06 thick and centred at y -.03, which puts
        // its top at 0.
        for (var i = 0; i < Planks; i++)
        {
            var tone = .86f + .24f * Noise.Hash(i, 3);
            floor.Add(
                Cube(Width, .06f, Depth / Planks - .015f, Color.Hex(0x9A6B42).Times(tone), 0),
                0,
                -.03f,
                (i + .5f) * Depth / Planks - Depth / 2
            );
        }
        // A rug that has seen worse.
        floor.Add(Lathe(16, Color.Hex(0x8C3F52), (1.35f, 0), (1.35f, .012f)), -.6f, 0, .4f);
        // The lighter disc is smaller and .006 m higher than the red one, so it covers the middle
        // and leaves a red border .25 m wide.
        return floor.Add(Lathe(16, Color.Hex(0xE0B87A), (1.1f, 0), (1.1f, .018f)), -.6f, 0, .4f);
    }

    private static Geometry BuildWalls()
    {
        // The extra .4 covers the ends of the side walls, each .2 thick. Cubes are centred on
        // their origin, so this one is lifted by half its height and set back by half its
        // thickness, which leaves the inner face at -Depth / 2.
        var walls = Cube(Width + .4f, WallHeight, .2f, Plaster, 0).Move(0, WallHeight / 2, -Depth / 2 - .1f);
        foreach (var side in (float[])[-1, 1])
        {
            walls.Add(Cube(.2f, WallHeight, Depth, Plaster.Times(.9f), 0), side * (Width / 2 + .1f), WallHeight / 2, 0);
            // Four posts at z -3.35, -1.12, 1.12 and 3.35. The 3f matters: whole-number division
            // would put the first three in one place.
            for (var i = 0; i < 4; i++)
                walls.Add(
                    Plank(.24f, WallHeight, .2f, i + 2, .03f),
                    side * (Width / 2 - .02f),
                    WallHeight / 2,
                    (i / 3f - .5f) * (Depth - .3f)
                );
            // The sign of side turns the two windows opposite ways, to suit walls that face each
            // other.
            walls.Add(HouseBuilder.BuildWindow().Turn(0, side * -90, 0), side * (Width / 2 - .06f), 1.2f, 1);
        }
        // Six posts in the same manner, 1.86 m apart from x -4.65 to 4.65.
        for (var i = 0; i < 6; i++)
            walls.Add(
                Plank(.22f, WallHeight, .2f, i, .03f),
                (i / 5f - .5f) * (Width - .3f),
                WallHeight / 2,
                -Depth / 2 + .02f
            );
        walls.Add(Plank(Width, .24f, .26f, 4, .03f), 0, WallHeight, -Depth / 2);
        walls.Add(Cube(Width, .7f, .05f, Color.Hex(0x7A4A34), 0), 0, .35f, -Depth / 2 + .03f);
        // The bottles from which Bram pours, and those that he shows.
        for (var shelf = 0; shelf < 2; shelf++)
        {
            // The shelves lie at 1.3 and 1.92 m. Half the plank's .08 on top gives 1.34, where the
            // lower bottles stand, and the same .62 lifts the upper ones.
            walls.Add(Plank(3.3f, .08f, .3f, 5 + shelf), 1.6f, 1.3f + shelf * .62f, -Depth / 2 + .22f);
            for (var i = 0; i < 9; i++)
            {
                var color =
                    i % 3 == 0 ? Bottle
                    : i % 3 == 1 ? Color.Hex(0xC8763C)
                    : Color.Hex(0x7FA8C8);
                // Pairs are radius and height. A bottle is .36 m tall, so the lower row ends at
                // 1.7, below the upper shelf, whose underside is at 1.88.
                walls.Add(
                    Lathe(6, color, (.07f, 0), (.07f, .2f), (.025f, .27f), (.03f, .36f)).Gloss(.8f),
                    .2f + i * .35f,
                    1.34f + shelf * .62f,
                    -Depth / 2 + .22f
                );
            }
        }
        return walls;
    }

    private static Geometry BuildCounter()
    {
        var counter = Boards(3.6f, .95f, .5f, 9, 4).Move(0, .48f, 0);
        // Centred at 1 m and .1 thick, so the top is at 1.05, where the mugs are put.
        counter.Add(Plank(3.9f, .1f, .74f, 3, .03f), 0, 1, 0);
        for (var i = 0; i < 3; i++)
            counter.Add(BuildMug(), -1.2f + i * .5f, 1.05f, .1f - i % 2 * .16f);
        // The barrel is laid on its side; the gold bar added below is its spout, at the same x.
        var tap = MineProps.BuildBarrel().Scale(.55f).Turn(90, 0, 0);
        return counter
            .Add(tap, 1.2f, 1.4f, 0)
            .Add(Bar(new(1.2f, 1.28f, .3f), new(1.2f, 1.28f, .46f), .03f, Paints.Gold));
    }

    private static Geometry BuildMug()
    {
        // The bottom is at y 0, so callers pass the height of the surface it stands on. The white
        // part begins at .15, just below the rim at .16, so no gap shows.
        var mug = Lathe(8, Paints.WoodHigh, (.075f, 0), (.08f, .16f))
            .Add(Lathe(8, Color.White, (.085f, .15f), (.05f, .2f)));
        return mug.Add(Cube(.05f, .1f, .02f, Paints.Iron, 0), .1f, .08f, 0);
    }

    private static Geometry BuildTable()
    {
        // The leg ends at .66, where the top begins; the top ends at .74, the height used for mugs
        // and candle.
        var table = Lathe(10, Paints.Wood, (.62f, .66f), (.64f, .7f), (.62f, .74f))
            .Add(Lathe(7, Paints.WoodLow, (.26f, 0), (.08f, .12f), (.09f, .66f)));
        table.Add(BuildMug(), .2f, .74f, .16f).Add(BuildMug(), -.24f, .74f, -.08f);
        table.Add(
            Lathe(6, Color.Hex(0xF6ECD2), (.03f, 0), (.03f, .1f))
                .Add(Ball(.025f, .04f, .025f, Paints.Flame, 0).Glow(1), 0, .14f, 0),
            0,
            .74f,
            .04f
        );
        for (var i = 0; i < 3; i++)
        {
            var stool = Lathe(8, Paints.WoodHigh, (.2f, .38f), (.21f, .44f))
                .Add(Lathe(5, Paints.WoodLow, (.13f, 0), (.09f, .38f)));
            // Move comes before Turn, so the turn swings the stool round the table to 60, 180 or
            // 300 degrees. The other way round, all three would stand in one place.
            table.Add(stool.Move(0, 0, .95f).Turn(0, i * 120 + 60, 0));
        }
        return table;
    }

    private static Geometry BuildHearth()
    {
        var stone = Paints.CutStone.Times(.8f);
        var hearth = Cube(1.7f, .2f, .9f, stone, .05f).Move(0, .1f, 0);
        foreach (var side in (float[])[-1, 1])
            hearth.Add(Cube(.34f, 1.2f, .7f, stone.Times(1.05f), .05f), side * .68f, .8f, -.1f);
        hearth.Add(Cube(1.8f, .24f, .8f, Paints.WoodLow, .04f), 0, 1.5f, -.08f);
        // Reaches from 1.5 to 2.9 m, so it starts within the wooden beam and ends level with the
        // walls. A change to WallHeight needs one here.
        hearth.Add(Cube(1.2f, 1.4f, .5f, stone, .05f), 0, 2.2f, -.2f);
        hearth.Add(Cube(1.05f, 1.1f, .1f, Paints.Ink, 0), 0, .75f, -.36f);
        // Four flames from x -.3 to .3, by turns .26 and .19 in size and of two colours, so that
        // the fire looks uneven.
        for (var i = 0; i < 4; i++)
            hearth.Add(
                Ball(.14f, .26f - i % 2 * .07f, .1f, i % 2 == 0 ? Paints.Flame : Color.Hex(0xFFD45A), 0).Glow(1),
                -.3f + i * .2f,
                .42f,
                -.05f
            );
        return hearth.Add(Bar(new(-.4f, .26f, .1f), new(.4f, .3f, .05f), .08f, Paints.WoodLow));
    }
}
