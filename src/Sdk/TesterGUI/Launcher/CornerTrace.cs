namespace Orlith.TesterGUI;

/// <summary>
/// Follows one stroke through the corners of the screen. The stroke may cross the middle. A wrong corner begins anew.
/// </summary>
internal sealed class CornerTrace(LauncherConfiguration configuration)
{
    private ScreenCorner _last = ScreenCorner.None;
    private int _reached;

    public void Reset()
    {
        _reached = 0;
        _last = ScreenCorner.None;
    }

    /// <param name="point">Pixels from the upper left corner.</param>
    /// <returns>True once the stroke has been through all corners.</returns>
    public bool Follow(Vector2 point, Vector2 screen)
    {
        var corner = CornerAt(point / screen, configuration.CornerSize);
        if (corner == _last)
            return false;

        _last = corner;
        if (corner == ScreenCorner.None)
            return false;
        if (corner != configuration.Sequence[_reached])
        {
            Reset();
            return false;
        }
        if (++_reached < configuration.Sequence.Count)
            return false;

        Reset();
        return true;
    }

    /// <param name="share">The part of the screen's width and height, from the upper left.</param>
    /// <param name="size">The size of a corner, as a part of the screen's width and height.</param>
    public static ScreenCorner CornerAt(Vector2 share, float size)
    {
        var (isLeft, isRight) = (share.X <= size, share.X >= 1 - size);
        if (share.Y <= size)
            return isLeft ? ScreenCorner.TopLeft
                : isRight ? ScreenCorner.TopRight
                : ScreenCorner.None;
        if (share.Y >= 1 - size)
            return isLeft ? ScreenCorner.BottomLeft
                : isRight ? ScreenCorner.BottomRight
                : ScreenCorner.None;
        return ScreenCorner.None;
    }
}
