using System.Globalization;

namespace Orlith.TesterGUI;

/// <summary>Something that a tester has chosen, remembered on this device.</summary>
public sealed class PrefsParam<T>
    where T : notnull, IParsable<T>
{
    private readonly string _key;
    private T _value;

    public PrefsParam(string key, T otherwise)
    {
        _key = $"TesterGuiPrefs_{key}";
        _value = otherwise;
        if (!Preferences.Has(_key))
            return;

        var stored = Preferences.GetString(_key);
        if (T.TryParse(stored, CultureInfo.InvariantCulture, out var value))
            _value = value;
        else
            Log.ErrorFormat("[TesterGUI:PrefsParam] Failed to parse stored value for key {0}={1}", _key, stored);
    }

    /// <summary>After it has been stored.</summary>
    public event Action? Changed;

    /// <summary>Whether somebody has chosen, be it what it is otherwise.</summary>
    public bool HasValue => Preferences.Has(_key);

    public T Value
    {
        get => _value;
        set
        {
            if (_value.Equals(value))
                return;
            _value = value;
            Preferences.SetString(_key, Convert.ToString(value, CultureInfo.InvariantCulture)!);
            Changed?.Invoke();
        }
    }
}
