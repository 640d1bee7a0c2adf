namespace Torvik.Monetization;

/// <summary>Counts one kind of advertisement, in this run of the game and in the whole life of a saved game.</summary>
public sealed class Counter(string key)
{
    private readonly IDataProperty<int> _total = DataSaveManager.Instance.GetProperty("total_" + key, 0);

    public int InSession { get; private set; }

    public int Total => _total.Value;

    public void Increase()
    {
        InSession++;
        _total.Value++;
    }

    public override string ToString() => $"{key}={Total}({InSession})";
}
