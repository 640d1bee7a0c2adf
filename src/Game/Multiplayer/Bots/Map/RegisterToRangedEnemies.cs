using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>Lets all bots on the map know of an enemy that shoots, as long as it has a target.</summary>
public sealed class RegisterToRangedEnemies : Component
{
    private Enemy _enemy = null!;
    private CoopMapEnemiesStatus? _registered;

    protected override void OnCreate()
    {
        _enemy = Need<Enemy>();
        _enemy.StateChanged += Register;
    }

    protected override void OnDisable() => Register(Enemy.State.None);

    protected override void OnDestroy() => _enemy.StateChanged -= Register;

    private void Register(Enemy.State state)
    {
        _registered.OrNull()?.RemoveFromRangedList(Transform);
        // Guards that only look after their own rocks are no threat to others.
        var isThreat = state == Enemy.State.Attack && Get<ITeamMember>()?.Team != TeamManager.Bystanders;
        _registered = isThreat ? CoopMapEnemiesStatus.Instance : null;
        _registered?.AddToRangedList(Transform);
    }
}
