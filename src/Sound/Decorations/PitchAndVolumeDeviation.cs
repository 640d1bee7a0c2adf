namespace Oskel;

/// <summary>How far the volume and the pitch of a play stray from those of its source.</summary>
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

    private static float Deviate(float deviation) => Dice.Range(-deviation, deviation);
}
