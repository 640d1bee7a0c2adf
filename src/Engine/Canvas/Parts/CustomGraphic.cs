namespace Engine;

/// <summary>Anything drawn by code into the picture of the canvas: a map, a graph, particles.</summary>
public sealed class CustomGraphic : Graphic
{
    public delegate void Painting(CustomGraphic graphic, CanvasPainter painter, in CanvasPose pose);

    public Painting? Paint { get; set; }

    public Vector2 Size => Rect.LaidOut;

    protected internal override void Draw(CanvasPainter painter, in CanvasPose pose) =>
        Paint?.Invoke(this, painter, pose);
}
