using Device;

namespace Orlith.Privacy.Usercentrics;

/// <summary>How the platform asks.</summary>
public sealed class UsercentricsConfigNode : ConfigNode
{
    public override string Key => "usercentrics";

    public PrivacyLayout PopupLayout { get; set; }

    /// <summary>Also those who have answered are asked at each start.</summary>
    public bool ForcePopupDisplay { get; set; }
}
