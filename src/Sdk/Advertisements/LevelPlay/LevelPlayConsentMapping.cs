namespace Orlith.Advertisements.LevelPlay;

/// <summary>The names that the consent platform has for the networks through which places may be sold.</summary>
public static class LevelPlayConsentMapping
{
    public static IReadOnlyList<LevelPlayConsentMappingEntry> ConsentMappings { get; } =
    [
        new("AdMob", "r7rvuoyDz"),
        new("AppLovin", "fHczTMzX8", "GV1301"),
        new("APS", "IUyljv4X5", "GV793"),
        new("BidMachine", "t4800ChaZVtBVR", "GVL736"),
        new("Bigo", "fcn0BvY5_U3k6G", "GV16831"),
        new("Chartboost", "IEbRp3saT", "GV2898"),
        new("Facebook", "ax0Nljnj2szF_r", "GV89"),
        new("Fyber", "H17alcVo_iZ7"),
        new("HyprMx", "ROCBK21nx"),
        new("InMobi", "ykdq8J5a9MExGT", "GVL333"),
        new("Line", "HDZy5SBI8bwYro", "GV3214"),
        new("Mintegral", "E6AgqirYV", "GVL867"),
        new("MobileFuse", "VPSyZyTbYPSHpF"),
        new("Moloco", "p0b03PgiffqmVQ", "GVL807"),
        new("MyTarget", "S0i4seKvH"),
        new("Ogury", "rJ-vecVo_s-m", "GVL31"),
        new("Pangle", "HWSNU_Ll1", "GV3100"),
        new("PubMatic", "Bym-eqViuo-X", "GVL76"),
        new("Smaato", "Byt-l54i_i-Q", "GVL82"),
        new("SuperAwesome", "cVnfHUEmleZO11"),
        new("UnityAds", "hpb62D82I", "GV3234"),
        new("Verve", "5bv4OvSwoXKh-G", "GVL512"),
        new("Voodoo", "iGwWBJMR9A6lHj"),
        new("Vungle", "EMD3qUMa8", "GVL667"),
        new("Yandex", "gHY2exdu"),
        new("YSO", "Wi06FXMOG3cl0M"),
    ];
}

/// <param name="DpsTemplateId">The name of the network in the question for the player's answer.</param>
/// <param name="VendorId">
/// The network's number in the framework that vendors share. Empty for those that don't take part.
/// </param>
public sealed record LevelPlayConsentMappingEntry(string NetworkKey, string DpsTemplateId, string VendorId = "");
