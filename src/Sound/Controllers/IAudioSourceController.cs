namespace Oskel;

/// <summary>Carries one play after another.</summary>
internal interface IAudioSourceController
{
    Transform Transform { get; }
    AudioSource AudioSource { get; }
    AudioState CurrentState { get; }

    /// <summary>The present or last play's.</summary>
    ISoundStreamer? Streamer { get; }

    /// <summary>The clip has come to its end. Subscriptions last as long as the play.</summary>
    event Action? OnClipFinished;

    /// <summary>The play is over. Subscriptions last as long as the play.</summary>
    event Action? OnStopped;

    ISoundStreamer InitializeAndPlay(ISoundSource source, ISoundAsset asset, AudioClip clip);

    /// <summary>Starts a clip; ignored while another one plays or is paused.</summary>
    void Play(AudioClip clip);

    void Pause();

    void Resume();

    void Stop();

    void Restart();
}
