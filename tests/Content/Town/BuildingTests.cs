/*
 * Plays through the life of the town: paying for buildings, opening their boxes, mending the
 * bridge, hearing news and collecting gems. ComeHome starts a day and brings the player to the
 * village, after which GoTo warps him, or Walk steers him with the stick, to the place under test.
 * Find and BoardOf look up a building or its board by the project's key. Coins, gems, the player
 * and the stick are reached through static members, so tests set or remember the balances before
 * they act. Waits have limits in game time, and a wait that runs out means that the expected thing
 * did not happen.
 */
using Torvik.Collectables;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Hero;
using Torvik.Content.Journey.Tests;
using Torvik.Hero;
using Torvik.Items;
using Torvik.StandingStill;
using Torvik.Town;
using Torvik.Town.Buildings;
using Torvik.Travel;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class BuildingTests
{
    /// <summary>
    /// Follows one project from the first coin to the opened box, with the wallet checked at each
    /// stage.
    /// </summary>
    [Fact]
    public void ThePlayerPaysInPartsByStandingThereAndIsThankedOnce()
    {
        using var game = new TestGame();
        ComeHome(game);
        var project = TownProjects.All[0];
        var (building, board) = (Find(game, project.Id), BoardOf(game, project.Id));
        // Thirty coins short, so the wallet runs empty before the building is finished and the
        // board must still ask for exactly 30.
        Currencies.Coins.Value = project.Price - 30;

        GoTo(game, project.Counter);
        game.WaitFor(() => Currencies.Coins.Value == 0, limit: 6);
        Assert.Equal(30, board.Missing);
        Assert.False(building.IsBuilt);

        // A player who walks away keeps the rest of his coins.
        GoTo(game, new(0, -8));
        Currencies.Coins.Value = 100;
        game.RunFor(2);
        Assert.Equal(100, Currencies.Coins.Value);

        // Only the missing 30 may be taken from the 100, which leaves 70. The short push of the
        // stick in between must not end the payment for good.
        GoTo(game, project.Counter);
        game.WaitFor(() => Currencies.Coins.Value < 100, limit: 6);
        InputState.Current.MoveStick(Stick.Left, new(1, 0));
        game.RunFor(.1f);
        InputState.Current.MoveStick(Stick.Left, default);
        game.WaitFor(() => building.IsBuilt, limit: 6);
        Assert.Equal(70, Currencies.Coins.Value);
        // Even after three seconds the next project's board stays hidden, because the box has not
        // been opened yet.
        game.RunFor(3);
        Assert.False(board.GameObject.Active);
        Assert.False(BoardOf(game, TownProjects.All[1].Id).GameObject.Active);

        var gems = Currencies.Gems.Value;
        var thanks = game.Game.Scenes.FindAll<ThankYouBox>().Single();
        // GoTo takes a flat place, so the Z of the box goes in as the second coordinate.
        GoTo(game, new(thanks.Transform.Position.X, thanks.Transform.Position.Z));
        game.WaitFor(() => thanks.IsTaken, limit: 4);
        // The further second would show a second payment: the gems must have grown by exactly 5.
        game.RunFor(1);
        Assert.Equal(gems + 5, Currencies.Gems.Value);
        // The player sees the box open.
        Assert.True(thanks.GameObject.Active);
        game.WaitFor(() => BoardOf(game, TownProjects.All[1].Id).GameObject.Active, limit: 3);
    }

    /// <summary>
    /// Separates two cases: a player who has not yet begun to pay, and one whose payment is
    /// interrupted by a screen.
    /// </summary>
    [Fact]
    public void NobodyPaysBehindAScreenOrBecauseOneHasStoppedHim()
    {
        using var game = new TestGame();
        ComeHome(game);
        var project = TownProjects.All[0];
        var coins = Currencies.Coins;
        coins.Value = project.Price;

        // A window has no screen state of its own, and may open unasked.
        GoTo(game, project.Counter);
        WaitingScreen.Show();
        game.RunFor(3);
        Assert.Equal(project.Price, coins.Value);
        // Closing the window is not enough to start paying. The player was stopped at the counter
        // and has not moved the stick himself since.
        WaitingScreen.Hide();
        game.RunFor(3);
        Assert.Equal(project.Price, coins.Value);

        // A short push and release counts as his own stop, and now the payment begins.
        InputState.Current.MoveStick(Stick.Left, new(1, 0));
        game.RunFor(.1f);
        InputState.Current.MoveStick(Stick.Left, default);
        game.WaitFor(() => coins.Value < project.Price, limit: 2);
        // The balance is remembered in the middle of paying, so that any coin taken behind the
        // shop screen would show.
        var left = coins.Value;
        ScreenStates.GemShop.ChangeAndRegister();
        game.RunFor(3);
        Assert.Equal(left, coins.Value);

        // The player had chosen to pay. That goes on once he has had time to see the town again.
        UiAnimStateMachine.SetPreviousState();
        game.RunFor(.7f);
        Assert.Equal(left, coins.Value);
        // No new push of the stick is needed here, unlike after the window above, since the
        // payment had already begun.
        game.WaitFor(() => Find(game, project.Id).IsBuilt, limit: 6);
    }

    /// <summary>
    /// Covers a stored payment above the present price, as after a price cut. The remainder is then
    /// below zero, and the project must count as paid without a player at the counter.
    /// </summary>
    [Fact]
    public void APlayerWhoHasPaidMoreThanItCostsTodayGetsItAtOnce()
    {
        using var game = new TestGame();
        CaveList.PostGallery.Unlock();
        var project = TownProjects.All[0];
        // Written before the sites are added, so that they find it as the state of an earlier run.
        DataSaveManager.Instance.GetProperty($"{project.Id}_paid", 0).Value = project.Price + 10;

        game.Add(ProjectSites.Projects());

        game.WaitFor(() => Find(game, project.Id).IsBuilt, limit: 2);
    }

    /// <summary>
    /// Both buildings are marked as finished, but only the villa may be visible, as it takes the
    /// place of the house.
    /// </summary>
    [Fact]
    public void WhatIsBuiltStandsAtTheNextStartAndMakesRoomForWhatReplacesIt()
    {
        using var game = new TestGame();
        CaveList.PostGallery.Unlock();
        foreach (var id in (string[])["town_hen_house", "town_hen_villa"])
            DataSaveManager.Instance.GetProperty($"{id}_is_met", false).Value = true;

        game.Add(ProjectSites.Projects());
        game.Step();

        Assert.False(Find(game, "town_hen_house").BuiltObject.Active);
        Assert.True(Find(game, "town_hen_villa").BuiltObject.Active);
        // Single also proves that just one box is out, that of the house, although both buildings
        // are finished.
        Assert.Equal("town_hen_house", game.Game.Scenes.FindAll<ThankYouBox>().Single().Id);
    }

    /// <summary>Whatever else has been built, nobody has to pay behind a wall, and no box stands inside one.</summary>
    [Fact]
    public void EveryCounterAndEveryBoxCanBeReached()
    {
        using var game = new TestGame();
        var town = game.Add(LowerTuppence.TownPlace());
        town.Add(ProjectSites.Projects());
        // Inactive buildings are included, so the town is as full of walls as it can get before
        // paths are sought.
        foreach (var building in game.Game.Scenes.FindAll<Building>(inactive: true))
            building.SetAsBuilt();
        game.Step();
        var path = new NavPath();
        // Away is how far from the goal a path may end: 1.2 for a counter, but only .1 for a box.
        var places = TownProjects
            .All.Select(project =>
                (project.Id, Place: new Vector3(project.Counter.X, 0, project.Counter.Y), Away: 1.2f)
            )
            .Concat(
                game.Game.Scenes.FindAll<ThankYouBox>(inactive: true)
                    .Select(box => (box.Id, Place: box.Transform.Position, Away: .1f))
            );

        Assert.All(
            places,
            goal =>
            {
                Assert.True(game.Game.Navigation.FindPath(new(0, 0, -6), goal.Place, path), $"{goal}");
                // A found path alone does not prove enough, since its last corner may lie short of
                // the goal. That corner is therefore measured against the goal.
                Assert.InRange(Vectors.FlatDistance(path.Corners[^1], goal.Place), 0, goal.Away);
            }
        );
    }

    /// <summary>
    /// Taking a box must not lead the player into a cave or a shop, and the way there must not make him pay for a
    /// project.
    /// </summary>
    [Fact]
    public void NoBoxAndNoCounterStandsWhereSomethingElseHappens()
    {
        // Added to the radius of a trigger, so that the player's own width is counted: a trigger
        // with radius 1.5 needs a box at least 2.4 away.
        const float Digger = .9f;

        using var game = new TestGame();
        ComeHome(game);
        var elsewhere = game.Game.Scenes.FindAll<UiTrigger>();

        Assert.All(
            game.Game.Scenes.FindAll<ThankYouBox>(inactive: true),
            box =>
                Assert.DoesNotContain(
                    elsewhere,
                    place =>
                        Vectors.FlatDistance(place.Transform.Position, box.Transform.Position)
                        < place.Need<SphereCollider>().Radius + Digger
                )
        );
        // Inactive triggers are taken in here, because the counters of later projects are still
        // hidden. A counter is compared only with triggers that are not counters, and the two
        // circles may touch but not overlap.
        var counters = game.Game.Scenes.FindAll<UiTrigger>(inactive: true).ToLookup(IsCounter);
        foreach (var counter in counters[true])
            Assert.DoesNotContain(
                counters[false],
                place =>
                    Vectors.FlatDistance(place.Transform.Position, counter.Transform.Position)
                    < place.Need<SphereCollider>().Radius + counter.Need<SphereCollider>().Radius
            );

        static bool IsCounter(UiTrigger place) => place.GetInParents<Building>(inactive: true) is not null;
    }

    /// <summary>
    /// Rules out one obstacle after another: first the player is merely in town, then a screen is
    /// open, then a window with winnings. Only after all that may the film start and the bridge be
    /// mended.
    /// </summary>
    [Fact]
    public void TheBridgeIsMendedOnceThePlayerCanSeeIt()
    {
        using var game = new TestGame();
        var bridge = TownBridge.BridgeIsMended;
        game.BeginFirstDay();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => PlayerFacade.Instance!.IsInTown);
        // Unlocked after the arrival, unlike in ComeHome, so the player is already in town when
        // the condition is fulfilled.
        CaveList.PostGallery.Unlock();
        game.RunFor(4);
        Assert.False(bridge.IsMet);

        // The screen stays open while the player is taken far away and back, so his return alone
        // must not start anything.
        ScreenStates.Inventory.ChangeAndRegister();
        PlayerFacade.Instance!.Warp(new(0, 0, 400));
        game.RunFor(1);
        PlayerFacade.Instance.Warp(TownLife.Home);
        game.RunFor(4);
        Assert.False(bridge.IsMet);

        ScreenStates.Inventory.ChangeToPreviousState();
        game.RunFor(1);
        WinningsView.Instance!.Show([new WonCard("pudding_bowl", Rarity.Common, 1)], from: null);
        // The film locks the player first and the bridge follows within two seconds, so there is a
        // moment in which the film runs and the bridge is still broken. The checks below depend on
        // that order.
        game.WaitFor(() => PlayerFacade.Instance.Films.IsLocked, limit: 15);
        Assert.False(WinningsView.IsOverAll);
        Assert.True(ScreenStates.Cutscene.IsActive);
        Assert.False(bridge.IsMet);
        game.WaitFor(() => bridge.IsMet, limit: 2);
        Assert.True(PlayerFacade.Instance.Control.IsLocked);
        game.WaitFor(() => !PlayerFacade.Instance.Control.IsLocked, limit: 8);
        Assert.True(ScreenStates.Gameplay.IsActive);
    }

    /// <summary>
    /// Counts the gems over a restart of the scene: one is taken before it and the rest after it,
    /// and the sum must come out exactly.
    /// </summary>
    [Fact]
    public void WilmaTellsTheLatestOnceAndAllHerGemsCanBeTaken()
    {
        using var game = new TestGame();
        ComeHome(game);
        CaveList.RepossessionYard.Unlock();
        var news = game.Game.Scenes.Find<FreshNews>()!;
        var wilma = news.Need<Townsperson>();
        game.WaitFor(() => news.IsDue && !wilma.IsInDialogue, limit: 40);
        // News that is due must wait for the player and not be used up while he is elsewhere.
        game.RunFor(2);
        Assert.True(news.IsDue);

        var gems = Currencies.Gems.Value;
        var walker = new Walker(game.Game);
        var place = news.Transform.Position;
        Walk(game, walker, place, () => !news.IsDue);
        Assert.Equal(news.News[1], wilma.News);
        game.RunFor(3);
        TakeOne(news);

        // After the next start of the game the other gems still lie on the ground.
        Pools.ReleaseAll(force: true);
        game.Game.Scenes.Load(MainScene.Key);
        // Waiting for the old Wilma to vanish comes first. Otherwise the next wait could be met by
        // the player of the old scene.
        game.WaitFor(() => !wilma.Exists());
        game.WaitFor(static () => PlayerFacade.Instance is { Control.IsLocked: false });
        game.RunFor(3);
        PlayerFacade.Instance!.Warp(TownLife.Home);
        game.RunFor(3);
        // The old component went with its scene, so it is looked up again. TakeOne uses the
        // variable walker itself and so gets the new one too.
        news = game.Game.Scenes.Find<FreshNews>()!;
        walker = new Walker(game.Game);
        while (news.Gems.Dropped.Any(IsThere))
            TakeOne(news);
        // A lost gem would make the sum too small, and one laid out again after being taken would
        // make it too large.
        Assert.Equal(gems + news.GemsCount, Currencies.Gems.Value);
        Assert.False(news.IsDue);

        void TakeOne(FreshNews news)
        {
            var gem = news.Gems.Dropped.First(IsThere);
            Walk(game, walker, gem.Position, () => !IsThere(gem));
            game.RunFor(2);
        }

        // A collected gem may still be active for a while, so both conditions are needed to avoid
        // walking to it again.
        static bool IsThere(Transform gem) =>
            gem.GameObject is { IsActive: true } && !gem.GameObject.Need<CurrencyCollectable>().IsCollected;
    }

    /// <summary>Objects from pools outlive their scene, and matches take place where the village was.</summary>
    [Fact]
    public void WhatWilmaHasThrownGoesWithTheVillage()
    {
        using var game = new TestGame();
        ComeHome(game);
        // Taken straight from the pool, without waiting for Wilma to throw it, as only its end
        // matters here.
        var gem = Pools.Get(WilmasNews.ThrownGems);

        game.Game.Scenes.Load(PracticeGround.Name);
        game.WaitFor(() => game.Game.Scenes.Active.Name == PracticeGround.Name, limit: 30);
        game.RunFor(1);
        Assert.False(gem.Exists());
    }

    /// <summary>
    /// A full machine shows a glowing surface, and an emptied one has none.
    /// </summary>
    [Fact]
    public void TheGumMachineBlinksUntilSomebodyHasEmptiedIt()
    {
        using var game = new TestGame();
        ComeHome(game);
        var machine = game.Game.Scenes.Find<GumMachine>()!;
        var filling = machine.Glass.Gems.GameObject.Need<MeshRenderer>();
        Assert.Equal((1, true), (machine.Glass.CurrentPercent, filling.Surface is { EmissionStrength: > 0 }));

        var gems = Currencies.Gems.Value;
        var place = machine.Place.Transform.Position;
        GoTo(game, new(place.X, place.Z));
        game.WaitFor(() => Currencies.Gems.Value == gems + machine.GemsCount, limit: 6);
        // Three more seconds at the same place must not pay again, which the last check of the
        // gems confirms.
        game.RunFor(3);
        Assert.Null(filling.Surface);
        Assert.InRange(machine.Glass.CurrentPercent, 0, .01f);
        Assert.Equal(gems + machine.GemsCount, Currencies.Gems.Value);
    }

    /// <summary>
    /// The next board comes only when the box has been opened, so a box out of reach would end all building.
    /// </summary>
    [Fact]
    public void APlayerWhoCanPayBuildsOneAfterTheOther()
    {
        using var game = new TestGame();
        ComeHome(game);
        var walker = new Walker(game.Game);
        foreach (var project in TownProjects.All)
        {
            // Exactly the price, so each project has to be paid from its own coins and nothing is
            // carried over to the next.
            Currencies.Coins.Value = project.Price;
            var board = BoardOf(game, project.Id);
            game.WaitFor(() => board.GameObject.Active, limit: 20);
            Walk(game, walker, new(project.Counter.X, 0, project.Counter.Y), () => Find(game, project.Id).IsBuilt);
            game.WaitFor(() => !PlayerFacade.Instance!.Control.IsLocked, limit: 20);
            var thanks = game.Game.Scenes.FindAll<ThankYouBox>(inactive: true).Single(box => box.Id == project.Id);
            // The box may come up where the player stands and be taken before this wait sees it
            // active, so either state will do.
            game.WaitFor(() => thanks.GameObject.Active || thanks.IsTaken, limit: 20);
            Walk(game, walker, thanks.Transform.Position, () => thanks.IsTaken);
        }
    }

    /// <summary>
    /// Steers with the stick until the condition holds, and fails after 25 seconds of game time
    /// with the player's position. The condition is asked before each step, so if it already holds
    /// nobody moves.
    /// </summary>
    private static void Walk(TestGame game, Walker walker, Vector3 place, Func<bool> until)
    {
        const float Step = 1 / 30f;

        for (var time = 0f; !until(); time += Step)
        {
            Assert.True(time < 25, $"Nothing happens at {PlayerFacade.Instance!.Transform.Position:0.0} {walker}");
            // The direction is asked for anew at each step, as the player's position has changed
            // since the last one.
            InputState.Current.MoveStick(Stick.Left, walker.GoTo(place));
            game.Step(Step);
        }
        // Without this the player would keep walking during whatever the test does next.
        InputState.Current.MoveStick(Stick.Left, default);
    }

    /// <summary>
    /// Ends with the player in town and the gallery unlocked. The day must begin first, since the
    /// teleport and the player are used right after it. The last five seconds let the arrival
    /// settle.
    /// </summary>
    private static void ComeHome(TestGame game)
    {
        game.BeginFirstDay();
        CaveList.PostGallery.Unlock();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => PlayerFacade.Instance!.IsInTown);
        game.RunFor(5);
    }

    private static void GoTo(TestGame game, Vector2 place)
    {
        PlayerFacade.Instance!.Warp(new(place.X, 0, place.Y));
        // A warp skips the walk out of a trigger, so those registered at the old place are cleared
        // by hand.
        PlayerUiTriggerInteractor.Instance!.ClearAllRegistered();
        game.RunFor(.3f);
    }

    /// <summary>
    /// Sees active buildings only, and throws if none or more than one has the key.
    /// </summary>
    private static Building Find(TestGame game, string id) =>
        game.Game.Scenes.FindAll<Building>().Single(building => building.IsBuiltCondition.DataKey == id);

    /// <summary>
    /// Includes hidden boards, because tests also ask for boards that have not come up yet.
    /// </summary>
    private static BuildingFund BoardOf(TestGame game, string id) =>
        game
            .Game.Scenes.FindAll<BuildingFund>(inactive: true)
            .Single(fund => fund.Building.IsBuiltCondition.DataKey == id);
}
