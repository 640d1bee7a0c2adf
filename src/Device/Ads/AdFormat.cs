namespace Device;

public enum AdFormat
{
    /// <summary>A strip beside the game. The game goes on.</summary>
    Banner,
    Interstitial,
    Rewarded,

    /// <summary>An advertisement for players who have just opened the game.</summary>
    AppOpen,
}
