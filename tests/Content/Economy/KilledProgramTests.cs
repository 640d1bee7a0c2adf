/*
 * Tries many ways of taking a reward and compares the saved preferences file before and after. A
 * table maps the name of a deed to a function that prepares the reward in a fresh game and hands
 * back the action that takes it. The theory saves after the preparation, reads the file, runs the
 * action and reads again without a save of its own. The file must have changed by then, and one
 * more save must change nothing, so the action itself has to write cost and gain together.
 */
using Torvik.Content.Hero.Tests;
using Torvik.Content.Items;
using Torvik.Content.Luck;
using Torvik.Content.Pass;
using Torvik.Content.Quests;
using Torvik.Content.Skills;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Equipment;
using Torvik.Luck;
using Torvik.Quests;
using Torvik.Shop;
using Torvik.Skills;
using Torvik.Town.Healing;
using Torvik.Ui;

namespace Torvik.Content.Economy.Tests;

/// <summary>
/// Whenever the program is killed, the player has either a reward or still the right to it, never both or neither.
/// </summary>
public sealed class KilledProgramTests
{
    /// <summary>Each entry prepares a reward, and returns how it is taken.</summary>
    private static readonly IReadOnlyDictionary<string, Func<TestGame, Action>> Deeds = new Dictionary<
        string,
        Func<TestGame, Action>
    >
    {
        ["a chore's reward"] = static _ =>
        {
            var chore = (CollectableQuest)Chores.Today.GroupQuests[0].Quests[0];
            // The whole required amount is reported during the preparation, so that only the
            // obtaining of the reward falls between the two reads.
            chore.Collected(chore.CollectableType, chore.RequiredAmount);
            return () => Assert.NotEmpty(chore.ObtainReward().Items);
        },
        ["experience for several levels"] = static _ => static () => LevelNodes.Main.AddExp(500),
        ["a reward of the pass"] = static _ =>
        {
            PassSeasons.FirstLease.Level.AddLevel(2);
            // The list is a copy, so the loop doesn't depend on a collection that claiming may
            // change. With nothing to claim the loop would do nothing, and the comparison of the
            // file would fail.
            return static () =>
                Assert.All(PassSeasons.FirstLease.Claimable.ToList(), static reward => reward.Claim(1, "free"));
        },
        ["what a season leaves"] = static game =>
        {
            var season = PassSeasons.FirstLease;
            season.Level.AddLevel(2);
            // The result of this first call is ignored. After the clock has gone on by 100 days,
            // the second call must return something.
            season.EndInTime(new RewardGiver.Chest("parcel"));
            game.Game.Clock.Utc += TimeSpan.FromDays(100);
            return () => Assert.NotNull(season.EndInTime(new RewardGiver.Chest("parcel")));
        },
        ["a chest for nest eggs"] = static game =>
        {
            Currencies.NestEggs.Value = 2;
            var chest = game.Add(
                new GameObject("Cave")
                {
                    new Velmora.SaveContainerContext { DataKey = "cave" },
                    Chests.Parcel("parcel"),
                }
            );
            game.Step();
            // This hands back the method bound to the chest, so the search belongs to the
            // preparation and only Pay runs between the reads.
            return chest.GetInChildren<AdsChest>()!.Pay;
        },
        ["a lesson"] = static _ =>
        {
            Currencies.Gems.Value = 1000;
            return static () => Assert.True(Lessons.All.Skills[0].Upgrade());
        },
        ["dust"] = static _ =>
        {
            HelmetItems.CanaryHat.Upgrades.AddCard(5);
            var mill = new DismantleCalculator();
            // Four of the five cards added above go into the mill.
            mill.Add(HelmetItems.CanaryHat, 4);
            return () => mill.Grind(ItemTypes.Helmet);
        },
        ["a merge"] = static _ =>
        {
            (Currencies.Coins.Value, var merge) = (1000, new InventoryFuseCalculator());
            ArmourItems.PotatoSack.Upgrades.AddCard(7);
            merge.Add(ArmourItems.PotatoSack, 5);
            return () => Assert.NotNull(merge.Merge());
        },
        ["cards that go into a thing"] = static _ =>
        {
            (Currencies.Coins.Value, var enchant) = (1000, new InventoryEnchantCalculator());
            HelmetItems.CanaryHat.Upgrades.AddCard(10);
            enchant.Begin(HelmetItems.CanaryHat);
            enchant.Add(HelmetItems.CanaryHat, 5);
            return () => Assert.True(enchant.Enchant());
        },
        ["a place on the belt"] = static game =>
        {
            var skills = PlayerWalkTests.Place(game).Skills;
            Currencies.Gems.Value = 1000;
            return () => Assert.True(skills.Buy(skills.Slots[3]));
        },
        ["a turn of the wheel"] = static game =>
        {
            // MakeScreen fills this variable through its out argument. The returned action reads
            // it only when it runs, so the wheel must have made its screen by then.
            Page<WheelPage, WheelWish> page = null!;
            game.Add(
                new WheelOfFortune
                {
                    DrawTickets = static () => [new(new CurrencyItem(Currencies.Gems, 10), 1)],
                    MakeScreen = prizes => new(WheelScreen.Build(prizes, out page, out var spinning), page, spinning),
                    Film = Advertisements.Spin,
                }
            );
            game.Step();
            return () => page.Wish(new WheelWish.Pull());
        },
        ["tea from the stove"] = static game =>
        {
            // The search includes inactive children because it comes before the healer's screen is
            // set.
            var kettle = game.Add(NurseTent.Window()).GetInChildren<Kettle>(inactive: true)!;
            ScreenStates.Healer.ResetToState();
            game.RunFor(1);
            return () => kettle.TakeButton.Click();
        },
        ["tea for gems"] = static game =>
        {
            Currencies.Gems.Value = 10;
            var button = game.Add(NurseTent.Window()).GetInChildren<CurrencyButton>(inactive: true)!;
            ScreenStates.Healer.ResetToState();
            game.RunFor(1);
            return () => button.Need<Button>().Click();
        },
    };

    /// <summary>
    /// Only the keys become test data, so an entry added to the table is run as a case of its own
    /// under its name.
    /// </summary>
    public static TheoryData<string> Names => [.. Deeds.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void AllOfItIsOnTheDiskAtOnce(string deed)
    {
        using var game = new TestGame();
        var take = Deeds[deed](game);
        // This save creates the file and writes out whatever the preparation left in memory.
        // Without it, a difference after the deed could come from the preparation.
        Preferences.SetBool("has_played", true);
        Preferences.Save();
        var before = Read();

        take();
        var after = Read();
        Assert.NotEqual(before, after);
        // Whatever the deed left only in memory would reach the file now. If it had saved the
        // price but not the goods, for example, the text would change here and the test would
        // fail.
        Preferences.Save();
        Assert.Equal(Read(), after);
    }

    /// <summary>
    /// The file is compared as raw text, so any changed character counts. A missing file throws,
    /// which is why a save must come before the first read.
    /// </summary>
    private static string Read() => File.ReadAllText(Path.Combine(Application.Folders.Persistent, "preferences"));
}
