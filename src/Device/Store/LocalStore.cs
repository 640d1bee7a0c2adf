/*
 * Sells the products on the Shelf and keeps a receipt for each purchase in a ReceiptBook. Requests
 * end in Answer, which picks success or refusal from the settings and the network and calls the
 * Listener in a later frame. Purchase opens a Checkout instead if nothing stands against it; the
 * till then calls back into Charge, which writes the receipt, and into TellOutcome, which reports
 * it. From Initialize until Destroy, GoRoundAsync also watches for money that arrives late and for
 * subscriptions that reach their end. Receipts are changed only through the book, which reads its
 * file anew before each change.
 */
using System.Text.Json;

namespace Device;

/// <summary>
/// The store of this machine. It takes no real money. But it keeps its receipts as a real store does, even after the
/// program has ended or the progress is lost. A file beside them says how the store fails.
/// </summary>
public sealed class LocalStore : IBilling
{
    /// <summary>
    /// The pause between two rounds, so late money is noticed up to about a second after it
    /// arrives.
    /// </summary>
    private static readonly TimeSpan RoundTime = TimeSpan.FromSeconds(1);

    private readonly string _folder;
    private readonly Reachability _network;
    private readonly ReceiptBook _book;
    private CancellationTokenSource? _open;
    private StoreSettings? _settings;
    /// <summary>
    /// What the last answered query found. It is replaced as a whole when the answer is given, not
    /// when the query is made.
    /// </summary>
    private IReadOnlyList<StoreProduct> _inventory = [];
    private IReadOnlyList<StorePurchase> _purchases = [];

    internal LocalStore(string folder, string receipts, Reachability network) =>
        (_folder, _network, _book) = (folder, network, new ReceiptBook(receipts));

    /// <summary>
    /// Raised when a player wants to buy something. A listener has to draw the till. Without one there are no
    /// purchases.
    /// </summary>
    public event Action<Checkout>? Opened;

    /// <summary>
    /// Raised when money has come in while the game runs, even if nobody listens to the store itself.
    /// </summary>
    public event Action<StorePurchase>? Paid;

    public IBillingListener? Listener { get; set; }

    /// <summary>True while a buyer stands in front of the till.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>The products that the store sells.</summary>
    public IReadOnlyList<StoreWare> Shelf { get; set; } = [];

    /// <summary>
    /// The settings. They are read anew from their file for each request, unless a test has set its own.
    /// </summary>
    public StoreSettings Settings
    {
        get => _settings ?? StoreSettings.Load(_folder);
        set => _settings = value;
    }

    public StoreBrand Brand => Settings.Brand ?? (OperatingSystem.IsMacOS() ? StoreBrand.Apple : StoreBrand.Google);

    public string StoreCountryCode =>
        Settings.Country is { Length: > 0 } chosen ? chosen
        : Machine.Locale.Region is { Length: > 0 } region ? region
        : "US";

    /// <summary>
    /// All times on receipts come from the game's clock in UTC. The delays run on the same clock,
    /// so that both move together.
    /// </summary>
    private static DateTime Now => Game.Current.Clock.GetUtcNow().UtcDateTime;

    public void Initialize()
    {
        _open = new CancellationTokenSource();
        GoRoundAsync(_open.Token).Forget();
        Answer(StoreRequest.Connect, to => to.InitializeSucceeded(), to => to.InitializeFailed("no connection"));
    }

    public void Destroy()
    {
        // The round checks this only after its pause, so one more can still run. Answers that are
        // on their way find no Listener and are dropped.
        _open?.Cancel();
        Listener = null;
    }

    public void QueryInventory(IReadOnlyList<string> oneTimeProducts, IReadOnlyList<string> subscriptions) =>
        Answer(
            StoreRequest.Catalogue,
            to =>
            {
                // This runs when the answer is delivered, so the shelf and the country of that
                // moment count. Products that aren't on the shelf are left out without an error.
                var asked = oneTimeProducts.Concat(subscriptions).ToHashSet();
                var country = StoreCountry.Get(StoreCountryCode);
                _inventory =
                [
                    .. Shelf.Where(ware => asked.Contains(ware.ProductId)).Select(ware => Tell(ware, country)),
                ];
                to.QueryInventorySucceeded();
            },
            to => to.QueryInventoryFailed("no connection")
        );

    public IReadOnlyList<StoreProduct> GetInventory() => _inventory;

    public void QueryPurchases() =>
        Answer(
            StoreRequest.Receipts,
            to =>
            {
                // Renewals and refunds have to be in the book before the list is made from it.
                BringUpToDate();
                _purchases = [.. _book.Receipts.Select(receipt => Tell(receipt, isRestored: receipt.IsFinished))];
                to.QueryPurchasesSucceeded();
            },
            to => to.QueryPurchasesFailed("no connection")
        );

    public IReadOnlyList<StorePurchase> GetPurchases() => _purchases;

    /// <summary>
    /// Either refuses the order through the Listener or opens the till. The checks run in order and
    /// the first that fails gives the reason. The till is posted to the game, so it doesn't open
    /// within this call.
    /// </summary>
    public void Purchase(StoreOrder order)
    {
        var ware = Shelf.FirstOrDefault(ware => ware.ProductId == order.ProductId);
        // No refusal is passed to Answer, so this message is delivered even if the network is
        // down. Only a silent request swallows it.
        void Refuse(BillingResponse code, string reason) =>
            Answer(StoreRequest.Purchase, to => to.PurchaseFailed(new(order.ProductId, code, reason)));

        // The player may have bought it on another device meanwhile.
        BringUpToDate();
        if (!IsReached(StoreRequest.Purchase))
            Refuse(BillingResponse.NetworkError, "no connection");
        else if (ware == null)
            Refuse(BillingResponse.ItemUnavailable, "not for sale");
        else if (Opened == null)
            Refuse(BillingResponse.BillingUnavailable, "there is no till");
        else if (IsOwned(ware, order))
            Refuse(BillingResponse.ItemAlreadyOwned, "paid for already");
        else
            Game.Current.Post(() => Open(ware, order));
    }

    public void StopSubscription(string productId)
    {
        _book.Change(receipts =>
            receipts.Select(receipt => receipt.ProductId == productId ? receipt with { IsStopped = true } : receipt)
        );
        // The listener learns of the change from a new list of purchases, as there is no answer of
        // its own for this request.
        QueryPurchases();
    }

    /// <summary>Gives the money back for all purchases of a product.</summary>
    public void Refund(string productId) =>
        _book.Change(receipts =>
            receipts.Select(receipt => receipt.ProductId == productId ? receipt with { IsRefunded = true } : receipt)
        );

    /// <summary>
    /// Marks the receipt just as Acknowledge does. The difference lies in Blocks: a finished
    /// consumable can be bought again, while another product stays owned.
    /// </summary>
    public void Consume(string productId, string purchaseToken) =>
        Finish(
            purchaseToken,
            to => to.ConsumeSucceeded(productId, purchaseToken),
            to => to.ConsumeFailed(productId, "refused")
        );

    public void Acknowledge(string productId, string purchaseToken) =>
        Finish(
            purchaseToken,
            to => to.AcknowledgeSucceeded(productId, purchaseToken),
            to => to.AcknowledgeFailed(productId, "refused")
        );

    /// <summary>
    /// Whether an earlier purchase has to be handed over, or run out, before the product can be bought again.
    /// </summary>
    private static bool Blocks(Receipt receipt, StoreWare ware) =>
        receipt.ProductId == ware.ProductId
        && !receipt.IsRefunded
        && (ware.Kind == StoreWareKind.Consumable ? !receipt.IsFinished : receipt.Expires is not { } end || end > Now);

    /// <summary>
    /// An order that replaces a subscription is let through, since the old one is still running
    /// then. Otherwise one blocking receipt is enough: an unfinished consumable, a subscription
    /// before its end, or a product without an end that wasn't refunded.
    /// </summary>
    private bool IsOwned(StoreWare ware, StoreOrder order) =>
        order.ReplacedToken == null && _book.Receipts.Any(receipt => Blocks(receipt, ware));

    private void Open(StoreWare ware, StoreOrder order)
    {
        // Made once for each till, so that Charge and TellOutcome speak of the same receipt.
        // Nothing is in the book until the buyer pays.
        var token = Guid.NewGuid().ToString("N");
        IsOpen = true;
        Opened?.Invoke(
            new Checkout(
                ware,
                StoreCountry.Get(StoreCountryCode).Convert(ware.Price),
                order.Payload,
                () => Charge(ware, token, order),
                outcome => TellOutcome(ware, token, outcome)
            )
        );
    }

    /// <summary>
    /// Takes the payment by writing a receipt. Each failure gives Declined, after which the till
    /// lets the buyer try again.
    /// </summary>
    private CheckoutState Charge(StoreWare ware, string token, StoreOrder order)
    {
        var settings = Settings;
        if (settings.Declined || !_network.IsReachable)
            return CheckoutState.Declined;

        // The player may have bought it on another device while this till was open.
        BringUpToDate();
        if (IsOwned(ware, order))
            return CheckoutState.Declined;

        var now = Now;
        var paid = now.AddSeconds(settings.Pending);
        // The month counts from the payment, not from the order. With Pending at 10 and Month at
        // 60, the subscription ends 70 seconds after the order.
        DateTime? end = ware.Kind == StoreWareKind.Subscription ? paid.AddSeconds(settings.Month) : null;
        // The replaced subscription ends in the same write that adds the new receipt, so the book
        // never has just one of the two changes.
        var isKept = _book.Change(receipts =>
            receipts
                .Select(receipt =>
                    receipt.Token == order.ReplacedToken ? receipt with { Expires = now, IsStopped = true } : receipt
                )
                .Append(new Receipt(ware.ProductId, token, now, paid, end, Payload: order.Payload))
        );
        if (!isKept)
            return CheckoutState.Declined;
        return paid > now ? CheckoutState.Awaited : CheckoutState.Paid;
    }

    private void TellOutcome(StoreWare ware, string token, CheckoutState outcome)
    {
        IsOpen = false;
        // Money that is still awaited isn't announced here; GoRoundAsync raises Paid once it
        // arrives.
        if (outcome == CheckoutState.Paid)
            Paid?.Invoke(Find(token));
        if (outcome is CheckoutState.Paid or CheckoutState.Awaited)
            TellPurchase(token);
        else
        {
            // A till that is closed while it still asks counts as cancelled.
            var isDeclined = outcome == CheckoutState.Declined;
            var code = isDeclined ? BillingResponse.Error : BillingResponse.UserCanceled;
            var reason = isDeclined ? "declined" : "cancelled";
            Answer(StoreRequest.Purchase, to => to.PurchaseFailed(new(ware.ProductId, code, reason)));
        }
    }

    /// <summary>
    /// The receipt is looked up when the answer is delivered, so the listener gets its state at
    /// that time. An awaited purchase is told twice: now, and when its money is there.
    /// </summary>
    private void TellPurchase(string token) => Answer(StoreRequest.Purchase, to => to.PurchaseUpdated(Find(token)));

    /// <summary>
    /// The token has to be in the book, or First throws.
    /// </summary>
    private StorePurchase Find(string token) =>
        Tell(_book.Receipts.First(receipt => receipt.Token == token), isRestored: false);

    /// <summary>
    /// The receipt is marked only as the answer is delivered, so a refused or silent request leaves
    /// it unfinished. If the answer is doubled, the second run changes nothing and succeeds too.
    /// </summary>
    private void Finish(string token, Action<IBillingListener> done, Action<IBillingListener> failed) =>
        Answer(
            StoreRequest.Finish,
            to =>
            {
                var isDone = _book.Change(receipts =>
                    receipts.Select(receipt => receipt.Token == token ? receipt with { IsFinished = true } : receipt)
                );
                (isDone ? done : failed)(to);
            },
            failed
        );

    /// <summary>
    /// Looks after purchases while the game runs: money arrives, and subscriptions are paid for again.
    /// </summary>
    private async Task GoRoundAsync(CancellationToken closing)
    {
        // Only what happens after this moment is noticed. Money that came in while the program was
        // closed shows up through QueryPurchases.
        var last = Now;
        while (!closing.IsCancellationRequested)
        {
            // Without the token, Destroy causes no exception here; the loop's condition ends it.
            await Task.Delay(RoundTime, Game.Current.Clock, CancellationToken.None);
            var now = Now;
            // Picks the receipts whose payment fell between the last round and this one. If the
            // rounds are at 5 and 6 seconds, a payment due at 5.5 is told now and not again at 7.
            foreach (var receipt in _book.Receipts.Where(one => one.IsAwaited(last) && !one.IsAwaited(now)).ToArray())
            {
                Paid?.Invoke(Find(receipt.Token));
                TellPurchase(receipt.Token);
            }
            // The next month is paid for now, or the subscription is over.
            if (_book.Receipts.Any(one => one.Expires > last && one.Expires <= now))
                QueryPurchases();
            // The next span begins where this one ends, so that no payment or expiry falls between
            // two rounds.
            last = now;
        }
    }

    /// <summary>
    /// Brings refunds and renewals from the settings into the book. A refund stays on the receipt
    /// even if the settings no longer name the product. Subscriptions that are lapsed, refunded or
    /// stopped keep their end and so run out.
    /// </summary>
    private void BringUpToDate()
    {
        var settings = Settings;
        var now = Now;
        _book.Change(receipts =>
            receipts.Select(receipt =>
                receipt with
                {
                    IsRefunded = receipt.IsRefunded || settings.Refunded.Contains(receipt.ProductId),
                    Expires =
                        settings.Lapsed.Contains(receipt.ProductId) || receipt.IsRefunded || receipt.IsStopped
                            ? receipt.Expires
                            : Renew(receipt.Expires, now, settings.Month),
                }
            )
        );
    }

    /// <summary>
    /// Adds as many whole months as it takes to get past now. With a month of 60 seconds and an end
    /// 150 seconds ago, that is floor(2.5) + 1 = 3 months, so the new end is 30 seconds ahead. An
    /// end exactly at now moves by one month. A month of zero or less changes nothing, which also
    /// avoids a division by zero.
    /// </summary>
    private static DateTime? Renew(DateTime? end, DateTime now, float month) =>
        end is { } last && last <= now && month > 0
            ? last.AddSeconds(month * (Math.Floor((now - last).TotalSeconds / month) + 1))
            : end;

    private bool IsReached(StoreRequest request) => _network.IsReachable && !Settings.Failing.Contains(request);

    /// <summary>
    /// Decides at once between answer and refusal; a network that changes during the delay no
    /// longer matters. Without a refusal, the answer is given in any case.
    /// </summary>
    private void Answer(StoreRequest request, Action<IBillingListener> answer, Action<IBillingListener>? refusal = null)
    {
        var settings = Settings;
        if (settings.Silent.Contains(request))
            return;
        AnswerAsync(settings, refusal == null || IsReached(request) ? answer : refusal).Forget();
    }

    private async Task AnswerAsync(StoreSettings settings, Action<IBillingListener> answer)
    {
        // Even without a delay the listener is never called from within the request itself.
        await Frames.Next();
        if (settings.Delay > 0)
            await Task.Delay(TimeSpan.FromSeconds(settings.Delay), Game.Current.Clock);
        // The Listener is read again for each call, since it may have been removed meanwhile.
        // Doubled repeats all the work in the answer, not only the message.
        for (var times = settings.Doubled ? 2 : 1; times > 0; times--)
            if (Listener is { } listener)
                answer(listener);
    }

    private static StoreProduct Tell(StoreWare ware, StoreCountry country)
    {
        var price = country.Convert(ware.Price);
        var isSubscription = ware.Kind == StoreWareKind.Subscription;
        return new StoreProduct(
            ware.ProductId,
            isSubscription ? "SUBSCRIPTION" : "IAP",
            JsonSerializer.Serialize(new { productId = ware.ProductId, price = price.Formatted }),
            isSubscription ? null : price,
            isSubscription
                ? [new StoreSubscriptionOffer("monthly", null, ware.ProductId + "/monthly", [], [price])]
                : null
        );
    }

    /// <summary>
    /// A refund outweighs a payment that is still awaited. A refunded receipt is never told as
    /// restored, and a product that has left the shelf is told with a price of 0.
    /// </summary>
    private StorePurchase Tell(Receipt receipt, bool isRestored)
    {
        var state =
            receipt.IsRefunded ? 0
            : receipt.IsAwaited(Now) ? 2
            : 1;
        return new StorePurchase(
            receipt.ProductId,
            state,
            receipt.Token,
            $"order-{receipt.Token[..8]}",
            1,
            Milliseconds(receipt.OrderedAt),
            isRestored && !receipt.IsRefunded,
            JsonSerializer.Serialize(new { productId = receipt.ProductId, acknowledged = receipt.IsFinished }),
            ExpiryTime: receipt.Expires is { } end ? Milliseconds(end) : 0,
            IsRenewing: !receipt.IsStopped,
            Dollars: Shelf.FirstOrDefault(ware => ware.ProductId == receipt.ProductId)?.Price ?? 0,
            Payload: receipt.Payload
        );
    }

    /// <summary>
    /// The time has to be in UTC, because subtracting dates ignores their time zone.
    /// </summary>
    private static long Milliseconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalMilliseconds;
}
