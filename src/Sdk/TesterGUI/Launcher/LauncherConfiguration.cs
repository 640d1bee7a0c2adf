namespace Orlith.TesterGUI;

/// <summary>The way of the finger that opens the overlay, through corners of the screen.</summary>
public sealed class LauncherConfiguration
{
    public List<ScreenCorner> Sequence { get; set; } =
    [
        ScreenCorner.TopLeft,
        ScreenCorner.BottomRight,
        ScreenCorner.TopRight,
        ScreenCorner.BottomLeft,
        ScreenCorner.TopLeft,
    ];

    /// <summary>The size of a corner, as a part of the screen's width and height.</summary>
    public float CornerSize { get; set; } = .2f;

    public bool AllowClosingWithBack { get; set; } = true;
}

public enum ScreenCorner
{
    TopLeft,
    BottomLeft,
    TopRight,
    BottomRight,
    None,
}
