namespace Torvik.DevTools;

/// <summary>A row of the debug window.</summary>
public abstract class DebugWindowProperty : Component
{
    public required Label NameText { get; init; }

    /// <summary>Raised when the tester calls the function, with the value in the row.</summary>
    public event Action<object?>? ValueChanged;

    /// <summary>Shows a value without raising an event.</summary>
    public virtual void SetValue(object value) { }

    protected void Change(object? value) => ValueChanged?.Invoke(value);
}
