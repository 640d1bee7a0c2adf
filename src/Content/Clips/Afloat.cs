/*
 * Two endless tweens bob and rock the object about the local place and angles it had when it was
 * created. Enabling starts them and disabling kills them.
 */
namespace Torvik.Content.Clips;

/// <summary>Rises, sinks and rocks a little, as swimming things do.</summary>
public sealed class Afloat : Component
{
    private const float Rise = .16f;
    private const float RiseSeconds = 1.7f;
    private const float RockSeconds = 3;

    private static readonly Vector3 Tilt = new(2, 0, 2);

    private Vector3 _place;
    private Vector3 _angles;

    protected override void OnCreate() => (_place, _angles) = (Transform.LocalPosition, Transform.LocalAngles);

    protected override void OnEnable()
    {
        // Without this reset the tween would begin wherever it was last stopped: at the top, .16
        // up, it would have no way left to go.
        Transform.LocalPosition = _place;
        Transform.LocalAngles = _angles - Tilt;
        Transform.LocalMoveYTo(_place.Y + Rise, RiseSeconds).SetEase(Ease.InOutSine).SetLoops(-1, LoopType.Yoyo);
        Transform.LocalRotateTo(_angles + Tilt, RockSeconds).SetEase(Ease.InOutSine).SetLoops(-1, LoopType.Yoyo);
    }

    protected override void OnDisable() => Tween.KillAll(Transform);
}
