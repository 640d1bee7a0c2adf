namespace Engine;

/// <summary>
/// The light and fog in force. A scene sets the base; features lay changes over it and take them back, in any order:
/// <code>var poison = Looks.Change(look => look with { Fog = green }, seconds: 1); ... poison.Undo(seconds: 2);</code>
/// </summary>
public sealed class Looks
{
    private static readonly PerGame<Looks> Only = new(() => new());

    private readonly List<LookChange> _changes = [];
    private SceneLook _from = new();
    private SceneLook _base = new();
    private SceneLook _result = new();
    private double _baseStart;
    private float _baseSeconds;
    private int _frame = -1;
    private bool _settled;

    /// <summary>The scene's own look; setting it cuts.</summary>
    public static SceneLook Base
    {
        get => Only.Value._base;
        set => Fade(value, 0);
    }

    /// <summary>What is seen now, all changes applied.</summary>
    public static SceneLook Current => Only.Value.Find();

    /// <summary>Turns the scene's own look into another one.</summary>
    public static void Fade(SceneLook look, float seconds)
    {
        var looks = Only.Value;
        looks._from = looks.FindBase();
        looks._base = look;
        looks._baseStart = Time.RealNow;
        looks._baseSeconds = seconds;
        looks.Unsettle();
    }

    public static LookChange Change(Func<SceneLook, SceneLook> change, float seconds = 0)
    {
        var added = new LookChange(Only.Value, change, seconds);
        Only.Value._changes.Add(added);
        Only.Value.Unsettle();
        return added;
    }

    internal void Unsettle()
    {
        _settled = false;
        _frame = -1;
    }

    private SceneLook FindBase()
    {
        var part = _baseSeconds <= 0 ? 1 : (float)((Time.RealNow - _baseStart) / _baseSeconds);
        return SceneLook.Mix(_from, _base, E.IO(Math.Clamp(part, 0, 1)));
    }

    private SceneLook Find()
    {
        if (_settled || _frame == Time.Frame)
            return _result;

        _frame = Time.Frame;
        _result = FindBase();
        _settled = ReferenceEquals(_result, _base);
        for (var i = 0; i < _changes.Count; i++)
        {
            var change = _changes[i];
            var weight = change.Weight;
            _result = SceneLook.Mix(_result, change.Apply(_result), E.IO(weight));
            _settled &= change.IsSettled;
            if (change.IsGone)
                _changes.RemoveAt(i--);
        }
        return _result;
    }
}

/// <summary>A change of the look that is in force until it is undone.</summary>
public sealed class LookChange : IDisposable
{
    private readonly Looks _looks;
    private readonly Func<SceneLook, SceneLook> _change;
    private double _start = Time.RealNow;
    private float _seconds;
    private float _from;
    private float _to = 1;

    internal LookChange(Looks looks, Func<SceneLook, SceneLook> change, float seconds)
    {
        _looks = looks;
        _change = change;
        _seconds = seconds;
    }

    internal float Weight => _seconds <= 0 ? _to : float.Lerp(_from, _to, Math.Clamp(Part, 0, 1));
    internal bool IsSettled => _seconds <= 0 || Part >= 1;
    internal bool IsGone => _to == 0 && IsSettled;
    private float Part => (float)((Time.RealNow - _start) / _seconds);

    public void Undo(float seconds = 0)
    {
        _from = Weight;
        _to = 0;
        _start = Time.RealNow;
        _seconds = seconds;
        _looks.Unsettle();
    }

    public void Dispose() => Undo();

    internal SceneLook Apply(SceneLook look) => _change(look);
}
