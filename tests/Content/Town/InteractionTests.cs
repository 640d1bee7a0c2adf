/*
 * Checks how places in the town and the caves react to where the player stands and whether he
 * moves. Most tests call `Arrange` for a ground, a player and a counter that opens the shop
 * screen, then `Walk` him into its trigger and let time pass. `PlayerUiTriggerInteractor` keeps
 * track of the place he is at, and the active `ScreenStates` entry shows whether it has opened.
 * Other tests put a camp around the counter with `AddCamp` to see what delays the opening, or use
 * cave triggers, which react to his position alone.
 */
using Torvik.Cameras;
using Torvik.Content.Enemies;
using Torvik.Content.Hero;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Places;
using Torvik.StandingStill;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class InteractionTests
{
    [Fact]
    public void StandingStillOpensAPlaceAndWalkingOnClosesItUntilThePlayerComesBack()
    {
        using var game = new TestGame();
        var (player, counter) = Arrange(game);
        Walk(game, Key.D, seconds: .6f);

        // Half a second of standing still is too short and a whole second is enough, so the tests
        // below wait at least a second where they expect the shop.
        game.RunFor(.5f);
        Assert.True(ScreenStates.Gameplay.IsActive);
        game.RunFor(.5f);
        Assert.True(ScreenStates.Shop.IsActive);

        Walk(game, Key.D, seconds: .05f);
        Assert.True(ScreenStates.Gameplay.IsActive);
        // One small step has closed the shop, and the player still stands inside the trigger.
        // Standing still there again must not reopen it.
        game.RunFor(2);
        Assert.True(ScreenStates.Gameplay.IsActive);

        // A second to the left takes him out of the trigger and a second to the right brings him
        // back, which makes the place ready to open again.
        Walk(game, Key.A, seconds: 1);
        Walk(game, Key.D, seconds: 1);
        game.RunFor(1);
        Assert.True(ScreenStates.Shop.IsActive);
        Assert.True(player.IsLocal);
        Assert.True(counter.CanEnter);
    }

    [Fact]
    public void TheCloseButtonLeavesThePlayerStandingThereInPeace()
    {
        using var game = new TestGame();
        Arrange(game);
        Walk(game, Key.D, seconds: .6f);
        game.RunFor(1);
        Assert.True(ScreenStates.Shop.IsActive);

        game.Add(new GameObject("Close") { new Button(), new UiTriggerHideButton() })
            .Need<UiTriggerHideButton>()
            .Click();
        game.RunFor(3);

        Assert.True(ScreenStates.Gameplay.IsActive);
        // The interactor still knows that the player is in the trigger but no longer has the place
        // selected. This is what keeps the shop closed during the three seconds.
        Assert.Equal(
            PlayerUiTriggerInteractor.State.UnSelectedButInTrigger,
            PlayerUiTriggerInteractor.Instance!.CurrentState
        );
    }

    [Fact]
    public void AnyWayBackFromItsScreenLetsGoOfThePlayer()
    {
        using var game = new TestGame();
        Arrange(game);
        Walk(game, Key.D, seconds: .6f);
        game.RunFor(1);
        Assert.True(ScreenStates.Shop.IsActive);

        // This goes back through the screen history without touching the trigger or its close
        // button, and must end in the same state as the button does.
        UiAnimStateMachine.SetPreviousState();
        game.RunFor(3);

        Assert.True(ScreenStates.Gameplay.IsActive);
        Assert.Equal(
            PlayerUiTriggerInteractor.State.UnSelectedButInTrigger,
            PlayerUiTriggerInteractor.Instance!.CurrentState
        );
    }

    [Fact]
    public void APlaceCanWaitUntilTheFightIsOver()
    {
        using var game = new TestGame();
        var (player, counter) = Arrange(game);
        counter.RestsDuring = Unrest.Fight;
        // The flag is set directly, so this test needs no camp.
        player.IsInCombatZone = true;
        Walk(game, Key.D, seconds: .6f);
        game.RunFor(2);
        Assert.True(ScreenStates.Gameplay.IsActive);

        player.IsInCombatZone = false;
        // No new step is needed after the fight: the place opens by itself once the flag is
        // cleared.
        game.RunFor(1.2f);
        Assert.True(ScreenStates.Shop.IsActive);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void APlaceWaitsForEnemiesStillToComeButNotForAChestThatLiesInWait(int toCome, bool isOpen)
    {
        using var game = new TestGame();
        var (_, counter) = Arrange(game);
        counter.RestsDuring = Unrest.Fight;
        // The limit of one lets the strongbox take the only slot. With `toCome` at 1 a shredder is
        // left waiting behind it and the counter stays shut; with 0 nobody is left to come and it
        // opens, although the strongbox is still there.
        var staff = new EnemySpawner
        {
            SpawnSettings = [new SpawnSet(Strongboxes.OnFloor(1), 1), new SpawnSet(Shredders.OnFloor(1), toCome)],
            SpawnedLimit = 1,
        };
        AddCamp(game, staff);
        Walk(game, Key.D, seconds: .6f);
        game.RunFor(4);
        // One spawned enemy in both cases shows that the result depends on who is still to come,
        // not on who is there.
        Assert.Single(staff.SpawnedEnemies);
        Assert.Equal(isOpen, ScreenStates.Shop.IsActive);
    }

    [Theory]
    [InlineData(Unrest.Prize)]
    [InlineData(Unrest.Pursuit)]
    public void APlayerWhoHasWonWhereHeStandsIsLeftWithHisPrizeUntilHeTakesAStep(Unrest rest)
    {
        using var game = new TestGame();
        var (_, place) = Arrange(game);
        place.RestsDuring = rest;
        var camp = AddCamp(game);
        camp.Prizes.Add(new Chest());
        Walk(game, Key.D, seconds: .6f);
        // The camp must be completed before the place has had time to open, so this wait stays
        // well below the half second that is known to be too short.
        game.RunFor(.3f);
        camp.Complete();
        game.RunFor(4);
        Assert.True(ScreenStates.Gameplay.IsActive);

        // The prize is still waiting at this point, so it is the step that lets the place open.
        Walk(game, Key.D, seconds: .05f);
        game.RunFor(1.2f);
        Assert.True(ScreenStates.Shop.IsActive);
    }

    [Fact]
    public void ALiftLeavesAPlayerWhoCatchesHisBreathInAFightAndTakesOneWhoFlees()
    {
        using var game = new TestGame();
        var (player, lift) = Arrange(game);
        lift.RestsDuring = Unrest.Prize;
        player.IsInCombatZone = true;
        Walk(game, Key.D, seconds: .6f);
        // Outside a fight the place would have opened within a second. During one it takes longer:
        // it is still shut after 1.5 seconds and open after 2.2.
        game.RunFor(1.5f);
        Assert.True(ScreenStates.Gameplay.IsActive);

        game.RunFor(.7f);
        Assert.True(ScreenStates.Shop.IsActive);
    }

    [Fact]
    public void APlayerWhoComesToALiftRightAfterHisVictoryNeedNotStepAgain()
    {
        using var game = new TestGame();
        var (_, lift) = Arrange(game);
        lift.RestsDuring = Unrest.Prize;
        var camp = AddCamp(game);
        camp.Prizes.Add(new Chest());
        game.RunFor(.3f);
        camp.Complete();
        // The walk to the lift comes after the victory and already counts as the step that the
        // player would otherwise have to take.
        Walk(game, Key.D, seconds: .6f);
        game.RunFor(2.5f);
        Assert.True(ScreenStates.Shop.IsActive);
    }

    [Fact]
    public void WhoIsLedAwayByAFilmLeavesTheCounter()
    {
        using var game = new TestGame();
        var (player, _) = Arrange(game);
        Walk(game, Key.D, seconds: .6f);
        // The player is in the trigger, but has not stood there long enough to open the shop.
        Assert.NotNull(PlayerUiTriggerInteractor.Instance!.CurrentTrigger);

        // The tween moves him without any key being pressed, so the place has to notice that he is
        // gone by his position.
        player.TweenToPosition(new(-8, 0, 0), duration: .3f);
        game.RunFor(3);

        Assert.Null(PlayerUiTriggerInteractor.Instance.CurrentTrigger);
        Assert.True(ScreenStates.Gameplay.IsActive);
    }

    [Fact]
    public void WhoIsCarriedFromOneCounterToTheNextLeavesTheFirstScreen()
    {
        using var game = new TestGame();
        var (player, _) = Arrange(game);
        // The smithy reaches from 6.5 to 11.5 on the x axis and the counter from 3 to 7. The warp
        // to 9 therefore puts the player in the middle of the smithy and 4 units from the counter,
        // whose radius is 2.
        game.Add(
            new GameObject("Smithy", at: new(9, 0, 0))
            {
                new SphereCollider { Radius = 2.5f, IsTrigger = true },
                new UiTrigger { State = ScreenStates.Blacksmith },
            }
        );
        game.RunFor(.5f);
        Walk(game, Key.D, seconds: .6f);
        game.RunFor(1);
        Assert.True(ScreenStates.Shop.IsActive);

        player.Warp(new(9, 0, 0));
        game.RunFor(2);

        Assert.True(ScreenStates.Blacksmith.IsActive);
    }

    /// <summary>This happens when the shop is opened while a building is finished and its board goes.</summary>
    [Fact]
    public void APlaceThatGoesAwayClosesNoScreenButItsOwn()
    {
        using var game = new TestGame();
        var (_, counter) = Arrange(game);
        // Without a state the place can be selected but opens no screen, so the shop opened below
        // isn't its own.
        counter.State = null;
        Walk(game, Key.D, seconds: .6f);
        game.RunFor(1);
        Assert.Equal(PlayerUiTriggerInteractor.State.Selected, PlayerUiTriggerInteractor.Instance!.CurrentState);

        UiAnimStateMachine.ChangeAndRegisterState(ScreenStates.Shop);
        counter.GameObject.Active = false;
        game.RunFor(1);

        Assert.True(ScreenStates.Shop.IsActive);
        // The interactor has to forget the place that went away, yet leave the screen alone.
        Assert.Equal(PlayerUiTriggerInteractor.State.None, PlayerUiTriggerInteractor.Instance.CurrentState);
    }

    [Fact]
    public void APlaceCanShowAnotherPictureWhileThePlayerIsBusyThere()
    {
        using var game = new TestGame();
        var (_, counter) = Arrange(game);
        var views = game.Add(new CameraStateManager());
        counter.CameraState = CameraState.Shop;

        Walk(game, Key.D, seconds: .6f);
        Assert.Equal(CameraState.Player, views.State);
        game.RunFor(1);
        Assert.Equal(CameraState.Shop, views.State);

        // Walking on gives the picture back to the player's camera, just as it closes the screen.
        Walk(game, Key.A, seconds: .1f);
        Assert.Equal(CameraState.Player, views.State);
    }

    [Fact]
    public void OverlappingCavesCountAsOneUntilThePlayerHasLeftBoth()
    {
        using var game = new TestGame();
        Arrange(game);
        var told = 0;
        CaveTrigger.PlayerLocationChanged += () => told++;
        // The caves reach from 16 to 24 and from 20 to 28, so a player at 22 is in both.
        var first = AddCave(game, 20);
        AddCave(game, 24);

        PlayerFacade.Instance!.Warp(new(22, 0, 0));
        game.RunFor(.2f);
        Assert.True(CaveTrigger.IsPlayerInCave);
        // The event is raised for each cave he enters, although he counts as being in a cave from
        // the first one on.
        Assert.Equal(2, told);

        // Switching a trigger off has to count as leaving it, or the player would seem to be in a
        // cave for good.
        first.Enabled = false;
        game.RunFor(.2f);
        Assert.True(CaveTrigger.IsPlayerInCave);

        PlayerFacade.Instance.Warp(new(0, 0, 0));
        game.RunFor(.2f);
        Assert.False(CaveTrigger.IsPlayerInCave);
        // Two entries and two departures make four, and one of the departures came from the
        // trigger that was switched off.
        Assert.Equal(4, told);
    }

    [Fact]
    public void SomeOfTheScreenStaysAwayWhileThePlayerIsInABonusCave()
    {
        using var game = new TestGame();
        Arrange(game);
        game.Add(
            new GameObject("Bonus cave", at: new(22, 0, 0))
            {
                new BoxCollider { Size = new(8, 8, 8), IsTrigger = true },
                new BonusCaveTrigger(),
            }
        );
        var panel = new UiAnimScalable();
        game.Add(
            new GameObject("Panel")
            {
                panel,
                new AdvancedUiAnimStateToggler { ShowStates = [ScreenStates.Gameplay], CanShowInTown = true },
            }
        );
        game.RunFor(.2f);
        Assert.True(panel.IsShown);

        PlayerFacade.Instance!.Warp(new(22, 0, 0));
        game.RunFor(.2f);
        // Nothing here changes the screen, so it is the bonus cave that hides the panel.
        Assert.False(panel.IsShown);

        PlayerFacade.Instance.Warp(new(0, 0, 0));
        game.RunFor(.2f);
        Assert.True(panel.IsShown);
    }

    /// <summary>Adds a camp around the counter. The camp's middle lies beside it.</summary>
    private static CombatZone AddCamp(TestGame game, params EnemySpawner[] staff)
    {
        game.Add(new GameObject("Saves") { new GlobalSaveContainerContext { DataKey = "zones" } });
        // The box reaches from -12 to 22 on the x axis and from -3 to 31 on the z axis, which
        // takes in both the player's start and the counter.
        var camp = new GameObject("Camp", at: new(5, 0, 14))
        {
            new BoxCollider { Size = new(34, 4, 34), IsTrigger = true },
            new CombatZoneSave(),
            new CombatZone().As(out var zone),
        };
        // The spawners are attached before the camp enters the game, so the zone and its staff
        // start together.
        foreach (var one in staff)
            camp.Add(one);
        game.Add(camp);
        return zone;
    }

    /// <summary>
    /// The box is 8 wide, so the cave reaches 4 units to either side of `x`.
    /// </summary>
    private static CaveTrigger AddCave(TestGame game, float x) =>
        game.Add(
                new GameObject("Cave", at: new(x, 0, 0))
                {
                    new BoxCollider { Size = new(8, 8, 8), IsTrigger = true },
                    new CaveTrigger { Set = new GraphicsSet() },
                }
            )
            .Need<CaveTrigger>();

    private static (PlayerFacade Player, UiTrigger Counter) Arrange(TestGame game)
    {
        // The box is 2 high and its middle lies at -1, which puts the surface on which the player
        // walks at height 0.
        game.Add(new GameObject("Ground", at: new(0, -1, 0), layer: 23) { new BoxCollider { Size = new(90, 2, 90) } });
        var player = game.Add(Players.Player()).Need<PlayerFacade>();
        var counter = game.Add(
                new GameObject("Counter", at: new(5, 0, 0))
                {
                    new SphereCollider { Radius = 2, IsTrigger = true },
                    new UiTrigger { State = ScreenStates.Shop },
                }
            )
            .Need<UiTrigger>();
        // The screen is set explicitly, because the tests compare against gameplay. The half
        // second after it lets everything settle before a test starts to count time.
        UiAnimStateMachine.ResetToState(ScreenStates.Gameplay);
        game.RunFor(.5f);
        return (player, counter);
    }

    private static void Walk(TestGame game, Key key, float seconds)
    {
        InputState.Current.Press(key);
        game.RunFor(seconds);
        InputState.Current.Release(key);
        // One more step lets the game see the released key, so that the time a test waits
        // afterwards is time spent standing still.
        game.Step();
    }

    /// <summary>
    /// A prize that nobody ever collects, so a completed camp keeps it waiting for the whole test.
    /// </summary>
    private sealed class Chest : IZonePrize
    {
        public bool IsWaiting => true;
    }
}
