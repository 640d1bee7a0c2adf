/*
 * Builds a tester's panel that shows one store at a time. FillContent draws the choice of store,
 * subscribes to the service's events and calls Pick, which empties the box and has Fill draw the
 * store anew. Each section of products registers its ids and its log in _logs, and the event
 * handlers write through that list. A simulated store also gets controls for the outcome of
 * purchases and the life of subscriptions.
 */
using Orlith.InAppPurchases.Simulation;
using Orlith.TesterGUI;

namespace Orlith.InAppPurchases;

/// <summary>Buys the stores' products. A simulated store can be told how that ends.</summary>
public sealed class InAppFoldout : ITesterGUIFoldout
{
    /// <summary>
    /// Holds the type name of the chosen store, so renaming such a class loses the choice.
    /// </summary>
    private readonly PrefsParam<string> _picked = new("InAppFoldout_SelectedProvider", "");

    /// <summary>The logs, each for some products.</summary>
    private readonly List<(IReadOnlyList<string> Products, LogFoldout Log)> _logs = [];

    public string Name => "In App Purchases";

    public void FillContent(ElementFactory factory)
    {
        // A missing service, another implementation and an empty list of stores all end here, so
        // the code below can rely on a first store.
        if (
            Core.GetService<IInAppPurchasesService>()
            is not InAppPurchasesService { Providers: { Count: > 0 } stores } service
        )
        {
            factory.AddLabel("No providers available.");
            return;
        }
        // The choice has a row of its own outside the box, so that it survives when Pick clears
        // the box.
        var choice = factory.AddRow();
        var shop = factory.AddRoundedBox();
        choice.AddDropdownField("Select provider:", [.. stores.Select(NameOf)], Pick, _picked.Value);
        // Subscribes once for the whole panel. Inside Pick, each change of store would add the
        // handlers again and every event would be logged twice.
        Follow(factory, service);
        Pick(_picked.Value);

        void Pick(string name)
        {
            _picked.Value = name;
            shop.Clear();
            // The logs belong to the box that was just cleared, so they must go with it; Fill
            // registers new ones.
            _logs.Clear();
            // An empty or outdated name falls back to the first store.
            Fill(shop, service, stores.FirstOrDefault(store => NameOf(store) == name) ?? stores[0]);
        }
    }

    private static string NameOf(InAppPurchasesProvider store) => store.GetType().Name;

    private void Fill(ElementFactory factory, InAppPurchasesService service, InAppPurchasesProvider store)
    {
        // This asks all stores, not only the shown one. The panel is drawn without waiting, which
        // is why status and prices are passed as functions.
        if (!store.ProductsInitialized)
            service.InitializeProducts();
        factory.AddLabel($"Provider: {NameOf(store)}");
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
        else
            factory.AddConfirmation("Consume All Purchases", store.ConsumeAll);
    }

    private void AddWares(
        ElementFactory factory,
        InAppPurchasesService service,
        InAppPurchasesProvider store,
        ProductType type,
        string name
    )
    {
        // Without products there are no buttons and no log either.
        if (AddPart(factory, store, type, name) is not { } part)
            return;
        if (type == ProductType.Consumable)
            part.AddLabel("Consumable products can be purchased multiple times.");
        var simulated = store as ISimulatedInAppProvider;
        // The closures below share these two variables. Each call has its own pair, so consumables
        // can be set to fail while the others succeed, and a redraw starts with success again.
        var (isToFail, reason) = (false, PurchaseFailureReason.ProductNotConfigured);
        if (simulated != null)
            AddOutcome();
        var ids = store.GetProductsByType(type);
        foreach (var id in ids)
        {
            var row = part.AddRow();
            row.AddButton("Purchase", () => Buy(id));
            // Evaluated later as well, so the price can appear once the store has sent it; until
            // then only the id is shown.
            row.AddLabel(() => $"{id}  {service.GetProduct(store.Id, id)?.Price}");
        }
        _logs.Add((ids, part.AddLogFoldout($"Logs: {name}")));

        void AddOutcome()
        {
            var choice = part.AddRow();
            var reasons = part.AddDropdownField(
                "Fail Reason",
                Enum.GetNames<PurchaseFailureReason>(),
                chosen => reason = Enum.Parse<PurchaseFailureReason>(chosen),
                $"{reason}"
            );
            // Hidden at first because success is expected. The choice below sets the flag and
            // shows or hides the reasons in one assignment.
            reasons.IsShown = false;
            choice.AddDropdownField(
                "Expected Purchase Result",
                [nameof(PurchaseState.Succeeded), nameof(PurchaseState.Failed)],
                chosen => reasons.IsShown = isToFail = chosen == nameof(PurchaseState.Failed)
            );
        }

        // Sets the outcome for this product just before buying it. Success is set explicitly too,
        // since an earlier failure set for the same product would otherwise remain. For a real
        // store, only the purchase is left.
        void Buy(string id)
        {
            if (isToFail)
                simulated?.SetProductToAlwaysFail(id, reason);
            else
                simulated?.SetProductToAlwaysSucceed(id);
            service.Purchase(store.Id, id);
        }
    }

    /// <returns>Null where nothing of that kind is sold.</returns>
    private static ElementFactory? AddPart(
        ElementFactory factory,
        InAppPurchasesProvider store,
        ProductType type,
        string name
    )
    {
        var count = store.GetProductsByType(type).Count;
        if (count > 0)
            return factory.AddSubFactory($"{name} ({count})");
        // Makes the singular from the heading: "Non-Consumables" gives "No non-consumable products
        // found."
        factory.AddLabel($"No {name.TrimEnd('s').ToLowerInvariant()} products found.");
        return null;
    }

    private void AddSubscriptions(ElementFactory factory, InAppPurchasesService service, InAppPurchasesProvider store)
    {
        if (AddPart(factory, store, ProductType.Subscription, "Subscriptions") is not { } part)
            return;
        var ids = store.GetProductsByType(ProductType.Subscription);
        var groups = store.ConfigNode.SubscriptionGroups;
        for (var i = 0; i < groups.Count; i++)
        {
            var group = part.AddRoundedBox();
            group.AddLabel($"Subscription group {i + 1}: one takes the place of the other").Color = UIStyles.DimColor;
            // Leaves out ids that the store doesn't sell as subscriptions. If a, b and c are sold
            // and the group lists a, b and x, its box shows a and b.
            foreach (var id in groups[i].ProductIds.Intersect(ids))
                AddSubscription(group, service, store, id);
        }
        // Subscriptions outside all groups follow directly in the section; in the example above,
        // that is c.
        foreach (var id in ids.Except(groups.SelectMany(static group => group.ProductIds)))
            AddSubscription(part, service, store, id);
        // All subscriptions share one log, whatever their group.
        _logs.Add((ids, part.AddLogFoldout("Logs: Subscriptions")));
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
            // A simulated subscription is driven directly in the store, step by step; a real one
            // can only be bought here, through the service.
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

    /// <summary>
    /// The service can outlive the panel, so each handler added here needs its removal in
    /// Destroyed. Otherwise the service would keep this object alive and write to logs that are
    /// gone.
    /// </summary>
    private void Follow(ElementFactory factory, InAppPurchasesService service)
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

        // A purchase whose product is unknown passes null here, which Write finds in no log and so
        // drops.
        void OnUpdated(IPurchase purchase) => Write($"PurchaseUpdated:{purchase.State}", purchase.Product?.Id);
        void OnFinalized(IPurchase purchase) => Write("PurchaseFinalizationSucceeded", purchase.Product?.Id);
        void OnNotFinalized(ProductPurchaseEventArgs purchase) =>
            Write("PurchaseFinalizationFailed", purchase.ProductId);
        void OnStarted(IPurchase purchase) => Write("SubscriptionStarted", purchase.Product?.Id);
        void OnRenewed(IPurchase purchase) => Write("SubscriptionRenewed", purchase.Product?.Id);
        void OnEnded(ProductEventArgs product) => Write("SubscriptionEnded", product.ProductId);
    }

    private void Write(string news, string? productId)
    {
        // Reads the list at each event, so the news reaches the logs of the store that is shown
        // now. Only the product's id decides; news of a product that isn't listed is dropped.
        foreach (var (products, log) in _logs)
            if (products.Contains(productId))
                log.LogIncoming($"{news} [{productId}]");
    }
}
