namespace Oskel;

/// <summary>How far the volume and the pitch of a play may differ from those of its source.</summary>
public sealed class PitchAndVolumeDeviation(float volumeDeviation, float pitchDeviation)
{
    public void Apply(ISoundStreamer? streamer)
    {
        if (streamer == null)
            return;

        var defaults = streamer.Owner.DefaultSettings;
        streamer.Settings.Volume = defaults.Volume + Deviate(volumeDeviation);
        streamer.Settings.Pitch = defaults.Pitch + Deviate(pitchDeviation);
    }

    /// <summary>
    /// The game's dice are not used here. It depends on the machine when a clip arrives, and that would change the
    /// game's course.
    /// </summary>
    private static float Deviate(float deviation) => deviation * (2 * Random.Shared.NextSingle() - 1);
}
