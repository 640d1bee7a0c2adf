/*
 * Measures and builds a level hall that may be turned: RoomAt turns a place into the hall's own
 * axes, while MakeGround turns the box instead.
 */
namespace Torvik.Content.PlaceKit;

/// <summary>A rectangle with round corners.</summary>
internal sealed class PlanHall(Vector3 middle, Vector2 half, float corner, float turn) : IPlanPiece
{
    private readonly float _sine = MathF.Sin(turn * MathF.PI / 180);
    private readonly float _cosine = MathF.Cos(turn * MathF.PI / 180);

    public Vector2 Min => middle.AsXZ() - Reach;
    public Vector2 Max => middle.AsXZ() + Reach;

    /// <summary>
    /// Half the size of the upright box round the turned rectangle; at 90 degrees X and Y change
    /// places.
    /// </summary>
    private Vector2 Reach =>
        new(
            half.X * MathF.Abs(_cosine) + half.Y * MathF.Abs(_sine),
            half.X * MathF.Abs(_sine) + half.Y * MathF.Abs(_cosine)
        );

    public float RoomAt(Vector2 place)
    {
        var way = place - middle.AsXZ();
        var inside = new Vector2(way.X * _cosine - way.Y * _sine, way.X * _sine + way.Y * _cosine);
        // Measured from the rectangle shrunk by the corner radius. With half (10, 6) and corner 2,
        // the middle has over (-8, -4) and room 6, but the point (10, 6) has room -0.83.
        var over = Vector2.Abs(inside) - half + new Vector2(corner);
        return corner - Vector2.Max(over, Vector2.Zero).Length() - MathF.Min(MathF.Max(over.X, over.Y), 0);
    }

    public bool Carries(Vector2 place) => RoomAt(place) > 0;

    public float HeightAt(Vector2 place) => middle.Y;

    public GameObject MakeGround(float thickness, float margin) =>
        new("Ground", middle, new(0, turn, 0))
        {
            new BoxCollider
            {
                Centre = new(0, -thickness / 2, 0),
                Size = new((half.X + margin) * 2, thickness, (half.Y + margin) * 2),
            },
        };
}
