namespace Engine.Desktop;

/// <summary>
/// The drawn pictures that stand in the world, all in one texture. Each is drawn when it is first seen.
/// </summary>
internal sealed class PictureAtlas : IDisposable
{
    /// <summary>
    /// Pixels on a side. There is room for sixteen of the largest pictures, which is more than most places show.
    /// </summary>
    private const int UsualSize = 1024;
    private const int LargestSize = 2048;
    private const int Longest = 254;

    private readonly Dictionary<Sprite, Vector4> _places = [];
    private Atlas _atlas = new(UsualSize);
    private AtlasTexture? _copy;

    public uint Texture
    {
        get
        {
            _copy ??= new AtlasTexture(_atlas);
            _copy.Update();
            return _copy.Handle;
        }
    }

    /// <summary>True if a picture has found no room, and is not seen yet.</summary>
    public bool IsFull => _atlas.IsFull;

    /// <summary>
    /// Called before effects are drawn. A full atlas starts anew, and what is still shown is painted again.
    /// </summary>
    public void MakeRoom()
    {
        if (!IsFull)
            return;
        var size = Math.Min(_atlas.Size * 2, LargestSize);
        Dispose();
        _atlas = new Atlas(size);
        _places.Clear();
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
        _copy?.Dispose();
        _copy = null;
        _atlas.Dispose();
    }

    private Vector4 Paint(Sprite sprite)
    {
        var full = sprite.Size + new Vector2(sprite.Bleed * 2);
        var scale = Longest / Math.Max(full.X, full.Y);
        var width = Math.Max(1, (int)MathF.Ceiling(full.X * scale));
        var height = Math.Max(1, (int)MathF.Ceiling(full.Y * scale));
        var area = _atlas
            .Bake(
                width,
                height,
                default,
                canvas =>
                {
                    canvas.Scale(scale);
                    canvas.Translate(sprite.Bleed, sprite.Bleed);
                    sprite.Paint(canvas);
                }
            )
            .Uv;
        return new(area.Left, area.Top, area.Right, area.Bottom);
    }
}
