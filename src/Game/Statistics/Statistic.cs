namespace Torvik.Statistics;

/// <summary>A number of a character: a base value and what equipment and effects add to it.</summary>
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

    /// <summary>With the new base value and the id.</summary>
    public event Action<float, string>? ValueChanged;

    /// <summary>With the new modified value and the id.</summary>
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

    /// <returns>Null for a cause that can't change this statistic.</returns>
    public StatModificator? GetModificator(string id) => _modificators.Find(modificator => modificator.Id == id);

    /// <summary>Does nothing for a cause that can't change this statistic.</summary>
    public void SetModificatorValue(string id, float value) => GetModificator(id)?.SetValue(value);

    /// <inheritdoc cref="SetModificatorValue"/>
    public void AddModificatorValue(string id, float value) => GetModificator(id)?.AddModificator(value);

    /// <summary>Lets everybody hear of a base value without changing it.</summary>
    public void SendValueChanged(float value) => ValueChanged?.Invoke(value, Id);

    /// <summary>Tells the modified value again, for whoever listens only now.</summary>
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
