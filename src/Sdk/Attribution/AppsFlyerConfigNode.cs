namespace Orlith.Attribution;

public sealed class AppsFlyerConfigNode : ConfigNode
{
    public override string Key => "appsFlyer";

    public AppsFlyerCustomerUserIdSource CustomerUserIdSource { get; set; }

    /// <summary>How long the start waits for what other parts of the SDK have to add; 0 for as long as they take.</summary>
    public float AdditionalDataTimeoutSeconds { get; set; } = 5;
}

/// <summary>Who says by which identifier the studio knows the player.</summary>
public enum AppsFlyerCustomerUserIdSource
{
    /// <summary>The platform on which he has signed in.</summary>
    GameServices,

    /// <summary>The game, by <see cref="IAttributionService.SetCustomUserId"/>. Nothing starts before.</summary>
    DeveloperProvided,
}
