/*
 * A selected trigger makes the passenger hop to this object, and a delayed call then sends it on a
 * leap to the landing point, unless the component is disabled in between.
 */
using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>Throws a player who stands still on it to another place.</summary>
public sealed class Thrower : Component
{
    private const float FlightSpeed = 15;

    private Passenger _passenger = null!;

    public required UiTrigger Trigger { get; init; }
    public required Transform LandingPoint { get; init; }

    /// <summary>Seconds from <see cref="OnSteppedOn"/> to the throw.</summary>
    public float Delay { get; init; }

    public float Height { get; init; } = 6;

    public Signal OnSteppedOn { get; } = [];
    public Signal OnThrown { get; } = [];

    protected override void OnCreate()
    {
        _passenger = Need<Passenger>();
        Trigger.OnSelected.Add(Prepare);
    }

    protected override void OnDestroy() => Trigger.OnSelected.Remove(Prepare);

    protected override void OnDisable() => CancelCalls();

    private void Prepare()
    {
        // A refused hop ends the attempt here, so no signal is raised and no throw is scheduled.
        if (!_passenger.Hop(Transform, static () => { }))
            return;

        Trigger.Forget();
        OnSteppedOn.Raise();
        Later(Delay, Throw);
    }

    private void Throw()
    {
        // The passenger may have left during the delay.
        if (!_passenger.IsAboard)
            return;

        var way = Vector3.Distance(Transform.Position, LandingPoint.Position);
        // At 15 units a second, 30 units take 2 seconds; anything under 12 units takes the minimum
        // of .8.
        _passenger.Leap(LandingPoint, MathF.Max(.8f, way / FlightSpeed), Height, _passenger.Release);
        OnThrown.Raise();
    }
}
