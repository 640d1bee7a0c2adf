using Torvik.Monetization;

namespace Torvik.Machines;

/// <summary>
/// A machine in a cave that works once the player has paid: with coins, with gems, or by watching a film, that is a
/// video advertisement.
/// </summary>
public interface IPaidMachine
{
    /// <summary>The name of the kind, for reports.</summary>
    string Kind { get; }

    /// <summary>The present price in coins.</summary>
    int Cost { get; }

    /// <summary>The price in gems; below 0 if gems can't pay for it.</summary>
    int GemCost { get; }

    RewardedAdConfig VideoAdConfig { get; }

    /// <summary>Lets the machine work, because it has been paid for.</summary>
    void Work();
}

public static class MachinePrices
{
    private static readonly PerGame<FloatRemoteValue> PremiumDiscountMultiplier = new(static () =>
        new FloatRemoteValue("premium_discount_multiplier", .5f) { Least = 0, Most = 1 }
    );

    /// <summary>Lowers a price for players who get rewards of films without watching any.</summary>
    public static int Discounted(int cost) =>
        AdsConfig.Instance.IsRewardedVideosDisabled
            ? (int)MathF.Ceiling(cost * PremiumDiscountMultiplier.Value.Value)
            : cost;
}
