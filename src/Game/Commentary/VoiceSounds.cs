using Oskel;

namespace Torvik.Commentary;

/// <summary>
/// The base of classes that have remarks for certain moments. A moment without a sound passes in silence.
/// </summary>
public abstract class VoiceSounds : Component
{
    public required OskelSoundSource SoundSource { get; init; }
    public required VoicePlayer Player { get; init; }

    public void PlayVoice(OskelSoundAsset sound) => Player.PlayVoice(SoundSource, sound);

    /// <param name="isWanted">Whether the remark is wanted. This is asked at the moment itself.</param>
    protected void Answer(VoiceEventsItem moment, OskelSoundAsset? sound, Func<bool>? isWanted = null)
    {
        if (sound == null)
            return;

        moment.Action.Add(() =>
        {
            if (isWanted?.Invoke() != false)
                PlayVoice(sound);
        });
    }
}
