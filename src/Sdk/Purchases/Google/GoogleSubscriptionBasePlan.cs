using Device;
using Orlith.InAppPurchases.Android.GooglePlayStore.Configuration;

namespace Orlith.InAppPurchases.Android.GooglePlayStore;

/// <summary>A plan of a subscription, or an offer that belongs to one.</summary>
/// <param name="OfferId">What the configuration calls it.</param>
/// <param name="Store">What the store tells of it.</param>
/// <param name="Offers">Of a plan: those that the configuration names.</param>
public sealed record GoogleSubscriptionBasePlan(
    string OfferId,
    StoreSubscriptionOffer Store,
    IReadOnlyList<GoogleSubscriptionBasePlan> Offers
)
{
    /// <summary>What is paid first.</summary>
    public string Price => First?.Formatted ?? "";

    /// <inheritdoc cref="IProduct.TrimmedPrice"/>
    public string TrimmedPrice => Product.TrimPrice(Price) ?? "";

    public double PriceAmount => First?.AmountMicros / 1_000_000.0 ?? 0;
    public string CurrencyCode => First?.CurrencyCode ?? "";

    private StorePrice? First => Store.Phases.FirstOrDefault();

    /// <summary>Brings together what the store offers and what the configuration knows.</summary>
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
