namespace Torvik.Strolling;

/// <summary>Tells the animator how fast its object walks: 0 stands, 1 is its agent's usual speed.</summary>
public sealed class WalkingPace : Component
{
    public static readonly AnimFloat Pace = new("Pace");

    /// <summary>How fast the steps follow each other: whoever runs away has quicker ones.</summary>
    public static readonly AnimFloat Haste = new("Haste", 1);

    private NavAgent _agent = null!;
    private Animator _animator = null!;
    private float _speed;

    protected override void OnCreate()
    {
        _agent = Need<NavAgent>();
        _animator = Need<Animator>();
        _speed = _agent.Speed;
    }

    protected override void OnFrame()
    {
        var pace = _agent.Velocity.Flat().Length() / _speed;
        _animator.Set(Pace, pace);
        _animator.Set(Haste, MathF.Max(1, pace));
    }
}
