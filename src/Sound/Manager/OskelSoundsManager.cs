namespace Oskel;

/// <summary>Owns everything that plays. It lives as long as the game, whatever scenes come and go.</summary>
[Order(OskelConstants.ExecutionOrder.Manager)]
public sealed class OskelSoundsManager : Component, IInternalSoundsManager
{
    private static readonly PerGame<OskelSoundsManager?> Current = new();

    private OskelSoundAssetUser _assetUser = null!;
    private OskelSoundUser _soundUser = null!;

    /// <summary>The template of the objects that carry the plays.</summary>
    public required Template AudioPrefab { get; set; }

    /// <summary>The manager; null before its start and after its end.</summary>
    public static ISoundsManager? Instance => Current.Value.OrNull();

    /// <summary>
    /// The manager, which starts when it is first needed. Sources that outlive it still find it, but it is silent.
    /// </summary>
    internal static IInternalSoundsManager InternalInstance =>
        Current.Value ?? OskelSoundsManagerInitializer.CreateManagerInstance();

    public ISoundAssetUser GetSoundAssetUser() => _assetUser;

    ISoundPlayerConfigurator IInternalSoundsManager.GetPlayerConfigurator() => _soundUser;

    ISoundUser IInternalSoundsManager.GetSoundUser() => _soundUser;

    ICoroutineRunner IInternalSoundsManager.GetCoroutineRunner() => _soundUser;

    protected override void OnCreate()
    {
        var clips = new OskelClipLoader();
        _assetUser = new OskelSoundAssetUser(clips);
        _soundUser = new OskelSoundUser(_assetUser, clips, new OskelAudioControllerResolver(AudioPrefab, GameObject));
        Current.Value = this;
    }

    /// <summary>The newest plays stop first.</summary>
    protected override void OnDestroy()
    {
        ISoundStreamer[] streamers = [.. _soundUser.GetAllPlayers().SelectMany(player => player.Streamers)];
        for (int i = streamers.Length - 1; i >= 0; i--)
            streamers[i].TryStop();
    }
}
