/*
 * Lets agents walk over flat ground in a test game and checks how they move: speed, stopping,
 * corners, crowds, doors and interference from outside. A test adds ground, obstacles and agents,
 * sets a Destination, and then steps the game until a condition holds or a time limit runs out.
 * NextPosition is where the agent itself has got to; the Transform follows it unless
 * UpdatePosition is off. Some tests measure inside the condition passed to WaitFor or RunUntil, so
 * that the way is checked and not only its end.
 */
namespace Engine.Tests;

public sealed class NavAgentTests
{
    /// <summary>
    /// Wraps the agent in an object of its own at the given place and hands the agent back, so that
    /// a test can steer it directly.
    /// </summary>
    private static NavAgent Add(TestGame game, Vector3 at, NavAgent? agent = null)
    {
        agent ??= new NavAgent();
        game.Add(new GameObject("Agent", at: at) { agent });
        return agent;
    }

    /// <summary>
    /// The floor is calculated and lies at height 0 everywhere, so no collider is needed for it.
    /// </summary>
    private static void AddGround(TestGame game) =>
        game.Add(new NavSurface { Size = new(80, 10, 80), Floor = static (_, _) => 0 });

    [Fact]
    public void ItWalksSmoothlyAndStopsInFrontOfItsGoal()
    {
        using var game = new TestGame();
        AddGround(game);
        // The rock stands 0.2 beside the straight line, right in the way, so that the agent has to
        // go round it.
        game.Add(new NavObstacle { Centre = new(10, 0, 0.2f), Radius = 3 });
        var agent = Add(game, default, new NavAgent { StoppingDistance = 2, Speed = 6 });
        Assert.True(agent.IsOnMesh);
        agent.Destination = new(20, 0, 0);
        Assert.True(agent.IsPathPending);
        // The path is still pending, so this is the straight distance of 20 and not the longer way
        // round the rock.
        Assert.Equal(20, agent.RemainingDistance, 0.1f);
        Assert.False(agent.HasArrived);

        float fastest = 0;
        var last = agent.Transform.Position;
        game.WaitFor(
            () =>
            {
                var now = agent.Transform.Position;
                // Frames of 1/60 s turn the distance per frame into a speed. A jump would show up
                // here as well, which the agent's own Velocity might hide.
                fastest = MathF.Max(fastest, Vector3.Distance(last, now) * 60);
                // The rock's radius is 3; the rest is the room the agent must keep for its own
                // width.
                Assert.True(Vector3.Distance(now, new(10, 0, 0.2f)) > 3.3f, now + "");
                last = now;
                return agent.HasArrived;
            },
            10
        );
        Assert.InRange(fastest, 5.9f, 6.2f);
        Assert.Equal(NavPathStatus.Complete, agent.Status);
        game.RunFor(0.5f);
        // It brakes about 2 before the goal, its StoppingDistance, and may roll on a little after
        // HasArrived turns true.
        Assert.InRange(Vector3.Distance(agent.Transform.Position, new(20, 0, 0)), 1.6f, 2.1f);
        Assert.Equal(0, agent.Velocity.Length(), 0.01f);
        Assert.True(agent.Transform.Forward.X > 0.7f);
    }

    /// <summary>
    /// This must work even with few frames a second, when one step may lead beyond the goal and into the wall.
    /// </summary>
    [Fact]
    public void ItStandsStillAtAGoalBesideAWall()
    {
        using var game = new TestGame();
        AddGround(game);
        game.Add(new NavObstacle { Radius = 3 });
        for (var i = 0; i < 200; i++)
        {
            var (sine, cosine) = MathF.SinCos(i);
            var agent = Add(game, new(cosine * 8, 0, sine * 8), new NavAgent { Avoids = false });
            (sine, cosine) = MathF.SinCos(i * 1.7f);
            // The goals lie 2.5 to 4.4 from the middle of a rock with a radius of 3, so some are
            // inside it, some at its edge and some in the open.
            agent.Destination = new Vector3(cosine, 0, sine) * (2.5f + i % 20 * .1f);
        }
        for (var frame = 0; frame < 8 * 30; frame++)
            game.Step(1 / 30f);

        // After eight seconds the velocity must be exactly zero. There is no tolerance, so an
        // agent that trembles on the spot fails.
        Assert.All(game.Game.Scenes.FindAll<NavAgent>(), static agent => Assert.Equal(default, agent.Velocity));
    }

    /// <summary>
    /// Otherwise an agent that is there before the ground would leave a hole in it, and stand there for good.
    /// </summary>
    [Fact]
    public void ItIsNoWallForTheGroundThatIsBuiltUnderIt()
    {
        using var game = new TestGame();
        var agent = Add(game, default);
        agent.GameObject.Add(new CapsuleCollider { Height = 2, Centre = Vector3.UnitY });
        // This frame lets the agent and its collider be there before the ground is added.
        game.Step();
        AddGround(game);
        agent.Destination = new(0, 0, 20);
        game.WaitFor(() => agent.HasArrived, 12);

        var path = new NavPath();
        Assert.True(game.Game.Navigation.FindPath(new(-5, 0, 0), new(5, 0, 0), path));
        // The way leads through the place where the agent stood at first. Just two corners mean a
        // straight line, so no hole was left there.
        Assert.Equal(2, path.Corners.Count);
    }

    [Fact]
    public void HasteMakesItFasterForAWhile()
    {
        using var game = new TestGame();
        AddGround(game);
        var agent = Add(game, default, new NavAgent { Speed = 3 });
        agent.Destination = new(30, 0, 0);
        game.RunFor(.5f);
        // Half a second is enough to reach the new speed each time. Haste multiplies Speed: 3 * 2
        // = 6, and with 1 it is back at 3.
        Assert.Equal(3, agent.Velocity.Length(), .1f);

        agent.Haste = 2;
        game.RunFor(.5f);
        Assert.Equal(6, agent.Velocity.Length(), .1f);

        agent.Haste = 1;
        game.RunFor(.5f);
        Assert.Equal(3, agent.Velocity.Length(), .1f);
    }

    /// <summary>An agent that is pushed about may stop anywhere, even a hair's breadth beside a corner.</summary>
    [Fact]
    public void ItGetsRoundCornersFromWhereverItStands()
    {
        const float Cell = .4f;
        const float Hair = 4e-5f;

        using var game = new TestGame();
        AddGround(game);
        game.Add(new NavObstacle { Centre = new(0, 0, 0), Radius = 2 });
        var agents = new List<NavAgent>();
        // A grid of 19 x 19 places, each with three small shifts in x, puts agents just left and
        // just right of the same lines.
        for (int x = -9; x <= 9; x++)
        for (int z = -9; z <= 9; z++)
            foreach (float beside in (float[])[-Hair, Hair, .1f])
            {
                var place = new Vector3(x * Cell + beside, 0, z * Cell + .03f);
                // Places that the rock makes unwalkable are left out, for no agent could start
                // there.
                if (!game.Game.Navigation.Sample(place, .01f, out _))
                    continue;
                var agent = Add(game, place, new NavAgent { Avoids = false });
                // The goal lies opposite and twice as far out, so the straight way would lead
                // through the middle of the rock.
                agent.Destination = -place * 2;
                agents.Add(agent);
            }

        game.RunFor(12);

        // Lists where the stuck agents stand, so that a failure shows the places to look at.
        Assert.Empty(agents.Where(static agent => !agent.HasArrived).Select(static agent => agent.Transform.Position));
    }

    [Fact]
    public void ItFollowsAMovingGoalAndObeysStopAndWarp()
    {
        using var game = new TestGame();
        AddGround(game);
        var agent = Add(game, default);
        for (int i = 0; i < 180; i++)
        {
            // A new goal in each frame must not keep the agent from getting on. The last one is at
            // z = 8.95.
            agent.Destination = new(10, 0, i * 0.05f);
            game.Step();
        }
        Assert.True(Vector3.Distance(agent.Transform.Position, new(10, 0, 9)) < 1.5f);

        agent.Destination = new(-30, 0, 0);
        game.RunFor(0.5f);
        agent.IsStopped = true;
        // Time to come to rest, so that the place noted next is final.
        game.RunFor(0.5f);
        var stood = agent.Transform.Position;
        game.RunFor(0.5f);
        Assert.Equal(stood, agent.Transform.Position);
        agent.IsStopped = false;
        game.RunFor(0.5f);
        Assert.NotEqual(stood, agent.Transform.Position);

        // Warp puts the agent down on the ground, from 0.5 to 0, and drops its path. Where there
        // is no ground it returns false and the agent is off the mesh.
        Assert.True(agent.Warp(new(30, 0.5f, 30)));
        Assert.True(Vector3.Distance(new(30, 0, 30), agent.Transform.Position) < 0.001f);
        Assert.False(agent.HasPath);
        Assert.False(agent.Warp(new(300, 0, 0)));
        Assert.False(agent.IsOnMesh);
    }

    [Fact]
    public void OthersMayMoveTheObjectAndItNeedNotMoveIt()
    {
        using var game = new TestGame();
        AddGround(game);
        var pushed = Add(game, default);
        var ghost = Add(game, new(0, 0, 10), new NavAgent { UpdatePosition = false, UpdateRotation = false });
        pushed.Destination = new(20, 0, 0);
        ghost.Destination = new(20, 0, 10);
        game.RunFor(0.5f);
        // A position written from outside wins: the agent goes on from there and finds its way
        // back to z = 0.
        pushed.Transform.Position = new(5, 0, -20);
        game.RunFor(0.1f);
        Assert.Equal(-20, pushed.NextPosition.Z, 0.5f);
        game.WaitFor(() => pushed.HasArrived, 10);
        Assert.Equal(0, pushed.Transform.Position.Z, 0.3f);

        // With both updates off the object stays where and as it was, while NextPosition walks on.
        Assert.Equal(new Vector3(0, 0, 10), ghost.Transform.Position);
        Assert.Equal(Vector3.UnitZ, ghost.Transform.Forward);
        Assert.True(ghost.NextPosition.X > 15);
    }

    [Fact]
    public void ItWalksOutOfARockThatAppearsAroundIt()
    {
        using var game = new TestGame();
        AddGround(game);
        var agent = Add(game, new(0.5f, 0, 0));
        game.Step();
        game.Add(new NavObstacle { Radius = 1 });
        for (int i = 0; i < 60; i++)
        {
            var before = agent.Transform.Position;
            game.Step();
            // The agent starts inside the rock and has to walk out: 0.15 a frame is the limit, so
            // it may not be set outside in one jump.
            Assert.True(Vector3.Distance(before, agent.Transform.Position) < 0.15f);
        }
        Assert.InRange(agent.Transform.Position.Length(), 1.3f, 2.2f);
        agent.Destination = new(-10, 0, 0);
        game.WaitFor(() => agent.HasArrived, 5);
    }

    [Fact]
    public void ACrowdCrossesWithoutRunningIntoEachOther()
    {
        using var game = new TestGame();
        AddGround(game);
        var agents = new List<NavAgent>();
        for (int i = 0; i < 24; i++)
        {
            // 24 agents stand evenly on a circle of radius 12, each bound for the opposite point,
            // so they all meet in the middle.
            var (sine, cosine) = MathF.SinCos(i * MathF.PI / 12);
            var at = new Vector3(sine, 0, cosine) * 12;
            var agent = Add(game, at);
            agent.Destination = -at;
            agents.Add(agent);
        }
        float deepest = 0;
        bool done = game.RunUntil(
            () =>
            {
                foreach (var agent in agents)
                foreach (var other in agents)
                    if (agent != other)
                        deepest = MathF.Max(deepest, 1.3f - Vector3.Distance(agent.NextPosition, other.NextPosition));
                return agents.TrueForAll(agent => agent.RemainingDistance < 1);
            },
            15
        );
        Assert.True(done, $"{agents.Count(agent => agent.RemainingDistance >= 1)} did not arrive");
        Assert.True(deepest < 0.6f, $"overlap of {deepest}");
    }

    [Fact]
    public void AThrongGetsThroughANarrowDoor()
    {
        using var game = new TestGame();
        AddGround(game);
        // The walls reach from x = 1 to 21 on either side and leave a door of 2. There is also a
        // way round their outer ends, but it is far longer.
        game.Add(new NavObstacle { Centre = new(-11, 0, 0), Size = new(20, 2, 1) });
        game.Add(new NavObstacle { Centre = new(11, 0, 0), Size = new(20, 2, 1) });
        var agents = new List<NavAgent>();
        for (int i = 0; i < 18; i++)
        {
            // The integer division i / 6 makes three rows of six, at z = -5, -7 and -9. The goals
            // mirror them behind the door.
            var agent = Add(game, new((i % 6 - 2.5f) * 2, 0, -5 - i / 6 * 2));
            agent.Destination = new((i % 6 - 2.5f) * 2, 0, 5 + i / 6 * 2);
            agents.Add(agent);
        }

        Assert.True(
            game.RunUntil(() => agents.TrueForAll(agent => agent.NextPosition.Z > 2), 25),
            $"{agents.Count(agent => agent.NextPosition.Z < 0)} are still before the door"
        );
    }

    [Theory]
    [InlineData(1.3f)]
    [InlineData(1.8f)]
    public void ABroadAgentSqueezesPastOthersWhoStandInTheDoor(float aside)
    {
        using var game = new TestGame();
        AddGround(game);
        game.Add(new NavObstacle { Centre = new(-13, 0, 0), Size = new(20, 2, 1) });
        game.Add(new NavObstacle { Centre = new(13, 0, 0), Size = new(20, 2, 1) });
        // The door is 6 wide. At 1.3 to each side the two are 2.6 apart from centre to centre,
        // just the width of the broad agent, so it cannot pass between them without pressing
        // against them.
        foreach (float x in (ReadOnlySpan<float>)[-aside, aside])
            Add(game, new(x, 0, 0), new NavAgent { Avoids = false });
        var agent = Add(game, new(0, 0, -6), new NavAgent { Radius = 1.3f, Speed = 4 });
        agent.Destination = new(0, 0, 6);

        game.WaitFor(() => agent.HasArrived, 12);
    }

    [Fact]
    public void AWorkingCrowdLeavesNoGarbage()
    {
        using var game = new TestGame();
        AddGround(game);
        for (int i = 0; i < 60; i++)
            game.Add(new NavObstacle { Centre = new(i % 8 * 8 - 30, 0, i / 8 * 8 - 30), Radius = 1 });
        var agents = new List<NavAgent>();
        for (int i = 0; i < 30; i++)
            agents.Add(Add(game, new(i, 0, 4)));
        void Run()
        {
            for (int i = 0; i < 300; i++)
            {
                // The goal moves with every update, so the agents have to look for new ways all
                // the time.
                foreach (var agent in agents)
                    agent.Destination = new(MathF.Sin(i * 0.01f) * 30, 0, 20);
                game.Game.Navigation.Update(1 / 60f);
            }
        }
        // The first run warms up, so that buffers that grow once and code compiled on first use do
        // not count in the measured one.
        Run();
        Assert.InRange(Garbage.Of(Run), 0, 1000);
    }
}
