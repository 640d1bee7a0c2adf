namespace Torvik.Followers;

/// <summary>Turns its object as another one moves along x, like a wheel under a cart.</summary>
public sealed class TransformRotationChanger : Follower
{
    public enum Style
    {
        /// <summary>Turns about z.</summary>
        XToZ,

        /// <summary>Turns about y.</summary>
        XToY,
    }

    public required Transform Target { get; set; }

    /// <summary>Degrees for each world unit.</summary>
    public float Multi { get; set; }

    /// <summary>Degrees at the world's origin.</summary>
    public Vector3 Offset { get; set; }

    public bool UseSmoothing { get; set; }

    /// <summary>About the part of the rest by which it turns in a second.</summary>
    public float SmoothFactor { get; set; }

    public Style MyStyle { get; set; }

    public override void Main()
    {
        var turn = Target.Position.X * Multi;
        var wanted = Angles.ToRotation(Offset + (MyStyle == Style.XToZ ? new Vector3(0, 0, turn) : new(0, turn, 0)));
        Transform.Rotation = UseSmoothing
            ? Quaternion.Lerp(Transform.Rotation, wanted, Math.Clamp(Time.Delta * SmoothFactor, 0, 1))
            : wanted;
    }
}
