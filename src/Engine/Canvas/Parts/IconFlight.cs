namespace Engine;

/// <summary>
/// Sprites that fly over the canvas from one place to another, such as coins to the purse. They burst out together,
/// hang in the air for a moment, and then rush to their goal one by one.
/// </summary>
public sealed class IconFlight : Graphic
{
    /// <summary>Seconds that the sprites need to spread.</summary>
    private const float Burst = 0.32f;

    private const int TailLength = 4;
    private const float TailInterval = 0.022f;

    private readonly List<Flight> _flights = [];

    public IconFlight() => TakesPointer = false;

    /// <summary>The size of each sprite, in canvas units.</summary>
    public float Size { get; set; } = 34;

    /// <summary>Seconds of real time until the first sprite arrives.</summary>
    public float Duration { get; set; } = 0.8f;

    /// <summary>Seconds from one arrival to the next, where <see cref="LongestStream"/> allows it.</summary>
    public float Interval { get; set; } = 0.07f;

    /// <summary>Seconds at most between the first arrival and the last.</summary>
    public float LongestStream { get; set; } = 1.2f;

    /// <summary>How far they burst apart.</summary>
    public float Spread { get; set; } = 90;

    /// <summary>How far the way to the goal bends aside.</summary>
    public float Bend { get; set; } = 120;

    /// <summary>Light behind each sprite.</summary>
    public Sprite? Glow { get; set; }

    public Color GlowColor { get; set; } = Color.Hex(0xFFC850).WithAlpha(0.56f);

    [Runtime]
    public bool IsFlying => _flights.Count > 0;

    /// <param name="sprite">The sprite that flies.</param>
    /// <param name="count">The number of sprites.</param>
    /// <param name="from">Pixels of the screen, y down; see <see cref="Rect.Middle"/> and <see cref="Camera.ToScreen"/>.</param>
    /// <param name="to">The goal. The sprites follow it if it moves meanwhile.</param>
    /// <param name="arrived">Called for each sprite that arrives, with the number of those still to come.</param>
    /// <param name="style">How the sprites move; null is <see cref="FlightStyle.Default"/>.</param>
    public void Fly(
        Sprite sprite,
        int count,
        Vector2 from,
        Rect to,
        Action<int>? arrived = null,
        FlightStyle? style = null
    ) => Fly(sprite, count, from, to, default, arrived, style);

    /// <param name="to">The goal in pixels of the screen.</param>
    /// <inheritdoc cref="Fly(Sprite, int, Vector2, Rect, Action{int}?, FlightStyle?)"/>
    public void Fly(
        Sprite sprite,
        int count,
        Vector2 from,
        Vector2 to,
        Action<int>? arrived = null,
        FlightStyle? style = null
    ) => Fly(sprite, count, from, null, Rect.PointAt(to), arrived, style);

    protected override void OnFrame()
    {
        for (var i = 0; i < _flights.Count; i++)
        {
            var flight = _flights[i];
            flight.Time += Time.RealDelta;
            while (flight.Arrived < flight.Count && flight.Time >= ArrivalOf(flight, flight.Arrived))
                flight.TellArrived();
        }

        _flights.RemoveAll(static flight => flight.Arrived == flight.Count);
    }

    protected override void OnDisable()
    {
        // Other code counts on each arrival, so the rest are told now.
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
            var end = flight.Target is { } target ? Rect.PointAt(target.Middle) : flight.To;
            // The next to arrive lie on top.
            for (var i = flight.Count - 1; i >= flight.Arrived; i--)
                DrawOne(painter, pose, flight, i, origin, end);
        }
    }

    private void Fly(
        Sprite sprite,
        int count,
        Vector2 from,
        Rect? target,
        Vector2 to,
        Action<int>? arrived,
        FlightStyle? style
    ) =>
        _flights.Add(
            new Flight
            {
                Sprite = sprite,
                Count = count,
                From = Rect.PointAt(from),
                Target = target,
                To = to,
                Interval = MathF.Min(Interval, LongestStream / MathF.Max(count - 1, 1)),
                Told = arrived,
                Style = style ?? FlightStyle.Default,
            }
        );

    private float ArrivalOf(Flight flight, int number) => Duration * flight.Style.Duration + number * flight.Interval;

    private void DrawOne(
        CanvasPainter painter,
        in CanvasPose pose,
        Flight flight,
        int number,
        Vector2 origin,
        Vector2 end
    )
    {
        var chance = ChanceOf(number);
        var burst = BurstOf(flight.Time, chance.X);
        if (burst <= 0 && flight.Style.Grows)
            return;

        var rush = RushOf(flight, number, flight.Time);
        // The picture of a sprite holds its bleed, too.
        var growth = flight.Style.Grows
            ? Easing.Apply(burst, Ease.OutBack)
            : 1 + 2 * flight.Sprite.Bleed / flight.Sprite.Size.X;
        var half = Size * flight.Style.Size / 2 * growth * (1 - 0.2f * rush);
        if (Glow is not null)
        {
            // The light of the last moments stays behind as a tail.
            var uv = painter.Bake(Glow, 1).Uv;
            for (var i = rush > 0 ? TailLength : 0; i >= 0; i--)
            {
                var strength = 1 - i / (TailLength + 1f);
                var light = pose.Pack(GlowColor.WithAlpha(GlowColor.A * strength * strength), additive: true);
                var spot = PlaceOf(flight, number, chance, flight.Time - i * TailInterval, end);
                var lit = pose.Shifted(origin.X + spot.X, origin.Y - spot.Y);
                painter.Batch.Quad(null, lit.Matrix, Around(half * (0.8f + 1.2f * strength)), uv, light, light);
            }
        }

        var at = PlaceOf(flight, number, chance, flight.Time, end);
        var place = pose.Shifted(origin.X + at.X, origin.Y - at.Y);
        place.Matrix = Matrix3x2.CreateRotation((chance.Y - 0.5f) * burst * (1 - rush)) * place.Matrix;
        var color = pose.Pack(Color);
        var picture = painter.Bake(flight.Sprite, Size / flight.Sprite.Size.X * painter.Scale);
        painter.Batch.Quad(null, place.Matrix, Around(half), picture.Uv, color, color);
    }

    private Vector2 PlaceOf(Flight flight, int number, Vector2 chance, float time, Vector2 end)
    {
        var start =
            flight.From
            + Apart(number, flight.Count, chance.Y)
                * flight.Style.Spread
                * Easing.Apply(BurstOf(time, chance.X), Ease.OutCubic);
        start.Y += MathF.Sin((time + chance.X) * 5) * 4;
        var rush = RushOf(flight, number, time);
        if (rush <= 0)
            return start;

        var aside = Vector2.Normalize(new Vector2(flight.From.Y - end.Y, end.X - flight.From.X + 1e-3f));
        var middle = (start + end) / 2 + aside * Bend * flight.Style.Bend * (chance.Y * 2 - 1);
        middle.Y += Vector2.Distance(start, end) * flight.Style.Rise;
        var way = rush * rush * (1.6f - 0.6f * rush);
        return Vector2.Lerp(Vector2.Lerp(start, middle, way), Vector2.Lerp(middle, end, way), way);
    }

    private static float BurstOf(float time, float delay) => Math.Clamp((time - delay * Burst / 3) / Burst, 0, 1);

    /// <summary>From 0, when a sprite sets off to its goal, to 1.</summary>
    private float RushOf(Flight flight, int number, float time) =>
        Math.Clamp(1 - (ArrivalOf(flight, number) - time) / (Duration * flight.Style.Duration - Burst), 0, 1);

    private static Vector2 ChanceOf(int number)
    {
        var mixed = (uint)(number + 1) * 2654435761u;
        return new Vector2(mixed >> 8 & 255, mixed >> 16 & 255) / 255;
    }

    /// <summary>The places are those of a sunflower's seeds: as far from each other as they can be.</summary>
    private Vector2 Apart(int number, int count, float chance)
    {
        const float GoldenAngle = 2.39996f;
        var (y, x) = MathF.SinCos(number * GoldenAngle + chance);
        return new Vector2(x, y * 0.8f + 0.35f) * Spread * MathF.Sqrt((number + 0.5f) / count);
    }

    private static Area Around(float half) => new(-half, -half, half, half);

    private sealed class Flight
    {
        public required Sprite Sprite { get; init; }
        public required int Count { get; init; }
        public required Vector2 From { get; init; }
        public required float Interval { get; init; }

        /// <summary>Null for a flight to a fixed place.</summary>
        public required Rect? Target { get; init; }
        public required Vector2 To { get; init; }
        public required Action<int>? Told { get; init; }
        public required FlightStyle Style { get; init; }
        public float Time { get; set; }
        public int Arrived { get; private set; }

        public void TellArrived()
        {
            Arrived++;
            try
            {
                Told?.Invoke(Count - Arrived);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, Told?.Target);
            }
        }
    }
}
