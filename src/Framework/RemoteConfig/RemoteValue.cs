using Orlith.Firebase;

namespace Velmora;

/// <summary>
/// A value with a default that the remote configuration may replace. It takes the remote text once a run: when it is
/// first read, or when the texts arrive after that.
/// </summary>
public abstract class RemoteValue<T>(string remoteConfigKey, T defaultValue)
{
    private T _value = defaultValue;
    private bool _isInitialized;

    public string RemoteConfigKey => remoteConfigKey;

    /// <summary>The key that all games of the studio share. It counts where this game's own value is not set.</summary>
    public string StudioKey { get; init; } = "";

    public T DefaultValue { get; protected set; } = defaultValue;

    public T Value
    {
        get
        {
            Initialize();
            return _value;
        }
        set
        {
            // This comes first. Otherwise the default would replace the set value when it is first read.
            Initialize();
            _value = value;
        }
    }

    protected abstract bool TryParse(string text, out T value);

    private void Initialize()
    {
        if (_isInitialized)
            return;

        _isInitialized = true;
        _value = DefaultValue;
        KnownRemoteValues.Add(remoteConfigKey, DefaultValue, () => _value);
        if (RemoteConfig.IsReady)
            Apply();
        else
            AwaitedTexts.Add(this, Apply);
    }

    private void Apply()
    {
        foreach (var key in new[] { remoteConfigKey, StudioKey })
        {
            var text = key.Length > 0 ? RemoteConfig.GetRemoteValue(key) : "";
            if (text.Length == 0)
                continue;
            if (TryParse(text, out var value))
            {
                _value = value;
                return;
            }
            GameLog.Current.Warning($"Can't parse {key} with value {text}, default value {_value} will be used");
        }
    }
}

public sealed class BoolRemoteValue(string remoteConfigKey, bool defaultValue = false)
    : RemoteValue<bool>(remoteConfigKey, defaultValue)
{
    protected override bool TryParse(string text, out bool value) => RemoteText.TryParse(text, out value);
}

/// <summary>A number. Remote values outside its bounds count as unreadable.</summary>
public abstract class NumberRemoteValue<T>(string remoteConfigKey, T defaultValue)
    : RemoteValue<T>(remoteConfigKey, defaultValue)
    where T : struct, INumber<T>, IMinMaxValue<T>
{
    public T Least { get; init; } = T.MinValue;

    public T Most { get; init; } = T.MaxValue;

    protected override bool TryParse(string text, out T value) =>
        RemoteText.TryParse(text, out value) && value >= Least && value <= Most;
}

public class IntRemoteValue(string remoteConfigKey, int defaultValue = 0)
    : NumberRemoteValue<int>(remoteConfigKey, defaultValue);

public sealed class FloatRemoteValue(string remoteConfigKey, float defaultValue = 0)
    : NumberRemoteValue<float>(remoteConfigKey, defaultValue);

public sealed class StringRemoteValue(string remoteConfigKey, string defaultValue = "")
    : RemoteValue<string>(remoteConfigKey, defaultValue)
{
    protected override bool TryParse(string text, out string value) => RemoteText.TryParse(text, out value);
}
