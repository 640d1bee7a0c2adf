namespace Kits;

/// <summary>Works out how much of the open sky a point on a shape sees.</summary>
internal sealed class CreaseShade(Geometry shape, Shading shading)
{
    private const int RayCount = 40;

    /// <summary>
    /// Above this much shade the corner is probably buried in a neighbour, which would blacken the whole face.
    /// </summary>
    private const float Buried = .72f;

    private static readonly Vector3[] Rays = MakeRays();
    private readonly TriangleTree _tree = new(shape);

    /// <returns>From 1 in the open down to 1 - strength in the deepest crease.</returns>
    public float Light(Vector3 corner, Vector3 middle, Vector3 normal)
    {
        var shade = Shade(Vector3.Lerp(corner, middle, .06f), normal);
        if (shade > Buried)
            shade = MathF.Min(shade, Shade(Vector3.Lerp(corner, middle, .45f), normal) + .15f);
        return 1 - shading.Strength * shade;
    }

    private float Shade(Vector3 point, Vector3 normal)
    {
        var from = point + normal * (shading.Reach * .015f);
        // The rays lean from straight up towards the normal; straight down there is no way between the two.
        var isDown = normal.Y < -.9999f;
        var between = isDown ? default : Vector3.Normalize(Vector3.UnitY + normal);
        var shade = 0f;
        var total = 0f;
        foreach (var ray in Rays)
        {
            var direction = 2 * Vector3.Dot(ray, between) * between - ray;
            var weight = Vector3.Dot(direction, normal);
            if (weight <= 0)
                continue;
            var distance = _tree.Distance(from, direction, shading.Reach);
            if (shading.OnGround && direction.Y < 0 && from.Y > 0)
                distance = MathF.Min(distance, -from.Y / direction.Y);
            shade += weight * (1 - distance / shading.Reach);
            total += weight;
        }
        return MathF.Min(1, shade / total * 1.35f);
    }

    /// <summary>Directions that are spread evenly over the upper half of a ball.</summary>
    private static Vector3[] MakeRays()
    {
        var rays = new Vector3[RayCount];
        for (var i = 0; i < RayCount; i++)
        {
            var height = 1 - (i + .5f) / RayCount;
            var width = MathF.Sqrt(1 - height * height);
            var (sine, cosine) = MathF.SinCos(i * 2.399963f);
            rays[i] = new(cosine * width, height, sine * width);
        }
        return rays;
    }
}
