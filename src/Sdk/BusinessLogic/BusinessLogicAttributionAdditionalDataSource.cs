/*
 * Builds three short texts for attribution from the module list in CoreModuleInfo: the ad
 * mediation with its version, the version of appsflyer_sdk, and the cross promotion with the
 * selector.
 */
using Orlith.Attribution;
using Orlith.ModuleInfo;

namespace Orlith.BusinessLogic;

/// <summary>Tells attribution by which networks the game shows advertisements.</summary>
public sealed class BusinessLogicAttributionAdditionalDataSource : IAttributionAdditionalDataSource
{
    private const string Mediation = "ironsource";
    private const string HousePromotion = "quillan_cross_promotion";

    public bool Enabled => true;

    public Task<IReadOnlyList<KeyValuePair<string, string>>> GetAdditionalDataAsync()
    {
        var modules = CoreModuleInfo.Modules;
        // Without the ironsource module the version of applovin_max is asked for, whether or not
        // that module is listed.
        var (mediation, brand) = modules.ContainsKey(Mediation) ? (Mediation, "IS") : ("applovin_max", "AL");
        // The first match wins, so pim hides pt when both modules are there.
        var selector =
            modules.ContainsKey("pimsdk_selector") ? "pim"
            : modules.ContainsKey("advertisements_pattern_selector") ? "pt"
            : "-";
        var promotion = modules.ContainsKey(HousePromotion) ? CoreModuleInfo.VersionOf(HousePromotion) : "-";
        return Task.FromResult<IReadOnlyList<KeyValuePair<string, string>>>([
            new("ads", $"{CoreModuleInfo.VersionOf(mediation)} {brand}"),
            new("af", CoreModuleInfo.VersionOf("appsflyer_sdk")),
            new("cp", $"{promotion} {selector}"),
        ]);
    }
}
