using System.Globalization;

namespace Velmora;

/// <summary>One value of a component, kept in the nearest container above it.</summary>
public abstract class SaveContextProperty<T>
{
    private readonly ISaveContainer _container;
    private readonly string _key;
    private T _cachedValue;

    /// <summary>Also takes over a value that was saved under the key outside of any container.</summary>
    protected SaveContextProperty(Component component, string key, ISaveContainer? container = null)
    {
        _container = container ?? Find(component);
        _key = key;
        (_container as SaveContainerContext)?.Claim(key, component);
        TakeOver();
        _cachedValue = Read(_container.Container, key);
    }

    public T Value
    {
        get => _cachedValue;
        set
        {
            _cachedValue = value;
            Write(_container.Container, _key, value);
            _container.Changed();
        }
    }

    /// <summary>
    /// Sets the value and saves it at once. For things that a player gets only once: if the program were killed before
    /// the container is saved, he would get them again.
    /// </summary>
    public void Settle(T value)
    {
        Value = value;
        if (_container is SaveContainerContext context)
            context.Save();
    }

    protected abstract T Read(SaveContainer container, string key);

    protected abstract void Write(SaveContainer container, string key, T value);

    protected abstract T InitialValue { get; }

    /// <summary>The value that was saved under the key outside of any container.</summary>
    protected virtual T ReadOld(string key) => DataSaveManager.Instance.GetProperty(key, InitialValue).Value;

    private static ISaveContainer Find(Component component)
    {
        if (component.GetInParents<SaveContainerContext>(inactive: true) is { } nearest)
            return nearest;

        return Game.Current.Scenes.Find<GlobalSaveContainerContext>()
            ?? throw new InvalidOperationException($"{component} finds no container to save its values in.");
    }

    private void TakeOver()
    {
        var saves = DataSaveManager.Instance;
        // Values that are only played have no lasting place.
        if (PlayedValues.Current.IsOn || !saves.HasProperty(_key))
            return;

        Write(_container.Container, _key, ReadOld(_key));
        // The container is saved before the old value goes, so nothing is lost if the program is killed in between.
        if (_container is SaveContainerContext context)
            context.Save();
        else
            _container.Changed();
        saves.DeleteProperty(_key);
    }
}

public sealed class BoolSaveContextProperty(Component component, string key, ISaveContainer? container = null)
    : SaveContextProperty<bool>(component, key, container)
{
    protected override bool InitialValue => false;

    protected override bool Read(SaveContainer container, string key) => container.GetBool(key);

    protected override void Write(SaveContainer container, string key, bool value) => container.SetBool(key, value);

    protected override bool ReadOld(string key) => Preferences.GetInt(key) == 1;
}

public sealed class IntSaveContextProperty(Component component, string key, ISaveContainer? container = null)
    : SaveContextProperty<int>(component, key, container)
{
    protected override int InitialValue => 0;

    protected override int Read(SaveContainer container, string key) => container.GetInt(key);

    protected override void Write(SaveContainer container, string key, int value) => container.SetInt(key, value);
}

public sealed class StringSaveContextProperty(Component component, string key, ISaveContainer? container = null)
    : SaveContextProperty<string>(component, key, container)
{
    protected override string InitialValue => "";

    protected override string Read(SaveContainer container, string key) => container.GetString(key);

    protected override void Write(SaveContainer container, string key, string value) => container.SetString(key, value);
}

/// <summary>A time in UTC. One that was never saved is in the year 1.</summary>
public sealed class DateTimeSaveContextProperty(Component component, string key, ISaveContainer? container = null)
    : SaveContextProperty<DateTime>(component, key, container)
{
    protected override DateTime InitialValue => DateTime.MinValue;

    protected override DateTime Read(SaveContainer container, string key) =>
        TryParse(container.GetString(key), out var time) ? time : DateTime.MinValue;

    protected override void Write(SaveContainer container, string key, DateTime value) =>
        container.SetString(key, value.ToString("o", CultureInfo.InvariantCulture));

    protected override DateTime ReadOld(string key) =>
        TryParse(Preferences.GetString(key), out var time) ? time : base.ReadOld(key);

    private static bool TryParse(string text, out DateTime time) =>
        DateTime.TryParse(
            text,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out time
        );
}
