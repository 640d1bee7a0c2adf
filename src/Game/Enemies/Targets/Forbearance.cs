using Torvik.Combat;

namespace Torvik.Enemies.Targets;

/// <summary>
/// Is a component of an enemy's eyes. It ignores everybody except those with whom the enemy is angry.
/// </summary>
public sealed class Forbearance : Component, IGameObjectFilter
{
    private EnemyAggroManager _aggro = null!;

    public bool IsPassing(GameObject candidate) => _aggro.IsAngryWith(candidate);

    protected override void OnCreate()
    {
        _aggro = GetInParents<EnemyAggroManager>(inactive: true)!;
        _aggro.Provoked += Need<TriggerDetector>().LookAgain;
    }

    protected override void OnDestroy() => _aggro.Provoked -= Need<TriggerDetector>().LookAgain;
}
