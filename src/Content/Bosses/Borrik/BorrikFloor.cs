using static Kits.Shape;

namespace Torvik.Content.Bosses;

/// <summary>Iron plates over a fire.</summary>
[Content]
public static class BorrikFloor
{
    private static readonly Color Paint = Color.Hex(0xD9B45A);

    /// <summary>
    /// Iron plates over a fire, and the footprints of everybody who stood here before you. 9 metres in radius.
    /// </summary>
    public static Model Grate { get; } = Modeller.Make(BuildGrate, Shading.None);

    private static Geometry BuildGrate()
    {
        const float Width = 2.5f;
        const float Depth = 1.62f;

        var grate = BuildGlow();
        for (var row = -5; row <= 5; row++)
        for (var column = -4; column <= 4; column++)
        {
            var middle = new Vector2((column + (row & 1) * .5f) * Width, row * Depth);
            grate.Add(BuildPlate(middle, new(Width, Depth), row * 9 + column));
        }
        grate.Add(
            Lathe(40, QueuePosts.Iron, (9.0f, .02f), (9.12f, .09f), (9.34f, .02f))
                .Drop((_, normal) => MathF.Abs(normal.Y) > .98f)
        );
        for (var step = 0; step < 11; step++)
            grate.Add(BuildFootprint(step % 2 == 0 ? 1 : -1), step % 2 * .44f - .22f, .065f, 7.9f - step * 1.1f);
        return grate.Add(Cube(2.3f, .01f, .17f, Paint, 0), 0, .07f, -5.0f);
    }

    /// <summary>The fire below: here it burns, there it only smoulders.</summary>
    private static Geometry BuildGlow()
    {
        var glow = Lathe(
            30,
            Color.Hex(0x7A2A1A),
            (9.1f, .02f),
            (7.4f, .02f),
            (5.6f, .02f),
            (3.8f, .02f),
            (2, .02f),
            (0, .021f)
        );
        glow.Drop((_, normal) => normal.Y < .5f);
        return glow.Each(face =>
        {
            var place = glow.Middle(face);
            var heat = Math.Clamp(Noise.At(new(place.X * .34f, 5, place.Z * .34f)) * 1.3f + .35f, 0, 1);
            Array.Fill(face.Colors, Color.Hex(0x5A2420).Mix(Color.Hex(0xFF7A2E), heat));
            face.Glow = .1f + heat * .5f;
        });
    }

    /// <summary>An iron plate with worn edges; whatever lies beyond the rim of the floor is cut off.</summary>
    private static Geometry BuildPlate(Vector2 middle, Vector2 size, int seed)
    {
        const float Gap = .045f;
        const float Rim = 9.0f;
        const int RimSides = 40;

        var half = size / 2 - new Vector2(Gap);
        if (middle.Length() - size.Length() / 2 > Rim)
            return new();
        var plate = Solid.Box(
            new(middle.X - half.X, -.1f, middle.Y - half.Y),
            new(middle.X + half.X, .055f, middle.Y + half.Y)
        );
        for (var i = 0; i < RimSides; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / RimSides);
            plate = plate.Cut(new(sine, 0, cosine), Rim);
        }
        var tone = Color
            .Hex(0x6A606C)
            .Mix(Color.Hex(0x80685E), Noise.Hash(seed, 3))
            .Times(.86f + .2f * Noise.Hash(seed, 5));
        return plate
            .Bevel(.035f, 30, edge => edge.Y > 0)
            .Paint((kind, _, _) => tone.Times(kind == SideKind.Bevel ? 1.22f : 1))
            .Drop((_, normal) => normal.Y < .1f);
    }

    /// <summary>Footprints that show where the player has to stand. Somebody has stood there.</summary>
    private static Geometry BuildFootprint(float side)
    {
        var print = Lathe(9, Paint, (.125f, 0), (.11f, .008f)).Scale(1, 1, 1.7f).Move(0, 0, -.06f);
        return print.Add(Cube(.17f, .008f, .15f, Paint, 0), 0, .004f, .27f).Turn(0, side * -7, 0);
    }
}
