using Torvik.Ui;

namespace Torvik.Cameras;

/// <summary>
/// Shows another place of the world, far from here, as it looks there. Belongs beside a virtual camera. Map and equipment,
/// opened meanwhile, have their own view.
/// </summary>
public sealed class Lookout : Component
{
    private VirtualCamera _camera = null!;
    private LookChange? _change;

    /// <summary>In the world, as is <see cref="Aim"/>.</summary>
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
        // There is no way there or back that a camera could fly.
        CameraRig.Main?.Settle();
    }
}
