namespace Oskel;

/// <summary>Turns requests to play into streamers, and keeps them going until they stop.</summary>
internal sealed class OskelSoundPlayer(
    IInternalSoundSource source,
    OskelSoundAssetUser assets,
    OskelClipLoader clips,
    OskelAudioControllerResolver controllers
) : ISoundPlayer, IPlayListener
{
    private readonly List<ISoundStreamer> _streamers = [];

    /// <summary>Plays of assets that are only in use because of them.</summary>
    private readonly List<ISoundStreamer> _borrowers = [];
    private Action? _onLastStreamerStopped;
    private int _loadingStreamers;
    private int _releases;

    public IReadOnlyList<ISoundStreamer> Streamers => _streamers;

    /// <summary>True if a sound plays or is about to.</summary>
    public bool HasPlayingStreamers => _streamers.Count > 0 || _loadingStreamers > 0;

    /// <summary>True if its source has gone out of use. What still plays is the last of it.</summary>
    public bool IsReleased { get; private set; }

    /// <summary>
    /// Plays the source's own asset. If the source was released while it still plays, it has to borrow that asset.
    /// </summary>
    public ValueTask<ISoundStreamer?> PlayAsync()
    {
        if (source.SoundAsset is not { } asset)
            throw new InvalidOperationException(
                OskelLogger.FormatExceptionMessage($"{source} has no sound asset of its own to play.")
            );
        return assets.IsUsed(asset) ? PlayInternal(asset) : PlayExternalAssetAsync(asset);
    }

    public async ValueTask<ISoundStreamer?> PlayExternalAssetAsync(ISoundAsset asset)
    {
        assets.Use(asset);
        ISoundStreamer? streamer = null;
        try
        {
            streamer = await PlayInternal(asset);
            if (streamer.IsNullOrDisabled())
                return null;

            _borrowers.Add(streamer);
            return streamer;
        }
        finally
        {
            if (streamer.IsNullOrDisabled())
                assets.Release(asset);
        }
    }

    public void Use() => IsReleased = false;

    public void Release()
    {
        IsReleased = true;
        _releases++;
    }

    public void ExecuteAfterLastStreamerStopped(Action action) => _onLastStreamerStopped += action;

    private async ValueTask<ISoundStreamer?> PlayInternal(ISoundAsset asset)
    {
        if (!controllers.IsOpen || !assets.TryBeginPlayback(asset))
            return null;

        AudioClip? clip = null;
        int releases = _releases;
        _loadingStreamers++;
        try
        {
            clip = await GetClip(asset);
            // A looping sound could never be stopped any more.
            if (_releases > releases && source.DefaultSettings.Loop)
                clip = null;
        }
        finally
        {
            _loadingStreamers--;
            if (clip == null)
            {
                assets.EndPlayback(asset);
                RunPendingActionsWhenIdle();
            }
        }
        return clip == null ? null : Start(asset, clip);
    }

    private Task<AudioClip?> GetClip(ISoundAsset asset) => clips.ResolveAsync(assets.GetPicker(asset).Pick());

    private ISoundStreamer Start(ISoundAsset asset, AudioClip clip)
    {
        // This applies the player's switch for sound, which must hold from the first sound on.
        _ = SoundsController.Instance;
        var controller = controllers.Resolve();
        var streamer = controller.InitializeAndPlay(source, asset, clip, this);
        _streamers.Add(streamer);
        source.InvokeOnStarted(streamer);
        source.InvokeOnPlayed(streamer);
        return streamer;
    }

    /// <summary>A looping play goes on with the next pick, every other one is over.</summary>
    void IPlayListener.OnClipFinished(IAudioSourceController controller)
    {
        var streamer = controller.Streamer!;
        if (streamer.Settings.Loop && assets.IsUsed(streamer.PlayedAsset))
            GoOn(controller, streamer).Forget();
        else
            controller.Stop();
    }

    void IPlayListener.OnStopped(IAudioSourceController controller)
    {
        var streamer = controller.Streamer!;
        assets.EndPlayback(streamer.PlayedAsset);
        _streamers.Remove(streamer);
        source.InvokeOnStopped(streamer);
        RunPendingActionsWhenIdle();
        if (_borrowers.Remove(streamer))
            assets.Release(streamer.PlayedAsset);
        controllers.Pool(controller);
    }

    private async Task GoOn(IAudioSourceController controller, ISoundStreamer streamer)
    {
        var clip = await GetClip(streamer.PlayedAsset);

        // While the clip was loading the play may have been stopped, and the controller may carry another one.
        if (!streamer.CanEditSound || controller.CurrentState != AudioState.Finished)
            return;

        if (clip == null)
        {
            controller.Stop();
            return;
        }
        controller.Play(clip);
        source.InvokeOnPlayed(streamer);
    }

    private void RunPendingActionsWhenIdle()
    {
        if (HasPlayingStreamers || _onLastStreamerStopped is not { } actions)
            return;

        _onLastStreamerStopped = null;
        actions();
    }
}
