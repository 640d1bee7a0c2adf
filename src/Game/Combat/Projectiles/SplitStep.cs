namespace Torvik.Combat;

/// <summary>
/// Comes apart where its flight ends, unless it has hurt somebody. Its parts fly on, and share its damage.
/// </summary>
public sealed class SplitStep : Component, IProjectileHitComponent
{
    private ProjectileBehaviour _projectile = null!;

    /// <summary>The pool of the parts: objects with a <see cref="ProjectileBehaviour"/>.</summary>
    public required PoolData Parts { get; init; }

    public int Count { get; init; } = 2;

    /// <summary>Degrees from the direction of the first part to that of the last.</summary>
    public float Angle { get; init; } = 80;

    /// <param name="part">The number of the part, from 0.</param>
    /// <returns>Degrees to the right of the direction in which the whole came.</returns>
    public float AngleOf(int part) => Count > 1 ? Angle * (part / (Count - 1f) - .5f) : 0;

    public void OnHit()
    {
        if (_projectile.Damage.Amount <= 0)
            return;

        var place = Transform.Position;
        var hit = _projectile.Damage with { Amount = Math.Max(1, _projectile.Damage.Amount / Count) };
        for (var i = 0; i < Count; i++)
        {
            var turn = Transform.Rotation * Angles.About(Vector3.UnitY, AngleOf(i));
            Pools.Get<ProjectileBehaviour>(Parts, at: place, turn: turn).Fire(hit, place, _projectile.TargetTransform);
        }
    }

    protected override void OnCreate() => _projectile = Need<ProjectileBehaviour>();
}
