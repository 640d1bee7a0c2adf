namespace Torvik.Strolling;

/// <summary>Lets its animation clips move it only where the player can walk. At walls it slides along.</summary>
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
