namespace Engine;

/// <summary>
/// Finds the step on the ground that comes nearest to the wanted one without passing a wall. All walls are weighed
/// together, so the answer in a corner or a narrow gap is exact and does not tremble.
/// </summary>
internal sealed class WallSolver
{
    private const float Tolerance = 1e-4f;

    private readonly List<Wall> _walls = [];

    /// <summary>Whether the last step leaves the body all the room that it needs.</summary>
    public bool HasRoom { get; private set; }

    public void Clear() => _walls.Clear();

    /// <param name="normal">The direction away from the wall, of length 1.</param>
    /// <param name="least">How far the step must go along the normal; negative while there is room.</param>
    public void Add(Vector2 normal, float least) => _walls.Add(new Wall(normal, least));

    /// <param name="longest">
    /// The longest possible step. Walls beyond it are unknown, and a corner between two that are almost parallel may
    /// lie far away.
    /// </param>
    public Vector2 Solve(Vector2 wanted, float longest)
    {
        HasRoom = Excess(wanted) <= Tolerance;
        if (HasRoom)
            return wanted;
        var best = new Choice(wanted, longest);
        for (int i = 0; i < _walls.Count; i++)
        {
            var (normal, least) = _walls[i];
            float missing = least - Vector2.Dot(normal, wanted);
            if (missing <= 0)
                continue;
            Consider(wanted + normal * missing, ref best);
            for (int j = 0; j < _walls.Count; j++)
                if (j != i && Cross(normal, _walls[j].Normal) is var cross && MathF.Abs(cross) > 0.01f)
                    Consider(Corner(_walls[i], _walls[j], cross), ref best);
        }
        HasRoom = best.Excess <= Tolerance;
        // It is pressed between walls with less room than the body needs, so it stays. Otherwise it would be thrown
        // about.
        return best.Excess < float.MaxValue ? best.Step : default;
    }

    private void Consider(Vector2 step, ref Choice best)
    {
        if (step.Length() > best.Longest)
            return;
        float excess = Excess(step);
        float distance = Vector2.DistanceSquared(step, best.Wanted);
        bool isBetter =
            excess <= Tolerance
                ? best.Excess > Tolerance || distance < best.Distance
                : best.Excess > Tolerance && excess < best.Excess;
        if (isBetter)
            (best.Step, best.Excess, best.Distance) = (step, excess, distance);
    }

    /// <summary>How far a step goes into the worst wall.</summary>
    private float Excess(Vector2 step)
    {
        float worst = 0;
        foreach (var (normal, least) in _walls)
            worst = MathF.Max(worst, least - Vector2.Dot(normal, step));
        return worst;
    }

    private static Vector2 Corner(in Wall first, in Wall second, float cross) =>
        new Vector2(
            first.Least * second.Normal.Y - second.Least * first.Normal.Y,
            second.Least * first.Normal.X - first.Least * second.Normal.X
        ) / cross;

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    private readonly record struct Wall(Vector2 Normal, float Least);

    private struct Choice(Vector2 wanted, float longest)
    {
        public readonly Vector2 Wanted = wanted;
        public readonly float Longest = longest;
        public Vector2 Step;
        public float Excess = float.MaxValue;
        public float Distance = float.MaxValue;
    }
}
