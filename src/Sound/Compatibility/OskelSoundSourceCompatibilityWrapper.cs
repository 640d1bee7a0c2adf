namespace Oskel;

/// <summary>
/// Game code makes sounds by this component. It plays the source beside it, and stops the newest play.
/// </summary>
public sealed class OskelSoundSourceCompatibilityWrapper : OskelSoundComponent
{
    private readonly SoundStreamerLoadingHelper _loadingHelper = new();
    private bool _isOver;

    /// <summary>The newest play of the source, whatever code started it. It stays when the play has stopped.</summary>
    public ISoundStreamer? LastPlayedSound { get; private set; }

    public void PlaySound() => PlaySound(0, null);

    /// <param name="onPlayed">Called once when the sound has really started.</param>
    public void PlaySound(StreamerConfiguration? onPlayed) => PlaySound(0, onPlayed);

    /// <param name="time">Seconds in which the sound fades in.</param>
    public void PlaySound(float time) => PlaySound(time, null);

    public void PlaySound(float time, StreamerConfiguration? onPlayed)
    {
        Use();
        var source = ReferencedSoundSource;
        var play = time <= 0 ? source.PlayAsync() : source.PlayAndFadeAsync(null, time);
        _loadingHelper.AddTask(play, onPlayed);
        // Once the object has ended, nothing else lets go of the clips. The play is heard all the same.
        if (_isOver)
            source.GetLifetime().TryRelease();
    }

    /// <summary>Stops the newest play and those that are about to start; older ones go on.</summary>
    /// <param name="time">Seconds in which the sound fades out.</param>
    public void StopSound(float time = 0)
    {
        if (LastPlayedSound.IsNullOrDisabled())
            return;

        StreamerConfiguration stop =
            time <= 0 ? SoundStreamerCachedDelegates.Stop : streamer => streamer.FadeOutAndStop(time);
        stop(LastPlayedSound);
        _loadingHelper.ExecuteForAllCurrentlyLoadingStreamers(stop);
    }

    public void StopAllSounds()
    {
        _loadingHelper.ExecuteForAllCurrentlyLoadingStreamers(SoundStreamerCachedDelegates.Stop);
        ReferencedSoundSource.StopAllStreamers();
    }

    public ISoundSource GetOskelSoundSource() => ReferencedSoundSource;

    internal void Use() => ReferencedSoundSource.GetLifetime().TryUse();

    internal void RememberPlayedStreamer(ISoundStreamer played) => LastPlayedSound = played;

    protected override void OnCreate() => ReferencedSoundSource.OnPlayed += RememberPlayedStreamer;

    protected override void OnDestroy()
    {
        ReferencedSoundSource.OnPlayed -= RememberPlayedStreamer;
        _isOver = true;
    }
}
