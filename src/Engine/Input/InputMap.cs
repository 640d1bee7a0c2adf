using System.Collections;

namespace Engine;

/// <summary>Actions that belong together and are switched together.</summary>
public sealed class InputMap(string name) : IEnumerable<InputAction>
{
    private readonly List<InputAction> _actions = [];

    public string Name => name;

    /// <summary>While locked, all of its actions are at rest, whatever is pressed.</summary>
    public LockSet Locks => field ??= new LockSet();

    public InputAction this[string action] =>
        _actions.Find(one => one.Name == action)
        ?? throw new KeyNotFoundException($"The input map \"{name}\" has no action \"{action}\".");

    public void Add(InputAction action)
    {
        _actions.Add(action);
        action.Map = this;
    }

    public void Enable() => _actions.ForEach(action => action.Enable());

    public void Disable() => _actions.ForEach(action => action.Disable());

    public IEnumerator<InputAction> GetEnumerator() => _actions.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
