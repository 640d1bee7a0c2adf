using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>Tells the player that a currency is missing and where there is more.</summary>
public interface INoCurrencyPopup
{
    /// <param name="price">What the player wanted to pay.</param>
    void Show(CurrencyNode currency, int price);

    /// <summary>Where no such window is, a line has to do.</summary>
    /// <inheritdoc cref="Show"/>
    static void Tell(CurrencyNode currency, int price)
    {
        if (Game.Current.Scenes.Find<INoCurrencyPopup>(inactive: true) is { } popup)
            popup.Show(currency, price);
        else
            InfoMessage.Show(currency.NotEnough);
    }
}
