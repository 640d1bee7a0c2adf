namespace Torvik.Cameras;

/// <summary>Shows another place of the world, far from here, as it looks there. Belongs beside a virtual camera.</summary>
public sealed class Lookout : Component
{
    private LookChange? _change;

    /// <summary>In the world, as is <see cref="Aim"/>.</summary>
    public required Vector3 Eye { get; init; }
    public required Vector3 Aim { get; init; }
    public required SceneLook Look { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        Transform.Position = Eye;
        Transform.Rotation = Angles.Look(Aim - Eye);
        CameraRig.Main?.Settle();
        _change = Looks.Change(_ => Look);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _change?.Undo();
        // There is no way back that a camera could fly.
        CameraRig.Main?.Settle();
    }
}
