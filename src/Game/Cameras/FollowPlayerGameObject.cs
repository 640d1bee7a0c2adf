using Torvik.Hero;

namespace Torvik.Cameras;

/// <summary>Is always where the player is, so that cameras can follow it. It turns the view at corners.</summary>
[Order(CameraRig.Turn - 100)]
public sealed class FollowPlayerGameObject : MonoSingleton<FollowPlayerGameObject>
{
    /// <summary>In world units. Nobody walks that far in a frame.</summary>
    private const float Elsewhere = 20;

    private Transform? _player;
    private Tween _turn;

    /// <summary>Seconds of a turn.</summary>
    public float RotationTime { get; set; } = 1.4f;

    /// <summary>Turns the view, by that many degrees to the right of the usual one.</summary>
    public void TurnTo(float yaw)
    {
        _turn.Kill();
        _turn = Transform.LocalRotateTo(new(0, yaw, 0), RotationTime).SetEase(Ease.InOutSine);
    }

    protected override void OnEnable() => PlayerFacade.OnInitialized(Bind);

    protected override void OnDisable() => PlayerFacade.Forget(Bind);

    protected override void OnLateFrame() => Follow();

    private void Bind()
    {
        _player = PlayerFacade.Instance?.Transform;
        Follow();
        CameraRig.Main?.Settle();
    }

    private void Follow()
    {
        if (!_player.Exists())
            return;

        // The view would still turn when the player has come home from a corner.
        if (Vector3.Distance(Transform.Position, _player.Position) > Elsewhere)
        {
            _turn.Kill();
            Transform.LocalAngles = default;
        }
        Transform.Position = _player.Position;
    }
}
