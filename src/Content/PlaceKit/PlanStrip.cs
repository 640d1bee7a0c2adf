/*
 * Measures and builds a straight way that may slope. PartAt finds the nearest point of the middle
 * line as a share from 0 to 1, and RoomAt, HeightAt and Carries rest on it.
 */
namespace Torvik.Content.PlaceKit;

/// <summary>A straight way with round ends; of no length it is a round room.</summary>
internal sealed class PlanStrip(Vector3 from, Vector3 to, float radius) : IPlanPiece
{
    private readonly Vector2 _from = from.AsXZ();
    private readonly Vector2 _way = new(to.X - from.X, to.Z - from.Z);

    public Vector2 Min => Vector2.Min(_from, _from + _way) - new Vector2(radius);
    public Vector2 Max => Vector2.Max(_from, _from + _way) + new Vector2(radius);

    /// <summary>
    /// Strips lie at height 0 and share their end points, where the round ends close the bends.
    /// Fewer than two points give an empty list.
    /// </summary>
    public static List<PlanStrip> Chain(float width, ReadOnlySpan<Vector2> points)
    {
        var strips = new List<PlanStrip>();
        for (var i = 1; i < points.Length; i++)
            strips.Add(new(new(points[i - 1].X, 0, points[i - 1].Y), new(points[i].X, 0, points[i].Y), width / 2));
        return strips;
    }

    public float RoomAt(Vector2 place) => radius - Vector2.Distance(place, _from + _way * PartAt(place));

    /// <summary>
    /// A slope carries only between its ends, not on its round ends, where HeightAt would stay
    /// flat.
    /// </summary>
    public bool Carries(Vector2 place) => RoomAt(place) > 0 && (from.Y == to.Y || PartAt(place) is > 0 and < 1);

    public float HeightAt(Vector2 place) => float.Lerp(from.Y, to.Y, PartAt(place));

    public GameObject MakeGround(float thickness, float margin)
    {
        // Sloping slabs end where the slope does, so that none sticks out of the level ground beyond.
        var isLevel = from.Y == to.Y;
        var half = isLevel ? radius + margin : radius;
        // The length is taken along the slope, since the box is tilted with it. Level slabs also
        // reach under both round ends.
        var length = (to - from).Length() + (isLevel ? half * 2 : .3f);
        var ground = new GameObject("Ground", (from + to) / 2)
        {
            new BoxCollider { Centre = new(0, -thickness / 2, 0), Size = new(half * 2, thickness, length) },
        };
        if (_way != Vector2.Zero)
            ground.Transform.Rotation = Angles.Look(to - from);
        return ground;
    }

    private float PartAt(Vector2 place)
    {
        var length = _way.LengthSquared();
        // Without length the division would give NaN, so the start counts as nearest.
        return length == 0 ? 0 : Math.Clamp(Vector2.Dot(place - _from, _way) / length, 0, 1);
    }
}
