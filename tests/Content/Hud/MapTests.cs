/*
 * Plays the first day in a TestGame and checks the cave map. Opened at the town's door it is a way
 * to travel, by button or by a tap on a waypoint's ground; opened by key it only shows where the
 * player is. Each test gets its running game and its map from Begin, then feeds the shared
 * InputState and lets frames pass with Step, RunFor or WaitFor, since input has no effect until a
 * frame has run. AssertLeft is the common check that closing the map has given everything back.
 */
using Torvik.Caves;
using Torvik.Combat;
using Torvik.Content.Floors.Tests;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Items;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Minimap;
using Torvik.Places;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Hud.Tests;

public sealed class MapTests
{
    /// <summary>
    /// Looked up again at each use, so a test gets the player of the game it has just started. It
    /// holds nobody to work with until Begin has run.
    /// </summary>
    private static PlayerFacade Player => PlayerFacade.Instance!;

    [Fact]
    public void OnceAWaypointShinesTheDoorOffersToTravelThere()
    {
        using var game = new TestGame();
        var map = Begin(game);
        var waypoint = game.Game.Scenes.Find<WayPointUnlock>()!;
        // Unlocked directly, without a walk through the cave. The teleport that follows is needed
        // because the door that offers the journey stands in town.
        waypoint.Unlock();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => Player.IsInTown);
        game.RunFor(1);

        // The door's trigger is called by hand here. That walking into the door opens the map as
        // well is covered by ADoorAnswersAgainToAPlayerWhoHasChosenNoPlace.
        game.Game.Scenes.Find<CaveLoadTrigger>()!.Enter();
        game.WaitFor(() => MinimapUi.InMinimapView);
        // The map must come up before any journey: the player is still outside, but held in place
        // while he chooses.
        Assert.False(CaveTrigger.IsPlayerInCave);
        Assert.True(Player.Control.IsLocked);
        var shown = map.WayPointButtons.Where(button => button.GameObject.IsActive).ToArray();
        // Two are the entrance and the waypoint just unlocked. Without an unlocked waypoint only
        // the entrance would show.
        Assert.Equal(2, shown.Length);
        Assert.All(shown, button => Assert.True(button.Button.IsInteractable));

        // The first press chooses, the second one travels: onwards, not back to the entrance.
        game.RunFor(1);
        Press(game, Key.Enter);
        game.RunFor(1);
        Press(game, Key.Enter);
        game.WaitFor(() => CaveTrigger.IsPlayerInCave);
        game.RunFor(1);
        // Arriving in the cave isn't enough, as the entrance lies there too. Only a place within 4
        // units of the waypoint proves that the right button was chosen.
        Assert.InRange(Vectors.FlatDistance(Player.Transform.Position, waypoint.Transform.Position), 0, 4);
        AssertLeft();
    }

    [Fact]
    public void ATapOnTheGroundOfAWaypointTravelsThereToo()
    {
        using var game = new TestGame();
        Begin(game);
        var waypoint = game.Game.Scenes.Find<WayPointUnlock>()!;
        var ground = waypoint.GetInChildren<WaypointHighlighter>()!;
        waypoint.Unlock();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => Player.IsInTown);
        game.RunFor(1);
        // The ground must shine only while the map offers a journey, so it is checked dark before
        // the door is entered and lit afterwards.
        Assert.False(ground.SpecialHighlightGround.Active);
        game.Game.Scenes.Find<CaveLoadTrigger>()!.Enter();
        game.WaitFor(() => MinimapUi.InMinimapView);
        game.RunFor(1);
        Assert.True(ground.SpecialHighlightGround.Active);

        // Beside the button.
        Tap(game, ground.Transform.Position + new Vector3(11, 0, 0));

        game.WaitFor(() => CaveTrigger.IsPlayerInCave);
        game.RunFor(1);
        Assert.InRange(Vectors.FlatDistance(Player.Transform.Position, waypoint.Transform.Position), 0, 4);
        AssertLeft();
    }

    [Fact]
    public void ADoorAnswersAgainToAPlayerWhoHasChosenNoPlace()
    {
        using var game = new TestGame();
        Begin(game);
        game.Game.Scenes.Find<WayPointUnlock>()!.Unlock();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => Player.IsInTown);
        game.RunFor(1);

        // Three units in front of the door along Z, so that holding W walks him into it.
        Player.Warp(game.Game.Scenes.Find<CaveDoor>()!.Transform.Position + new Vector3(0, 0, -3));
        // The player is put in place only once. The second visit therefore starts where the first
        // one left him, which is the case where a door could stay silent.
        for (var visit = 0; visit < 2; visit++)
        {
            // Held until the map is there and released before it closes, or he would go on walking
            // when he is free again.
            InputState.Current.Press(Key.W);
            game.WaitFor(() => MinimapUi.InMinimapView);
            InputState.Current.Release(Key.W);
            PressMapKey(game);
            game.RunFor(1);
            AssertLeft();
        }
    }

    [Fact]
    public void TheMapHasRoomForEveryWaypointAndMarkOfEveryFloor()
    {
        using var game = new TestGame();
        var map = Begin(game);

        Assert.All(
            FloorMap.Layouts,
            layout =>
            {
                // Built beside the running scene just to be counted. Inactive objects count too,
                // because a waypoint or mark that is hidden now may need its place on the map
                // later.
                var cave = FloorMap.Build(layout);
                var waypoints = cave.GetAllInChildren<WayPointTransform>(inactive: true);
                var marks = cave.GetAllInChildren<MinimapDiscoverIconMarker>(inactive: true);
                // The map has a fixed number of buttons and icons, so a floor with one more than
                // that fails here. The lower bounds keep a layout in which nothing was found from
                // passing.
                Assert.InRange(waypoints.Count, 2, map.WayPointButtons.Length);
                Assert.InRange(marks.Count, 1, map.IconItems.Length);
            }
        );
    }

    [Fact]
    public void OnTheWayTheMapOnlyShowsWhereOneIs()
    {
        using var game = new TestGame();
        var map = Begin(game);

        PressMapKey(game);
        game.WaitFor(() => MinimapUi.InMinimapView);
        // Nothing is unlocked yet, so the entrance is alone. It can't be pressed, because a map
        // opened by key offers no journey.
        var entrance = Assert.Single(map.WayPointButtons, button => button.GameObject.IsActive);
        Assert.False(entrance.Button.IsInteractable);

        PressMapKey(game);
        game.RunFor(1);
        AssertLeft();

        // A player who is hit looks up from the map.
        PressMapKey(game);
        game.WaitFor(() => MinimapUi.InMinimapView);
        Player.Hittable.OnHit(new HitInfo { Amount = 1 });
        // A single frame and no wait: the map has to be gone at once when the player is hit.
        game.Step();
        AssertLeft();
    }

    [Theory]
    [InlineData(Key.M)]
    [InlineData(Key.I)]
    public void NewCardsDontLieWhereTheWorldIsSeenWhileTimeStandsStill(Key screen)
    {
        using var game = new TestGame();
        Begin(game);
        var cards = InventoryCollectedView.Instance!;
        InventoryCollectedView.Collect(HelmetItems.PuddingBowl, 1);
        game.RunFor(1);
        // Both values are compared as one pair, so a failure shows them together.
        Assert.Equal((true, 1), (cards.IsDealing, Alpha()));

        Press(game, screen);
        game.RunFor(5);
        // The cards are only made invisible. They are still being dealt after five seconds, so
        // none is lost behind the screen.
        Assert.Equal((true, 0), (cards.IsDealing, Alpha()));

        Press(game, screen);
        game.RunFor(1);
        Assert.Equal((true, 1), (cards.IsDealing, Alpha()));

        float Alpha() => cards.GetInParents<CanvasGroup>()!.Alpha;
    }

    [Theory]
    [InlineData("true", true)]
    [InlineData("false", false)]
    public void TheMapCanBeDraggedAndPulledNearerIfThatIsWanted(string remote, bool moves)
    {
        using var game = new TestGame();
        // Set before Begin, so that the setting is already there when the game's first day starts.
        RemoteConfig.Config = new EditorRemoteConfig { ["use_minimap_pinch"] = remote };
        Begin(game);
        PressMapKey(game);
        game.WaitFor(() => MinimapUi.InMinimapView);
        game.RunFor(1);
        var start = Camera.Main!.Transform.Position;
        var middle = Display.Current.Pixels / 2;

        // The touch gets a frame of its own before it moves, so that the movement has a starting
        // point.
        InputState.Current.BeginTouch(1, middle);
        game.Step();
        InputState.Current.MoveTouch(1, middle + new Vector2(80, 0));
        game.Step();
        game.Step();
        var dragged = Camera.Main.Transform.Position;
        // A finger that goes right pulls the world along, so the camera goes left, to a smaller X.
        // With the setting off it must not get that far.
        Assert.Equal(moves, dragged.X < start.X - 1);

        // The first finger rests 80 pixels right of the middle. The second goes from 80 to 240
        // left of it, so the gap grows from 160 to 320. Twice the gap would halve the camera's
        // height, and .6 leaves some room above that.
        InputState.Current.BeginTouch(2, middle - new Vector2(80, 0));
        game.Step();
        InputState.Current.MoveTouch(2, middle - new Vector2(240, 0));
        game.Step();
        game.Step();
        Assert.Equal(moves, Camera.Main.Transform.Position.Y < dragged.Y * .6f);
        InputState.Current.EndTouch(1);
        InputState.Current.EndTouch(2);
        game.Step();

        PressMapKey(game);
        game.RunFor(1);
        AssertLeft();
        // Opened once more to see that dragging and zooming aren't kept: the camera must stand
        // exactly where it stood the first time.
        PressMapKey(game);
        game.RunFor(1);
        Assert.Equal(start, Camera.Main.Transform.Position);
    }

    [Fact]
    public void AReleasedGameCanShowTheMapWithoutItsRocks()
    {
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["SHOW_CAVE_MAP_BACKGROUND_MODELS"] = "false" };
        Begin(game);
        PressMapKey(game);
        game.WaitFor(() => MinimapUi.InMinimapView);
        Assert.False(Camera.Main!.Sees(WorldLayers.Rocks));

        PressMapKey(game);
        game.RunFor(1);
        // The map and the game share the main camera, so closing the map has to bring the rocks
        // back into view.
        Assert.True(Camera.Main.Sees(WorldLayers.Rocks));
    }

    [Fact]
    public void AFrenchKeyboardsOwnMOpensAndClosesTheMap()
    {
        using var game = new TestGame();
        Begin(game);

        // Keys are named by their place on an American keyboard. On a French one the letter M lies
        // where the semicolon is there.
        Press(game, Key.Semicolon);
        game.WaitFor(() => MinimapUi.InMinimapView);
        Press(game, Key.Semicolon);
        game.WaitFor(() => !MinimapUi.InMinimapView);
    }

    private static void PressMapKey(TestGame game) => Press(game, Key.M);

    /// <summary>
    /// Down and up each get a frame, so two calls in a row count as two presses.
    /// </summary>
    private static void Press(TestGame game, Key key)
    {
        InputState.Current.Press(key);
        game.Step();
        InputState.Current.Release(key);
        game.Step();
    }

    /// <summary>
    /// The place is turned into a point on the screen by the camera as it stands now. The camera
    /// must have come to rest on the map before this is called.
    /// </summary>
    private static void Tap(TestGame game, Vector3 place)
    {
        var camera = Camera.Main!;
        var seen = camera.ToScreen(place);
        InputState.Current.MoveMouse(new(seen.X, seen.Y));
        InputState.Current.Press(MouseButton.Left);
        game.Step();
        InputState.Current.Release(MouseButton.Left);
        game.Step();
    }

    /// <summary>A new player begins in the first cave.</summary>
    private static MinimapUi Begin(TestGame game)
    {
        game.BeginFirstDay();
        return game.Game.Scenes.Find<MinimapUi>()!;
    }

    /// <summary>
    /// A closed view alone would not do: a state change that is still locked, or a player who is
    /// still held, would leave the game stuck.
    /// </summary>
    private static void AssertLeft()
    {
        Assert.False(MinimapUi.InMinimapView);
        Assert.False(UiAnimStateMachine.LockStateChange);
        Assert.Equal(ScreenStates.Gameplay, UiAnimStateMachine.CurrentState);
        Assert.False(Player.Control.IsLocked);
    }
}
