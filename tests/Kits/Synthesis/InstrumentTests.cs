/*
 * Tests the pitch of the synthesized instruments and the reading of note names and scores. For the
 * pitch, each instrument plays a few tones into a StereoSound, and Measure finds the real
 * frequency from the phase that GetPhase reads at two moments. The result is compared in cents,
 * hundredths of a semitone.
 */
namespace Kits.Tests;

public sealed class InstrumentTests
{
    public static TheoryData<string, Instrument> Instruments =>
        new()
        {
            { "harp", new PluckedString() },
            {
                "guitar",
                new PluckedString { Brightness = .3f }
            },
            { "flute", WindInstrument.Flute() },
            { "clarinet", WindInstrument.Clarinet() },
            { "bass", WindInstrument.Bass() },
            { "celesta", ChimeInstrument.Celesta() },
            {
                "accordion",
                new Accordion { Tremolo = 0 }
            },
        };

    /// <summary>A good ear just hears a difference of five cents.</summary>
    [Theory]
    [MemberData(nameof(Instruments))]
    public void InstrumentsAreInTune(string name, Instrument instrument)
    {
        foreach (string tone in new[] { "E2", "A3", "C4", "E5" })
        {
            float expected = Pitch.ToFrequency(tone);
            var sound = new StereoSound(1.2f);
            instrument.Play(sound, 0, new Note(1, expected, 1, 3));

            // An octave has 1200 cents, so at 440 Hz the permitted 5 cents are about 1.3 Hz.
            double cents = 1200 * Math.Log2(Measure(sound.Left, expected) / expected);
            Assert.True(Math.Abs(cents) < 5, $"{name} plays {tone} wrong by {cents:F1} cents.");
        }
    }

    [Theory]
    [InlineData("A4", 440)]
    [InlineData("C4", 261.626f)]
    [InlineData("Bb3", 233.082f)]
    [InlineData("F#5", 739.989f)]
    public void TonesHaveTheirFrequency(string tone, float expected) =>
        Assert.Equal(expected, Pitch.ToFrequency(tone), .01f);

    [Fact]
    public void ScoresAreReadAsWritten()
    {
        // Each sign in the melody lasts half a beat. C4 starts at 4 and "-" prolongs it to a whole
        // beat, "." is a rest, and "|" takes no time, so the chord falls on 5.5, where "!" raises
        // both of its tones to 1.25. In the rhythm each sign lasts a quarter beat, "X" is louder
        // than "x", and the 2 plays the pattern twice.
        var part = new SongPart("test", WindInstrument.Flute(), -20).Play(4, "C4 - . | E4+G4! .").Beat(0, "x.X.", 2);

        Assert.Equal(
            [
                new SongPart.Entry(4, 1, 48, 1),
                new SongPart.Entry(5.5f, .5f, 52, 1.25f),
                new SongPart.Entry(5.5f, .5f, 55, 1.25f),
                new SongPart.Entry(0, .25f, null, .42f),
                new SongPart.Entry(.5f, .25f, null, 1),
                new SongPart.Entry(1, .25f, null, .42f),
                new SongPart.Entry(1.5f, .25f, null, 1),
            ],
            part.Entries
        );
        Assert.Throws<FormatException>(() => part.Play(0, "H4"));
        Assert.Throws<FormatException>(() => part.Beat(0, "x?"));
    }

    /// <summary>Measures the frequency by how far the tone's phase moves between two moments.</summary>
    private static double Measure(float[] sound, double near)
    {
        const int start = 9600;
        const int apart = 4800;
        double turn = GetPhase(sound, start + apart, near) - GetPhase(sound, start, near);
        // Brings the difference into the range of half a turn either way, for example 6.4 to about
        // .117. The result is therefore unambiguous only while the tone is less than Sampling.Hz /
        // (2 * apart) away from the expected one.
        turn -= Math.Tau * Math.Round(turn / Math.Tau);
        return near + turn / Math.Tau * Sampling.Hz / apart;
    }

    /// <summary>
    /// The angle counts from the start of the sound and not from the window. A tone of exactly this
    /// frequency thus has the same phase at both moments, and only its deviation makes the phase
    /// move. The sound must reach beyond the end of the window.
    /// </summary>
    private static double GetPhase(float[] sound, int at, double frequency)
    {
        // Takes a whole number of periods close to .2 seconds, for example 88 periods at 440 Hz.
        int window = (int)(Math.Round(frequency * .2) / frequency * Sampling.Hz);
        double real = 0;
        double imaginary = 0;
        for (int i = 0; i < window; i++)
        {
            // A Hann window, which fades in and out so that the other partials of the tone hardly
            // disturb the phase.
            double weight = .5 - .5 * Math.Cos(Math.Tau * i / window);
            double angle = Math.Tau * frequency * (at + i) / Sampling.Hz;
            real += weight * sound[at + i] * Math.Cos(angle);
            imaginary -= weight * sound[at + i] * Math.Sin(angle);
        }
        return Math.Atan2(imaginary, real);
    }
}
