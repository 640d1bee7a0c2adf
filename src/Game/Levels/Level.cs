using Torvik.Economy;

namespace Torvik.Levels;

/// <summary>A saved level and the experience within it, both from 0. There is one for each id.</summary>
public sealed class Level
{
    private static readonly OnePerId<Level> Known = new(static id => new Level(id));

    private readonly IDataProperty<int> _value;
    private readonly IDataProperty<int> _exp;

    /// <summary>
    /// Raised when the level changes. A listener that fails does not stop the code that has changed it.
    /// </summary>
    private readonly Signal _changed = [];

    private Level(string id)
    {
        _value = DataSaveManager.Instance.GetProperty($"level_{id}_value", 0);
        _exp = DataSaveManager.Instance.GetProperty($"level_{id}_exp", 0);
    }

    public event Action Changed
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    public int Value
    {
        get => _value.Value;
        set
        {
            _value.Value = value;
            _changed.Raise();
        }
    }

    public int Exp
    {
        get => _exp.Value;
        set
        {
            _exp.Value = value;
            _changed.Raise();
        }
    }

    public static Level Get(string id) => Known.Get(id);

    /// <summary>Sets both back to 0, without an event.</summary>
    public void Reset() => (_value.Value, _exp.Value) = (0, 0);
}
