using Device;
using Orlith;
using Orlith.InAppPurchases;
using Torvik.Localization;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Shop.Purchases;

/// <summary>
/// The game's way to the store: one purchase at a time, under a cover that no silence of the store keeps up. What was
/// paid for is given when the store tells of it, be it at once, minutes later or in another session.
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
    /// The store has told what was bought. Until then it is asked again, and the device remembers what the player has for good.
    /// </summary>
    private bool _isTold;

    private PurchasingController() { }

    public static PurchasingController Instance => Only.Value;

    /// <summary>The store has told its prices; see <see cref="IsInitialized"/> for whether it had before.</summary>
    public event Action? Initialized;

    /// <summary>The store has told again what the player owns.</summary>
    public event Action? PurchasesRestored;

    /// <summary>The store has told its prices.</summary>
    public bool IsInitialized =>
        _service is { IsInitialized: true } service && service.ProductsInitialized(service.DefaultProvider?.Id);

    /// <summary>A released game can be told to sell nothing. Then the shop is not found either.</summary>
    public bool IsOpen => _isOpen.Value;

    /// <summary>The store's prices are there, so that something may be offered.</summary>
    public bool CanSell => IsOpen && IsInitialized;

    private static IEnumerable<NonConsumableProduct> Lasting => Assets.All<NonConsumableProduct>();

    /// <summary>To be called once the progress is there that purchases are to be added to.</summary>
    public void Initialize()
    {
        if (_isOnDuty)
            return;

        _isOnDuty = true;
        Connect();
        // The services may start late, and a tester may start all of them anew.
        Core.InitializationSucceeded += Connect;
        GameStateController.OnGamePaused += OnGamePaused;
        // Another progress may lack what was paid for in the one before.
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

    /// <summary>An amount as the store writes the price of a product.</summary>
    public string WritePrice(ProductNode like, double amount) =>
        ProductOf(like) is { Initialized: true } known
            ? PriceText.Write(amount, known.Price, known.TrimmedPrice)
            : NoPrice;

    /// <summary>Whether the player has something for good, or has paid for the time that it is now.</summary>
    public bool IsBought(string productId) =>
        HasReceipt(productId) || !_isTold && Preferences.GetBool(OwnedKey(productId));

    /// <summary>By the store's clock; null for what does not end or is paid for again.</summary>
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

    /// <summary>As if the store had refunded it, for whoever tests what a buyer sees.</summary>
    public void GiveBack(ProductNode product)
    {
        if (ProductOf(product) is not { } known)
            return;
        Handset.Current.Store.Refund(known.StoreId);
        RestoreIAPsNoInfo();
    }

    /// <param name="success">The buyer has got it.</param>
    /// <param name="failed">Not now. It may still come later, if the store was only slow.</param>
    /// <param name="extra">Of the tray, by its id; comes with the payment.</param>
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

    /// <summary>For a player who misses something: the store tells again what he owns.</summary>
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

    /// <summary>The same behind the player's back.</summary>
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

    /// <summary>Whoever has paid while the store was out of reach gets his things once it is back.</summary>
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
        // First, as the store may fail while it is asked.
        GuardAsync(request).Forget();
        ask();
    }

    /// <summary>A store that does not answer keeps nobody from the game; its own window takes as long as it is looked at.</summary>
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
        // It may have taken the money and only forgotten to say so.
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
    /// First the goods and the note about them are saved, in one piece, then the store hears of it. A kill before repeats
    /// all of it at the next start, a kill in between only the last step.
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
        // On a full disk the goods are not safe yet. The store tells of them again.
        if (!purchase.Finalized && Preferences.Save())
            _service!.Finalize(purchase);
        // An old receipt that is told again is not what the player waits for.
        if (!isNew)
            return;
        EndPurchase(product, isSuccessful: true, handover.Giver == null ? FirstThanks(product) : null);
        product.RaiseBought();
    }

    private void OnFailed(ProductNode product, PurchaseFailureReason reason)
    {
        // It was paid for earlier and never arrived.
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
    /// Once for each product: a player who buys again knows how it goes. If a villager hands it over, no words are needed.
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
            // How long a subscription lasts, its store remembers.
            if (!product.IsSubscription)
                Preferences.SetBool(OwnedKey(product.Id), product.IsBought);
        }
    }

    /// <summary>What the store tells of other products is not what the player waits for.</summary>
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

    /// <summary>The money for it is still on its way.</summary>
    private bool IsAwaited(string productId) =>
        _service!.Purchases.Any(purchase =>
            purchase.Product?.Id == productId && purchase.State == PurchaseState.Pending
        );

    private IProduct? ProductOf(ProductNode product) => _service?.GetProduct(product.Id);

    /// <param name="Product">Null while all purchases are restored.</param>
    private sealed record PendingRequest(ProductNode? Product, Action? Success, Action? Failed)
    {
        /// <summary>Seconds.</summary>
        public float Patience { get; set; } = 15;
    }
}
