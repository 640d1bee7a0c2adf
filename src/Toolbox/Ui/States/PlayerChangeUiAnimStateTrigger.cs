using Torvik.Conditions;
using Torvik.Places;

namespace Torvik.Ui;

/// <summary>Changes the mode of the screen while the player is inside the volume.</summary>
public sealed class PlayerChangeUiAnimStateTrigger : PlayerTrigger
{
    public required UiAnimState EnterState { get; init; }
    public required UiAnimState ExitState { get; init; }

    /// <summary>Other modes. The first one whose conditions are met comes after <see cref="EnterState"/>.</summary>
    public AlternativeState[] AlternativeStates { get; set; } = [];

    protected override void InternalTriggerEnter(Collider collider)
    {
        if (!Enabled)
            return;
        EnterState.ChangeAndRegister();
        foreach (var alternative in AlternativeStates)
            if (alternative.Conditions.IsMet)
            {
                alternative.State.ChangeAndRegister();
                return;
            }
    }

    protected override void InternalTriggerExit(Collider collider) => ExitState.ResetToState();
}

public sealed record AlternativeState(ConditionGroup Conditions, UiAnimState State);
