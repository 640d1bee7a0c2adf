using System.Runtime.CompilerServices;
using Device;
using Torvik.Honours;
using Torvik.Quests;
using Velmora.Leaderboards;

namespace Torvik.Content.Honours;

/// <summary>In what diggers compare themselves, and with whom: the others are made up.</summary>
[Content]
public static class Boards
{
    public static LeaderboardDefinition Ore => New("board_ore", "pennystone");
    public static LeaderboardDefinition Chests => New("board_chests", "chest");
    public static LeaderboardDefinition Cards => New("board_cards", "card");

    /// <summary>How fast the Bailiff falls.</summary>
    public static LeaderboardDefinition Bailiff => New("board_bailiff", "bell", ScoreOrder.LowerIsBetter);

    public static LeaderboardsRegistry All =>
        Assets.Asset<LeaderboardsRegistry>(registry => registry.Leaderboards = [Ore, Chests, Cards, Bailiff]);

    internal static IReadOnlyList<HonoursWatch.Score> Counted =>
        [
            new(Ore, static () => StatisticCounter.Instance?.Statistics.SoldOres ?? 0),
            new(Chests, static () => StatisticCounter.Instance?.Statistics.OpenChests ?? 0),
            new(Cards, static () => StatisticCounter.Instance?.Statistics.CollectedItems ?? 0),
        ];

    /// <summary>Little Odd is passed with the second bag, Mrs. Plum with two mountains.</summary>
    internal static IReadOnlyList<Fellow> Fellows =>
        [
            Meet("Mrs. Plum", "teapot", 148_200, 61, 940, 44),
            Meet("Oddvar", "moustache", 111_750, 118, 610, 52),
            Meet("Pernilla", "hen", 84_400, 96, 1_480, 71),
            Meet("Casimir", "opera", 66_310, 12, 1_190, 95),
            Meet("Norbert", "mole", 51_260, 143, 84, 58),
            Meet("Hedwig", "broom_storm", 40_870, 49, 730, 33),
            Meet("Agathe", "pumpkin", 31_480, 77, 402, 63),
            Meet("Wendel", "sofa", 24_050, 3, 268, 240),
            Meet("Sunniva", "lighthouse", 18_620, 39, 1_870, 49),
            Meet("Quillon", "bell", 14_120, 31, 517, 41),
            Meet("Bertil", "frying_pan", 10_540, 24, 331, 36),
            Meet("Rosalind", "sprout", 7_960, 88, 205, 77),
            Meet("Humbert", "potato_sack", 5_830, 9, 46, 131),
            Meet("Dot", "match", 4_210, 19, 160, 55),
            Meet("Marit", "odd_socks", 2_980, 6, 122, 88),
            Meet("Fabian", "moon", 2_040, 15, 21, 66),
            Meet("Tove", "lamp", 1_350, 2, 63, 104),
            Meet("Ilse", "puddle_boots", 760, 4, 9, 150),
            Meet("Osric", "pudding_bowl", 310, 1, 30, 183),
            Meet("Little Odd", "boots", 90, 1, 4, 599),
        ];

    private static Fellow Meet(string name, string avatar, int ore, int chests, int cards, int seconds) =>
        new(
            name,
            avatar,
            new Dictionary<string, int>
            {
                [Ore.Key] = ore,
                [Chests.Key] = chests,
                [Cards.Key] = cards,
                [Bailiff.Key] = seconds,
            }
        );

    private static LeaderboardDefinition New(
        string key,
        string icon,
        ScoreOrder order = ScoreOrder.HigherIsBetter,
        [CallerMemberName] string name = ""
    ) => Assets.Asset<LeaderboardDefinition>(board => (board.Key, board.Icon, board.Order) = (key, icon, order), name);
}
