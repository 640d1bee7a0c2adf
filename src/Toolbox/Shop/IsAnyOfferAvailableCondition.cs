using Torvik.Conditions;

namespace Torvik.Shop;

/// <summary>Met while the player could have one of its offers. Purse and time decide that: ask again, no change is told.</summary>
public sealed class IsAnyOfferAvailableCondition : Condition
{
    public IReadOnlyList<Offer> Offers { get; set; } = [];

    public override bool IsMet => Offers.Any(static offer => offer.CanAfford);
}
