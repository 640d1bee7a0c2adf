using Torvik.StandingStill;

namespace Torvik.Ui;

/// <summary>For events of a scene: closing a place leads to the usual mode of the screen again.</summary>
public sealed class PlayerChangeDefaultUIStateEvent : Component
{
    public void ChangeDefaultState() => PlayerUiTriggerInteractor.Instance?.RestoreDefaultState();
}
