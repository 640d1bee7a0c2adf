namespace Torvik.Combat;

/// <summary>Hits by touching, with the <see cref="HitTrigger"/> beside it.</summary>
public sealed class SimpleProjectile : Projectile
{
    /// <summary>
    /// The time for which the hit box works, as a multiple of the flight's: players may step on a shot that lies on the
    /// ground.
    /// </summary>
    private const float HitTimeFactor = 1.5f;

    private HitTrigger _hitTrigger = null!;
    private int _hitTargets;
    private float _lifetime;
    private bool _isStuck;

    /// <summary>After this many hits it is used up at once. The end of the flight counts as one.</summary>
    public int HowManyTargetsCanHit { get; set; } = 3;

    /// <summary>Seconds for which it flies on after its first hit.</summary>
    public float LifetimeAfterHit { get; set; }

    /// <summary>Seconds for which it sticks where it ends, as a spear does. It doesn't hurt anybody any more.</summary>
    public float StickSeconds { get; set; }

    private bool IsUsedUp => _hitTargets > 0 && (_lifetime <= 0 || _hitTargets >= HowManyTargetsCanHit);

    public override event Action<HitInfo>? Hit
    {
        add => _hitTrigger.Hit += value;
        remove => _hitTrigger.Hit -= value;
    }

    protected override void OnCreate()
    {
        _hitTrigger = Need<HitTrigger>();
        _hitTrigger.HitCompleted += OnHitCompleted;
    }

    protected override void OnDestroy() => _hitTrigger.HitCompleted -= OnHitCompleted;

    protected override void OnStarted(HitInfo info, IReadOnlyList<IGameObjectFilter> filters, float duration)
    {
        CancelCalls();
        _isStuck = false;
        _hitTargets = 0;
        _lifetime = LifetimeAfterHit;
        _hitTrigger.SetHitFilters(filters);
        _hitTrigger.IsCriticalHit = info.IsCritical;
        _hitTrigger.Activate(info, duration * HitTimeFactor);
    }

    protected override void OnArrived() => _hitTargets++;

    protected override void OnStopped()
    {
        base.OnStopped();
        Finish();
    }

    protected override void OnPhysicsStep()
    {
        if (!IsUsedUp)
            base.OnPhysicsStep();
    }

    protected override void OnFrame()
    {
        if (_isStuck)
            return;

        // Targets that were hit count first, and then it flies on: the next physics step is the first to meet a target
        // at its new place.
        if (_hitTargets > 0)
            _lifetime -= Time.Delta;
        if (IsUsedUp)
            Finish();
        else
            base.OnFrame();
    }

    private void Finish()
    {
        if (StickSeconds <= 0)
        {
            Dispose();
            return;
        }
        _isStuck = true;
        _hitTrigger.Deactivate();
        Later(StickSeconds, Dispose);
    }

    private void OnHitCompleted(HitResult result) => _hitTargets++;
}
