namespace Torvik.Caves;

/// <summary>Every cave of the game, from the first floor up.</summary>
public sealed class CaveLoadSettingsCollection : ConfigAssetSingleton<CaveLoadSettingsCollection>
{
    public List<CaveLoadSettings> List { get; set; } = [];
}
