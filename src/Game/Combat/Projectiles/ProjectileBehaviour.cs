namespace Torvik.Combat;

/// <summary>
/// A thing that flies, put together from the steps beside it. It calls each step at the right moment. The steps move
/// it, do its damage and show it. Each life out of a pool begins anew.
/// </summary>
public sealed class ProjectileBehaviour : Component
{
    private IReadOnlyList<IProjectileFireComponent> _fireSteps = [];
    private IReadOnlyList<IProjectileFlyComponent> _flySteps = [];
    private IReadOnlyList<IProjectileHitComponent> _hitSteps = [];
    private bool _isOver;

    [Runtime]
    public HitInfo Damage { get; set; }

    /// <summary>The place from which it was fired.</summary>
    [Runtime]
    public Vector3 StartPoint { get; set; }

    /// <summary>The target; null for nobody.</summary>
    [Runtime]
    public Transform? TargetTransform { get; set; }

    [Runtime]
    public bool IsHit { get; private set; }

    public void Fire(HitInfo hit, Vector3 startPoint, Transform? target)
    {
        (Damage, StartPoint, TargetTransform) = (hit, startPoint, target);
        Fire();
    }

    /// <summary>Fires it, with the values that it was given before.</summary>
    public void Fire()
    {
        foreach (var step in _fireSteps)
            step.OnFire();
    }

    /// <summary>Ends its flight with this physics step.</summary>
    public void SetHit() => IsHit = true;

    protected override void OnCreate()
    {
        _fireSteps = GetAll<IProjectileFireComponent>();
        _flySteps = GetAll<IProjectileFlyComponent>();
        _hitSteps = GetAll<IProjectileHitComponent>();
    }

    protected override void OnEnable() => (IsHit, _isOver) = (false, false);

    protected override void OnPhysicsStep()
    {
        if (_isOver)
            return;

        foreach (var step in _flySteps)
            step.OnMovementUpdate();
        if (!IsHit)
            return;

        _isOver = true;
        foreach (var step in _hitSteps)
            step.OnHit();
    }
}
