namespace Torvik.Ui;

/// <summary>
/// Moves along with another part of its canvas, up to a certain height. For example, a panel slides in from the lower
/// edge, and the ground below it only fills the margin there.
/// </summary>
public sealed class RectTransformCopy : SelfFitting
{
    public required Rect Target { get; init; }

    /// <summary>The distance from the target in canvas units.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>The greatest height above its anchors in canvas units: the height of the margin.</summary>
    public float Highest { get; init; }

    protected override void Fit()
    {
        var place = Target.Position + Offset;
        Rect.Position = place with { Y = MathF.Min(place.Y, Highest) };
    }
}
