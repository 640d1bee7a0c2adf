/*
 * Points three upgrade buttons at the player's current pickaxe, weapon and backpack nodes each
 * time the panel begins to show.
 */
using Torvik.Hero;
using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Sells the player better tools, which only last for one match.</summary>
public sealed class MatchToolsView : UIPanel
{
    public required UpgradeButton Pickaxe { get; init; }
    public required UpgradeButton Weapon { get; init; }
    public required UpgradeButton Backpack { get; init; }

    protected override void OnAnimShow()
    {
        base.OnAnimShow();
        // Without a player, the buttons keep the nodes they had before.
        if (PlayerFacade.Instance is not { } player)
            return;

        Pickaxe.ChangeNode(player.PickaxeUpgrade.Node);
        Weapon.ChangeNode(player.WeaponUpgrade.Node);
        Backpack.ChangeNode(player.BackpackUpgrade.Node);
    }
}
