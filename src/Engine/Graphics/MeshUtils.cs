namespace Engine;

/// <summary>Several meshes in one.</summary>
public static class MeshUtils
{
    /// <summary>The most vertices of a mesh, because indices have 16 bits.</summary>
    private const int MostVertices = ushort.MaxValue + 1;

    private static readonly Vector3 Mirror = new(-1, 1, 1);

    /// <summary>
    /// Makes one mesh of all the given ones, as they stand. An object in the middle of the world can show it.
    /// </summary>
    public static Mesh CombineMesh(IReadOnlyList<MeshRenderer> shown)
    {
        var detail = Display.Current.Detail;
        return Join(
            "Combined",
            shown
                .Where(static one => one.Model is not null)
                .Select(one => (one.Model!.Get(detail), one.Transform.ToWorld)),
            static (vertex, toWorld) =>
            {
                vertex.Position = Vector3.Transform(vertex.Position * Mirror, toWorld) * Mirror;
                vertex.Direction = Turn(vertex.Direction, toWorld).Normalized();
                return vertex;
            }
        );
    }

    /// <param name="fit">Makes a vertex of the whole out of one of a part.</param>
    /// <exception cref="InvalidOperationException">The whole would be too large.</exception>
    internal static Mesh Join<T>(string name, IEnumerable<(Mesh Mesh, T Part)> parts, Func<Vertex, T, Vertex> fit)
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (var (mesh, part) in parts)
        {
            var first = vertices.Count;
            if (first + mesh.Vertices.Length > MostVertices)
                throw new InvalidOperationException($"{name} has more than {MostVertices} corners.");
            foreach (var vertex in mesh.Vertices)
                vertices.Add(fit(vertex, part));
            foreach (var index in mesh.Indices)
                indices.Add((ushort)(first + index));
        }
        return new Mesh(name, [.. vertices], [.. indices]);
    }

    /// <summary>Models are built with x the other way round.</summary>
    internal static Vector3 Turn(Vector3 direction, Matrix4x4 turn) =>
        Vector3.TransformNormal(direction * Mirror, turn) * Mirror;
}
