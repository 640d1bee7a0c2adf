/*
 * Adds the callbacks through which a source learns of its use and its plays.
 */
namespace Oskel;

/// <summary>What the sound manager tells a source.</summary>
internal interface IInternalSoundSource : ISoundSource
{
    void InvokeOnStarted(ISoundStreamer streamer);

    /// <summary>
    /// Comes right after InvokeOnStarted for the first clip, then again for each further clip of a
    /// looping play.
    /// </summary>
    void InvokeOnPlayed(ISoundStreamer streamer);

    void InvokeOnStopped(ISoundStreamer streamer);

    void InvokeOnUsed(ISoundPlayer player);

    void InvokeOnReleased(IReadOnlyList<ISoundStreamer> streamers);
}
