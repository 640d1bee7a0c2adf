namespace Torvik.Performance;

/// <summary>Measures frames a second. One measurement waits for the other.</summary>
public sealed class FpsTest
{
    private const int Samples = 50;

    private readonly float[] _times = new float[Samples];
    private readonly Action _take;
    private TaskCompletionSource? _done;
    private int _taken;

    public FpsTest() => _take = Take;

    /// <param name="centile">50 gives the usual rate, 90 that of the slowest tenth of the frames.</param>
    public async Task<float> Run(int centile, CancellationToken cancellation)
    {
        while (_done != null)
            await Frames.Next(cancellation);

        var game = Game.Current;
        _done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        _taken = 0;
        game.FrameStarted += _take;
        using var end = cancellation.Register(static done => ((TaskCompletionSource)done!).TrySetCanceled(), _done);
        try
        {
            await _done.Task;
        }
        finally
        {
            game.FrameStarted -= _take;
            _done = null;
        }

        return RateOf(_times, centile);
    }

    /// <summary>Puts the times in order.</summary>
    internal static float RateOf(float[] times, int centile)
    {
        Array.Sort(times);
        var slowest = times[(int)MathF.Round(centile * (times.Length - 1) / 100f)];
        return 1 / MathF.Max(slowest, 1e-4f);
    }

    private void Take()
    {
        if (_taken < Samples)
            _times[_taken++] = Time.RealDelta;
        if (_taken == Samples)
            _done?.TrySetResult();
    }
}
