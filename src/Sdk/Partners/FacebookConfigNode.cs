namespace Orlith.Partners;

public sealed class FacebookConfigNode : ConfigNode
{
    public override string Key => "facebook";

    /// <summary>True to start as soon as it is known what advertisers may learn of the player.</summary>
    public bool InitializeAutomatically { get; set; } = true;
}
