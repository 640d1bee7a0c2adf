using Torvik.Caves;
using Torvik.Content.Economy;
using Torvik.Content.Enemies;
using Torvik.Content.Floors;
using Torvik.Content.Items;
using Torvik.Content.Relics;
using Torvik.Content.Shop;
using Torvik.Content.Skills;
using Torvik.Content.Town;
using Torvik.Items;
using Torvik.Quests;
using Torvik.Shop;

namespace Torvik.Content.Quests;

/// <summary>
/// The chores that the mayor wants done. They ask for nothing that the player has not met yet; from the Hall of Records
/// on everything is twice as much. None brings coins, which would be too many or too few at any other moment.
/// </summary>
[Content]
public static class Chores
{
    /// <summary>
    /// The chores for one session. A player who comes a little earlier than yesterday finds others all the same.
    /// </summary>
    public static QuestCollection Today =>
        Collection(
            "common",
            replacesFinished: false,
            new ChoreWriter("today", Hours: 20),
            static chores =>
                [
                    chores.Reach(CollectableTypes.ExtractOres, "dig", "pickaxe", 400, Gems(5)),
                    chores.Reach(CollectableTypes.SellOres, "sell", "ore", 600, Gems(5)),
                    chores.Reach(CollectableTypes.GetCoins, "earn", "coin", chores.IsDoubled ? 20000 : 2000, Ticket),
                    chores.Beat(StaffKinds.Monsters, "monsters", "nib", 40, Cards(3)),
                    // Only one level: on the late floors it takes twenty minutes of digging.
                    chores.Reach(CollectableTypes.PickaxeUpgrades, "pickaxe", "hand_me_down", 1, Gems(5)),
                    chores.Reach(CollectableTypes.WeaponUpgrades, "weapon", "tin_shovel", 1, Gems(5)),
                    chores.Reach(CollectableTypes.CollectCards, "cards", "card", 12, Ticket),
                    chores.Reach(CollectableTypes.OpenChests, "chest", "chest", 1, Cards(3)),
                ],
            (
                static () => GuardsLeft > 0,
                static chores => [chores.Beat(StaffKinds.Guards, "guard", "sword", 1, Ticket)]
            ),
            (
                CanLearn,
                static chores => [chores.Reach(CollectableTypes.SkillUpgrades, "skill", "kettle_rain", 1, Cards(3))]
            ),
            (
                CanImprove,
                static chores => [chores.Reach(CollectableTypes.UpgradeItems, "improve", "armour", 3, Gems(5))]
            ),
            (LacksRelics, static chores => [chores.Reach(CollectableTypes.RelicParts, "relic", "teapot", 1, Gems(5))]),
            (
                static () => IsOpen(CaveList.PostGallery),
                static chores => [chores.Beat(StaffKinds.Shredders, "shredders", "shredder", 15, Cards(3))]
            ),
            // The Root Cellar has only two damps.
            (
                static () => IsOpen(CaveList.Drains),
                static chores => [chores.Beat(StaffKinds.Damps, "damps", "damp", 10, Cards(3))]
            )
        );

    public static QuestCollection FewDaysLong =>
        Collection(
            "epic",
            replacesFinished: true,
            new ChoreWriter("days", Hours: 72),
            static chores =>
                [
                    chores.Beat(StaffKinds.Monsters, "monsters", "nib", 250, Cards(6)),
                    chores.Beat(StaffKinds.Elites, "elites", "sword", 3, Egg),
                    chores.Reach(CollectableTypes.ExtractOres, "dig", "pickaxe", 4000, Gems(15)),
                    chores.Reach(CollectableTypes.CollectCards, "cards", "card", 50, Gems(15)),
                    chores.Reach(CollectableTypes.OpenChests, "chest", "chest", 5, Cards(6)),
                ],
            (
                CanImprove,
                static chores => [chores.Reach(CollectableTypes.UpgradeItems, "improve", "armour", 10, Gems(15))]
            ),
            (
                KnowsVault,
                static chores => [chores.Reach(CollectableTypes.CompleteBonusLocation, "vault", "key", 1, Cards(6))]
            ),
            (
                HasBridgeToMend,
                static chores => [chores.Reach(CollectableTypes.BuiltBridges, "bridge", "hammer", 1, Egg)]
            ),
            (
                LacksBuildings,
                static chores => [chores.Reach(CollectableTypes.BuildInTown, "building", "hammer", 1, Cards(6))]
            ),
            (
                static () => !IsOpen(CaveList.Penthouse),
                static chores => [chores.Reach(CollectableTypes.UnlockCaves, "cave", "door", 1, Gems(15))]
            ),
            (
                static () => IsOpen(CaveList.RepossessionYard),
                static chores => [chores.Reach(CollectableTypes.EnemySpawner, "huts", "home", 3, Cards(6))]
            ),
            (
                static () => IsOpen(CaveList.Records),
                static chores =>
                    [chores.Reach(CollectableTypes.CollectCardsEpic, "epic_cards", "lighthouse", 3, Gems(15))]
            )
        );

    public static QuestCollection Legendary =>
        Collection(
            "legendary",
            replacesFinished: true,
            new ChoreWriter("legendary", Hours: 0),
            static chores =>
                [
                    chores.Beat(StaffKinds.Monsters, "monsters", "nib", 1500, Gems(40)),
                    chores.Reach(CollectableTypes.ExtractOres, "dig", "pickaxe", 25000, Gems(40)),
                ],
            (
                CanImprove,
                static chores =>
                    [
                        chores
                            .Reach(
                                CollectableTypes.UpgradeItems,
                                "improve",
                                "armour",
                                30,
                                new GameItem(BootsItems.PuddleBoots)
                            )
                            .While(CanImprove),
                    ]
            ),
            (
                HasLegend,
                static chores =>
                    [
                        chores
                            .Reach(CollectableTypes.UpgradeItemsLegendary, "legend", "last_word", 4, Gems(40))
                            .While(HasLegend),
                        chores
                            .Have(CollectableTypes.UpgradeLegendaryToLevel5, "legend_5", "sunday_crown", Gems(60))
                            .While(HasLegend),
                        chores.Have(CollectableTypes.EquipItemsLegendary, "legend_set", "sunday_crown", Gems(60)),
                    ]
            ),
            (
                HasGuards,
                static chores =>
                    [chores.Beat(StaffKinds.Guards, "bosses", "skull", 2, new GameItem(HelmetItems.Lighthouse))]
            ),
            (
                static () => !IsOpen(CaveList.Records),
                static chores =>
                    [
                        chores.Have(CollectableTypes.EquipItemsRare, "rare_set", "quilted_waistcoat", Gems(20)),
                        chores.Have(CollectableTypes.UpgradeItemsToLevel5, "level_5", "canary_hat", Gems(40)),
                    ]
            ),
            (
                LacksRelics,
                static chores =>
                    [
                        chores.Reach(
                            CollectableTypes.RelicCompleted,
                            "whole_relic",
                            "teapot",
                            1,
                            new GameItem(ArmourItems.BoilerPlate)
                        ),
                    ]
            ),
            (KnowsVault, static chores => [chores.Reach(CollectableTypes.VisitBonusCave, "vault", "key", 5, Gems(40))]),
            (
                static () => IsOpen(CaveList.Records),
                static chores =>
                    [
                        chores.Have(CollectableTypes.EquipItemsEpic, "epic_set", "armour", Gems(40)),
                        chores.Reach(
                            CollectableTypes.CollectCardsLegendary,
                            "legendary_cards",
                            "sunday_crown",
                            2,
                            Gems(40)
                        ),
                    ]
            )
        );

    /// <param name="type">The name of the collection in reports.</param>
    /// <param name="always">The chores for everybody.</param>
    /// <param name="later">The chores that can't always be done, each with its condition.</param>
    private static QuestCollection Collection(
        string type,
        bool replacesFinished,
        ChoreWriter writer,
        Func<ChoreWriter, IReadOnlyList<Quest>> always,
        params (Func<bool> CanBe, Func<ChoreWriter, IReadOnlyList<Quest>> Chores)[] later
    ) =>
        Assets.Asset<QuestCollection>(
            collection =>
            {
                (collection.Id, collection.QuestType, collection.ReplacesFinished) = (
                    writer.Span,
                    type,
                    replacesFinished
                );
                collection.GroupQuests =
                [
                    .. later
                        .Prepend((CanBe: static () => true, Chores: always))
                        .SelectMany(part =>
                            new QuestGroup[]
                            {
                                new(() => part.CanBe() && !IsOpen(CaveList.Records), part.Chores(writer)),
                                new(
                                    () => part.CanBe() && IsOpen(CaveList.Records),
                                    part.Chores(writer with { IsDoubled = true })
                                ),
                            }
                        ),
                ];
            },
            writer.Span
        );

    private static bool IsOpen(CaveLoadSettings floor) => floor.IsUnlockedInNormal;

    /// <summary>
    /// For chores that hang there for ever: others take their places once they can't be done any more.
    /// </summary>
    private static Quest While(this Quest chore, Func<bool> canBeDone)
    {
        chore.CanBeDone = canBeDone;
        return chore;
    }

    /// <summary>
    /// The number of guards who are left. A guard who was beaten doesn't come back. Behind each is a door, at both
    /// rents.
    /// </summary>
    private static int GuardsLeft =>
        CaveList
            .All.List.Skip(1)
            .Sum(static floor => (floor.IsUnlockedInNormal ? 0 : 1) + (floor.IsUnlockedInHard ? 0 : 1));

    private static bool HasGuards() => GuardsLeft >= (IsOpen(CaveList.Records) ? 4 : 2);

    /// <summary>
    /// True if there is a bridge to mend. Each floor from the second on has one, but for the Counting House, where the
    /// great scales cost nothing.
    /// </summary>
    private static bool HasBridgeToMend() =>
        CaveList.FloorsWon - (IsOpen(CaveList.CountingHouse) ? 1 : 0) > Life.BuiltBridges;

    /// <summary>True if boards with prices stand in the village.</summary>
    private static bool LacksBuildings() =>
        ProjectSites.HasTimeForTheTown.IsMet
        && TownProjects.All.Any(static project => !ProjectSites.IsBuilt(project).IsMet);

    /// <summary>True if Ambrose has given the first lesson, and has others left.</summary>
    private static bool CanLearn() =>
        Lessons.All.IsAnySkillUnlocked && Lessons.All.Everything.Any(static skill => skill.NextPrice is not null);

    /// <summary>True if the first part was found, and others still lie about.</summary>
    private static bool LacksRelics() =>
        RelicList.All.Any(static relic => relic.IsAnyPartFound)
        && RelicList.All.Any(static relic => relic.NextNotUnlocked is not null);

    private static bool CanImprove() => Owned.Exists(static item => !item.Upgrades.IsMaxLevel);

    /// <summary>True if the player owns something legendary that can still be made better.</summary>
    private static bool HasLegend() =>
        Owned.Exists(static item => item is { Rarity: Rarity.Legendary, Upgrades.IsMaxLevel: false });

    private static List<InventoryItem> Owned =>
        InventoryItemsCollection.Instance.Get(new() { OwnershipStatus = InventoryItemsCollection.OwnershipStatus.Own });

    private static bool KnowsVault() => Life.VisitedBonusCaves > 0;

    private static StatisticData Life => StatisticCounter.Instance!.Statistics;

    private static OfferItem Ticket => new CurrencyItem(Currencies.Tickets, 1);

    private static OfferItem Egg => new CurrencyItem(Currencies.NestEggs, 1);

    private static OfferItem Gems(int amount) => new CurrencyItem(Currencies.Gems, amount);

    private static OfferItem Cards(int amount) => DailyWares.FoundCards(amount);
}
