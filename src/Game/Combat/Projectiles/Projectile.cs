namespace Torvik.Combat;

/// <summary>Flies from a pool to its destination and goes back to the pool.</summary>
public abstract class Projectile : Component, IProjectile
{
    private FlightArc _arc;
    private float _elapsed;
    private float _ahead;
    private bool _isMoving;

    /// <summary>The pool that it belongs to.</summary>
    public required PoolData Pool { get; set; }

    /// <summary>Its speed, in world units a second.</summary>
    public float Speed { get; set; } = 25;

    /// <summary>Seconds that even the shortest flight takes.</summary>
    public float ShortestFlight { get; set; }

    /// <summary>How high the arc is.</summary>
    public float Curvature { get; set; } = 1;

    /// <summary>
    /// World units by which it aims beyond its destination: 1 lets the arc go through a target there.
    /// </summary>
    public float Overshoot { get; set; } = 1;

    /// <summary>One bit for each layer that it can't fly through, such as those of rocks and walls.</summary>
    public uint ObstacleMask { get; set; }

    /// <summary>The pool of an effect where something stops it. Its object goes back there by itself.</summary>
    public PoolData? ObstacleEffectPool { get; set; }

    public abstract event Action<HitInfo>? Hit;

    public event Action<IProjectile>? Disposed;

    public void Setup(Vector3 start, Vector3 destination, HitInfo info, IReadOnlyList<IGameObjectFilter> filters)
    {
        var aim = destination + (destination - start).Normalized() * Overshoot;
        _arc = new FlightArc(start, aim, Speed, Curvature, ShortestFlight);
        _elapsed = _ahead = 0;
        _isMoving = true;
        Transform.Position = start;
        OnStarted(info, filters, _arc.Duration);
    }

    /// <summary>The place where it comes down.</summary>
    protected Vector3 End => _arc.At(_arc.Duration);

    /// <param name="duration">Seconds of the flight.</param>
    protected abstract void OnStarted(HitInfo info, IReadOnlyList<IGameObjectFilter> filters, float duration);

    protected abstract void OnArrived();

    /// <summary>
    /// Moves it only as far as the next picture is about to show it. One long frame would otherwise carry it past a
    /// target that stands in its way.
    /// </summary>
    protected override void OnPhysicsStep()
    {
        if (!_isMoving)
            return;

        var shown = MathF.Min(_elapsed + Time.RealDelta * Time.Scale, _arc.Duration);
        _ahead = MathF.Min(_ahead + Time.Delta, shown);
        var next = _arc.At(_ahead);
        if (Game.Current.Physics.Line(Transform.Position, next, ObstacleMask) == null)
            Transform.Position = next;
    }

    protected override void OnFrame()
    {
        if (!_isMoving)
            return;

        Transform.Position = _arc.At(_elapsed);

        // However long the frame was, it goes no further than to its end.
        _elapsed = _ahead = MathF.Min(_elapsed + Time.Delta, _arc.Duration);
        var next = _arc.At(_elapsed);
        var obstacle = Game.Current.Physics.Line(Transform.Position, next, ObstacleMask);
        MoveTo(obstacle?.Point ?? next);
        if (obstacle == null && _elapsed < _arc.Duration)
            return;

        _isMoving = false;
        if (obstacle != null)
            OnStopped();
        else
            OnArrived();
    }

    /// <summary>Called when an obstacle has stopped it.</summary>
    protected virtual void OnStopped()
    {
        if (ObstacleEffectPool != null)
            Pools.Get(ObstacleEffectPool, at: Transform.Position);
    }

    private void MoveTo(Vector3 next)
    {
        // A thing that falls straight down hangs as it was made: it has no direction to look in, and would lie across
        // its way.
        const float Steepest = .02f;

        var way = next - Transform.Position;
        if (way.Flat().Length() > way.Length() * Steepest)
            Transform.LookAt(next);
        Transform.Position = next;
    }

    protected void Dispose()
    {
        if (!Pools.TryReturn(Pool, GameObject))
            return;
        _isMoving = false;
        Disposed?.Invoke(this);
    }
}
