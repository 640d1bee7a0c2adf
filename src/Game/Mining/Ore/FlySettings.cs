namespace Torvik.Mining;

/// <summary>How pieces of ore fly into the backpack.</summary>
public sealed class FlySettings : ConfigAsset
{
    /// <summary>The time of the flight in seconds.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>The part of the way that is done, from 0 to 1, at each part of the time.</summary>
    public Curve PositionCurve { get; set; } = Curve.Linear((0, 0), (1, 1));

    /// <summary>The part of the way from its first size to that in the backpack, at each part of the time.</summary>
    public Curve ScaleCurve { get; set; } = Curve.Linear((0, 0), (1, 1));

    /// <summary>
    /// The way bends towards a point near the start. Its offset is drawn between these two for each flight.
    /// </summary>
    public Vector3 ControlPointMinOffset { get; set; }
    public Vector3 ControlPointMaxOffset { get; set; }

    public Vector3 RandomControlPointOffset =>
        new(
            Dice.Range(ControlPointMinOffset.X, ControlPointMaxOffset.X),
            Dice.Range(ControlPointMinOffset.Y, ControlPointMaxOffset.Y),
            Dice.Range(ControlPointMinOffset.Z, ControlPointMaxOffset.Z)
        );
}
