using Torvik.StandingStill;

namespace Torvik.Ui;

/// <summary>
/// Lets events of a scene restore the usual mode of the screen that follows when the player leaves a place.
/// </summary>
public sealed class PlayerChangeDefaultUIStateEvent : Component
{
    public void ChangeDefaultState() => PlayerUiTriggerInteractor.Instance?.RestoreDefaultState();
}
