using Orlith.InAppPurchases.Simulation;
using Orlith.TesterGUI;

namespace Orlith.InAppPurchases;

/// <summary>Buys what the stores sell. A simulated store can be told how that ends.</summary>
public sealed class InAppFoldout : ITesterGUIFoldout
{
    private const string Succeeds = "Succeeded";

    private readonly PrefsParam<string> _picked = new("InAppFoldout_SelectedProvider", "");

    public string Name => "In App Purchases";

    public void FillContent(ElementFactory factory)
    {
        if (
            Core.GetService<IInAppPurchasesService>()
            is not InAppPurchasesService { Providers: { Count: > 0 } stores } service
        )
        {
            factory.AddLabel("No providers available.");
            return;
        }
        var choice = factory.AddRow();
        var shop = factory.AddRoundedBox();
        if (stores.Count > 1)
            choice.AddDropdownField(
                "Select provider:",
                [.. stores.Select(static store => store.Id)],
                Pick,
                _picked.Value
            );
        var log = factory.AddLogFoldout("Logs");
        Follow(factory, service, log);
        Pick(_picked.Value);

        void Pick(string id)
        {
            _picked.Value = id;
            shop.Clear();
            Fill(shop, service, stores.FirstOrDefault(store => store.Id == id) ?? stores[0]);
        }
    }

    private static void Fill(ElementFactory factory, InAppPurchasesService service, IInAppPurchasesProvider store)
    {
        if (!store.ProductsInitialized)
            service.InitializeProducts();
        factory.AddLabel($"Provider: {store.Id}");
        factory.AddBoolStatus("Prices are known", () => store.ProductsInitialized);
        AddWares(factory, service, store, ProductType.Consumable, "Consumables");
        AddWares(factory, service, store, ProductType.NonConsumable, "Non-Consumables");
        AddSubscriptions(factory, service, store);
        factory.AddButton("Restore Purchases", () => service.RestorePurchases());
        if (store is ISimulatedInAppProvider simulated)
        {
            factory.AddToggle("Network is down", isOn: false, simulated.SetNetworkErrorSimulation);
            factory.AddButton("Reset Simulation", simulated.ResetSimulationSettings);
        }
        else if (store is InAppPurchasesProvider real)
            factory.AddConfirmation("Consume All Purchases", real.ConsumeAll);
    }

    private static void AddWares(
        ElementFactory factory,
        InAppPurchasesService service,
        IInAppPurchasesProvider store,
        ProductType type,
        string name
    )
    {
        var ids = store.GetProductsByType(type);
        var part = factory.AddSubFactory($"{name} ({ids.Count})");
        var simulated = store as ISimulatedInAppProvider;
        var outcome = Succeeds;
        if (simulated != null)
            part.AddDropdownField(
                "Expected Purchase Result",
                [Succeeds, .. Enum.GetNames<PurchaseFailureReason>()[1..]],
                chosen => outcome = chosen
            );
        foreach (var id in ids)
        {
            var row = part.AddRow();
            row.AddButton("Purchase", () => Buy(id));
            row.AddLabel(() => $"{id}  {service.GetProduct(store.Id, id)?.Price}");
        }

        void Buy(string id)
        {
            if (outcome == Succeeds)
                simulated?.SetProductToAlwaysSucceed(id);
            else
                simulated?.SetProductToAlwaysFail(id, Enum.Parse<PurchaseFailureReason>(outcome));
            service.Purchase(store.Id, id);
        }
    }

    private static void AddSubscriptions(
        ElementFactory factory,
        InAppPurchasesService service,
        IInAppPurchasesProvider store
    )
    {
        var ids = store.GetProductsByType(ProductType.Subscription);
        var part = factory.AddSubFactory($"Subscriptions ({ids.Count})");
        var groups = (store as InAppPurchasesProvider)?.ConfigNode.SubscriptionGroups ?? [];
        for (var i = 0; i < groups.Count; i++)
        {
            var group = part.AddRoundedBox();
            group.AddLabel($"Subscription group {i + 1}: one takes the place of the other").Color = UIStyles.DimColor;
            foreach (var id in groups[i].ProductIds.Intersect(ids))
                AddSubscription(group, service, store, id);
        }
        foreach (var id in ids.Except(groups.SelectMany(static group => group.ProductIds)))
            AddSubscription(part, service, store, id);
    }

    private static void AddSubscription(
        ElementFactory part,
        InAppPurchasesService service,
        IInAppPurchasesProvider store,
        string id
    )
    {
        part.AddBoolStatus(id, () => store.IsSubscriptionActive(id));
        var row = part.AddRow();
        {
            if (store is ISimulatedInAppProvider simulated)
            {
                row.AddButton("Start", () => simulated.StartSubscription(id));
                row.AddButton("Renew", () => simulated.RenewSubscription(id));
                row.AddButton("Expire", () => simulated.ExpireSubscription(id));
                row.AddButton("Cancel", () => simulated.CancelSubscription(id));
                part.AddLabel(() => $"Simulated: {simulated.GetSubscriptionInfo(id) ?? "never started"}");
            }
            else
                row.AddButton("Purchase", () => service.Purchase(store.Id, id));
        }
    }

    private static void Follow(ElementFactory factory, InAppPurchasesService service, LogFoldout log)
    {
        service.PurchaseUpdated += OnUpdated;
        service.PurchaseFinalizationSucceeded += OnFinalized;
        service.PurchaseFinalizationFailed += OnNotFinalized;
        service.SubscriptionStarted += OnStarted;
        service.SubscriptionRenewed += OnRenewed;
        service.SubscriptionEnded += OnEnded;
        factory.Destroyed += () =>
        {
            service.PurchaseUpdated -= OnUpdated;
            service.PurchaseFinalizationSucceeded -= OnFinalized;
            service.PurchaseFinalizationFailed -= OnNotFinalized;
            service.SubscriptionStarted -= OnStarted;
            service.SubscriptionRenewed -= OnRenewed;
            service.SubscriptionEnded -= OnEnded;
        };

        void OnUpdated(IPurchase purchase) =>
            log.LogIncoming($"PurchaseUpdated:{purchase.State} [{purchase.Product?.Id}]");
        void OnFinalized(IPurchase purchase) =>
            log.LogIncoming($"PurchaseFinalizationSucceeded [{purchase.Product?.Id}]");
        void OnNotFinalized(ProductPurchaseEventArgs purchase) =>
            log.LogIncoming($"PurchaseFinalizationFailed [{purchase.ProductId}]");
        void OnStarted(IPurchase purchase) => log.LogIncoming($"SubscriptionStarted [{purchase.Product?.Id}]");
        void OnRenewed(IPurchase purchase) => log.LogIncoming($"SubscriptionRenewed [{purchase.Product?.Id}]");
        void OnEnded(ProductEventArgs product) => log.LogIncoming($"SubscriptionEnded [{product.ProductId}]");
    }
}
