using Torvik.Caves;
using Torvik.Mining;
using Torvik.StandingStill;

namespace Torvik.Machines;

/// <summary>
/// A machine with two positions, such as a pair of scales. Whoever stands still at one of its levers changes it, and so it
/// stays.
/// </summary>
public sealed class AnimatorSwitch : Component
{
    private BoolSaveContextProperty _isOn = null!;

    public required Animator Animator { get; init; }

    /// <summary>Of its animator.</summary>
    public required AnimBool IsOnBool { get; init; }

    public required IReadOnlyList<UiTrigger> Triggers { get; init; }
    public required IReadOnlyList<GenericLever> Levers { get; init; }

    /// <summary>Only there in that position; what is no longer there goes when the machine has come to rest.</summary>
    public required GameObject WhileOn { get; init; }

    /// <inheritdoc cref="WhileOn"/>
    public required GameObject WhileOff { get; init; }

    /// <summary>Seconds from one position to the other.</summary>
    public float MoveTime { get; init; } = 1;

    /// <summary>It begins to move.</summary>
    public Signal OnSwitched { get; } = [];

    /// <summary>It has come to rest in the position that it does not have at first.</summary>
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
        // For a moment both are there: nobody gets onto what moves.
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
