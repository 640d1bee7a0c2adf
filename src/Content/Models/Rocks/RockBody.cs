using static Kits.Shape;

namespace Torvik.Content.Models;

/// <summary>
/// One of the four rocks that can be mined, cut into parts that fit exactly. The parts are numbered from the foot up.
/// The last one breaks first. Some of them carry ore.
/// </summary>
internal sealed class RockBody
{
    /// <summary>The place where a lump of ore sits on a part, in metres.</summary>
    public readonly record struct Lump(int Part, Vector3 Place, Vector3 Direction);

    private readonly Solid[] _blocks;

    private RockBody(string name, float height, int[] oreParts, params (Solid Block, int Parts)[] blocks)
    {
        Name = name;
        Height = height;
        _blocks = [.. blocks.Select(block => block.Block.Cut(-Vector3.UnitY, 0))];
        Parts = [.. _blocks.SelectMany((block, index) => Split(block, blocks[index].Parts))];
        Array.Sort(Parts, (one, other) => one.Middle.Y.CompareTo(other.Middle.Y));
        Lumps = Array.ConvertAll(oreParts, FindPlace);
        Far = Modeller.Make(PaintFar, Shading.Part, $"{name} far");
    }

    /// <summary>The whole rock as the map shows it, with any ore.</summary>
    public Model Far { get; }

    /// <summary>The four rocks, of 7, 8, 9 and 10 parts.</summary>
    public static RockBody[] All { get; } = DetailScope.Run(Detail.High, MakeAll);

    public string Name { get; }
    public float Height { get; }
    public Solid[] Parts { get; }
    public Lump[] Lumps { get; }

    public Geometry PaintWhole(StonePaint stone)
    {
        var whole = new Geometry();
        foreach (var block in _blocks)
            whole.Add(stone.Paint(block.Bevel(.055f, 20, edge => edge.Y > .12f), Height));
        return whole.Drop((middle, normal) => middle.Y < .02f && normal.Y < -.9f);
    }

    private Geometry PaintFar()
    {
        var outline = Rock(new(.6f, Height * .48f, .56f), new(0, Height * .42f, 0), 6, 3).Cut(-Vector3.UnitY, 0);
        var rock = StonePaint.Rock.Paint(outline, Height).Drop((_, normal) => normal.Y < -.9f);
        return Lumps.Aggregate(rock, (whole, lump) => whole.Add(Spike().Aim(lump.Direction).Move(lump.Place)));
    }

    private static Geometry Spike() => Lathe(4, ColorMath.Grey(.9f), (.38f, 0), (0, .3f)).Tint().Glow(.45f);

    public Geometry PaintPart(int index, StonePaint stone) => stone.Paint(Parts[index].Bevel(.028f, 20), Height);

    /// <summary>A flat band that has been wound round the rock.</summary>
    /// <param name="across">
    /// The way from one edge of the band to the other: level for a band that runs over the top.
    /// </param>
    /// <param name="aside">How far from the rock's middle the band runs.</param>
    public Geometry Strap(float width, Vector3 across, Color color, float aside = 0)
    {
        const float Wider = 1.06f;
        const float Edge = .99f;

        across = Vector3.Normalize(across);
        var block = Highest;
        var middle = block.Middle;
        var place = Vector3.Dot(middle, across) + aside;
        return block
            .Cut(across, place + width / 2)
            .Cut(-across, width / 2 - place)
            .Paint(color)
            .Drop((at, normal) => MathF.Abs(Vector3.Dot(normal, across)) > Edge || normal.Y < -Edge)
            .Move(-middle)
            .Scale(Wider)
            .Move(middle);
    }

    /// <summary>A layer that lies on the upper part of the rock, such as snow.</summary>
    /// <param name="from">How far down it reaches, as a share of the height.</param>
    public Geometry Cap(float from, Solid.Brush color)
    {
        const float Wider = 1.07f;
        const float Thickness = .035f;

        var block = Highest;
        var middle = block.Middle with { Y = 0 };
        // Its rim wavers as the sides of the rock do.
        return block
            .Cut(-Vector3.UnitY, -from * Height)
            .Paint(color)
            .Drop((_, normal) => normal.Y < -.9f)
            .Move(-middle)
            .Scale(Wider, 1, Wider)
            .Move(middle + new Vector3(0, Thickness, 0));
    }

    /// <summary>The middle of the side that looks up most.</summary>
    public Vector3 Crest => Highest.Sides.MaxBy(side => side.Normal.Y * side.Area + side.Middle.Y * .2f).Middle;

    private Solid Highest => _blocks.MaxBy(static block => block.Sides.Max(static side => side.Middle.Y))!;

    private static RockBody[] MakeAll() =>
        [
            new("Boulder", .98f, [2, 4, 6], (Rock(new(.68f, .62f, .64f), new(0, .40f, 0), 15, 3), 7)),
            new(
                "Slabs",
                1.05f,
                [1, 4, 7],
                (Rock(new(.72f, .34f, .64f), new(0, .26f, 0), 12, 9, .10f), 5),
                (Rock(new(.50f, .34f, .46f), new(.07f, .72f, -.05f), 12, 4, .12f), 3)
            ),
            new(
                "Spire",
                1.45f,
                [2, 4, 6, 8],
                (Rock(new(.48f, .90f, .46f), new(-.06f, .58f, 0), 14, 21, .12f), 6),
                (Rock(new(.40f, .50f, .38f), new(.36f, .26f, .16f), 12, 8), 3)
            ),
            new(
                "Ridge",
                1.02f,
                [1, 4, 7, 9],
                (Rock(new(.56f, .60f, .56f), new(-.22f, .38f, -.06f), 15, 31, .14f), 6),
                (Rock(new(.44f, .44f, .50f), new(.36f, .24f, .10f), 13, 12, .12f), 4)
            ),
        ];

    private static Solid Rock(Vector3 radii, Vector3 at, int planes, int seed, float rough = .16f) =>
        Solid.Rock(radii, planes, seed, rough).Move(at);

    private static Solid[] Split(Solid block, int count)
    {
        var seeds = new Vector3[count];
        for (var i = 0; i < count; i++)
        {
            var place = new Vector3(Noise.Hash(i, count, 1), Noise.Hash(i, count, 2), Noise.Hash(i, count, 3));
            seeds[i] = block.Middle + (place - new Vector3(.5f)) * .5f;
        }
        // Seeds that move to the middle of their cells share the block out evenly.
        for (var turn = 0; turn < 6; turn++)
        {
            var cells = block.Split(seeds);
            for (var i = 0; i < count; i++)
                seeds[i] = cells[i].Middle;
        }
        return block.Split(seeds);
    }

    /// <summary>The middle of the part's largest open side that can be seen from above.</summary>
    private Lump FindPlace(int part)
    {
        var best = Parts[part].Sides[0];
        var bestValue = float.MinValue;
        foreach (var side in Parts[part].Sides)
        {
            if (side.Kind == SideKind.Break || side.Normal.Y < -.2f)
                continue;
            var isHidden = _blocks.Count(block => block.Contains(side.Middle + side.Normal * .05f)) > 0;
            var value = side.Area * (.75f + .5f * side.Normal.Y) - (isHidden ? 9 : 0);
            if (value <= bestValue)
                continue;
            bestValue = value;
            best = side;
        }
        return new(part, best.Middle, Vector3.Normalize(best.Normal + new Vector3(0, .25f, 0)));
    }
}
