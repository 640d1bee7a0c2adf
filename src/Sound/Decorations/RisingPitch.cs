namespace Oskel;

/// <summary>
/// Plays that follow each other quickly climb a scale, as when one ore after another flies into the backpack.
/// </summary>
public sealed class RisingPitch : OskelSoundDecorator
{
    private static readonly int[] HalfSteps = [0, 2, 4, 7, 9];

    private int _step;
    private double _lastPlay = double.NegativeInfinity;

    /// <summary>Seconds without a play after which the scale begins again.</summary>
    public float Pause { get; set; } = .6f;

    /// <summary>
    /// The highest step. If the plays never stop, the pitch goes up and down below it: higher still it would only be
    /// shrill.
    /// </summary>
    public int HighestStep { get; set; } = 5;

    protected override void OnCreate() => Decorate();

    protected override SoundSourceDecoration WrapInDecoration(ISoundSource source) => new Decoration(source, this);

    private void Raise(ISoundStreamer streamer)
    {
        _step = Time.RealNow - _lastPlay > Pause ? 0 : _step + 1;
        _lastPlay = Time.RealNow;
        int step = Sway(_step);
        int halfSteps = 12 * (step / HalfSteps.Length) + HalfSteps[step % HalfSteps.Length];
        streamer.Settings.Pitch *= MathF.Pow(2, halfSteps / 12f);
    }

    private int Sway(int step)
    {
        const int Depth = 3;

        if (step <= HighestStep)
            return step;
        int beyond = (step - HighestStep) % (2 * Depth);
        return Math.Max(0, HighestStep - (beyond <= Depth ? beyond : 2 * Depth - beyond));
    }

    private sealed class Decoration(ISoundSource source, RisingPitch scale) : SoundSourceDecoration(source)
    {
        public override async ValueTask<ISoundStreamer?> PlayAsync(ISoundAsset? asset)
        {
            var streamer = await DecoratedSoundSource.PlayAsync(asset);
            if (streamer != null)
                scale.Raise(streamer);
            return streamer;
        }
    }
}
