/*
 * Plays scenes of the town and the tavern and checks how walking villagers and guests get on with
 * the player, with each other and with the buildings. Each test makes its own TestGame, writes the
 * save properties and unlocks it needs, brings the player to the place, and then lets time pass
 * while it reads positions, animation and navigation state. Save properties are written after the
 * TestGame exists and before the scene loads or the day begins. Walker makes a lone villager for
 * tests on an empty field, and EnterTownWithSmithy loads the real town.
 */
using Torvik.Caves;
using Torvik.Content.Enemies.Tests;
using Torvik.Content.Floors;
using Torvik.Content.Guidance.Tests;
using Torvik.Content.Tavern;
using Torvik.Hero;
using Torvik.Quests;
using Torvik.StandingStill;
using Torvik.Strolling;
using Torvik.Tavern;
using Torvik.Town;
using Torvik.Travel;
using Velmora;

namespace Torvik.Content.Town.Tests;

public sealed class StrollerTests
{
    [Fact]
    public void VillagersMakeWayForThePlayer()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("villagers_are_free", false).Value = true;
        game.BeginFirstDay();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => PlayerFacade.Instance!.IsInTown);
        game.RunFor(1);
        var villager = game.Game.Scenes.FindAll<MakesWay>().First();
        var player = PlayerFacade.Instance!;

        // The player lands almost on top of the villager, who therefore has to move although he
        // had no reason of his own to go anywhere.
        player.Warp(villager.Transform.Position + new Vector3(.1f, 0, 0));
        game.RunFor(.2f);
        // Measured while he is still stepping aside: his legs have to move along with his body.
        Assert.True(villager.Need<Animator>().Get(WalkingPace.Pace) > .5f, "He slides.");
        game.RunFor(.4f);

        // Six tenths of a second after the warp he has to be at least 1.4 away. The upper bound of
        // 20 catches a villager who was thrown across the town.
        Assert.InRange(Vectors.FlatDistance(player.Transform.Position, villager.Transform.Position), 1.4f, 20);

        // A villager whose goal is the place where the player stands gives it up.
        var agent = villager.Need<NavAgent>();
        // The agent may satisfy this in two ways: it counts as arrived where it is, or its
        // destination has been replaced by one more than 1.4 from the player.
        agent.Destination = player.Transform.Position;
        game.RunFor(10);
        Assert.True(agent.HasArrived || Vectors.FlatDistance(agent.Destination, player.Transform.Position) > 1.4f);
    }

    [Fact]
    public void AVillagerWhoRunsGetsPastAPlayerWhoStandsInHisWay()
    {
        using var game = new TestGame();
        var (player, place) = StaffTests.Enter(game);
        // The jogger starts 5 in front of the player and aims 5 behind him. At speed 5 the
        // straight way of 10 takes two seconds, so the limit of 5 leaves time to get round the
        // player but not to wait for him to leave.
        var jogger = Walker(game, place - new Vector3(0, 0, 5), speed: 5);
        jogger.Destination = place + new Vector3(0, 0, 5);

        game.WaitFor(() => jogger.HasArrived, limit: 5);
        // The player may be nudged by at most half a unit along the way. A jogger who simply
        // pushed him ahead would fail here.
        Assert.Equal(place.Z, player.Transform.Position.Z, .5f);
        Assert.InRange(jogger.Transform.Position.Z, place.Z + 4, place.Z + 6);
    }

    [Fact]
    public void AVillagerWhoWantsToGoWhereThePlayerStandsDoesNotRunRoundHim()
    {
        using var game = new TestGame();
        var (_, place) = StaffTests.Enter(game);
        var villager = Walker(game, place - new Vector3(0, 0, 4), speed: 3);
        // The goal lies .3 beside the player's middle, so the villager can't stand on it while the
        // player stays.
        villager.Destination = place + new Vector3(.3f, 0, 0);

        // At speed 3 the way of 4 is covered in well under two seconds; the remaining checks watch
        // him wait. He has to stay on the side he came from, which is where Z is smaller.
        for (var i = 0; i < 6; i++)
        {
            game.RunFor(1);
            Assert.True(villager.Transform.Position.Z < place.Z);
        }
        // He counts as arrived although he is short of his goal, and his velocity is exactly zero
        // on the ground plane, so nothing keeps the walking animation going.
        Assert.True(villager is { HasArrived: true, Velocity: { X: 0, Z: 0 } }, "He walks on the spot.");
    }

    /// <summary>
    /// The player stands where the villager's way turns round a house, or in the only way out of a corner.
    /// </summary>
    [Theory]
    [InlineData(-2.8f, -.5f, -3.1f, 1, 10, -18)]
    [InlineData(2.9f, 2.4f, 1.4f, 2.4f, 21, 2)]
    [InlineData(25.1f, 3.4f, 24.8f, 4.9f, 3, -6)]
    public void AVillagerWhomThePlayerHoldsUpNeitherWalksOnTheSpotNorTrembles(
        float x,
        float z,
        float fromX,
        float fromZ,
        float toX,
        float toZ
    )
    {
        using var game = new TestGame();
        EnterTownWithSmithy(game);
        var villager = game.Game.Scenes.Find<MakesWay>()!.Need<NavAgent>();
        // With his tasks switched off, the destination set below is the one he keeps for the ten
        // seconds.
        villager.Need<TaskTree>().Enabled = false;
        PlayerFacade.Instance!.Warp(new(x, 0, z));
        villager.Warp(new(fromX, 0, fromZ));
        villager.Destination = new(toX, 0, toZ);

        for (var second = 0; second < 10; second++)
        {
            // For each second this keeps where he began, how far his legs walked and how far his
            // body moved, counting every small movement back and forth.
            var (start, steps, way) = (villager.Transform.Position, 0f, 0f);
            for (var frame = 0; frame < 60; frame++)
            {
                var before = villager.Transform.Position;
                game.Step();
                // A pace of 1 held for 60 frames adds up to 1, so legs that walk on the spot show
                // up here even if the body rests.
                steps += villager.Need<Animator>().Get(WalkingPace.Pace) / 60;
                way += Vectors.FlatDistance(before, villager.Transform.Position);
            }
            // Only a second that brought him less than .3 further is judged, so real walking is
            // exempt. A villager who trembles by .02 in each frame ends where he began but has
            // covered 1.2, twice what is allowed.
            if (Vectors.FlatDistance(start, villager.Transform.Position) < .3f)
                Assert.InRange(MathF.Max(steps, way), 0, .6f);
        }
    }

    [Fact]
    public void NobodyWalksThroughThePictureOfACounter()
    {
        using var game = new TestGame();
        EnterTownWithSmithy(game);
        var player = PlayerFacade.Instance!;
        player.Warp(game.Game.Scenes.Find<ShopUiTrigger>()!.Transform.Position);
        game.WaitFor(static () => ScreenStates.Shop.IsActive);
        game.RunFor(1);
        var villager = game.Game.Scenes.Find<StaysOutOfPicture>()!.Need<NavAgent>();
        // A third of the flat way from the player to the camera, which is in the middle of the
        // picture while the counter is open.
        var before =
            player.Transform.Position + (Camera.Main!.Transform.Position - player.Transform.Position).Flat() / 3;

        // He is put into the picture by force, since he might never walk there during the test. He
        // has to be invisible .4 seconds later and fully visible again once the counter is closed.
        villager.Warp(before);
        game.RunFor(.4f);
        Assert.Equal(0, villager.Need<SkinnedRenderer>().Visibility);

        PlayerUiTriggerInteractor.Instance!.Hide();
        game.RunFor(2);
        Assert.Equal(1, villager.Need<SkinnedRenderer>().Visibility);
    }

    [Fact]
    public void NobodyGetsStuckInTheFinishedTown()
    {
        const float Patience = 30;

        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("villagers_are_free", false).Value = true;
        foreach (var project in TownProjects.All)
            DataSaveManager.Instance.GetProperty($"{project.Id}_is_met", false).Value = true;
        // The projects are marked as met before the day begins, while the floors are unlocked
        // after it and before the player travels to town.
        game.BeginFirstDay();
        foreach (var floor in CaveList.All.List)
            floor.Unlock();
        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(() => PlayerFacade.Instance!.IsInTown);
        game.RunFor(1);

        var walkers = game.Game.Scenes.FindAll<WalkingPace>().Select(static pace => pace.Need<NavAgent>()).ToList();
        // With too few walkers the loop below would find nobody stuck and prove little.
        Assert.True(walkers.Count > 14);
        // The tuple's parts take their names from the expressions, hence Position and Now below:
        // where the walker last made progress, and when.
        var since = walkers.ToDictionary(
            static walker => walker,
            static walker => (walker.Transform.Position, Time.Now)
        );
        var stuck = new List<string>();
        for (var second = 0; second < 120; second++)
        {
            game.RunFor(1);
            foreach (var walker in walkers)
            {
                var place = walker.Transform.Position;
                // Progress is measured from the last noted place and not from the second before,
                // so slow walkers count as well: one who creeps .02 each second has passed .5
                // after 26 seconds, within the patience of 30.
                if (walker.HasArrived || Vectors.FlatDistance(place, since[walker].Position) > .5f)
                    since[walker] = (place, Time.Now);
                else if (Time.Now - since[walker].Now > Patience)
                {
                    // The clock starts anew after a report, so a walker who remains stuck is
                    // listed again only after another 30 seconds, and the failure shows place and
                    // goal of each case.
                    stuck.Add($"{walker.Name} at {place:0.0} on the way to {walker.Destination:0.0}");
                    since[walker] = (place, Time.Now);
                }
            }
        }
        Assert.Empty(stuck);
    }

    /// <summary>
    /// Many guests want to stand on the same spot. Far from the middle of the world, rounding also swallows the last
    /// steps.
    /// </summary>
    [Fact]
    public void GuestsOfTheTavernArriveWhereTheyGo()
    {
        const int Patience = 15;

        using var game = new TestGame();
        var inside = game.Add(EmptyPurse.TavernInterior());
        // The interior is moved before the spawner is switched on, so that guests appear at the
        // far place from the beginning.
        inside.Transform.Position = new(0, 0, -400);
        inside.GetInChildren<TavernBotsSpawner>(inactive: true)!.GameObject.Active = true;

        var walks = new Dictionary<TavernBot, (Vector3 To, int Seconds)>();
        for (var second = 0; second < 2400; second++)
        {
            game.RunFor(1);
            foreach (var guest in game.Game.Scenes.FindAll<TavernBot>())
            {
                var state = guest.CurrentState;
                var to = guest.Need<NavAgent>().Destination;
                var (before, seconds) = walks.GetValueOrDefault(guest);
                var isWalking = state is TavernBot.State.GoToPoint or TavernBot.State.GoToDisappear;
                // The count grows only while the guest is walking and his goal is the same as a
                // second ago; a new goal or any other state sets it to 0. The first sight of a
                // goal counts 0, so the assertion fails when he has walked towards it for 16 more
                // seconds.
                walks[guest] = (to, isWalking && to == before ? seconds + 1 : 0);
                Assert.InRange(walks[guest].Seconds, 0, Patience);
            }
        }
    }

    [Theory]
    [InlineData(false, -2.5f, 27)]
    [InlineData(true, 27, -16.8f)]
    public void VillagersWaitAtTheMountainUntilAFloorIsWonAndThenMeetAtTheTavern(bool isWon, float x, float z)
    {
        const float Crowd = 2.6f;

        using var game = new TestGame();
        // Set before the town is loaded, so the villagers find the floor won or not from their
        // first choice of a place.
        CaveList.PostGallery.IsUnlocked = isWon;
        EnterTownWithSmithy(game);

        // One villager is enough, but he has to have arrived: somebody who merely passes within
        // 2.6 of the meeting place doesn't count.
        game.WaitFor(
            () =>
                game
                    .Game.Scenes.FindAll<MakesWay>()
                    .Select(static one => one.Need<NavAgent>())
                    .Any(one => one.HasArrived && Vectors.FlatDistance(one.Transform.Position, new(x, 0, z)) < Crowd),
            limit: 240
        );
    }

    [Fact]
    public void APlayerWhoLeapsOutOfTheTavernFindsTheTownAgain()
    {
        using var game = new TestGame();
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        // The load point has to be chosen before the scene is loaded. The wait below then ends
        // only when the town exists but is switched off.
        SinglePlayerLoader.OverrideLoadPoint(SinglePlayerLoader.LoadPoint.TavernInterior);
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => TownAndHub.Instance is { GameObject.Active: false });
        // What the player does in the tavern is counted, too.
        Assert.True(StatisticCounter.Instance!.IsActive);
        // StartTeleport is called only once the trigger can teleport and isn't held, with two more
        // seconds to settle.
        game.WaitFor(static () => TeleportTrigger.Instance is { CanTeleport: true, IsHeld: false });
        game.RunFor(2);

        TeleportTrigger.Instance!.StartTeleport();
        game.WaitFor(static () => PlayerFacade.Instance is { Control.IsLocked: false, IsInTown: true });
        game.RunFor(1);

        Assert.True(TownAndHub.Instance!.GameObject.Active);
        Assert.True(TownAndHub.Instance.CaveHubSwitch!.IsHubLoaded);
        // The town's ground is at height 0 here; a player who fell through it or hung in the air
        // would be off by more than .2.
        Assert.Equal(0, PlayerFacade.Instance!.Transform.Position.Y, tolerance: .2f);
    }

    /// <summary>
    /// One step passes before the agent is returned, so callers set its destination when it is
    /// already part of the running game.
    /// </summary>
    private static NavAgent Walker(TestGame game, Vector3 place, float speed)
    {
        var agent = new NavAgent { Speed = speed };
        game.Add(new GameObject("Walker", at: place) { agent, new MakesWay() });
        game.Step();
        return agent;
    }

    /// <summary>
    /// Both properties are written before the scene loads. It returns a second after the player is
    /// in town and can be controlled, so callers may warp him at once.
    /// </summary>
    private static void EnterTownWithSmithy(TestGame game)
    {
        DataSaveManager.Instance.GetProperty("villagers_are_free", false).Value = true;
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        game.Game.Scenes.Load(MainScene.Key);
        game.WaitFor(static () => PlayerFacade.Instance is { Control.IsLocked: false, IsInTown: true });
        game.RunFor(1);
    }
}
