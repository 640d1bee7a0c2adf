namespace Torvik.Analytics;

/// <summary>Counts one kind of advertisement, in this run of the game and in the whole life of a saved game.</summary>
/// <param name="initial">The total at first, if nothing is saved.</param>
public sealed class Counter(string key, int initial = 0)
{
    private readonly IDataProperty<int> _total = DataSaveManager.Instance.GetProperty("total_" + key, initial);

    public int InSession { get; private set; }

    public int Total => _total.Value;

    public void Increase()
    {
        InSession++;
        _total.Value++;
        GameLog.Current.Message(ToString());
    }

    public override string ToString() => $"{key}={Total}({InSession})";
}
