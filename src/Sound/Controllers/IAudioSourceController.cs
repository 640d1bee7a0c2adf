namespace Oskel;

/// <summary>Carries out one play after another.</summary>
internal interface IAudioSourceController
{
    Transform Transform { get; }
    AudioSource AudioSource { get; }
    AudioState CurrentState { get; }

    /// <summary>The handle of the present play, or of the last one.</summary>
    ISoundStreamer? Streamer { get; }

    /// <summary>Raised when the play is over and its listener knows. Subscriptions last as long as the play.</summary>
    event Action? OnStopped;

    ISoundStreamer InitializeAndPlay(ISoundSource source, ISoundAsset asset, AudioClip clip, IPlayListener listener);

    /// <summary>Starts a clip; ignored while another one plays or is paused.</summary>
    void Play(AudioClip clip);

    void Pause();

    void Resume();

    void Stop();

    void Restart();
}
