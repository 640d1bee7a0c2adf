/*
 * Plays generated tones through the real output and measures the samples it hands back. Recording
 * puts itself in place as the output of the game's audio and gathers the samples while the game
 * runs. The tests then judge loudness, balance between the sides, smoothness and echo by numbers.
 */
namespace Engine.Desktop.Tests;

/// <summary>Checks the sound that really comes out of the library. It is recorded without a sound card.</summary>
public sealed class OpenAlOutputTests
{
    private const int Hz = 48000;

    private sealed class Recording : IDisposable
    {
        private readonly OpenAlOutput _output;

        public Recording(TestGame game)
        {
            _output = OpenAlOutput.Record(heard => Samples.AddRange(heard));
            game.Game.Audio.Output = _output;
        }

        public List<float> Samples { get; } = [];

        /// <summary>
        /// The default end lies far beyond any recording here and is cut to the samples there are.
        /// </summary>
        public (double Left, double Right) Loudness(double from = 0, double to = 1000) =>
            (Loudness(0, from, to), Loudness(1, from, to));

        /// <summary>
        /// Gives the root mean square of one channel. Left and right samples alternate, so .1
        /// seconds on the right starts at 4800 * 2 + 1 = 9601. An empty range gives 0, as the count
        /// is taken as at least 1.
        /// </summary>
        private double Loudness(int channel, double from, double to)
        {
            double sum = 0;
            int count = 0;
            int end = (int)Math.Min(Samples.Count, to * Hz * 2);
            for (int i = (int)(from * Hz) * 2 + channel; i < end; i += 2, count++)
                sum += Samples[i] * (double)Samples[i];
            return Math.Sqrt(sum / Math.Max(count, 1));
        }

        public void Dispose() => _output.Dispose();
    }

    private static AudioClip Tone(float seconds, float frequency = 440, int channels = 1, bool seamless = false)
    {
        var data = new float[(int)(seconds * Hz)];
        for (int i = 0; i < data.Length; i++)
            data[i] = .25f * (float)Math.Sin(i * 2 * Math.PI * frequency / Hz);
        return new AudioClip("tone", channels == 1 ? [data] : [data, data], seamless: seamless);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 1, .9)]
    [InlineData(1, 1, .7)]
    [InlineData(1, -1, -.7)]
    public void ASourceIsHeardOnItsSide(float spatial, float side, double minimum)
    {
        using var game = new TestGame();
        using var recording = new Recording(game);
        var source = new AudioSource
        {
            Clip = Tone(1),
            SpatialBlend = spatial,
            Pan = side,
            MaxDistance = 20,
            PlayOnEnable = true,
        };
        game.Add(new GameObject("Source", at: new Vector3(side * 4, 0, 0)) { source });
        game.RunFor(.5f);

        var (left, right) = recording.Loudness(.1);
        // The balance runs from -1 for only left to 1 for only right. Silence gives 0 / 0, which
        // fails either comparison below, so a silent output can't pass.
        double balance = (right - left) / (right + left);
        Assert.True(minimum >= 0 ? balance >= minimum - 1e-3 : balance <= minimum, $"left {left}, right {right}");
        // A sine of height .25 has a loudness of .25 / √2, about .177. At a distance of 4 a
        // quarter of it is left, about .044, and .031 to .066 is accepted.
        if (spatial > 0)
            Assert.InRange(Math.Max(left, right), .177 / 4 * .7, .177 / 4 * 1.5);
    }

    /// <summary>A gap or a jump at one of the turns would break the wave.</summary>
    [Theory]
    [InlineData(.5f)]
    [InlineData(12)]
    public void AMelodyThatIsStartedAgainAtEachEndHasNoSeam(float seconds)
    {
        using var game = new TestGame();
        using var recording = new Recording(game);
        // At 200 Hz both lengths hold whole waves, 100 and 2400, so the end of the clip fits its
        // start.
        var source = game.Add(new AudioSource { Clip = Tone(seconds, 200, channels: 2, seamless: true) });
        source.Play();
        // Starting half a second before the end brings the first turn soon, even in the long clip.
        // For the short one this is position 0.
        source.Position = source.Clip!.Samples - Hz / 2;
        for (int frame = 0; frame < 600; frame++)
        {
            if (source.Position == source.Clip!.Samples)
                source.Play();
            game.Step();
        }

        float roughest = 0;
        var samples = recording.Samples;
        // This is the bend between three neighbouring samples of one channel, which lie 2 apart.
        // The first tenth of a second is left out, as the start of the sound is no seam.
        for (int i = 9604; i < samples.Count; i++)
            roughest = Math.Max(roughest, Math.Abs(samples[i] - 2 * samples[i - 2] + samples[i - 4]));
        // The bend of a clean sine is at most its height times the squared angle per sample, here
        // about .00017. A jump would exceed that many times over, and the lower bound makes sure
        // that the tone was heard at all.
        double smooth = .25 * Math.Pow(2 * Math.PI * 200 / Hz, 2);
        Assert.InRange(roughest, smooth * .9, smooth * 1.5);
    }

    [Fact]
    public void ACaveEchoesAndTheSkyDoesNot()
    {
        double Tail(AudioRoom room)
        {
            using var game = new TestGame();
            using var recording = new Recording(game);
            game.Game.Audio.Room = room;
            game.Add(new AudioSource { Clip = Tone(.1f), PlayOnEnable = true });
            game.RunFor(1);
            // The tone ends after .1 seconds, so only an echo can be heard between .5 and .7.
            return recording.Loudness(.5, .7).Left;
        }

        Assert.True(Tail(AudioRoom.Cave) > 1e-3);
        Assert.True(Tail(AudioRoom.None) < 1e-6);
    }
}
