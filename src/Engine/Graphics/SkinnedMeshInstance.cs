namespace Engine;

/// <summary>A piece of a figure that is drawn in one with others: a body, a hat, a thing in a hand.</summary>
public readonly record struct SkinnedMeshInstance(Model Mesh)
{
    /// <summary>
    /// The colour of the tinted parts, for good. With null, the object that shows the figure colours them.
    /// </summary>
    public Color? Material { get; init; }

    /// <summary>
    /// Turns and stretches the piece. A move in it doesn't count: joints hold the piece where it was built.
    /// </summary>
    public Matrix4x4 Transform { get; init; } = Matrix4x4.Identity;

    /// <summary>Whether it bends with the joints; otherwise it goes with the root, whatever the body does.</summary>
    public bool IsSkinned { get; init; } = true;

    public static implicit operator SkinnedMeshInstance(Model mesh) => new(mesh);

    public static SkinnedMeshInstance Of(MeshRenderer shown) =>
        new(shown.Model ?? throw new ArgumentException($"{shown} shows nothing."))
        {
            Material = shown.Tint,
            IsSkinned = shown is SkinnedRenderer,
        };
}
