namespace Torvik.Ui;

/// <summary>Becomes as high as what is in it, softly: a part of a list that opens and closes.</summary>
public sealed class CategoryHeight : SoftlyFitting
{
    public required Rect Content { get; init; }

    /// <summary>Canvas units more than the content.</summary>
    public float Offset { get; init; }

    protected override float Goal => (Content.GameObject.Active ? Content.Height : 0) + Offset;

    protected override float Length
    {
        get => Rect.SizeDelta.Y;
        set => Rect.SizeDelta = Rect.SizeDelta with { Y = value };
    }
}
