using SkiaSharp;

namespace Engine;

/// <summary>
/// One big picture with every sprite and letter in use, so that a whole screen is one draw call. It is filled on demand
/// and emptied when full. The picture itself is only on the graphics card; this keeps its parts until they are sent
/// there.
/// </summary>
public sealed class Atlas : IDisposable
{
    private readonly List<Shelf> _shelves = [];
    private int _usedRows;

    public Atlas(int size)
    {
        Size = size;
        Reserve();
    }

    public int Size { get; }

    /// <summary>
    /// Another object after each clearing. Regions of an older generation, or of another atlas, are no longer valid.
    /// </summary>
    public object Generation { get; private set; } = new();

    /// <summary>True if something has found no room since the last clearing.</summary>
    public bool IsFull { get; private set; }

    public int Baked { get; private set; }

    /// <summary>The middle of a white spot, for plain colours.</summary>
    public Vector2 White { get; private set; }

    /// <summary>
    /// What was drawn since <see cref="ForgetChanges"/>, and the pixel where its upper left corner belongs.
    /// </summary>
    public List<(int X, int Y, SKBitmap Picture)> Changes { get; } = [];

    public void Clear()
    {
        _shelves.Clear();
        _usedRows = 0;
        IsFull = false;
        Baked = 0;
        Generation = new object();
        ForgetChanges();
        Reserve();
    }

    /// <summary>To be called once they are sent.</summary>
    public void ForgetChanges()
    {
        foreach (var change in Changes)
            change.Picture.Dispose();
        Changes.Clear();
    }

    /// <summary>
    /// Draws a picture of the given size in pixels; <paramref name="origin"/> is where its upper left corner lies for
    /// the painter.
    /// </summary>
    public AtlasRegion Bake(int width, int height, Vector2 origin, Action<SKCanvas> paint)
    {
        if (width <= 0 || height <= 0)
            return AtlasRegion.Nothing;
        if (!FindRoom(width + 2, height + 2, out var x, out var y))
        {
            IsFull = true;
            return AtlasRegion.Nothing;
        }

        var picture = new SKBitmap(width + 2, height + 2, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(picture))
        {
            canvas.ClipRect(SKRect.Create(1, 1, width, height));
            canvas.Translate(1 - origin.X, 1 - origin.Y);
            paint(canvas);
        }
        Baked++;
        Changes.Add((x, y, picture));
        x++;
        y++;
        var unit = 1f / Size;
        return new AtlasRegion
        {
            Uv = new Area(x * unit, y * unit, (x + width) * unit, (y + height) * unit),
            Width = width,
            Height = height,
            Origin = origin,
        };
    }

    public void Dispose() => ForgetChanges();

    private void Reserve()
    {
        var spot = Bake(4, 4, default, canvas => canvas.Clear(SKColors.White));
        White = new Vector2((spot.Uv.Left + spot.Uv.Right) / 2, (spot.Uv.Top + spot.Uv.Bottom) / 2);
    }

    /// <summary>Pictures of like height stand on a common shelf.</summary>
    private bool FindRoom(int width, int height, out int x, out int y)
    {
        // Shelves that are much higher than the picture are kept for others, as long as there is room for new ones.
        var best = FindShelf(width, height, height * 1.25f + 3);
        if (best is null && _usedRows + height <= Size && width <= Size)
        {
            best = new Shelf(_usedRows, height);
            _shelves.Add(best);
            _usedRows += height;
        }
        best ??= FindShelf(width, height, Size);

        x = best?.Used ?? 0;
        y = best?.Top ?? 0;
        if (best is null)
            return false;
        best.Used += width;
        return true;
    }

    private Shelf? FindShelf(int width, int height, float highest)
    {
        Shelf? best = null;
        foreach (var shelf in _shelves)
            if (
                shelf.Height >= height
                && shelf.Height <= highest
                && shelf.Used + width <= Size
                && (best is null || shelf.Height < best.Height)
            )
                best = shelf;
        return best;
    }

    private sealed class Shelf(int top, int height)
    {
        public int Top => top;

        public int Height => height;

        public int Used { get; set; }
    }
}
