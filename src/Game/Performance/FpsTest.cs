namespace Torvik.Performance;

/// <summary>Measures frames a second once. If another measurement is going on, it waits for its end.</summary>
public sealed class FpsTest
{
    private bool _isRunning;

    /// <param name="centile">50 gives the usual rate, 90 gives the rate of the slowest tenth of the frames.</param>
    public async Task<float> Run(int centile, CancellationToken cancellation)
    {
        while (_isRunning)
            await Frames.Next(cancellation);

        _isRunning = true;
        var game = Game.Current;
        var done = new TaskCompletionSource<float>(TaskCreationOptions.RunContinuationsAsynchronously);
        var watch = new FpsWatch(centile, rate => done.TrySetResult(rate));
        game.FrameStarted += watch.Take;
        // With vertical sync, a frame that is just too late waits for the next picture of the screen. It would count as
        // much slower than it is.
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
