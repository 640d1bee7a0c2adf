using Torvik.Hero;
using Torvik.Ui;

namespace Torvik.Items.Screen;

/// <summary>Puts a tool into the player's hand. It stays there until the player needs another one.</summary>
public sealed class InventorySwitchToolButton : UIButton
{
    public required PlayerInventoryHandSwitch.ToolType ToolType { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        PlayerFacade.Instance?.Inventory.HandSwitch.CurrentToolType = ToolType;
    }
}
