namespace Engine;

/// <summary>
/// Lines that code draws to see what it does: <c>DebugLines.Draw(from, to, Color.White);</c> They last one frame or as
/// long as is said.
/// </summary>
public static class DebugLines
{
    private readonly record struct Entry(Vector3 From, Vector3 To, Color Color, double End);

    private const float Width = .035f;

    private static readonly PerGame<List<Entry>> Lines = new(() => []);

    public static void Draw(Vector3 from, Vector3 to, Color color, float seconds = 0) =>
        Lines.Value.Add(new(from, to, color, Time.RealNow + seconds));

    public static void Draw(ReadOnlySpan<Vector3> path, Color color, float seconds = 0)
    {
        for (var i = 1; i < path.Length; i++)
            Draw(path[i - 1], path[i], color, seconds);
    }

    internal static void AddTo(EffectBatch batch)
    {
        var lines = Lines.Value;
        foreach (var line in lines)
        {
            var side = batch.SideOf(line.From, line.To) * Width;
            batch.Area(line.From - side, line.From + side, line.To + side, line.To - side, line.Color, 0);
        }
    }

    internal static void ForgetOld() => Lines.Value.RemoveAll(static line => line.End <= Time.RealNow);
}
