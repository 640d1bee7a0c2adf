namespace Orlith.Advertisements;

/// <summary>
/// Waits for the end of an advertisement, even if it is never reported: a game that runs on is not covered.
/// </summary>
internal static class ShowWatch
{
    /// <summary>Seconds in which the network must show something or report it.</summary>
    private const double Patience = 8;

    /// <summary>Seconds in which it must report the end, once it has reported the beginning.</summary>
    private const double PatienceAfter = 3;

    /// <returns>
    /// How it ended, or null if that was not reported; and for how many seconds the game was covered.
    /// </returns>
    public static async Task<(AdState? End, double Seconds)> ShowAsync<T>(
        IAdUnitProvider<T> provider,
        string placement,
        string? customData
    )
        where T : IAdResult
    {
        AdState? end = null;
        var isCovered = false;
        double seconds = 0;
        var lastMoment = Time.RealNow + Patience;
        var host = Core.MonoBehaviourHost;
        provider.StateChanged += OnStateChanged;
        if (host != null)
            host.ApplicationPause += OnPause;
        try
        {
            provider.Show(placement, customData);
            await Frames.Until(() => end != null || (!isCovered && Time.RealNow > lastMoment));
            // If it came now, it would cover a player who has gone on long ago, and bring him nothing.
            if (end == null && !WasShown())
                provider.Withdraw();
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
            lastMoment = Time.RealNow + (WasShown() ? PatienceAfter : Patience);
        }

        bool WasShown() => provider.CurrentResult is { WasSuccess: true };
    }
}
