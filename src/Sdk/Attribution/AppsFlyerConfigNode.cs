namespace Orlith.Attribution;

public sealed class AppsFlyerConfigNode : ConfigNode
{
    public override string Key => "appsFlyer";

    public AppsFlyerCustomerUserIdSource CustomerUserIdSource { get; set; }

    /// <summary>
    /// True if the partner watches the store by itself, where it can. The game then doesn't report purchases to it.
    /// </summary>
    public bool UsePurchaseConnector { get; set; } = true;

    /// <summary>True if purchases are only tests.</summary>
    public bool PurchaseConnectorSandbox { get; set; }

    /// <summary>True if players can invite others by a link.</summary>
    public bool UserInviteAttribution { get; set; }

    /// <summary>The partner's template of those links, which has four characters.</summary>
    public string OneLinkId { get; set; } = "";

    /// <summary>
    /// Seconds for which the start waits for the data of other parts of the SDK; 0 for as long as they take.
    /// </summary>
    public float AdditionalDataTimeoutSeconds { get; set; } = 5;

    /// <summary>Without a template that the partner knows, invites would lead nowhere.</summary>
    public override void OnDeserialization(object? sender)
    {
        if (!UserInviteAttribution || OneLinkId.Length == 4)
            return;
        Log.Warning(
            OneLinkId.Length == 0
                ? "one link ID is empty."
                : "one link ID didn't contain the correct format, and should have 4 characters."
        );
        UserInviteAttribution = false;
    }
}

/// <summary>Where the identifier comes from by which the studio knows the player.</summary>
public enum AppsFlyerCustomerUserIdSource
{
    /// <summary>The identifier comes from the platform on which he has signed in.</summary>
    GameServices,

    /// <summary>
    /// The game sets it by <see cref="IAttributionService.SetCustomUserId"/>. Nothing starts before that.
    /// </summary>
    DeveloperProvided,
}
