using Torvik.Economy;
using Torvik.Items;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>
/// Asks before something is paid. A player who has too little reads what is missing, and is led to more.
/// </summary>
public sealed class ConfirmPurchasePopup : MonoSingleton<ConfirmPurchasePopup>, INoCurrencyPopup
{
    private Action? _confirmed;
    private Func<PurchaseQuestion>? _question;
    private CurrencyNode? _currency;

    public required Page<PurchaseQuestion, PurchaseAnswer> Page { get; init; }
    public required UiAnimScalable Window { get; init; }

    /// <param name="from">The place of the offer, in pixels.</param>
    public void Show(Offer offer, Vector2 from)
    {
        var purse = offer.Payment as OfferPaymentIngameCurrency;
        if (!offer.Payment.ShowConfirmPopup && purse?.CanAfford(offer.Price) != false)
        {
            offer.Buy(from);
            return;
        }

        var prize = offer.Prizes[0];
        Ask(
            offer.Title,
            offer.Icon.Length > 0 ? prize with { Icon = offer.Icon } : prize,
            () => offer.Payment.Show(offer),
            purse?.Node,
            () => offer.Buy(from)
        );
    }

    public void Show(CurrencyNode currency, int price)
    {
        if (ShopPanel.Instance?.SellsNow(currency) == true)
            Ask($"prize_{currency.Icon}", new(currency.Icon), currency, price, null);
        else
            InfoMessage.Show(currency.NotEnough);
    }

    /// <param name="name">The text key of the thing that is sold.</param>
    /// <param name="confirmed">Buys it.</param>
    public void Ask(string name, Prize prize, CurrencyNode currency, int price, Action? confirmed) =>
        Ask(name, prize, () => new Payment.Purse(currency.CostOf(price)), currency, confirmed);

    private void Ask(string name, Prize prize, Func<Payment> payment, CurrencyNode? currency, Action? confirmed)
    {
        (_currency, _confirmed) = (currency, confirmed);
        _question = () => new(name, prize, payment(), currency?.DisplayOnlyValue ?? 0);
        Page.Show(_question());
        Window.Open();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += OnAnswered;
    }

    // The missing money may arrive while the player reads this.
    protected override void OnFrame()
    {
        if (_confirmed != null && Window.IsShown)
            Page.Show(_question!());
    }

    private void OnAnswered(PurchaseAnswer answer)
    {
        Window.Leave();
        var confirmed = _confirmed;
        _confirmed = null;
        if (answer == PurchaseAnswer.Buy)
            confirmed?.Invoke();
        else if (answer == PurchaseAnswer.GetMore)
            ShopPanel.Instance?.ScrollToSectionByCurrency(_currency!);
    }
}
