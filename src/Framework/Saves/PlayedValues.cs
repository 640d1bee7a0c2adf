namespace Velmora;

/// <summary>
/// Takes the place of the saved values while the player plays something that must not touch his progress, such as a
/// match. All reads and writes then stay in memory. The saved values remain as they are, and count again afterwards.
/// </summary>
public sealed class PlayedValues
{
    private static readonly PerGame<PlayedValues> OfGame = new(static () => new PlayedValues());

    private readonly Dictionary<string, object?> _values = [];
    private Func<string, bool>? _isSaved;
    private Func<string, bool>? _isNew;
    private int _earnest;

    private PlayedValues() { }

    public static PlayedValues Current => OfGame.Value;

    public bool IsOn => _isSaved is not null;

    /// <param name="isSaved">Tells which keys are still read from and written to the saved values.</param>
    /// <param name="isNew">Tells which of the others begin as if nothing had ever been saved.</param>
    public void Begin(Func<string, bool> isSaved, Func<string, bool>? isNew = null)
    {
        _values.Clear();
        (_isSaved, _isNew) = (isSaved, isNew);
    }

    /// <summary>Forgets all values that were only played.</summary>
    public void End()
    {
        _values.Clear();
        (_isSaved, _isNew) = (null, null);
    }

    /// <summary>Makes a change for which all reads and writes concern the saved values.</summary>
    public void InEarnest(Action change)
    {
        _earnest++;
        try
        {
            change();
        }
        finally
        {
            _earnest--;
        }
    }

    internal bool Has(string key) => _isSaved is { } isSaved && _earnest == 0 && !isSaved(key);

    /// <summary>The played value. It begins with the saved one, unless that key has to begin as new.</summary>
    internal T Get<T>(string key, T initialValue)
    {
        if (_values.TryGetValue(key, out var value))
            return (T)value!;
        var first =
            _isNew?.Invoke(key) == true ? DeviceFormat.Copy(initialValue) : DeviceFormat.Read(key, initialValue);
        _values[key] = first;
        return first;
    }

    internal void Set<T>(string key, T value) => _values[key] = value;

    internal void Forget(string key) => _values.Remove(key);

    internal bool IsKnown(string key) => _values.ContainsKey(key);
}
