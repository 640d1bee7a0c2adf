namespace Torvik.Caves;

/// <summary>Every cave of the game, from the first floor up.</summary>
public sealed class CaveLoadSettingsCollection : ConfigAssetSingleton<CaveLoadSettingsCollection>
{
    public List<CaveLoadSettings> List { get; set; } = [];

    public int HighestUnlocked => List.FindLast(static cave => cave.IsUnlockedInNormal)?.CaveLevel ?? 1;

    /// <summary>The highest one whose rune the player has and whose door it has not opened yet; null when there is none.</summary>
    public CaveLoadSettings? NewlyOpened =>
        List.FindLast(static cave => cave is { IsBuilt: true, IsUnlocked: true, PlayedTimeline: false });
}
