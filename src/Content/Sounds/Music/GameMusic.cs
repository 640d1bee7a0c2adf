namespace Torvik.Content.Sounds;

/// <summary>The loops of the game.</summary>
public static class GameMusic
{
    /// <summary>One for each number of floors that are won, until the band is complete.</summary>
    public static readonly ClipRecipe[] Town =
    [
        .. Enumerable
            .Range(0, TownMusic.MostGuests + 1)
            .Select(guests => Record($"music_town_{guests}", () => TownMusic.Compose(guests))),
    ];
    public static readonly ClipRecipe Halls = Record("music_halls", HallMusic.Compose);
    public static readonly ClipRecipe LowFloors = Record("music_low_floors", LowFloorMusic.Compose);
    public static readonly ClipRecipe MiddleFloors = Record("music_middle_floors", MiddleFloorMusic.Compose);
    public static readonly ClipRecipe TopFloors = Record("music_top_floors", TopFloorMusic.Compose);
    public static readonly ClipRecipe Night = Record("music_night", NightMusic.Compose);
    public static readonly ClipRecipe Camp = Record("music_camp", CampMusic.Compose);

    /// <summary>By what they are called in saves.</summary>
    public static readonly IReadOnlyDictionary<string, ClipRecipe> Bosses = BossBand.Bosses.ToDictionary(
        static boss => boss,
        static boss => Record($"music_boss_{boss}", () => BossMusic.Compose(BossBand.Of(boss)))
    );

    public static ClipRecipe GetTown(int floorsWon) => Town[Math.Clamp(floorsWon, 0, TownMusic.MostGuests)];

    private static ClipRecipe Record(string name, Func<Song> compose) =>
        new(name, () => compose().Render(), isSeamless: true);
}
