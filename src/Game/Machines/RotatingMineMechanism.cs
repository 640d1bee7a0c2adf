using Torvik.Cameras;
using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>
/// A ring of walls round a hub that stands so that its gates lead nowhere, until it is turned. The player stands still and
/// watches meanwhile.
/// </summary>
public sealed class RotatingMineMechanism : Component
{
    /// <summary>From its shut place to the open one.</summary>
    public const float TurnSeconds = 3;

    private const float GateSize = 7;

    public required Transform Ring { get; init; }

    /// <summary>Degrees by which it stands off its open place.</summary>
    public required float ShutAngle { get; init; }

    /// <summary>Where ways lead through once it is open.</summary>
    public required IReadOnlyList<Vector3> Gates { get; init; }

    /// <summary>Looks at the first gate meanwhile.</summary>
    public GreatMoment? Moment { get; init; }

    /// <summary>It stands open: it has just arrived there, or was left so at an earlier visit.</summary>
    public Signal OnTurned { get; } = [];

    /// <summary>As it was left at an earlier visit.</summary>
    public void Open()
    {
        Ring.LocalAngles = default;
        OpenGround();
        OnTurned.Raise();
    }

    public void RotateRing()
    {
        Moment.OrNull()?.Show();
        PlayerFacade.Instance?.Films.Lock(this);
        Ring.LocalRotateTo(default, TurnSeconds).SetEase(Ease.InOutSine).OnComplete(Arrive);
        CameraRig.Main?.Shake(1.2f, TurnSeconds);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Ring.LocalAngles = new(0, ShutAngle, 0);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PlayerFacade.Instance?.Films.Unlock(this);
    }

    private void Arrive()
    {
        PlayerFacade.Instance?.Films.Unlock(this);
        Open();
        CameraRig.Main?.Shake(2, .3f);
    }

    /// <summary>The ring looks the same everywhere but where its gates were, are and have passed by.</summary>
    private void OpenGround()
    {
        var shut = Angles.About(Vector3.UnitY, ShutAngle);
        foreach (var ground in Game.Current.Scenes.FindAll<NavSurface>())
        foreach (var gate in Gates)
        {
            var (now, before) = (Transform.ToWorldPoint(gate), Transform.ToWorldPoint(Vector3.Transform(gate, shut)));
            var reach = Vector3.Abs(now - before) / 2 + new Vector3(GateSize);
            ground.Rebuild(Bounds.Around((now + before) / 2, reach));
        }
    }
}
