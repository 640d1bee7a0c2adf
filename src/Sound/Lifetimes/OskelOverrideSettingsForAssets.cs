/*
 * Listens to OnPlayed and copies OverrideSettings onto the play when its asset is among Targets.
 */
namespace Oskel;

/// <summary>Gives the plays of some assets settings of their own.</summary>
public sealed class OskelOverrideSettingsForAssets : OskelSoundComponent
{
    public OskelSoundAsset[] Targets { get; set; } = [];
    public OskelSoundSettings OverrideSettings { get; set; } = new();

    protected override void OnCreate() => ReferencedSoundSource.OnPlayed += OverrideStreamerSettingsIfNeeded;

    protected override void OnDestroy() => ReferencedSoundSource.OnPlayed -= OverrideStreamerSettingsIfNeeded;

    private void OverrideStreamerSettingsIfNeeded(ISoundStreamer streamer)
    {
        // IndexOf gives -1 for an asset that isn't listed, and 0 is already a match. With empty
        // Targets, plays keep their settings.
        if (Array.IndexOf(Targets, streamer.PlayedAsset) >= 0)
            streamer.Settings.CopyValuesFrom(OverrideSettings);
    }
}
