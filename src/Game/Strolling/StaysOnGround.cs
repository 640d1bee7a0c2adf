namespace Torvik.Strolling;

/// <summary>Lets the clips of its animator carry it only where the player can walk: it slides along walls.</summary>
public sealed class StaysOnGround : Component, IRootMotion
{
    private NavAgent _agent = null!;

    public void OnRootMotion(Animator animator)
    {
        _agent.NextPosition += animator.DeltaPosition;
        Transform.Rotation *= animator.DeltaRotation;
    }

    protected override void OnCreate() => _agent = Need<NavAgent>();
}
