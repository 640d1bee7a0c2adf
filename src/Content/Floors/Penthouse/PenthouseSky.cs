namespace Torvik.Content.Floors;

/// <summary>The clouds round the terraces of the Penthouse, and what can be seen through their holes.</summary>
[Content]
public static class PenthouseSky
{
    private const float Margin = 25;

    /// <summary>World units from a terrace down to the clouds at its foot.</summary>
    private const float Depth = 4.2f;
    private const float SeaDepth = 1.6f;
    private const float HoleRadius = 4.7f;

    private static readonly Color Haze = Color.Hex(0xB9A3B8);

    /// <summary>The holes through which the player sees how small the village is.</summary>
    private static readonly Vector2[] Holes =
    [
        new(218, 40),
        new(219, 118),
        new(219, 176),
        new(150, 226),
        new(92, 227),
        new(36, 226),
        new(-21, 150),
        new(-22, 96),
        new(-21, 12),
        new(28, 54),
    ];

    private static readonly IReadOnlyList<Model> Sea = Models.Ground.Lay(
        "Sea of clouds",
        PenthousePlan.Floor.Min - new Vector2(Margin),
        PenthousePlan.Floor.Max + new Vector2(Margin),
        4.4f,
        SeaAt
    );

    /// <summary>
    /// The sun, low in the north, where only eyes near the ground see it. It never sets. In films it stands behind the
    /// Landlady: nearer to their dark edges it would be a grey spot.
    /// </summary>
    private static GameObject Sun() =>
        new("Sun", new(PenthousePlan.Summit.X - 2, 16, PenthousePlan.Summit.Y + 26))
        {
            new Halo
            {
                Color = Color.Hex(0xFFDC8C),
                Brightness = .55f,
                Radius = 6.5f,
            },
            new Halo
            {
                Color = Color.Hex(0xFF9A4A),
                Brightness = .24f,
                Radius = 22,
            },
        };

    public static GameObject Clouds()
    {
        const float Spacing = 6;
        const float FromEdge = 1.4f;

        var clouds = new GameObject("Clouds") { Sun() };
        foreach (var tile in Sea)
            clouds.Add(
                new GameObject("Sea")
                {
                    new MeshRenderer { Model = tile, CastsShadow = false },
                }
            );
        foreach (var hole in Holes)
            clouds.Add(
                new GameObject(
                    "Village",
                    new(hole.X, PenthousePlan.Floor.HeightAt(hole) - Depth - SeaDepth + .5f, hole.Y)
                )
                {
                    new MeshRenderer { Model = Penthouse.VillageBelow, CastsShadow = false },
                }
            );
        var (min, max) = (PenthousePlan.Floor.Min - new Vector2(Margin), PenthousePlan.Floor.Max + new Vector2(Margin));
        for (var z = min.Y; z < max.Y; z += Spacing)
        for (var x = min.X; x < max.X; x += Spacing)
        {
            var (column, row) = ((int)(x * 3), (int)(z * 3));
            var place = new Vector2(x + Noise.Hash(column, row, 1) * 3, z + Noise.Hash(column, row, 2) * 3);
            if (PenthousePlan.Floor.RoomAt(place) < -FromEdge && HoleAt(place) < 0 && Noise.Hash(column, row, 3) < .9f)
                clouds.Add(Cloud(place, column + row));
        }
        return clouds;
    }

    private static GameObject Cloud(Vector2 place, int seed)
    {
        var height = PenthousePlan.Floor.HeightAt(place) - Depth + 1.8f * (Noise.Hash(seed, 4) - .4f);
        var size = 1.15f + .7f * Noise.Hash(seed, 5);
        return new("Cloud", new(place.X, height, place.Y), new(0, Noise.Hash(seed, 6) * 360, 0), new(size))
        {
            new MeshRenderer { Model = Penthouse.Clouds[Math.Abs(seed) % Penthouse.Clouds.Count], CastsShadow = false },
        };
    }

    /// <summary>The sea below the holes between the clouds: more clouds, far below.</summary>
    private static (float Height, Color Color) SeaAt(Vector2 place) =>
        (PenthousePlan.Floor.HeightAt(place) - Depth - SeaDepth, Haze);

    private static float HoleAt(Vector2 place) => HoleRadius - Holes.Min(hole => Vector2.Distance(hole, place));
}
