using Torvik.Combat;
using Torvik.Combat.Forces;

namespace Torvik.Enemies;

/// <summary>
/// Lets an enemy slide back over the ground when it is shoved. It walks on once it has caught itself.
/// </summary>
public sealed class EnemyPushManager : Component, ICanBePushed
{
    /// <summary>
    /// The force of the last blow is this many times as large: it sends a body off for longer than it would need to
    /// catch itself.
    /// </summary>
    private const float LastPush = 2.4f;
    private const float LastDrag = .8f;

    private IHealth? _health;
    private NavAgent? _agent;
    private DragForce? _push;

    /// <summary>A heavy enemy is pushed less.</summary>
    public float Weight { get; set; } = 1;

    public void Push(Vector3 direction, float initialForce, float forceReductionSpeed)
    {
        var isLast = _health is { IsDead: true };
        _push = DragForce.Push(
            direction,
            initialForce * (isLast ? LastPush : 1) / Weight,
            forceReductionSpeed * (isLast ? LastDrag : 1) / Weight
        );
        LetWalk(false);
    }

    protected override void OnCreate()
    {
        _agent = Get<NavAgent>();
        _health = Get<IHealth>();
    }

    protected override void OnDisable() => End();

    protected override void OnPhysicsStep()
    {
        if (_push is null)
            return;

        MoveTo(Transform.Position + _push.Evaluate() * Time.Delta);
        if (_push.IsExpired)
            End();
    }

    // Walkable ground ends where walls and rocks begin.
    private void MoveTo(Vector3 place)
    {
        if (_agent is not null)
            Game.Current.Navigation.Walk(Transform.Position, place, out place);
        _agent?.NextPosition = place;
        Transform.Position = place;
    }

    private void End()
    {
        if (_push is null)
            return;

        _push = null;
        LetWalk(true);
    }

    private void LetWalk(bool value) => _agent?.UpdatePosition = value;
}
