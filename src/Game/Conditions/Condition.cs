namespace Torvik.Conditions;

/// <summary>
/// An asset that answers one question, such as whether a cave is completed, and reports when the answer may have
/// changed. Doors, offers and scenes use it to wait for something.
/// </summary>
public abstract class Condition : ConfigAsset
{
    private static readonly PerGame<Action?> AnyChanged = new();

    private Action? _valueChanged;

    /// <summary>
    /// Raised when the answer of any condition may have changed, before its own listeners hear of it.
    /// </summary>
    public static event Action Changed
    {
        add => AnyChanged.Value += value;
        remove => AnyChanged.Value -= value;
    }

    /// <summary>Raised when this answer may have changed: listeners should ask again.</summary>
    public virtual event Action ValueChanged
    {
        add => _valueChanged += value;
        remove => _valueChanged -= value;
    }

    public abstract bool IsMet { get; }

    protected void OnChanged()
    {
        AnyChanged.Value?.Invoke();
        _valueChanged?.Invoke();
    }
}
