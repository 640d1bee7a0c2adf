/*
 * Limits the float settings to fixed ranges and returns the others unchanged, so an out-of-range
 * number is corrected silently instead of raising an error.
 */
namespace Oskel;

/// <summary>Keeps the settings of a source within their ranges.</summary>
public sealed class OskelComponentSettingsValidator : ISoundSettingsValidator
{
    public AudioGroup? SetOutput(AudioGroup? value) => value;

    public bool SetMute(bool value) => value;

    public bool SetBypassEffects(bool value) => value;

    public bool SetBypassListenerEffects(bool value) => value;

    public bool SetBypassReverbZones(bool value) => value;

    public bool SetLoop(bool value) => value;

    /// <summary>
    /// A byte can't leave 0 to 255, so no limit is applied.
    /// </summary>
    public byte SetPriority(byte value) => value;

    public float SetVolume(float value) => Math.Clamp(value, 0, 1);

    /// <summary>
    /// Negative speeds down to -3 are let through, while 5 becomes 3.
    /// </summary>
    public float SetPitch(float value) => Math.Clamp(value, -3, 3);

    public float SetStereoPan(float value) => Math.Clamp(value, -1, 1);

    public float SetSpatialBlend(float value) => Math.Clamp(value, 0, 1);

    public float SetReverbZoneMix(float value) => Math.Clamp(value, 0, 1.1f);

    public float SetSpread(float value) => Math.Clamp(value, 0, 360);

    /// <summary>
    /// Distances have no upper limit; only negative values change, so -2 becomes 0.
    /// </summary>
    public float SetMinDistance(float value) => Math.Max(value, 0);

    public float SetMaxDistance(float value) => Math.Max(value, 0);

    public AudioRolloff SetVolumeRolloff(AudioRolloff value) => value;

    public Curve? SetVolumeRolloffCurve(Curve? value) => value;
}
