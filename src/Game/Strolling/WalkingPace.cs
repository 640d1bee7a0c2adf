namespace Torvik.Strolling;

/// <summary>Tells the animator how fast its object walks: 0 for standing, 1 for its agent's usual speed.</summary>
public sealed class WalkingPace : Component
{
    public static readonly AnimFloat Pace = new("Pace");

    /// <summary>How fast the steps follow each other. A character who runs away takes quicker ones.</summary>
    public static readonly AnimFloat Haste = new("Haste", 1);

    /// <summary>How quickly the legs follow the real speed: in about an eighth of a second.</summary>
    private const float Notice = 8;

    private NavAgent _agent = null!;
    private Animator _animator = null!;
    private float _speed;
    private Vector3 _last;
    private Vector3 _headway;

    protected override void OnCreate()
    {
        _agent = Need<NavAgent>();
        _animator = Need<Animator>();
        _speed = _agent.Speed;
    }

    protected override void OnFrame()
    {
        if (Time.Delta <= 0)
            return;

        // Characters who are held up stand still, and characters who are pushed aside take steps. Characters who are
        // put elsewhere do neither.
        var most = MathF.Max(_agent.Velocity.Flat().Length(), _speed) * Time.Delta;
        var step = Vector3.Zero.MoveTowards((Transform.Position - _last).Flat(), most);
        _last = Transform.Position;
        _headway = Vector3.Lerp(_headway, step / Time.Delta, MathF.Min(1, Notice * Time.Delta));
        var pace = _headway.Length() / _speed;
        _animator.Set(Pace, pace);
        _animator.Set(Haste, MathF.Max(1, pace));
    }
}
