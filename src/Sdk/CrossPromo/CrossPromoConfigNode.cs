namespace Orlith.CrossPromo;

/// <summary>How the studio's other games are advertised.</summary>
public sealed class CrossPromoConfigNode : ConfigNode
{
    public override string Key => "CrossPromo";

    /// <summary>With a slash at its end. Without one, the phone's own server is asked.</summary>
    public string ServerUrl { get; set; } = "";

    /// <summary>When the SDK starts; otherwise with the first request for an advertisement.</summary>
    public bool PrepareQueuesOnInit { get; set; } = true;

    /// <summary>Until the server is asked again; 0 for never.</summary>
    public float WaterfallsRefreshDelayHours { get; set; } = 12;

    public int MaximumConcurrentDownloads { get; set; } = 3;

    /// <summary>Of each queue.</summary>
    public int AdsDownloadedInAdvance { get; set; } = 4;
}
