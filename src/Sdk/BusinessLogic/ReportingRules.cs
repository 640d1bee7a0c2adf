namespace Orlith.BusinessLogic;

/// <summary>What is told to whom: as configured, unless the remote values say something else by now.</summary>
internal sealed class ReportingRules(BusinessLogicConfigNode settings)
{
    private const string SourcePreference = "PimSDK_ad_source";

    public BusinessLogicConfigNode Settings => settings;

    /// <summary>Changes while the game runs; empty where remote values are not to count.</summary>
    public IDictionary<string, string> Remote { get; set; } = new Dictionary<string, string>();

    /// <summary>Through whose advertisement the player has come; "organic" through none.</summary>
    public static string Source
    {
        get => Preferences.GetString(SourcePreference, "unknown");
        set => Preferences.SetString(SourcePreference, value);
    }

    public bool IsOn(string key, bool otherwise = false) =>
        Find(key) is { } text ? text.Trim().Equals("true", StringComparison.OrdinalIgnoreCase) : otherwise;

    /// <summary>It says no in so many words.</summary>
    public bool IsOff(string key) => bool.TryParse(Find(key), out var isOn) && !isOn;

    /// <returns>Null without the key.</returns>
    public string? Find(string key) => Remote.TryGetValue(key, out var text) ? text : null;

    /// <summary>Some partners want to know of those players only who came through certain others.</summary>
    /// <param name="partner">As in the keys of the two lists: "FB" or "AF".</param>
    public bool WantsToKnow(string partner) =>
        !ReadList($"{partner}_REVENUE_BLACKLIST").Contains(Source)
        && ReadList($"{partner}_REVENUE_WHITELIST") is var wanted
        && (wanted.Length == 0 || wanted.Contains(Source));

    /// <returns>Empty without the key.</returns>
    public string[] ReadList(string key) =>
        Find(key)?.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];
}
