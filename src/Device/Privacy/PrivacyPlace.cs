namespace Device;

/// <summary>Where the player is, as far as the machine doesn't know it. Its file may be edited between starts.</summary>
public sealed class PrivacyPlace
{
    public string About { get; set; } =
        "The state or province, after the letters of its country, as USTX. Some have laws of their own about players' age.";

    /// <summary>As "USTX"; empty if unknown.</summary>
    public string Region { get; set; } = "";
}
