using Torvik.Followers;
using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>
/// A statue that turns by quarters for as long as a player stands in front of it, until it looks in the right
/// direction.
/// </summary>
public sealed class TurningStatue : Component
{
    private const int Quarters = 4;

    private bool _isTurning;

    public required UiTrigger Trigger { get; init; }

    /// <summary>The part that turns, in the time that a quarter takes.</summary>
    public required RotateToAngle Figure { get; init; }

    /// <summary>The number of quarters from its first direction to the right one.</summary>
    public required int RightWay { get; init; }

    /// <summary>
    /// The prize for turning it. Once that was taken, it looks in the right direction, and can't be turned any more.
    /// </summary>
    public HiddenPrize? Prize { get; init; }

    /// <summary>Raised when it begins to turn.</summary>
    public Signal OnTurn { get; } = [];

    /// <summary>Raised when it has turned.</summary>
    public Signal OnTurned { get; } = [];

    [Runtime]
    public int Way { get; private set; }

    public bool LooksRight => Way == RightWay;

    /// <summary>Ends the turning for good.</summary>
    public void Rest() => Trigger.GameObject.Active = false;

    protected override void OnCreate() => Trigger.OnSelected.Add(Turn);

    protected override void OnStart()
    {
        if (Prize is not { } prize || prize.Exists())
            return;

        Way = RightWay;
        Figure.Transform.LocalAngles = new(0, Way * 360f / Quarters, 0);
        Rest();
    }

    protected override void OnDestroy() => Trigger.OnSelected.Remove(Turn);

    protected override void OnDisable()
    {
        CancelCalls();
        _isTurning = false;
    }

    private void Turn()
    {
        if (_isTurning)
            return;

        _isTurning = true;
        OnTurn.Raise();
        Figure.Rotate(Transform.Angles.Y + (Way + 1) * 360f / Quarters);
        Later(Figure.Duration, Arrive);
    }

    private void Arrive()
    {
        _isTurning = false;
        Way = (Way + 1) % Quarters;
        OnTurned.Raise();
        if (!LooksRight && Trigger.IsInside)
            Turn();
    }
}
