namespace Torvik.Ui;

/// <summary>Stretches its object with all its content until it fills the parent.</summary>
public sealed class FitInParentScaler : SelfFitting
{
    /// <summary>The size that it was made for, in canvas units.</summary>
    public required Vector2 OriginSize { get; init; }

    protected override void Fit()
    {
        if (GameObject.Parent is { } parent)
            Transform.LocalScale = new(parent.Rect.Size / OriginSize, 1);
    }
}
