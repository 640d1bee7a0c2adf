namespace Device;

public enum AdFormat
{
    /// <summary>A strip beside the game, which goes on.</summary>
    Banner,
    Interstitial,
    Rewarded,

    /// <summary>For whoever has just opened the game.</summary>
    AppOpen,
}
