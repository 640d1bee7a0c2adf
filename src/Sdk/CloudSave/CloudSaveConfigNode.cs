namespace Orlith.CloudSave;

public sealed class CloudSaveConfigNode : ConfigNode
{
    public override string Key => "cloudsave";

    /// <summary>The saved game has the name and form that the studio's older games gave it, so that players keep theirs.</summary>
    public bool UseQXSDKAndroidProfile { get; set; }
}
