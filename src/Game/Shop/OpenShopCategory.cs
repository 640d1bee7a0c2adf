using Torvik.Economy;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Opens the section of the shop that sells more of a currency, when its balance is clicked. It works while the shop's
/// own button is there.
/// </summary>
public sealed class OpenShopCategory : UIButton
{
    public required CurrencyNode CurrencyNode { get; init; }
    public required OpenShopButton Shop { get; init; }

    protected override void OnFrame() => Button.Enabled = Shop.IsActive && Shop.Anim.IsShown;

    protected override void OnClicked() => Shop.Open(CurrencyNode);
}
