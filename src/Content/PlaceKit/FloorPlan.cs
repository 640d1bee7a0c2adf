namespace Torvik.Content.PlaceKit;

/// <summary>
/// The open ground of a place, put together from rooms and ways. Walls, colliders, walkable ground and light all follow
/// from it, so a place is changed by changing its plan.
/// </summary>
public sealed class FloorPlan
{
    private const float CornerRadius = 2.5f;

    /// <summary>The largest distance to a wall that is worked out: nobody asks how much farther a wall is.</summary>
    private const float Far = 12;

    private readonly List<IPlanPiece> _pieces = [];
    private readonly List<Step> _steps = [];
    private readonly List<IPlanPiece> _pits = [];
    private StepMap? _map;

    /// <summary>
    /// How far the outline wanders out of the drawn shapes, so that it looks grown. No way gets narrower by that, and
    /// no chasm.
    /// </summary>
    public float Wobble { get; init; } = 1.5f;

    /// <summary>The height of the ground beyond the plan. Null for the height of the nearest room.</summary>
    public Func<Vector2, float>? HeightBeyond { get; init; }

    public Vector2 Min { get; private set; } = new(float.MaxValue);
    public Vector2 Max { get; private set; } = new(float.MinValue);

    internal IReadOnlyList<IPlanPiece> Pieces => _pieces;

    public FloorPlan Room(float x, float z, float radius, float height = 0)
    {
        var middle = new Vector3(x, height, z);
        return Add(new PlanStrip(middle, middle, radius));
    }

    /// <summary>Adds a rectangle with round corners.</summary>
    public FloorPlan Hall(float x, float z, float width, float depth, float turn = 0, float height = 0) =>
        Add(new PlanHall(new(x, height, z), new(width / 2, depth / 2), CornerRadius, turn));

    public FloorPlan Way(float width, params ReadOnlySpan<Vector2> points)
    {
        foreach (var strip in PlanStrip.Chain(width, points))
            Add(strip);
        return this;
    }

    /// <summary>Adds a straight way between two heights.</summary>
    public FloorPlan Ramp(float width, Vector3 from, Vector3 to) => Add(new PlanStrip(from, to, width / 2));

    /// <summary>Adds a level way along part of a circle. 0 degrees is south of its middle, 90 east.</summary>
    public FloorPlan Arc(float width, Vector3 middle, float radius, float from, float to) =>
        Add(new PlanArc(middle, radius, width / 2, from, to));

    /// <summary>
    /// Cuts a brook or a chasm through the ground that was open so far. A way that is laid afterwards leads across.
    /// </summary>
    public FloorPlan Cut(float width, params ReadOnlySpan<Vector2> points)
    {
        foreach (var strip in PlanStrip.Chain(width, points))
            _steps.Add(new(strip, IsOpen: false));
        return this;
    }

    /// <summary>A <see cref="Cut"/> without a bottom: nothing bars the view across.</summary>
    public FloorPlan Chasm(float width, params ReadOnlySpan<Vector2> points)
    {
        foreach (var strip in PlanStrip.Chain(width, points))
            AddPit(strip);
        return this;
    }

    /// <summary>The same along part of a circle.</summary>
    public FloorPlan ChasmArc(float width, Vector2 middle, float radius, float from, float to)
    {
        AddPit(new PlanArc(new(middle.X, 0, middle.Y), radius, width / 2, from, to));
        return this;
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
        // The second number is the room in front of chasms, over which nobody is to stand.
        var (room, brink) = (-1000f, 1000f);
        foreach (ref readonly var step in StepsNear(place))
        {
            // Most pieces are too far away to matter. Places are asked about by the ten thousand.
            var distance = step.LeastDistance(place);
            if (step.IsOpen ? -distance <= room : distance >= room + Wobble)
                continue;

            var inside = step.Piece.RoomAt(place);
            if (step.IsOpen)
                (room, brink) = (MathF.Max(room, inside), MathF.Max(brink, inside));
            else
                (room, brink) = (MathF.Min(room, -inside), step.IsPit ? MathF.Min(brink, -inside) : brink);
        }
        return MathF.Abs(room) > Far
            ? room
            : MathF.Min(brink, room + (Noise.At(new(place.X * .21f, 0, place.Y * .21f)) + 1) / 2 * Wobble);
    }

    /// <summary>
    /// The height of the ground; within the rock, that of the nearest room. The piece that was drawn last lies on top.
    /// </summary>
    public float HeightAt(Vector2 place)
    {
        // Walls stand as high as their room.
        const float WallThickness = 3;

        var near = StepsNear(place);
        for (var i = near.Length - 1; i >= 0; i--)
        {
            if (near[i].IsOpen && near[i].Piece.Carries(place))
                return near[i].Piece.HeightAt(place);
        }
        var (best, height) = (float.MinValue, 0f);
        for (var i = _pieces.Count - 1; i >= 0; i--)
        {
            var room = _pieces[i].RoomAt(place);
            if (room > best)
                (best, height) = (room, _pieces[i].HeightAt(place));
        }
        return best < -WallThickness && HeightBeyond is { } beyond ? beyond(place) : height;
    }

    /// <summary>The direction away from the nearest wall.</summary>
    public Vector2 AwayFromWall(Vector2 place) => FindRise(RoomAt, place);

    /// <summary>The nearest place at the edge of a chasm.</summary>
    public Vector2 ToBrink(Vector2 place) => place - FindRise(PitAt, place) * PitAt(place);

    /// <summary>Goes from a place straight towards the nearest wall, until only that much room is left.</summary>
    public Vector2 BeforeWall(Vector2 place, float room)
    {
        const int Steps = 12;

        for (var i = 0; i < Steps; i++)
            place -= AwayFromWall(place) * (RoomAt(place) - room);
        return place;
    }

    private static Vector2 FindRise(Func<Vector2, float> room, Vector2 place)
    {
        const float Step = .4f;
        var slope = new Vector2(
            room(place + new Vector2(Step, 0)) - room(place - new Vector2(Step, 0)),
            room(place + new Vector2(0, Step)) - room(place - new Vector2(0, Step))
        );
        return slope.LengthSquared() < 1e-6f ? new(0, -1) : Vector2.Normalize(slope);
    }

    private void AddPit(IPlanPiece pit)
    {
        _pits.Add(pit);
        _steps.Add(new(pit, IsOpen: false, IsPit: true));
    }

    private FloorPlan Add(IPlanPiece piece)
    {
        _pieces.Add(piece);
        _steps.Add(new(piece, IsOpen: true));
        Min = Vector2.Min(Min, piece.Min);
        Max = Vector2.Max(Max, piece.Max);
        return this;
    }

    /// <summary>
    /// Large floors have a hundred pieces, of which three or four matter at a place. Several threads ask at once.
    /// </summary>
    private ReadOnlySpan<Step> StepsNear(Vector2 place)
    {
        var map = _map;
        if (map?.Count != _steps.Count)
            _map = map = new(_steps, Min, Max);
        return map.Near(place);
    }

    /// <summary>The steps that matter in each square of the plan, in their order.</summary>
    private sealed class StepMap
    {
        private const float Square = 16;

        private readonly Dictionary<(int, int), Step[]> _squares = [];

        public StepMap(List<Step> steps, Vector2 min, Vector2 max)
        {
            Count = steps.Count;
            var (first, last) = (SquareAt(min - new Vector2(Far)), SquareAt(max + new Vector2(Far)));
            for (var x = first.X; x <= last.X; x++)
            for (var z = first.Z; z <= last.Z; z++)
            {
                var middle = new Vector2(x + .5f, z + .5f) * Square;
                _squares[(x, z)] = [.. steps.Where(step => step.LeastDistance(middle) <= Far + Square / 2)];
            }
        }

        public int Count { get; }

        public ReadOnlySpan<Step> Near(Vector2 place) => _squares.GetValueOrDefault(SquareAt(place));

        private static (int X, int Z) SquareAt(Vector2 place) =>
            ((int)MathF.Floor(place.X / Square), (int)MathF.Floor(place.Y / Square));
    }

    /// <summary>A piece that opens the rock, or closes what was open.</summary>
    private readonly record struct Step(IPlanPiece Piece, bool IsOpen, bool IsPit = false)
    {
        private readonly Vector2 _min = Piece.Min;
        private readonly Vector2 _max = Piece.Max;

        /// <summary>
        /// The least distance of the piece from a place. Negative infinity if the piece may be there.
        /// </summary>
        public float LeastDistance(Vector2 place)
        {
            var over = Vector2.Max(_min - place, place - _max);
            var distance = MathF.Max(over.X, over.Y);
            return distance > 0 ? distance : float.NegativeInfinity;
        }
    }
}
