using Orlith.Attribution;
using Orlith.ModuleInfo;

namespace Orlith.BusinessLogic;

/// <summary>Tells attribution with what the game shows advertisements.</summary>
public sealed class BusinessLogicAttributionAdditionalDataSource : IAttributionAdditionalDataSource
{
    private const string PatternSelector = "advertisements_pattern_selector";
    private const string HousePromotion = "quillan_cross_promotion";

    public bool Enabled => true;

    public Task<IReadOnlyList<KeyValuePair<string, string>>> GetAdditionalDataAsync()
    {
        var selector = CoreModuleInfo.Modules.ContainsKey(PatternSelector) ? "pt" : "-";
        var promotion = CoreModuleInfo.Modules.ContainsKey(HousePromotion)
            ? CoreModuleInfo.VersionOf(HousePromotion)
            : "-";
        return Task.FromResult<IReadOnlyList<KeyValuePair<string, string>>>([
            new("ads", $"{CoreModuleInfo.VersionOf("ironsource")} IS"),
            new("af", CoreModuleInfo.VersionOf("appsflyer_sdk")),
            new("cp", $"{promotion} {selector}"),
        ]);
    }
}
