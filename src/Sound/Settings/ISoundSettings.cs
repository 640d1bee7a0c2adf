namespace Oskel;

/// <summary>How a sound is played.</summary>
public interface ISoundSettings
{
    /// <summary>The group whose volume applies; null is none.</summary>
    AudioGroup? Output { get; set; }

    bool Mute { get; set; }

    bool BypassEffects { get; set; }

    bool BypassListenerEffects { get; set; }

    bool BypassReverbZones { get; set; }

    /// <summary>
    /// True if a play goes on with the next pick at the end of its clip. It may be cleared while the sound plays.
    /// </summary>
    bool Loop { get; set; }

    /// <summary>How important the sound is; 0 is the most important.</summary>
    byte Priority { get; set; }

    float Volume { get; set; }

    /// <summary>The speed; 1 is as recorded.</summary>
    float Pitch { get; set; }

    /// <summary>The side from which it is heard, from -1 left to 1 right.</summary>
    float StereoPan { get; set; }

    /// <summary>How far the sound is in space: 0 as on a record, 1 wholly.</summary>
    float SpatialBlend { get; set; }

    /// <summary>The share that goes into the room's echo.</summary>
    float ReverbZoneMix { get; set; }

    /// <summary>The degrees over which a sound in space is spread.</summary>
    float Spread { get; set; }

    /// <summary>The distance up to which the volume is full.</summary>
    float MinDistance { get; set; }

    /// <summary>The distance from which on it falls no further.</summary>
    float MaxDistance { get; set; }

    AudioRolloff VolumeRolloff { get; set; }

    /// <summary>The curve of a custom roll-off.</summary>
    Curve? VolumeRolloffCurve { get; set; }
}
