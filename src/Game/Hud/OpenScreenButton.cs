/*
 * Passes each click on to the required state, which makes the change itself.
 */
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>Opens a screen.</summary>
public sealed class OpenScreenButton : UIButton
{
    public required UiAnimState State { get; init; }

    protected override void OnClicked() => State.ChangeAndRegister();
}
