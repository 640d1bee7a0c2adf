/*
 * Draws the shop as one ShopPage value and carries out the wishes that come back from it. Redraw
 * gathers offers, boosts, products and the last code answer afresh and gives them to Page;
 * OnWished acts on one wish and then redraws, so that its outcome is drawn. Look and
 * OnStateChanged redraw too, but only while State is active. Between redraws the panel itself
 * keeps just _codeAnswer and the short lock in _wares.
 */
using Torvik.Economy;
using Torvik.Localization;
using Torvik.Pass;
using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Shop;

/// <summary>Fills the shop's screen and does what the player asks for in it.</summary>
public sealed class ShopPanel : MonoSingleton<ShopPanel>
{
    /// <summary>Frames between two looks. Frames count because game time stands still in the shop.</summary>
    private const int FramesBetweenLooks = 30;
    private const int MostSacks = 2;

    /// <summary>
    /// Ignores presses right after the wares have changed, so that a hasty second press doesn't pay for another change.
    /// </summary>
    private readonly Glimpse _wares = new(seconds: .6f);
    private UpdateEntity? _looks;
    /// <summary>
    /// Kept in a field because each redraw builds the whole page anew; without it the answer would
    /// vanish at the next look.
    /// </summary>
    private RedeemStatus _codeAnswer;

    public required Page<ShopPage, ShopWish> Page { get; init; }
    public required SectionScroll Sections { get; init; }
    public required UiAnimState State { get; init; }

    /// <summary>The section in which each currency is sold.</summary>
    public required IReadOnlyDictionary<CurrencyNode, ShopSection> SectionOf { get; init; }

    private static ShopShelves Shelves => ShopShelves.Instance;

    /// <summary>
    /// A section other than Gems is looked up among the coins. A currency without a section counts
    /// as not sold.
    /// </summary>
    public bool SellsNow(CurrencyNode currency) =>
        PurchasingController.Instance.IsOpen
        && SectionOf.TryGetValue(currency, out var section)
        && (section == ShopSection.Gems ? Shelves.Gems : Shelves.Coins).Any(static offer => offer.IsOnShelf);

    public void ScrollToSection(ShopSection section)
    {
        if (!PurchasingController.Instance.IsOpen)
            return;
        State.ChangeAndRegister();
        Redraw();
        // The list has no size before it was seen.
        Later(0, () => Sections.GoTo((int)section));
    }

    public void ScrollToSectionByCurrency(CurrencyNode currency)
    {
        if (SectionOf.TryGetValue(currency, out var section))
            ScrollToSection(section);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Page.Wished += OnWished;
        // The event is static and outlives the panel, so OnDestroy must take the handler off
        // again.
        UiAnimStateMachine.StateChanged += OnStateChanged;
    }

    protected override void OnStart()
    {
        base.OnStart();
        _looks = AdvanceUpdateManager.StartUpdate(Look, Updates.Update, FramesBetweenLooks);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        UiAnimStateMachine.StateChanged -= OnStateChanged;
        AdvanceUpdateManager.Stop(_looks);
    }

    private static IReadOnlyList<Ware> Wares(IEnumerable<Offer> offers) =>
        [.. offers.Where(static offer => offer.IsOnShelf).Select(static offer => Show(offer))];

    /// <summary>
    /// Needs at least one prize, as the first stands for the offer. An icon of the offer's own goes
    /// into a copy of that prize, which itself stays unchanged.
    /// </summary>
    internal static Ware Show(Offer offer)
    {
        var prize = offer.Prizes[0];
        return new Ware(
            offer.Id,
            offer.Title,
            offer.Icon.Length > 0 ? prize with { Icon = offer.Icon } : prize,
            offer.Payment.Show(offer),
            offer.Bonus,
            offer.Left
        );
    }

    private static Payment PaidBy(IRewardedAd film) => film.HasFilm ? new Payment.Film() : new Payment.Nothing();

    /// <summary>
    /// The film payment is null if the boost has no available film, but Payment.Nothing if it is
    /// available and HasFilm is false. The last value is the share of time left: 30 seconds of a
    /// Duration of 120 give 0.25, and a negative rest gives 0.
    /// </summary>
    internal static BoostWare Show(BoostOffer boost) =>
        new(
            boost.Id,
            boost.Id,
            boost.Text,
            boost.Gain,
            new Payment.Purse(boost.Price.Node.CostOf(boost.Price.Value)),
            boost.Film is { IsAvailable: true } film ? PaidBy(film) : null,
            boost.IsActive ? TextFormatter.FormatTime(boost.TimeLeft) : null,
            (float)Math.Max(0, boost.TimeLeft.TotalSeconds / boost.Duration)
        );

    /// <summary>
    /// Time left is asked for bought products only. The flag before the time text is set just for a
    /// bought subscription without a known time left, so the flag and the text never come together.
    /// </summary>
    private static LastingWare Show(NonConsumableProduct product)
    {
        var isBought = product.IsBought;
        var left = isBought ? PurchasingController.Instance.GetTimeLeft(product.Id) : null;
        return new LastingWare(
            product.Id,
            product.Title,
            product.Icon,
            product.Text,
            new Payment.Money(product.Price),
            isBought,
            isBought && product.IsSubscription && left == null,
            left is { } time ? TextFormatter.FormatTime(time) : null
        );
    }

    /// <summary>
    /// Renews today's offers even while the shop is out of sight; only the drawing depends on
    /// State.
    /// </summary>
    private void Look()
    {
        Shelves.Today.RenewInTime();
        if (State.IsActive)
            Redraw();
    }

    private void OnStateChanged(UiAnimState? state)
    {
        _codeAnswer = RedeemStatus.None;
        if (State.IsActive)
            Redraw();
    }

    /// <summary>
    /// Renews the tray first, so that its offers and time left belong together. Of the coin offers
    /// on the shelf, one at most is shown: from A, B, C the last two are taken and reversed to C,
    /// B. The stable sort puts sold-out ones last, so C is shown, B once C has 0 left, and C again
    /// if both have.
    /// </summary>
    private void Redraw()
    {
        Shelves.Tray.RenewInTime();
        var today = Shelves.Today;
        var price = today.ChangePrice;
        Page.Show(
            new ShopPage(
                SpecialOfferManager.Instance?.CurrentOffer?.Show(),
                new DailyShelf(
                    Wares(today.Offers),
                    TextFormatter.FormatTime(today.TimeLeft),
                    today.CanChangeByFilm ? PaidBy(today.Film!) : null,
                    today.CanChangeByGems ? new Payment.Purse(price.Node.CostOf(price.Value)) : null
                ),
                new Tray(Wares(Shelves.Tray.Offers), TextFormatter.FormatTime(Shelves.Tray.TimeLeft)),
                Wares(Shelves.Gems),
                // All sacks cost the same: players would not want a smaller one before the larger is sold out.
                Wares(
                    Shelves
                        .Coins.Where(static offer => offer.IsOnShelf)
                        .TakeLast(MostSacks)
                        .Reverse()
                        .OrderBy(static offer => offer.Left == 0)
                        .Take(1)
                ),
                [.. Shelves.Boosts.Select(static boost => Show(boost))],
                PassPanel.Instance?.GetWare(),
                [.. Shelves.ForEverNow.Select(static product => Show(product))],
                _codeAnswer
            )
        );
    }

    private void OnWished(ShopWish wish)
    {
        switch (wish)
        {
            case ShopWish.Buy buy:
                Buy(buy);
                break;
            case ShopWish.Boost boost:
                Buy(Shelves.Boosts.First(one => one.Id == boost.Id), boost.ByFilm);
                break;
            case ShopWish.ChangeShelf { ByFilm: true }:
                Shelves.Today.ChangeByFilm();
                break;
            // Film changes are matched above, so only those paid with gems are held back. The lock
            // begins after a successful change: a press 0.3 seconds later ends here, while one
            // after a failed try goes through.
            case ShopWish.ChangeShelf when !_wares.IsOver:
                break;
            case ShopWish.ChangeShelf:
                if (Shelves.Today.ChangeByGems())
                    _wares.Begin();
                else
                    Miss(Shelves.Today.ChangePrice);
                break;
            case ShopWish.OpenPass:
                PassPanel.Instance!.ShowOffer();
                break;
            case ShopWish.Redeem redeem:
                _codeAnswer = RedeemCodes.Instance.TryRedeem(redeem.Code);
                break;
            case ShopWish.OpenSpecial:
                SpecialOfferManager.Instance?.CurrentOffer?.Open();
                break;
            case ShopWish.Stop stop:
                PurchasingController.Instance.StopSubscription(ProductOf(stop.Ware));
                break;
            case ShopWish.Restore:
                PurchasingController.Instance.RestoreIAPs();
                break;
        }
        Redraw();
    }

    /// <summary>
    /// Offers on the shelves go through the confirming popup; any other id is taken for a lasting
    /// product and bought directly.
    /// </summary>
    private static void Buy(ShopWish.Buy wish)
    {
        if (Shelves.Find(wish.Ware) is { } offer)
            ConfirmPurchasePopup.Instance!.Show(offer, wish.From);
        else
            ProductOf(wish.Ware).Buy();
    }

    /// <summary>
    /// The id must belong to a product in ForEver, otherwise First throws.
    /// </summary>
    private static NonConsumableProduct ProductOf(string ware) => Shelves.ForEver.First(product => product.Id == ware);

    internal static void Buy(BoostOffer boost, bool byFilm)
    {
        if (byFilm)
            boost.TryBuyForAd();
        else if (!boost.TryBuyForCurrency())
            Miss(boost.Price);
    }

    private static void Miss(CurrencyValue price) => ConfirmPurchasePopup.Instance?.Show(price.Node, price.Value);
}
