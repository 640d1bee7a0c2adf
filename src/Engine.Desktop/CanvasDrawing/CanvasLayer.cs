using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Shows the game's canvases over the world, as a rule in one draw call.</summary>
public sealed class CanvasLayer : IDrawLayer, IDisposable
{
    private const int LargeScreen = 1920;
    private readonly CanvasPainter _painter;
    private readonly QuadMesh _mesh = new();
    private readonly CanvasShader _shader = new();
    private readonly AtlasTexture _atlas;
    private readonly PictureTextures _pictures = new();

    /// <param name="pixels">Size of the screen; large ones get a larger atlas.</param>
    public CanvasLayer(Vector2 pixels)
    {
        _painter = new CanvasPainter(pixels.X >= LargeScreen ? 4096 : 2048);
        _atlas = new AtlasTexture(_painter.Atlas);
    }

    public int Order => 0;

    /// <summary>Draw calls of the last frame.</summary>
    public int DrawCalls { get; private set; }

    public void Draw(Vector2 pixels)
    {
        _painter.Paint(Canvases.Current);
        _atlas.Update();
        var batch = _painter.Batch;
        if (batch.Quads > 0)
            Submit(batch, pixels);
    }

    public void Dispose()
    {
        _painter.Dispose();
        _atlas.Dispose();
        _pictures.Dispose();
        _mesh.Dispose();
        _shader.Dispose();
    }

    private void Submit(QuadBatch batch, Vector2 pixels)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        _shader.Use(pixels);
        if (batch.HasChanged)
            _mesh.Upload(batch.Vertices);

        DrawCalls = 0;
        foreach (var run in batch.Runs)
        {
            var texture = run.Texture is null ? _atlas.Handle : _pictures.Find(run.Texture);
            if (texture == 0)
                continue;
            Rlgl.ActiveTextureSlot(0);
            Rlgl.EnableTexture(texture);
            DrawCalls += _mesh.Draw(run.First, run.Count);
        }

        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }
}
