namespace Oskel;

/// <summary>
/// Hands each value of a play on to the audio source that carries it. When the play is over, the source may serve
/// another one, which late changes must not touch.
/// </summary>
public sealed class OskelControllerSettingsValidator(AudioSource source) : ISoundSettingsValidator
{
    private AudioSource? _source = source;

    public void Detach() => _source = null;

    public AudioGroup? SetOutput(AudioGroup? value)
    {
        if (_source is not null)
            _source.Output = value;
        return value;
    }

    public bool SetMute(bool value)
    {
        if (_source is not null)
            _source.Mute = value;
        return value;
    }

    // Sources and listeners have no effects of their own.
    public bool SetBypassEffects(bool value) => value;

    public bool SetBypassListenerEffects(bool value) => value;

    public bool SetBypassReverbZones(bool value)
    {
        if (_source is not null)
            _source.BypassReverb = value;
        return value;
    }

    // Looping is done by the player, which picks a new clip at each turn.
    public bool SetLoop(bool value) => value;

    public byte SetPriority(byte value)
    {
        if (_source is not null)
            _source.Priority = value;
        return value;
    }

    public float SetVolume(float value)
    {
        if (_source is not null)
            _source.Volume = value;
        return value;
    }

    public float SetPitch(float value)
    {
        if (_source is not null)
            _source.Pitch = value;
        return value;
    }

    public float SetStereoPan(float value)
    {
        if (_source is not null)
            _source.Pan = value;
        return value;
    }

    public float SetSpatialBlend(float value)
    {
        if (_source is not null)
            _source.SpatialBlend = value;
        return value;
    }

    public float SetReverbZoneMix(float value)
    {
        if (_source is not null)
            _source.ReverbMix = value;
        return value;
    }

    public float SetSpread(float value)
    {
        if (_source is not null)
            _source.Spread = value;
        return value;
    }

    public float SetMinDistance(float value)
    {
        if (_source is not null)
            _source.MinDistance = value;
        return value;
    }

    public float SetMaxDistance(float value)
    {
        if (_source is not null)
            _source.MaxDistance = value;
        return value;
    }

    public AudioRolloff SetVolumeRolloff(AudioRolloff value)
    {
        if (_source is not null)
            _source.Rolloff = value;
        return value;
    }

    public Curve? SetVolumeRolloffCurve(Curve? value)
    {
        if (_source is not null)
            _source.RolloffCurve = value;
        return value;
    }
}
