using System.Diagnostics;

namespace Torvik.Mining;

/// <summary>Tells long work when to leave the rest to the next frame.</summary>
public sealed class FrameBudget(long milliseconds)
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();

    /// <summary>True once after each such span of time; asking then begins the next.</summary>
    public bool IsUsedUp
    {
        get
        {
            if (_watch.ElapsedMilliseconds < milliseconds)
                return false;

            _watch.Restart();
            return true;
        }
    }
}
