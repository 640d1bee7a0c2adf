using Torvik.Combat;
using Torvik.Economy;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Something that makes the player stronger for a while.</summary>
public sealed class BoostOffer : ConfigAssetWithId
{
    private IDataProperty<DateTime>? _end;

    /// <summary>The text key of what it improves.</summary>
    public string Text { get; set; } = "";

    /// <summary>How much it adds, as players read it: "+25%".</summary>
    public string Gain { get; set; } = "";

    /// <summary>The effect on the player. It has no end of its own: the boost ends it.</summary>
    public EffectInfo Effect { get; set; } = null!;

    public CurrencyValue Price { get; set; } = null!;

    /// <summary>The film that pays for it; null while there are no films.</summary>
    public IRewardedAd? Film { get; set; }

    /// <summary>Seconds for which it lasts.</summary>
    public float Duration { get; set; } = 180;

    /// <summary>The time that is left; zero once it is over.</summary>
    public TimeSpan TimeLeft
    {
        get => ServerTimeGetter.LeftUntil(End.Value, Duration);
        internal set => End.Value = ServerTimeGetter.BestNow + value;
    }

    public bool IsActive => TimeLeft > TimeSpan.Zero;

    private IDataProperty<DateTime> End => _end ??= DataSaveManager.Instance.GetDateTimeProperty($"boost_{Id}_end");

    /// <returns>False if the purse holds too little, or the boost already works.</returns>
    public bool TryBuyForCurrency()
    {
        if (IsActive)
            return true;
        if (!Price.Node.CanAfford(Price.Value))
            return false;
        DataSaveManager.Instance.Together(() =>
        {
            Price.RemoveWithReverseAnimation();
            Begin();
        });
        Analytics.Economy.VirtualCurrencyPayment(Id, "boost", 1, Price.Value, Price.Node.Id);
        return true;
    }

    public void TryBuyForAd()
    {
        if (!IsActive)
            Film?.Show(null, Begin, static () => { });
    }

    private void Begin() => TimeLeft = TimeSpan.FromSeconds(Duration);
}
