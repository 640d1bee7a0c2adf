/*
 * Holds sound settings as plain values with defaults and no checks; ranges are enforced only for
 * writes that come through an OskelValidatedSoundSettings around it.
 */
namespace Oskel;

public sealed class OskelSoundSettings : ISoundSettings
{
    public AudioGroup? Output { get; set; }
    public bool Mute { get; set; }
    public bool BypassEffects { get; set; }
    public bool BypassListenerEffects { get; set; }
    public bool BypassReverbZones { get; set; }
    public bool Loop { get; set; }
    /// <summary>
    /// Leaves room on both sides: 0 to 127 rank as more important, 129 to 255 as less.
    /// </summary>
    public byte Priority { get; set; } = 128;
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public float StereoPan { get; set; }
    public float SpatialBlend { get; set; }
    public float ReverbZoneMix { get; set; } = 1;
    public float Spread { get; set; }
    public float MinDistance { get; set; } = 1;
    public float MaxDistance { get; set; } = 500;
    public AudioRolloff VolumeRolloff { get; set; }
    public Curve? VolumeRolloffCurve { get; set; }
}
