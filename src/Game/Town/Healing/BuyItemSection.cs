using Torvik.Analytics;
using Torvik.Economy;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Town.Healing;

/// <summary>
/// A part of a window that sells some of one currency for another, or for a film, that is a video advertisement.
/// </summary>
public class BuyItemSection : Component
{
    private readonly IntRemoteValue _amountForCurrency = new("item_amount_for_currency", 1) { Least = 1 };
    private readonly IntRemoteValue _amountForAd = new("item_amount_for_ad", 1);

    /// <summary>The currency that is sold.</summary>
    public required CurrencyNode ItemNode { get; init; }

    /// <summary>The button with the price.</summary>
    public required CurrencyButton BuyForCurrencyButton { get; init; }
    public required AdButton BuyForAdButton { get; init; }
    public required Label ForCurrencyAmountText { get; init; }
    public required Label ForAdAmountText { get; init; }

    /// <summary>The name of the reward in reports.</summary>
    protected virtual string RewardId => "ticket";

    public void Redraw()
    {
        ForCurrencyAmountText.Text = $"×{_amountForCurrency.Value.Written()}";
        ForAdAmountText.Text = $"×{_amountForAd.Value.Written()}";
        BuyForAdButton.SetActive(_amountForAd.Value > 0);
    }

    /// <summary>Called when the player has bought some.</summary>
    /// <param name="currency">"ad" or "exchange".</param>
    /// <param name="hadSome">True if the player had some before.</param>
    protected virtual void OnBought(string currency, int amount, bool hadSome) { }

    // A film may end after the window was closed.
    protected override void OnCreate()
    {
        BuyForCurrencyButton.OnSuccess.Add(OnCurrencyButtonClicked);
        BuyForAdButton.OnSuccess.Add(OnAdSuccess);
        BuyForAdButton.AddListener(OnAdButtonClicked);
    }

    protected override void OnEnable() => Redraw();

    protected override void OnDestroy()
    {
        BuyForCurrencyButton.OnSuccess.Remove(OnCurrencyButtonClicked);
        BuyForAdButton.OnSuccess.Remove(OnAdSuccess);
        BuyForAdButton.RemoveListener(OnAdButtonClicked);
    }

    private void OnCurrencyButtonClicked()
    {
        var (amount, price) = (_amountForCurrency.Value, BuyForCurrencyButton.Price);
        Analytics.Economy.VirtualCurrencyPayment(
            RewardId,
            "currency",
            amount,
            price,
            BuyForCurrencyButton.CurrencyNode.Id
        );
        Give(amount, "exchange", BuyForCurrencyButton.Rect.Middle);
    }

    private void OnAdButtonClicked() => AdsAnalytics.Reward.SetReward(RewardId, 1);

    private void OnAdSuccess()
    {
        Give(_amountForAd.Value, "ad", BuyForAdButton.Rect.Middle);
        BuyForAdButton.Redraw();
    }

    private void Give(int amount, string source, Vector2 from)
    {
        var hadSome = ItemNode.Value > 0;
        ItemNode.AddWithAnimation(amount, from);
        Analytics.Economy.CurrencyAccrual(ItemNode.Id, amount, source);
        OnBought(source, amount, hadSome);
    }
}

/// <summary>The part that sells healing tea.</summary>
public sealed class BuyHealPotionSection : BuyItemSection
{
    protected override string RewardId => "elixir";

    protected override void OnBought(string currency, int amount, bool hadSome) =>
        GameEvents.HealerAction(currency, amount, hadSome || currency == "exchange" ? "healer" : "icon_tap");
}
