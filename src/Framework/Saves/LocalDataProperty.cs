namespace Velmora;

/// <summary>A value that is saved on this device.</summary>
internal sealed class LocalDataProperty<T>(string key, T initialValue) : IDataProperty<T>
{
    private T _value = default!;
    private bool _isLoaded;

    private static PlayedValues Played => PlayedValues.Current;

    public T Value
    {
        get
        {
            if (Played.Has(key))
                return Played.Get(key, initialValue);
            Load();
            return _value;
        }
        set => Write(value);
    }

    public void Save() => Write();

    /// <returns>False if nothing had to be saved.</returns>
    public bool Write()
    {
        if (Played.Has(key))
            return false;
        // A property that was never read must not write its initial value over the saved one.
        Load();
        return DeviceFormat.Write(key, _value);
    }

    /// <inheritdoc cref="Write()"/>
    public bool Write(T value)
    {
        if (Played.Has(key))
        {
            Played.Set(key, value);
            return false;
        }
        _value = value;
        _isLoaded = true;
        return Write();
    }

    private void Load()
    {
        if (_isLoaded)
            return;

        _isLoaded = true;
        _value = DeviceFormat.Read(key, initialValue);
    }
}
