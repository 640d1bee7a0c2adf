using Device;
using Orlith;
using Orlith.InAppPurchases;
using Torvik.Localization;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Shop.Purchases;

/// <summary>
/// The game's connection to the store. It makes one purchase at a time, under a cover that goes if the store doesn't
/// answer. A product that was paid for is given when the store reports it: at once, minutes later or in another
/// session.
/// </summary>
public sealed class PurchasingController
{
    public const string NoPrice = "N/A";

    private const float SecondsToNextQuestion = 30;

    private static readonly PerGame<PurchasingController> Only = new(static () => new PurchasingController());

    private readonly DeliveredPurchases _delivered = new();
    private readonly BoolRemoteValue _isOpen = new("iaps_enabled", true);
    private IInAppPurchasesService? _service;
    private PendingRequest? _request;
    private bool _isOnDuty;

    /// <summary>
    /// True once the store has told what was bought. Until then it is asked again, and the device remembers what the
    /// player owns for good.
    /// </summary>
    private bool _isTold;

    private PurchasingController() { }

    public static PurchasingController Instance => Only.Value;

    /// <summary>
    /// Raised when the store has told its prices. See <see cref="IsInitialized"/> for whether it had before.
    /// </summary>
    public event Action? Initialized;

    /// <summary>Raised when the store has told again what the player owns.</summary>
    public event Action? PurchasesRestored;

    /// <summary>True once the store has told its prices.</summary>
    public bool IsInitialized =>
        _service is { IsInitialized: true } service && service.ProductsInitialized(service.DefaultProvider?.Id);

    /// <summary>False if a released game was told to sell nothing. Then there is no shop either.</summary>
    public bool IsOpen => _isOpen.Value;

    /// <summary>True if something can be sold, because the store's prices are there.</summary>
    public bool CanSell => IsOpen && IsInitialized;

    private static IEnumerable<NonConsumableProduct> Lasting => Assets.All<NonConsumableProduct>();

    /// <summary>Starts the connection. Call it once the progress is loaded to which purchases are added.</summary>
    public void Initialize()
    {
        if (_isOnDuty)
            return;

        _isOnDuty = true;
        Connect();
        // The services may start late, and a tester may restart all of them.
        Core.InitializationSucceeded += Connect;
        GameStateController.OnGamePaused += OnGamePaused;
        // Another progress may lack purchases that were paid for in the last one.
        DataSaveManager.Instance.CloudSave.Replaced += RestoreIAPsNoInfo;
        AskAgainAsync().Forget();
    }

    private void Connect()
    {
        if (Core.GetService<IInAppPurchasesService>() is not { IsInitialized: true } service || service == _service)
            return;

        (_service, _isTold) = (service, false);
        service.ProductsInitializationSucceeded += _ => Initialized?.Invoke();
        service.PurchaseUpdated += OnPurchaseUpdated;
        service.SubscriptionStarted += static _ => RefreshLasting();
        service.SubscriptionEnded += static _ => RefreshLasting();
        service.RestorePurchasesSucceeded += _ => OnRestored();
        service.RestorePurchasesFailed += _ => EndRestoration(isSuccessful: false);
        service.InitializeProducts();
    }

    public string GetPrice(ProductNode product) =>
        ProductOf(product) is { Initialized: true } known ? known.Price : NoPrice;

    public double GetPriceAmount(ProductNode product) =>
        ProductOf(product) is { Initialized: true } known ? known.PriceAmount : 0;

    /// <summary>Writes an amount in the way the store writes the price of a product.</summary>
    public string WritePrice(ProductNode like, double amount) =>
        ProductOf(like) is { Initialized: true } known
            ? PriceText.Write(amount, known.Price, known.TrimmedPrice)
            : NoPrice;

    /// <summary>Whether the player owns a product for good, or has paid for the present time.</summary>
    public bool IsBought(string productId) =>
        HasReceipt(productId) || !_isTold && Preferences.GetBool(OwnedKey(productId));

    /// <summary>The time that is left by the store's clock; null if it does not end, or is renewed.</summary>
    public TimeSpan? GetTimeLeft(string productId) =>
        _service
            ?.Purchases.Where(purchase => purchase.Product?.Id == productId)
            .Select(static purchase => purchase.SubscriptionInfo)
            .FirstOrDefault(static info => info is { Active: true, Renews: false })
            ?.ExpiryDate - Game.Current.Clock.GetUtcNow().UtcDateTime;

    public void StopSubscription(ProductNode product)
    {
        if (ProductOf(product) is { } known)
            known.Provider.StopSubscription(known);
    }

    /// <summary>Acts as if the store had refunded a product, for testers.</summary>
    public void GiveBack(ProductNode product)
    {
        if (ProductOf(product) is not { } known)
            return;
        Handset.Current.Store.Refund(known.StoreId);
        RestoreIAPsNoInfo();
    }

    /// <param name="success">Called when the buyer has got it.</param>
    /// <param name="failed">
    /// Called when it doesn't come now. It may still come later, if the store was only slow.
    /// </param>
    /// <param name="extra">The id of an offer from the tray that comes with the payment.</param>
    public void Buy(ProductNode product, Action? success = null, Action? failed = null, string extra = "")
    {
        if (_request != null || !IsInitialized)
        {
            if (_request == null)
                _service?.InitializeProducts();
            InfoMessage.Show(IsInitialized ? "inapp_fail" : Explain(PurchaseFailureReason.PurchasingUnavailable));
            failed?.Invoke();
            product.RaiseFailed();
            return;
        }

        Begin(
            new PendingRequest(product, success, failed),
            () =>
            {
                if (ProductOf(product) is { Initialized: true } known)
                    _service!.Purchase(known, extra);
                else
                    _service!.Purchase(product.Id);
            }
        );
    }

    /// <summary>Asks the store again what the player owns, for a player who misses something.</summary>
    public void RestoreIAPs(Action? success = null, Action? failed = null)
    {
        if (_request != null || _service == null)
        {
            InfoMessage.Show("restore_purchases_failed");
            failed?.Invoke();
            return;
        }

        Begin(new PendingRequest(null, success, failed), () => _service.RestorePurchases());
    }

    /// <summary>The same without any message to the player.</summary>
    public void RestoreIAPsNoInfo()
    {
        _isTold = false;
        if (_service == null || _request != null)
            return;
        if (IsInitialized)
            _service.RestorePurchases();
        else
            _service.InitializeProducts();
    }

    /// <summary>
    /// Keeps asking the store: a player who has paid while it was out of reach gets his things once it is back.
    /// </summary>
    private async Task AskAgainAsync()
    {
        while (true)
        {
            await Frames.RealSeconds(SecondsToNextQuestion);
            if (!_isTold)
                RestoreIAPsNoInfo();
        }
    }

    private void Begin(PendingRequest request, Action ask)
    {
        _request = request;
        WaitingScreen.Show();
        // The guard comes first, because the store may fail while it is asked.
        GuardAsync(request).Forget();
        ask();
    }

    /// <summary>
    /// Ends a request that the store does not answer, so that the player can go on. While the store shows its own
    /// window, no time counts.
    /// </summary>
    private async Task GuardAsync(PendingRequest request)
    {
        while (request == _request && request.Patience > 0)
        {
            await Frames.Next();
            if (!Handset.Current.Store.IsOpen)
                request.Patience -= Time.RealDelta;
        }
        if (request != _request)
            return;
        End(isSuccessful: false, "inapp_silent");
        // The store may have taken the money and only forgotten to say so.
        RestoreIAPsNoInfo();
    }

    private void OnPurchaseUpdated(IPurchase purchase)
    {
        if (purchase.Product is not { } known || Assets.All<ProductNode>().FirstOrDefault(Is) is not { } product)
            return;

        switch (purchase.State)
        {
            case PurchaseState.Succeeded:
                Deliver(product, purchase);
                break;
            case PurchaseState.Pending:
                EndPurchase(product, isSuccessful: false, "inapp_pending");
                break;
            case PurchaseState.Failed:
                OnFailed(product, purchase.FailureReason);
                break;
            default:
                _delivered.TakeBack(purchase.Token);
                break;
        }
        RefreshLasting();

        bool Is(ProductNode node) => node.Id == known.Id;
    }

    /// <summary>
    /// Gives the goods of a purchase. First the goods and a note about them are saved as one, then the store is told.
    /// If the program is killed before, all of it happens again at the next start. If it is killed in between, only the
    /// last step does.
    /// </summary>
    private void Deliver(ProductNode product, IPurchase purchase)
    {
        var isNew = !_delivered.Has(purchase.Token);
        var handover = Handover.Nothing;
        if (isNew)
        {
            product.RaisePaid();
            DataSaveManager.Instance.InEarnest(() =>
            {
                handover = product.Deliver(purchase.Payload);
                _delivered.Add(purchase.Token, handover);
            });
            handover.Show();
        }
        // On a full disk the goods are not safe yet. Then the store reports them again.
        if (!purchase.Finalized && Preferences.Save())
            _service!.Finalize(purchase);
        // An old receipt that is reported again is not the purchase that the player waits for.
        if (!isNew)
            return;
        EndPurchase(product, isSuccessful: true, handover.Giver == null ? FirstThanks(product) : null);
        product.RaiseBought();
    }

    private void OnFailed(ProductNode product, PurchaseFailureReason reason)
    {
        // It was paid for earlier and has never arrived.
        if (reason == PurchaseFailureReason.AlreadyOwned)
        {
            _service!.RestorePurchases();
            if (IsAwaited(product.Id))
            {
                EndPurchase(product, isSuccessful: false, "inapp_pending");
                return;
            }
        }
        EndPurchase(product, isSuccessful: false, Explain(reason));
    }

    private static string Explain(PurchaseFailureReason reason)
    {
        var text = LocalizationController.GetString("inapp_fail");
        var why = LocalizationController.GetString($"inapp_fail_{reason}".ToLowerInvariant(), "");
        return $"{text} {why}".TrimEnd();
    }

    /// <summary>
    /// Thanks that are shown once for each product: a player who buys again knows how it goes. If a villager hands it
    /// over, no words are needed.
    /// </summary>
    private static string? FirstThanks(ProductNode product)
    {
        var key = $"thanked_for_{product.Id}";
        if (Preferences.GetBool(key))
            return null;
        Preferences.SetBool(key, true);
        return "inapp_success";
    }

    private void OnRestored()
    {
        _isTold = true;
        RefreshLasting();
        EndRestoration(isSuccessful: true);
        PurchasesRestored?.Invoke();
    }

    private void OnGamePaused(bool isPaused)
    {
        if (!isPaused)
            RestoreIAPsNoInfo();
    }

    private static void RefreshLasting()
    {
        foreach (var product in Lasting)
        {
            product.Refresh();
            // For subscriptions, the store remembers how long they last.
            if (!product.IsSubscription)
                Preferences.SetBool(OwnedKey(product.Id), product.IsBought);
        }
    }

    /// <summary>Ends the purchase that the player waits for. News of other products don't count.</summary>
    private void EndPurchase(ProductNode product, bool isSuccessful, string? message)
    {
        if (_request?.Product == product)
            End(isSuccessful, message);
    }

    private void EndRestoration(bool isSuccessful)
    {
        if (_request is { Product: null })
            End(isSuccessful, isSuccessful ? "purchases_restored" : "restore_purchases_failed");
    }

    private void End(bool isSuccessful, string? message)
    {
        var request = _request!;
        _request = null;
        WaitingScreen.Hide();
        if (message != null)
            InfoMessage.Show(message);
        (isSuccessful ? request.Success : request.Failed)?.Invoke();
        if (!isSuccessful)
            request.Product?.RaiseFailed();
    }

    private static string OwnedKey(string productId) => $"owned_{productId}";

    private bool HasReceipt(string productId) =>
        _service?.Purchases.Any(purchase =>
            purchase.Product?.Id == productId
            && (purchase.State == PurchaseState.Succeeded || purchase.Restored)
            && purchase.State != PurchaseState.Pending
            && (
                purchase.Product.Type != ProductType.Subscription
                || purchase.SubscriptionInfo?.ExpiryDate > Game.Current.Clock.GetUtcNow().UtcDateTime
            )
        ) == true;

    /// <summary>Whether the money for a product is still on its way.</summary>
    private bool IsAwaited(string productId) =>
        _service!.Purchases.Any(purchase =>
            purchase.Product?.Id == productId && purchase.State == PurchaseState.Pending
        );

    private IProduct? ProductOf(ProductNode product) => _service?.GetProduct(product.Id);

    /// <param name="Product">The product; null while all purchases are restored.</param>
    private sealed record PendingRequest(ProductNode? Product, Action? Success, Action? Failed)
    {
        /// <summary>Seconds until the request is given up.</summary>
        public float Patience { get; set; } = 15;
    }
}
