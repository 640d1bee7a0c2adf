namespace Engine;

/// <summary>
/// Makes one model of all parts of a figure, so that they are drawn in one. All bodies bend with the same joints, so
/// what was made for one of them also fits the next. Keep the model: each call makes a new one.
/// </summary>
public static class SkinnedMeshCombiner
{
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
        return new Model(
            name,
            detail => MeshUtils.Join(name, combine.Select(piece => (piece.Mesh.Get(detail), piece)), Fit)
        );
    }

    private static Vertex Fit(Vertex vertex, SkinnedMeshInstance piece)
    {
        if (!piece.Transform.IsIdentity)
        {
            vertex.Position = MeshUtils.Turn(vertex.Position, piece.Transform);
            vertex.Direction = MeshUtils.Turn(vertex.Direction, piece.Transform).Normalized();
        }
        if (piece.Material is { } dye)
            Dye(ref vertex, dye);
        if (!piece.IsSkinned)
            vertex.Joints = 0;
        return vertex;
    }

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
