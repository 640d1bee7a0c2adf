using Orlith.Firebase;

namespace Orlith.TesterGUI;

/// <summary>Lets a remote value switch the overlay on or off.</summary>
internal static class RemoteSwitch
{
    private const string Key = "testergui_enabled";
    private const float Patience = 3.5f;

    /// <summary>Applies the remote value. Without an answer in time the configuration stays as it is.</summary>
    public static async Task ApplyAsync(GeneralConfiguration configuration)
    {
        if (!configuration.UseFirebaseRemoteConfig || Core.GetService<IFirebaseRemoteConfigService>() is not { } remote)
            return;

        var fetch = remote.FetchRemoteConfigAsync();
        await Task.WhenAny(fetch, Frames.RealSeconds(Patience));
        if (!remote.RemoteConfig.TryGetValue(Key, out var text))
            return;
        if (bool.TryParse(text, out var isEnabled))
            configuration.DisableTesterGUI = !isEnabled;
        else
            Log.WarningFormat("[TesterGUI] The remote value {0} is neither true nor false.", Key);
    }
}
