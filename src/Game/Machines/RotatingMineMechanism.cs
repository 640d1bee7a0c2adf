using Torvik.Cameras;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Places;

namespace Torvik.Machines;

/// <summary>
/// A ring of walls round a hub. Its gates lead nowhere until it is turned. The player stands still and watches while it
/// turns.
/// </summary>
public sealed class RotatingMineMechanism : Component
{
    /// <summary>Seconds from its shut place to the open one.</summary>
    public const float TurnSeconds = 3;

    private const float GateSize = 7;

    /// <summary>
    /// The colliders of rocks that grow in the ring. They are off while it turns, so that they push nobody. Its walls
    /// stay on: ways are found by them at that time.
    /// </summary>
    private readonly ColliderRegistry _rocks = new();
    private Tween _turn;

    public required Transform Ring { get; init; }

    /// <summary>Degrees between its shut place and its open one.</summary>
    public required float ShutAngle { get; init; }

    /// <summary>The places where ways lead through once it is open.</summary>
    public required IReadOnlyList<Vector3> Gates { get; init; }

    /// <summary>Shows the first gate while the ring turns.</summary>
    public GreatMoment? Moment { get; init; }

    /// <summary>Raised when it is open: it has just been turned, or was left so at an earlier visit.</summary>
    public Signal OnTurned { get; } = [];

    /// <summary>True if it shuts again once the player has left the cave.</summary>
    public bool ShutsBehindPlayer { get; init; }

    /// <summary>Degrees between its present place and its open one.</summary>
    [Runtime]
    public float Angle { get; private set; }

    /// <summary>Opens it at once, as it was left at an earlier visit.</summary>
    public void Open() => Settle(0);

    public void RotateRing() => RotateRing(0);

    /// <param name="degrees">The degrees that are left to its open place.</param>
    public void RotateRing(float degrees)
    {
        _turn.Kill(complete: true);
        Moment.OrNull()?.Show();
        PlayerFacade.Instance?.Films.Lock(this);
        _rocks.Clear();
        _rocks.Register(
            Ring.GameObject.GetAllInChildren<ManagedRock>(inactive: true)
                .SelectMany(static rock => rock.GetAllInChildren<Collider>(inactive: true))
        );
        _rocks.DisableAll();
        _turn = Ring.LocalRotateTo(new(0, degrees, 0), TurnSeconds)
            .SetEase(Ease.InOutSine)
            .OnComplete(() => Arrive(degrees));
        CameraRig.Main?.Shake(1.2f, TurnSeconds);
    }

    protected override void OnCreate()
    {
        Angle = ShutAngle;
        Ring.LocalAngles = new(0, ShutAngle, 0);
    }

    protected override void OnEnable() => CaveTrigger.PlayerLocationChanged += ShutLater;

    protected override void OnDisable()
    {
        CaveTrigger.PlayerLocationChanged -= ShutLater;
        PlayerFacade.Instance?.Films.Unlock(this);
    }

    private void ShutLater()
    {
        if (ShutsBehindPlayer && Angle != ShutAngle && !CaveTrigger.IsPlayerInCave)
            Later(TurnSeconds, Shut);
    }

    /// <summary>Shuts it, unless the player has come back by now and would see that.</summary>
    private void Shut()
    {
        if (!CaveTrigger.IsPlayerInCave)
            Settle(ShutAngle);
    }

    private void Arrive(float degrees)
    {
        PlayerFacade.Instance?.Films.Unlock(this);
        _rocks.RestoreAll();
        Settle(degrees);
        CameraRig.Main?.Shake(2, .3f);
    }

    /// <summary>
    /// Sets the ring to an angle. Ways only change where its gates were and are: it looks the same everywhere else.
    /// </summary>
    private void Settle(float degrees)
    {
        Ring.LocalAngles = new(0, degrees, 0);
        foreach (var ground in Game.Current.Scenes.FindAll<NavSurface>())
        foreach (var gate in Gates)
            ground.Rebuild(PlaceOf(gate, Angle).With(PlaceOf(gate, degrees)));
        Angle = degrees;
        if (degrees == 0)
            OnTurned.Raise();
    }

    private Bounds PlaceOf(Vector3 gate, float degrees)
    {
        var place = Transform.ToWorldPoint(Vector3.Transform(gate, Angles.About(Vector3.UnitY, degrees)));
        return Bounds.Around(place, new(GateSize));
    }
}
