/*
 * Tests the cave hub: the halls with their doors, the lever that switches between them, the
 * revelation of a new hall and the doubled rent. Begin prepares the saved state, loads the main
 * scene and returns with the player standing in town. The tests then warp him to the terrace,
 * since revelations wait until he is there to see them. Time passes only through the game's waits
 * and runs, so a check that nothing happens first runs the game for a while. Hall indices start at
 * 0 for the ground hall, and the middle hall is 1.
 */
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Town;
using Torvik.HardMode;
using Torvik.Hero;
using Torvik.StandingStill;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Halls.Tests;

public sealed class HallTests
{
    /// <summary>
    /// A spot on the floor of the hall, before the doors. Tests shift it with "with", in X along
    /// the row of doors or in Z towards them.
    /// </summary>
    private static readonly Vector3 Terrace = new(0, TownPlan.HallHeight, 42);

    private static CaveHubSwitch Switch => TownAndHub.Instance!.CaveHubSwitch!;

    [Fact]
    public void TheRuneOfTheFifthFloorRevealsTheMiddleHallOnce()
    {
        using var game = Begin();
        Assert.Equal("Ground hall", Switch.CurrentHubModel?.Name);
        Assert.False(Switch.Lever!.IsActive);

        // The cave alone is not enough. The player visits the terrace before the party was held,
        // and no cutscene may start.
        CaveList.Records.Unlock();
        PlayerFacade.Instance!.Warp(Terrace);
        game.RunFor(1);
        Assert.True(ScreenStates.Gameplay.IsActive);

        // Being at home lets the party take place. After that the same warp to the terrace starts
        // the cutscene within 2 seconds.
        PlayerFacade.Instance.Warp(TownLife.Home);
        game.WaitFor(() => TownParties.PartyWasHeld.IsMet, limit: 10);
        PlayerFacade.Instance.Warp(Terrace);
        game.WaitFor(() => ScreenStates.Cutscene.IsActive, limit: 2);
        Assert.True(PlayerFacade.Instance.Control.IsLocked);

        game.WaitFor(() => ScreenStates.Gameplay.IsActive, limit: 15);
        Assert.False(PlayerFacade.Instance.Control.IsLocked);
        // The cutscene must leave no screen state behind, or going back would lead the player into
        // it again.
        Assert.Equal(0, UiAnimStateMachine.HistoryCount);
        Assert.Equal("Middle hall", Switch.CurrentHubModel?.Name);
        Assert.True(Switch.Lever.IsActive);
        Assert.All(
            Game.Current.Scenes.Find<GrowingStairs>()!.Transform.Children,
            step => Assert.True(step.GameObject.Active)
        );

        // Another floor opens while the player still stands on the terrace. Gameplay must go on,
        // since the middle hall has been revealed already.
        CaveList.BoilerFloor.Unlock();
        game.RunFor(2);
        Assert.True(ScreenStates.Gameplay.IsActive);
    }

    [Fact]
    public void ARevelationThatIsDueAtTheStartWaitsForThePlayerAndForTheCelebration()
    {
        // Runs before the scene loads, so the revelation is due from the first frame. The party is
        // marked as not held, which leaves the celebration still to come.
        using var game = Begin(static () =>
        {
            CaveList.RootCellar.IsUnlocked = CaveList.RootCellar.PlayedTimeline = CaveList.Records.IsUnlocked = true;
            TownParties.PartyWasHeld.SetMetStatus(false);
        });
        var hub = Switch;
        Assert.Equal("Ground hall", hub.CurrentHubModel?.Name);

        game.WaitFor(() => TownParties.PartyWasHeld.IsMet, limit: 10);
        // The celebration is over but the player is still away, so a second later the old hall
        // must remain.
        game.RunFor(1);
        Assert.Equal("Ground hall", hub.CurrentHubModel?.Name);

        PlayerFacade.Instance!.Warp(Terrace);
        game.WaitFor(() => hub.CurrentHubModel?.Name == "Middle hall", limit: 15);
    }

    [Fact]
    public void TheLeverGoesRoundTheOpenHallsAndTheChoiceIsSaved()
    {
        using var game = Begin(static () =>
        {
            CaveList.Records.IsUnlocked = true;
            HallOfDoors.MiddleHallRevealed.SetMetStatus(true);
        });
        // Collects the hall index of each switch in order, so a switch too many or in the wrong
        // direction shows up at the end.
        var seen = new List<int>();
        Switch.OnCaveSwitch += seen.Add;
        var stairs = Game.Current.Scenes.FindAll<GrowingStairs>();
        // Relies on the order of the search: the stairs to the middle hall come first, those to
        // the top hall second.
        var (middle, top) = (stairs[0], stairs[1]);
        Assert.Equal(0, middle.Grown);

        for (var pull = 0; pull < 3; pull++)
        {
            Switch.Toggle();
            // The hall expected after each pull, which is also how far the middle stairs have
            // grown: pull 0 gives 1, pull 1 gives 0, pull 2 gives 1. The top hall is not open, so
            // two halls alternate and its stairs stay at 0.
            var share = 1 - pull % 2;
            game.WaitFor(() => middle.Grown == share, limit: 6);
        }
        Assert.Equal(0, top.Grown);
        // A pull while switching is disabled must not leave the lever's trigger turned off.
        Switch.DisableSwitching();
        Switch.Toggle();
        game.RunFor(1.5f);
        Assert.True(Switch.UiTrigger!.Enabled);
        // Goes through although switching is disabled, and brings the ground hall back from the
        // middle one.
        Switch.SwitchNoMatterWhat(0);
        game.WaitFor(() => Switch.IsHubLoaded);

        // Takes the three pulls and leaves out what the forced switch may add.
        Assert.Equal([1, 0, 1], seen.Take(3));
        // The default 7 is no hall the test uses, so a choice that was never saved would read as 7
        // and not pass as 0.
        Assert.Equal(0, DataSaveManager.Instance.GetProperty("current_hub_index", 7).Value);
    }

    [Fact]
    public void AShutDoorHoldsAPlayerWhoLeansOnIt()
    {
        using var game = Begin();
        var way = default(Vector2);
        // The handler reads the variable itself, so each door in the loop below steers the player
        // by giving it a new value.
        game.Game.FrameStarted += () => InputState.Current.MoveStick(Stick.Left, way);
        foreach (var door in Switch.CurrentHubModel!.Doors.Where(door => !door.IsOpen))
        {
            var front = door.Transform.Forward;
            // Against the door's forward direction, which points out to the player. A door facing
            // (0, 0, -1) gives the stick (0, 1), straight at it.
            way = new(-front.X, -front.Z);
            PlayerFacade.Instance!.Warp(door.Transform.Position + front * 3);
            game.RunFor(2);
            Assert.False(CaveLoader.IsLoading, door.Name);

            // The player may have got past the door in some way.
            PlayerFacade.Instance.Warp(door.GetInChildren<CaveLoadTrigger>()!.Transform.Position);
            game.RunFor(.1f);
            Assert.False(CaveLoader.IsLoading, door.Name);
        }

        Assert.Null(CaveLoader.LoadedCave);
    }

    /// <summary>A player with a waypoint may close the map again and walk on.</summary>
    [Fact]
    public void NobodyGetsBehindTheDoors()
    {
        const float Behind = 1;

        using var game = Begin();
        game.Game.FrameStarted += () => InputState.Current.MoveStick(Stick.Left, new(0, 1));
        var doors = Switch.CurrentHubModel!.Doors;
        // With the triggers off, a player who slips past a door loads no cave and can walk on as
        // far as the walls let him, which is what is measured here.
        foreach (var trigger in game.Game.Scenes.FindAll<CaveLoadTrigger>())
            trigger.GameObject.Active = false;
        var last = doors.Max(door => door.Transform.Position.Z);
        // Thirteen starting points, 3 units apart from -18 to 18, so that the gaps between the
        // doors are tried as well as the doors.
        for (var x = -18; x <= 18; x += 3)
        {
            PlayerFacade.Instance!.Warp(Terrace with { X = x });
            game.RunFor(3);
            Assert.True(
                PlayerFacade.Instance.Transform.Position.Z < last + Behind,
                $"{x}: {PlayerFacade.Instance.Transform.Position}"
            );
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1024, 768)]
    public void APlayerWhoWalksToTheEndsOfTheTerraceStaysInThePicture(int width, int height)
    {
        using var game = Begin();
        // Tries a wide picture (16:9) and a narrower one (4:3), which shows less to the sides and
        // so is the harder case.
        Display.Current.Pixels = new(width, height);
        PlayerFacade.Instance!.Warp(Terrace);
        // The player is not put back between the sides: the second walk starts at the left end and
        // crosses the whole terrace.
        foreach (var side in (int[])[-1, 1])
        {
            game.Game.FrameStarted += Walk;
            game.RunFor(8);
            // The handler is taken off again, or the old direction would still be pushed while the
            // next side is walked.
            game.Game.FrameStarted -= Walk;

            // Viewport X runs from 0 at the left edge to 1 at the right, so this leaves a margin
            // of 3 percent.
            Assert.InRange(Camera.Main!.ToViewport(PlayerFacade.Instance.Transform.Position).X, .03f, .97f);

            void Walk() => InputState.Current.MoveStick(Stick.Left, new(side, 0));
        }
    }

    [Fact]
    public void APlayerWhomAnOpeningDoorStopsAtTheLeverKeepsItsHallUntilHeHaltsThere()
    {
        using var game = Begin(static () =>
        {
            CaveList.Records.IsUnlocked = CaveList.PostGallery.IsUnlocked = true;
            HallOfDoors.MiddleHallRevealed.SetMetStatus(true);
        });
        var (player, input) = (PlayerFacade.Instance!, InputState.Current);
        player.Warp(Terrace with { Z = 39 });
        input.Press(Key.W);
        // The film of an opening door takes hold of the player while he walks, and by the next
        // check he is standing inside the lever's trigger.
        game.WaitFor(() => player.Films.IsLocked, limit: 3);
        input.Release(Key.W);
        Assert.Same(Switch.UiTrigger, PlayerUiTriggerInteractor.Instance!.CurrentTrigger);

        // Being stopped there by the film does not count as halting at the lever, even after six
        // seconds.
        game.RunFor(6);
        Assert.Equal(0, Switch.CurrentHubIndex);

        // A short step and a halt of his own do count, and the hall changes without any other key.
        input.Press(Key.W);
        game.RunFor(.1f);
        input.Release(Key.W);
        game.WaitFor(() => Switch.CurrentHubIndex == 1, limit: 3);
    }

    [Fact]
    public void TheRentDoublesBeforeThePlayersEyesAndThenByTheLever()
    {
        using var game = Begin(static () =>
        {
            CaveList.Records.IsUnlocked = CaveList.PostGallery.IsUnlocked = true;
            HallOfDoors.MiddleHallRevealed.SetMetStatus(true);
        });
        var rent = game.Game.Scenes.Find<HardmodeToggler>()!;
        Assert.False(rent.Machine.Active);

        DoubleRent.LeaseSigned.SetMetStatus(true);
        // The player is still in town and the doubled rent has not been shown to him yet, so this
        // pull must change nothing.
        Switch.Toggle();
        game.RunFor(2);
        Assert.Equal(0, Switch.CurrentHubIndex);

        PlayerFacade.Instance!.Warp(Terrace);
        game.WaitFor(() => HardModeController.Level == 1, limit: 5);
        game.WaitFor(() => !PlayerFacade.Instance.Control.IsLocked, limit: 8);
        Assert.True(rent.Machine.Active);
        // Progress in hard mode is kept apart: the first cave is open there, while Records, opened
        // in the normal game, counts as locked until the level goes back.
        Assert.True(CaveList.RootCellar.IsUnlockedInHard);
        Assert.False(CaveList.Records.IsUnlocked);
        Assert.Contains(
            game.Game.Scenes.FindAll<ConditionActivator>(),
            static notice => notice.Condition == DoubleRent.RentIsDouble
        );
        // The same happens when a player goes to the tavern and comes back.
        TownAndHub.Instance!.FadeOut();
        // Hides and shows town and hub again. The doors' eyes have to play afterwards, not merely
        // after the first loading.
        TownAndHub.Instance.FadeIn();
        Assert.All(Switch.CurrentHubModel!.Doors, static door => Assert.True(door.Eyes!.IsPlaying));
        // Single also fails if the door of this cave has no sign or more than one.
        var sign = Switch
            .CurrentHubModel!.GetAllInChildren<ShutDoorText>()
            .Single(text => text.Cave == CaveList.PostGallery);
        Assert.NotEmpty(sign.Need<Label>().Text);

        // From level 1 this leads back to 0 rather than up to 2. The sign is emptied, the saved
        // level follows and the normal progress counts again.
        rent.LevelUp();
        Assert.Empty(sign.Need<Label>().Text);
        Assert.Equal((0, 0), (HardModeController.Level, HardModeController.Instance!.SavedLevel));
        Assert.True(CaveList.Records.IsUnlocked);
        Switch.Toggle();
        game.WaitFor(() => Switch.CurrentHubModel?.Name == "Middle hall", limit: 3);
    }

    /// <summary>Begins with a player who has earned something, and so begins in town.</summary>
    private static TestGame Begin(Action? save = null)
    {
        var game = new TestGame();
        // A coin and the caller's changes come before the scene loads, because the scene decides
        // from the saved state where the player begins. The caller owns the returned game and has
        // to dispose it.
        Currencies.Coins.Add(1);
        save?.Invoke();
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(() => PlayerFacade.Instance.Exists());
        game.RunFor(1);
        return game;
    }
}
