namespace Torvik.Ui;

/// <summary>
/// Softly changes its height to that of its content. It is for a part of a list that opens and closes.
/// </summary>
public sealed class CategoryHeight : SoftlyFitting
{
    public required Rect Content { get; init; }

    /// <summary>How much higher than its content it is, in canvas units.</summary>
    public float Offset { get; init; }

    protected override float Goal => (Content.GameObject.Active ? Content.Height : 0) + Offset;

    protected override float Length
    {
        get => Rect.SizeDelta.Y;
        set => Rect.SizeDelta = Rect.SizeDelta with { Y = value };
    }
}
