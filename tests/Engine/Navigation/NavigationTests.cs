/*
 * Checks the navigation itself: which ground is walkable, and which paths FindPath, Sample and
 * Walk give on it. A test puts boxes, surfaces, rocks or links into a game and asks straight away,
 * mostly without a frame in between, so a query has to take the latest changes into account. The
 * NavPath passed in is filled anew by each call and therefore reused. Expected lengths and places
 * follow from the sizes of the boxes, and the ranges leave room for the distance kept from walls.
 */
namespace Engine.Tests;

public sealed class NavigationTests
{
    /// <summary>
    /// The box lies around its centre, so a floor 2 thick at y = -1 has its top at 0.
    /// </summary>
    private static GameObject Box(string name, Vector3 centre, Vector3 size, Vector3 turn = default) =>
        new(name, at: centre, turn: turn) { new BoxCollider { Size = size } };

    /// <summary>A hall of 40 x 40 with a wall across it. The wall has a door of 3 in the middle.</summary>
    private static NavSurface Hall(TestGame game)
    {
        var surface = new NavSurface { Size = new(40, 20, 40) };
        game.Add(Box("Floor", new(0, -1, 0), new(40, 2, 40)));
        // The walls are 18.5 wide around x = -10.75 and 10.75, so each ends 1.5 from the middle.
        game.Add(Box("West wall", new(-10.75f, 2, 0), new(18.5f, 4, 1)));
        game.Add(Box("East wall", new(10.75f, 2, 0), new(18.5f, 4, 1)));
        game.Add(surface);
        return surface;
    }

    private static NavObstacle Rock(Vector3 at, float radius = 1) => new() { Centre = at, Radius = radius };

    [Fact]
    public void PathsLeadThroughDoorsAndObstaclesComeAndGo()
    {
        using var game = new TestGame();
        Hall(game);
        var navigation = game.Game.Navigation;
        var path = new NavPath();
        Assert.True(navigation.FindPath(new(-15, 0, -10), new(-15, 0, 10), path));
        // By way of the middle of the door it would be twice 18.03, about 36. Cutting the corners
        // saves a little.
        Assert.InRange(path.Length, 35, 37);
        Assert.InRange(path.Corners.Count, 3, 6);
        Assert.Contains(path.Corners, corner => MathF.Abs(corner.X) < 1.2f && MathF.Abs(corner.Z) < 2);
        AssertWalkable(game, path);

        // Two rocks overlap in the door, so it is only open when both are gone.
        var first = game.Add(Rock(new(-0.3f, 0.5f, 0)));
        var second = game.Add(Rock(new(0.4f, 0.5f, 0)));
        Assert.False(navigation.FindPath(new(-15, 0, -10), new(-15, 0, 10), path));
        Assert.Equal(NavPathStatus.Partial, path.Status);
        // A partial path ends on the near side of the wall.
        Assert.True(path.Corners[^1].Z < 0);
        first.GameObject.Destroy();
        // The destroyed rock is followed by a frame, while switching off the second one has to
        // work at once.
        game.Step();
        Assert.False(navigation.FindPath(new(-15, 0, -10), new(-15, 0, 10), path));
        second.Enabled = false;
        Assert.True(navigation.FindPath(new(-15, 0, -10), new(-15, 0, 10), path));

        // The start lies off the ground, so there is no path at all, and the corners of the last
        // one must be gone.
        Assert.False(navigation.FindPath(new(100, 0, 0), new(0, 0, 0), path));
        Assert.Equal(NavPathStatus.Invalid, path.Status);
        Assert.Empty(path.Corners);
    }

    [Fact]
    public void NobodyWalksRoundTheHouseToStandALittleNearer()
    {
        using var game = new TestGame();
        Hall(game);
        // The goal is inside the wall and the rock is centred on it, so the ground before and
        // behind the wall is about equally near to it.
        var goal = new Vector3(-12, 0, .3f);
        game.Add(Rock(goal, radius: 3));
        var path = new NavPath();

        Assert.False(game.Game.Navigation.FindPath(new(-15, 0, -8), goal, path));

        // The path ends before the wall after a few metres. Going through the door to the other
        // side would take more than 25.
        Assert.InRange(path.Corners[^1].Z, -5, -2);
        Assert.InRange(path.Length, 3, 9);
    }

    /// <summary>
    /// The ground nearest to a rock may be the corner behind it, which nobody can reach before the rock is gone.
    /// </summary>
    [Fact]
    public void APathToARockEndsInFrontOfIt()
    {
        using var game = new TestGame();
        Hall(game);
        // The boxes form a passage that is closed at x = -4 and open at x = 12, with 3.6 between
        // its sides.
        game.Add(Box("End of a passage", new(-4, 2, -10), new(.4f, 4, 4)));
        foreach (var z in (float[])[-8, -12])
            game.Add(Box("Side of a passage", new(4, 2, z), new(16, 4, .4f)));
        var rock = new Vector3(-.8f, 0, -10);
        // The rock fills the passage from x = -1.9 to 0.7. Its back edge is 1.1 from the goal and
        // its front edge 1.5, so the cut-off pocket behind it is nearer than any place that can be
        // reached.
        game.Add(Rock(rock with { X = -.6f }, radius: 1.3f));
        var path = new NavPath();

        Assert.False(game.Game.Navigation.FindPath(new(15, 0, -10), rock, path));

        // At least 1.5 means in front of the rock; the pocket's edge would be closer.
        Assert.InRange(Vector3.Distance(path.Corners[^1], rock), 1.5f, 2.7f);
    }

    /// <summary>
    /// Walks each leg between neighbouring corners in a straight line over the ground. The first
    /// attempt that gets through is enough.
    /// </summary>
    private static void AssertWalkable(TestGame game, NavPath path)
    {
        for (int i = 1; i < path.Corners.Count; i++)
        {
            var (from, to) = (path.Corners[i - 1], path.Corners[i]);
            // The way may run exactly between two rows of cells, one of them blocked. Then the other one is free.
            var aside = Vector3.Normalize(Vector3.Cross(to - from, Vector3.UnitY)) * 0.02f;
            bool isFree =
                game.Game.Navigation.Walk(from, to, out _)
                || game.Game.Navigation.Walk(from + aside, to + aside, out _)
                || game.Game.Navigation.Walk(from - aside, to - aside, out _);
            Assert.True(isFree, $"leg {i} of {path.Corners.Count}: {from} {to}");
        }
    }

    [Fact]
    public void PathsThroughACaveOfRocksAreWalkableAndNearlyAsShortAsCanBe()
    {
        using var game = new TestGame();
        game.Add(
            new NavSurface { Size = new(100, 10, 100), Floor = static (x, z) => MathF.Sin(x / 9) + MathF.Cos(z / 7) }
        );
        // The fixed seed gives the same rocks and the same ways on each run.
        var random = new Random(4);
        for (int i = 0; i < 500; i++)
        {
            var at = new Vector3(random.NextSingle() * 100 - 50, 0, random.NextSingle() * 100 - 50);
            // The same formula as the floor's, so the rocks sit on the ground and block it.
            at.Y = MathF.Sin(at.X / 9) + MathF.Cos(at.Z / 7);
            game.Add(Rock(at, 0.9f));
        }
        var path = new NavPath();
        int complete = 0;
        float detour = 0;
        for (int i = 0; i < 200; i++)
        {
            var from = new Vector3(random.NextSingle() * 90 - 45, 0, random.NextSingle() * 90 - 45);
            var to = new Vector3(random.NextSingle() * 90 - 45, 0, random.NextSingle() * 90 - 45);
            if (!game.Game.Navigation.FindPath(from, to, path))
                continue;
            complete++;
            // The ratio of the path to the straight line between its ends. Dividing by at least 1
            // keeps very short ways from distorting the average.
            detour += path.Length / MathF.Max(1, Vector3.Distance(path.Corners[0], path.Corners[^1]));
            AssertWalkable(game, path);
        }
        // Enough paths must be found at all, or the average and the checks of the legs would say
        // little.
        Assert.True(complete > 150, $"{complete} complete");
        Assert.InRange(detour / complete, 1, 1.15f);
    }

    [Fact]
    public void WhatStandsOnACalculatedFloorIsInTheWay()
    {
        using var game = new TestGame();
        game.Add(new NavSurface { Size = new(40, 10, 40), Floor = static (_, _) => 0 });
        // The house is added after the surface and still has to count.
        game.Add(new GameObject("House", new(0, 2, 0)) { new BoxCollider { Size = new(6, 4, 6) } });

        var path = new NavPath();
        Assert.True(game.Game.Navigation.FindPath(new(-8, 0, 0), new(8, 0, 0), path));
        // Straight through would be 16. Round the corners of the house, at 3 to each side, it is
        // at least 17.7.
        Assert.True(path.Length > 17);
        Assert.False(game.Game.Navigation.Sample(Vector3.Zero, 1, out _));
    }

    [Fact]
    public void BridgesRampsAndTheWayBelowAreFloorsOfTheirOwn()
    {
        using var game = new TestGame();
        game.Add(Box("Floor", new(0, -1, 0), new(40, 2, 40)));
        game.Add(Box("Bridge", new(0, 4.8f, 0), new(12, 0.4f, 4)));
        // Half the ramp's length, 5.1, rises by 2.55 at 30 degrees. That brings its upper end to
        // the bridge's top at y = 5 and its foot slightly into the floor near x = -14.6.
        game.Add(Box("Ramp", new(-10.2f, 2.28f, 0), new(10.2f, 0.4f, 4), turn: new(0, 0, 30)));
        game.Add(new NavSurface { Size = new(40, 20, 40) });
        var navigation = game.Game.Navigation;

        // The same x and z asked at two heights must find two floors, the bridge at 5 and the
        // ground at 0.
        Assert.True(navigation.Sample(new(0, 5.5f, 0), 2, out var above));
        Assert.Equal(5, above.Y, 0.05f);
        Assert.True(navigation.Sample(new(0, 0.5f, 0), 2, out var below));
        Assert.Equal(0, below.Y, 0.05f);

        var path = new NavPath();
        Assert.True(navigation.FindPath(below, above, path));
        // The way up first leads out to the foot of the ramp and then back, though the goal lies
        // right overhead.
        Assert.True(path.Length > 20);
        Assert.True(navigation.FindPath(new(0, 0, -8), new(0, 0, 8), path));
        // Straight on below the bridge: 16 from z = -8 to 8.
        Assert.Equal(16, path.Length, 0.5f);
    }

    [Fact]
    public void AgentsKeepOffTheEdgeOfTheGroundUnderABridgeToo()
    {
        using var game = new TestGame();
        game.Add(Box("Floor", new(-10, -1, 0), new(20, 2, 40)));
        // The floor ends at x = 0 and the bridge above it at -0.4, so the strip along the edge is
        // partly covered.
        game.Add(Box("Bridge", new(-6.4f, 4.8f, 0), new(12, 0.4f, 4)));
        game.Add(new NavSurface { Size = new(40, 20, 40) });
        var navigation = game.Game.Navigation;

        Assert.True(navigation.Sample(new(0, 0, 10), 2, out var inTheOpen));
        Assert.True(navigation.Sample(new(0, 0, 0), 2, out var below));
        // Both points are asked for right at the edge and have to be moved inwards by the same
        // distance, with the bridge overhead or without.
        Assert.Equal(inTheOpen.X, below.X, 0.01f);
    }

    [Fact]
    public void PartsOfTheLevelCanBeLookedAtAnew()
    {
        using var game = new TestGame();
        game.Add(Box("West", new(-12, -1, 0), new(16, 2, 20)));
        game.Add(Box("East", new(12, -1, 0), new(16, 2, 20)));
        var surface = new NavSurface { Size = new(40, 20, 20) };
        game.Add(surface);
        // The rock stands on the west bank, within the part that is rebuilt later.
        var rock = game.Add(Rock(new(-4.5f, 0, 7)));
        var path = new NavPath();
        Assert.False(game.Game.Navigation.FindPath(new(-10, 0, 0), new(10, 0, 0), path));

        game.Add(Box("Bridge", new(0, -0.2f, 0), new(10, 0.4f, 4)));
        // The second argument is half the size, so this covers x from -6 to 6, with the whole gap
        // and the bridge in it.
        surface.Rebuild(Bounds.Around(default, new(6, 3, 10)));
        Assert.True(game.Game.Navigation.FindPath(new(-10, 0, 0), new(10, 0, 0), path));

        // The rebuild must keep the rock's hold on the ground and also let go of it afterwards.
        // The place asked for is 0.7 from its centre.
        rock.Enabled = false;
        Assert.True(game.Game.Navigation.Sample(new(-5.2f, 0, 7), 0.5f, out _));
    }

    [Fact]
    public void GroundMayVanishWhileItsWaysAreBeingFoundAndAfterwards()
    {
        bool isReady = false;
        // Each round starts afresh and lets the building go one step further before the ground
        // vanishes, so that every stage is interrupted once. The last round is the one in which
        // BuildOn reports that nothing is left to do.
        for (int steps = 1; !isReady; steps++)
        {
            using var game = new TestGame();
            var isles = Enumerable.Range(0, 4).Select(i => Box("Isle", new(i * 10 - 15, -1, 0), new(6, 2, 6))).ToList();
            isles.ForEach(isle => game.Add(isle));
            var surface = new NavSurface { Size = new(40, 20, 20) };
            game.Add(surface);
            for (int i = 0; i < steps && !isReady; i++)
                isReady = !surface.BuildOn();

            isles[1].Active = isles[2].Active = isles[3].Active = false;
            surface.Rebuild(surface.Bounds);
            // BuildOn does a piece of the work and returns true while there is more.
            while (surface.BuildOn()) { }
            surface.PrepareSearch();

            // The first isle, x from -18 to -12, is still there and walkable. The third, around x
            // = 5, must be gone.
            Assert.True(game.Game.Navigation.FindPath(new(-17, 0, 0), new(-13, 0, 0), new NavPath()));
            Assert.False(game.Game.Navigation.Sample(new(5, 0, 0), 1, out _));
        }
    }

    [Fact]
    public void AreasAndTheirCostsDecideTheWay()
    {
        using var game = new TestGame();
        var surface = Hall(game);
        var navigation = game.Game.Navigation;
        navigation.Areas[5] = "Mud";
        // With half sizes of 6 the mud reaches from x = -6 to 6, across the straight way of 24.
        surface.SetArea(Bounds.Around(new(0, 0, -10), new(6, 1, 6)), 5);
        var path = new NavPath();
        var (from, to) = (new Vector3(-12, 0, -10), new Vector3(12, 0, -10));

        Assert.True(navigation.FindPath(from, to, path));
        Assert.Equal(24, path.Length, 0.3f);
        Assert.True(navigation.FindPath(from, to, path, ~navigation.Areas.Mask("Mud")));
        Assert.True(path.Length > 24.8f);
        // The nearest ground without mud is 6 away, beyond the 3 searched.
        Assert.False(navigation.Sample(new(0, 0, -10), 3, out _, navigation.Areas.Mask("Walkable")));
        Assert.False(navigation.Walk(from, to, out var reached, navigation.Areas.Mask("Walkable")));
        Assert.Equal(-6, reached.X, 0.5f);
        // Going through costs 12 of mud at 9 each, far more than the way round of about 29, so now
        // the path avoids it without a mask.
        navigation.Areas.SetCost(5, 9);
        Assert.True(navigation.FindPath(from, to, path));
        Assert.True(path.Length > 24.8f);
    }

    [Fact]
    public void LinksCrossGaps()
    {
        using var game = new TestGame();
        game.Add(Box("West", new(-12, -1, 0), new(16, 2, 20)));
        // The east side is 2 lower, with its top at y = -2, and the gap between the two is 8 wide.
        game.Add(Box("East", new(12, -3, 0), new(16, 2, 20)));
        game.Add(new NavSurface { Size = new(40, 20, 20) });
        var link = new NavLink
        {
            From = new(-5, 0, 3),
            To = new(5, -2, 3),
            TwoWay = false,
        };
        game.Add(link);
        var navigation = game.Game.Navigation;
        var path = new NavPath();
        var (west, east) = (new Vector3(-15, 0, 0), new Vector3(15, -2, 0));

        Assert.True(navigation.FindPath(west, east, path));
        // The link leads one way only, so there is no way back. Leaving out the area "Jump" also
        // closes it, though the test never sets an area on the link.
        Assert.False(navigation.FindPath(east, west, path));
        Assert.False(navigation.FindPath(west, east, path, ~navigation.Areas.Mask("Jump")));
        link.Enabled = false;
        Assert.False(navigation.FindPath(west, east, path));
        link.Enabled = true;

        var agent = new NavAgent();
        game.Add(new GameObject("Jumper", at: west) { agent });
        agent.Destination = east;
        // The order matters: the agent has to be seen on the link, then off it, and only then at
        // its goal.
        game.WaitFor(() => agent.IsOnLink, 10);
        game.WaitFor(() => !agent.IsOnLink, 10);
        game.WaitFor(() => agent.HasArrived, 10);
        Assert.Equal(-2, agent.Transform.Position.Y, 0.05f);

        agent.AutoTraverseLinks = false;
        agent.Warp(west);
        agent.Destination = east;
        game.WaitFor(() => agent.IsOnLink, 10);
        // Without AutoTraverseLinks the agent waits on the link until CompleteLink is called,
        // which puts it at the far end, x = 5, from where it walks on to the same goal.
        game.RunFor(1);
        Assert.True(agent.IsOnLink);
        agent.CompleteLink();
        Assert.Equal(5, agent.NextPosition.X, 0.6f);
        game.WaitFor(() => agent.HasArrived, 10);
    }
}
