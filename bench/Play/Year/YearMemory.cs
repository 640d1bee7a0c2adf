namespace Bench.Play;

/// <summary>What one day leaves to the next, and all troubles so far.</summary>
internal sealed class YearMemory
{
    private readonly Dictionary<string, int> _troubles = [];

    /// <summary>What he had on the evening before; null on the first.</summary>
    public Belongings? Had { get; set; }

    /// <summary>The promised things by their names: when each is due, and what there was before.</summary>
    public Dictionary<string, (DateTime Due, string Before)> Promises { get; } = [];

    /// <summary>How far the machine's clock is ahead of the true time.</summary>
    public TimeSpan ClockError { get; set; }

    /// <summary>Writes a trouble down, but each kind only once.</summary>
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
