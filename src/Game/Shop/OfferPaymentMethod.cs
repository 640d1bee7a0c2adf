using Torvik.Conditions;
using Torvik.Economy;
using Torvik.Localization;
using Torvik.Monetization;
using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>How an offer is paid for.</summary>
public abstract class OfferPaymentMethod
{
    /// <summary>The name in reports.</summary>
    public abstract string AnalyticsName { get; }

    /// <summary>The source of the goods in reports.</summary>
    public abstract string Source { get; }

    /// <summary>
    /// True if the player is asked before he pays. Usually he is only asked before payments out of the purse.
    /// </summary>
    public bool ShowConfirmPopup { get; init; }

    public virtual bool CanAfford(int price) => true;

    /// <param name="give">Called once it is paid. Payment and goods are saved as one.</param>
    public abstract void Pay(Offer offer, Action give);

    /// <summary>The payment as the player sees it.</summary>
    public abstract Payment Show(Offer offer);
}

/// <summary>
/// A payment with real money. The goods come through the product, since it may be paid for in another session.
/// </summary>
public sealed class OfferIAPPayment(ProductNode node) : OfferPaymentMethod
{
    public ProductNode Node => node;

    public override string AnalyticsName => node.Id;

    public override string Source => "iap";

    public override void Pay(Offer offer, Action give) => node.Buy();

    public override Payment Show(Offer offer) => new Payment.Money(node.Price);
}

/// <summary>A payment by watching a film, after which there is none for a while.</summary>
/// <param name="cooldown">The pause after a film. Its id is its own: offers that share it wait together.</param>
public sealed class OfferPaymentAd(IRewardedAd film, TimedConditionBase cooldown) : OfferPaymentMethod
{
    public override string AnalyticsName => "ad";

    public override string Source => "ad";

    public bool IsCooldown => !cooldown.IsMet;

    public TimeSpan RemainingTime => cooldown.Remaining;

    public override bool CanAfford(int price) => !IsCooldown;

    public override void Pay(Offer offer, Action give)
    {
        offer.Promise();
        film.Show(
            null,
            () =>
                DataSaveManager.Instance.Together(() =>
                {
                    cooldown.Use();
                    give();
                }),
            static () => { }
        );
    }

    public override Payment Show(Offer offer)
    {
        var seen = film is RewardedAdCounter films ? $"{films.Counter}/{films.Capacity}" : null;
        return film.HasFilm || IsCooldown
            ? new Payment.Film(IsCooldown ? TextFormatter.FormatTime(RemainingTime) : null, seen)
            : new Payment.Nothing(seen);
    }
}

public sealed class OfferPaymentFree : OfferPaymentMethod
{
    public override string AnalyticsName => "free";

    public override string Source => "free";

    public override void Pay(Offer offer, Action give) => DataSaveManager.Instance.Together(give);

    public override Payment Show(Offer offer) => new Payment.Nothing();
}

/// <summary>A payment out of the purse.</summary>
public sealed class OfferPaymentIngameCurrency : OfferPaymentMethod
{
    public OfferPaymentIngameCurrency(CurrencyNode node) => (Node, ShowConfirmPopup) = (node, true);

    public CurrencyNode Node { get; }

    public override string AnalyticsName => Node.Id;

    public override string Source => "exchange";

    public override bool CanAfford(int price) => Node.CanAfford(price);

    public override void Pay(Offer offer, Action give)
    {
        var price = offer.Price;
        DataSaveManager.Instance.Together(() =>
        {
            // In this order, the player has paid nothing if the giving fails.
            give();
            Node.RemoveWithReverseAnimation(price);
        });
        Analytics.Economy.VirtualCurrencyPayment(offer.Id, "shop", 1, price, Node.Id);
    }

    public override Payment Show(Offer offer) =>
        new Payment.Purse(Node.CostOf(offer.Price), offer.FormerPrice is { } former ? Node.ToDisplay(former) : null);
}
