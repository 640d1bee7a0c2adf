/*
 * The ball starts as the 12 points and 20 triangles of an icosahedron, and each division replaces
 * every triangle with four. New points are pushed out to radius 1 and appended to the ball's own
 * point list, so earlier indices stay valid. Faces are added only after the last division, from
 * the final index list.
 */
namespace Kits;

/// <summary>Divides an icosahedron into a ball of radius 1.</summary>
internal static class BallMaker
{
    /// <summary>
    /// Three indices make a triangle, counter-clockwise from outside. They rely on the order in
    /// which Make adds its points: 0 to 3 have z = 0, 4 to 7 have x = 0, 8 to 11 have y = 0.
    /// </summary>
    private static readonly int[] Corners =
    [
        0,
        11,
        5,
        0,
        5,
        1,
        0,
        1,
        7,
        0,
        7,
        10,
        0,
        10,
        11,
        1,
        5,
        9,
        5,
        11,
        4,
        11,
        10,
        2,
        10,
        7,
        6,
        7,
        1,
        8,
        3,
        9,
        4,
        3,
        4,
        2,
        3,
        2,
        6,
        3,
        6,
        8,
        3,
        8,
        9,
        4,
        9,
        5,
        2,
        4,
        11,
        6,
        2,
        10,
        8,
        6,
        7,
        9,
        8,
        1,
    ];

    public static Geometry Make(int divisions)
    {
        var ball = new Geometry();
        var golden = (1 + MathF.Sqrt(5)) / 2;
        foreach (var (one, other) in ((float, float)[])[(-1, golden), (1, golden), (-1, -golden), (1, -golden)])
            ball.Points.Add(Vector3.Normalize(new(one, other, 0)));
        foreach (var (one, other) in ((float, float)[])[(-1, golden), (1, golden), (-1, -golden), (1, -golden)])
            ball.Points.Add(Vector3.Normalize(new(0, one, other)));
        foreach (var (one, other) in ((float, float)[])[(-1, golden), (1, golden), (-1, -golden), (1, -golden)])
            ball.Points.Add(Vector3.Normalize(new(other, 0, one)));

        var triangles = Corners;
        // The triangles number 20 * 4^divisions: 2 divisions give 320. With 0 the icosahedron
        // stays as it is.
        for (var i = 0; i < divisions; i++)
            triangles = Divide(ball.Points, triangles);
        for (var i = 0; i < triangles.Length; i += 3)
            ball.AddFace(Color.White, triangles[i], triangles[i + 1], triangles[i + 2]);
        return ball;
    }

    private static int[] Divide(List<Vector3> points, int[] triangles)
    {
        var middles = new Dictionary<(int, int), int>();
        var finer = new List<int>(triangles.Length * 4);
        for (var i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            var (ab, bc, ca) = (Middle(a, b), Middle(b, c), Middle(c, a));
            // Three triangles at the corners and one in the centre, all wound like the one they
            // replace.
            finer.AddRange([a, ab, ca, b, bc, ab, c, ca, bc, ab, bc, ca]);
        }
        return [.. finer];

        int Middle(int from, int to)
        {
            // Neighbouring triangles run along their common edge in opposite directions. Sorting
            // the ends gives both the same key, so they share one middle point and the ball stays
            // closed.
            var edge = from < to ? (from, to) : (to, from);
            if (middles.TryGetValue(edge, out var middle))
                return middle;
            points.Add(Vector3.Normalize(points[from] + points[to]));
            return middles[edge] = points.Count - 1;
        }
    }
}
