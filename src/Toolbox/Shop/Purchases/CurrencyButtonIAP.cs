using Torvik.Localization;

namespace Torvik.Shop.Purchases;

/// <summary>Sells an amount of a currency for money, and shows the amount.</summary>
public sealed class CurrencyButtonIAP : ButtonInApp
{
    public required Label ValueText { get; init; }

    protected override void Redraw()
    {
        base.Redraw();
        if (ProductNode.Contents is [var sum, ..])
            ValueText.Text = $"<sprite name={sum.Icon}> {sum.Amount.Written()}";
    }
}
