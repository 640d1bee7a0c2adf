using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Shows another place of the world, far away, in that place's own light. It belongs beside a virtual camera. If the
/// player opens map or equipment then, these have their own view.
/// </summary>
public sealed class Lookout : Component
{
    private VirtualCamera _camera = null!;
    private LookChange? _change;

    /// <summary>The place of the camera in the world. <see cref="Aim"/> is the point at which it looks.</summary>
    public required Vector3 Eye { get; init; }
    public required Vector3 Aim { get; init; }
    public required SceneLook Look { get; init; }

    /// <summary>The mode in which the player looks through it.</summary>
    public required UiAnimState Screen { get; init; }

    protected override void OnCreate() => _camera = Need<VirtualCamera>();

    protected override void OnEnable()
    {
        Transform.Position = Eye;
        Transform.Rotation = Angles.Look(Aim - Eye);
        Show(true);
    }

    protected override void OnFrame()
    {
        if (Screen.IsActive != _camera.Enabled)
            Show(Screen.IsActive);
    }

    protected override void OnDisable() => Show(false);

    private void Show(bool isShown)
    {
        _camera.Enabled = isShown;
        _change?.Undo();
        _change = isShown ? Looks.Change(_ => Look) : null;
        // The camera can't fly to such a place or back, so it jumps.
        CameraRig.Main?.Settle();
    }
}
