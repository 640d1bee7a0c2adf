namespace Torvik.Combat;

/// <summary>
/// Divides a bar by lines that stand for fixed amounts of health. If they would stand too close, long lines take the
/// place of several.
/// </summary>
public sealed class LinesPanelScript : Component
{
    private readonly List<GameObject> _shortLines = new(8);
    private readonly List<GameObject> _longLines = new(8);

    public required PoolData ShortLinePool { get; init; }
    public required PoolData LongLinePool { get; init; }

    /// <param name="config">The number of lines, and the health between them.</param>
    /// <param name="health">The health of the whole bar.</param>
    public void Setup(LinesPanel config, int health)
    {
        Clear();
        var (count, longEvery) = CalculateLines(config, health);
        for (var i = 1; i <= count; i++)
        {
            var isLong = longEvery > 0 && i % longEvery == 0;
            (isLong ? _longLines : _shortLines).Add(PlaceLine(isLong ? LongLinePool : ShortLinePool, i, count));
        }
    }

    public void Clear()
    {
        foreach (var line in _shortLines)
            Pools.TryReturn(ShortLinePool, line);
        foreach (var line in _longLines)
            Pools.TryReturn(LongLinePool, line);
        _shortLines.Clear();
        _longLines.Clear();
    }

    /// <returns>The number of lines, and how many of them there are for each long one.</returns>
    internal static (int Count, int LongEvery) CalculateLines(LinesPanel config, int health)
    {
        var lines = config.LineStep > 0 ? health / config.LineStep : 0;
        var rate = config.LongToShortRate;
        while (config.MoreLongLinesAfterFull && lines > config.MaxLinesCount && rate > 1)
        {
            lines -= (lines + rate - 1) / rate;
            rate--;
        }

        return (Math.Clamp(lines, 0, config.MaxLinesCount), rate);
    }

    protected override void OnDestroy() => Clear();

    private GameObject PlaceLine(PoolData pool, int number, int count)
    {
        var line = Pools.Get(pool, GameObject);
        var at = new Vector2(number / (count + 1f), 1);
        line.Rect.AnchorMin = line.Rect.AnchorMax = at;
        line.Rect.Position = default;
        line.Transform.LocalScale = Vector3.One;
        line.Transform.LocalRotation = Quaternion.Identity;
        return line;
    }

    /// <param name="MaxLinesCount">The most lines on the whole bar.</param>
    /// <param name="LineStep">The health from one line to the next.</param>
    /// <param name="LongToShortRate">The number of lines for each long one.</param>
    /// <param name="MoreLongLinesAfterFull">True if the part of long lines grows until all have room.</param>
    public readonly record struct LinesPanel(
        int MaxLinesCount,
        int LineStep,
        int LongToShortRate,
        bool MoreLongLinesAfterFull
    );
}
