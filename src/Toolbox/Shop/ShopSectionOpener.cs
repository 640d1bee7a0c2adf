using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Opens the shop at one of its parts.</summary>
public sealed class ShopSectionOpener : UIButton
{
    public required ShopSection Section { get; init; }

    protected override void OnClicked()
    {
        base.OnClicked();
        ShopPanel.Instance?.ScrollToSection(Section);
    }
}
