using Torvik.Content.Floors;

namespace Torvik.Content.Sounds;

/// <summary>The loops of the game.</summary>
public static class GameMusic
{
    private const int HallCount = 3;
    private const int FloorsOfHall = 4;

    /// <summary>
    /// The town's music, one loop for each number of floors that are won, until the band is complete.
    /// </summary>
    public static readonly ClipRecipe[] Town =
    [
        .. Enumerable
            .Range(0, TownMusic.MostGuests + 1)
            .Select(guests => Record($"music_town_{guests}", () => TownMusic.Compose(guests))),
    ];

    /// <summary>The music of the halls of doors, from below.</summary>
    public static readonly ClipRecipe[] Halls =
    [
        .. Enumerable.Range(0, HallCount).Select(hall => Record($"music_hall_{hall}", () => HallMusic.Compose(hall))),
    ];

    /// <summary>
    /// The music of the floors, from below. Floors behind one hall share their music, but none plays it like another.
    /// </summary>
    public static readonly ClipRecipe[] Floors =
    [
        .. FloorTraits.All.Select((one, floor) => Record($"music_floor_{floor}", () => ComposeFloor(floor, one.Mood))),
    ];
    public static readonly ClipRecipe Night = Record("music_night", NightMusic.Compose);
    public static readonly ClipRecipe Camp = Record("music_camp", CampMusic.Compose);

    /// <summary>The music of the bosses, by their names in saves.</summary>
    public static readonly IReadOnlyDictionary<string, ClipRecipe> Bosses = BossBand.Bosses.ToDictionary(
        static boss => boss,
        static boss => Record($"music_boss_{boss}", () => BossMusic.Compose(BossBand.Of(boss)))
    );

    public static ClipRecipe GetTown(int floorsWon) => Town[Math.Clamp(floorsWon, 0, TownMusic.MostGuests)];

    private static Song ComposeFloor(int floor, FloorMood mood) =>
        (floor / FloorsOfHall) switch
        {
            0 => LowFloorMusic.Compose(mood),
            1 => MiddleFloorMusic.Compose(mood),
            _ => TopFloorMusic.Compose(mood),
        };

    private static ClipRecipe Record(string name, Func<Song> compose) =>
        new(name, stop => compose().Render(stop), isSeamless: true);
}
