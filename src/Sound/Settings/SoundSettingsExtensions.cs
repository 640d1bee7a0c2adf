/*
 * Compares and copies settings through ISoundSettings alone, so plain and validated settings can
 * be mixed. CopyValuesFrom assigns through the target's setters, so a validated target sends each
 * copied value through its validator.
 */
namespace Oskel;

public static class SoundSettingsExtensions
{
    /// <summary>Whether one sound is more important than another. A smaller number is a bigger priority.</summary>
    public static bool HasBiggerPriorityThan(this ISoundSettings settings, ISoundSettings other) =>
        settings.Priority < other.Priority;

    /// <summary>
    /// A setting added to ISoundSettings needs a line here too, or the target silently keeps its
    /// old value.
    /// </summary>
    public static void CopyValuesFrom(this ISoundSettings target, ISoundSettings source)
    {
        target.Output = source.Output;
        target.Mute = source.Mute;
        target.BypassEffects = source.BypassEffects;
        target.BypassListenerEffects = source.BypassListenerEffects;
        target.BypassReverbZones = source.BypassReverbZones;
        target.Loop = source.Loop;
        target.Priority = source.Priority;
        target.Volume = source.Volume;
        target.Pitch = source.Pitch;
        target.StereoPan = source.StereoPan;
        target.SpatialBlend = source.SpatialBlend;
        target.ReverbZoneMix = source.ReverbZoneMix;
        target.Spread = source.Spread;
        target.MinDistance = source.MinDistance;
        target.MaxDistance = source.MaxDistance;
        target.VolumeRolloff = source.VolumeRolloff;
        // A curve can be changed after it is assigned, so sharing one object would let an edit to
        // the source's curve alter the target.
        target.VolumeRolloffCurve = Copy(source.VolumeRolloffCurve);
    }

    private static Curve? Copy(Curve? curve)
    {
        if (curve == null)
            return null;

        // Before and After are not part of the keys, so they are carried over separately.
        var copy = new Curve { Before = curve.Before, After = curve.After };
        foreach (var key in curve.Keys)
            copy.Add(key.Time, key.Value, key.SlopeIn, key.SlopeOut);
        return copy;
    }
}
