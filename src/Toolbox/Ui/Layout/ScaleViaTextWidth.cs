namespace Torvik.Ui;

/// <summary>Softly grows and shrinks with a text. It is for the background of a number that counts.</summary>
public sealed class ScaleViaTextWidth : SoftlyFitting
{
    public required Label Label { get; init; }

    /// <summary>How much wider than the text it is, in canvas units.</summary>
    public float OffsetX { get; init; }
    public float MinX { get; init; } = 1;
    public float MaxX { get; init; } = 500;

    protected override float Goal => Math.Clamp(Label.PreferredSize.X + OffsetX, MinX, MaxX);

    protected override float Length
    {
        get => Rect.SizeDelta.X;
        set => Rect.SizeDelta = Rect.SizeDelta with { X = value };
    }
}
