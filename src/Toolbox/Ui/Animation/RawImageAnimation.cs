namespace Torvik.Ui;

/// <summary>Lets a picture run past without end.</summary>
public sealed class RawImageAnimation : Component
{
    private RawImage _rawImage = null!;

    /// <summary>In pictures a second.</summary>
    public Vector2 Speed { get; set; }

    protected override void OnCreate() => _rawImage = Need<RawImage>();

    protected override void OnFrame()
    {
        var uv = _rawImage.Uv;
        var (width, height) = (uv.Right - uv.Left, uv.Bottom - uv.Top);
        var left = (uv.Left + Speed.X * Time.Delta) % 1;
        var top = (uv.Top + Speed.Y * Time.Delta) % 1;
        _rawImage.Uv = new Area(left, top, left + width, top + height);
    }
}
