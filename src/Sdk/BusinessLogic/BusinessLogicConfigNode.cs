namespace Orlith.BusinessLogic;

/// <summary>The sums at which it is reported what a player has brought. All are in dollars.</summary>
public sealed class BusinessLogicConfigNode : ConfigNode
{
    private static readonly float[] Fine =
    [
        0.1f,
        0.2f,
        0.3f,
        0.4f,
        0.5f,
        0.6f,
        0.7f,
        0.8f,
        0.9f,
        1,
        1.5f,
        2,
        2.5f,
        3,
        3.5f,
        4,
        4.5f,
        5,
        10,
        20,
        50,
    ];

    public override string Key => "businessLogic";

    /// <summary>True if remote values can change the reports.</summary>
    public bool ImportFirebaseConfig { get; set; } = true;

    public bool FacebookIapPurchaseTracking { get; set; } = true;
    public List<float> FirebaseAdRevenueThresholds { get; set; } = [0.1f, 0.2f, 0.3f, 0.4f, 0.5f, 1, 2];

    /// <summary>The sums for this partner. They count once "AF_TRACKING_IMPRESSION" says so.</summary>
    public List<float> MmpAdRevenueThresholds { get; set; } = [0.3f, 0.4f, 0.5f, 0.7f, 1, 2];

    public List<float> FacebookAdRevenueThresholds { get; set; } = [.. Fine];
    public List<float> TikTokAdRevenueThresholds { get; set; } = [.. Fine];

    /// <summary>The sums that the player has paid in the store. Without any, the partner isn't told.</summary>
    public List<float> MmpIapRevenueThresholds { get; set; } = [];

    /// <inheritdoc cref="MmpIapRevenueThresholds"/>
    public List<float> FacebookIapRevenueThresholds { get; set; } = [];

    /// <inheritdoc cref="MmpIapRevenueThresholds"/>
    public List<float> TikTokIapRevenueThresholds { get; set; } = [];

    /// <summary>True if this partner is told of one further sum, which a remote value can change.</summary>
    public bool UseDynamicRevenueFb { get; set; }

    /// <inheritdoc cref="UseDynamicRevenueFb"/>
    public bool UseDynamicRevenueMmp { get; set; }

    /// <inheritdoc cref="UseDynamicRevenueFb"/>
    public bool UseDynamicRevenueTikTok { get; set; }

    /// <summary>True if this partner is told of clicks on the networks' advertisements.</summary>
    public bool FacebookMediationClickedEvents { get; set; }

    /// <inheritdoc cref="FacebookMediationClickedEvents"/>
    public bool MmpMediationClickedEvents { get; set; }

    /// <inheritdoc cref="FacebookMediationClickedEvents"/>
    public bool TiktokMediationClickedEvents { get; set; }

    /// <summary>True if this partner is told of clicks on the studio's own advertisements.</summary>
    public bool FacebookCrossPromotionClickedEvents { get; set; }

    /// <inheritdoc cref="FacebookCrossPromotionClickedEvents"/>
    public bool MmpCrossPromotionClickedEvents { get; set; }

    /// <inheritdoc cref="FacebookCrossPromotionClickedEvents"/>
    public bool TikTokCrossPromotionClickedEvents { get; set; }

    /// <summary>Sorts the steps. One that stands behind a higher one would be missed.</summary>
    public override bool Validate()
    {
        var isChanged = false;
        foreach (
            var steps in (List<float>[])
                [
                    FirebaseAdRevenueThresholds,
                    MmpAdRevenueThresholds,
                    FacebookAdRevenueThresholds,
                    TikTokAdRevenueThresholds,
                    MmpIapRevenueThresholds,
                    FacebookIapRevenueThresholds,
                    TikTokIapRevenueThresholds,
                ]
        )
        {
            isChanged |= !steps.SequenceEqual(steps.Order());
            steps.Sort();
        }
        return isChanged;
    }
}
