namespace Engine;

/// <summary>Shows children, and lets them be touched, only inside its rectangle.</summary>
public sealed class Mask : CanvasPart
{
    private Area _outside;

    /// <summary>Moves the edges inwards; negative lets things stick out.</summary>
    public Insets Insets { get; set; }

    protected internal override void Enter(CanvasPainter painter, ref CanvasPose pose)
    {
        _outside = painter.Batch.Clip;
        painter.Batch.Clip = _outside.Cut(painter.Cover(pose.Matrix, Inside));
    }

    protected internal override void Leave(CanvasPainter painter) => painter.Batch.Clip = _outside;

    internal bool Lets(Vector2 point) => Inside.Contains(point);

    private Area Inside => new(Insets.Left, Insets.Top, Rect.LaidOut.X - Insets.Right, Rect.LaidOut.Y - Insets.Bottom);
}
