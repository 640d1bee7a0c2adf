/*
 * Keeps a shared rock whose networked Health is lowered only by its state authority. Hit and
 * Destroy send a strike there, and the changed Health then runs ShowHealth, which drops parts and
 * finally reports the destruction. The count of standing parts is local, so it follows from Health
 * and is not sent.
 */
using Torvik.Combat;
using Torvik.Mining;

namespace Torvik.Multiplayer;

/// <summary>A rock that all players of a match mine together. It loses its parts as its health goes.</summary>
public sealed partial class MatchRock : NetworkBehaviour, IDestructableMineable, IDetectable
{
    private int _standing;

    /// <summary>From the foot up.</summary>
    public required IReadOnlyList<RockPart> Parts { get; init; }

    [Networked(OnChanged = nameof(ShowHealth), Default = 1000)]
    public partial int Health { get; private set; }

    [Networked(Default = 1000)]
    public partial int MaxHealth { get; private set; }

    public bool IsDestroyed => Health <= 0;

    public bool IsDetectable => !IsDestroyed;

    public event Action<IDestructableMineable>? OnDestroyed;
    public event Action<IDetectable>? DetectionChanged;

    public bool CanBeHitFrom(Vector3 position, out float distance) =>
        RockUtility.CanBeHit(Transform, position, RockUtility.MaxHitDistance, out distance);

    public DestructableMineableHitInfo Hit(int damage)
    {
        RPC_Strike(damage);
        // IsDestroyed is read right after sending, so it may not yet reflect this strike when
        // another game has the authority.
        return new DestructableMineableHitInfo(isHard: false, isSuperHard: false, IsDestroyed);
    }

    void IDestructableMineable.Destroy() => RPC_Strike(Health);

    protected override void OnCreate()
    {
        base.OnCreate();
        _standing = Parts.Count;
    }

    [Rpc(From.All, To.StateAuthority)]
    private void Strike(int damage) => Health = Math.Max(0, Health - damage);

    private void ShowHealth()
    {
        RockUtility.Shake(Transform);
        RockParticlesSpawner.Instance?.SpawnDustParticle(Transform.Position + Vector3.UnitY, Color.White);
        // Rounding up keeps the last part until health is 0. With 4 parts and 600 of 1000 health,
        // 2.4 becomes 3 and the top part flies off; at 1 health one still stands. A big hit drops
        // several at once.
        for (var left = (int)MathF.Ceiling(Parts.Count * (float)Health / MaxHealth); _standing > left; )
            Parts[--_standing]
                .ThrowAway(
                    RockUtility.ExplosionForce,
                    Transform.Position,
                    RockUtility.ExplosionRadius,
                    allowParticles: true
                );
        if (!IsDestroyed)
            return;
        Need<Collider>().Enabled = false;
        OnDestroyed?.Invoke(this);
        DetectionChanged?.Invoke(this);
    }
}
