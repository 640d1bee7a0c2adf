using Torvik.Content.Models;
using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>Madam Rime's floor, and where everything on it comes down.</summary>
[Content]
public static class IceRink
{
    private const float Radius = 9.1f;
    internal static readonly Color DeepIce = Color.Hex(0x42627F);
    private static readonly Color ShallowIce = Color.Hex(0x6F93AE);

    /// <summary>The places where it drips and where icicles come down, in metres from the middle of the rink.</summary>
    internal static readonly Vector2[] Drips = [.. PlaceDrips()];

    /// <summary>
    /// The scratches of her practice: middle, radius, and the degrees between which the blade touched the ice.
    /// </summary>
    private static readonly (float X, float Z, float Radius, float From, float To)[] Scratches =
    [
        (-1.5f, 0, 1.5f, 0, 350),
        (1.5f, 0, 1.5f, 190, 540),
        (0, 0, 4.6f, 20, 150),
        (.3f, 0, 4.9f, 190, 290),
        (-2, 3, 4.4f, -70, 30),
        (3, -3, 3.6f, 120, 240),
        (0, 1, 7.4f, 80, 150),
        (0, -1, 7.2f, 230, 320),
    ];

    /// <summary>
    /// The ice, 9 metres in radius, with fifteen frost flowers and what was on the floor when it froze.
    /// </summary>
    public static Model Rink { get; } = Modeller.Make(BuildRink, Shading.None);

    /// <summary>Snow swept to the side, 3 metres along x.</summary>
    public static IReadOnlyList<Model> SnowBanks { get; } =
    [
        .. Enumerable
            .Range(0, 3)
            .Select(seed => Modeller.Make(() => BuildSnowBank(seed), new(.3f, .4f), $"Snow bank {seed}")),
    ];

    private static IEnumerable<Vector2> PlaceDrips()
    {
        for (var i = 0; i < 15; i++)
        {
            var isInner = i < 5;
            var angle = (isInner ? i / 5f : (i - 4.5f) / 10) * MathF.Tau + .3f;
            var (sine, cosine) = MathF.SinCos(angle);
            yield return new Vector2(sine, cosine) * (isInner ? 3 : 6.5f + i % 2 * .6f);
        }
    }

    private static Geometry BuildRink()
    {
        var rink = BuildIce();
        foreach (
            var (x, z, turn) in ((float, float, float)[])[(-4.6f, 1.2f, 30), (2.2f, -4.4f, -70), (5.0f, 2.9f, 130)]
        )
            rink.Add(Sunk(RimeThings.Mitten().Turn(-90, 0, 0)).Turn(0, turn, 0), x, .03f, z);
        for (var i = 0; i < 5; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * 2.4f);
            var memo = Cube(.30f, .1f, .42f, Paints.Paper, 0).Add(Cube(.2f, .11f, .04f, Paints.Ink, 0), 0, 0, -.1f);
            rink.Add(Sunk(memo).Turn(0, i * 53, 0), sine * (2 + i * 1.3f), .033f, cosine * (2 + i * 1.3f));
        }
        foreach (var (x, z, radius, from, to) in Scratches)
            rink.Add(Scratch(new(x, z), radius, from, to));
        foreach (var drip in Drips)
            rink.Add(FrostFlower().Turn(0, drip.X * 40, 0), drip.X, .045f, drip.Y);
        return rink;
    }

    /// <summary>The ice: large facets, dark as deep water, so that everything white stands out.</summary>
    private static Geometry BuildIce()
    {
        const int Half = 6;
        const float Cell = 1.62f;
        const float Row = .866f;
        var ice = new Geometry();
        for (var row = -Half; row <= Half; row++)
        for (var column = -Half; column <= Half; column++)
        {
            var wander = new Vector2(Noise.Hash(row, column, 3), Noise.Hash(row, column, 4)) - new Vector2(.5f);
            var place = (new Vector2(column + (row & 1) * .5f, row * Row) + wander * .55f) * Cell;
            // Points beyond the edge move onto it.
            place *= MathF.Min(1, Radius / MathF.Max(.1f, place.Length()));
            ice.Points.Add(new(place.X, .03f, place.Y));
        }
        const int Side = Half * 2 + 1;
        for (var row = 0; row + 1 < Side; row++)
        for (var column = 0; column + 1 < Side; column++)
        {
            var corner = row * Side + column;
            // Every second row is moved to the right, so the cells are halved the other way there.
            var isMoved = (row - Half & 1) != 0;
            var (near, far) = isMoved ? (corner, corner + Side + 1) : (corner + 1, corner + Side);
            var (one, other) = isMoved ? (corner + 1, corner + Side) : (corner, corner + Side + 1);
            AddFlat(ice, Tone(row, column, 0), near, one, far);
            AddFlat(ice, Tone(row, column, 1), near, other, far);
        }
        return ice.Drop((middle, _) => middle.AsXZ().Length() > Radius * .999f).Gloss(.7f);
    }

    private static Color Tone(int row, int column, int half)
    {
        var depth = Noise.At(new(column * .42f, half * .2f, row * .42f)) * .5f + .5f;
        return DeepIce.Mix(ShallowIce, depth).Times(.95f + .10f * Noise.Hash(row, column, half));
    }

    /// <summary>A face on the floor, whichever way round its points come.</summary>
    private static void AddFlat(Geometry shape, Color color, params int[] points)
    {
        var face = shape.AddFace(color, points);
        if (shape.Normal(face).Y >= 0)
            return;

        shape.Faces.Remove(face);
        Array.Reverse(points);
        shape.AddFace(color, points);
    }

    /// <summary>Lays a thing under a hand's breadth of ice.</summary>
    private static Geometry Sunk(Geometry thing) =>
        thing.Scale(1, .02f, 1).Paint((_, _, color) => color.Mix(DeepIce, .5f));

    private static Geometry Scratch(Vector2 middle, float radius, float from, float to)
    {
        const float Step = 12;
        var scratch = new Geometry();
        var steps = (int)((to - from) / Step);
        for (var i = 0; i <= steps; i++)
        {
            var (sine, cosine) = MathF.SinCos((from + i * Step) * MathF.PI / 180);
            // Thinner towards both ends.
            var half = .022f * MathF.Sin((i + .3f) / (steps + .6f) * MathF.PI);
            scratch.Points.Add(new(middle.X + sine * (radius - half), .042f, middle.Y + cosine * (radius - half)));
            scratch.Points.Add(new(middle.X + sine * (radius + half), .042f, middle.Y + cosine * (radius + half)));
            if (i > 0)
                AddFlat(scratch, Rime.IceHigh, i * 2 - 2, i * 2 - 1, i * 2 + 1, i * 2);
        }
        return scratch;
    }

    private static Geometry FrostFlower()
    {
        var flower = Lathe(6, Rime.IceHigh, (.13f, 0), (.10f, .012f));
        for (var arm = 0; arm < 6; arm++)
        {
            var branch = Cube(.05f, .012f, .62f, Rime.IceHigh, 0).Move(0, 0, .36f);
            foreach (var side in Side.Both)
                branch.AddFine(
                    Cube(.035f, .012f, .26f, Rime.Ice, 0).Turn(0, side.Sign * 52, 0),
                    side.Sign * .10f,
                    0,
                    .46f
                );
            flower.Add(branch.Turn(0, arm * 60, 0));
        }
        return flower;
    }

    private static Geometry BuildSnowBank(int seed)
    {
        var bank = new Geometry();
        for (var i = 0; i < 4; i++)
        {
            var size = .62f + .34f * Noise.Hash(i, seed, 2);
            var heap = Solid.Rock(new(size * 1.05f, size * .58f, size * .8f), 13, seed * 7 + i, .08f).Bevel(.05f, 20);
            var shade = heap.Paint((_, normal, _) => Rime.Ice.Mix(Rime.Snow, .35f + .65f * MathF.Max(0, normal.Y)));
            bank.Add(shade, (i - 1.5f) * .82f, .05f, (Noise.Hash(i, seed, 5) - .5f) * .5f);
        }
        return bank.Drop((middle, _) => middle.Y < -.05f);
    }
}
