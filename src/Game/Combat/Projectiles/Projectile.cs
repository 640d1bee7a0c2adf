namespace Torvik.Combat;

/// <summary>Flies from a pool to its destination and goes back to the pool.</summary>
public abstract class Projectile : Component, IProjectile
{
    private FlightArc _arc;
    private float _elapsed;
    private bool _isMoving;

    /// <summary>The pool that it belongs to.</summary>
    public required PoolData Pool { get; set; }

    /// <summary>Units a second.</summary>
    public float Speed { get; set; } = 25;

    /// <summary>How high the arc is.</summary>
    public float Curvature { get; set; } = 1;

    /// <summary>Units that it aims behind its destination: 1 lets the arc go through a target there.</summary>
    public float Overshoot { get; set; } = 1;

    public abstract event Action<HitInfo>? Hit;

    public event Action<IProjectile>? Disposed;

    public void Setup(Vector3 start, Vector3 destination, HitInfo info, IReadOnlyList<IGameObjectFilter> filters)
    {
        var aim = destination + (destination - start).Normalized() * Overshoot;
        _arc = new FlightArc(start, aim, Speed, Curvature);
        _elapsed = 0;
        _isMoving = true;
        Transform.Position = start;
        OnStarted(info, filters, _arc.Duration);
    }

    /// <param name="duration">Seconds of the flight.</param>
    protected abstract void OnStarted(HitInfo info, IReadOnlyList<IGameObjectFilter> filters, float duration);

    protected abstract void OnArrived();

    protected override void OnFrame()
    {
        if (!_isMoving)
            return;

        _elapsed += Time.Delta;
        var next = _arc.At(_elapsed);
        if (next != Transform.Position)
            Transform.LookAt(next);
        Transform.Position = next;
        if (_elapsed < _arc.Duration)
            return;
        _isMoving = false;
        OnArrived();
    }

    protected void Dispose()
    {
        if (!Pools.TryReturn(Pool, GameObject))
            return;
        _isMoving = false;
        Disposed?.Invoke(this);
    }
}
