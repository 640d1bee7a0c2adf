/*
 * Baking takes three steps: a normal for each face and a list of the faces at each point, then a
 * finished vertex for each corner of each face, then a merge of equal vertices into one indexed
 * mesh. The second step reads the normals of neighbouring faces, so the first must be complete
 * before it starts. Bake does not call Split; a caller with a large shape splits it first and
 * bakes each piece, and Weld throws if a shape still comes out too big.
 */
namespace Kits;

/// <summary>
/// Turns a shape into triangles for the graphics card: smoothed normals, shaded creases, metres into world units.
/// </summary>
public static class Baker
{
    /// <summary>
    /// Indices are stored as ushort, so a full mesh uses 0 to 65534.
    /// </summary>
    public const int MaxVertices = ushort.MaxValue;

    /// <exception cref="InvalidOperationException">The shape has too many corners for one mesh: see <see cref="Split"/>.</exception>
    public static Mesh Bake(string name, Geometry shape, Shading shading)
    {
        var normals = shape.Faces.ConvertAll(shape.Normal);
        var neighbours = FacesAtPoints(shape);
        var shade = shading.Strength > 0 ? new CreaseShade(shape, shading) : null;
        var corners = new Vertex[shape.Faces.Count][];
        // Each index fills only its own slot, so the faces may be done in any order. Weld walks
        // the slots in face order, which keeps the result the same.
        SharedLoop.Run(0, corners.Length, index => corners[index] = Corners(shape, index, normals, neighbours, shade));
        return Weld(name, shape, normals, corners);
    }

    /// <summary>Halves a shape until each piece fits into one mesh.</summary>
    public static IEnumerable<Geometry> Split(Geometry shape)
    {
        // This counts corners before welding, which can only lower the number, so a piece that
        // passes here also passes the check in Weld.
        if (shape.Faces.Sum(face => face.Points.Length) <= MaxVertices)
            return [shape];

        var (min, max) = shape.Bounds();
        var size = max - min;
        var axis = size.X > size.Z ? 0 : 2;
        var middles = shape.Faces.ConvertAll(face => shape.Middle(face)[axis]);
        var sorted = middles.Order().ToArray();
        // The border is the upper median: middles 1, 2, 3, 4 give 3, so 1 and 2 go to the near
        // half, 3 and 4 to the far one. Were it equal to the least middle, the near half would be
        // empty, the far half as large as before, and the recursion endless.
        var border = sorted[sorted.Length / 2];
        if (border == sorted[0])
            throw new InvalidOperationException("The shape's faces lie on one another: it cannot be split.");
        return Split(Half(false)).Concat(Split(Half(true)));

        Geometry Half(bool isFar)
        {
            var half = new Geometry();
            // Each half keeps the whole point list, so the indices in its faces stay valid. The
            // faces themselves are shared with the given shape, not copied.
            half.Points.AddRange(shape.Points);
            half.Faces.AddRange(shape.Faces.Where((_, index) => middles[index] >= border == isFar));
            return half;
        }
    }

    /// <summary>
    /// A point that no face uses keeps a null entry. Corners looks up only points taken from faces,
    /// so it never meets one.
    /// </summary>
    private static List<int>[] FacesAtPoints(Geometry shape)
    {
        var faces = new List<int>[shape.Points.Count];
        for (var index = 0; index < shape.Faces.Count; index++)
        {
            foreach (var point in shape.Faces[index].Points)
                (faces[point] ??= []).Add(index);
        }
        return faces;
    }

    private static Vertex[] Corners(
        Geometry shape,
        int index,
        List<Vector3> normals,
        List<int>[] neighbours,
        CreaseShade? shade
    )
    {
        var face = shape.Faces[index];
        var middle = shape.Middle(face);
        var corners = new Vertex[face.Points.Length];
        for (var i = 0; i < corners.Length; i++)
        {
            var place = shape.Points[face.Points[i]];
            // Faces that glow by half or more stay unshaded, as does the whole shape when there is
            // no shade.
            var light = face.Glow >= .5f ? 1 : shade?.Light(place, middle, normals[index]) ?? 1;
            // Creases turn cooler as they darken.
            var color = face.Colors[i].Times(new Vector3(light, MathF.Pow(light, 1.08f), MathF.Pow(light, .92f)));
            var weight = face.Weights?[i] ?? 1;
            // Joints holds the first joint in bits 0 to 7, the second in 8 to 15 and the first
            // one's weight in 16 to 23, rounded: .25 becomes 64.
            corners[i] = new()
            {
                Position = place * WorldScale.UnitsPerMetre,
                Direction = SmoothNormal(face, index, neighbours[face.Points[i]], normals),
                Color = color.WithAlpha(face.Glow).ToRgba32(),
                Surface = new Color(face.Tint, face.Gloss, face.Sway, 0).ToRgba32(),
                Joints = (uint)(face.FirstJoint | face.SecondJoint << 8 | (byte)(weight * 255 + .5f) << 16),
            };
        }
        return corners;
    }

    private static Vector3 SmoothNormal(Face face, int index, List<int> neighbours, List<Vector3> normals)
    {
        if (face.SmoothCosine > 1)
            return normals[index];
        var sum = Vector3.Zero;
        foreach (var neighbour in neighbours)
        {
            // The threshold is that of the face being baked, so two neighbours with different
            // thresholds can get different normals at the same point.
            if (Vector3.Dot(normals[neighbour], normals[index]) >= face.SmoothCosine)
                sum += normals[neighbour];
        }
        // Normals that cancel out, or a sum that stayed empty, have no direction to normalize.
        return sum.LengthSquared() < 1e-9f ? normals[index] : Vector3.Normalize(sum);
    }

    private static Mesh Weld(string name, Geometry shape, List<Vector3> normals, Vertex[][] corners)
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        var known = new Dictionary<Vertex, int>(VertexComparer.Instance);
        var triangles = new List<int>();
        for (var index = 0; index < corners.Length; index++)
        {
            var polygon = Array.ConvertAll(shape.Faces[index].Points, point => shape.Points[point]);
            triangles.Clear();
            // The triangles refer to corners within this polygon, not to points of the shape,
            // hence the lookup in corners[index].
            Triangulation.Add(polygon, normals[index], triangles);
            foreach (var corner in triangles)
            {
                var vertex = corners[index][corner];
                if (!known.TryGetValue(vertex, out var place))
                {
                    place = vertices.Count;
                    known.Add(vertex, place);
                    vertices.Add(vertex);
                }
                indices.Add((ushort)place);
            }
        }
        // Past the ushort range the casts above have wrapped round, so no mesh may be made from
        // these indices.
        if (vertices.Count > MaxVertices)
            throw new InvalidOperationException(
                $"'{name}' has {vertices.Count} corners, but a mesh holds {MaxVertices}. Split it first."
            );
        return new(name, [.. vertices], [.. indices]);
    }
}
