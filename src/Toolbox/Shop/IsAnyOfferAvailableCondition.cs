using Torvik.Conditions;

namespace Torvik.Shop;

/// <summary>
/// Met while the player can afford one of its offers. It depends on money and time, so it doesn't report changes. Ask
/// it again instead.
/// </summary>
public sealed class IsAnyOfferAvailableCondition : Condition
{
    public IReadOnlyList<Offer> Offers { get; set; } = [];

    public override bool IsMet => Offers.Any(static offer => offer.CanAfford);
}
