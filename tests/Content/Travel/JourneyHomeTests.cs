/*
 * Plays the ways from a cave to the town, by leap, faint or portal, and back through the ring that
 * WayBack lights. Begin puts a new player in the first cave; a test then starts the leap or kills
 * him, and waits on flags such as IsInTown, IsTeleporting and Control.IsLocked. Many tests let a
 * film, the map, a freeze or a faint overlap the journey, and check that no lock, screen or camera
 * is left over from the cave. The player and the journey are reached through singletons, so a game
 * must have begun before they are used.
 */
using Torvik.Analytics;
using Torvik.Cameras;
using Torvik.Caves;
using Torvik.Content.Enemies;
using Torvik.Content.Floors;
using Torvik.Content.Guidance;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Items;
using Torvik.Content.Mining;
using Torvik.Content.Town;
using Torvik.Enemies.Specials;
using Torvik.Enemies.Zones;
using Torvik.Enemies.Zones.Rewards;
using Torvik.Guidance;
using Torvik.Hero;
using Torvik.Hero.Reactions;
using Torvik.Hud;
using Torvik.Minimap;
using Torvik.Mining;
using Torvik.Places;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Travel.Tests;

public sealed class JourneyHomeTests
{
    private static PlayerFacade Player => PlayerFacade.Instance!;

    [Fact]
    public void ThePlayerLeapsOutOfTheCaveAndDropsIntoTheTown()
    {
        using var game = new TestGame();
        Begin(game);
        var journey = TeleportController.Instance!;

        TeleportTrigger.Instance!.StartTeleport();
        // The second call comes while the first leap is under way. It must not leave a lock
        // behind, which the check after landing would show.
        TeleportTrigger.Instance!.StartTeleport();
        Assert.True(Player.Control.IsLocked);
        var highest = 0f;
        game.WaitFor(() =>
        {
            // Height counts only once he is in town, so the rise out of the cave cannot pass for
            // the drop into the town.
            if (Player.IsInTown)
                highest = Math.Max(highest, Player.Transform.Position.Y);
            return !journey.IsTeleporting;
        });

        Assert.InRange(highest, 1, TeleportTrigger.Instance!.TeleportHeight + .1f);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, journey.Transform.Position), 0, .1f);
        Assert.False(CaveTrigger.IsPlayerInCave);
        Assert.False(Player.Control.IsLocked);
        InputState.Current.Press(Key.S);
        game.RunFor(.5f);
        // Having moved between 1 and 5 from the landing place shows that the key really steers him
        // again.
        Assert.InRange(Vector3.Distance(Player.Transform.Position, journey.Transform.Position), 1, 5);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheTownStandsStillForAPlayerWhoComesFromTheCornerOfAFight(bool faints)
    {
        using var game = new TestGame();
        Begin(game);
        // The fight near the rune must not end him before the test does. Kill acts on his health
        // directly, and the fainting case relies on it working all the same.
        Player.Hittable.SetInvincibility(true);
        Player.Warp(game.Game.Scenes.Find<CaveRune>()!.Transform.Position);
        game.RunFor(.2f);
        var place = Player.Transform.Position;
        // Takes the corner nearest to the rune, leaving height out of the distance.
        var corner = game
            .Game.Scenes.FindAll<CornerCameraTurnTrigger>()
            .MinBy(corner => Vectors.FlatDistance(corner.Transform.Position, place))!;
        // He keeps his own height, since the trigger's centre need not lie at floor level.
        Player.Warp(corner.Transform.Position with { Y = place.Y });
        // The camera must first have turned, or the check in town would pass without proving
        // anything.
        game.WaitFor(static () => Turn() > .1f, limit: 3);

        if (faints)
            Player.Health.Kill();
        else
            TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(static () => Player.IsInTown, limit: 8);
        game.RunFor(.05f);
        Assert.Equal(0, Turn(), .01f);

        // The sideways part of the camera's direction: 0 when it looks straight along the z axis,
        // and the same for a turn to the left or to the right.
        static float Turn() => MathF.Abs(Camera.Main!.Transform.Forward.X);
    }

    /// <summary>Each touch of a puddle used to make him faint again.</summary>
    [Fact]
    public void APlayerWhoFaintsAsHeLeapsIsHitNoMore()
    {
        using var game = new TestGame();
        Begin(game);
        Player.Warp(game.Game.Scenes.Find<CaveRune>()!.Transform.Position);
        game.RunFor(.5f);
        var faints = 0;
        // Counts deaths from before the puddle appears until 2.5 seconds after the leap begins, so
        // a second faint on the way would make it 2.
        Player.Health.Died += _ => faints++;
        Pools.Get<AreaEffects>(Inkwells.Puddles, at: Player.Transform.Position).Begin(new() { Amount = 9999 });
        game.RunFor(.3f);
        TeleportTrigger.Instance!.StartTeleport();
        game.RunFor(2.5f);
        Assert.Equal(1, faints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterThePrizeAnArrowShowsTheWayHomeUntilOneIsThere(bool faints)
    {
        using var game = new TestGame();
        Begin(game);
        var hint = BackToTownArrowHintInBonusCave.Instance!;
        hint.StartHintShowCounting();
        // The two checks lie .2 seconds before and .2 seconds after the hint is due, as -.2 + .4 =
        // +.2.
        game.RunFor(hint.TimeToStartHint - .2f);
        Assert.False(hint.Arrow.Active);
        game.RunFor(.4f);
        Assert.True(hint.Arrow.Active);
        // Hidden again, so that the arrow seen after the chest must come from the prize and not
        // from this countdown.
        hint.Hide();

        var rune = game.Game.Scenes.Find<CaveRune>()!;
        Player.Warp(rune.Transform.Position);
        game.RunFor(.2f);
        Assert.False(rune.Stone.GameObject.Active);
        Assert.False(rune.Cave.IsUnlocked);

        Win(CombatZone.At(rune.Transform.Position)!);
        game.WaitFor(() => rune.Cave.IsUnlocked, limit: 5);
        TakeChest(game);
        Assert.True(hint.Arrow.Active);

        if (faints)
            Player.Health.Kill();
        else
            TeleportTrigger.Instance!.StartTeleport();
        // Checked in the same moment: a leap puts the arrow out at once, while after a faint it
        // stays until he is in town.
        Assert.Equal(faints, hint.Arrow.Active);
        game.WaitFor(static () => Player.IsInTown, limit: 8);
        Assert.False(hint.Arrow.Active);
    }

    [Fact]
    public void APlayerWhoHasTheRuneIsLedToTheChestBeforeAllElse()
    {
        using var game = new TestGame();
        var rune = BeginWithWonRune(game);
        // Six units away is near enough for the stone to appear, but the cave must not unlock
        // until he comes to the rune itself.
        Player.Warp(rune.Transform.Position + new Vector3(0, 0, -6));
        game.WaitFor(() => rune.Stone.GameObject.Active, limit: 5);
        game.RunFor(rune.Moment.Duration);
        // Far from the rune he must not be led to a chest yet, however long the prize has been
        // lying there.
        Player.Warp(rune.Transform.Position + new Vector3(0, 0, -60));
        game.RunFor(3);
        Assert.False(IsChestThere());
        Player.Warp(rune.Transform.Position);
        game.WaitFor(() => rune.Cave.IsUnlocked, limit: 1);

        // The chest comes only after the player has put the rune away. Otherwise it would fall through the picture.
        game.WaitFor(() => IsChestThere() || !rune.Stone.GameObject.Active, limit: 5);
        // The wait ends with whichever comes first, so this fails if the chest appeared while the
        // stone was still shown.
        Assert.False(IsChestThere());
        TakeChest(game);
        Assert.True(BackToTownArrowHintInBonusCave.Instance!.Arrow.Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlayerWhoHasLeftBeforeThePrizeComesDownSeesTheTown(bool hasFainted)
    {
        using var game = new TestGame();
        var rune = BeginWithWonRune(game);

        if (hasFainted)
            Player.Health.Kill();
        else
            TeleportTrigger.Instance!.StartTeleport();
        // Being in town is not enough, as he is still locked while the journey ends. The film must
        // be looked for from the moment he can walk.
        game.WaitFor(() => Player is { IsInTown: true, Control.IsLocked: false }, limit: 5);

        // Looks ten times a second for five seconds, because a film that pulled the camera away
        // for a moment would escape a single check at the end.
        for (var time = 0f; time < 5; time += .1f)
        {
            game.RunFor(.1f);
            Assert.Equal("", Player.Films.ToString());
            Assert.InRange(Vector3.Distance(CameraRig.Main!.View.At, Player.Transform.Position), 0, 60);
        }
        // The prize did come down in the cave meanwhile. Without this the quiet above could mean
        // merely that nothing had happened.
        Assert.True(rune.Stone.GameObject.Active);
    }

    [Fact]
    public void APlayerWhoClearsHisFirstCornerWhileLeavingSeesTheTown()
    {
        using var game = new TestGame();
        Begin(game);
        // The chunk that holds the prize is the corner whose clearing would start a film.
        var corner = game.Game.Scenes.Find<ChunkPrizeHolder>()!.GetInParents<RocksChunkBase>()!;

        TeleportTrigger.Instance!.StartTeleport();
        // Loops over a copy, so that bursting a rock may change ActiveRocks without upsetting the
        // loop.
        foreach (var rock in corner.ActiveRocks.ToArray())
            rock.Burst();

        Assert.True(corner.IsCompleted);
        Assert.Equal("", Player.Films.ToString());
    }

    [Fact]
    public void APlayerWhoClearsHisFirstCornerAsTheCageOpensOnlyWatchesThat()
    {
        using var game = new TestGame();
        Begin(game);
        var corner = game.Game.Scenes.Find<ChunkPrizeHolder>()!.GetInParents<RocksChunkBase>()!;
        var ore = game.Game.Scenes.Find<OreFactory>()!;
        // Ore for the first tools starts the film of the cage. The wait that follows makes sure
        // that it holds the player before the corner is cleared.
        for (var i = 0; i < Guide.EnoughForTheFirstTools; i++)
            Player.Backpack.AddItemToInventory(ore.CreateBySetting(OreSettings.Pennystone));
        game.WaitFor(static () => Player.Films.IsLocked, limit: 2);

        foreach (var rock in corner.ActiveRocks.ToArray())
            rock.Burst();
        game.RunFor(4);

        // Four seconds later the film must still hold him and the screen must still be the
        // cutscene's, so clearing the corner has neither ended nor replaced it.
        Assert.True(Player.Films.IsLocked);
        Assert.Equal(ScreenStates.Cutscene, UiAnimStateMachine.CurrentState);
    }

    /// <summary>The map may open with the last blow, or while dynamite burns.</summary>
    [Fact]
    public void APlayerWhoClearsHisFirstCornerWhileHeOpensTheMapWalksOnAfterwards()
    {
        using var game = new TestGame();
        Begin(game);
        var corner = game.Game.Scenes.Find<ChunkPrizeHolder>()!.GetInParents<RocksChunkBase>()!;
        // The map is open before the last rock goes, so the clearing falls into a screen state
        // other than Gameplay.
        ScreenStates.Minimap.ChangeAndRegister();

        corner.DestroyAllRocks();
        game.RunFor(1);
        game.Game.Scenes.Find<MinimapUi>()!.Close();

        // The long limit leaves room for whatever the cleared corner shows once the map is closed.
        // What matters is that the lock ends.
        game.WaitFor(static () => !Player.Control.IsLocked, limit: 20);
    }

    [Fact]
    public void NobodyLeapsOutOfWhatHoldsHim()
    {
        using var game = new TestGame();
        Begin(game);
        // Frozen before the leap, he must not start at all. A freeze that comes during the leap is
        // another case, in which the journey goes on.
        Player.FreezeHandler.Freeze();

        TeleportTrigger.Instance!.StartTeleport();

        Assert.False(TeleportController.Instance!.IsTeleporting);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APlayerWhoFaintsInACaveHasLeftItAndWhatWasOpenThere(bool isJustClosing)
    {
        using var game = new TestGame();
        Begin(game);
        ScreenStates.Minimap.ChangeAndRegister();
        game.RunFor(1);
        // In one case the map is still fully open when he dies, in the other it has just been told
        // to close. Neither may cover the death screen or bring back the state before it.
        if (isJustClosing)
            game.Game.Scenes.Find<MinimapUi>()!.Close();

        Player.Health.Kill();
        game.RunFor(1);
        Assert.Equal(ScreenStates.Death, UiAnimStateMachine.CurrentState);
        Assert.False(MinimapUi.InMinimapView);

        // Four seconds after the faint in all, he must be awake in town with the cave, the lock
        // and the death screen gone.
        game.RunFor(3);
        Assert.True(Player.IsInTown);
        Assert.False(CaveTrigger.IsPlayerInCave);
        Assert.False(Player.Control.IsLocked);
        Assert.Equal(ScreenStates.Gameplay, UiAnimStateMachine.CurrentState);
    }

    [Fact]
    public void APlayerWhoIsInTheShopWhenHeWakesCanLeaveIt()
    {
        using var game = new TestGame();
        Begin(game);
        Player.Health.Kill();
        game.RunFor(2);
        // The shop opens two seconds after the faint, so the state to go back to could be that of
        // the death screen. Leaving must lead to Gameplay, or he would be stuck there.
        ScreenStates.GemShop.ChangeAndRegister();
        game.WaitFor(static () => !Player.Health.IsDead, limit: 3);

        ScreenStates.GemShop.ChangeToPreviousState();

        Assert.Equal(ScreenStates.Gameplay, UiAnimStateMachine.CurrentState);
    }

    /// <param name="moment">Seconds after the leap has begun.</param>
    [Theory]
    [InlineData(.3f)]
    [InlineData(.6f)]
    [InlineData(.8f)]
    public void APlayerWhoFaintsInTheLeapIsAtHomeAllTheSame(float moment)
    {
        using var game = new TestGame();
        Begin(game);
        TeleportTrigger.Instance!.StartTeleport();
        game.RunFor(moment);

        // The faint strikes at three stages of the leap, and both end in town. Whichever finishes
        // last, no lock may remain and the journey must be over.
        Player.Health.Kill();
        game.RunFor(6);

        Assert.True(Player.IsInTown);
        Assert.False(CaveTrigger.IsPlayerInCave);
        Assert.False(TeleportController.Instance!.IsTeleporting);
        Assert.Equal("", Player.Control.ToString());
    }

    [Fact]
    public void APlayerWhoFaintsAsTheTownAppearsHasLeftTheCave()
    {
        using var game = new TestGame();
        Begin(game);
        var home = TeleportController.Instance!.Transform.Position;
        TeleportTrigger.Instance!.StartTeleport();
        // Stops as soon as he has been set down near the landing place, where leaving the cave and
        // fainting fall together.
        game.WaitFor(() => Vectors.FlatDistance(Player.Transform.Position, home) < 1);

        Player.Health.Kill();
        game.WaitFor(static () => !Player.Health.IsDead, limit: 8);
        game.RunFor(1);

        // Both flags are compared, since he could stand in town while the cave still counted him
        // as inside.
        Assert.Equal((true, false), (Player.IsInTown, CaveTrigger.IsPlayerInCave));
        Assert.Equal("", Player.Control.ToString());
    }

    [Fact]
    public void APlayerWhoFreezesInTheLeapWalksOnAtHome()
    {
        using var game = new TestGame();
        Begin(game);
        TeleportTrigger.Instance!.StartTeleport();
        game.RunFor(.3f);
        // The leap is already under way, so the freeze cannot prevent it. It must not leave him
        // unable to move on arrival either.
        Player.FreezeHandler.Freeze();
        InputState.Current.Press(Key.S);
        game.WaitFor(static () => Player.IsInTown && !Player.Control.IsLocked);
        var start = Player.Transform.Position;

        game.RunFor(1);

        Assert.True(Player.CharacterController.Enabled);
        // The key has been held since the leap, so a second of free walking must carry him at
        // least 2 units.
        Assert.InRange(Vectors.FlatDistance(Player.Transform.Position, start), 2, 10);
    }

    [Fact]
    public void KeysRestBehindTheLoadingPage()
    {
        using var game = new TestGame();
        Begin(game);
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => Player.IsInTown);
        game.RunFor(1);
        CaveList.PostGallery.Unlock();

        // Finds the entrance by the cave's id and enters it directly, so no walk through the town
        // is needed. An entrance without settings is passed over.
        game.Game.Scenes.FindAll<CaveLoadTrigger>()
            .First(way => way.LoadSettings?.Id == CaveList.PostGallery.Id)
            .Enter();
        game.Step();
        for (var i = 0; WindowsManager.Generic.LoadingWindow.IsShown; i++)
        {
            // The keys take turns: round 0 presses Escape, 1 Space, 2 M, and round 3 Escape again.
            // Each is held for .1 seconds, so 300 rounds allow about 30 seconds before the test
            // gives up.
            Key[] keys = [Key.Escape, Key.Space, Key.M];
            InputState.Current.Press(keys[i % keys.Length]);
            game.RunFor(.1f);
            InputState.Current.Release(keys[i % keys.Length]);
            Assert.True(i < 300, "The page stays.");
        }
        game.RunFor(1);

        Assert.True(CaveTrigger.IsPlayerInCave);
        Assert.Equal("", Player.Control.ToString());
        // A key that got through would show here as changed time or another screen.
        Assert.Equal((1f, ScreenStates.Gameplay), (Time.Scale, UiAnimStateMachine.CurrentState));
    }

    [Theory]
    [InlineData(7, Key.A)]
    [InlineData(-7, Key.D)]
    public void TheRingInTownLeadsBackToWhereOneLeftTheCaveOnce(float side, Key towards)
    {
        using var game = new TestGame();
        Begin(game);
        var way = game.Game.Scenes.Find<WayBack>()!;
        Assert.False(way.Light.Active);
        // He is moved to the middle of the combat zone, so that the place he leaves from can be
        // told from the place where he began.
        Player.Warp(CombatZone.At(game.Game.Scenes.Find<CaveRune>()!.Transform.Position)!.Transform.Position);
        game.RunFor(.3f);
        var left = Player.Transform.Position;

        GoHome(game);
        Assert.True(way.Light.Active);
        Assert.Equal("town", GameEvents.CurrentArea);
        game.RunFor(.5f);
        // He starts 7 units to one side and walks towards the ring, so it must take him from the
        // left as well as from the right.
        Player.Warp(way.Transform.Position + new Vector3(side, 0, 0));
        InputState.Current.Press(towards);
        game.RunFor(.5f);
        InputState.Current.Release(towards);
        game.WaitFor(() => CaveTrigger.IsPlayerInCave, limit: 4);
        Assert.InRange(Vector3.Distance(Player.Transform.Position, left), 0, 1);
        game.RunFor(.5f);
        Assert.False(Player.Control.IsLocked);
        Assert.False(Player.IsInTown);
        // The ring is spent once it has been used, and the light goes out with it.
        Assert.False(way.Light.Active);
        Assert.Equal(CaveLoader.CurrentSettings!.EventName, GameEvents.CurrentCave);
    }

    [Fact]
    public void APlayerWhoRunsOnAfterTheLeapIsNotCarriedBackByTheRingInFrontOfHim()
    {
        using var game = new TestGame();
        Begin(game);
        InputState.Current.Press(Key.W);
        game.RunFor(.3f);
        GoHome(game);
        // The ring has to be lit, or staying in town would prove nothing.
        Assert.True(game.Game.Scenes.Find<WayBack>()!.Light.Active);

        // He keeps running for a second after landing and then stands for three, wherever that has
        // brought him. The ring must not take him in all that time.
        game.RunFor(1);
        InputState.Current.Release(Key.W);
        game.RunFor(3);

        Assert.True(Player.IsInTown);
    }

    [Fact]
    public void TheRingInTownTakesNobodyAwayFromNewCards()
    {
        using var game = new TestGame();
        Begin(game);
        game.RunFor(2.2f);
        GoHome(game);
        game.RunFor(.5f);
        InventoryCollectedView.Collect(HelmetItems.PuddingBowl, 1);
        Player.Warp(game.Game.Scenes.Find<WayBack>()!.Transform.Position);

        // He stands on the ring while the card is dealt and must still be in town when that ends.
        // Only then may the ring take him, without his stepping on it anew.
        game.WaitFor(static () => !InventoryCollectedView.Instance!.IsDealing, limit: 10);
        Assert.True(Player.IsInTown);
        game.WaitFor(static () => CaveTrigger.IsPlayerInCave, limit: 4);
    }

    [Fact]
    public void TheRingInTownKnowsItsPlaceAfterAFaintAndARestart()
    {
        using var game = new TestGame();
        Begin(game);
        // A step aside makes the place he leaves differ from the one where the cave puts
        // newcomers.
        Player.Warp(Player.Transform.Position + new Vector3(3, 0, 0));
        game.RunFor(2.2f);
        var left = Player.Transform.Position;
        // Looks the ring up at each call, because loading the scene again replaces it and a kept
        // reference would point to the old one.
        WayBack Way() => game.Game.Scenes.Find<WayBack>()!;

        Player.Health.Kill();
        Assert.True(game.RunUntil(() => Player.IsInTown && Way().Light.Active, limit: 8));

        // A player who has earned something begins in town.
        Player.Coins.Value = 1;
        game.Game.Scenes.Load(MainScene.Key);
        game.RunFor(3);
        // No cave is loaded after the restart, yet the light is on, so the place must have
        // outlived the scene.
        Assert.Null(CaveLoader.LoadedCave);
        Assert.True(Way().Light.Active);
        // The light is a goal only until a higher floor is open.
        var goal = Way().Light.Get<Goal>()!;
        Assert.True(goal.IsDue());
        // Opening the next floor ends the goal but not the ring, which must still take him back
        // below.
        CaveLoadSettingsCollection.Instance.List[1].Unlock();
        Assert.False(goal.IsDue());
        Player.Warp(Way().Transform.Position);
        // The cave has to be loaded first, which needs far more time than a return to one that is
        // still there.
        Assert.True(game.RunUntil(() => Vector3.Distance(Player.Transform.Position, left) < 1, limit: 30));
        game.RunFor(1);
        Assert.True(CaveTrigger.IsPlayerInCave);
        Assert.False(Player.IsInTown || Player.Control.IsLocked);
    }

    [Fact]
    public void ARingThatLeadsToABrokenCaveLetsThePlayerGo()
    {
        using var game = new TestGame();
        Begin(game);
        game.RunFor(2.2f);
        GoHome(game);
        // Unloading forces the ring to load the cave again, and without the generator that must
        // fail.
        CaveLoader.Unload();
        RocksGenerator.Instance!.GameObject.Destroy();
        game.Step();

        game.Game.Scenes.Find<WayBack>()!.Return();
        game.WaitFor(static () => !CaveLoader.IsLoading);

        // The failure must be reported, and the player must be left in town without a lock.
        Assert.NotEmpty(game.TakeErrors());
        Assert.Equal((true, ""), (Player.IsInTown, Player.Control.ToString()));
    }

    [Fact]
    public void APlayerWhoLeapsInTheMomentOfComingToStillFindsBackToTheCave()
    {
        using var game = new TestGame();
        Begin(game);
        game.RunFor(2.2f);
        // Starts a leap from within the respawn itself, so the journey begins before the faint is
        // fully dealt with. The remembered place must survive both.
        Player.RespawnBehaviour.Respawned += static () => TeleportController.Instance!.Teleport();
        Player.Health.Kill();
        var way = game.Game.Scenes.Find<WayBack>()!;
        game.WaitFor(() => Player.IsInTown && way.Light.Active, limit: 8);
        game.RunFor(2);

        Player.Warp(way.Transform.Position);
        game.RunFor(3);

        Assert.True(CaveTrigger.IsPlayerInCave);
    }

    [Fact]
    public void APlayerWhoWalksOutOfACaveIsNotSentHomeAgainByTheWayBack()
    {
        using var game = new TestGame();
        Begin(game);
        var way = game.Game.Scenes.Find<WayBack>()!;
        // One unit along the portal's own z axis, whichever way it faces, so that it takes him out
        // as if he had walked there.
        Player.Warp(game.Game.Scenes.Find<PortalCity>()!.Transform.ToWorldPoint(new(0, 0, 1)));
        game.WaitFor(() => Player.IsInTown, limit: 4);
        game.WaitFor(() => way.Light.Active, limit: 4);
        game.RunFor(.5f);

        Player.Warp(way.Transform.Position);
        game.WaitFor(() => CaveTrigger.IsPlayerInCave, limit: 4);
        // The way back sets him down near the portal by which he left. Three seconds there must
        // not send him out again.
        game.RunFor(3);

        Assert.True(CaveTrigger.IsPlayerInCave);
    }

    [Fact]
    public void AFullBackpackCallsNobodyHomeFromAFight()
    {
        using var game = new TestGame();
        Begin(game);
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        var hint = game.Game.Scenes.Find<FullBackpackHint>()!.Hint;

        Player.IsInCombatZone = true;
        // With no room at all the backpack counts as full while it is empty.
        Player.Backpack.InitSize = 0;
        game.Step();
        // Both parts must be false: the backpack is full, and still no hint shows during the
        // fight.
        Assert.False(Player.Backpack.CanPickupMore || hint.Active);

        Player.IsInCombatZone = false;
        game.Step();
        // Nothing but the fight has changed, so that alone was holding the hint back.
        Assert.True(hint.Active);
    }

    private static void GoHome(TestGame game)
    {
        TeleportTrigger.Instance!.StartTeleport();
        // Waits for both, because he counts as being in town while he is still dropping into it.
        game.WaitFor(() => Player.IsInTown && !TeleportController.Instance!.IsTeleporting, limit: 4);
    }

    /// <summary>
    /// Begins with a new player in the first cave. Wilma has already welcomed him, as the ring in town would wait for
    /// that.
    /// </summary>
    private static void Begin(TestGame game)
    {
        game.BeginFirstDay();
        DataSaveManager.Instance.GetProperty("welcomed", false).Value = true;
        // The saved flag is set after the scene has begun, so the welcome already in it is
        // switched off too.
        game.Game.Scenes.Find<FirstWelcome>()!.Enabled = false;
    }

    /// <summary>
    /// Worked out anew from where the player stands at each call. Callers count on a goal within
    /// reach, as a missing one would fail on the next access.
    /// </summary>
    private static Goal NextGoal => Goal.Next(Player.Transform.Position, reach: 200)!;

    /// <summary>
    /// Knows the chest by the name of its object, so renaming that breaks the tests that wait for
    /// it.
    /// </summary>
    private static bool IsChestThere() => NextGoal.GameObject.Name == "Camp Chest";

    /// <summary>Waits for the chest and takes it. Until then no arrow calls the player home.</summary>
    private static void TakeChest(TestGame game)
    {
        var arrow = BackToTownArrowHintInBonusCave.Instance!.Arrow;
        // The check inside the condition runs each time the wait looks, so an arrow that lit up
        // for a while before the chest came would fail the test too.
        game.WaitFor(
            () =>
            {
                Assert.False(arrow.Active);
                return IsChestThere() && !Player.Control.IsLocked;
            },
            limit: 8
        );
        Player.Warp(NextGoal.Place);
        // The chest counts as taken once it is no longer the next goal. The short run afterwards
        // gives the arrow time to react.
        game.WaitFor(static () => !IsChestThere(), limit: 3);
        game.RunFor(.1f);
    }

    /// <summary>Begins with a player who has just won the rune and stands where it comes down.</summary>
    private static CaveRune BeginWithWonRune(TestGame game)
    {
        Begin(game);
        var rune = game.Game.Scenes.Find<CaveRune>()!;
        Player.Warp(rune.Transform.Position);
        game.RunFor(.2f);
        // Returns right after the win, without waiting for the prize, so that the caller can
        // choose what happens before it comes down.
        Win(CombatZone.At(rune.Transform.Position)!);
        return rune;
    }

    private static void Win(CombatZone zone)
    {
        // As if the player had fought there.
        CombatZoneRegister.Register(zone);
        zone.Complete();
    }
}
