using Torvik.Monetization;

namespace Torvik.Machines;

/// <summary>Something in a cave that works once it is paid: by coins, by a film, or by gems.</summary>
public interface IPaidMachine
{
    /// <summary>For reports.</summary>
    string Kind { get; }

    /// <summary>In coins, as of now.</summary>
    int Cost { get; }

    /// <summary>In gems; below 0 it takes none.</summary>
    int GemCost { get; }

    RewardedAdConfig VideoAdConfig { get; }

    /// <summary>It has been paid.</summary>
    void Work();
}

public static class MachinePrices
{
    private static readonly PerGame<FloatRemoteValue> PremiumDiscountMultiplier = new(static () =>
        new FloatRemoteValue("premium_discount_multiplier", .5f) { Least = 0, Most = 1 }
    );

    /// <summary>Whoever gets for nothing what others watch films for pays less.</summary>
    public static int Discounted(int cost) =>
        AdsConfig.Instance.IsRewardedVideosDisabled
            ? (int)MathF.Ceiling(cost * PremiumDiscountMultiplier.Value.Value)
            : cost;
}
