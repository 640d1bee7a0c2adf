using Torvik.Combat.Forces;

namespace Torvik.Hero.Reactions;

/// <summary>Keeps a player who was pushed from walking until he has caught himself.</summary>
public sealed class PlayerPushManager : Component, ICanBePushed
{
    private PlayerFacade _player = null!;
    private DragForce? _push;

    public void Push(Vector3 direction, float initialForce, float forceReductionSpeed)
    {
        if (_player.Health.IsDead)
            return;

        _push = DragForce.Push(direction, initialForce, forceReductionSpeed);
        _player.ForceManager.ApplyExternalForce(_push);
        _player.Control.Lock(this);
        _player.Animator.ToggleMovementAnimation(false);
        _player.Animator.PlayCustomAnimation(PlayerAnimatorHashes.Stagger);
        _player.Inventory.HideRangedIndicator();
    }

    protected override void OnCreate() => _player = Need<PlayerFacade>();

    protected override void OnDisable() => End();

    protected override void OnPhysicsStep()
    {
        if (_push is { IsExpired: true })
            End();
    }

    private void End()
    {
        if (_push is null)
            return;

        _push = null;
        _player.Control.Unlock(this);
        // If he is also stunned, the end of that stun gives back control and movement.
        if (_player.IsStunned)
            return;

        _player.Animator.ToggleMovementAnimation(true);
        if (!_player.Health.IsDead)
            _player.Inventory.ShowRangedIndicator();
    }
}
