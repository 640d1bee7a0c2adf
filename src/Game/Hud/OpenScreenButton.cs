using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Hud;

/// <summary>Opens a screen, unless the player has other things to do.</summary>
public sealed class OpenScreenButton : UIButton
{
    public required UiAnimState State { get; init; }

    protected override void OnClicked()
    {
        if (PlayerFacade.Instance is { IsInCombat: false, Health: not { IsDead: true } })
            State.ChangeAndRegister();
    }
}
