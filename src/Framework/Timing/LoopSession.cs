using System.Diagnostics;

namespace Velmora;

/// <summary>
/// Spreads a long loop over frames: <c>if (session.ShouldSkipWithAutoReset) yield return Wait.Frame;</c> after each element.
/// </summary>
/// <param name="splitThreshold">Milliseconds of work a frame.</param>
public sealed class LoopSession(long splitThreshold)
{
    private readonly Stopwatch _watch = Stopwatch.StartNew();

    /// <summary>True when the time is used up; it is then counted anew.</summary>
    public bool ShouldSkipWithAutoReset
    {
        get
        {
            if (_watch.ElapsedMilliseconds < splitThreshold)
                return false;

            _watch.Restart();
            return true;
        }
    }
}
