namespace Engine;

/// <summary>Paints the pictures below it with fewer pixels, for what is shown much smaller than it was drawn.</summary>
public sealed class Coarse : CanvasPart
{
    private float _outside;

    /// <summary>Pixels for each that a picture usually gets, along its sides.</summary>
    public float Share { get; set; } = 1;

    protected internal override void Enter(CanvasPainter painter, ref CanvasPose pose)
    {
        _outside = painter.Detail;
        painter.Detail = Share;
    }

    protected internal override void Leave(CanvasPainter painter) => painter.Detail = _outside;
}
