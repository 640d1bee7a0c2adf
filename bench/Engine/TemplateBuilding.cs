/*
 * Times a fixed batch of 1,000 small object trees as they are built, spawned, cloned, destroyed
 * and switched. Run hands the same list from step to step: the spawning and cloning steps fill it,
 * DestroyAll empties it, and the switching steps need it full.
 */
namespace Bench.Engine;

/// <summary>Measures the cost of building, spawning and destroying objects.</summary>
internal sealed class TemplateBuilding : Section
{
    private const int Count = 1000;

    public override void Run(Game game)
    {
        var made = new List<GameObject>(Count);
        Template template = Creature;

        Measure("building 1,000 templates of 5 components, without a scene", () => BuildAll(template));
        Measure("spawning and destroying them", () => SpawnAll(game, template, made));

        var original = template.Spawn();
        Measure(
            "cloning 1,000 live objects and destroying them",
            () =>
            {
                for (int i = 0; i < Count; i++)
                    made.Add(original.Clone());
                DestroyAll(game, made);
            }
        );

        // DestroyAll has left the list empty, so it is filled again here. Both measurements below
        // work on these same 1,000 objects.
        SpawnOnly(template, made);
        Measure("switching 1,000 objects off and on, as pools do", () => SwitchAll(made));
        MeasureGarbage("garbage of that", () => SwitchAll(made));
    }

    public static GameObject Creature() =>
        new("Creature")
        {
            new Part(),
            new Part(),
            new GameObject("Head", at: new(0, 1, 0)) { new Part() },
            new GameObject("Hand", at: new(1, 0, 0)) { new Part(), new Part() },
        };

    private static void BuildAll(Template template)
    {
        for (int i = 0; i < Count; i++)
            template();
    }

    private static void SpawnAll(Game game, Template template, List<GameObject> made)
    {
        SpawnOnly(template, made);
        DestroyAll(game, made);
    }

    private static void SpawnOnly(Template template, List<GameObject> made)
    {
        for (int i = 0; i < Count; i++)
            made.Add(template.Spawn());
    }

    private static void DestroyAll(Game game, List<GameObject> made)
    {
        // Clear keeps the capacity of the list, so refilling it doesn't allocate. The step counts
        // towards the measured time.
        foreach (var thing in made)
            thing.Destroy();
        made.Clear();
        game.Step(0.001f);
    }

    private static void SwitchAll(List<GameObject> made)
    {
        // Two passes: the whole batch is off before the first object comes on again. It ends
        // active, so a repeated call finds the same state.
        foreach (var thing in made)
            thing.Active = false;
        foreach (var thing in made)
            thing.Active = true;
    }

    private sealed class Part : Component
    {
        /// <summary>
        /// One OnCreate and one OnEnable take this from 3 to 4 and back to 3; a further OnEnable
        /// lowers it again.
        /// </summary>
        public int Strength { get; set; } = 3;

        protected override void OnCreate() => Strength++;

        protected override void OnEnable() => Strength--;
    }
}
