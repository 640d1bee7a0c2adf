namespace Torvik.Ui;

/// <summary>
/// Shows the pictures of a sheet one after the other, row by row, in the <see cref="RawImage"/> on its object.
/// </summary>
public sealed class AnimatedImage : Component
{
    private RawImage _image = null!;
    private float _shown;

    public int Columns { get; init; } = 1;
    public int Rows { get; init; } = 1;

    /// <summary>Pictures a second.</summary>
    public float Speed { get; set; } = 1;

    protected override void OnCreate()
    {
        _image = Need<RawImage>();
        Show();
    }

    protected override void OnFrame()
    {
        _shown = Numbers.Repeat(_shown + Speed * Time.Delta, Columns * Rows);
        Show();
    }

    private void Show()
    {
        var (row, column) = Math.DivRem((int)_shown, Columns);
        var (width, height) = (1f / Columns, 1f / Rows);
        _image.Uv = new Area(column * width, row * height, (column + 1) * width, (row + 1) * height);
    }
}
