namespace Engine;

/// <summary>Turns in degrees and directions, and what they are as rotations.</summary>
public static class Angles
{
    private const float Radian = MathF.PI / 180;

    /// <summary>Tilt (z) first, then pitch (x, positive looks down), then yaw (y, positive turns right).</summary>
    public static Quaternion ToRotation(Vector3 degrees) =>
        Quaternion.CreateFromYawPitchRoll(degrees.Y * Radian, degrees.X * Radian, degrees.Z * Radian);

    /// <summary>The angles of a rotation, each from 0 to 360.</summary>
    public static Vector3 FromRotation(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        float pitch = MathF.Asin(Math.Clamp(-forward.Y, -1, 1));
        float yaw = MathF.Atan2(forward.X, forward.Z);
        var withoutTilt = Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
        var up = Vector3.Transform(Vector3.UnitY, Quaternion.Conjugate(withoutTilt) * rotation);
        float tilt = MathF.Atan2(-up.X, up.Y);
        return new Vector3(Wrap(pitch / Radian), Wrap(yaw / Radian), Wrap(tilt / Radian));
    }

    /// <summary>The rotation that looks along a direction. No direction gives no turn.</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        if (forward.LengthSquared() < 1e-10f)
            return Quaternion.Identity;
        var z = Vector3.Normalize(forward);
        var x = Vector3.Cross(up ?? Vector3.UnitY, z);
        x = x.LengthSquared() < 1e-8f ? Vector3.UnitX : Vector3.Normalize(x);
        var y = Vector3.Cross(z, x);
        return Quaternion.CreateFromRotationMatrix(
            new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1)
        );
    }

    public static Quaternion About(Vector3 axis, float degrees) =>
        Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), degrees * Radian);

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        from = Vector3.Normalize(from);
        to = Vector3.Normalize(to);
        float cosine = Vector3.Dot(from, to);
        if (cosine < -0.99999f)
            return About(AnyAcross(from), 180);
        var across = Vector3.Cross(from, to);
        return Quaternion.Normalize(new Quaternion(across, 1 + cosine));
    }

    /// <summary>The size in degrees of the turn from one rotation to another, 0 to 180.</summary>
    public static float Distance(Quaternion from, Quaternion to)
    {
        float cosine = MathF.Min(MathF.Abs(Quaternion.Dot(from, to)), 1);
        return cosine > 0.999999f ? 0 : MathF.Acos(cosine) * 2 / Radian;
    }

    /// <summary>Turns from one rotation towards another by that many degrees at most.</summary>
    public static Quaternion Towards(Quaternion from, Quaternion to, float degrees)
    {
        float distance = Distance(from, to);
        return distance <= degrees ? to : Quaternion.Slerp(from, to, degrees / distance);
    }

    /// <summary>False for a value that is no rotation: NaN, or all zero as a rotation that was never set.</summary>
    public static bool IsValid(this Quaternion rotation) =>
        !float.IsNaN(rotation.X + rotation.Y + rotation.Z + rotation.W) && rotation != default;

    private static Vector3 AnyAcross(Vector3 direction)
    {
        var across = Vector3.Cross(direction, Vector3.UnitY);
        return across.LengthSquared() < 1e-6f ? Vector3.UnitX : across;
    }

    private static float Wrap(float degrees)
    {
        float wrapped = degrees % 360;
        return wrapped < 0 ? wrapped + 360 : wrapped;
    }
}
