namespace Torvik.Ui;

/// <summary>Stretches its object, whatever is in it, until it fills the one above.</summary>
public sealed class FitInParentScaler : SelfFitting
{
    /// <summary>Canvas units that it was made for.</summary>
    public required Vector2 OriginSize { get; init; }

    protected override void Fit()
    {
        if (GameObject.Parent is { } parent)
            Transform.LocalScale = new(parent.Rect.Size / OriginSize, 1);
    }
}
