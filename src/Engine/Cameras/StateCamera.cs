namespace Engine;

/// <summary>
/// Shows the camera that belongs to its animator's state. The cameras are its children and do not compete by
/// themselves.
/// </summary>
public sealed class StateCamera : VirtualCamera
{
    private readonly ShotList _shots = new();

    public required Animator States { get; set; }

    /// <summary>The cameras by the name of their state. In a state without one, the camera before it stays.</summary>
    public Dictionary<string, VirtualCamera> Cameras { get; set; } = [];

    public VirtualCamera? Current => _shots.Live;

    public override void Settle()
    {
        base.Settle();
        foreach (var camera in Cameras.Values)
            if (camera.Exists())
                camera.Settle();
    }

    private protected override View WorkOut(in CameraMoment moment)
    {
        var wanted = States.State is { } state ? Cameras.GetValueOrDefault(state) : null;
        if (wanted.Exists() && wanted != _shots.Live)
            _shots.Go(wanted, moment.IsFresh ? 0 : wanted.Blend ?? CameraRig.Main?.Blend ?? 0);
        return _shots.Live is null ? base.WorkOut(moment) : _shots.See(moment.Seconds, moment.Aspect);
    }
}
