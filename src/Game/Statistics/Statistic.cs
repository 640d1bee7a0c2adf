namespace Torvik.Statistics;

/// <summary>
/// A number that belongs to a character, such as speed. It has a base value, and equipment and effects add to it.
/// </summary>
public sealed class Statistic
{
    private readonly List<StatModificator> _modificators = [];
    private float _value;

    public Statistic(string id, IEnumerable<string> modificators)
    {
        Id = id;
        foreach (var name in modificators)
        {
            var modificator = new StatModificator(name);
            modificator.ValueChanged += _ => CalculateModifiedValue();
            _modificators.Add(modificator);
        }
    }

    /// <summary>Raised with the new base value and the id.</summary>
    public event Action<float, string>? ValueChanged;

    /// <summary>Raised with the new modified value and the id.</summary>
    public event Action<float, string>? ModifiedValueChanged;

    public string Id { get; }

    /// <summary>The base value.</summary>
    public float Value
    {
        get => _value;
        set
        {
            if (_value.Equals(value))
                return;
            _value = value;
            SendValueChanged(value);
            CalculateModifiedValue();
        }
    }

    public float ModifiedValue { get; private set; }

    /// <returns>Null if this cause can't change the statistic.</returns>
    public StatModificator? GetModificator(string id) => _modificators.Find(modificator => modificator.Id == id);

    /// <summary>Does nothing if this cause can't change the statistic.</summary>
    public void SetModificatorValue(string id, float value) => GetModificator(id)?.SetValue(value);

    /// <inheritdoc cref="SetModificatorValue"/>
    public void AddModificatorValue(string id, float value) => GetModificator(id)?.AddModificator(value);

    /// <summary>Raises <see cref="ValueChanged"/> with a value without changing the statistic.</summary>
    public void SendValueChanged(float value) => ValueChanged?.Invoke(value, Id);

    /// <summary>
    /// Raises <see cref="ModifiedValueChanged"/> again, for listeners that have only just begun to listen.
    /// </summary>
    public void SendModifiedValueChanged() => ModifiedValueChanged?.Invoke(ModifiedValue, Id);

    private void CalculateModifiedValue()
    {
        var sum = _value;
        foreach (var modificator in _modificators)
            sum += modificator.Value;
        if (sum == ModifiedValue)
            return;
        ModifiedValue = sum;
        SendModifiedValueChanged();
    }
}
