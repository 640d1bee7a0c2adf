namespace Orlith.Advertisements;

/// <summary>
/// Waits for the end of an advertisement that covers the screen. One whose end nobody reports is noticed all the same:
/// behind it the game is paused, so a game that runs on is not covered.
/// </summary>
internal static class ShowWatch
{
    private const double PatienceBefore = 8;
    private const double PatienceAfter = 3;

    /// <returns>How it ended; null when nobody said. And for how many seconds the game was covered.</returns>
    public static async Task<(AdState? End, double Seconds)> ShowAsync<T>(IAdUnitProvider<T> provider, string placement)
        where T : IAdResult
    {
        AdState? end = null;
        var isCovered = false;
        double seconds = 0;
        var lastMoment = Time.RealNow + PatienceBefore;
        var host = Core.MonoBehaviourHost;
        provider.StateChanged += OnStateChanged;
        if (host != null)
            host.ApplicationPause += OnPause;
        try
        {
            provider.Show(placement);
            await Frames.Until(() => end != null || (!isCovered && Time.RealNow > lastMoment));
            return (end, seconds);
        }
        finally
        {
            provider.StateChanged -= OnStateChanged;
            if (host != null)
                host.ApplicationPause -= OnPause;
        }

        void OnStateChanged(AdState state)
        {
            if (state is AdState.Finished or AdState.ShowFailed)
                end ??= state;
        }

        void OnPause(bool isPaused)
        {
            if (isCovered == isPaused)
                return;
            isCovered = isPaused;
            seconds += isPaused ? -Time.RealNow : Time.RealNow;
            lastMoment = Time.RealNow + PatienceAfter;
        }
    }
}
