using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Multiplayer;

/// <summary>Lets everybody on the map know of an enemy who shoots, as long as it has somebody before it.</summary>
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
        // Guards who only mind their own rocks threaten nobody else.
        var isThreat = state == Enemy.State.Attack && Get<ITeamMember>()?.Team != TeamManager.Bystanders;
        _registered = isThreat ? CoopMapEnemiesStatus.Instance : null;
        _registered?.AddToRangedList(Transform);
    }
}
