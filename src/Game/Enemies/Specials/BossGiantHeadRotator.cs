namespace Torvik.Enemies.Specials;

/// <summary>Turns the head of the animator beside it, in addition to the head's own movements.</summary>
public sealed class BossGiantHeadRotator : Component
{
    private const float DegreesPerSecondBack = 120;

    /// <summary>Degrees to either side by which the head can follow a target.</summary>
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

    /// <summary>Lets the head follow a target, except while it is turned by <see cref="TurnTo"/>.</summary>
    /// <param name="speed">Degrees a second.</param>
    public void SetTarget(Transform target, float speed) => (_target, _speed) = (target, speed);

    /// <summary>Lets the head look ahead again.</summary>
    public void ReturnToDefaultPosition() => (_target, _speed) = (null, DegreesPerSecondBack);

    /// <summary>Turns the head by degrees to the right of its front, until <see cref="Release"/>.</summary>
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
