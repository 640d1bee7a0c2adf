namespace Torvik.Enemies;

/// <summary>
/// Makes an enemy slow while it jumps or climbs from one ground to another, and lets it stand a moment on the other
/// side.
/// </summary>
public sealed class EnemyNavMeshLinksHandling : Component
{
    private const float Slowness = 5;

    private NavAgent _agent = null!;
    private float _speed;
    private bool _isLinking;

    protected override void OnCreate() => _agent = Need<NavAgent>();

    protected override void OnPhysicsStep()
    {
        if (_agent.IsOnLink == _isLinking)
            return;

        _isLinking = _agent.IsOnLink;
        if (_isLinking)
        {
            _speed = _agent.Speed;
            _agent.Speed /= Slowness;
        }
        else
        {
            _agent.Speed = _speed;
            _agent.Velocity = default;
        }
    }
}
