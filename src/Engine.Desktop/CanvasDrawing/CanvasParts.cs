namespace Engine.Desktop;

/// <summary>
/// Everything of the canvas on the graphics card, so that it can be thrown away and made anew as a whole.
/// </summary>
internal sealed class CanvasParts(Atlas atlas) : IDisposable
{
    public QuadMesh Mesh { get; } = new();
    public CanvasShader Shader { get; } = new();
    public AtlasTexture Atlas { get; private set; } = new(atlas);
    public PictureTextures Pictures { get; } = new();

    /// <summary>Follows the painter, which may have changed to a larger atlas.</summary>
    public void Follow(Atlas current)
    {
        if (!Atlas.Shows(current))
        {
            Atlas.Dispose();
            Atlas = new AtlasTexture(current);
        }
        Atlas.Update();
    }

    public void Dispose()
    {
        Atlas.Dispose();
        Pictures.Dispose();
        Mesh.Dispose();
        Shader.Dispose();
    }
}
