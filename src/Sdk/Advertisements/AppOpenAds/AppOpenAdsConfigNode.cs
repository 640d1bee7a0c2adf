namespace Orlith.Advertisements.AppOpenAds;

public sealed class AppOpenAdsConfigNode : ConfigNode
{
    public override string Key => "AppOpenAdsConfigNode";

    public AppOpenAdsConfiguration Configuration { get; set; } = new();
}

/// <summary>When somebody who opens the game, or comes back to it, sees an advertisement first.</summary>
public sealed class AppOpenAdsConfiguration
{
    public bool ShowAutomaticallyOnWarmLaunch { get; set; }
    public bool ShowAutomaticallyOnColdLaunch { get; set; }

    /// <summary>Later it would come in the middle of the game.</summary>
    public float AutomaticLaunchTimeoutInSeconds { get; set; } = 5;

    public int MinimumTimeBetweenAdsInSeconds { get; set; } = 20;

    /// <summary>0 for none.</summary>
    public int MinimumTimeAfterFullscreenAdInSeconds { get; set; } = 20;

    /// <summary>After the first launch there are none for so long.</summary>
    public int CoolDownPeriodInDays { get; set; }
}
