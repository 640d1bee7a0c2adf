using System.Text.Json.Serialization;

namespace Orlith.CrossPromo;

/// <summary>By which a phone knows that one game may advertise another.</summary>
internal sealed record AdSignature
{
    [JsonPropertyName("promoted_app")]
    public string PromotedAppId { get; init; } = "";

    [JsonPropertyName("source_app")]
    public string SourceAppId { get; init; } = "";

    public string Nonce { get; init; } = "";
    public string Signature { get; init; } = "";

    [JsonPropertyName("campaign_id")]
    public int CampaignId { get; init; }

    /// <summary>Milliseconds since 1970.</summary>
    public long Timestamp { get; init; }
}
