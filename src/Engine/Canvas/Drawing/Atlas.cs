using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// One big picture that holds every sprite and letter in use, so that a whole screen is one draw call. It is filled on
/// demand and emptied when full. Pixels are premultiplied red, green, blue, alpha.
/// </summary>
public sealed unsafe class Atlas : IDisposable
{
    private readonly List<Shelf> _shelves = [];
    private readonly byte* _pixels;
    private readonly SKSurface _surface;
    private int _usedRows;

    public Atlas(int size)
    {
        Size = size;
        _pixels = (byte*)NativeMemory.AllocZeroed((nuint)size * (nuint)size * 4);
        var format = new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        _surface = SKSurface.Create(format, (nint)_pixels, size * 4);
        Reserve();
    }

    public int Size { get; }

    /// <summary>Another one after everything was thrown out: regions of an older generation, or of another atlas, are void.</summary>
    public object Generation { get; private set; } = new();

    /// <summary>Something found no room since the last clearing.</summary>
    public bool IsFull { get; private set; }

    public int Baked { get; private set; }

    /// <summary>The middle of a white spot, for plain colours.</summary>
    public Vector2 White { get; private set; }

    /// <summary>What changed since it was last cleared by the one who uploads it; in pixels.</summary>
    public List<PixelArea> Changes { get; } = [];

    public ReadOnlySpan<byte> Row(int x, int y, int count) => new(_pixels + ((long)y * Size + x) * 4, count * 4);

    public void Clear()
    {
        NativeMemory.Clear(_pixels, (nuint)Size * (nuint)Size * 4);
        _shelves.Clear();
        _usedRows = 0;
        IsFull = false;
        Baked = 0;
        Generation = new object();
        Changes.Clear();
        Reserve();
    }

    /// <summary>Draws a picture of the given size in pixels; <paramref name="origin"/> is where its upper left corner lies for the painter.</summary>
    public AtlasRegion Bake(int width, int height, Vector2 origin, Action<SKCanvas> paint)
    {
        if (width <= 0 || height <= 0)
            return AtlasRegion.Nothing;
        if (!FindRoom(width + 2, height + 2, out var x, out var y))
        {
            IsFull = true;
            return AtlasRegion.Nothing;
        }

        x++;
        y++;
        var canvas = _surface.Canvas;
        var saved = canvas.Save();
        canvas.ClipRect(new SKRect(x, y, x + width, y + height));
        canvas.Translate(x - origin.X, y - origin.Y);
        paint(canvas);
        canvas.RestoreToCount(saved);
        canvas.Flush();
        Baked++;
        Changes.Add(new PixelArea(x - 1, y - 1, width + 2, height + 2));
        var unit = 1f / Size;
        return new AtlasRegion
        {
            Uv = new Area(x * unit, y * unit, (x + width) * unit, (y + height) * unit),
            Width = width,
            Height = height,
            Origin = origin,
        };
    }

    public void Dispose()
    {
        _surface.Dispose();
        NativeMemory.Free(_pixels);
    }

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
