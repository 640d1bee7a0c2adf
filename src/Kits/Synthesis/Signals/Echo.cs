namespace Kits;

/// <summary>The sound of a room.</summary>
/// <param name="Seconds">Seconds until the echo has faded by 60 dB.</param>
/// <param name="Softness">How quickly high notes fade, from 0 for hard walls to 1 for curtains.</param>
/// <param name="Size">The size of the room; 1 is a chapel.</param>
/// <param name="Delay">Seconds until the first echo.</param>
public readonly record struct Echo(float Seconds, float Softness = .35f, float Size = 1, float Delay = .015f)
{
    // The lengths have no common divisor. Otherwise the echoes would meet and ring.
    private static readonly int[] Lengths = [1447, 1693, 1949, 2203, 2531, 2791, 3089, 3391];

    private sealed class Line(int length, float seconds)
    {
        public readonly float[] Samples = new float[length];
        public readonly float Gain = MathF.Pow(10, -3 * length * Sampling.Step / seconds);
        public int At;
        public float Muffled;
    }

    /// <summary>Adds the echo to a sound. In a loop that includes the echo of the round before.</summary>
    public void AddTo(StereoSound sound, float gain = 1)
    {
        var answer = new StereoSound(sound.Length, sound.IsLoop);
        Answer(sound, answer);
        sound.Mix(answer, gain);
    }

    /// <summary>Writes only the echo, without the sound itself.</summary>
    /// <param name="answer">The target, which is as long as the sound. Its content is replaced.</param>
    public void Answer(StereoSound sound, StereoSound answer)
    {
        var (seconds, size) = (Seconds, Size);
        var lines = Array.ConvertAll(Lengths, length => new Line((int)(length * size), seconds));
        if (sound.IsLoop)
            Run(sound, answer, lines);
        Run(sound, answer, lines);
    }

    private void Run(StereoSound sound, StereoSound answer, Line[] lines)
    {
        int delay = Sampling.Count(Delay);
        float follow = 1 - Softness;
        Span<float> heard = stackalloc float[lines.Length];
        for (int i = 0; i < sound.Length; i++)
        {
            int from = i - delay;
            if (from < 0 && sound.IsLoop)
                from += sound.Length;
            float left = from < 0 ? 0 : sound.Left[from];
            float right = from < 0 ? 0 : sound.Right[from];

            float sum = 0;
            for (int k = 0; k < lines.Length; k++)
            {
                var line = lines[k];
                line.Muffled += follow * (line.Samples[line.At] - line.Muffled);
                sum += heard[k] = line.Muffled * line.Gain;
            }
            sum *= .25f;
            for (int k = 0; k < lines.Length; k++)
            {
                var line = lines[k];
                line.Samples[line.At] = heard[k] - sum + .5f * ((k & 1) == 0 ? left : right);
                if (++line.At == line.Samples.Length)
                    line.At = 0;
            }
            answer.Left[i] = heard[0] - heard[2] + heard[4] - heard[6] + .3f * (heard[1] - heard[5]);
            answer.Right[i] = heard[1] - heard[3] + heard[5] - heard[7] + .3f * (heard[0] - heard[4]);
        }
    }
}
