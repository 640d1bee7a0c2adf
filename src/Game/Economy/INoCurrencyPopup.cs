namespace Torvik.Economy;

/// <summary>Tells the player that a currency is missing and where there is more.</summary>
public interface INoCurrencyPopup
{
    /// <param name="price">What the player wanted to pay.</param>
    void Show(CurrencyNode currency, int price);
}
