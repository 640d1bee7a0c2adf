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

    /// <summary>The network has forgotten it.</summary>
    public bool IsStuck => IsLoading && Time.RealNow - _loadsSince > LongestLoad;

    public bool WasLoaded { get; set; }

    /// <summary>Its last search, or its showing, came to nothing.</summary>
    public bool IsFailed { get; set; }

    public bool WasShown { get; set; }

    /// <summary>What it will bring, in dollars.</summary>
    public double Revenue { get; set; }

    /// <summary>The network tells it only when it is shown.</summary>
    public bool IsRevenuePresumed { get; set; }

    public void Load()
    {
        (IsLoading, IsFailed) = (true, false);
        _loadsSince = Time.RealNow;
        ad.Load();
    }
}
