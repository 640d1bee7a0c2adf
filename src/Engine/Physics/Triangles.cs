namespace Engine;

/// <summary>Geometry of single triangles.</summary>
internal static class Triangles
{
    // Neighbours overlap by this share of their size, so a ray along their common edge hits at least one of them.
    private const float Rim = 1e-5f;

    /// <summary>Tells whether a ray hits the triangle from either side.</summary>
    /// <param name="distance">The distance in lengths of the direction.</param>
    public static bool Ray(
        Vector3 a,
        Vector3 b,
        Vector3 c,
        Vector3 from,
        Vector3 direction,
        float length,
        out float distance
    )
    {
        distance = 0;
        var ab = b - a;
        var ac = c - a;
        var across = Vector3.Cross(direction, ac);
        float size = Vector3.Dot(ab, across);
        if (MathF.Abs(size) < 1e-12f)
            return false;
        var offset = from - a;
        float u = Vector3.Dot(offset, across) / size;
        if (u < -Rim || u > 1 + Rim)
            return false;
        var turned = Vector3.Cross(offset, ab);
        float v = Vector3.Dot(direction, turned) / size;
        if (v < -Rim || u + v > 1 + Rim)
            return false;
        distance = Vector3.Dot(ac, turned) / size;
        return distance >= 0 && distance <= length;
    }

    public static Vector3 ClosestPoint(Vector3 a, Vector3 b, Vector3 c, Vector3 point)
    {
        var ab = b - a;
        var ac = c - a;
        var normal = Vector3.Cross(ab, ac);
        float area = normal.LengthSquared();
        if (area > 1e-12f)
        {
            var offset = point - a;
            float v = Vector3.Dot(Vector3.Cross(ab, offset), normal) / area;
            float u = Vector3.Dot(Vector3.Cross(offset, ac), normal) / area;
            if (u >= 0 && v >= 0 && u + v <= 1)
                return a + ab * u + ac * v;
        }
        var onAb = Vectors.FindNearestPointOnLine(a, b, point);
        var onBc = Vectors.FindNearestPointOnLine(b, c, point);
        var onCa = Vectors.FindNearestPointOnLine(c, a, point);
        return Nearer(point, onAb, Nearer(point, onBc, onCa));
    }

    private static Vector3 Nearer(Vector3 point, Vector3 first, Vector3 second) =>
        Vector3.DistanceSquared(point, first) <= Vector3.DistanceSquared(point, second) ? first : second;
}
