/*
 * Plays short scenes in a TestGame to check machines that burn, carry, fling, lift or shut in a
 * player. Most tests call Begin, which lays bare ground and adds a player, then add one machine,
 * warp the player to it and let time run in steps. The player and the keys are reached through
 * statics, so a game with a player in it must exist before Player is read, and a pressed key stays
 * down until it is released. Results are checked as ranges or rounded angles, since movement
 * advances in steps.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Drills;
using Torvik.Content.Floors;
using Torvik.Content.Hero;
using Torvik.Enemies.Zones;
using Torvik.Hero;
using Torvik.Machines;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Content.Machines.Tests;

public sealed class ObstacleTests
{
    /// <summary>
    /// Instance is null until a player has been added to the game, so this is read only after Begin
    /// or Players.Player().
    /// </summary>
    private static PlayerFacade Player => PlayerFacade.Instance!;

    [Fact]
    public void AHotGrateIsCrossedUnharmedButNotStoodOn()
    {
        using var game = Begin();
        game.Add(BoilerMachines.HotGrate());
        Player.Warp(new(0, 0, -4));
        game.RunFor(.2f);

        // Walking from Z -4 to beyond 3 means more than 7 units within 3 seconds, which takes him
        // across the origin without a halt.
        InputState.Current.Press(Key.W);
        game.WaitFor(static () => Player.Transform.Position.Z > 3, limit: 3);
        InputState.Current.Release(Key.W);
        Assert.True(Player.Health.IsFull);

        Player.Warp(default);
        game.WaitFor(static () => !Player.Health.IsFull, limit: 2);
        // The health after the first burn is kept, so that a still lower value proves that the
        // grate goes on burning.
        var once = Player.Health.CurrentValue;
        game.WaitFor(() => Player.Health.CurrentValue < once, limit: 2);

        // The player's body was switched off there, as when something carries him away.
        Player.Movement.DisableCharacterController();
        Player.Warp(new(20, 0, 0));
        // Read after the warp, so burns from before do not count. Three seconds is longer than the
        // 2 allowed for a second burn above, and healing in that time is permitted.
        var left = Player.Health.CurrentValue;
        game.RunFor(3);
        Assert.True(Player.Health.CurrentValue >= left);
    }

    [Fact]
    public void APlateTakesAlongAPlayerWhoStandsStillAndACandleStrikesOncePerRound()
    {
        using var game = Begin();
        var machine = game.Add(TurningCandles.Build());
        var start = new Vector3(0, 0, -3);
        Player.Warp(start);
        var (struck, before) = (0, Player.Health.CurrentValue);
        // Counts hits from before the first step, so that a candle passing early is not missed.
        machine.GetInChildren<DamagingObstacle>()!.OnHurt.Add(() => struck++);

        game.RunFor(1);
        var place = Player.Transform.Position.Flat();
        // At 3 units from the centre, a distance of 1.2 to 3 between start and end is a turn of
        // about 23 to 60 degrees.
        Assert.InRange(Vector3.Distance(start, place), 1.2f, 3);
        // He must still be about 3 from the centre: he is taken round with the plate and neither
        // slides off nor is drawn inwards.
        Assert.InRange(place.Length(), 2.8f, 3.2f);

        game.WaitFor(() => struck == 1, limit: 8);
        Assert.True(Player.Health.CurrentValue < before);
        // The candle may still be touching him in this half second, and that must not count as a
        // second hit.
        game.RunFor(.5f);
        Assert.Equal(1, struck);
    }

    /// <summary>Otherwise the platform would press the player through them.</summary>
    [Fact]
    public void WallsStopWhomAPlatformCarries()
    {
        using var game = Begin();
        game.Add(
            new GameObject("Wall", at: new(3, 1, 0), layer: WorldLayers.Walls)
            {
                new BoxCollider { Size = new(1, 4, 9) },
            }
        );
        var platform = game.Add(new GameObject("Platform") { new MovingPlatform { Radius = 4 } });
        Player.Warp(new(0, 0, 0));
        game.RunFor(.2f);

        // The target at X 12 lies far behind the wall, so a player who was carried all the way
        // would end well outside the range below.
        platform.Transform.MoveTo(new(12, 0, 0), 2);
        game.RunFor(2.5f);

        // The wall is 1 thick around X 3, so its near face is at 2.5. At least 1 shows that the
        // platform did carry him before the wall held him.
        Assert.InRange(Player.Transform.Position.X, 1, 2.5f);
    }

    [Fact]
    public void TheIndexLosesSomethingWhenItTurnsAndItsDialTakesPeopleAlong()
    {
        // The cave takes the place of the bare ground, so Begin is not used and the player is
        // added after the cave.
        using var game = new TestGame();
        game.Add(RecordsFloor.RecordsCave());
        game.Add(Players.Player());
        // The combat zones are switched off before the first step, so that no fight disturbs the
        // player.
        foreach (var camp in game.Game.Scenes.FindAll<CombatZone>())
            camp.GameObject.Active = false;
        game.RunFor(.3f);

        var prize = game.Game.Scenes.FindAll<HiddenPrize>().Single(static one => one.Name == "records_fallen_out");
        game.Game.Scenes.FindAll<Lever>().Single(static one => one.Name == "records_lever_outer").DisableLever();
        game.RunFor(1);
        // The prize must not come with the lever itself: it is still hidden after one second and
        // appears within the next 4.
        Assert.False(prize.Prize.Active);
        game.WaitFor(() => prize.Prize.Active, limit: 4);

        var start = new Vector3(0, 0, -16.6f);
        Player.Warp(start);
        game.RunFor(.2f);
        game.Game.Scenes.Find<ReadingLamps>()!.GoOut();
        game.RunFor(3.2f);
        // For a player who stays 16.6 from the origin, a distance of 12 to 20 is a turn of about
        // 42 to 74 degrees.
        Assert.InRange(Vector3.Distance(Player.Transform.Position, start), 12, 20);
    }

    /// <summary>
    /// Pulling back with S aims at the north point, Z 18, and pulling left with A at the east
    /// point, X 18.
    /// </summary>
    [Theory]
    [InlineData(Key.S, 0, 18)]
    [InlineData(Key.A, 18, 0)]
    public void ASlingshotFlingsToThePlaceOppositeToThePull(Key pull, float x, float z)
    {
        using var game = Begin();
        var (north, east) = (new GameObject("North", at: new(0, 0, 18)), new GameObject("East", at: new(18, 0, 0)));
        var (seat, wayOut) = (new GameObject("Seat"), new GameObject("Way out", at: new(0, 0, -4)));
        var way = new Line();
        var machine = new Slingshot
        {
            Seat = seat.Transform,
            LandingPoint = north.Transform,
            OtherLandingPoints = [east.Transform],
            Preview = way,
            WayOut = wayOut.Transform,
            Trigger = new UiTrigger(),
        };
        game.Add(
            new GameObject("Slingshot") { north, east, seat, wayOut, way, machine.Trigger, new Passenger(), machine }
        );
        machine.Trigger.OnSelected.Raise();
        game.WaitFor(() => machine.IsSeated, limit: 2);

        InputState.Current.Press(pull);
        game.RunFor(.5f);
        // While the key is held, the last point of the preview must already be the landing point
        // that the pull selects.
        Assert.InRange(Vectors.FlatDistance(way.Points[^1], new(x, 0, z)), 0, .1f);
        InputState.Current.Release(pull);
        // Letting go of the key is the shot. Control stays locked during the flight, so its return
        // marks the landing.
        game.WaitFor(static () => !Player.Control.IsLocked, limit: 4);

        Assert.InRange(Vectors.FlatDistance(Player.Transform.Position, new(x, 0, z)), 0, .5f);
        Assert.Empty(way.Points);
    }

    [Fact]
    public void ALiftCanTurnToEachOfItsStops()
    {
        using var game = Begin();
        var platform = new GameObject("Platform");
        var (lower, upper) = (Stop(new(0, 0, 5), turn: 0), Stop(new(0, 0, 12), turn: 90));
        game.Add(
            new GameObject("Lift")
            {
                platform,
                lower.GameObject,
                upper.GameObject,
                new Passenger(),
                new Elevator
                {
                    Platform = platform.Transform,
                    TravelPoints = [lower, upper],
                    RotateWhileTraveling = true,
                },
            }
        );

        // The same trigger is raised twice. The first time the ride ends at the upper stop, turned
        // to 90 degrees; the second time, with the platform up there, it ends at 0 again.
        lower.Trigger.OnSelected.Raise();
        game.RunFor(5);
        Assert.Equal(90, MathF.Round(platform.Transform.Angles.Y));
        Assert.InRange(Vectors.FlatDistance(Player.Transform.Position, upper.Landing.Position), 0, .3f);

        lower.Trigger.OnSelected.Raise();
        game.RunFor(3);
        Assert.Equal(0, MathF.Round(platform.Transform.Angles.Y));

        static ElevatorPoint Stop(Vector3 place, float turn)
        {
            var platform = new GameObject("Place", at: place);
            platform.Transform.Angles = new(0, turn, 0);
            var landing = new GameObject("Landing", at: place + new Vector3(4, 0, 0));
            var point = new ElevatorPoint
            {
                TravelPoint = platform.Transform,
                Landing = landing.Transform,
                Trigger = new UiTrigger(),
            };
            // The object need not be kept, because the returned point leads back to it through
            // GameObject, which the lift above uses to adopt it.
            _ = new GameObject("Stop") { platform, landing, point.Trigger, point };
            return point;
        }
    }

    [Fact]
    public void ARingTurnsAsFarAsItIsToldAndShutsBehindAPlayerWhoLeavesTheCave()
    {
        using var game = Begin();
        var ring = new GameObject("Ring");
        var machine = new RotatingMineMechanism
        {
            Ring = ring.Transform,
            ShutAngle = 40,
            Gates = [new(0, 0, 9)],
            ShutsBehindPlayer = true,
        };
        var opened = 0;
        // OnTurned is not raised for each turn: the count stays 0 after the turn to 90 and becomes
        // 1 once the ring is back at 0.
        machine.OnTurned.Add(() => opened++);
        game.Add(new GameObject("Mine") { ring, machine });
        var cave = new GameObject("Cave")
        {
            new BoxCollider { Size = new(30), IsTrigger = true },
            new CaveTrigger { Set = new() },
        };
        game.Add(cave);
        // The trigger needs some time to notice the player before IsPlayerInCave can be true.
        game.RunFor(.2f);
        Assert.True(CaveTrigger.IsPlayerInCave);

        machine.RotateRing(90);
        Assert.True(Player.Control.IsLocked);
        game.RunFor(RotatingMineMechanism.TurnSeconds + .2f);
        Assert.Equal((90, 0), (MathF.Round(ring.Transform.LocalAngles.Y), opened));
        machine.RotateRing();
        game.RunFor(RotatingMineMechanism.TurnSeconds + .2f);
        Assert.Equal((0, 1), (MathF.Round(ring.Transform.LocalAngles.Y), opened));

        // The cave's box is 30 wide and so ends at X 15. At 25 he is outside it but still on the
        // ground, which ends at 30.
        Player.Warp(new(25, 0, 0));
        game.RunFor(1);
        Assert.Equal(0, machine.Angle);
        game.RunFor(RotatingMineMechanism.TurnSeconds);
        Assert.Equal(40, MathF.Round(ring.Transform.LocalAngles.Y));
    }

    [Fact]
    public void WhatMovesCanTakeTheGroundWithIt()
    {
        using var game = Begin();
        game.Add(new NavSurface { Size = new(60, 10, 60) });
        // The wall is as wide as the ground, so no path leads round it. Reach holds half of its
        // width and depth, 30 and 1 for 60 and 2.
        var wall = game.Add(
            new GameObject("Wall", at: new(0, 1, 0), layer: WorldLayers.Walls)
            {
                new BoxCollider { Size = new(60, 4, 2) },
                new NavMeshUpdater { Reach = new(30, 4, 1) },
            }
        );
        Assert.Equal(NavPathStatus.Partial, Way());

        // At Z -20 the wall is behind both ends of the path, -9 and 9, so the ground it left must
        // be walkable again. At 4 it parts them once more.
        wall.Transform.Position = new(0, 1, -20);
        game.RunFor(.5f);
        Assert.Equal(NavPathStatus.Complete, Way());

        wall.Transform.Position = new(0, 1, 4);
        game.RunFor(.5f);
        Assert.Equal(NavPathStatus.Partial, Way());

        NavPathStatus Way()
        {
            // A new path for each question keeps the status of an earlier search out of the
            // answer.
            var path = new NavPath();
            game.Game.Navigation.FindPath(new(0, 0, -9), new(0, 0, 9), path);
            return path.Status;
        }
    }

    /// <summary>Begins with a player on bare ground.</summary>
    internal static TestGame Begin()
    {
        var game = new TestGame();
        // The box is 1 high around Y -0.5, so its top is at 0, and it reaches 30 units to each
        // side.
        game.Add(
            new GameObject("Ground", at: new(0, -.5f, 0), layer: WorldLayers.Ground)
            {
                new BoxCollider { Size = new(60, 1, 60) },
            }
        );
        game.Add(Players.Player());
        // Gives the player time to settle on the ground before a test moves him. The caller owns
        // the game and disposes of it.
        game.RunFor(.3f);
        return game;
    }
}
