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

    /// <summary>At the end of its clip a play goes on with the next pick. It may be cleared while the sound plays.</summary>
    bool Loop { get; set; }

    /// <summary>0 is the most important.</summary>
    byte Priority { get; set; }

    float Volume { get; set; }

    /// <summary>Speed, 1 as recorded.</summary>
    float Pitch { get; set; }

    /// <summary>-1 left to 1 right.</summary>
    float StereoPan { get; set; }

    /// <summary>0 as on a record, 1 wholly in space.</summary>
    float SpatialBlend { get; set; }

    /// <summary>Share that goes into the room's echo.</summary>
    float ReverbZoneMix { get; set; }

    /// <summary>Degrees over which a sound in space is spread.</summary>
    float Spread { get; set; }

    /// <summary>Up to here the volume is full.</summary>
    float MinDistance { get; set; }

    /// <summary>From here on it falls no further.</summary>
    float MaxDistance { get; set; }

    AudioRolloff VolumeRolloff { get; set; }

    /// <summary>Counts when the roll-off is custom.</summary>
    Curve? VolumeRolloffCurve { get; set; }
}
