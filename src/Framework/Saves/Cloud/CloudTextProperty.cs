namespace Velmora;

/// <summary>
/// A long text on this device and in the cloud that changes again and again, such as all rocks of a cave. It is never
/// kept as a string, so writing it leaves no garbage.
/// </summary>
public sealed class CloudTextProperty : IDataProperty<string>, ICloudDataProperty
{
    private readonly CloudDataSave _saves;
    private readonly string _key;

    internal CloudTextProperty(CloudDataSave saves, string key) => (_saves, _key) = (saves, key);

    private static PlayedValues Played => PlayedValues.Current;

    /// <summary>The text. It is read anew each time; empty when nothing is saved.</summary>
    public string Value
    {
        get => Played.Has(_key) ? Played.Get(_key, "") : Preferences.GetString(_key);
        set => Write(value);
    }

    public void Write(ReadOnlySpan<char> text)
    {
        if (Played.Has(_key))
            Played.Set(_key, text.ToString());
        else if (Preferences.Store.SetLong(_key, text))
            _saves.OnSaved(_key, typeof(string));
    }

    /// <summary>Does nothing: every text is written when it is set.</summary>
    public void Save() { }

    void ICloudDataProperty.Reload() { }
}
