namespace Torvik.Mining;

/// <summary>How pieces of ore fly into the backpack.</summary>
public sealed class FlySettings : ConfigAsset
{
    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>How far it is on its way, 0 to 1, over the time from 0 to 1.</summary>
    public Curve PositionCurve { get; set; } = Curve.Linear((0, 0), (1, 1));

    /// <summary>How far its size has become that of a piece in the backpack.</summary>
    public Curve ScaleCurve { get; set; } = Curve.Linear((0, 0), (1, 1));

    /// <summary>The way bends towards a point about the start, drawn between these two for each flight.</summary>
    public Vector3 ControlPointMinOffset { get; set; }
    public Vector3 ControlPointMaxOffset { get; set; }

    public Vector3 RandomControlPointOffset =>
        new(
            Dice.Range(ControlPointMinOffset.X, ControlPointMaxOffset.X),
            Dice.Range(ControlPointMinOffset.Y, ControlPointMaxOffset.Y),
            Dice.Range(ControlPointMinOffset.Z, ControlPointMaxOffset.Z)
        );
}
