namespace Velmora;

/// <summary>Texts that can be changed without a new build. Until they arrive every key counts as absent.</summary>
public static class RemoteConfig
{
    private static readonly PerGame<IRemoteConfig> Source = new(() => new SdkRemoteConfig());

    /// <summary>To be set before any remote value is read.</summary>
    public static IRemoteConfig Config
    {
        get => Source.Value;
        set => Source.Value = value;
    }

    public static bool IsReady => Config.IsReady;

    public static event Action? RemoteConfigReady
    {
        add => Config.FetchSuccess += value;
        remove => Config.FetchSuccess -= value;
    }

    public static string GetRemoteValue(string key) => IsReady ? Config.GetValueForKey(key) : "";

    /// <returns>False if there is no such text or it doesn't fit; the value then stays as it was.</returns>
    public static bool TryGetRemoteValue<T>(string key, ref T value) => TestRemoteValue(GetRemoteValue(key), ref value);

    /// <summary>Reads a value that keeps its default where there is no remote one.</summary>
    public static void GetRemoteValue<T>(string key, ref T value) => TryGetRemoteValue(key, ref value);

    /// <summary>What a remote text would make of a value.</summary>
    /// <inheritdoc cref="TryGetRemoteValue"/>
    public static bool TestRemoteValue<T>(string text, ref T value)
    {
        if (!RemoteText.TryParse(text, out T parsed))
            return false;
        value = parsed;
        return true;
    }

    public static bool HasKey(string key) => GetRemoteValue(key).Length > 0;
}
