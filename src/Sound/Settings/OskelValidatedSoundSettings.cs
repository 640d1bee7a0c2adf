/*
 * Wraps another settings object: reads come straight from it, and each write goes through the
 * matching validator method, whose result is stored there. The wrapper keeps no values itself, so
 * writes made directly to the wrapped object show up here but skip the validator. With
 * OskelComponentSettingsValidator a volume of 1.5 is stored as 1; with
 * OskelControllerSettingsValidator 1.5 is set on the audio source and stored as it is. Building
 * the wrapper validates nothing: values already present reach the validator only when they are
 * written again through it, for example by CopyValuesFrom.
 */
namespace Oskel;

/// <summary>Settings whose written values all go through a validator first.</summary>
public sealed class OskelValidatedSoundSettings(ISoundSettings settings, ISoundSettingsValidator validator)
    : ISoundSettings
{
    public AudioGroup? Output
    {
        get => settings.Output;
        // The validator runs before the store, so if it throws, the old value stays.
        set => settings.Output = validator.SetOutput(value);
    }

    public bool Mute
    {
        get => settings.Mute;
        set => settings.Mute = validator.SetMute(value);
    }

    public bool BypassEffects
    {
        get => settings.BypassEffects;
        set => settings.BypassEffects = validator.SetBypassEffects(value);
    }

    public bool BypassListenerEffects
    {
        get => settings.BypassListenerEffects;
        set => settings.BypassListenerEffects = validator.SetBypassListenerEffects(value);
    }

    public bool BypassReverbZones
    {
        get => settings.BypassReverbZones;
        set => settings.BypassReverbZones = validator.SetBypassReverbZones(value);
    }

    public bool Loop
    {
        get => settings.Loop;
        set => settings.Loop = validator.SetLoop(value);
    }

    public byte Priority
    {
        get => settings.Priority;
        set => settings.Priority = validator.SetPriority(value);
    }

    public float Volume
    {
        get => settings.Volume;
        // Reading the property back gives what the validator returned, which may differ from what
        // was assigned.
        set => settings.Volume = validator.SetVolume(value);
    }

    public float Pitch
    {
        get => settings.Pitch;
        set => settings.Pitch = validator.SetPitch(value);
    }

    public float StereoPan
    {
        get => settings.StereoPan;
        set => settings.StereoPan = validator.SetStereoPan(value);
    }

    public float SpatialBlend
    {
        get => settings.SpatialBlend;
        set => settings.SpatialBlend = validator.SetSpatialBlend(value);
    }

    public float ReverbZoneMix
    {
        get => settings.ReverbZoneMix;
        set => settings.ReverbZoneMix = validator.SetReverbZoneMix(value);
    }

    public float Spread
    {
        get => settings.Spread;
        set => settings.Spread = validator.SetSpread(value);
    }

    public float MinDistance
    {
        get => settings.MinDistance;
        set => settings.MinDistance = validator.SetMinDistance(value);
    }

    public float MaxDistance
    {
        get => settings.MaxDistance;
        set => settings.MaxDistance = validator.SetMaxDistance(value);
    }

    public AudioRolloff VolumeRolloff
    {
        get => settings.VolumeRolloff;
        set => settings.VolumeRolloff = validator.SetVolumeRolloff(value);
    }

    public Curve? VolumeRolloffCurve
    {
        get => settings.VolumeRolloffCurve;
        set => settings.VolumeRolloffCurve = validator.SetVolumeRolloffCurve(value);
    }
}
