namespace Engine;

/// <summary>The nine places that a rectangle can hold on to in its parent.</summary>
public enum At
{
    TopLeft,
    Top,
    TopRight,
    Left,
    Center,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}
