/*
 * Puts together a timbered house from a roof colour, a seed and a few sizes. Build stacks
 * foundation, walls, frame, gable and roof, then hangs door, windows and chimney on them. The
 * parts are public, so a building can also take single ones. Foundation, frame, gable and roof
 * come back at their final height above the ground, while door, window and chimney are built round
 * their own origin and the caller has to place them. The seed feeds the noise behind the tints and
 * the tilt of the shingles, so equal settings give an equal house.
 */
using static Kits.Shape;
using static Torvik.Content.Models.Carpentry;

namespace Torvik.Content.Models;

/// <summary>A timbered house whose door looks to +z. Buildings with a trade add to it.</summary>
internal sealed class HouseBuilder(Color roof, int seed)
{
    /// <summary>
    /// The top of the foundation. BuildFoundation writes the same .4 as a plain number, so change
    /// both or the walls will float or sink.
    /// </summary>
    private const float Foot = .4f;
    private static readonly Color Stone = Color.Hex(0xA8A0AA);

    public float Width { get; init; } = 3;
    public float Depth { get; init; } = 2.6f;

    /// <summary>The height of the walls.</summary>
    public float Height { get; init; } = 1.9f;
    public float RoofHeight { get; init; } = 1.75f;
    public Color Plaster { get; init; } = Paints.Plaster;
    public Color Door { get; init; } = Color.Hex(0x8E4F36);

    /// <summary>True for a house that is open to the front.</summary>
    public bool IsOpen { get; init; }
    /// <summary>
    /// Where walls end and roof begins: .4 + 1.9 = 2.3 with the default height.
    /// </summary>
    public float Eaves => Foot + Height;

    public Geometry Build()
    {
        var house = BuildFoundation().Add(Cube(Width, Height, Depth, Plaster, .04f), 0, Foot + Height / 2, 0);
        house.Add(BuildFrame()).Add(BuildGable()).Add(BuildRoof());
        // These places do not follow Width. The window frame reaches x .75 + .33 = 1.08, so half
        // the width has to be at least that; the hen villa has 1.1.
        house.Add(BuildDoor(Door), -.55f, Foot, Depth / 2).Add(BuildWindow(), .75f, 1.55f, Depth / 2 + .02f);
        // A window looks to +z, so a quarter turn either way makes it face out of the side walls.
        house.Add(BuildWindow().Turn(0, 90, 0), Width / 2 + .02f, 1.55f, 0);
        house.Add(BuildWindow().Turn(0, -90, 0), -Width / 2 - .02f, 1.55f, 0);
        return house.Add(BuildChimney(), Width * .28f, Eaves, -.5f);
    }

    public Geometry BuildFoundation()
    {
        var foundation = Cube(Width + .2f, .4f, Depth + .2f, Stone.Times(.95f), .06f).Move(0, .2f, 0);
        for (var side = 0; side < 4; side++)
        {
            var isFront = side % 2 == 0;
            var length = isFront ? Width : Depth;
            var outside = (isFront ? Depth : Width) / 2 + .1f;
            // Whole stones only, stretched to fill the side: 3 / .62 gives 4 stones, .75 apart. A
            // side shorter than .62 gets none, and the loop then skips the division by count.
            var count = (int)(length / .62f);
            for (var i = 0; i < count; i++)
            {
                var tone = Stone.Times(1 + (Noise.Hash(i, side, seed) - .5f) * .16f);
                var stone = Cube(length / count * .92f, .32f + .1f * Noise.Hash(i, side), .2f, tone, .05f);
                stone.Move(((i + .5f) / count - .5f) * length, .2f, outside);
                // Faces towards the wall and the ground are hidden. Drop them before the turn,
                // while the stone still looks to +z; afterwards the test would hit visible faces
                // on other sides.
                stone.Drop((_, normal) => normal.Z < -.3f || normal.Y < -.3f);
                foundation.AddFine(stone.Turn(0, side * 90, 0));
            }
        }
        return foundation;
    }

    public Geometry BuildFrame()
    {
        var frame = new Geometry();
        foreach (var x in (float[])[-1, 1])
        {
            frame.Add(Plank(.16f, .2f, Depth + .3f, 4, .03f), x * (Width / 2 + .05f), Eaves, 0);
            frame.Add(Plank(.1f, .14f, Depth, 4), x * (Width / 2 + .03f), 1.28f, 0);
            foreach (var z in (float[])[-1, 1])
                frame.Add(Plank(.24f, Height + .05f, .24f, 7, .03f), x * Width / 2, Foot + Height / 2, z * Depth / 2);
        }
        foreach (var z in (float[])[-1, 1])
        {
            frame.Add(Plank(Width + .3f, .2f, .16f, 4, .03f), 0, Eaves, z * (Depth / 2 + .05f));
            // An open house has no middle rail in front; the one at the back stays.
            if (z < 0 || !IsOpen)
                frame.Add(Plank(Width, .14f, .1f, 5), 0, 1.28f, z * (Depth / 2 + .03f));
        }
        return frame;
    }

    public Geometry BuildGable()
    {
        // The triangle peaks .1 below RoofHeight and so stays under the shingles. It is drawn from
        // y 0 and lifted to the eaves at the end.
        var outline = new Vector2[] { new(-Width / 2, 0), new(Width / 2, 0), new(0, RoofHeight - .1f) };
        var gable = Extrude(Depth - .1f, .02f, Plaster, outline);
        foreach (var z in (float[])[-1, 1])
            gable.Add(Plank(.16f, RoofHeight - .2f, .1f, 3), 0, RoofHeight / 2 - .15f, z * Depth / 2);
        return gable.Move(0, Eaves, 0);
    }

    /// <summary>Courses of thick shingles, each lifted at its lower edge so that it overlaps the next.</summary>
    public Geometry BuildRoof()
    {
        const float Overhang = .45f;
        var reach = Width / 2 + Overhang;
        var top = RoofHeight + .22f;
        // Runs from the ridge to the lower edge at the pitch of the gable, carried on over the
        // overhang. With default sizes it is (1.95, -2.275): about 3.0 long at -49 degrees.
        var slope = new Vector2(reach, -reach * RoofHeight / (Width / 2));
        var length = slope.Length();
        var angle = MathF.Atan2(slope.Y, slope.X) * 180 / MathF.PI;
        var shingleSize = DetailScope.IsLow ? 1.4f : 1;
        // Low detail uses shingles 1.4 times as large: with default sizes 4 rows of 4 on each
        // slope instead of 6 of 6. The floor of 4 keeps small roofs from turning into a few slabs.
        var rows = Math.Max(4, (int)(length / (.48f * shingleSize)));
        var columns = Math.Max(4, (int)((Depth + 2 * Overhang) / (.58f * shingleSize)));
        var width = (Depth + 2 * Overhang) / columns;
        var half = new Geometry();
        for (var row = 0; row < rows; row++)
        {
            var part = (row + .5f) / rows;
            var place = new Vector2(0, top) + slope * part;
            for (var column = 0; column < columns; column++)
            {
                var chance = Noise.Hash(row, column, seed);
                var color = roof.Times(.84f + .22f * chance + .10f * (1 - part));
                var shingle = Cube(length / rows * 1.32f, .12f, width - .02f, color, .035f);
                // The underside goes first, while down is still -y. The 5 degrees make each
                // shingle flatter than the slope, which lifts its lower edge over the next.
                shingle.Drop((_, normal) => normal.Y < -.3f).Turn(0, (chance - .5f) * 4, 0).Turn(0, 0, angle + 5);
                half.Add(shingle, place.X, place.Y + .05f, (column + .5f) * width - Depth / 2 - Overhang);
            }
        }
        foreach (var z in (float[])[-1, 1])
        {
            var edge = Cube(length + .05f, .20f, .14f, Paints.WoodLow, .03f).Turn(0, 0, angle);
            half.Add(edge, slope.X / 2, top - .12f + slope.Y / 2, z * (Depth / 2 + Overhang - .02f));
        }
        var ridge = Cube(.36f, .2f, Depth + 2 * Overhang + .12f, roof.Times(.72f), .05f).Move(0, top + .14f, 0);
        // One slope was built, at +x, and is mirrored to give the other. The ridge straddles the
        // middle, so it is added afterwards; otherwise it would be doubled.
        return half.Mirror().Add(ridge).Move(0, Eaves, 0);
    }

    /// <summary>A door whose sill is at the origin.</summary>
    public static Geometry BuildDoor(Color color)
    {
        // The boards, the knob and the step are set round the sill at y 0. The step's top lies .05
        // below it.
        var door = Plank(.86f, 1.35f, .1f, 3, .03f).Move(0, .62f, .06f);
        for (var i = 0; i < 3; i++)
            door.Add(Cube(.22f, 1.22f, .06f, color.Times(1 + i * .07f), .02f), (i - 1) * .235f, .6f, .12f);
        door.AddFine(Ball(.05f, Paints.Gold, 0), .3f, .6f, .18f);
        return door.Add(Cube(1.1f, .18f, .5f, Color.Hex(0xB9B0B4), .04f), 0, -.14f, .36f);
    }

    public static Geometry BuildWindow()
    {
        var window = Cube(.66f, .66f, .1f, Paints.WoodHigh);
        // Glass, bars and sill each stand further forward than the frame, so no two front faces
        // share a plane.
        window.Add(Cube(.5f, .5f, .06f, Paints.WindowLight, 0).Glow(.55f), 0, 0, .04f);
        window.Add(Cube(.05f, .5f, .05f, Paints.WoodHigh, 0), 0, 0, .07f);
        window.Add(Cube(.5f, .05f, .05f, Paints.WoodHigh, 0), 0, 0, .07f);
        window.Add(Cube(.76f, .12f, .22f, Paints.Wood, .02f), 0, -.38f, .08f);
        for (var i = 0; i < 4; i++)
        {
            var flower = Ball(.085f, i % 2 == 0 ? Color.Hex(0xFF9EB5) : Color.Hex(0xFF6B6B), 0).Flat();
            window.AddFine(flower, -.25f + i * .17f, -.28f, .12f);
        }
        return window;
    }

    public static Geometry BuildChimney()
    {
        // The shaft starts .5 above its origin. Build sets that at the eaves, so the open foot is
        // hidden under the roof.
        var chimney = Cube(.5f, 1.5f, .5f, Stone, .04f).Move(0, 1.25f, 0);
        return chimney.Add(Cube(.64f, .18f, .64f, Stone.Times(1.15f), .04f), 0, 2.0f, 0);
    }
}
