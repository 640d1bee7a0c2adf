/*
 * Tests the three quest collections in Chores together with the QuestManager and StatisticCounter
 * that Start adds to a new game. Which quests hang on a board is read from a saved list of ids, so
 * tests that need certain quests write that list before Start, or call LoadCurrentQuests
 * afterwards. Finish reports deeds to the counter until a quest is complete, and ObtainReward then
 * pays it. Possible looks past the board and lists every quest that the unlocked groups could
 * offer at that moment.
 */
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Items.Tests;
using Torvik.Content.Relics;
using Torvik.Content.Skills;
using Torvik.HardMode;
using Torvik.Items;
using Torvik.Quests;
using Torvik.Relics;
using Velmora;
using Velmora.Achievements;

namespace Torvik.Content.Quests.Tests;

/// <summary>The chore board gives every reward once, whatever happens to the clock and the program.</summary>
public sealed class ChoreTests
{
    /// <summary>
    /// Holds the ids on today's board, separated by commas.
    /// </summary>
    private static readonly string SavedToday = $"Current_quests_{Chores.Today.Id}";

    private static void Start(TestGame game, bool hasSmithy = true)
    {
        // Saved before the manager is added, because without the smithy today's board stays empty.
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = hasSmithy;
        game.Add(
            new QuestManager
            {
                CollectionDaily = Chores.Today,
                CollectionWeekly = Chores.FewDaysLong,
                CollectionLegendary = Chores.Legendary,
            }
        );
        game.Add(new StatisticCounter());
        // Gives the manager time to fill its boards before a test looks at them.
        game.RunFor(1.5f);
    }

    /// <summary>Finishes a quest as if the player had done nothing else all day.</summary>
    private static void Finish(Quest quest)
    {
        var counter = StatisticCounter.Instance!;
        // Ends as soon as the quest is complete, and at the latest after RequiredAmount reports.
        // The counter does not report to this quest alone, so others that ask for the same deed
        // move on too.
        for (var i = 0; i < quest.RequiredAmount && !quest.IsCompleted; i++)
        {
            if (quest is KillQuest kill)
                counter.AddKillStatistic([kill.EnemyType]);
            else
                counter.Report(((CollectableQuest)quest).CollectableType);
        }
    }

    [Fact]
    public void WhatIsDoneBringsItsRewardOnce()
    {
        using var game = new TestGame();
        var (done, paid) = (new List<Quest>(), new List<Quest>());
        // Both lists are attached before Start, so quests completed while the boards load are
        // noted too.
        Quest.OnComplete.Add(done.Add);
        Quest.OnObtain.Add(paid.Add);
        Start(game);
        foreach (var collection in QuestManager.Instance!.Collections)
        {
            Assert.InRange(collection.CurrentQuests.Distinct().Count(), 4, QuestCollection.QuestsCount);
            // The loop runs over a copy, so changes to the board while rewards are paid cannot
            // disturb it.
            foreach (var quest in collection.CurrentQuests.ToArray())
            {
                // Cards from another quest's reward may have finished this one already.
                if (!quest.IsCompleted)
                    Assert.Empty(quest.ObtainReward().Items);
                Finish(quest);
                Assert.True(quest.IsReady, quest.Id);
                Assert.True(QuestManager.Instance.HasNotice);
                Assert.NotEmpty(quest.ObtainReward().Items);
                // The second call must bring nothing, and the lists below must hold the quest
                // exactly once.
                Assert.Empty(quest.ObtainReward().Items);
                Assert.False(quest.IsReady);
                Assert.Single(done, quest);
                Assert.Single(paid, quest);
            }

            var old = collection.CurrentQuests.ToArray();
            collection.ReplaceFinishedQuests();
            // Only a collection that says it replaces finished quests may lose one here; the
            // others keep them all.
            Assert.Equal(collection.ReplacesFinished, old.Except(collection.CurrentQuests).Any());
        }
    }

    [Fact]
    public void OthersComeInTimeWhateverTheClockSaysAndRewardsWait()
    {
        using var game = new TestGame();
        Start(game);
        var today = Chores.Today;
        var day = TimeSpan.FromHours(24);
        var (done, begun) = (today.CurrentQuests[0], today.CurrentQuests[1]);
        Finish(done);
        var changes = 0;
        QuestManager.Instance!.OnChangeQuests.Add(() => changes++);

        // After half a day the board must be untouched, so a later change is due to the full day.
        game.Game.Clock.Utc += day / 2;
        game.RunFor(1.1f);
        Assert.Contains(begun, today.CurrentQuests);
        Assert.Equal(0, changes);

        // The clock goes on a day, on a year, back a year and on a day. Each time the finished
        // chore stays because its reward was not fetched, and it hangs beside a full set of
        // others, which explains the one above QuestsCount.
        foreach (var jump in new[] { 1, 366, -366, 1 })
        {
            game.Game.Clock.Utc += day * jump;
            game.RunFor(1.1f);
            Assert.True(changes > 0);
            Assert.Contains(done, today.CurrentQuests);
            Assert.Equal(QuestCollection.QuestsCount + 1, today.CurrentQuests.Count);
            Assert.InRange(today.TimeLeft!.Value, TimeSpan.Zero, day);
            Assert.All(today.CurrentQuests, quest => Assert.True(quest == done || !quest.IsCompleted));
        }

        // Once paid, the chore has no more reason to stay, and the next day brings the board back
        // to its usual number.
        Assert.NotEmpty(done.ObtainReward().Items);
        game.Game.Clock.Utc += day;
        game.RunFor(1.1f);
        Assert.Equal(QuestCollection.QuestsCount, today.CurrentQuests.Count);
    }

    [Fact]
    public void AChoreIsDoneAtTheNextStartIfAFormerVersionAskedForMore()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty(SavedToday, "").Value = "today_pickaxe";
        // This is the chore's saved progress. It was not enough when it was saved, but it meets
        // what the chore asks for now, so Start has to find it ready with no further deed.
        DataSaveManager.Instance.GetProperty("today_pickaxe_quest_Id", 0).Value = 1;
        Start(game);

        Assert.True(Chores.Today.CurrentQuests.Single(static chore => chore.Id == "today_pickaxe").IsReady);
    }

    [Fact]
    public void TheBoardIsTheSameAfterARestartAndKeepsWhatOnlyAnotherVersionKnows()
    {
        using var game = new TestGame();
        var saved = DataSaveManager.Instance.GetProperty(SavedToday, "");
        // The id in the middle belongs to no known quest. It takes no place on the board but must
        // stay in the saved text, so that a version that knows it finds it again.
        saved.Value = "today_chest,today_of_next_year,today_earn";
        Start(game);
        var today = Chores.Today;
        Assert.Equal(QuestCollection.QuestsCount, today.CurrentQuests.Count);
        // The board has its own order, which differs from the one that was saved.
        Assert.Equal(["today_earn", "today_chest"], today.CurrentQuests.Take(2).Select(static quest => quest.Id));
        Assert.Contains("today_of_next_year", saved.Value);

        var before = today.CurrentQuests.ToHashSet();
        today.LoadCurrentQuests();
        // Loading again must bring the same quests, including those that were added to fill the
        // board; their order is not compared.
        Assert.True(before.SetEquals(today.CurrentQuests));
    }

    [Fact]
    public void NobodyIsAskedForWhatHeCannotDo()
    {
        using var game = new TestGame();
        Start(game, hasSmithy: false);
        Assert.Empty(Chores.Today.CurrentQuests);

        var early = Possible();
        Assert.DoesNotContain("today_shredders", early);
        Assert.DoesNotContain("days_epic_cards", early);
        foreach (var floor in CaveList.All.List)
            floor.IsUnlocked = true;
        // With all floors open, each chore on offer is a doubled one, so the plain ones must be
        // gone and not merely joined.
        Assert.All(Possible(), static id => Assert.EndsWith("_doubled", id));
        Assert.Contains("days_epic_cards_doubled", Possible());

        Assert.Contains("today_guard_doubled", Possible());
        // At the highest level with all floors open, no guard is left to ask for, though the chore
        // was possible just before.
        HardModeController.Level = HardModeController.MaxLevels;
        foreach (var floor in CaveList.All.List)
            floor.IsUnlocked = true;
        Assert.DoesNotContain("today_guard_doubled", Possible());
    }

    [Fact]
    public void LessonsAndRelicsAreAskedForFromTheFirstToTheLastOne()
    {
        using var game = new TestGame();
        Start(game);
        // Pays for the upgrades, each of which has to succeed below.
        Currencies.Gems.Add(10_000);
        Goes(
            "today_skill",
            Lessons.All.Everything.SelectMany(static skill => Enumerable.Repeat(skill.Upgrade, skill.MaxLevel))
        );
        Goes(
            "today_relic",
            RelicList.All.SelectMany(static relic => relic.FullTrophy).Select(part => (Func<bool>)(() => Find(part)))
        );

        // A chore is absent before the first step, possible after each one but the last, and
        // absent again when nothing is left. Going through the steps twice only hands out the
        // delegates, so each is run once. An empty sequence would throw at Last.
        static void Goes(string chore, IEnumerable<Func<bool>> steps)
        {
            Assert.DoesNotContain(chore, Possible());
            foreach (var step in steps.SkipLast(1))
            {
                Assert.True(step());
                Assert.Contains(chore, Possible());
            }
            Assert.True(steps.Last()());
            Assert.DoesNotContain(chore, Possible());
        }

        static bool Find(RelicPartTemplate part)
        {
            part.SetIsFound(true);
            return part.IsFound;
        }
    }

    [Fact]
    public void APlayerWhoWearsWhatIsAskedForNeedNotDressAnew()
    {
        using var game = new TestGame();
        // The things are put on before Start, so no event tells the quests of them and they have
        // to look at what is worn.
        Wardrobe.Place(game).Wear(game, "boiler_plate", "spring_heels", "lighthouse");
        DataSaveManager.Instance.GetProperty($"Current_quests_{Chores.Legendary.Id}", "").Value =
            "legendary_epic_set_doubled,legendary_legend_set_doubled";
        Start(game);
        // Exactly one of the two may be ready: what is worn fulfils the epic set but not the
        // legend set.
        Assert.Equal(
            "legendary_epic_set_doubled",
            Assert.Single(Chores.Legendary.CurrentQuests, static quest => quest.IsReady).Id
        );
    }

    /// <summary>
    /// The crown on level 4 fulfils neither chore, the lighthouse on 5 only the one for any item,
    /// and the crown on 5 both.
    /// </summary>
    [Theory]
    [InlineData("sunday_crown", 4, false, false)]
    [InlineData("lighthouse", 5, true, false)]
    [InlineData("sunday_crown", 5, true, true)]
    public void APlayerWhoHasSomethingOnLevel5NeedNotImproveItOnceMore(string id, int level, bool isAny, bool isLegend)
    {
        using var game = new TestGame();
        // Items begin on level 1, so level 5 takes four more.
        InventoryItemsCollection.Instance.GetItemById(id)!.Upgrades.AddLevel(level - 1);
        DataSaveManager.Instance.GetProperty($"Current_quests_{Chores.Legendary.Id}", "").Value =
            "legendary_level_5,legendary_legend_5";
        Start(game);
        Quest Find(string chore) => Chores.Legendary.CurrentQuests.First(quest => quest.Id == chore);
        Assert.Equal((isAny, isLegend), (Find("legendary_level_5").IsReady, Find("legendary_legend_5").IsReady));
    }

    [Fact]
    public void OneThingOnLevel5CountsOnce()
    {
        using var game = new TestGame();
        Start(game);
        // The chore asks for three, so an item counted twice would show as 2 and not be hidden by
        // the chore being complete.
        var chore = Assets.Create<CollectableQuest>(
            "three",
            static chore =>
                (chore.Id, chore.RequiredAmount, chore.CollectableType) = (
                    "three",
                    3,
                    CollectableTypes.UpgradeItemsToLevel5
                )
        );
        // One group that is always open and holds this chore alone replaces the usual ones. Start
        // has already loaded the board, so the id is saved and the quests are loaded once more.
        Chores.Today.GroupQuests = [new(static () => true, [chore])];
        DataSaveManager.Instance.GetProperty(SavedToday, "").Value = chore.Id;
        Chores.Today.LoadCurrentQuests();

        var crown = InventoryItemsCollection.Instance.GetItemById("sunday_crown")!.Upgrades;
        // Three levels bring the crown from 1 to 4, and the upgrade takes it to 5, the step that
        // counts. The five seconds afterwards leave time for a second count, which must not come.
        crown.AddLevel(3);
        crown.Upgrade(1);
        game.RunFor(5);
        Assert.Equal(1, chore.CurrentAmount);
    }

    [Fact]
    public void NobodyIsAskedForeverToImproveTheBest()
    {
        using var game = new TestGame();
        Wardrobe.Place(game).Wear(game, "boiler_plate");
        var legendary = Chores.Legendary;
        DataSaveManager.Instance.GetProperty($"Current_quests_{legendary.Id}", "").Value = "legendary_improve";
        Start(game);
        // As long as something can be improved, an unfinished chore survives the replacement.
        legendary.ReplaceFinishedQuests();
        Assert.Contains(legendary.CurrentQuests, static quest => quest.Id == "legendary_improve");

        foreach (var item in InventoryItemsCollection.Instance.Get(new()))
            item.Upgrades.AddLevel(item.Upgrades.MaxLevel);
        legendary.ReplaceFinishedQuests();
        // The chore was never finished, yet it has to go, since nobody could do it any more.
        // Another takes its place, so the board stays full.
        Assert.DoesNotContain(legendary.CurrentQuests, static quest => quest.Id == "legendary_improve");
        Assert.Equal(QuestCollection.QuestsCount, legendary.CurrentQuests.Count);
    }

    [Fact]
    public void AChoreThatStillHangsIsNotJoinedByItsDoubledTwin()
    {
        using var game = new TestGame();
        var legendary = Chores.Legendary;
        // The plain chores are saved first and the floors opened after that, so the board has old
        // chores while new ones come doubled.
        DataSaveManager.Instance.GetProperty($"Current_quests_{legendary.Id}", "").Value =
            "legendary_monsters,legendary_dig";
        foreach (var floor in CaveList.All.List)
            floor.IsUnlocked = true;
        Start(game);
        // A chore and its doubled twin have different ids but the same name, so names are
        // compared.
        Assert.Distinct(legendary.CurrentQuests.Select(static quest => quest.LocalizedNameKey));

        foreach (var quest in legendary.CurrentQuests)
        {
            Finish(quest);
            quest.ObtainReward();
        }
        legendary.ReplaceFinishedQuests();
        // Once the plain chore is finished and paid, its twin may take the place.
        Assert.Contains(legendary.CurrentQuests, static quest => quest.Id == "legendary_dig_doubled");
    }

    /// <param name="target">The achievement's target; with 1 the whole quest has to be done.</param>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(5, 1)]
    public void AnAchievementComesNearerWithItsQuestAndIsDoneWithIt(float target, float progress)
    {
        using var game = new TestGame();
        var deed = Assets.Create<AchievementDefinition>(
            "deed",
            deed => (deed.Key, deed.TargetValue) = ("deed", target)
        );
        var quest = Assets.Create<CollectableQuest>(
            "quest",
            quest =>
                (quest.Id, quest.RequiredAmount, quest.LinkedAchievement, quest.AchievementProgressDivisor) = (
                    "quest",
                    10,
                    deed,
                    2
                )
        );
        // Two collected, divided by 2, make 1 towards a target of 5. With a target of 1 nothing is
        // credited yet, or the achievement would come before the quest is done.
        quest.Collected(quest.CollectableType, 2);
        Assert.Equal(progress, AchievementsManager.Instance.GetProgress(deed));
        // Eight more complete the ten. That makes 5 for the larger target, and the finished quest
        // itself fulfils the target of 1.
        quest.Collected(quest.CollectableType, 8);
        Assert.True(AchievementsManager.Instance.IsUnlocked(deed));
    }

    /// <summary>
    /// The groups are asked anew at each call, so a test can compare what is possible before and
    /// after a change.
    /// </summary>
    private static List<string> Possible() =>
        [
            .. new[] { Chores.Today, Chores.FewDaysLong, Chores.Legendary }
                .SelectMany(static collection => collection.GroupQuests)
                .Where(static group => group.IsUnlocked())
                .SelectMany(static group => group.Quests)
                .Select(static quest => quest.Id),
        ];
}
