using Torvik.Mining;

namespace Torvik.Manipulators;

/// <summary>
/// Scenery that moves once to the place where it was authored, such as a boulder that rolls aside. It is there already
/// at every later visit.
/// </summary>
public sealed class MoveObject : Component
{
    private const float ShakeStrength = 1.5f;

    private BoolSaveContextProperty _isTriggered = null!;
    private TransformUtils.TransformData _target;

    /// <summary>Where and how it stands before it moves, relative to its parent.</summary>
    public required TransformUtils.TransformData Starting { get; init; }

    /// <summary>Seconds that the move takes.</summary>
    public float Duration { get; init; } = 2;

    /// <summary>Raised when it sets off. After an earlier visit, it is raised at once.</summary>
    public Signal OnTriggered { get; } = [];

    /// <summary>Raised when it has arrived, and likewise at later visits.</summary>
    public Signal OnFinished { get; } = [];

    public void Triggered(bool shakesCamera)
    {
        if (_isTriggered.Value)
            return;

        _isTriggered.Settle(true);
        if (shakesCamera)
            CameraRig.Main?.Shake(ShakeStrength, Duration);
        Transform.LocalMoveTo(_target.Position, Duration).SetEase(Ease.InOutSine).OnComplete(OnFinished.Raise);
        Transform.LocalRotateTo(Angles.FromRotation(_target.Rotation), Duration).SetEase(Ease.InOutSine);
        Transform.ScaleTo(_target.Scale, Duration).SetEase(Ease.InOutSine);
        OnTriggered.Raise();
    }

    protected override void OnCreate()
    {
        _isTriggered = new BoolSaveContextProperty(this, CaveKeys.Of(this, "move_object"));
        _target = Transform.Save(Space.Self);
        if (!_isTriggered.Value)
            Transform.Load(Starting, Space.Self);
    }

    // By now, neighbours that want to know of it have begun to listen.
    protected override void OnStart()
    {
        if (!_isTriggered.Value)
            return;

        OnTriggered.Raise();
        OnFinished.Raise();
    }
}
