namespace Oskel;

/// <summary>
/// Plays a sound asset with its own settings. Add-ons beside it decide when it is in use and change how it plays.
/// </summary>
[Order(OskelConstants.ExecutionOrder.Sound)]
public sealed class OskelSoundSource : Component, IInternalSoundSource, Engine.ISoundPlayer
{
    private OskelSoundLifetimeObject? _lifetime;
    private OskelSoundDecoratorObject? _decorator;
    private OskelSoundCoroutineRunner? _coroutineRunner;
    private OskelValidatedSoundSettings? _defaultSettings;
    private ISoundPlayer? _soundPlayer;

    public event StreamerConfiguration? OnStarted;
    public event StreamerConfiguration? OnPlayed;
    public event StreamerConfiguration? OnStopped;
    public event Action? OnUsed;
    public event Action<IReadOnlyList<ISoundStreamer>>? OnReleased;

    /// <summary>
    /// The asset that it plays. Set it before the source is put in use, because that loads its clips.
    /// </summary>
    public ISoundAsset? SoundAsset { get; set; }

    /// <summary>
    /// The settings as authored. While the game runs, <see cref="DefaultSettings"/> keep new values within their
    /// ranges.
    /// </summary>
    public OskelSoundSettings SoundSettings { get; set; } = new();

    public ISoundSettings DefaultSettings =>
        _defaultSettings ??= new OskelValidatedSoundSettings(SoundSettings, new OskelComponentSettingsValidator());

    public IReadOnlyList<ISoundStreamer> Streamers => _soundPlayer?.Streamers ?? [];

    // Code that plays a sound and doesn't wait for it goes on, even if this fails.
    public async ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset) =>
        await Built(_decorator).DecoratedSoundSource.PlayAsync(asset);

    public ISoundDecorator GetDecorator() => Built(_decorator);

    public ISoundLifetime GetLifetime() => Built(_lifetime);

    public ISoundCoroutineRunner GetCoroutineRunner() => Built(_coroutineRunner);

    /// <summary>Plays an asset for the sound tracks of timelines.</summary>
    void Engine.ISoundPlayer.Play(object sound) => this.Play((ISoundAsset)sound);

    void IInternalSoundSource.InvokeOnStarted(ISoundStreamer streamer) => OnStarted?.Invoke(streamer);

    void IInternalSoundSource.InvokeOnPlayed(ISoundStreamer streamer) => OnPlayed?.Invoke(streamer);

    void IInternalSoundSource.InvokeOnStopped(ISoundStreamer streamer) => OnStopped?.Invoke(streamer);

    void IInternalSoundSource.InvokeOnUsed(ISoundPlayer player)
    {
        _soundPlayer = player;
        OnUsed?.Invoke();
    }

    void IInternalSoundSource.InvokeOnReleased(IReadOnlyList<ISoundStreamer> streamers)
    {
        _soundPlayer = null;
        OnReleased?.Invoke(streamers);
    }

    protected override void OnCreate()
    {
        var manager = OskelSoundsManager.InternalInstance;
        _lifetime = new OskelSoundLifetimeObject(this, manager.GetSoundUser());
        _decorator = new OskelSoundDecoratorObject(this, manager.GetPlayerConfigurator());
        _coroutineRunner = new OskelSoundCoroutineRunner(this, manager.GetCoroutineRunner());
    }

    /// <summary>Plays go on to their end, but the clips must not stay in memory for a source that is gone.</summary>
    protected override void OnDestroy() => _lifetime?.TryRelease();

    private T Built<T>(T? part)
        where T : class =>
        part
        ?? throw new InvalidOperationException(OskelLogger.FormatExceptionMessage($"{this} is not in a scene yet."));
}
