namespace Oskel;

/// <summary>Each new play of the source stops the one before.</summary>
public sealed class OskelStopToPlayNew : OskelSoundComponent
{
    private ISoundStreamer? _currentStreamer;

    protected override void OnCreate() => ReferencedSoundSource.OnPlayed += StopPreviousStreamer;

    protected override void OnDestroy() => ReferencedSoundSource.OnPlayed -= StopPreviousStreamer;

    private void StopPreviousStreamer(ISoundStreamer streamer)
    {
        // A looping play is reported again at each turn.
        if (streamer == _currentStreamer)
            return;

        _currentStreamer.TryStop();
        _currentStreamer = streamer;
    }
}
