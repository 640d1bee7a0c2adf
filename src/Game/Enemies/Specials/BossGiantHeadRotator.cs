namespace Torvik.Enemies.Specials;

/// <summary>Turns the head of the animator beside it, on top of whatever the head does by itself.</summary>
public sealed class BossGiantHeadRotator : Component
{
    private const float DegreesPerSecondBack = 120;

    /// <summary>Degrees to either side by which it looks after somebody.</summary>
    private const float WidestLook = 60;

    private Animator _animator = null!;
    private Transform? _target;
    private float _speed;
    private float _angle;
    private bool _isHeld;

    private float AngleOfTarget
    {
        get
        {
            if (!_target.Exists())
                return 0;

            var way = Transform.ToLocalDirection(_target.Position - Transform.Position);
            return Math.Clamp(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), -WidestLook, WidestLook);
        }
    }

    /// <summary>It keeps an eye on somebody, except while it is turned by <see cref="TurnTo"/>.</summary>
    /// <param name="speed">Degrees a second.</param>
    public void SetTarget(Transform target, float speed) => (_target, _speed) = (target, speed);

    /// <summary>It looks ahead again.</summary>
    public void ReturnToDefaultPosition() => (_target, _speed) = (null, DegreesPerSecondBack);

    /// <summary>Degrees to the right of its front, until <see cref="Release"/>.</summary>
    public void TurnTo(float angle) => (_angle, _isHeld) = (angle, true);

    public void Release() => _isHeld = false;

    protected override void OnCreate() => _animator = Need<Animator>();

    protected override void OnEnable()
    {
        (_angle, _isHeld) = (0, false);
        ReturnToDefaultPosition();
        _animator.Posing += Turn;
    }

    protected override void OnDisable() => _animator.Posing -= Turn;

    protected override void OnFrame()
    {
        if (!_isHeld)
            _angle = Numbers.MoveTowards(_angle, AngleOfTarget, _speed * Time.Delta);
    }

    private void Turn(Pose pose) => pose[J.Head].Y -= _angle;
}
