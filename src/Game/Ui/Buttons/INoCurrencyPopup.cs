using Torvik.Economy;

namespace Torvik.Ui;

/// <summary>Tells the player that a currency is missing and where there is more.</summary>
public interface INoCurrencyPopup
{
    void Show(CurrencyNode currency);
}
