namespace Torvik.Performance;

/// <summary>Measures frames a second all the time that the game is played, without allocating memory.</summary>
/// <param name="centile">90 gives the rate of the slowest tenth of the frames.</param>
/// <param name="measured">Called with the rate after every fifty frames.</param>
public sealed class FpsWatch(int centile, Action<float> measured)
{
    private readonly float[] _times = new float[50];
    private int _taken;

    public void Restart() => _taken = 0;

    /// <summary>
    /// Call this in each frame. Frames in which the world isn't drawn are skipped, such as those while a cave loads:
    /// they say nothing about the machine.
    /// </summary>
    public void Take()
    {
        if (!Display.Current.ShowsWorld)
            return;

        _times[_taken++] = Time.RealDelta;
        if (_taken < _times.Length)
            return;

        _taken = 0;
        Array.Sort(_times);
        var slowest = _times[(int)MathF.Round(centile * (_times.Length - 1) / 100f)];
        measured(1 / MathF.Max(slowest, 1e-4f));
    }
}
