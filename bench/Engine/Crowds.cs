/*
 * Lays out a field of obstacles, builds a walkable surface over it and times searches, changes and
 * moving agents on it. The order matters: rocks are placed and the game stepped before the surface
 * is built, and the later parts use that surface in whatever state the earlier ones left it.
 * Ground and rocks share one random sequence with the agents, so an extra draw early on moves
 * everything after it.
 */
namespace Bench.Engine;

/// <summary>Measures paths through a cave of 160 x 160 units with 1,500 rocks, and a hundred agents in it.</summary>
internal sealed class Crowds : Section
{
    private const int RockCount = 1500;
    private const int AgentCount = 100;

    public override void Run(Game game)
    {
        // The fixed seed gives the same field in each run, so times can be compared.
        var random = new Random(4);
        var surface = new NavSurface { Size = new(160, 20, 160) };
        game.Scenes.Active.Add(
            new GameObject("ground")
            {
                new BoxCollider { Size = new(160, 1, 160) },
                surface,
            }
        );
        var rocks = new NavObstacle[RockCount];
        for (int i = 0; i < RockCount; i++)
        {
            rocks[i] = new NavObstacle();
            game.Scenes.Active.Add(new GameObject("rock", at: Somewhere(random)) { rocks[i] });
        }
        game.Step();

        var path = new NavPath();
        int next = 0;
        Measure("building the surface", surface.Build);
        Measure(
            "100 paths from end to end",
            () =>
            {
                // The ends run against each other: i = 0 goes from z = -50 to 50, i = 50 straight
                // along z = 0. All searches write to one path object.
                for (int i = 0; i < 100; i++)
                    game.Navigation.FindPath(new(-75, 0.5f, i - 50), new(75, 0.5f, 50 - i), path);
            }
        );
        Measure(
            "a mined rock and the path after it",
            () =>
            {
                var rock = rocks[next++ % RockCount];
                // The first pass over the rocks switches them off, a second would switch them on
                // again. Rocks that are off when the measurement ends stay so for the agents.
                rock.Enabled = !rock.Enabled;
                game.Navigation.FindPath(rock.Transform.Position, new(0, 0.5f, 0), path);
            }
        );

        var agents = new NavAgent[AgentCount];
        for (int i = 0; i < AgentCount; i++)
        {
            agents[i] = new NavAgent { Speed = 5 + random.NextSingle() * 2 };
            game.Scenes.Active.Add(new GameObject("agent", at: Somewhere(random)) { agents[i] });
        }
        float time = 0;
        void Chase()
        {
            time += 1 / 60f;
            var prey = new Vector3(60 * MathF.Sin(time * 0.1f), 0.5f, 60 * MathF.Cos(time * 0.07f));
            // The goal is set anew in each frame, so agents are measured with a target that never
            // rests.
            foreach (var agent in agents)
                agent.Destination = prey;
            game.Step();
        }
        Measure("a frame of 100 agents that chase somebody", Chase);
        MeasureGarbage("garbage of such a frame", Chase);
    }

    /// <summary>
    /// Gives -75 up to 75 on both axes, which leaves a border of 5 units to the edge of the ground.
    /// </summary>
    private static Vector3 Somewhere(Random random) =>
        new(random.NextSingle() * 150 - 75, 0.5f, random.NextSingle() * 150 - 75);
}
