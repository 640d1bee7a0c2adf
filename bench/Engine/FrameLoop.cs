/*
 * Sets ten thousand tiny components in the scene and compares a step of the engine with a plain
 * loop over the same objects, so that the difference is what the loop itself costs. Run goes
 * through three states in turn: counting only, moving the transform as well, and mostly switched
 * off with routines waiting. Each state is built from the one before, so the parts cannot be
 * reordered freely.
 */
namespace Bench.Engine;

/// <summary>Measures the cost of the game loop, apart from the work of the components.</summary>
internal sealed class FrameLoop : Section
{
    private const int Count = 10_000;

    public override void Run(Game game)
    {
        var spinners = new Spinner[Count];
        for (int i = 0; i < Count; i++)
        {
            spinners[i] = new Spinner();
            game.Scenes.Active.Add(new GameObject("spinner") { spinners[i] });
        }
        // One step ahead of the measurements, so the first frame of the new objects is not
        // counted.
        game.Step(0.001f);

        Compare("a frame of 10,000 updating objects", () => game.Step(0.001f), () => TurnAll(spinners));
        MeasureGarbage("garbage of such a frame", () => game.Step(0.001f));

        foreach (var spinner in spinners)
            spinner.Moves = true;
        Compare("the same, each moving its transform", () => game.Step(0.001f), () => TurnAll(spinners));

        foreach (var spinner in spinners)
            spinner.GameObject.Active = false;
        // The other 9,000 stay off. These 1,000 still turn and move in each frame, so their
        // routines come on top of that work.
        foreach (var spinner in spinners.Take(1000))
        {
            spinner.GameObject.Active = true;
            spinner.Run(WaitForever());
        }
        Measure("a frame with 1,000 waiting routines", () => game.Step(0.001f));
        MeasureGarbage("garbage of such a frame", () => game.Step(0.001f));
    }

    private static void TurnAll(Spinner[] spinners)
    {
        foreach (var spinner in spinners)
            spinner.Turn();
    }

    private static IEnumerator<Wait> WaitForever()
    {
        // It never ends by itself: each time it resumes it just waits for the next frame.
        while (true)
            yield return Wait.Frame;
    }

    private sealed class Spinner : Component
    {
        /// <summary>
        /// Off at first, so a turn is one addition and the engine's overhead stands out. Once on,
        /// each turn writes a position too.
        /// </summary>
        public bool Moves;
        private float _angle;

        public void Turn()
        {
            _angle += 0.1f;
            if (Moves)
                Transform.LocalPosition = new(_angle, 0, 0);
        }

        protected override void OnFrame() => Turn();
    }
}
