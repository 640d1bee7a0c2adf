/*
 * Lets internal code cut a streamer off from its play.
 */
namespace Oskel;

internal interface IInternalSoundStreamer : ISoundStreamer
{
    /// <summary>
    /// In OskelSoundStreamer this is final, since nothing sets CanEditSound back to true.
    /// </summary>
    void DisableEditing();
}
