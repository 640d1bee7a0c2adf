using Torvik.Combat.Forces;

namespace Torvik.Enemies;

/// <summary>Lets an enemy slide back over the ground when it is shoved. It walks on once it has caught itself.</summary>
public sealed class EnemyPushManager : Component, ICanBePushed
{
    private NavAgent? _agent;
    private DragForce? _push;

    public void Push(Vector3 direction, float initialForce, float forceReductionSpeed)
    {
        _push = DragForce.Push(direction, initialForce, forceReductionSpeed);
        LetWalk(false);
    }

    protected override void OnCreate() => _agent = Get<NavAgent>();

    protected override void OnDisable() => End();

    protected override void OnPhysicsStep()
    {
        if (_push is null)
            return;

        MoveTo(Transform.Position + _push.Evaluate() * Time.Delta);
        if (_push.IsExpired)
            End();
    }

    // An agent knows where the ground ends.
    private void MoveTo(Vector3 place)
    {
        _agent?.NextPosition = place;
        Transform.Position = _agent is { IsOnMesh: true } ? _agent.NextPosition : place;
    }

    private void End()
    {
        if (_push is null)
            return;

        _push = null;
        LetWalk(true);
    }

    private void LetWalk(bool value)
    {
        _agent?.UpdatePosition = value;
        _agent?.UpdateRotation = value;
    }
}
