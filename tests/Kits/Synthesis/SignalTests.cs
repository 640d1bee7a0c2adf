/*
 * Checks the sound synthesis by properties that can be measured on the samples: loudness, peaks,
 * length and sameness. Sine supplies tones of known pitch and strength for the meter and the
 * limiter, while the other tests render a sketch, a song and a spoken line and examine the arrays
 * they get back. Loudness is compared with a tolerance, but rendering the same input twice must
 * give equal samples.
 */
namespace Kits.Tests;

public sealed class SignalTests
{
    private static float[] Sine(float frequency, float seconds, float gain = 1)
    {
        var sound = new float[Sampling.Count(seconds)];
        for (int i = 0; i < sound.Length; i++)
            sound[i] = gain * MathF.Sin(MathF.Tau * frequency * i / Sampling.Hz);
        return sound;
    }

    /// <summary>The first case is the standard's own calibration. People hardly hear the second.</summary>
    [Theory]
    [InlineData(997, 1, -3.01f)]
    [InlineData(40, 1, -9.3f)]
    [InlineData(997, .1f, -23.01f)]
    public void LoudnessFollowsTheEar(float frequency, float gain, float expected)
    {
        // A tenth of the gain is 20 decibels less, hence -3.01 and -23.01. The tone is steady, so
        // its loudest half second must measure the same as the whole.
        Assert.Equal(expected, Loudness.Mean(Sine(frequency, 2, gain)), .6f);
        Assert.Equal(expected, Loudness.Loudest(.5f, Sine(frequency, 2, gain)), .6f);
    }

    [Fact]
    public void TheLimiterCatchesPeaksAndLeavesQuietPartsAlone()
    {
        var sound = Sine(200, 1, .2f);
        // Apply works in place, so the quiet sample between the two peaks is read beforehand. The
        // tone's own peak of .2 lies below the ceiling of .5.
        sound[0] = 2;
        sound[30000] = -1.7f;
        float quiet = sound[15000];

        Limiter.Apply(.5f, sound);

        Assert.True(sound.Max(MathF.Abs) <= .5001f);
        Assert.Equal(quiet, sound[15000], .0001f);
    }

    [Fact]
    public void ASketchIsAsLoudAsAskedAndTheSameForTheSameSeed()
    {
        float[] Make(int seed) =>
            new SoundSketch(1, seed)
                .Strike(1, Resonance.Steel, 900)
                .Noise(.5f, FilterKind.BandPass, (2000, 500), fade: .2f)
                .Rubble(.4f, 10, (500, 3000), .4f)
                .Finish(-20);

        float[] first = Make(1);
        Assert.Equal(-20, Loudness.Loudest(.1f, first), .5f);
        Assert.Equal(first, Make(1));
        Assert.NotEqual(first, Make(2));
        Assert.True(first.Length < Sampling.Hz);
        Assert.Equal(0, first[^1]);
    }

    /// <summary>Tones and echo that run over the end are heard at the beginning, so nothing jumps there.</summary>
    [Fact]
    public void ASongLeadsIntoItsOwnBeginning()
    {
        var song = new Song(120, 4) { Hall = new Echo(1.5f) };
        song.Add(new SongPart("pad", SawEnsemble.Pad(), -20, .5f).Play(0, "A3 C4 E4 A4", step: 1));
        float[] sound = song.Render().Left;

        // The second difference is large where the curve jumps or has a kink. Indices wrap around,
        // so the last sample is the left neighbour of the first.
        float GetBend(int i) =>
            MathF.Abs(
                sound[(i + sound.Length - 1) % sound.Length]
                    - 2 * sound[i % sound.Length]
                    + sound[(i + 1) % sound.Length]
            );
        // Looks at the five samples from -2 to 2 around the seam. The length is added first
        // because % keeps a negative sign in C#.
        float atSeam = Enumerable.Range(-2, 5).Max(i => GetBend(i + sound.Length));
        float usual = Enumerable.Range(0, sound.Length).Select(GetBend).Order().ElementAt(sound.Length * 99 / 100);
        Assert.True(atSeam <= usual * 1.5f, $"{atSeam} at the seam, usually up to {usual}");
        Assert.Equal(-21, Loudness.Mean(song.Render().Channels), .3f);
    }

    [Fact]
    public void ALineAlwaysSoundsTheSameAndLongerLinesTakeLonger()
    {
        var voice = new VoiceCharacter { Pitch = 200 };
        float[] hello = Murmur.Say("Hello there!", voice);

        Assert.Equal(hello, Murmur.Say("Hello there!", voice));
        Assert.NotEqual(hello, Murmur.Say("Good morning", voice));
        Assert.True(Murmur.Say("Have you filled in the form for filling in forms?", voice).Length > 2 * hello.Length);
        Assert.All(hello, value => Assert.InRange(value, -.9f, .9f));
    }
}
