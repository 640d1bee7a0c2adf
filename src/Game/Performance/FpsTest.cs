namespace Torvik.Performance;

/// <summary>Measures frames a second. One measurement waits for the other.</summary>
public sealed class FpsTest
{
    private const int Samples = 50;

    private readonly float[] _times = new float[Samples];
    private bool _isRunning;

    /// <param name="centile">50 gives the usual rate, 90 that of the slowest tenth of the frames.</param>
    public async Task<float> Run(int centile, CancellationToken cancellation)
    {
        while (_isRunning)
            await Frames.Next(cancellation);

        _isRunning = true;
        try
        {
            for (var i = 0; i < Samples; i++)
            {
                _times[i] = Time.RealDelta;
                await Frames.Next(cancellation);
            }
        }
        finally
        {
            _isRunning = false;
        }

        Array.Sort(_times);
        var slowest = _times[(int)MathF.Round(centile * (Samples - 1) / 100f)];
        return 1 / MathF.Max(slowest, 1e-4f);
    }
}
