/*
 * Defines the achievements and the rules by which progress towards them is read from the game.
 * Properties build their definitions through New with a target value, All gathers them in the
 * registry, and Counted pairs most of them with a lambda that returns the progress so far.
 * HonoursContent passes Counted to HonoursWatch. Target and lambda belong together: a lambda that
 * answers 0 or 1 needs the target 1, and one that counts needs a target in the same unit.
 */
using System.Runtime.CompilerServices;
using Torvik.Conditions;
using Torvik.Content.Floors;
using Torvik.Content.Halls;
using Torvik.Content.Matches;
using Torvik.Content.Relics;
using Torvik.Content.Town;
using Torvik.Hero;
using Torvik.Honours;
using Torvik.Quests;
using Torvik.Town.Hens;
using Torvik.Turbo;
using Velmora.Achievements;

namespace Torvik.Content.Honours;

/// <summary>
/// The deeds that the player can achieve. Those that are counted anyway are seen by themselves; the rest is reported
/// where it happens: <c>AchievementsManager.Instance.ReportProgress(Deeds.SofaIncluded)</c>.
/// </summary>
[Content]
public static class Deeds
{
    /// <summary>
    /// One condition for each town project. The lambda of HenOpera reads Value when it is called
    /// and counts the conditions that are met.
    /// </summary>
    private static readonly PerGame<GenericCondition[]> Projects = new(static () =>
        [.. TownProjects.All.Select(ProjectSites.IsBuilt)]
    );

    /// <summary>
    /// Progress is the plain number of ores dug out, which may run far past the target of 1.
    /// Without a StatisticCounter it is 0.
    /// </summary>
    public static AchievementDefinition FirstSwing => New("first_swing", "hand_me_down");
    public static AchievementDefinition PaidInOre => New("paid_in_ore", "pennystone");
    /// <summary>
    /// The number of floors won is compared with the target 1, so the first floor won is enough.
    /// </summary>
    public static AchievementDefinition AppointmentMissed => New("appointment_missed", "clock");
    /// <summary>
    /// The threshold sits in the lambda, not in the target: two floors won give 0, three give 1.
    /// NextPlease does the same at six floors and AllInFavour at ten, so these three show no
    /// progress on the way.
    /// </summary>
    public static AchievementDefinition BailiffBailed => New("bailiff_bailed", "bell", AchievementRarity.Rare);
    /// <summary>
    /// Both flags in CaveList.Records must be true. If Records is null, the pattern doesn't match
    /// and the progress is 0.
    /// </summary>
    public static AchievementDefinition SofaIncluded => New("sofa_included", "sofa", AchievementRarity.Rare);
    public static AchievementDefinition NextPlease => New("next_please", "ticket", AchievementRarity.Rare);
    public static AchievementDefinition AllInFavour => New("all_in_favour", "speech", AchievementRarity.Epic);
    /// <summary>
    /// The target is made of floors and a signature: ten floors won give 10, and the signed lease
    /// adds the last 1 to make 11.
    /// </summary>
    public static AchievementDefinition Paid => New("paid", "wax_seal", AchievementRarity.Legendary, 11);
    /// <summary>
    /// Progress is the number of projects built, so seven of them show as 7 of 20. The target can't
    /// be reached unless TownProjects.All has at least 20 entries.
    /// </summary>
    public static AchievementDefinition HenOpera => New("hen_opera", "opera", AchievementRarity.Epic, 20);
    public static AchievementDefinition KickNoHen => New("kick_no_hen", "hen", AchievementRarity.Rare, isHidden: true);
    /// <summary>
    /// A single completed relic is enough, whichever it is.
    /// </summary>
    public static AchievementDefinition Thorough => New("thorough", "teapot", AchievementRarity.Rare);
    public static AchievementDefinition ClosingTimeWon => New("closing_time_won", "moon", AchievementRarity.Epic);
    public static AchievementDefinition GoodNeighbours => New("good_neighbours", "home", AchievementRarity.Rare);
    /// <summary>
    /// Counted has no entry for this one, nor for BothRents, so their progress has to be reported
    /// where it happens.
    /// </summary>
    public static AchievementDefinition SmallPrintRead => New("small_print_read", "search", isHidden: true);
    public static AchievementDefinition BothRents => New("both_rents", "door", AchievementRarity.Epic);

    /// <summary>
    /// Given for having turbo unlocked, not for using it. While there is no player, the pattern
    /// fails and the progress is 0.
    /// </summary>
    public static AchievementDefinition FirstFrenzy => New("first_frenzy", "bolt");

    /// <summary>
    /// A deed that has a property but no place here is missing from the registry, even if Counted
    /// lists it.
    /// </summary>
    public static AchievementsRegistry All =>
        Assets.Asset<AchievementsRegistry>(registry =>
            registry.Achievements = [
                FirstSwing,
                PaidInOre,
                AppointmentMissed,
                BailiffBailed,
                SofaIncluded,
                NextPlease,
                AllInFavour,
                Paid,
                HenOpera,
                KickNoHen,
                Thorough,
                ClosingTimeWon,
                GoodNeighbours,
                SmallPrintRead,
                BothRents,
                FirstFrenzy,
            ]
        );

    /// <summary>A floor is won when the door of the next one can be opened.</summary>
    internal static IReadOnlyList<HonoursWatch.Deed> Counted =>
        [
            new(FirstSwing, static () => StatisticCounter.Instance?.Statistics.ExtractOres ?? 0),
            new(PaidInOre, static () => StatisticCounter.Instance?.Statistics.SoldOres ?? 0),
            new(AppointmentMissed, static () => CaveList.FloorsWon),
            new(BailiffBailed, static () => CaveList.FloorsWon >= 3 ? 1 : 0),
            // A player who keeps out of his mouth twice never meets him again.
            new(
                SofaIncluded,
                static () => CaveList.Records is { IsUnlockedInNormal: true, IsUnlockedInHard: true } ? 1 : 0
            ),
            new(NextPlease, static () => CaveList.FloorsWon >= 6 ? 1 : 0),
            new(AllInFavour, static () => CaveList.FloorsWon >= 10 ? 1 : 0),
            // The landlady's own floor has no door behind it.
            new(Paid, static () => CaveList.FloorsWon + (DoubleRent.LeaseSigned.IsMet ? 1 : 0)),
            new(HenOpera, static () => Projects.Value.Count(static project => project.IsMet)),
            new(Thorough, static () => RelicList.All.Any(static relic => relic.IsCompleted) ? 1 : 0),
            new(ClosingTimeWon, static () => MatchModes.ClosingTime.Victories.Value),
            new(GoodNeighbours, static () => MatchModes.Neighbours.Victories.Value),
            new(KickNoHen, static () => Chicken.CalmDays),
            new(FirstFrenzy, static () => PlayerFacade.Instance is { Turbo.IsUnlocked: true } ? 1 : 0),
        ];

    /// <summary>
    /// The default target of 1 suits deeds that are either done or not. The compiler fills name
    /// with the calling property, such as "Paid", so the asset's name follows the property while
    /// the key is set apart from it.
    /// </summary>
    private static AchievementDefinition New(
        string key,
        string icon,
        AchievementRarity rarity = AchievementRarity.Common,
        int target = 1,
        bool isHidden = false,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<AchievementDefinition>(
            deed =>
            {
                (deed.Key, deed.Icon, deed.IsHidden) = (key, icon, isHidden);
                (deed.Rarity, deed.TargetValue) = (rarity, target);
            },
            name
        );
}
