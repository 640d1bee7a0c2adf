namespace Engine.Tests;

/// <summary>A canvas of 1280x720 without a window, with what it would draw.</summary>
internal sealed class CanvasStage : IDisposable
{
    private readonly TestGame _game = new();
    private readonly CanvasPainter _painter = new(1024);

    public CanvasStage(params GameObject[] children)
    {
        Root = new GameObject("Canvas") { new Canvas(), children };
        _game.Add(Root);
    }

    public GameObject Root { get; }

    public TestGame Game => _game;

    public CanvasPainter Painter => _painter;

    /// <summary>Draws a frame and returns its quads.</summary>
    public QuadBatch Paint()
    {
        _painter.Paint(Canvases.Current);
        return _painter.Batch;
    }

    /// <summary>Left, top, right and bottom on the screen in canvas units, y down, rounded.</summary>
    public static (int Left, int Top, int Right, int Bottom) Where(GameObject node)
    {
        var size = node.Rect.Size;
        var pivot = node.Rect.Pivot;
        var at = node.Transform.Position;
        var left = 640 + at.X - pivot.X * size.X;
        var bottom = 360 - at.Y + pivot.Y * size.Y;
        return (Round(left), Round(bottom - size.Y), Round(left + size.X), Round(bottom));
    }

    public void Dispose()
    {
        _painter.Dispose();
        _game.Dispose();
    }

    private static int Round(float length) => (int)MathF.Round(length);
}
