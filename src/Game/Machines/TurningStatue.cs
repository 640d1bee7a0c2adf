using Torvik.Followers;
using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>
/// A statue that turns by quarters, as long as somebody stands in front of it and it doesn't look the right way.
/// </summary>
public sealed class TurningStatue : Component
{
    private const int Quarters = 4;

    private bool _isTurning;

    public required UiTrigger Trigger { get; init; }

    /// <summary>What turns, as long as a quarter of it takes.</summary>
    public required RotateToAngle Figure { get; init; }

    /// <summary>How many quarters from its first place it looks the right way.</summary>
    public required int RightWay { get; init; }

    /// <summary>What it is turned for. Once that is taken, it looks the right way, and nobody is asked to turn it.</summary>
    public HiddenPrize? Prize { get; init; }

    /// <summary>It begins to turn.</summary>
    public Signal OnTurn { get; } = [];

    /// <summary>It looks where it was turned.</summary>
    public Signal OnTurned { get; } = [];

    [Runtime]
    public int Way { get; private set; }

    public bool LooksRight => Way == RightWay;

    /// <summary>Nobody is asked to turn it any more.</summary>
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
