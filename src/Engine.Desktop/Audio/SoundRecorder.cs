/*
 * Renders the mix on request instead of playing it: each Advance asks the loopback device for the
 * stereo frames of that time span and hands them to the callback.
 */
namespace Engine.Desktop;

/// <summary>A device without a card: what would be heard is passed on frame by frame.</summary>
internal sealed unsafe class SoundRecorder(Action<ReadOnlySpan<float>> heard)
    : AudioDevice(
        OpenAl.OpenLoopbackDevice(null),
        [OpenAl.ChannelsAttribute, OpenAl.StereoChannels, OpenAl.SampleTypeAttribute, OpenAl.FloatSamples]
    )
{
    private float[] _samples = new float[2 * Hz / 20];
    private double _debt;

    public override void Advance(float seconds)
    {
        // The fraction of a frame that is left over is carried on, so rounding down loses no time.
        _debt += seconds * (double)Hz;
        int count = (int)_debt;
        _debt -= count;
        if (_samples.Length < 2 * count)
            _samples = new float[2 * count];
        fixed (float* first = _samples)
            OpenAl.RenderSamples(Handle, first, count);
        heard(_samples.AsSpan(0, 2 * count));
    }
}
