namespace Oskel;

/// <summary>Plays whose clip is still being loaded, and what to do with them when they start.</summary>
internal sealed class SoundStreamerLoadingHelper
{
    private sealed class StreamerLoadingData
    {
        public StreamerConfiguration? CompletedCallback;
    }

    private readonly List<StreamerLoadingData> _loadingStreamers = [];

    public void AddTask(ValueTask<ISoundStreamer?> play, StreamerConfiguration? streamerConfiguration)
    {
        if (!play.IsCompletedSuccessfully)
            WaitFor(play, streamerConfiguration).Forget();
        else if (play.Result is { } streamer)
            streamerConfiguration?.Invoke(streamer);
    }

    /// <summary>
    /// Does something with these plays when they start, after all that was requested for them earlier.
    /// </summary>
    public void ExecuteForAllCurrentlyLoadingStreamers(StreamerConfiguration? onLoaded)
    {
        foreach (var loading in _loadingStreamers)
            loading.CompletedCallback += onLoaded;
    }

    private async Task WaitFor(ValueTask<ISoundStreamer?> play, StreamerConfiguration? streamerConfiguration)
    {
        var loading = new StreamerLoadingData { CompletedCallback = streamerConfiguration };
        _loadingStreamers.Add(loading);
        ISoundStreamer? streamer;
        try
        {
            streamer = await play;
        }
        finally
        {
            _loadingStreamers.Remove(loading);
        }
        if (streamer != null)
            loading.CompletedCallback?.Invoke(streamer);
    }
}
