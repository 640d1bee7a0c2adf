namespace Device;

/// <summary>The company that knows which advertisement has brought a player.</summary>
public sealed class AttributionPlatform
{
    private const string Preference = "phone_attribution_id";

    private readonly string _settingsFile;
    private AttributionSettings? _settings;

    internal AttributionPlatform(string settingsFile) => _settingsFile = settingsFile;

    /// <summary>The settings. They are read from their file, unless a test has set its own.</summary>
    public AttributionSettings Settings
    {
        get => _settings ?? SettingsFile.Load<AttributionSettings>(_settingsFile);
        set => _settings = value;
    }

    /// <summary>The company's name for this installation. It must not be logged.</summary>
    public string DeviceId
    {
        get
        {
            if (!Preferences.Has(Preference))
                Preferences.SetString(Preference, Guid.NewGuid().ToString());
            return Preferences.GetString(Preference);
        }
    }

    /// <exception cref="InvalidOperationException">The company can't say where the player has come from.</exception>
    public async Task<IReadOnlyDictionary<string, string>> FindOriginAsync()
    {
        await Frames.Next();
        var settings = Settings;
        if (settings.Trouble == RemoteServiceTrouble.Silent)
            await new TaskCompletionSource().Task;
        if (settings.Trouble == RemoteServiceTrouble.Fails)
            throw new InvalidOperationException("Nobody knows where the player has come from.");
        return settings.Origin;
    }
}

/// <summary>The answers of the company for attribution. The file may be edited between starts.</summary>
public sealed class AttributionSettings
{
    public string About { get; set; } =
        "Where the player has come from. Through an advertisement: af_status Non-organic, media_source, campaign, af_ad.";

    public Dictionary<string, string> Origin { get; set; } = new() { ["af_status"] = "Organic" };

    public RemoteServiceTrouble Trouble { get; set; }
}
