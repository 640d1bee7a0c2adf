using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Travel;

/// <summary>
/// The button that leads back to town, for players who would rather press than walk. It is shown only while there is a
/// way back.
/// </summary>
public sealed class HomeButton : UIButton
{
    public required UiAnimScalable Anim { get; init; }

    /// <summary>The glow while nothing more fits into the backpack.</summary>
    public required GameObject Glow { get; init; }

    protected override void OnFrame()
    {
        var isThere = TeleportTrigger.Instance is { CanTeleport: true };
        if (isThere && !Anim.IsShown)
            Anim.Show();
        else if (!isThere && Anim.IsShown)
            Anim.Hide();
        Button.IsInteractable = TeleportTrigger.Instance is { IsHeld: false };
        Glow.Active = isThere && PlayerFacade.Instance is { Backpack.CanPickupMore: false };
    }

    protected override void OnClicked() => TeleportTrigger.Instance?.StartTeleport();
}
