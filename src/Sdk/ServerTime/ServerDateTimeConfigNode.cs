namespace Orlith.ServerTime;

/// <summary>Where the trusted time comes from and how often it is asked for.</summary>
public sealed class ServerDateTimeConfigNode : ConfigNode
{
    public override string Key => "core_time";

    /// <summary>True to ask time servers before the web address.</summary>
    public bool UseNtpServerDateTimeRequest { get; set; } = true;

    /// <summary>
    /// The hosts of time servers, with a port where it is not 123. Without any, the phone's own is asked.
    /// </summary>
    public List<string> NtpServers { get; set; } = [];

    /// <summary>An address that answers with the date and time; without one only time servers are asked.</summary>
    [SerializeToJsonAs("httpsRequestURL")]
    public string HttpsRequestUrl { get; set; } = "";

    public string HttpsRequestProcessor { get; set; } = "Orlith.ServerTime.EngineWebRequestTimeRequest";
    public string NtpRequestProcessor { get; set; } = "Orlith.ServerTime.NtpServerTimeRequest";
    public string SpanSource { get; set; } = "Orlith.ServerTime.EngineTimeSpanSource";

    /// <summary>Seconds between the attempts at the start.</summary>
    public float StartupRetryInterval { get; set; } = 5;

    /// <summary>The number of further attempts; -1 goes on until one succeeds.</summary>
    public int StartupRetryAttempts { get; set; } = -1;

    public float ManualRetryInterval { get; set; } = 0.25f;
    public int ManualRequestRetryAttempts { get; set; } = 2;

    /// <summary>Seconds until an attempt is given up.</summary>
    public int Timeout { get; set; } = 5;

    public bool UpdateOnBackFromBackground { get; set; }

    public override IEnumerable<ValidationResult> ValidatePrebuild()
    {
        if (HttpsRequestUrl.Length > 0 && !HttpsRequestUrl.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
            yield return new(
                ValidationSeverity.Error,
                $"{HttpsRequestUrl} is no https address: anybody on the way could change the time."
            );
    }
}
