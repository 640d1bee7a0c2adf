namespace Engine;

/// <summary>
/// Distances from the four edges, inwards. Written as one number, (sides, top and bottom) or all four.
/// </summary>
public readonly record struct Insets(float Left, float Top, float Right, float Bottom)
{
    public float Width => Left + Right;

    public float Height => Top + Bottom;

    public static implicit operator Insets(float all) => new(all, all, all, all);

    public static implicit operator Insets((float Sides, float Ends) pair) =>
        new(pair.Sides, pair.Ends, pair.Sides, pair.Ends);

    public static implicit operator Insets((float Left, float Top, float Right, float Bottom) four) =>
        new(four.Left, four.Top, four.Right, four.Bottom);
}
