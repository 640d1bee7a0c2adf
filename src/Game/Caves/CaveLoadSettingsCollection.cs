namespace Torvik.Caves;

/// <summary>Every cave of the game, from the first floor up.</summary>
public sealed class CaveLoadSettingsCollection : ConfigAssetSingleton<CaveLoadSettingsCollection>
{
    public List<CaveLoadSettings> List { get; set; } = [];

    public int HighestUnlocked => List.FindLast(static cave => cave.IsUnlockedInNormal)?.CaveLevel ?? 1;

    /// <summary>How far the player has come: a cave that is open in hard mode counts twice. At least 1.</summary>
    public int CavesUnlockedCheck =>
        Math.Max(
            1,
            List.Sum(static cave =>
                cave.IsUnlockedInHard ? 2
                : cave.IsUnlockedInNormal ? 1
                : 0
            )
        );

    /// <summary>
    /// The highest cave whose rune the player has taken and whose door is still shut; null if there is none.
    /// </summary>
    public CaveLoadSettings? NewlyOpened =>
        List.FindLast(static cave => cave is { IsBuilt: true, IsUnlocked: true, PlayedTimeline: false });
}
