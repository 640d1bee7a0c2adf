using Device;
using Orlith.InAppPurchases.Android.GooglePlayStore.Configuration;

namespace Orlith.InAppPurchases.Android.GooglePlayStore;

/// <summary>A plan of a subscription, or an offer that belongs to one.</summary>
/// <param name="OfferId">The name in the configuration.</param>
/// <param name="Store">The store's data.</param>
/// <param name="Offers">The offers of a plan that the configuration names.</param>
public sealed record GoogleSubscriptionBasePlan(
    string OfferId,
    StoreSubscriptionOffer Store,
    IReadOnlyList<GoogleSubscriptionBasePlan> Offers
)
{
    /// <summary>The price that is paid first.</summary>
    public string Price => First?.Formatted ?? "";

    /// <inheritdoc cref="IProduct.TrimmedPrice"/>
    public string TrimmedPrice => Product.TrimPrice(Price) ?? "";

    public double PriceAmount => First?.AmountMicros / 1_000_000.0 ?? 0;
    public string CurrencyCode => First?.CurrencyCode ?? "";

    private StorePrice? First => Store.Phases.FirstOrDefault();

    /// <summary>Combines the store's plans with those that the configuration names.</summary>
    internal static IReadOnlyList<GoogleSubscriptionBasePlan> Match(
        IReadOnlyList<StoreSubscriptionOffer> offers,
        IReadOnlyList<GoogleSubscriptionBasePlanDefinition> known
    ) =>
        [
            .. from plan in offers
            where string.IsNullOrEmpty(plan.OfferId)
            let definition = known.FirstOrDefault(one => one.StoreBasePlanId == plan.BasePlanId)
            where definition != null
            select new GoogleSubscriptionBasePlan(definition.BasePlanId, plan, OffersOf(definition, offers)),
        ];

    private static IReadOnlyList<GoogleSubscriptionBasePlan> OffersOf(
        GoogleSubscriptionBasePlanDefinition plan,
        IReadOnlyList<StoreSubscriptionOffer> offers
    ) =>
        [
            .. from definition in plan.Offers
            let offer = offers.FirstOrDefault(one =>
                one.BasePlanId == plan.StoreBasePlanId && one.OfferId == definition.StoreOfferId
            )
            where offer != null
            select new GoogleSubscriptionBasePlan(definition.OfferId, offer, []),
        ];
}
