using Device;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>The result of a showing that the network has sold.</summary>
public interface ILevelPlayResult
{
    /// <summary>What was shown, and what it brings. Null if nothing was.</summary>
    AdInfo? AdInfo { get; set; }
}

public sealed class LevelPlayInterstitialAdResult(string placement) : InterstitialAdResult(placement), ILevelPlayResult
{
    public AdInfo? AdInfo { get; set; }
}

public sealed class LevelPlayRewardedAdResult(string placement) : RewardedAdResult(placement), ILevelPlayResult
{
    public AdInfo? AdInfo { get; set; }
}
