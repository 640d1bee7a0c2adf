using Torvik.Hero;

namespace Torvik.Cameras;

/// <summary>Stands where the player stands, so that cameras can follow it, and turns the view at corners.</summary>
[Order(-1100)]
public sealed class FollowPlayerGameObject : MonoSingleton<FollowPlayerGameObject>
{
    private Transform? _player;
    private Tween _turn;

    public enum RotateType
    {
        HalfCircle180,
        Left90,
        Right90,
        Forward,
    }

    /// <summary>Seconds of a turn.</summary>
    public float RotationTime { get; set; } = 2;

    /// <summary>The turn that <see cref="Rotate"/> makes.</summary>
    public RotateType RotateMode { get; set; }

    public void Rotate() =>
        TurnTo(
            RotateMode switch
            {
                RotateType.HalfCircle180 => 180,
                RotateType.Left90 => 90,
                RotateType.Right90 => -90,
                _ => 0,
            }
        );

    public void RotateBack() => TurnTo(0);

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
        if (_player.Exists())
            Transform.Position = _player.Position;
    }

    private void TurnTo(float yaw)
    {
        _turn.Kill();
        _turn = Transform.LocalRotateTo(new(0, yaw, 0), RotationTime);
    }
}
