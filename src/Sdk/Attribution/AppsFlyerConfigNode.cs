namespace Orlith.Attribution;

public sealed class AppsFlyerConfigNode : ConfigNode
{
    public override string Key => "appsFlyer";

    public AppsFlyerCustomerUserIdSource CustomerUserIdSource { get; set; }

    /// <summary>The partner watches the store by itself, where it can, and the game doesn't tell it of purchases.</summary>
    public bool UsePurchaseConnector { get; set; } = true;

    /// <summary>What is bought is only a trial.</summary>
    public bool PurchaseConnectorSandbox { get; set; }

    /// <summary>Players can invite others by a link.</summary>
    public bool UserInviteAttribution { get; set; }

    /// <summary>The partner's template of those links, which has four characters.</summary>
    public string OneLinkId { get; set; } = "";

    /// <summary>How long the start waits for what other parts of the SDK have to add; 0 for as long as they take.</summary>
    public float AdditionalDataTimeoutSeconds { get; set; } = 5;

    /// <summary>Invites without a template that the partner knows would lead nowhere.</summary>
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

/// <summary>Which part says by what identifier the studio knows the player.</summary>
public enum AppsFlyerCustomerUserIdSource
{
    /// <summary>The platform on which he has signed in.</summary>
    GameServices,

    /// <summary>The game, by <see cref="IAttributionService.SetCustomUserId"/>. Nothing starts before.</summary>
    DeveloperProvided,
}
