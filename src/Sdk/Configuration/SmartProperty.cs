namespace Orlith;

/// <summary>A value that tells when it changes.</summary>
public class SmartProperty<T>
{
    private T _value;

    public SmartProperty(T value = default!) => _value = value;

    public event Action<T>? ValueChanged;

    /// <summary>With the new and the previous value.</summary>
    public event Action<T, T>? ValueChangedFrom;

    /// <summary>With the property itself, for whoever follows several.</summary>
    public event Action<SmartProperty<T>>? SmartPropertyValueChanged;

    public T Value
    {
        get => _value;
        set
        {
            var old = _value;
            if (Update(value))
                SendUpdateEvent(old);
        }
    }

    /// <summary>Stores without telling anybody.</summary>
    /// <returns>Whether the value differed.</returns>
    public bool Update(T value)
    {
        if (EqualityComparer<T>.Default.Equals(_value, value))
            return false;

        _value = value;
        return true;
    }

    /// <summary>Tells of a change from an older value to the one stored now.</summary>
    public void SendUpdateEvent(T oldValue)
    {
        ValueChanged?.Invoke(_value);
        ValueChangedFrom?.Invoke(_value, oldValue);
        SmartPropertyValueChanged?.Invoke(this);
    }

    public static implicit operator T(SmartProperty<T>? property) => property is null ? default! : property._value;

    public override string ToString() => _value?.ToString() ?? "null";
}
