namespace Torvik.Cameras;

/// <summary>Lets the virtual camera beside it show one state. It can be anywhere in the world.</summary>
public sealed class StateShot : Component
{
    private VirtualCamera _camera = null!;

    public required CameraState State { get; set; }

    public int LivePriority { get; init; } = 10;

    internal void SetLive(bool isLive) => _camera.Priority = isLive ? LivePriority : -1;

    protected override void OnCreate()
    {
        _camera = Need<VirtualCamera>();
        SetLive(false);
    }

    protected override void OnEnable() => CameraStateManager.Instance?.Register(this);

    protected override void OnDisable() => CameraStateManager.Instance?.Unregister(this);
}
