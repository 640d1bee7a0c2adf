namespace Orlith.CrossPromo;

/// <summary>Proves to a phone that one game may advertise another.</summary>
internal sealed record AdSignature
{
    [SerializeToJsonAs("promoted_app")]
    public string PromotedAppId { get; init; } = "";

    [SerializeToJsonAs("source_app")]
    public string SourceAppId { get; init; } = "";

    public string Nonce { get; init; } = "";
    public string Signature { get; init; } = "";

    [SerializeToJsonAs("campaign_id")]
    public int CampaignId { get; init; }

    /// <summary>The time in milliseconds since 1970.</summary>
    public long Timestamp { get; init; }
}
