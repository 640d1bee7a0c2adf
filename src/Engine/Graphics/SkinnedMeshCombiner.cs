namespace Engine;

/// <summary>
/// Makes one model of all that a figure consists of, so that it is drawn in one. All bodies bend with the same joints, so
/// what was made for one of them also fits the next. Keep the model: each call makes a new one.
/// </summary>
public static class SkinnedMeshCombiner
{
    /// <summary>Indices have 16 bits.</summary>
    private const int MostVertices = ushort.MaxValue + 1;

    private static readonly Vector3 Mirror = new(-1, 1, 1);

    /// <summary>Shows the whole at once, for pieces that are shown already.</summary>
    public static void CombineMeshes(IReadOnlyList<SkinnedMeshInstance> combine, SkinnedRenderer result)
    {
        result.Model = CombineMeshes([.. combine]);
        result.Model.Get(Display.Current.Detail);
        result.Tint = Color.White;
    }

    public static Model CombineMeshes(params SkinnedMeshInstance[] combine)
    {
        var name = string.Join(" + ", combine.Select(static piece => piece.Mesh.Name));
        return new Model(name, detail => Build(name, combine, detail));
    }

    private static Mesh Build(string name, SkinnedMeshInstance[] combine, Detail detail)
    {
        var vertices = new List<Vertex>();
        var indices = new List<ushort>();
        foreach (var piece in combine)
        {
            var mesh = piece.Mesh.Get(detail);
            var first = vertices.Count;
            if (first + mesh.Vertices.Length > MostVertices)
                throw new InvalidOperationException($"{name} has more than {MostVertices} corners.");
            foreach (var vertex in mesh.Vertices)
                vertices.Add(Fit(vertex, piece));
            foreach (var index in mesh.Indices)
                indices.Add((ushort)(first + index));
        }
        return new Mesh(name, [.. vertices], [.. indices]);
    }

    private static Vertex Fit(Vertex vertex, in SkinnedMeshInstance piece)
    {
        if (!piece.Transform.IsIdentity)
        {
            vertex.Position = Turn(vertex.Position, piece.Transform);
            vertex.Direction = Turn(vertex.Direction, piece.Transform).Normalized();
        }
        if (piece.Material is { } dye)
            Dye(ref vertex, dye);
        if (!piece.IsSkinned)
            vertex.Joints = 0;
        return vertex;
    }

    // Models are built with x the other way round.
    private static Vector3 Turn(Vector3 vector, Matrix4x4 turn) =>
        Vector3.TransformNormal(vector * Mirror, turn) * Mirror;

    private static void Dye(ref Vertex vertex, Color dye)
    {
        var share = (vertex.Surface & 255) / 255f;
        if (share == 0)
            return;

        var colour = Color.FromRgba32(vertex.Color);
        vertex.Color = (colour * Color.Lerp(Color.White, dye, share)).WithAlpha(colour.A).ToRgba32();
        vertex.Surface &= ~255u;
    }
}
