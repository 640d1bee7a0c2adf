using Torvik.Caves;
using Torvik.Mining;
using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>
/// A machine with two positions, such as a pair of scales. A player who stands still at one of its levers changes it,
/// and so it stays.
/// </summary>
public sealed class AnimatorSwitch : Component
{
    private BoolSaveContextProperty _isOn = null!;

    public required Animator Animator { get; init; }

    /// <summary>The parameter of its animator for the position.</summary>
    public required AnimBool IsOnBool { get; init; }

    public required IReadOnlyList<UiTrigger> Triggers { get; init; }
    public required IReadOnlyList<GenericLever> Levers { get; init; }

    /// <summary>
    /// Objects that are there only in that position. Those of the other position go when the machine has come to rest.
    /// </summary>
    public required GameObject WhileOn { get; init; }

    /// <inheritdoc cref="WhileOn"/>
    public required GameObject WhileOff { get; init; }

    /// <summary>Seconds from one position to the other.</summary>
    public float MoveTime { get; init; } = 1;

    /// <summary>Raised when it begins to move.</summary>
    public Signal OnSwitched { get; } = [];

    /// <summary>Raised when it has come to rest in its second position.</summary>
    public Signal OnSwitchedOn { get; } = [];

    public bool IsOn => _isOn.Value;

    public void SwitchOn()
    {
        if (!IsOn)
            Switch();
    }

    public void SwitchOff()
    {
        if (IsOn)
            Switch();
    }

    public void Switch()
    {
        _isOn.Settle(!IsOn);
        // For a moment the objects of both positions are there, so that the player can't walk onto moving parts.
        WhileOn.Active = WhileOff.Active = true;
        Move();
        OnSwitched.Raise();
        CancelCalls();
        Later(MoveTime, Rest);
    }

    protected override void OnCreate()
    {
        _isOn = new BoolSaveContextProperty(this, CaveKeys.Of(this, "switch"));
        foreach (var trigger in Triggers)
            trigger.OnSelected.Add(Switch);
    }

    protected override void OnStart()
    {
        Move();
        Rest();
    }

    protected override void OnDestroy()
    {
        foreach (var trigger in Triggers)
            trigger.OnSelected.Remove(Switch);
    }

    private void Move()
    {
        Animator.Set(IsOnBool, IsOn);
        foreach (var lever in Levers)
            lever.Switch(IsOn ? 1 : 0);
    }

    private void Rest()
    {
        WhileOn.Active = IsOn;
        WhileOff.Active = !IsOn;
        if (IsOn)
            OnSwitchedOn.Raise();
    }
}
