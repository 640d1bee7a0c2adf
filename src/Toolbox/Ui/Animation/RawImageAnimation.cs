namespace Torvik.Ui;

/// <summary>Moves a picture through its frame without end.</summary>
public sealed class RawImageAnimation : Component
{
    private RawImage _rawImage = null!;

    /// <summary>The speed in widths and heights of the picture a second.</summary>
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
