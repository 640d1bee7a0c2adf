/*
 * Writes the settings to an audio source as a side effect of validation and returns each value
 * unchanged. Behind OskelValidatedSoundSettings, one assignment therefore changes both the source
 * and the stored setting. The two effect bypasses and Loop are only returned and don't reach the
 * source. Nothing is limited here, so the source receives numbers just as they were written.
 */
namespace Oskel;

/// <summary>Passes each value of a play on to the audio source that carries it.</summary>
public sealed class OskelControllerSettingsValidator(AudioSource source) : ISoundSettingsValidator
{
    public AudioGroup? SetOutput(AudioGroup? value)
    {
        // The source gets the value before the settings do, because the wrapper stores what this
        // method returns.
        source.Output = value;
        return value;
    }

    public bool SetMute(bool value)
    {
        source.Mute = value;
        return value;
    }

    // Sources and listeners have no effects of their own.
    public bool SetBypassEffects(bool value) => value;

    public bool SetBypassListenerEffects(bool value) => value;

    public bool SetBypassReverbZones(bool value)
    {
        source.BypassReverb = value;
        return value;
    }

    // The player does the looping: it picks a new clip at each turn.
    public bool SetLoop(bool value) => value;

    public byte SetPriority(byte value)
    {
        source.Priority = value;
        return value;
    }

    public float SetVolume(float value)
    {
        source.Volume = value;
        return value;
    }

    public float SetPitch(float value)
    {
        source.Pitch = value;
        return value;
    }

    public float SetStereoPan(float value)
    {
        source.Pan = value;
        return value;
    }

    public float SetSpatialBlend(float value)
    {
        source.SpatialBlend = value;
        return value;
    }

    public float SetReverbZoneMix(float value)
    {
        source.ReverbMix = value;
        return value;
    }

    public float SetSpread(float value)
    {
        source.Spread = value;
        return value;
    }

    public float SetMinDistance(float value)
    {
        source.MinDistance = value;
        return value;
    }

    public float SetMaxDistance(float value)
    {
        source.MaxDistance = value;
        return value;
    }

    public AudioRolloff SetVolumeRolloff(AudioRolloff value)
    {
        source.Rolloff = value;
        return value;
    }

    public Curve? SetVolumeRolloffCurve(Curve? value)
    {
        // The source and the wrapped settings are handed the same curve object; no copy is made
        // here.
        source.RolloffCurve = value;
        return value;
    }
}
