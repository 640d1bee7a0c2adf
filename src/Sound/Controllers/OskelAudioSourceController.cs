namespace Oskel;

/// <summary>
/// Drives one audio source. Its object is named after the clip that it plays. So the scene shows which sounds are
/// heard.
/// </summary>
[Order(OskelConstants.ExecutionOrder.AudioSourceController)]
public sealed class OskelAudioSourceController : Component, IAudioSourceController
{
    private const string Inactive = "(Inactive controller)";

    /// <summary>
    /// The names of free controllers, by their last clip. They are kept, since the same few clips are played all the
    /// time.
    /// </summary>
    private static readonly PerGame<Dictionary<string, string>> NamesOfPooled = new(() => []);

    private IInternalSoundStreamer? _streamer;
    private IPlayListener? _listener;
    private OskelValidatedSoundSettings? _settings;

    public event Action? OnStopped;

    public required AudioSource AudioSource { get; set; }
    public AudioState CurrentState { get; private set; }
    public ISoundStreamer? Streamer => _streamer;

    protected override void OnCreate() => GameObject.Name = Inactive;

    ISoundStreamer IAudioSourceController.InitializeAndPlay(
        ISoundSource source,
        ISoundAsset asset,
        AudioClip clip,
        IPlayListener listener
    )
    {
        CurrentState = AudioState.NotInitialized;
        _listener = listener;
        _settings ??= new(new OskelSoundSettings(), new OskelControllerSettingsValidator(AudioSource));
        _settings.CopyValuesFrom(source.DefaultSettings);
        _streamer = new OskelSoundStreamer(this, source, _settings, asset);
        if (source is Component component)
            Transform.Position = component.Transform.Position;
        Play(clip);
        return _streamer;
    }

    public void Play(AudioClip clip)
    {
        if (CurrentState is AudioState.Playing or AudioState.Paused)
            return;

        AudioSource.Clip = clip;
        GameObject.Name = clip.Name;
        GameObject.SetActive(true);
        CurrentState = AudioState.Playing;
        AudioSource.Play();
    }

    public void Pause()
    {
        if (CurrentState == AudioState.Paused)
            return;

        CurrentState = AudioState.Paused;
        AudioSource.Pause();
    }

    public void Resume()
    {
        if (CurrentState == AudioState.Playing)
            return;

        if (CurrentState == AudioState.Paused)
            AudioSource.Resume();
        else
            AudioSource.Play();
        CurrentState = AudioState.Playing;
    }

    public void Stop()
    {
        AudioSource.Stop();
        AudioSource.Clip = null;
        CurrentState = AudioState.Finished;
        GameObject.Name = NameOfPooled(GameObject.Name);
        GameObject.SetActive(false);
        EndPlay();
    }

    public void Restart()
    {
        if (CurrentState == AudioState.Paused)
            AudioSource.Position = 0;
        else
            AudioSource.Stop();
    }

    protected override void OnFrame()
    {
        if (CurrentState == AudioState.Playing && !AudioSource.IsPlaying)
            ReportClipFinish();
    }

    /// <summary>
    /// Stops the play when its object is switched off. A sound on an object of the scene falls silent with it, and must
    /// not count as playing for ever.
    /// </summary>
    protected override void OnDisable()
    {
        if (CurrentState is AudioState.Playing or AudioState.Paused)
            Game.Current.Post(StopIfInactive);
    }

    protected override void OnDestroy()
    {
        CurrentState = AudioState.Finished;
        if (!_streamer.IsNullOrDisabled())
            EndPlay();
    }

    private void StopIfInactive()
    {
        if (!IsActive && CurrentState is AudioState.Playing or AudioState.Paused)
            Stop();
    }

    private void EndPlay()
    {
        _streamer?.DisableEditing();

        // Both belong to this play: they must not hear of the next one.
        var (listener, stopped) = (_listener, OnStopped);
        (_listener, OnStopped) = (null, null);
        listener?.OnStopped(this);
        stopped?.Invoke();
    }

    private static string NameOfPooled(string clip)
    {
        var names = NamesOfPooled.Value;
        if (!names.TryGetValue(clip, out var name))
            names.Add(clip, name = $"{Inactive} (Was \"{clip}\")");
        return name;
    }

    private void ReportClipFinish()
    {
        CurrentState = AudioState.Finished;
        _listener?.OnClipFinished(this);
    }
}
