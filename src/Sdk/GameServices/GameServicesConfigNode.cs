namespace Orlith.GameServices;

public sealed class GameServicesConfigNode : ConfigNode
{
    public override string Key => "GameServices";

    /// <summary>The player signs in himself; nothing does it at the start.</summary>
    public bool ManualAuthentication { get; set; }
}
