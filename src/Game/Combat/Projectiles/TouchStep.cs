namespace Torvik.Combat;

/// <summary>
/// Hurts the first target that it touches on its way, by the hit box beside it. After that it is spent.
/// </summary>
public sealed class TouchStep : Component, IProjectileFireComponent, IProjectileHitComponent
{
    private ProjectileBehaviour _projectile = null!;
    private HitTrigger _box = null!;

    public void OnFire() => _box.ActivateWithNoTimeLimit(_projectile.Damage);

    public void OnHit() => _box.Deactivate();

    protected override void OnCreate()
    {
        _projectile = Need<ProjectileBehaviour>();
        _box = Need<HitTrigger>();
        _box.Hit += End;
    }

    protected override void OnDestroy() => _box.Hit -= End;

    private void End(HitInfo hit)
    {
        _projectile.Damage = default;
        _projectile.SetHit();
    }
}
