namespace Torvik.Combat;

/// <summary>
/// A trigger that hits everything that is or comes inside while it is armed, each target once. It uses the collider
/// beside it.
/// </summary>
public sealed class HitTrigger : Component, IHitBox
{
    private const float EffectHeight = 1;

    private readonly List<IHittable> _hitList = new(16);
    private readonly List<IGameObjectFilter> _filters = new(2);
    private IReadOnlyList<IGameObjectFilter> _externalFilters = [];
    private Collider? _trigger;
    private HitInfo _currentHitInfo;
    private float _activeTime;
    private bool _hasNoTimeLimit;
    private bool _hasMetTargets;
    private bool _canHitMultiple;

    /// <summary>One bit for each layer that it may hit.</summary>
    public uint HitMask { get; set; } = Layers.All;

    /// <summary>The pool of an effect where a target was hit. Its object goes back there by itself.</summary>
    public PoolData? HitEffectPool { get; set; }

    /// <summary>True if every hit is critical.</summary>
    [Runtime]
    public bool IsCriticalHit { get; set; }

    /// <summary>The effect that is put on everybody whom it hits.</summary>
    [Runtime]
    public EffectInfo? Effect { get; private set; }

    /// <summary>Raised after each hit, with all targets since it was armed.</summary>
    public event Action<IReadOnlyList<IHittable>>? EnemiesHit;

    /// <summary>Raised after each hit, with the hit that the target got.</summary>
    public event Action<HitInfo>? Hit;

    /// <summary>Raised after each hit, with what it did to the target.</summary>
    public event Action<HitResult>? HitCompleted;

    public void Activate(HitInfo info, float duration, bool canHitMultipleTimesOneObject = false)
    {
        _hasNoTimeLimit = false;
        Arm(info, duration, canHitMultipleTimesOneObject);
    }

    /// <summary>Arms it until <see cref="Deactivate"/>.</summary>
    public void ActivateWithNoTimeLimit(HitInfo info, bool canHitMultipleTimesOneObject = false)
    {
        _hasNoTimeLimit = true;
        Arm(info, 0, canHitMultipleTimesOneObject);
    }

    public void Deactivate()
    {
        Enabled = false;
        if (_trigger.Exists())
            _trigger.Enabled = false;
    }

    public void SetHitMask(uint mask) => HitMask = mask;

    public void SetEffect(EffectInfo? effect) => Effect = effect;

    public void SetHitFilters(IReadOnlyList<IGameObjectFilter> filters) => _externalFilters = filters;

    protected override void OnCreate()
    {
        FindParts();
        // It may have been armed before its first frame.
        if (_activeTime <= 0 && !_hasNoTimeLimit)
            Deactivate();
    }

    protected override void OnDisable() => Deactivate();

    protected override void OnPhysicsStep()
    {
        // The collider meets its targets in the first step, and only then the time begins to run.
        if (!_hasMetTargets)
        {
            _hasMetTargets = true;
            return;
        }

        _activeTime -= Time.Delta;
        if (_activeTime <= 0 && !_hasNoTimeLimit)
            Deactivate();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        var target = other.GameObject;
        if (!_filters.ArePassing(target) || !_externalFilters.ArePassing(target))
            return;
        if (target.IsInLayer(HitMask) && target.Get<IHittable>() is { } hittable)
            Deliver(hittable);
    }

    private void FindParts()
    {
        _trigger = Get<Collider>();
        if (_trigger is not null)
            _trigger.IsTrigger = true;
        GameObject.GetAllInChildren(_filters);
    }

    private void Arm(HitInfo info, float duration, bool canHitMultiple)
    {
        _canHitMultiple = canHitMultiple;
        _currentHitInfo = info;
        _hitList.Clear();
        _activeTime = duration;
        _hasMetTargets = false;
        if (_trigger.Exists())
        {
            // It is switched off first: a second blow, while the first still goes on, has to meet targets anew that are
            // already inside.
            _trigger.Enabled = false;
            _trigger.Enabled = true;
        }
        Enabled = true;
    }

    private void Deliver(IHittable target)
    {
        if (_hitList.Contains(target))
            return;

        var place = target.GameObject.Transform.Position + new Vector3(0, EffectHeight, 0);
        if (HitEffectPool != null)
            Pools.Get(HitEffectPool, at: place, turn: Quaternion.Identity);

        var info = (_currentHitInfo with { IsCritical = IsCriticalHit }).On(target);
        if (Effect != null)
            (target as LegacyHealth)?.AddEffect(Effect, info);
        var result = target.OnHit(info);
        if (!_canHitMultiple)
            _hitList.Add(target);
        EnemiesHit?.Invoke(_hitList);
        Hit?.Invoke(info);
        HitCompleted?.Invoke(result);
    }
}
