namespace Torvik.Content.Matches;

/// <summary>
/// Lays ground in slabs, in rings that show where everything leads, or in rows. Tiles are for objects at the scene's
/// origin, so that only those in view are drawn.
/// </summary>
internal static class LaidGround
{
    private const float RingWidth = 1.55f;
    private const float SlabLength = 2.2f;
    private const float TileSize = 20;

    /// <summary>Each slab's near edge lies under the one before, so that no gap is seen between curves.</summary>
    private const float Overlap = .18f;
    private const float Step = .045f;

    /// <summary>How much the slabs' brightness differs.</summary>
    private const float Unevenness = .085f;

    /// <param name="colorAt">The colour of a place; null where nothing is laid.</param>
    /// <param name="within">The least and the greatest x, where slabs are cut straight.</param>
    public static IReadOnlyList<Model> InRings(
        string name,
        Vector2 middle,
        float radius,
        Func<Vector2, Color?> colorAt,
        (float Least, float Most)? within = null
    )
    {
        var slabs = new List<Slab>();
        for (var ring = 0; ring * RingWidth < radius; ring++)
        {
            var (near, far) = (MathF.Max(.1f, ring * RingWidth - Overlap), (ring + 1) * RingWidth);
            // A multiple of eight, so that rings share their main lines.
            var count = 8 * Math.Max(2, (int)MathF.Round(MathF.Tau * far / SlabLength / 8));
            for (var i = 0; i < count; i++)
            {
                var from = (i + ring % 2 * .5f) / count * MathF.Tau;
                var to = from + MathF.Tau / count;
                Add(slabs, colorAt, within, ring, i, At(near, from), At(near, to), At(far, to), At(far, from));
            }
        }
        return MakeTiles(name, slabs);

        Vector2 At(float away, float angle)
        {
            var (sine, cosine) = MathF.SinCos(angle);
            return middle + new Vector2(cosine, sine) * away;
        }
    }

    /// <param name="turn">Degrees between the rows and the x axis.</param>
    /// <inheritdoc cref="InRings"/>
    public static IReadOnlyList<Model> InRows(
        string name,
        Vector2 middle,
        float radius,
        float turn,
        Func<Vector2, Color?> colorAt,
        (float Least, float Most)? within = null
    )
    {
        var (sine, cosine) = MathF.SinCos(turn * MathF.PI / 180);
        var slabs = new List<Slab>();
        var most = (int)(radius / RingWidth);
        for (var row = -most; row < most; row++)
        for (var i = (int)(-radius / SlabLength); i < radius / SlabLength; i++)
        {
            var (left, near) = ((i + (row & 1) * .5f) * SlabLength, row * RingWidth);
            Add(
                slabs,
                colorAt,
                within,
                row,
                i,
                At(left + SlabLength, near - Overlap),
                At(left, near - Overlap),
                At(left, near + RingWidth),
                At(left + SlabLength, near + RingWidth)
            );
        }
        return MakeTiles(name, slabs);

        Vector2 At(float along, float across) =>
            middle + new Vector2(cosine * along - sine * across, sine * along + cosine * across);
    }

    private static void Add(
        List<Slab> slabs,
        Func<Vector2, Color?> colorAt,
        (float Least, float Most)? within,
        int row,
        int column,
        params Vector2[] corners
    )
    {
        if (within is var (least, most))
        {
            if (
                Array.TrueForAll(corners, corner => corner.X <= least)
                || Array.TrueForAll(corners, corner => corner.X >= most)
            )
                return;
            for (var i = 0; i < corners.Length; i++)
                corners[i].X = Math.Clamp(corners[i].X, least, most);
        }
        if (colorAt((corners[0] + corners[2]) / 2) is { } color)
            slabs.Add(new(corners, color.Times(1 + (Noise.Hash(row, column, 7) * 2 - 1) * Unevenness)));
    }

    private static IReadOnlyList<Model> MakeTiles(string name, List<Slab> slabs) =>
        [
            .. slabs
                .GroupBy(static slab =>
                    ((int)MathF.Floor(slab.Corners[0].X / TileSize), (int)MathF.Floor(slab.Corners[0].Y / TileSize))
                )
                .Select(tile => Modeller.Make(() => Build(tile), Shading.None, $"{name} {tile.Key}")),
        ];

    private static Geometry Build(IEnumerable<Slab> slabs)
    {
        var ground = new Geometry();
        foreach (var slab in slabs)
        {
            var first = ground.Points.Count;
            for (var i = 0; i < slab.Corners.Length; i++)
                // Models have their right at -x.
                ground.Points.Add(
                    new Vector3(-slab.Corners[i].X, i < 2 ? -Step : 0, slab.Corners[i].Y) / WorldScale.UnitsPerMetre
                );
            ground.AddFace(slab.Color, first + 3, first + 2, first + 1, first);
        }
        return ground;
    }

    /// <param name="Corners">Clockwise as seen from above; the near edge first.</param>
    private readonly record struct Slab(Vector2[] Corners, Color Color);
}
