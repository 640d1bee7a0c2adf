using Torvik.Economy;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Quests;
using Torvik.Ui;

namespace Torvik.Town;

/// <summary>Buys all ore that the player carries, for its value or, after a film, for more.</summary>
public sealed class ShopController : Component
{
    private readonly FloatRemoteValue _adMultiplier = new("ad_multiplier", 2) { Least = 1 };

    public required CurrencyNode SellCurrency { get; set; }

    /// <summary>
    /// The film, that is a video advertisement, for the higher price; null if there is only the normal price.
    /// </summary>
    public IRewardedAd? VideoAdConfig { get; set; }

    /// <summary>Raised once for each sale, while the ore is still on the player's back.</summary>
    public event Action<ShopTransactionInfo>? StartedSelling;

    /// <summary>The price at the last call of <see cref="RefreshPrices"/>.</summary>
    [Runtime]
    public int NormalPrice { get; private set; }

    /// <inheritdoc cref="NormalPrice"/>
    [Runtime]
    public int AdPrice { get; private set; }

    public float AdSellMultiplier => _adMultiplier.Value;

    public bool IsVideoAdAvailable => VideoAdConfig is { IsAvailable: true };

    /// <summary>True if the higher price is paid without a film.</summary>
    public bool IsAdFree => VideoAdConfig is { IsFree: true };

    public bool HasFilm => VideoAdConfig is { HasFilm: true };

    public bool CanSell => PlayerFacade.Instance is { Backpack.IsEmpty: false };

    public void RefreshPrices()
    {
        NormalPrice = PlayerFacade.Instance?.Backpack.CalculateValue() ?? 0;
        AdPrice = ToCoins(MathF.Ceiling(NormalPrice * AdSellMultiplier));
    }

    /// <param name="coinsFrom">The place from which the coins fly to the purse, in pixels of the screen.</param>
    /// <returns>False if there is nothing to sell.</returns>
    public bool NormalSell(Vector2? coinsFrom)
    {
        if (!CanSell)
            return false;

        RefreshPrices();
        Sell(NormalPrice, coinsFrom, isDoubled: false);
        return true;
    }

    /// <param name="completed">Called with whether the ore was sold.</param>
    public void AdSell(Vector2? coinsFrom, Action<bool> completed)
    {
        if (!CanSell || VideoAdConfig is not { } video)
        {
            completed(false);
            return;
        }
        Analytics.AdsAnalytics.Reward.SetReward(SellCurrency.Id, AdPrice);
        video.Show(null, success: () => completed(SellAfterAd(coinsFrom)), failed: () => completed(false));
    }

    /// <summary>Rounds an amount. Whatever the multiplier is, a sale never costs anything.</summary>
    private static int ToCoins(float value) => value >= int.MaxValue ? int.MaxValue : Math.Max(0, (int)value);

    private bool SellAfterAd(Vector2? coinsFrom)
    {
        if (!CanSell)
            return false;

        RefreshPrices();
        Sell(AdPrice, coinsFrom, isDoubled: true);
        return true;
    }

    private void Sell(int amount, Vector2? coinsFrom, bool isDoubled)
    {
        // If the program is killed, the player has either the ore or the coins.
        DataSaveManager.Instance.Together(() => Exchange(amount, coinsFrom));
        Analytics.TutorialProgress.SoldResources();
        Analytics.GameEvents.Shop(SellCurrency.Id, isDoubled, amount);
        Analytics.Economy.CurrencyAccrual(SellCurrency.Id, amount, "resources");
    }

    private void Exchange(int amount, Vector2? coinsFrom)
    {
        var player = PlayerFacade.Instance!;
        SellCurrency.AddWithAnimation(amount, coinsFrom);
        if (StatisticCounter.Instance is { } statistics)
        {
            statistics.Report(CollectableTypes.GetCoins, amount);
            statistics.Report(CollectableTypes.SellOres, player.Backpack.Count);
            statistics.Save();
        }
        try
        {
            StartedSelling?.Invoke(new ShopTransactionInfo(NormalPrice));
        }
        finally
        {
            player.ClearBackpack();
            player.GetInChildren<BackpackDataLoader>()?.Save();
        }
    }
}

/// <param name="AddAmount">The normal value of the ore, whatever was paid for it.</param>
public readonly record struct ShopTransactionInfo(int AddAmount);
