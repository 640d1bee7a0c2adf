/*
 * Hands each force it is given to the movement in full, but to the animator only as a strength.
 */
using Torvik.Combat.Forces;

namespace Torvik.Hero.Reactions;

/// <summary>Lets forces push and pull the player, who staggers.</summary>
public sealed class PlayerExternalForceManager : BaseExternalForceManager
{
    private IPlayerMovement _movement = null!;
    private IPlayerAnimator _animator = null!;

    protected override void OnCreate()
    {
        _movement = Need<IPlayerMovement>();
        _animator = Need<IPlayerAnimator>();
    }

    protected override void ForceUpdate(Vector3 force)
    {
        _movement.SetExternalForce(force);
        // Length capped at 1: a force of length 0.4 gives 0.4, one of length 5 gives 1.
        _animator.SetAnimatorForceWorkingOnPlayer(Math.Min(1, force.Length()));
    }
}
