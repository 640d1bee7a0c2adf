namespace Orlith.Partners;

/// <summary>
/// The ids by which the network of films knows the game. Remote values replace them, so that a lost token can be
/// changed.
/// </summary>
public sealed class TikTokAppEventsConfigNode : ConfigNode
{
    public override string Key => "TikTokAppEventsConfigNode";

    /// <summary>The game's id in the store.</summary>
    public string AndroidAppId { get; set; } = "";

    public string AndroidTiktokAppId { get; set; } = "";
    public string AndroidAccessToken { get; set; } = "";

    /// <inheritdoc cref="AndroidAppId"/>
    public string IosAppId { get; set; } = "";

    public string IosTiktokAppId { get; set; } = "";
    public string IosAccessToken { get; set; } = "";

    /// <summary>True if the network keeps these events apart from those of players.</summary>
    public bool EnableDebugMode { get; set; }

    public override IEnumerable<ValidationResult> ValidatePrebuild()
    {
        if (EnableDebugMode)
            yield return new(ValidationSeverity.Warning, "Debug mode is enabled. Disable before release.");
    }

    /// <param name="remote">Null if there are none.</param>
    internal (string GameId, string NetworkId, string AccessToken) Find(
        IReadOnlyDictionary<string, string>? remote,
        bool isApple
    )
    {
        return isApple
            ? (
                IosAppId,
                Choose("tiktok_app_id_apple", IosTiktokAppId),
                Choose("tiktok_access_token_apple", IosAccessToken)
            )
            : (
                AndroidAppId,
                Choose("tiktok_app_id_android", AndroidTiktokAppId),
                Choose("tiktok_access_token_android", AndroidAccessToken)
            );

        string Choose(string key, string packaged)
        {
            var isRemote = remote?.GetValueOrDefault(key) is { Length: > 0 };
            Log.InfoFormat("'{0}' is taken from the {1}.", key, isRemote ? "remote values" : "configuration");
            return isRemote ? remote![key] : packaged;
        }
    }
}
