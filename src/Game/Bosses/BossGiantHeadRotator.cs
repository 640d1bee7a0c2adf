namespace Torvik.Bosses;

/// <summary>Turns the head of the animator beside it, on top of whatever the head does by itself.</summary>
public sealed class BossGiantHeadRotator : Component
{
    private const float DegreesPerSecondBack = 120;

    private Animator _animator = null!;
    private float _angle;
    private bool _isHeld;

    /// <summary>Degrees to the right of its front. It comes back by itself after <see cref="Release"/>.</summary>
    public void TurnTo(float angle) => (_angle, _isHeld) = (angle, true);

    public void Release() => _isHeld = false;

    protected override void OnCreate() => _animator = Need<Animator>();

    protected override void OnEnable()
    {
        (_angle, _isHeld) = (0, false);
        _animator.Posing += Turn;
    }

    protected override void OnDisable() => _animator.Posing -= Turn;

    protected override void OnFrame()
    {
        if (!_isHeld)
            _angle = Numbers.MoveTowards(_angle, 0, DegreesPerSecondBack * Time.Delta);
    }

    private void Turn(Pose pose) => pose[J.Head].Y -= _angle;
}
