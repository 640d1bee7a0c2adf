namespace Engine;

/// <summary>Sprites that fly over the canvas from one place to another, such as coins to the purse.</summary>
public sealed class IconFlight : Graphic
{
    private readonly List<Flight> _flights = [];

    public IconFlight() => TakesPointer = false;

    /// <summary>Canvas units.</summary>
    public float Size { get; set; } = 34;

    /// <summary>Of one sprite's way, in real time.</summary>
    public float Duration { get; set; } = 0.7f;

    /// <summary>Duration from one sprite to the next.</summary>
    public float Interval { get; set; } = 0.07f;

    /// <summary>How far they start apart.</summary>
    public float Spread { get; set; } = 90;

    /// <summary>How far the way bends up.</summary>
    public float Bend { get; set; } = 120;

    /// <summary>Light behind each sprite.</summary>
    public Sprite? Glow { get; set; }

    public Color GlowColor { get; set; } = Color.Hex(0xFFC850).WithAlpha(0.56f);

    [Runtime]
    public bool IsFlying => _flights.Count > 0;

    /// <param name="sprite">What flies.</param>
    /// <param name="count">How many.</param>
    /// <param name="from">Pixels of the screen, y down; see <see cref="Rect.Middle"/> and <see cref="Camera.ToViewport"/>.</param>
    /// <param name="to">Followed, should it move meanwhile.</param>
    /// <param name="arrived">For each sprite, with the number of those still to come.</param>
    public void Fly(Sprite sprite, int count, Vector2 from, Rect to, Action<int>? arrived = null) =>
        _flights.Add(new Flight(sprite, count, Rect.FromScreen(from), to, arrived));

    protected override void OnFrame()
    {
        for (var i = 0; i < _flights.Count; i++)
        {
            var flight = _flights[i];
            flight.Time += Time.RealDelta;
            while (flight.Arrived < flight.Count && flight.Time >= flight.Arrived * Interval + Duration)
                flight.TellArrived();
        }

        _flights.RemoveAll(static flight => flight.Arrived == flight.Count);
    }

    protected override void OnDisable()
    {
        // Whoever counts on their arrival still gets it.
        foreach (var flight in _flights)
            while (flight.Arrived < flight.Count)
                flight.TellArrived();
        _flights.Clear();
    }

    protected internal override void Draw(CanvasPainter painter, in CanvasPose pose)
    {
        var size = Rect.LaidOut;
        var origin = new Vector2(Rect.Pivot.X * size.X, (1 - Rect.Pivot.Y) * size.Y);
        foreach (var flight in _flights)
        {
            var end = Rect.FromScreen(flight.To.Middle);
            for (var i = flight.Arrived; i < flight.Count; i++)
            {
                var share = (flight.Time - i * Interval) / Duration;
                if (share is <= 0 or >= 1)
                    continue;
                var at = Way(flight.From, end, i, share);
                DrawOne(painter, pose, flight.Sprite, origin + new Vector2(at.X, -at.Y), share);
            }
        }
    }

    private Vector2 Way(Vector2 from, Vector2 to, int number, float share)
    {
        var mixed = (uint)(number + 1) * 2654435761u;
        var apart = new Vector2((mixed >> 8 & 255) / 255f - 0.5f, (mixed >> 16 & 255) / 255f - 0.5f) * Spread;
        var eased = share * share * (3 - 2 * share);
        var middle = (from + to) / 2 + new Vector2(0, Bend) + apart * 1.5f;
        return Vector2.Lerp(Vector2.Lerp(from + apart, middle, eased), Vector2.Lerp(middle, to, eased), eased);
    }

    private void DrawOne(CanvasPainter painter, in CanvasPose pose, Sprite sprite, Vector2 at, float share)
    {
        const float Rise = 0.15f;
        var half = Size / 2 * (share < Rise ? share / Rise : 1.2f - 0.35f * share);
        if (Glow is not null)
        {
            var light = pose.Pack(GlowColor, additive: true);
            painter.Batch.Quad(null, pose.Matrix, Around(at, half * 2), painter.Bake(Glow, 1).Uv, light, light);
        }

        var color = pose.Pack(Color);
        var picture = painter.Bake(sprite, Size / sprite.Size.X * painter.Scale);
        painter.Batch.Quad(null, pose.Matrix, Around(at, half), picture.Uv, color, color);
    }

    private static Area Around(Vector2 at, float half) => new(at.X - half, at.Y - half, at.X + half, at.Y + half);

    private sealed class Flight(Sprite sprite, int count, Vector2 from, Rect to, Action<int>? arrived)
    {
        public Sprite Sprite => sprite;

        public int Count => count;

        public Vector2 From => from;

        public Rect To => to;

        public float Time { get; set; }

        public int Arrived { get; private set; }

        public void TellArrived()
        {
            Arrived++;
            try
            {
                arrived?.Invoke(count - Arrived);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, arrived?.Target);
            }
        }
    }
}
