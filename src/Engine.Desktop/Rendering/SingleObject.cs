namespace Engine.Desktop;

/// <summary>Something that needs a draw of its own: it has joints or a special surface.</summary>
internal readonly record struct SingleObject(MeshRenderer Renderer, GpuMesh Mesh, Matrix4x4 Place, float Distance)
{
    public bool IsSkinned => Renderer is SkinnedRenderer;
    public bool IsTransparent => Renderer.Surface is { IsTransparent: true };
}
