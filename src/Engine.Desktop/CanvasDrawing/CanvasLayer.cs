/*
 * Brings the canvases to the graphics card in steps that build on each other: the painter turns
 * them into a batch of quads, the parts follow its atlas, and Submit draws the batch run by run.
 * Painter and parts are made when Draw finds none, so Forget can drop both and the next frame
 * starts afresh.
 */
using Raylib_cs;

namespace Engine.Desktop;

/// <summary>Shows the game's canvases over the world, as a rule in one draw call.</summary>
public sealed class CanvasLayer : IDrawLayer, IDisposable
{
    private const int LargeScreen = 1920;
    private CanvasPainter? _painter;
    private CanvasParts? _parts;

    public int Order => 0;

    /// <summary>The number of draw calls in the last frame.</summary>
    public int DrawCalls { get; private set; }

    public void Draw(Vector2 pixels)
    {
        var atlasSize = MathF.Max(pixels.X, pixels.Y) >= LargeScreen ? 4096 : 2048;
        _painter ??= new CanvasPainter(atlasSize);
        _painter.UsualSize = atlasSize;
        _parts ??= new CanvasParts(_painter.Atlas);
        _painter.Paint(Canvases.Current);
        // Must come after Paint, which may change the atlas, and before the quads that use it are
        // drawn.
        _parts.Follow(_painter.Atlas);
        var batch = _painter.Batch;
        if (batch.Quads > 0)
            Submit(_parts, batch, pixels);
    }

    // The painter knows what it has drawn already, so it goes too.
    public void Forget() => Dispose();

    public void Dispose()
    {
        _parts?.Dispose();
        _parts = null;
        _painter?.Dispose();
        _painter = null;
    }

    private void Submit(CanvasParts parts, QuadBatch batch, Vector2 pixels)
    {
        // Sends what still waits in the library's own batch before the state it relies on is
        // changed.
        Rlgl.DrawRenderBatchActive();
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        parts.Shader.Use(pixels);
        // An unchanged batch is drawn from the vertices that are already on the card.
        if (batch.HasChanged)
            parts.Mesh.Upload(batch.Vertices);

        DrawCalls = 0;
        foreach (var run in batch.Runs)
        {
            var texture = run.Texture is null ? parts.Atlas.Handle : parts.Pictures.Find(run.Texture);
            if (texture == 0)
                continue;
            Rlgl.ActiveTextureSlot(0);
            Rlgl.EnableTexture(texture);
            DrawCalls += parts.Mesh.Draw(run.First, run.Count);
        }

        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
    }
}
