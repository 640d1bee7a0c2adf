namespace Torvik.Manipulators;

/// <summary>Turns its object without end, as long as somebody sees it.</summary>
public sealed class Rotator : InFrustumUpdater
{
    /// <summary>How fast it turns about each axis, in degrees a second.</summary>
    public Vector3 RotationSpeed { get; set; } = new(0, 0, -90);

    /// <summary>True if the axes are those of the world, not the object's own.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>True if it goes on turning while the game stands still.</summary>
    public bool UnscaledTime { get; set; }

    /// <summary>Chooses a random speed between the two: neighbours that differ look alive.</summary>
    public void Roll(Vector3 one, Vector3 other) => RotationSpeed = Dice.Range(one, other);

    protected override void Action() =>
        Transform.Rotate(RotationSpeed * (UnscaledTime ? Time.RealDelta : Time.Delta), IsInWorld);
}
