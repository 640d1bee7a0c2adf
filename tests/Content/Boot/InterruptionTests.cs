/*
 * Ends the program in the middle of something that happens only once, carries its saved progress
 * into a second game and checks that the player still gets the thing there, and gets it once.
 * Events holds three steps for each case: prepare the progress, go into the middle of it, and look
 * for the rest. The progress travels through a temporary folder of the test, because each TestGame
 * is disposed before the next one starts. A further test does the same with ore that is still
 * flying to the player.
 */
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Town;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Hero;
using Torvik.Mining;
using Torvik.Relics;
using Torvik.Town;
using Torvik.Town.Parties;
using Velmora;

namespace Torvik.Content.Boot.Tests;

/// <summary>
/// What comes only once must not count as done before it is over. So the program ends in the middle of it here, and the
/// player looks for the rest at the next start.
/// </summary>
public sealed class InterruptionTests : IDisposable
{
    private const string Guard = "root_cellar_camp_guard";

    /// <summary>
    /// The theory passes only the name of an event, and the test looks up its steps here.
    /// </summary>
    private static readonly IReadOnlyDictionary<string, Event> Events = new Dictionary<string, Event>
    {
        ["the party for a boss"] = new(
            static () => TownParties.PartyWasHeld.SetMetStatus(false),
            static game =>
            {
                // The second after the beginning of the party puts the end of the program into the
                // middle of it.
                game.WaitFor(() => IsPartyOn(game), limit: 15);
                game.RunFor(1);
            },
            static game => game.WaitFor(() => IsPartyOn(game), limit: 15)
        ),
        ["news with gems"] = new(
            static () => CaveList.PostGallery.IsUnlocked = CaveList.PostGallery.PlayedTimeline = true,
            static game =>
            {
                var isTold = false;
                var news = game.Game.Scenes.Find<FreshNews>()!;
                // The listener has to be in place before the player walks up, or the telling could
                // be missed and the wait would fail.
                news.OnTold.Add(() => isTold = true);
                game.WaitFor(() => news.IsDue);
                Player.Warp(news.Transform.Position - new Vector3(0, 0, 2));
                game.WaitFor(() => isTold);
            },
            static game =>
            {
                game.RunFor(3);
                // Collecting may change the list of dropped gems, so the loop goes through a copy.
                foreach (var gem in game.Game.Scenes.Find<FreshNews>()!.Gems.Dropped.ToList())
                    gem.GameObject.Need<CurrencyCollectable>().OnCollected(0);
                // Fewer than five means that gems were lost with the first program, more that they
                // were given twice.
                Assert.Equal(5, Currencies.Gems.Value);
            }
        ),
        ["a relic before his eyes"] = new(
            static () => { },
            static game =>
            {
                BreakRelicRock(game);
                game.WaitFor(static () => RelicShowUi.Instance!.IsShown);
                game.RunFor(1);
            },
            static game =>
            {
                BreakRelicRock(game);
                // Leaves the relic time to be shown to its end. If it was already counted before
                // the end of the program, its rock may be gone, and the total must stay at one.
                game.RunFor(12);
                Assert.Equal(1, RelicDataSaver.Instance.TotalFoundRelics);
            }
        ),
        ["the prizes of a guard"] = new(
            static () => { },
            static game =>
            {
                game.GoToFloor(1);
                // The camp is completed, but nobody takes its prizes before the program ends.
                FindCamp(game, Guard).Complete();
                game.RunFor(1);
            },
            static game =>
            {
                game.GoToFloor(1);
                game.RunFor(1);
                Assert.True(
                    FindCamp(game, Guard).Prizes.Find(static prize => prize is CombatZoneChestReward)!.IsWaiting
                );
                // The chest alone isn't enough: the rune must be there again too, and must still
                // unlock the gallery when the player steps on it.
                Player.Warp(game.Game.Scenes.Find<CaveRune>()!.Transform.Position);
                game.WaitFor(static () => CaveList.PostGallery.IsUnlocked, limit: 2);
            }
        ),
    };

    private readonly string _folder = Directory.CreateTempSubdirectory("interrupted-game-").FullName;

    private static PlayerFacade Player => PlayerFacade.Instance!;

    /// <summary>
    /// Gives each event twice, once for a kill and once for an orderly end, so four events make
    /// eight cases.
    /// </summary>
    public static TheoryData<string, bool> Ends
    {
        get
        {
            var ends = new TheoryData<string, bool>();
            foreach (var what in Events.Keys)
            {
                ends.Add(what, true);
                ends.Add(what, false);
            }
            return ends;
        }
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [MemberData(nameof(Ends))]
    public void WhoeverEndsTheProgramInTheMiddleOfItGetsItAtTheNextStart(string what, bool isKilled)
    {
        var (prepare, begin, goOn) = Events[what];
        using (var game = new TestGame())
        {
            DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
            prepare();
            ComeToTown(game);
            begin(game);
            var folder = Application.Folders.Persistent;
            if (isKilled)
            {
                // A kill leaves no time for last words. So the files are copied while the game
                // still runs, and nothing that is saved on its way out reaches the next start.
                Preferences.Save();
                TestGame.CopyProgress(folder, _folder);
            }
            else
            {
                // Here the copy is taken when the game has ended, so it holds what the game saves
                // while it quits.
                game.Game.Ended += () => TestGame.CopyProgress(folder, _folder);
                game.Game.Quit();
            }
        }

        using var next = new TestGame();
        // Must come before the town is loaded, so that the second game begins with the progress of
        // the first.
        TestGame.CopyProgress(_folder, Application.Folders.Persistent);
        ComeToTown(next);
        goOn(next);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OreInTheAirIsThePlayersWhenHeClosesTheGameOrGoesToAnotherFloor(bool closes)
    {
        int ore;
        using (var game = new TestGame())
        {
            DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
            ComeToTown(game);
            game.GoToFloor(2);
            foreach (var rock in game.Game.Scenes.FindAll<ManagedRock>().Take(6))
                rock.Hit(99999);
            // Counted right after the blows, without a step of the game in between, as pieces land
            // with time.
            ore = game.Game.Scenes.FindAll<ResourceFlying>().Count(static piece => piece.IsInFly);
            // Without ore in the air the comparisons below would hold for an empty backpack and
            // prove nothing.
            Assert.NotEqual(0, ore);
            if (!closes)
            {
                // Changing the floor needs no second start: the pieces must be in the backpack as
                // soon as the other floor is there.
                game.GoToFloor(1);
                Assert.Equal(ore, Player.Backpack.Count);
                return;
            }
            var folder = Application.Folders.Persistent;
            game.Game.Ended += () => TestGame.CopyProgress(folder, _folder);
            game.Game.Quit();
        }

        using var next = new TestGame();
        TestGame.CopyProgress(_folder, Application.Folders.Persistent);
        ComeToTown(next);
        Assert.Equal(ore, Player.Backpack.Count);
    }

    private static void ComeToTown(TestGame game)
    {
        game.Game.Scenes.Load(MainScene.Key);
        // The pattern also fails while there is no player yet, so the wait covers loading, arrival
        // and the release of the controls.
        game.WaitFor(static () => PlayerFacade.Instance is { IsInTown: true, Control.IsLocked: false });
    }

    private static bool IsPartyOn(TestGame game) => game.Game.Scenes.Find<BossKilledCelebrations>()!.IsPlaying;

    /// <summary>
    /// Single makes the test fail if the name is missing or is given to two camps.
    /// </summary>
    private static CombatZone FindCamp(TestGame game, string name) =>
        game.Game.Scenes.FindAll<CombatZone>().Single(camp => camp.Name == name);

    /// <summary>Goes to the relic of the first floor, and breaks its rock if that still stands.</summary>
    private static void BreakRelicRock(TestGame game)
    {
        const float Near = 40;

        game.GoToFloor(1);
        var relics = game.Game.Scenes.FindAll<RelicSpawner>();
        // At the second start the rock may be gone. Then the first spawner serves as the place to
        // go to, and the player still visits it.
        var relic = relics.Find(static one => one.Rock.Exists()) ?? relics[0];
        var place = relic.Transform.Position;
        // Camps within 40 units of the relic are completed first, so that no open fight lies
        // around the player. Height doesn't count in this distance.
        foreach (var camp in game.Game.Scenes.FindAll<CombatZone>())
            if (!camp.IsCompleted && Vectors.FlatDistance(camp.Transform.Position, place) < Near)
                camp.Complete();
        Player.Warp(place - new Vector3(0, 0, 2.5f));
        game.RunFor(1);
        // The rock may break before the third blow, and OrNull turns the remaining ones into
        // nothing.
        for (var blow = 0; blow < 3; blow++)
            relic.Rock.OrNull()?.Hit(1);
    }

    /// <param name="Prepare">Sets what has to be saved before the first start.</param>
    /// <param name="Begin">Brings the player into the middle of it.</param>
    /// <param name="GoOn">Fails if he doesn't get it at the next start, or gets it twice.</param>
    private sealed record Event(Action Prepare, Action<TestGame> Begin, Action<TestGame> GoOn);
}
