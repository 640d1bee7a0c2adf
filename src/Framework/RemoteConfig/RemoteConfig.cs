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

    public static bool HasKey(string key) => GetRemoteValue(key).Length > 0;
}
