namespace Velmora;

/// <summary>A value that is saved on this device.</summary>
internal sealed class LocalDataProperty<T>(string key, T initialValue) : IDataProperty<T>
{
    private T _value = initialValue;
    private bool _isLoaded;

    public T Value
    {
        get
        {
            Load();
            return _value;
        }
        set => Write(value);
    }

    public void Save() => Write();

    /// <returns>False if that was saved already.</returns>
    public bool Write()
    {
        // A property that nobody has read must not write its initial value over what is saved.
        Load();
        return DeviceFormat.Write(key, _value);
    }

    /// <inheritdoc cref="Write()"/>
    public bool Write(T value)
    {
        _value = value;
        _isLoaded = true;
        return Write();
    }

    private void Load()
    {
        if (_isLoaded)
            return;

        _isLoaded = true;
        _value = DeviceFormat.Read(key, _value);
    }
}
