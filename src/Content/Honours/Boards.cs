/*
 * Defines the leaderboards, the way the player's own scores are read, and the figures of the
 * made-up rivals. Properties build their definitions through New, and PlatformName turns a
 * definition's key into the name under which Meet files the rivals' figures. HonoursContent hands
 * Counted to HonoursWatch, while HonoursStart gives the rivals to the account before the first
 * scene and names Bailiff as timed and Purse as latest. Those two lists have to agree with the
 * score order and submission type set here.
 */
using System.Runtime.CompilerServices;
using Device;
using Torvik.Content.Economy;
using Torvik.Honours;
using Torvik.Quests;
using Velmora.Leaderboards;

namespace Torvik.Content.Honours;

/// <summary>The boards on which diggers compare themselves, and the others there, who are made up.</summary>
[Content]
public static class Boards
{
    /// <summary>
    /// The key decides the platform name: board_ore becomes torvik.board_ore. Changing it changes
    /// the names in the rivals' figures too, and the platform's configuration has to follow.
    /// </summary>
    public static LeaderboardDefinition Ore => New("board_ore", "pennystone");
    public static LeaderboardDefinition Chests => New("board_chests", "chest");
    public static LeaderboardDefinition Cards => New("board_cards", "card");

    /// <summary>How fast the Bailiff falls.</summary>
    public static LeaderboardDefinition Bailiff => New("board_bailiff", "bell", ScoreOrder.LowerIsBetter);

    /// <summary>The money that the player has now: if he spends it, he comes down again.</summary>
    public static LeaderboardDefinition Purse =>
        New("board_purse", "coin", submission: ScoreSubmissionType.MostRecent, most: 9_999_999);

    /// <summary>The level as players read it, from 1.</summary>
    public static LeaderboardDefinition Level => New("board_level", "star");

    /// <summary>
    /// A new board needs its place here as well as its property. If its score is to be read from
    /// the game, it needs an entry in Counted, and for the rivals to appear on it, a figure in
    /// Meet.
    /// </summary>
    public static LeaderboardsRegistry All =>
        Assets.Asset<LeaderboardsRegistry>(registry =>
            registry.Leaderboards = [Ore, Chests, Cards, Bailiff, Purse, Level]
        );

    /// <summary>
    /// The lambdas read the game when they are called, not when the list is made. Before a
    /// StatisticCounter exists, the three statistics give 0 instead of failing. The level is stored
    /// from 0, so a stored 4 is sent as 5. Bailiff has no entry, so this list supplies no time for
    /// it.
    /// </summary>
    internal static IReadOnlyList<HonoursWatch.Score> Counted =>
        [
            new(Ore, static () => StatisticCounter.Instance?.Statistics.SoldOres ?? 0),
            new(Chests, static () => StatisticCounter.Instance?.Statistics.OpenChests ?? 0),
            new(Cards, static () => StatisticCounter.Instance?.Statistics.CollectedItems ?? 0),
            new(Purse, static () => Currencies.Coins.DisplayOnlyValue),
            new(Level, static () => LevelNodes.Main.Value + 1),
        ];

    /// <summary>Little Odd is passed with the second bag, Mrs. Plum with two mountains.</summary>
    internal static IReadOnlyList<Fellow> Fellows =>
        [
            Meet("Mrs. Plum", "teapot", 148_200, 61, 940, 44, 212_400, 38),
            Meet("Oddvar", "moustache", 111_750, 118, 610, 52, 38_150, 34),
            Meet("Pernilla", "hen", 84_400, 96, 1_480, 71, 4_020, 31),
            Meet("Casimir", "opera", 66_310, 12, 1_190, 95, 96_700, 28),
            Meet("Norbert", "mole", 51_260, 143, 84, 58, 151_900, 26),
            Meet("Hedwig", "broom_storm", 40_870, 49, 730, 33, 27_330, 24),
            Meet("Agathe", "pumpkin", 31_480, 77, 402, 63, 61_240, 22),
            Meet("Wendel", "sofa", 24_050, 3, 268, 240, 12, 20),
            Meet("Sunniva", "lighthouse", 18_620, 39, 1_870, 49, 18_480, 18),
            Meet("Quillon", "bell", 14_120, 31, 517, 41, 77_777, 16),
            Meet("Bertil", "frying_pan", 10_540, 24, 331, 36, 9_350, 14),
            Meet("Rosalind", "sprout", 7_960, 88, 205, 77, 13_610, 13),
            Meet("Humbert", "potato_sack", 5_830, 9, 46, 131, 2_480, 11),
            Meet("Dot", "match", 4_210, 19, 160, 55, 6_120, 9),
            Meet("Marit", "odd_socks", 2_980, 6, 122, 88, 1_590, 8),
            Meet("Fabian", "moon", 2_040, 15, 21, 66, 860, 7),
            Meet("Tove", "lamp", 1_350, 2, 63, 104, 3_310, 5),
            Meet("Ilse", "puddle_boots", 760, 4, 9, 150, 410, 4),
            Meet("Osric", "pudding_bowl", 310, 1, 30, 183, 120, 3),
            Meet("Little Odd", "boots", 90, 1, 4, 599, 3, 2),
        ];

    /// <summary>The name of a board on the platform, as the configuration has it.</summary>
    internal static string PlatformName(LeaderboardDefinition board) => $"torvik.{board.Key}";

    /// <summary>
    /// Six whole numbers in a row are told apart only by their position, so the compiler won't
    /// notice two that are swapped. For Mrs. Plum, 148,200 lands under torvik.board_ore and 44
    /// under torvik.board_bailiff, where fewer seconds are better: Hedwig's 33 beats her. Should
    /// two boards share a key, the later figure would silently replace the earlier.
    /// </summary>
    private static Fellow Meet(
        string name,
        string avatar,
        int ore,
        int chests,
        int cards,
        int seconds,
        int coins,
        int level
    ) =>
        new(
            name,
            avatar,
            new Dictionary<string, int>
            {
                [PlatformName(Ore)] = ore,
                [PlatformName(Chests)] = chests,
                [PlatformName(Cards)] = cards,
                [PlatformName(Bailiff)] = seconds,
                [PlatformName(Purse)] = coins,
                [PlatformName(Level)] = level,
            }
        );

    /// <summary>
    /// The compiler fills name with the property that calls New, such as "Ore", so that the asset
    /// is named after the property and not after this helper. Renaming a property therefore renames
    /// its asset, while the key stays as it is. Don't pass name by hand.
    /// </summary>
    private static LeaderboardDefinition New(
        string key,
        string icon,
        ScoreOrder order = ScoreOrder.HigherIsBetter,
        ScoreSubmissionType submission = ScoreSubmissionType.BestScore,
        int most = 0,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<LeaderboardDefinition>(
            board =>
            {
                (board.Key, board.Icon, board.Order) = (key, icon, order);
                (board.SubmissionType, board.MaxScore) = (submission, most);
            },
            name
        );
}
