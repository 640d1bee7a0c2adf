using Torvik.Ui;

namespace Torvik.StandingStill;

/// <summary>Lets events of a scene set the mode of the screen, for scenes that the player only watches.</summary>
public sealed class UiAnimBlock : Component
{
    public required UiAnimState Cutscene { get; init; }
    public required UiAnimState BackpackOnly { get; init; }

    public void UiStateCutscene() => Cutscene.ChangeAndRegister();

    public void UiStateBackpackOnly() => BackpackOnly.ChangeAndRegister();

    /// <summary>Leaves the place where the player stood, and brings back the mode for playing.</summary>
    public void UiStateGameplay() => PlayerUiTriggerInteractor.Instance?.ClearAllRegistered();
}
