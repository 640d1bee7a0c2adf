namespace Orlith.Advertisements;

/// <summary>
/// Waits for the end of an advertisement that covers the screen. One whose end nobody reports is noticed all the same:
/// behind it the game is paused, so a game that runs on is not covered. One that is too late never comes: it would cover
/// a player who has long gone on, and nobody would reward him for it.
/// </summary>
internal static class ShowWatch
{
    /// <summary>Seconds until the network has shown something or told of it.</summary>
    private const double Patience = 8;

    /// <summary>The same until it tells the end, once it has told the beginning.</summary>
    private const double PatienceAfter = 3;

    /// <returns>How it ended; null when nobody said. And for how many seconds the game was covered.</returns>
    public static async Task<(AdState? End, double Seconds)> ShowAsync<T>(
        IAdUnitProvider<T> provider,
        string placement,
        string? customData
    )
        where T : IAdResult
    {
        AdState? end = null;
        var (isCovered, wasCovered) = (false, false);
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
            if (end == null && !wasCovered)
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
            wasCovered = true;
            seconds += isPaused ? -Time.RealNow : Time.RealNow;
            lastMoment = Time.RealNow + (provider.CurrentResult is { WasSuccess: true } ? PatienceAfter : Patience);
        }
    }
}
