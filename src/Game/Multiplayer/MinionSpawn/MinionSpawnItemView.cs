using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>The button that hires one kind of minion from the shop where the player stands.</summary>
public sealed class MinionSpawnItemView : PayButton
{
    public required MinionSpawnItem Item { get; init; }

    public override bool CanAfford => MinionSpawnShop.ActiveShop?.CanAfford(Item) ?? false;

    public override void Redraw()
    {
        Label.Text = MinionSpawnShop.ActiveShop?.GetPriceText(Item) ?? "";
        base.Redraw();
    }

    protected override void Process() => MinionSpawnShop.ActiveShop?.Buy(Item);
}
