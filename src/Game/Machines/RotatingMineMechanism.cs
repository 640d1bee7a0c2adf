using Torvik.Cameras;
using Torvik.Hero;

namespace Torvik.Machines;

/// <summary>
/// A ring of walls round a hub that stands so that its gates lead nowhere, until it is turned. Nobody can be crushed by it:
/// it is only a picture while it turns, and the player watches.
/// </summary>
public sealed class RotatingMineMechanism : Component
{
    private const float TurnSeconds = 3;
    private const float GateSize = 7;

    private readonly List<Collider> _colliders = [];

    public required Transform Ring { get; init; }

    /// <summary>Degrees by which it stands off its open place.</summary>
    public required float ShutAngle { get; init; }

    /// <summary>Where ways lead through once it is open.</summary>
    public required IReadOnlyList<Vector3> Gates { get; init; }

    /// <summary>Looks at the first gate meanwhile.</summary>
    public GreatMoment? Moment { get; init; }

    /// <summary>As it was left at an earlier visit.</summary>
    public void Open()
    {
        Ring.LocalAngles = default;
        OpenGround();
    }

    public void RotateRing()
    {
        Moment.OrNull()?.Show();
        PlayerFacade.Instance?.Control.Lock(this);
        SwitchColliders(false);
        Ring.LocalRotateTo(default, TurnSeconds).SetEase(Ease.InOutSine).OnComplete(Arrive);
        CameraRig.Main?.Shake(1.2f, TurnSeconds);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Ring.GameObject.GetAllInChildren(_colliders);
        Ring.LocalAngles = new(0, ShutAngle, 0);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        PlayerFacade.Instance?.Control.Unlock(this);
    }

    private void Arrive()
    {
        SwitchColliders(true);
        PlayerFacade.Instance?.Control.Unlock(this);
        OpenGround();
        CameraRig.Main?.Shake(2, .3f);
    }

    private void SwitchColliders(bool areOn)
    {
        foreach (var collider in _colliders)
            collider.Enabled = areOn;
    }

    /// <summary>The ring looks the same everywhere but at its gates.</summary>
    private void OpenGround()
    {
        var shut = Angles.About(Vector3.UnitY, ShutAngle);
        foreach (var ground in Game.Current.Scenes.FindAll<NavSurface>())
        foreach (var gate in Gates)
        {
            ground.Rebuild(Bounds.Around(Transform.ToWorldPoint(gate), new(GateSize)));
            ground.Rebuild(Bounds.Around(Transform.ToWorldPoint(Vector3.Transform(gate, shut)), new(GateSize)));
        }
    }
}
