namespace Torvik.Strolling;

/// <summary>What an avatar can do besides walking. The number is the "ID" for its animator.</summary>
public enum CustomAnimations
{
    Reaching,
    Attack,
    Victory1,
    Victory2,
    Victory3,
    Victory4,
}

/// <summary>Steers an object to a target through its animator alone: the animation clips move the object.</summary>
public sealed class AvatarController : Component
{
    public static readonly AnimFloat Side = new("Side");
    public static readonly AnimFloat Speed = new("Speed");
    public static readonly AnimTrigger Change = new("Change");
    public static readonly AnimInt Id = new("ID");

    private const float StandingDistance = 1.3f;

    /// <summary>The distance at which it stops turning. It stops walking a little later.</summary>
    private const float FacingDistance = 1.6f;

    private const float WidestAngle = 179;
    private const float TurningHaste = 3;
    private const float WalkingHaste = 5;

    private Animator _animator = null!;
    private float _side;
    private float _speed;

    public required Transform Target { get; set; }
    public float MaxSpeed { get; set; } = 1;
    public float DesiredSpeed { get; set; } = 1;

    /// <summary>The part of its speed that it gives up, by the degrees between its front and the target.</summary>
    public Curve SpeedByAngle { get; set; } = Curve.Linear((0, 0), (180, 1));

    public void PlayCustomAnimation(CustomAnimations animation) => PlayCustomAnimation((int)animation);

    /// <param name="id">The "ID" by which the animator chooses the animation.</param>
    public void PlayCustomAnimation(int id)
    {
        _animator.Set(Id, id);
        _animator.Fire(Change);
    }

    protected override void OnCreate() => _animator = Need<Animator>();

    protected override void OnFrame()
    {
        var way = Transform.ToLocalDirection(Target.Position - Transform.Position);
        var distance = way.Length();
        var angle = Vectors.Angle(Vector3.UnitZ, way);
        var side = Numbers.Map(way.X > 0 ? angle : -angle, -WidestAngle, WidestAngle, -1, 1);
        var speed = (DesiredSpeed - MathF.Abs(SpeedByAngle.At(angle)) * MaxSpeed) / MaxSpeed;
        _side += ((distance < FacingDistance ? 0 : side) - _side) * MathF.Min(1, Time.Delta * TurningHaste);
        _speed += ((distance < StandingDistance ? 0 : speed) - _speed) * MathF.Min(1, Time.Delta * WalkingHaste);
        _animator.Set(Side, _side);
        _animator.Set(Speed, _speed);
    }
}
