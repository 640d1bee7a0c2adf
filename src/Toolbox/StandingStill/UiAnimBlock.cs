using Torvik.Ui;

namespace Torvik.StandingStill;

/// <summary>Modes of the screen for scenes that are played to the player.</summary>
public sealed class UiAnimBlock : Component
{
    public required UiAnimState Cutscene { get; init; }
    public required UiAnimState BackpackOnly { get; init; }

    public void UiStateCutscene() => Cutscene.ChangeAndRegister();

    public void UiStateBackpackOnly() => BackpackOnly.ChangeAndRegister();

    /// <summary>Back to playing, out of whatever place the player stood in.</summary>
    public void UiStateGameplay() => PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
}
