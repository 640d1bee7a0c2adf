/*
 * Answers how far a place lies inside a curved way and builds the slabs that stand for its ground.
 * RoomAt measures from the arc's middle line, or from its nearer end beyond the ends, and Carries
 * follows from its sign. MakeGround lays straight boxes along the same curve, with their tops at
 * the height HeightAt gives.
 */
namespace Torvik.Content.PlaceKit;

/// <summary>
/// A way along part of a circle, with round ends. 0 degrees is south of the circle's middle, 90 east.
/// </summary>
internal sealed class PlanArc(Vector3 middle, float radius, float half, float from, float to) : IPlanPiece
{
    private readonly Vector2 _middle = middle.AsXZ();
    private readonly Vector2 _from = At(default, 1, from);
    private readonly Vector2 _to = At(default, 1, to);
    private readonly bool _isWide = to - from > 180;

    /// <summary>
    /// The box holds the whole circle, so it can be much larger than the arc.
    /// </summary>
    public Vector2 Min => _middle - new Vector2(radius + half);
    public Vector2 Max => _middle + new Vector2(radius + half);

    public static Vector2 At(Vector2 middle, float radius, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        return middle + new Vector2(sine, -cosine) * radius;
    }

    public float RoomAt(Vector2 place)
    {
        const float Far = 14;

        var way = place - _middle;
        var beside = half - MathF.Abs(way.Length() - radius);
        // Farther out than Far the ends are skipped: their distance could only make the room
        // smaller still, so the sign holds.
        if (beside < -Far || IsBeside(way))
            return beside;
        return half - MathF.Min(Vector2.Distance(way, _from * radius), Vector2.Distance(way, _to * radius));
    }

    /// <summary>True if a way from the circle's middle leads between the ends of the arc.</summary>
    private bool IsBeside(Vector2 way)
    {
        var isAfterStart = _from.X * way.Y >= _from.Y * way.X;
        var isBeforeEnd = way.X * _to.Y >= way.Y * _to.X;
        // Each test covers a half circle. Up to 180 degrees a way must pass both; a wider arc is
        // their union.
        return _isWide ? isAfterStart || isBeforeEnd : isAfterStart && isBeforeEnd;
    }

    public bool Carries(Vector2 place) => RoomAt(place) > 0;

    public float HeightAt(Vector2 place) => middle.Y;

    public GameObject MakeGround(float thickness, float margin)
    {
        const float LongestSlab = 14;

        var ground = new GameObject("Ground", middle);
        var count = (int)MathF.Ceiling((to - from) * MathF.PI / 180 * radius / LongestSlab);
        // The chord of the outer edge, so that neighbouring slabs meet there and overlap farther
        // in. A quarter with radius 20 and half 4 gets 3 slabs, each 12.4 long.
        var length = 2 * (radius + half) * MathF.Sin((to - from) * MathF.PI / 360 / count);
        for (var i = 0; i < count; i++)
        {
            var degrees = from + (to - from) * (i + .5f) / count;
            var place = At(default, radius, degrees);
            // The first and the last slab carry the round ends, too.
            var end = (i == 0 ? 1 : 0) + (i == count - 1 ? 1 : 0);
            // Moves the box towards its round end; a single slab has both and stays centred.
            var shift = (i == count - 1 ? half / 2 : 0) - (i == 0 ? half / 2 : 0);
            ground.Add(
                new GameObject("Slab", new(place.X, 0, place.Y), new(0, -degrees, 0))
                {
                    new BoxCollider
                    {
                        Centre = new(shift, -thickness / 2, 0),
                        Size = new(length + end * half, thickness, (half + margin) * 2),
                    },
                }
            );
        }
        return ground;
    }
}
