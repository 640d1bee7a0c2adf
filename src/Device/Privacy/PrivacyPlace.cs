namespace Device;

/// <summary>
/// The part of the player's place that the machine doesn't know. The file may be edited between starts.
/// </summary>
public sealed class PrivacyPlace
{
    public string About { get; set; } =
        "The state or province, after the letters of its country, as USTX. Some have laws of their own about players' age.";

    /// <summary>The state or province, such as "USTX"; empty if unknown.</summary>
    public string Region { get; set; } = "";
}
