using System.Runtime.InteropServices;

namespace Torvik.Content.Places;

/// <summary>
/// The open ground of a place, put together from rooms and ways. Walls, colliders, walkable ground and light all follow
/// from it, so a place is changed by changing its plan.
/// </summary>
public sealed class FloorPlan
{
    const float CornerRadius = 2.5f;

    readonly List<IPlanPiece> _pieces = [];
    readonly List<Step> _steps = [];
    readonly List<IPlanPiece> _pits = [];

    /// <summary>How far the outline wanders out of the drawn shapes, so that it looks grown. No way gets narrower by it.</summary>
    public float Wobble { get; init; } = 1.5f;

    public Vector2 Min { get; private set; } = new(float.MaxValue);
    public Vector2 Max { get; private set; } = new(float.MinValue);

    internal IReadOnlyList<IPlanPiece> Pieces => _pieces;

    public FloorPlan Room(float x, float z, float radius, float height = 0)
    {
        var middle = new Vector3(x, height, z);
        return Add(new PlanStrip(middle, middle, radius));
    }

    /// <summary>A rectangle with round corners.</summary>
    public FloorPlan Hall(float x, float z, float width, float depth, float turn = 0, float height = 0) =>
        Add(new PlanHall(new(x, height, z), new(width / 2, depth / 2), CornerRadius, turn));

    public FloorPlan Way(float width, params ReadOnlySpan<Vector2> points)
    {
        foreach (var strip in PlanStrip.Chain(width, points))
            Add(strip);
        return this;
    }

    /// <summary>A straight way between two heights.</summary>
    public FloorPlan Ramp(float width, Vector3 from, Vector3 to) => Add(new PlanStrip(from, to, width / 2));

    /// <summary>A brook or a chasm through what was open so far. A way that is laid afterwards leads across.</summary>
    public FloorPlan Cut(float width, params ReadOnlySpan<Vector2> points)
    {
        foreach (var strip in PlanStrip.Chain(width, points))
            _steps.Add(new(strip, IsOpen: false));
        return this;
    }

    /// <summary>A <see cref="Cut"/> without a bottom: nothing bars the view across.</summary>
    public FloorPlan Chasm(float width, params ReadOnlySpan<Vector2> points)
    {
        _pits.AddRange(PlanStrip.Chain(width, points));
        return Cut(width, points);
    }

    /// <summary>World units to the edge of the nearest chasm, below 0 outside.</summary>
    public float PitAt(Vector2 place)
    {
        var inside = -1000f;
        foreach (var pit in _pits)
            inside = MathF.Max(inside, pit.RoomAt(place));
        return inside;
    }

    /// <summary>World units to the nearest wall; below 0 inside the rock.</summary>
    public float RoomAt(Vector2 place)
    {
        const float Far = 12;

        var room = -1000f;
        foreach (ref readonly var step in CollectionsMarshal.AsSpan(_steps))
        {
            // Most pieces are too far away to matter. Places are asked about by the ten thousand.
            var distance = step.LeastDistance(place);
            if (step.IsOpen && -distance > room)
                room = MathF.Max(room, step.Piece.RoomAt(place));
            else if (!step.IsOpen && distance < room)
                room = MathF.Min(room, -step.Piece.RoomAt(place));
        }
        return MathF.Abs(room) > Far
            ? room
            : room + (Noise.At(new(place.X * .21f, 0, place.Y * .21f)) + 1) / 2 * Wobble;
    }

    /// <summary>Of the ground; within the rock that of the nearest room. What was drawn last lies on top.</summary>
    public float HeightAt(Vector2 place)
    {
        var (best, height) = (float.MinValue, 0f);
        for (var i = _pieces.Count - 1; i >= 0; i--)
        {
            if (_pieces[i].Carries(place))
                return _pieces[i].HeightAt(place);
            var room = _pieces[i].RoomAt(place);
            if (room > best)
                (best, height) = (room, _pieces[i].HeightAt(place));
        }
        return height;
    }

    /// <summary>Points away from the nearest wall.</summary>
    public Vector2 AwayFromWall(Vector2 place)
    {
        const float Step = .4f;
        var slope = new Vector2(
            RoomAt(place + new Vector2(Step, 0)) - RoomAt(place - new Vector2(Step, 0)),
            RoomAt(place + new Vector2(0, Step)) - RoomAt(place - new Vector2(0, Step))
        );
        return slope.LengthSquared() < 1e-6f ? new(0, -1) : Vector2.Normalize(slope);
    }

    FloorPlan Add(IPlanPiece piece)
    {
        _pieces.Add(piece);
        _steps.Add(new(piece, IsOpen: true));
        Min = Vector2.Min(Min, piece.Min);
        Max = Vector2.Max(Max, piece.Max);
        return this;
    }

    /// <summary>A piece that opens the rock, or closes what was open.</summary>
    readonly record struct Step(IPlanPiece Piece, bool IsOpen)
    {
        readonly Vector2 _min = Piece.Min;
        readonly Vector2 _max = Piece.Max;

        /// <summary>The piece is at least so far away; without limit below 0 where it may be.</summary>
        public float LeastDistance(Vector2 place)
        {
            var over = Vector2.Max(_min - place, place - _max);
            var distance = MathF.Max(over.X, over.Y);
            return distance > 0 ? distance : float.NegativeInfinity;
        }
    }
}
