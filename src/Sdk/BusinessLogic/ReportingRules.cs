namespace Orlith.BusinessLogic;

/// <summary>
/// Decides which partner is told what: as configured, unless the remote values say something else by now.
/// </summary>
internal sealed class ReportingRules(BusinessLogicConfigNode settings)
{
    private const string SourcePreference = "PimSDK_ad_source";

    public BusinessLogicConfigNode Settings => settings;

    /// <summary>The remote values. They change while the game runs. Empty if they are not to count.</summary>
    public IDictionary<string, string> Remote { get; set; } = new Dictionary<string, string>();

    /// <summary>The network whose advertisement has brought the player; "organic" for none.</summary>
    public static string Source
    {
        get => Preferences.GetString(SourcePreference, "unknown");
        set => Preferences.SetString(SourcePreference, value);
    }

    public bool IsOn(string key, bool otherwise = false) =>
        Find(key) is { } text ? text.Trim().Equals("true", StringComparison.OrdinalIgnoreCase) : otherwise;

    /// <summary>True only if the value is there and says no.</summary>
    public bool IsOff(string key) => bool.TryParse(Find(key), out var isOn) && !isOn;

    /// <returns>The value; null without the key.</returns>
    public string? Find(string key) => Remote.TryGetValue(key, out var text) ? text : null;

    /// <summary>
    /// Whether a partner is told. Some only want to know of players who came through certain other partners.
    /// </summary>
    /// <param name="partner">The partner as in the keys of the two lists: "FB" or "AF".</param>
    public bool WantsToKnow(string partner) =>
        !ReadList($"{partner}_REVENUE_BLACKLIST").Contains(Source)
        && ReadList($"{partner}_REVENUE_WHITELIST") is var wanted
        && (wanted.Length == 0 || wanted.Contains(Source));

    /// <returns>Empty without the key.</returns>
    public string[] ReadList(string key) =>
        Find(key)?.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];
}
