namespace Torvik.Performance;

/// <summary>Measures frames a second once. One measurement waits for the other.</summary>
public sealed class FpsTest
{
    private bool _isRunning;

    /// <param name="centile">50 gives the usual rate, 90 that of the slowest tenth of the frames.</param>
    public async Task<float> Run(int centile, CancellationToken cancellation)
    {
        while (_isRunning)
            await Frames.Next(cancellation);

        _isRunning = true;
        var game = Game.Current;
        var done = new TaskCompletionSource<float>(TaskCreationOptions.RunContinuationsAsynchronously);
        var watch = new FpsWatch(centile, rate => done.TrySetResult(rate));
        game.FrameStarted += watch.Take;
        // A frame that misses the screen's beat by little would wait for the next one, and count as much slower than it is.
        var display = Display.Current;
        var hadSync = display.VerticalSync;
        display.VerticalSync = false;
        using var end = cancellation.Register(() => done.TrySetCanceled());
        try
        {
            return await done.Task;
        }
        finally
        {
            game.FrameStarted -= watch.Take;
            display.VerticalSync = hadSync;
            _isRunning = false;
        }
    }
}
