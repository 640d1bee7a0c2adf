using System.Globalization;

namespace Orlith.TesterGUI;

/// <summary>A setting that a tester has chosen. It is remembered on this device.</summary>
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

    /// <summary>Raised after the new value has been stored.</summary>
    public event Action? Changed;

    /// <summary>True once somebody has chosen a value on this device.</summary>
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
