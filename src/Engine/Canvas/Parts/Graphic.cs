namespace Engine;

/// <summary>Something seen on a canvas.</summary>
public abstract class Graphic : CanvasPart
{
    public Color Color { get; set; } = Color.White;

    /// <summary>
    /// Whether the pointer meets it instead of what lies behind. Texts let it through unless told otherwise.
    /// </summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>Draws in local units: (0, 0) is the upper left corner, y goes down.</summary>
    protected internal abstract void Draw(CanvasPainter painter, in CanvasPose pose);

    /// <summary>The rectangle from its upper left corner to its lower right one.</summary>
    protected Area Bounds => new(0, 0, Rect.LaidOut.X, Rect.LaidOut.Y);
}
