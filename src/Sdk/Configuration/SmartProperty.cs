namespace Orlith;

/// <summary>A value that reports its changes.</summary>
public class SmartProperty<T>
{
    private T _value;

    public SmartProperty(T value = default!) => _value = value;

    public event Action<T>? ValueChanged;

    /// <summary>Raised with the new and the previous value.</summary>
    public event Action<T, T>? ValueChangedFrom;

    /// <summary>Raised with the property itself, for code that follows several.</summary>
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

    /// <summary>Stores a value without raising an event.</summary>
    /// <returns>Whether the value differed.</returns>
    public bool Update(T value)
    {
        if (EqualityComparer<T>.Default.Equals(_value, value))
            return false;

        _value = value;
        return true;
    }

    /// <summary>Reports a change from an older value to the one stored now.</summary>
    public void SendUpdateEvent(T oldValue)
    {
        ValueChanged?.Invoke(_value);
        ValueChangedFrom?.Invoke(_value, oldValue);
        SmartPropertyValueChanged?.Invoke(this);
    }

    public static implicit operator T(SmartProperty<T>? property) => property is null ? default! : property._value;

    public override string ToString() => _value?.ToString() ?? "null";
}
