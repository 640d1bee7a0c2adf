/*
 * Builds small meshes for collider tests. Ground lays out a grid of shared vertices, optionally
 * raised by a height function, and Box makes a closed box from eight corners.
 */
namespace Engine.Tests;

internal static class Meshes
{
    /// <summary>A flat square of small squares of two triangles each.</summary>
    public static Mesh Ground(float size, int cells, Func<float, float, float>? height = null)
    {
        // Indices are ushort, so cells may be at most 255 (256 * 256 vertices). It must be at
        // least 1, as 0 / 0f gives NaN positions.
        var vertices = new Vertex[(cells + 1) * (cells + 1)];
        var indices = new List<ushort>();
        for (int z = 0; z <= cells; z++)
        for (int x = 0; x <= cells; x++)
        {
            float atX = (x / (float)cells - 0.5f) * size;
            float atZ = (z / (float)cells - 0.5f) * size;
            vertices[z * (cells + 1) + x] = new Vertex
            {
                Position = new(atX, height?.Invoke(atX, atZ) ?? 0, atZ),
                Normal = 127 << 8,
            };
            // The last row and column only close the squares before them; no square starts there.
            if (x == cells || z == cells)
                continue;
            int corner = z * (cells + 1) + x;
            // Two triangles share the diagonal: with cells = 2, corner 0 gives 0, 1, 3 and 1, 4,
            // 3.
            int[] square = [corner, corner + 1, corner + cells + 1, corner + 1, corner + cells + 2, corner + cells + 1];
            indices.AddRange(square.Select(index => (ushort)index));
        }
        return new Mesh("Ground", vertices, [.. indices]);
    }

    public static Mesh Box(Vector3 size, Vector3 centre = default)
    {
        var vertices = new Vertex[8];
        for (int i = 0; i < 8; i++)
        {
            // The bits of i pick the corner, x first: 6 is binary 110 and gives (0, 1, 1) - 0.5 =
            // (-0.5, 0.5, 0.5).
            var corner = new Vector3(i & 1, i >> 1 & 1, i >> 2) - new Vector3(0.5f);
            vertices[i].Position = centre + corner * size;
        }
        ushort[] indices =
        [
            .. new ushort[] { 0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6 },
            .. new ushort[] { 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7 },
            .. new ushort[] { 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5 },
        ];
        return new Mesh("Box", vertices, indices);
    }
}
