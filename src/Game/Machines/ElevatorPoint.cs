using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>A stop of an <see cref="Elevator"/>: a player who stands still here goes on board, or calls it.</summary>
public sealed class ElevatorPoint : Component
{
    private Elevator _elevator = null!;

    /// <summary>The place where the platform stops.</summary>
    public required Transform TravelPoint { get; init; }

    /// <summary>The place where the player gets off: a little away from where he would go on board again.</summary>
    public required Transform Landing { get; init; }

    public required UiTrigger Trigger { get; init; }

    public void SetCurrentElevatorPoint() => _elevator.Select(this);

    protected override void OnCreate()
    {
        _elevator = GetInParents<Elevator>(inactive: true)!;
        Trigger.OnSelected.Add(SetCurrentElevatorPoint);
    }

    protected override void OnDestroy() => Trigger.OnSelected.Remove(SetCurrentElevatorPoint);
}
