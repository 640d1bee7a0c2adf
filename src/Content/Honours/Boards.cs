using Torvik.Honours;
using Torvik.Quests;
using Velmora.Leaderboards;

namespace Torvik.Content.Honours;

/// <summary>In what the diggers of Lower Tuppence compare themselves. Nobody else can see it: the others are made up.</summary>
[Content]
public static class Boards
{
    public static LeaderboardDefinition Ore =>
        Assets.Asset<LeaderboardDefinition>(board => (board.Key, board.Icon) = ("board_ore", "pennystone"));

    public static LeaderboardsRegistry All =>
        Assets.Asset<LeaderboardsRegistry>(registry => registry.Leaderboards = [Ore]);

    internal static IReadOnlyList<HonoursWatch.Score> Counted =>
        [new(Ore, static () => StatisticCounter.Instance?.Statistics.SoldOres ?? 0)];

    /// <summary>Little Odd is passed with the second bag, Mrs. Plum with the whole mountain.</summary>
    internal static IReadOnlyList<HonoursBook.Rival> Rivals { get; } =
    [
        new("Mrs. Plum", "teapot", 48_200),
        new("Oddvar", "moustache", 31_750),
        new("Pernilla", "hen", 19_400),
        new("Norbert", "mole", 11_260),
        new("Agathe", "pumpkin", 6_480),
        new("Quillon", "bell", 3_120),
        new("Tove", "lamp", 1_350),
        new("Little Odd", "boots", 90),
    ];
}
