/*
 * Shows its button only while the player is in a cave, and lets the key click that same button. A
 * click marks the map as one without travel and then changes to its state.
 */
using Torvik.Hero;
using Torvik.Places;
using Torvik.Ui;

namespace Torvik.Minimap;

/// <summary>Opens the map of the cave in which the player is. There is a key for it, too.</summary>
public sealed class OpenMinimapButton : UIButton
{
    private readonly InputAction _key = MinimapUi.MapKey("Map");

    public required UiAnimState MinimapState { get; init; }
    public required UiAnimScalable Anim { get; init; }

    protected override void OnEnable()
    {
        base.OnEnable();
        _key.Enable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        _key.Disable();
    }

    protected override void OnFrame()
    {
        var isThere = CaveTrigger.IsPlayerInCave;
        if (isThere && !Anim.IsShown)
            Anim.Show();
        else if (!isThere && Anim.IsShown)
            Anim.Hide();
        if (isThere && _key.Triggered && !InputState.Current.IsChoosing)
            Button.Click();
    }

    protected override void OnClicked()
    {
        // Without a player the pattern doesn't match either, so nothing opens.
        if (!CaveTrigger.IsPlayerInCave || PlayerFacade.Instance is not { Control.IsLocked: false })
            return;

        // This comes before the change of state, since the map reads it when it appears; closing
        // the map sets it back to true.
        MinimapUi.TeleportsShouldBeActive = false;
        MinimapState.ChangeAndRegister();
    }
}
