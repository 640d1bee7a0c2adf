namespace Torvik.Followers;

/// <summary>Turns as another object goes along x: a wheel under a cart.</summary>
public sealed class TransformRotationChanger : Follower
{
    public enum Style
    {
        /// <summary>About z.</summary>
        XToZ,

        /// <summary>About y.</summary>
        XToY,
    }

    public required Transform Target { get; set; }

    /// <summary>Degrees for each world unit.</summary>
    public float Multi { get; set; }

    /// <summary>Degrees at the middle of the world.</summary>
    public Vector3 Offset { get; set; }

    public bool UseSmoothing { get; set; }

    /// <summary>The part of the way that it turns in a second, about.</summary>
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
