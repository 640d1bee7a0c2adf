namespace Torvik.Strolling;

/// <summary>Tells the animator how fast its object walks: 0 stands, 1 is its agent's usual speed.</summary>
public sealed class WalkingPace : Component
{
    public static readonly AnimFloat Pace = new("Pace");

    private NavAgent _agent = null!;
    private Animator _animator = null!;
    private float _speed;

    protected override void OnCreate()
    {
        _agent = Need<NavAgent>();
        _animator = Need<Animator>();
        _speed = _agent.Speed;
    }

    protected override void OnFrame() => _animator.Set(Pace, _agent.Velocity.Flat().Length() / _speed);
}
