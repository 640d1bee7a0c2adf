/*
 * Tests whether a sphere may be in view. The constructor takes six inward-facing planes from a
 * view-projection matrix, and Sees compares the signed distance from each with the radius.
 */
namespace Engine.Desktop;

/// <summary>The six planes round everything that a camera or a light sees, in the engine's space.</summary>
internal readonly struct ViewVolume
{
    private readonly Vector4 _left;
    private readonly Vector4 _right;
    private readonly Vector4 _bottom;
    private readonly Vector4 _top;
    private readonly Vector4 _near;
    private readonly Vector4 _far;

    public ViewVolume(in Matrix4x4 viewProjection)
    {
        // Vectors are rows here, so each clip coordinate is the dot product of a point with a
        // matrix column. A point is inside while -w <= x <= w, which gives the planes w + x and w
        // - x.
        var columns = Matrix4x4.Transpose(viewProjection);
        var x = new Vector4(columns.M11, columns.M12, columns.M13, columns.M14);
        var y = new Vector4(columns.M21, columns.M22, columns.M23, columns.M24);
        var z = new Vector4(columns.M31, columns.M32, columns.M33, columns.M34);
        var w = new Vector4(columns.M41, columns.M42, columns.M43, columns.M44);
        _left = Unit(w + x);
        _right = Unit(w - x);
        _bottom = Unit(w + y);
        _top = Unit(w - y);
        _near = Unit(w + z);
        _far = Unit(w - z);
    }

    /// <summary>
    /// A sphere 2 units outside a plane is still seen with radius 3, but not with radius 2.
    /// </summary>
    public bool Sees(Vector3 centre, float radius)
    {
        var point = new Vector4(centre, 1);
        return Vector4.Dot(_left, point) > -radius
            && Vector4.Dot(_right, point) > -radius
            && Vector4.Dot(_bottom, point) > -radius
            && Vector4.Dot(_top, point) > -radius
            && Vector4.Dot(_near, point) > -radius
            && Vector4.Dot(_far, point) > -radius;
    }

    /// <summary>
    /// With a normal of length 1 the dot product is a distance in world units.
    /// </summary>
    private static Vector4 Unit(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();
}
