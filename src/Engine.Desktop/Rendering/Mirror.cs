namespace Engine.Desktop;

/// <summary>
/// The engine is left-handed; models and the graphics card are not. Drawing happens in a world with x mirrored,
/// so models keep their right hand and triangles their front.
/// </summary>
internal static class Mirror
{
    public static readonly Matrix4x4 Matrix = Matrix4x4.CreateScale(-1, 1, 1);

    public static Vector3 Point(Vector3 point) => point with { X = -point.X };

    /// <summary>The same as Matrix * m * Matrix, in five steps.</summary>
    public static Matrix4x4 Object(Matrix4x4 m)
    {
        m.M12 = -m.M12;
        m.M13 = -m.M13;
        m.M21 = -m.M21;
        m.M31 = -m.M31;
        m.M41 = -m.M41;
        return m;
    }
}
