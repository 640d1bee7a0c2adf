using Oskel;

namespace Torvik.Commentary;

/// <summary>Base of what is said at certain moments. A moment without a sound passes in silence.</summary>
public abstract class VoiceSounds : Component
{
    public required OskelSoundSource SoundSource { get; init; }
    public required VoicePlayer Player { get; init; }

    public void PlayVoice(OskelSoundAsset sound) => Player.PlayVoice(SoundSource, sound);

    /// <param name="isWanted">Asked at the moment itself.</param>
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
