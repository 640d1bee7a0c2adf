/*
 * Passes the hits of a PlayerAttack on as signals without their details: enabling subscribes to
 * the one found among the parents, and disabling unsubscribes from that same instance.
 */
using Torvik.Combat;
using Torvik.Hero.Attacks;

namespace Torvik.Hero.Reactions;

/// <summary>Belongs below the player: lets particles and sounds there answer each blow that hits.</summary>
public sealed class PlayerAttackSubscriber : Component
{
    private PlayerAttack? _attack;

    public Signal OnWeaponHit { get; init; } = [];
    public Signal OnPickaxeHit { get; init; } = [];

    protected override void OnEnable()
    {
        // Looked up again at each enable; if there is none, both signals stay silent.
        _attack = GetInParents<PlayerAttack>(inactive: true);
        _attack?.EnemyHit += TellWeaponHit;
        _attack?.RockHit += TellPickaxeHit;
    }

    protected override void OnDisable()
    {
        _attack?.EnemyHit -= TellWeaponHit;
        _attack?.RockHit -= TellPickaxeHit;
    }

    private void TellWeaponHit(HitInfo hit) => OnWeaponHit.Raise();

    private void TellPickaxeHit(MineableHitInfo hit) => OnPickaxeHit.Raise();
}
