/*
 * Renders a tune into one stereo buffer. For each tone Play lays down a horn, a quieter horn an
 * octave below and a bell from Ring an octave above; the last tone is held longer and joined by
 * the chord. Echo, fade and mastering come after the loop, because they work on the whole mix.
 */
namespace Torvik.Content.Sounds;

/// <summary>Short tunes for brass and bells in a small hall.</summary>
internal static class Fanfares
{
    /// <param name="last">Seconds that the last tone is held.</param>
    /// <param name="chord">Tones that join the last one.</param>
    public static StereoSound Play(string[] tones, float[] times, float last, string[] chord)
    {
        // The 1.6 s after the last tone leave room for its bell (.95 s) and for the echo. Times
        // must not be empty, and its last entry should be the start of the last tone.
        var sound = new StereoSound(times[^1] + last + 1.6f);
        var horn = SawEnsemble.Brass();
        for (int i = 0; i < tones.Length; i++)
        {
            bool isLast = i == tones.Length - 1;
            // A tone sounds for 70% of the gap to the next one, so starts at 0 and .2 give .14 s.
            // Times therefore need to rise and to have an entry for each tone.
            float seconds = isLast ? last : .7f * (times[i + 1] - times[i]);
            int at = Sampling.Count(times[i]);
            float frequency = Pitch.ToFrequency(tones[i]);
            horn.Play(sound, at, new Note(seconds, frequency, 1, i));
            horn.Play(sound, at, new Note(seconds, frequency / 2, .65f, i + 50));
            Ring(sound, at, 2 * frequency, i);
            if (!isLast)
                continue;

            foreach (string tone in chord)
                horn.Play(sound, at, new Note(seconds, Pitch.ToFrequency(tone), .7f, i + tone[0]));
        }
        new Echo(1.5f, Size: .8f).AddTo(sound, .22f);
        return sound.FadeOut(.25f).Master(-15);
    }

    private static void Ring(StereoSound sound, int at, float frequency, int seed) =>
        sound.Mix(new SoundSketch(.95f, seed).Bell(1, frequency, fade: .8f).Finish(-26), at);
}
