namespace Oskel;

/// <summary>Whoever has started a play on a controller hears of its end.</summary>
internal interface IPlayListener
{
    void OnClipFinished(IAudioSourceController controller);

    /// <summary>The play is over, and its streamer can't change anything any more.</summary>
    void OnStopped(IAudioSourceController controller);
}
