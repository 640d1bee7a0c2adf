/*
 * Copies the saved progress at the very moment at which a prize is taken or a lever is pulled, and
 * lets a second game start from the copy. The thing and what it gives must be saved together or
 * not at all. Lay and PutUpLever build the same small cave in both games, with the same keys, so
 * the second game finds what the first one saved about it.
 */
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Mining;
using Torvik.Content.PlaceKit;
using Torvik.Machines;
using Torvik.StandingStill;
using Velmora;

namespace Torvik.Content.Boot.Tests;

public sealed class PrizeKillTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("killed-game-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    public static TheoryData<string, Template> Prizes =>
        new() { { "chest", CampPrizes.LargeChest }, { "whetstone", ChunkPrizes.LooseWhetstone } };

    [Theory]
    [MemberData(nameof(Prizes))]
    public void AProgramKilledAsAPrizeIsTakenHasSavedItOrShowsItAgain(string kind, Template prize)
    {
        using (var game = new TestGame())
        {
            var lying = Lay(game, prize);
            game.RunFor(1.5f);
            Preferences.Save();
            // A save while the prize is being taken must not keep only half of it.
            Currencies.Gems.Changed += static _ => Preferences.Save();
            Upgrades.Pickaxe.LevelChanged += static () => Preferences.Save();
            lying.OnCollected(0);
            // Stands for the kill: the copy is taken right after the collecting, without a further
            // step or save.
            TestGame.CopyProgress(Application.Folders.Persistent, ApplicationFolders.Under(_folder).Persistent);
        }

        using var next = new TestGame();
        Application.Folders = ApplicationFolders.Under(_folder);
        // The chest is recognised by its gems, the whetstone by the level of the pickaxe, which
        // begins at 1.
        var hasContent = Currencies.Gems.Value > 0 || Upgrades.Pickaxe.Level > 1;
        var again = Lay(next, prize);
        next.Step();
        // Exactly one of the two must be true. Both would give the prize twice, neither would lose
        // it.
        Assert.True(hasContent != again.Exists(), $"{kind}: content {hasContent}, there again {again.Exists()}");
    }

    [Fact]
    public void AProgramKilledAsALeverIsPulledHasSavedItTogetherWithItsGift()
    {
        using (var game = new TestGame())
        {
            var lever = PutUpLever(game);
            // The coin shows later that the copy holds progress at all. Without it, an empty
            // folder would pass too.
            Currencies.Coins.Add(1);
            Preferences.Save();
            // A save at this moment must not keep the lever alone.
            lever.LeverMoved.Add(() =>
            {
                Preferences.Save();
                // This listener was added before the one that gives the gems, so the copy shows
                // the moment between the pull and the gift.
                TestGame.CopyProgress(Application.Folders.Persistent, ApplicationFolders.Under(_folder).Persistent);
            });
            lever.LeverMoved.Add(static () => Currencies.Gems.Add(3));
            lever.DisableLever();
        }

        using var next = new TestGame();
        Application.Folders = ApplicationFolders.Under(_folder);
        // As the gift was not there yet, the pull must not be saved either, and the player can
        // pull the lever again.
        Assert.False(PutUpLever(next).IsPulled);
        Assert.Equal((1, 0), (Currencies.Coins.Value, Currencies.Gems.Value));
    }

    /// <summary>
    /// The data key "cave" and the name "lever" have to be the same at each call, so that the
    /// second game can find the saved state.
    /// </summary>
    private static Lever PutUpLever(TestGame game)
    {
        var ring = new UiTrigger();
        var lever = new Lever
        {
            Trigger = ring,
            Highlight = new GameObject("Ring") { ring },
        };
        game.Add(
            new GameObject("Cave")
            {
                new SaveContainerContext { DataKey = "cave" },
                lever.Highlight,
                new GameObject("lever") { lever },
            }
        );
        return lever;
    }

    private static GenericCollectable Lay(TestGame game, Template prize)
    {
        var thing = prize();
        game.Add(
            new GameObject("Cave")
            {
                new SaveContainerContext { DataKey = "cave" },
                new GameObject("prize_1") { thing, new CollectableSaveContainer() },
            }
        );
        // Searches inactive objects too, as the part that can be collected need not be active at
        // first.
        return thing.GetInChildren<GenericCollectable>(inactive: true)!;
    }
}
