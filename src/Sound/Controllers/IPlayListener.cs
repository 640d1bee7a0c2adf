namespace Oskel;

/// <summary>Code that has started a play on a controller is told of its end by this.</summary>
internal interface IPlayListener
{
    void OnClipFinished(IAudioSourceController controller);

    /// <summary>The play is over, and its streamer can't change anything any more.</summary>
    void OnStopped(IAudioSourceController controller);
}
