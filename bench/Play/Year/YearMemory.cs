namespace Bench.Play;

/// <summary>What one day leaves to the next, and all that was wrong.</summary>
internal sealed class YearMemory
{
    private readonly Dictionary<string, int> _troubles = [];

    /// <summary>Of the evening before; null on the first.</summary>
    public Belongings? Had { get; set; }

    /// <summary>When what was promised comes, by its name, with what there was before.</summary>
    public Dictionary<string, (DateTime Due, string Before)> Promises { get; } = [];

    /// <summary>How far the machine's clock is from the truth.</summary>
    public TimeSpan ClockError { get; set; }

    /// <summary>Each kind once.</summary>
    public void Complain(string evening, string trouble)
    {
        if (_troubles.TryAdd(trouble, 0))
            Console.WriteLine($"  FAILED {evening}: {trouble}");
        _troubles[trouble]++;
    }

    public void Tell(Action<string> tell)
    {
        foreach (var (trouble, count) in _troubles.OrderByDescending(static one => one.Value))
            tell($"  {count, 4} x {trouble}");
    }
}
