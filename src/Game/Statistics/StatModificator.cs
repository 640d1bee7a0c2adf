namespace Torvik.Statistics;

/// <summary>One cause that makes a statistic differ from its base value.</summary>
public sealed class StatModificator(string id)
{
    /// <summary>Raised with the value at each write.</summary>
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
