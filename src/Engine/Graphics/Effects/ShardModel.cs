/*
 * Turns one of two fixed tables of corners and triangles into a flat-shaded mesh, depending on the
 * detail asked for: 4 triangles at low detail, 8 otherwise.
 */
namespace Engine;

/// <summary>A small stone chip of radius 1 that takes the particle's colour.</summary>
internal static class ShardModel
{
    private static readonly Vector3[] Corners =
    [
        new(1, .1f, .2f),
        new(.1f, 1, -.1f),
        new(-.2f, .1f, .9f),
        new(-.9f, -.1f, -.2f),
        new(.1f, -.8f, .1f),
        new(.2f, 0, -1),
    ];

    /// <summary>
    /// Each three numbers index Corners and make one triangle. Their order sets the sign of the
    /// cross product in Build, so swapping two turns that normal inwards.
    /// </summary>
    private static readonly int[] Faces = [0, 1, 2, 2, 1, 3, 3, 1, 5, 5, 1, 0, 0, 2, 4, 2, 3, 4, 3, 5, 4, 5, 0, 4];

    /// <summary>A plain form, because there may be a hundred chips at once, each a few pixels large.</summary>
    private static readonly Vector3[] FewCorners =
    [
        new(1, -.4f, .2f),
        new(-.6f, -.5f, .9f),
        new(-.5f, -.4f, -.9f),
        new(.1f, 1, -.1f),
    ];

    private static readonly int[] FewFaces = [0, 1, 2, 0, 3, 1, 1, 3, 2, 2, 3, 0];

    public static readonly Model Chip = new(
        "Chip",
        static detail => detail == Detail.Low ? Build(FewCorners, FewFaces) : Build(Corners, Faces)
    );

    private static Mesh Build(Vector3[] corners, int[] faces)
    {
        // One vertex for each index, none shared, so that each triangle keeps its own normal and
        // its edges look sharp.
        var vertices = new Vertex[faces.Length];
        for (var i = 0; i < faces.Length; i += 3)
        {
            var (a, b, c) = (corners[faces[i]], corners[faces[i + 1]], corners[faces[i + 2]]);
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            vertices[i] = Corner(a, normal);
            vertices[i + 1] = Corner(b, normal);
            vertices[i + 2] = Corner(c, normal);
        }
        return new Mesh("Chip", vertices, [.. Enumerable.Range(0, vertices.Length).Select(i => (ushort)i)]);
    }

    private static Vertex Corner(Vector3 position, Vector3 normal)
    {
        // Bakes in light from above: 255 for a normal straight up, 200 sideways, 145 straight
        // down. It stays within a byte because the normal has length 1.
        var shade = (uint)(200 + 55 * normal.Y);
        return new()
        {
            Position = position,
            Direction = normal,
            Color = shade | shade << 8 | shade << 16,
            Surface = 255,
        };
    }
}
