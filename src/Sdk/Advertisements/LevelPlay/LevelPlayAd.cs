using Device;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>A place that the network sells, until its advertisement was shown.</summary>
internal sealed class LevelPlayAd(NetworkAd ad)
{
    private const double LongestLoad = 60;

    private double _loadsSince;

    public NetworkAd Network => ad;

    public bool IsReady => ad.IsReady;

    public bool IsLoading { get; set; }

    /// <summary>True if the network has forgotten the request.</summary>
    public bool IsStuck => IsLoading && Time.RealNow - _loadsSince > LongestLoad;

    public bool WasLoaded { get; set; }

    /// <summary>True if its last search, or its showing, has failed.</summary>
    public bool IsFailed { get; set; }

    public bool WasShown { get; set; }

    /// <summary>What it will bring, in dollars.</summary>
    public double Revenue { get; set; }

    /// <summary>
    /// True if the revenue is a guess, because the network tells it only when the advertisement is shown.
    /// </summary>
    public bool IsRevenuePresumed { get; set; }

    public void Load()
    {
        (IsLoading, IsFailed) = (true, false);
        _loadsSince = Time.RealNow;
        ad.Load();
    }
}
