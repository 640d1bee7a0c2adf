namespace Oskel;

/// <summary>Drives one audio source. Its object is named after what it plays, so that the scene shows which sounds are heard.</summary>
[Order(-19)]
public sealed class OskelAudioSourceController : Component, IAudioSourceController
{
    private const string Inactive = "(Inactive controller)";
    private const string Pooled = "(Inactive controller) (Was \"{0}\")";

    private IInternalSoundStreamer? _streamer;
    private OskelControllerSettingsValidator? _validator;

    public event Action? OnClipFinished;
    public event Action? OnStopped;

    public required AudioSource AudioSource { get; set; }
    public AudioState CurrentState { get; private set; }
    public ISoundStreamer? Streamer => _streamer;

    protected override void OnCreate() => GameObject.Name = Inactive;

    public ISoundStreamer InitializeAndPlay(ISoundSource source, ISoundAsset asset, AudioClip clip)
    {
        CurrentState = AudioState.NotInitialized;
        _validator = new OskelControllerSettingsValidator(AudioSource);
        var settings = new OskelValidatedSoundSettings(new OskelSoundSettings(), _validator);
        settings.CopyValuesFrom(source.DefaultSettings);
        _streamer = new OskelSoundStreamer(this, source, settings, asset);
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
        GameObject.Name = string.Format(Pooled, GameObject.Name);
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

    /// <summary>A sound that was put on an object of the scene falls silent with it, and must not count as playing for ever.</summary>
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
        _validator?.Detach();

        // The subscribers belong to this play: they must not hear of the next one.
        var stopped = OnStopped;
        OnStopped = null;
        OnClipFinished = null;
        stopped?.Invoke();
    }

    private void ReportClipFinish()
    {
        CurrentState = AudioState.Finished;
        OnClipFinished?.Invoke();
    }
}
