using Orlith.Firebase;

namespace Orlith.Advertisements.AppOpenAds;

/// <summary>
/// The remote switch for all advertisements of this kind. The value that was fetched last time counts from the start.
/// </summary>
internal sealed class AppOpenSwitch
{
    private const string Key = "app_open_ads_enable_switch";

    public AppOpenSwitch()
    {
        Apply();
        Core.GetService<IFirebaseRemoteConfigService>()?.FetchRemoteConfig(Remember, onFailure: null);
    }

    public bool IsOn { get; private set; } = true;

    private void Remember(IDictionary<string, string> values)
    {
        if (!values.TryGetValue(Key, out var value))
            return;
        Preferences.SetString(Key, value);
        Preferences.Save();
        Apply();
    }

    private void Apply()
    {
        if (bool.TryParse(Preferences.GetString(Key), out var isOn))
            IsOn = isOn;
    }
}
