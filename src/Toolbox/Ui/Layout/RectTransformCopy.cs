namespace Torvik.Ui;

/// <summary>
/// Goes along with another part of its canvas, up to a certain height. So the ground below a panel that slides in from the
/// lower edge only fills the margin there.
/// </summary>
public sealed class RectTransformCopy : SelfFitting
{
    public required Rect Target { get; init; }

    /// <summary>Canvas units from the target.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>Canvas units over its anchors, as high as the margin is.</summary>
    public float Highest { get; init; }

    protected override void Fit()
    {
        var place = Target.Position + Offset;
        Rect.Position = place with { Y = MathF.Min(place.Y, Highest) };
    }
}
