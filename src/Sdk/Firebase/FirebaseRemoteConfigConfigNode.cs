namespace Orlith.Firebase;

/// <summary>How remote values are fetched, with local values laid over them.</summary>
public sealed class FirebaseRemoteConfigConfigNode : ConfigNode
{
    private const string OverridePreference = "firebaseRemoteConfig_override_enable";

    public override string Key => "core_firebaseRemoteConfig";

    /// <summary>True if a fetch waits until the player was asked. His answer doesn't matter.</summary>
    public bool DelayFetchUntilConsent { get; set; }

    /// <summary>True if the first fetch of a new version doesn't use remembered values.</summary>
    public bool ForceFetchAfterApplicationUpdate { get; set; }

    /// <summary>The remote value that changes the SDK's own configuration.</summary>
    public string CoreDiffKey { get; set; } = "CORE_CONFIG_DIFF";

    [SerializeToJsonAs("useOverrideValues")]
    public bool AllowsOverrideValues { get; set; } = true;

    public List<OverrideKeyValuePair> OverrideValues { get; set; } = [];

    /// <summary>
    /// True if local values are used. It is off until it is switched on for this installation, and that is remembered.
    /// </summary>
    [DontSerializeToJson]
    public bool UseOverrideValues
    {
        get => AllowsOverrideValues && Preferences.GetInt(OverridePreference, -1) == 1;
        set
        {
            Log.InfoFormat("[FirebaseRemoteConfig] remembering override flag {0}", value);
            Preferences.SetInt(OverridePreference, value ? 1 : 0);
            Preferences.Save();
        }
    }
}

public sealed class OverrideKeyValuePair
{
    public string Key { get; set; } = "";
    public string Value { get; set; } = "";
    public bool Enabled { get; set; } = true;

    [DontSerializeToJson]
    public bool IsActive => Enabled && Key.Length > 0;

    public override string ToString() => $"{Key}: {Value}{(IsActive ? "" : " (Disabled)")}";
}
