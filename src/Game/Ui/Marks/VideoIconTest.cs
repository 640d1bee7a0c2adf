namespace Torvik.Ui;

/// <summary>
/// Gives the text beside it one of two sets of icons, so that two looks of the icon for films can be compared.
/// </summary>
public sealed class VideoIconTest : Component
{
    private const string RemoteKey = "continue_video_icon_variant";

    private Label _text = null!;

    /// <summary>1 for the second set; any other number for the first.</summary>
    public int VideoIconVariant { get; set; }

    public required IIconSet Variant1 { get; init; }
    public required IIconSet Variant2 { get; init; }

    protected override void OnCreate()
    {
        _text = Need<Label>();
        if (RemoteConfig.IsReady)
            Apply();
        else
            RemoteConfig.RemoteConfigReady += Apply;
        Redraw();
    }

    protected override void OnDestroy() => RemoteConfig.RemoteConfigReady -= Apply;

    private void Apply()
    {
        RemoteConfig.RemoteConfigReady -= Apply;
        VideoIconVariant = new IntRemoteValue(RemoteKey, VideoIconVariant).Value;
        Redraw();
    }

    private void Redraw() => _text.Icons = VideoIconVariant == 1 ? Variant2 : Variant1;
}
