using Raylib_cs;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>The drawn pictures that stand in the world, all in one texture. Each is drawn when it is first seen.</summary>
internal sealed class PictureAtlas : IDisposable
{
    private const int Side = 2048;
    private const int Longest = 256;
    private const int Gap = 2;

    private readonly Dictionary<Sprite, Vector4> _places = [];
    private readonly SKBitmap _bitmap = new(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul);
    private uint _texture;
    private int _x;
    private int _y;
    private int _rowHeight;
    private bool _changed;

    public uint Texture
    {
        get
        {
            if (_texture == 0)
                _texture = Textures.Load(_bitmap.GetPixelSpan(), Side, Side);
            else if (_changed)
                Textures.Update(_texture, _bitmap.GetPixelSpan(), Side, Side);
            _changed = false;
            return _texture;
        }
    }

    /// <returns>Left, top, right and bottom, 0 to 1.</returns>
    public Vector4 Find(Sprite sprite)
    {
        if (!_places.TryGetValue(sprite, out var place))
            _places[sprite] = place = Paint(sprite);
        return place;
    }

    public void Dispose()
    {
        if (_texture != 0)
            Rlgl.UnloadTexture(_texture);
        _bitmap.Dispose();
    }

    private Vector4 Paint(Sprite sprite)
    {
        var full = sprite.Size + new Vector2(sprite.Bleed * 2);
        var scale = Longest / Math.Max(full.X, full.Y);
        var width = Math.Max(1, (int)MathF.Ceiling(full.X * scale));
        var height = Math.Max(1, (int)MathF.Ceiling(full.Y * scale));
        MakeRoom(width, height);

        using var canvas = new SKCanvas(_bitmap);
        canvas.ClipRect(SKRect.Create(_x, _y, width, height));
        canvas.Translate(_x, _y);
        canvas.Scale(scale);
        canvas.Translate(sprite.Bleed, sprite.Bleed);
        sprite.Paint(canvas);

        var place = new Vector4(_x, _y, _x + width, _y + height) / Side;
        _x += width + Gap;
        _rowHeight = Math.Max(_rowHeight, height);
        _changed = true;
        return place;
    }

    /// <summary>A full atlas starts anew; what is still shown is painted again in this or the next picture.</summary>
    private void MakeRoom(int width, int height)
    {
        if (_x + width > Side)
        {
            _x = 0;
            _y += _rowHeight + Gap;
            _rowHeight = 0;
        }
        if (_y + height <= Side)
            return;

        _places.Clear();
        _bitmap.Erase(SKColors.Transparent);
        (_x, _y, _rowHeight) = (0, 0, 0);
    }
}
