using Torvik.Conditions;
using Torvik.Items;
using Torvik.Localization;
using Torvik.Monetization;
using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>An offer that is sold for some days only. During that time it is in the shop.</summary>
public sealed class SpecialOfferIAP : ConfigAssetWithId, ISpecialOffer
{
    private BetweenSpecialOfferTimer? _spacing;
    private IDataProperty<bool>? _greeted;
    private IReadOnlyList<Prize> _prizes = [];

    public NonConsumableProduct Product { get; set; } = null!;

    /// <summary>Not met while the offer runs: each use lets it run anew.</summary>
    public RemoteTimedCondition TimeToOfferEnd { get; set; } = null!;

    /// <summary>The name of its family. Offers of one family have pauses between them.</summary>
    public string Family { get; set; } = "";

    /// <summary>
    /// Seconds before the first run and between later ones; the last number counts for all later runs.
    /// </summary>
    public IntArrayCurveRemoteValues SecondsToNext { get; set; } = new("");

    /// <summary>The number of advertisements that the player sees before the offer opens by itself.</summary>
    public IntRemoteValue InterstitialsCountToShowOffer { get; set; } = new("special_offer_interstitials", 4);

    /// <summary>A text key or a text that replaces that of the product; empty for none.</summary>
    public StringRemoteValue Description { get; set; } = new("");

    public IReadOnlyList<Condition> ValidationConditions { get; set; } = [];

    public event Action? Bought;
    public event Action? Closed;

    public bool CanBuy => PurchasingController.Instance.CanSell;

    public bool IsRunning => !TimeToOfferEnd.IsMet && IsValid;

    private bool IsValid => !Product.IsBought && ValidationConditions.All(static condition => condition.IsMet);

    /// <summary>
    /// The contents. It is the same list as long as nothing in it changes, so that it isn't drawn anew.
    /// </summary>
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

    /// <summary>Starts the offer once its time has come.</summary>
    /// <returns>Whether it has just started.</returns>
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

    /// <summary>Opens by itself when the player comes back to the game, once in each run of the offer.</summary>
    /// <returns>Whether it has just opened.</returns>
    public bool Greet()
    {
        if (Greeted.Value)
            return false;
        Greeted.Value = true;
        Open(isUnasked: true);
        return true;
    }

    /// <summary>An offer that comes with the purchase: one that is on the tray now.</summary>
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

    /// <summary>The time that is left, as text; empty while it doesn't run.</summary>
    internal string TimeLeft => IsRunning ? TextFormatter.FormatTime(TimeToOfferEnd.Remaining) : "";

    internal void OnBought() => Bought?.Invoke();

    internal void OnClosed() => Closed?.Invoke();
}
