using Orlith.InAppPurchases.Configuration;
using Orlith.InAppPurchases.Simulation;

namespace Orlith.InAppPurchases;

/// <summary>
/// Knows the stores, asks them, and raises all events for them. They know their products and purchases themselves.
/// </summary>
[RequiredServices]
public sealed class InAppPurchasesService : AsyncCoreService, IInAppPurchasesService
{
    private const string UnknownProviderIdentifier = "unknownProvider";

    /// <summary>Seconds after which a store that does not answer may be asked again.</summary>
    private const double Patience = 30;

    private readonly List<InAppPurchasesProvider> _providers = [];
    private readonly List<string> _awaitedProducts = [];
    private readonly List<string> _awaitedRestorations = [];
    private double _productsAskedAt;
    private double _restorationsAskedAt;

    public event Action<EventArgs>? ProviderInitializationSucceeded;
    public event Action<EventArgs>? ProviderInitializationFailed;
    public event Action<EventArgs>? ProviderWillDeinitialize;
    public event Action<EventArgs>? ProviderDeinitialized;
    public event Action? ProductsInitializationStarted;
    public event Action? ProductsInitializationFinished;
    public event Action<EventArgs>? WillInitializeProducts;
    public event Action<EventArgs>? ProductsInitializationSucceeded;
    public event Action<EventArgs>? ProductsInitializationFailed;
    public event Action? RestorePurchasesStarted;
    public event Action? RestorePurchasesFinished;
    public event Action<EventArgs>? WillRestorePurchases;
    public event Action<EventArgs>? RestorePurchasesSucceeded;
    public event Action<EventArgs>? RestorePurchasesFailed;
    public event Action<ProductEventArgs>? WillPurchase;
    public event Action<IPurchase>? PurchaseUpdated;
    public event Action<PurchaseEventArgs>? WillFinalizePurchase;
    public event Action<IPurchase>? PurchaseFinalizationSucceeded;
    public event Action<ProductPurchaseEventArgs>? PurchaseFinalizationFailed;
    public event Action<IPurchase>? PurchaseFinalizationSkipped;
    public event Action<IPurchase>? SubscriptionStarted;
    public event Action<ProductEventArgs>? SubscriptionEnded;
    public event Action<IPurchase>? SubscriptionRenewed;

    public IEnumerable<IProduct> Products => _providers.SelectMany(static provider => provider.ProductCache.Values);

    public IEnumerable<IPurchase> Purchases => _providers.SelectMany(static provider => provider.PurchaseCache.Values);

    public IInAppPurchasesProvider? DefaultProvider => _providers.FirstOrDefault();

    /// <summary>The stores. The first one sells unless another is named.</summary>
    public IReadOnlyList<InAppPurchasesProvider> Providers => _providers;

    public bool ProductsInitialized(string? providerId) => GetProvider(providerId)?.ProductsInitialized ?? false;

    public bool TestMode(string? providerId) => GetProvider(providerId)?.TestMode ?? false;

    public string? StoreCountryCode(string? providerId) => GetProvider(providerId)?.StoreCountryCode;

    public T? GetProvider<T>()
        where T : class => _providers.OfType<T>().FirstOrDefault();

    public IInAppPurchasesProvider? GetProvider(string? providerId) => Find(providerId);

    public IProduct? GetProduct(string productId) => Products.FirstOrDefault(product => product.Id == productId);

    public IProduct? GetProduct(string? providerId, string productId) =>
        Find(providerId)?.ProductCache.GetValueOrDefault(productId);

    public IPurchase? GetPurchase(string purchaseToken) =>
        Purchases.FirstOrDefault(purchase => purchase.Token == purchaseToken);

    public void InitializeProducts()
    {
        Note(nameof(InitializeProducts));
        if (!MayAsk(_awaitedProducts, ref _productsAskedAt))
            return;

        ProductsInitializationStarted?.Invoke();
        if (_awaitedProducts.Count == 0)
            InvokeProductsInitializationFailed(new EventArgs(ProviderId: null));
        foreach (var provider in _providers)
            provider.InitializeProducts();
    }

    public void RestorePurchases(bool shouldConsume = true)
    {
        Note(nameof(RestorePurchases));
        if (!MayAsk(_awaitedRestorations, ref _restorationsAskedAt))
            return;

        RestorePurchasesStarted?.Invoke();
        if (_awaitedRestorations.Count == 0)
            RestorePurchasesFinished?.Invoke();
        foreach (var provider in _providers)
            provider.RestorePurchases(shouldConsume);
    }

    public void Purchase(string productId) => Purchase(DefaultProvider?.Id, productId);

    public void Purchase(string? providerId, string productId)
    {
        if (Find(providerId) is IDummyInAppPurchasesProvider dummy)
        {
            dummy.DummyPurchase(productId);
            return;
        }
        if (GetProduct(providerId, productId) is { Initialized: true } product)
        {
            Purchase(product);
            return;
        }

        Log.ErrorFormat(
            "{0} {1}::Purchase Product not initialized: {2} for provider: {3}",
            Defines.Tag,
            nameof(InAppPurchasesService),
            productId,
            providerId
        );
        if (Find(providerId) is not { } provider)
            return;
        InvokeWillPurchase(new ProductEventArgs(providerId, productId));
        InvokePurchaseUpdated(provider.CreateFailedPurchase(productId, PurchaseFailureReason.ProductNotConfigured));
    }

    public void Purchase(IProduct product, string payload = "")
    {
        Note(nameof(Purchase));
        product.Provider.Purchase(product, payload);
    }

    public void Finalize(string purchaseToken)
    {
        if (GetPurchase(purchaseToken) is { } purchase)
        {
            Finalize(purchase);
            return;
        }

        InvokeWillFinalizePurchase(new PurchaseEventArgs(UnknownProviderIdentifier, purchaseToken));
        Log.ErrorFormat(
            "{0} {1}::Finalize No finalizable purchases found with token: {2}",
            Defines.Tag,
            nameof(InAppPurchasesService),
            purchaseToken
        );
        InvokePurchaseFinalizationFailed(new ProductPurchaseEventArgs(UnknownProviderIdentifier, null, purchaseToken));
    }

    public void Finalize(IPurchase purchase)
    {
        Note(nameof(Finalize));
        purchase.Provider.Finalize(purchase);
    }

    internal void InvokeProviderInitializationSucceeded(EventArgs provider) =>
        ProviderInitializationSucceeded?.Invoke(provider);

    internal void InvokeProviderInitializationFailed(EventArgs provider) =>
        ProviderInitializationFailed?.Invoke(provider);

    internal void InvokeProviderWillDeinitialize(EventArgs provider) => ProviderWillDeinitialize?.Invoke(provider);

    internal void InvokeProviderDeinitialized(EventArgs provider) => ProviderDeinitialized?.Invoke(provider);

    internal void InvokeWillInitializeProducts(EventArgs provider) => WillInitializeProducts?.Invoke(provider);

    internal void InvokeProductsInitializationSucceeded(EventArgs provider)
    {
        ProductsInitializationSucceeded?.Invoke(provider);
        CrossOff(_awaitedProducts, provider, ProductsInitializationFinished);
    }

    internal void InvokeProductsInitializationFailed(EventArgs provider)
    {
        ProductsInitializationFailed?.Invoke(provider);
        CrossOff(_awaitedProducts, provider, ProductsInitializationFinished);
    }

    internal void InvokeWillRestorePurchases(EventArgs provider) => WillRestorePurchases?.Invoke(provider);

    internal void InvokeRestorePurchasesSucceeded(EventArgs provider)
    {
        RestorePurchasesSucceeded?.Invoke(provider);
        CrossOff(_awaitedRestorations, provider, RestorePurchasesFinished);
    }

    internal void InvokeRestorePurchasesFailed(EventArgs provider)
    {
        RestorePurchasesFailed?.Invoke(provider);
        CrossOff(_awaitedRestorations, provider, RestorePurchasesFinished);
    }

    internal void InvokeWillPurchase(ProductEventArgs product) => WillPurchase?.Invoke(product);

    internal void InvokePurchaseUpdated(IPurchase purchase) => PurchaseUpdated?.Invoke(purchase);

    internal void InvokeWillFinalizePurchase(PurchaseEventArgs purchase) => WillFinalizePurchase?.Invoke(purchase);

    internal void InvokePurchaseFinalizationSucceeded(IPurchase purchase) =>
        PurchaseFinalizationSucceeded?.Invoke(purchase);

    internal void InvokePurchaseFinalizationFailed(ProductPurchaseEventArgs purchase) =>
        PurchaseFinalizationFailed?.Invoke(purchase);

    internal void InvokePurchaseFinalizationSkipped(IPurchase purchase) =>
        PurchaseFinalizationSkipped?.Invoke(purchase);

    internal void InvokeSubscriptionStarted(IPurchase purchase) => SubscriptionStarted?.Invoke(purchase);

    internal void InvokeSubscriptionEnded(ProductEventArgs product) => SubscriptionEnded?.Invoke(product);

    internal void InvokeSubscriptionRenewed(IPurchase purchase) => SubscriptionRenewed?.Invoke(purchase);

    protected override void Initialize(Action<bool> onFinished)
    {
        Note(nameof(Initialize));
        var settings = Core.Config.GetConfigNode<InAppPurchasesServiceConfigNode>();
        _providers.Clear();
        _providers.AddRange(MakeProviders(settings));
        foreach (var provider in _providers)
            provider.Initialize();
        onFinished(true);
    }

    protected override void Deinitialize(Action onFinished)
    {
        Note(nameof(Deinitialize));
        foreach (var provider in _providers)
            provider.Deinitialize();
        _awaitedProducts.Clear();
        _awaitedRestorations.Clear();
        onFinished();
    }

    private static void Note(string what) =>
        Log.InfoFormat("{0} {1}::{2}", Defines.Tag, nameof(InAppPurchasesService), what);

    /// <summary>Ends the wait when no answer is missing any more, even if this one was never asked for.</summary>
    private static void CrossOff(List<string> awaited, EventArgs provider, Action? finished)
    {
        awaited.Remove(provider.ProviderId!);
        if (awaited.Count == 0)
            finished?.Invoke();
    }

    /// <summary>Whether the stores may be asked. If so, they are all waited for from now on.</summary>
    private bool MayAsk(List<string> awaited, ref double askedAt)
    {
        if (awaited.Count > 0 && Time.RealNow < askedAt + Patience)
            return false;

        askedAt = Time.RealNow;
        awaited.Clear();
        awaited.AddRange(_providers.Select(static provider => provider.Id));
        return true;
    }

    private InAppPurchasesProvider? Find(string? providerId) => _providers.Find(provider => provider.Id == providerId);

    /// <summary>Makes the stores. The simulated one replaces all real ones, or isn't there.</summary>
    private IEnumerable<InAppPurchasesProvider> MakeProviders(InAppPurchasesServiceConfigNode settings)
    {
        var simulated = typeof(ISimulatedInAppProvider);
        var candidates = ReflectionUtility.GetInheritingTypes(typeof(InAppPurchasesProvider)).ToArray();
        IEnumerable<string> order = settings.ProviderOrder;
        if (settings.ProviderOrder.Count == 0)
        {
            Log.WarningFormat(
                "{0} {1}::Initialize Service not configured, generating default provider order.",
                Defines.Tag,
                nameof(InAppPurchasesService)
            );
            order = candidates
                .OrderBy(typeof(IDummyInAppPurchasesProvider).IsAssignableFrom)
                .Select(static type => type.FullName!);
        }
        if (settings.UseSimulatedProviderOnDevice)
            order = [simulated.FullName!];

        foreach (var name in order)
        {
            var wanted = ReflectionUtility.GetTypeIncludingFormerNames(name);
            var type = Array.Find(candidates, candidate => wanted?.IsAssignableFrom(candidate) == true);
            if (type == null || simulated.IsAssignableFrom(type) != settings.UseSimulatedProviderOnDevice)
                continue;
            var provider = (InAppPurchasesProvider)Activator.CreateInstance(type, nonPublic: true)!;
            provider.Service = this;
            if (provider.IsOnThisDevice)
                yield return provider;
        }
    }
}
