namespace Orlith.CloudSave;

public sealed class CloudSaveConfigNode : ConfigNode
{
    public override string Key => "cloudsave";

    /// <summary>
    /// True if the saved game has the same name and form as in the studio's older games, so that players keep theirs.
    /// </summary>
    public bool UseQXSDKAndroidProfile { get; set; }
}
