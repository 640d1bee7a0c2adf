namespace Torvik.Statistics;

/// <summary>One cause that a statistic differs from its base value.</summary>
public sealed class StatModificator(string id)
{
    /// <summary>Raised at each write, with the value.</summary>
    public event Action<float>? ValueChanged;

    public string Id => id;

    public float Value { get; private set; }

    public void SetValue(float value)
    {
        Value = value;
        SendValueChanged();
    }

    public void SendValueChanged() => ValueChanged?.Invoke(Value);

    public void AddModificator(float value) => SetValue(Value + value);

    public void ResetValue() => SetValue(0);
}
