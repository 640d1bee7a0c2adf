using Torvik.Conditions;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Monetization;
using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Something that is sold for some days only. It lies in the shop meanwhile.</summary>
public sealed class SpecialOfferIAP : ConfigAssetWithId, ISpecialOffer
{
    private BetweenSpecialOfferTimer? _spacing;
    private IDataProperty<bool>? _greeted;
    private IReadOnlyList<Prize> _prizes = [];

    public NonConsumableProduct Product { get; set; } = null!;

    /// <summary>Not met while the offer runs: each use lets it run anew.</summary>
    public RemoteTimedCondition TimeToOfferEnd { get; set; } = null!;

    /// <summary>Offers of one family keep their distance from each other.</summary>
    public string Family { get; set; } = "";

    /// <summary>Seconds before the first and between later runs; the last counts for all that follow.</summary>
    public IntArrayCurveRemoteValues SecondsToNext { get; set; } = new("");

    /// <summary>The number of advertisements that are seen before the offer shows itself.</summary>
    public IntRemoteValue InterstitialsCountToShowOffer { get; set; } = new("special_offer_interstitials", 4);

    /// <summary>Instead of what is said of the product: a text key, or the text itself.</summary>
    public StringRemoteValue Description { get; set; } = new("");

    public IReadOnlyList<Condition> ValidationConditions { get; set; } = [];

    public event Action? Bought;
    public event Action? Closed;

    public bool CanBuy => PurchasingController.Instance.CanSell;

    public bool IsRunning => !TimeToOfferEnd.IsMet && IsValid;

    private bool IsValid => !Product.IsBought && ValidationConditions.All(static condition => condition.IsMet);

    /// <summary>The same list as long as nothing in it changes, so that nobody draws it anew.</summary>
    private IReadOnlyList<Prize> Prizes =>
        Product.Contents is var prizes && prizes.SequenceEqual(_prizes) ? _prizes : _prizes = prizes;

    private IDataProperty<bool> Greeted =>
        _greeted ??= DataSaveManager.Instance.GetProperty($"{Id}_has_greeted", false);

    private BetweenSpecialOfferTimer Spacing => _spacing ??= new BetweenSpecialOfferTimer(SecondsToNext, Family);

    public void Open(bool isUnasked = false)
    {
        if (SpecialOfferView.Instance is { } view)
            view.Show(this, isUnasked);
        else
            OnClosed();
    }

    /// <summary>Lays it into the shop once its time has come.</summary>
    /// <returns>Whether it did so just now.</returns>
    public bool BeginInTime()
    {
        if (!Spacing.CanShow || IsRunning || !IsValid)
            return false;
        DataSaveManager.Instance.Together(() =>
        {
            Spacing.Use();
            TimeToOfferEnd.Use();
            Greeted.Value = false;
        });
        return true;
    }

    /// <summary>Shows itself to whoever comes back to the game, once while it runs.</summary>
    /// <returns>Whether it did so just now.</returns>
    public bool Greet()
    {
        if (Greeted.Value)
            return false;
        Greeted.Value = true;
        Open(isUnasked: true);
        return true;
    }

    /// <summary>Comes with the purchase: something that lies on the tray now.</summary>
    internal static Offer? Extra
    {
        get
        {
            var tray = ShopShelves.Instance.Tray;
            tray.RenewInTime();
            return tray.Offers.FirstOrDefault();
        }
    }

    public SpecialOffer Show() =>
        new(
            Id,
            Product.Title,
            Product.Icon,
            Description.Value.Length > 0 ? Description.Value : Product.Text,
            Prizes,
            Extra?.Prizes[0],
            Product.Price,
            ApartPrice.Of(Product),
            TimeLeft,
            Product.IsBought
        );

    /// <summary>As text; empty while it doesn't run.</summary>
    internal string TimeLeft => IsRunning ? TextFormatter.FormatTime(TimeToOfferEnd.Remaining) : "";

    internal void OnBought() => Bought?.Invoke();

    internal void OnClosed() => Closed?.Invoke();
}
