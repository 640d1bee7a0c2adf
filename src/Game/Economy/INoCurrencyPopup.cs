using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>Tells the player that a currency is missing and where there is more.</summary>
public interface INoCurrencyPopup
{
    /// <param name="price">The price that the player wanted to pay.</param>
    void Show(CurrencyNode currency, int price);

    /// <summary>Shows the window, or a line of text if there is no such window.</summary>
    /// <inheritdoc cref="Show"/>
    static void Tell(CurrencyNode currency, int price)
    {
        if (Game.Current.Scenes.Find<INoCurrencyPopup>(inactive: true) is { } popup)
            popup.Show(currency, price);
        else
            InfoMessage.Show(currency.NotEnough);
    }
}
