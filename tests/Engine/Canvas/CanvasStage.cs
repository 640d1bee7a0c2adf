namespace Engine.Tests;

/// <summary>A canvas of 1280x720 without a window. It tells what it would draw.</summary>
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

    /// <summary>The finger that the calls below move, in canvas units from the upper left corner.</summary>
    public const int Finger = 1;

    public void Press(float x, float y)
    {
        InputState.Current.BeginTouch(Finger, new Vector2(x, y));
        _game.Step();
    }

    public void Move(float x, float y)
    {
        InputState.Current.MoveTouch(Finger, new Vector2(x, y));
        _game.Step();
    }

    public void Release(float x, float y)
    {
        Move(x, y);
        InputState.Current.EndTouch(Finger);
        _game.Step();
    }

    public void Cancel()
    {
        InputState.Current.CancelTouch(Finger);
        _game.Step();
    }

    public void Click(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    public void Drag(float fromX, float fromY, float toX, float toY)
    {
        const int Steps = 5;
        Press(fromX, fromY);
        for (var i = 1; i < Steps; i++)
            Move(fromX + (toX - fromX) * i / Steps, fromY + (toY - fromY) * i / Steps);
        Release(toX, toY);
    }

    /// <summary>
    /// The left, top, right and bottom of an object on the screen, in rounded canvas units with y down.
    /// </summary>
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
