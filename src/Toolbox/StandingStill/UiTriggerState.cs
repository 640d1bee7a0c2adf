using Torvik.Mining;

namespace Torvik.StandingStill;

/// <summary>
/// Remembers the state of the <see cref="UiTrigger"/> on its object. Each use leads to the next state.
/// </summary>
public sealed class UiTriggerState : Component
{
    private IntSaveContextProperty _triggerState = null!;
    private UiTrigger _trigger = null!;

    /// <summary>The number of states. The last one is followed by the first.</summary>
    public int StateCount { get; init; } = 2;

    public int CurrentState => _triggerState.Value;

    protected override void OnCreate()
    {
        _triggerState = new IntSaveContextProperty(this, CaveKeys.Of(this, "trigger"));
        _trigger = Need<UiTrigger>();
        _trigger.OnSelected.Add(SwitchState);
    }

    protected override void OnDestroy() => _trigger.OnSelected.Remove(SwitchState);

    private void SwitchState() => _triggerState.Settle((CurrentState + 1) % StateCount);
}
