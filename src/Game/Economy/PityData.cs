namespace Torvik.Economy;

/// <summary>Counts the draws without luck, so that luck is certain to come in the end.</summary>
public sealed class PityData : ConfigAsset
{
    private IDataProperty<int>? _counter;

    /// <summary>The name under which the count is saved.</summary>
    public string Type { get; set; } = "";

    /// <summary>The number of draws without luck before a sure one; negative for never.</summary>
    public IntRemoteValue HardPity { get; set; } = new("", -1);

    public bool IsTriggered => !IsDisabledByRemote && Counter.Value >= HardPity.Value;

    private bool IsDisabledByRemote => HardPity.Value < 0;

    private IDataProperty<int> Counter =>
        _counter ??= DataSaveManager.Instance.GetProperty($"current_{Type}_pity_counter", 0);

    public void Reset()
    {
        if (!IsDisabledByRemote)
            Counter.Value = 0;
    }

    public void Increment()
    {
        if (!IsDisabledByRemote)
            Counter.Value++;
    }
}
