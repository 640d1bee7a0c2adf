namespace Orlith.Advertisements.AppOpenAds;

public sealed class AppOpenAdsConfigNode : ConfigNode
{
    private const int LongestCoolDown = 36500;

    public override string Key => "AppOpenAdsConfigNode";

    public AppOpenAdsConfiguration Configuration { get; set; } = new();

    public override bool Validate()
    {
        var days = Configuration.CoolDownPeriodInDays;
        Configuration.CoolDownPeriodInDays = Math.Clamp(days, 0, LongestCoolDown);
        return days != Configuration.CoolDownPeriodInDays;
    }
}

/// <summary>When a player who opens the game, or comes back to it, sees an advertisement first.</summary>
public sealed class AppOpenAdsConfiguration
{
    public bool ShowAutomaticallyOnWarmLaunch { get; set; }
    public bool ShowAutomaticallyOnColdLaunch { get; set; }

    /// <summary>
    /// Seconds after the start until which an advertisement may come. Later it would come in the middle of the game.
    /// </summary>
    public float AutomaticLaunchTimeoutInSeconds { get; set; } = 5;

    public int MinimumTimeBetweenAdsInSeconds { get; set; } = 20;

    /// <summary>Seconds after another advertisement that covered the screen; 0 for none.</summary>
    public int MinimumTimeAfterFullscreenAdInSeconds { get; set; } = 20;

    /// <summary>Days after the first launch in which there are no such advertisements.</summary>
    public int CoolDownPeriodInDays { get; set; }
}
