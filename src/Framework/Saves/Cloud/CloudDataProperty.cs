namespace Velmora;

internal interface ICloudDataProperty
{
    /// <summary>Reads the value again after other code has stored it on the device.</summary>
    void Reload();
}

/// <summary>A value on this device whose changes also go to the cloud.</summary>
internal sealed class CloudDataProperty<T>(CloudDataSave saves, string key, T initialValue)
    : IDataProperty<T>,
        ICloudDataProperty
{
    private LocalDataProperty<T> _local = new(key, initialValue);

    public T Value
    {
        get => _local.Value;
        set
        {
            if (_local.Write(value))
                saves.OnSaved(key, typeof(T));
        }
    }

    public void Save()
    {
        if (_local.Write())
            saves.OnSaved(key, typeof(T));
    }

    public void Reload() => _local = new(key, initialValue);
}
