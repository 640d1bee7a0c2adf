using System.Collections;

namespace Engine;

/// <summary>
/// Something the player can mean, whatever control says it:
/// <c>new InputAction("Movement") { new DirectionBinding(Key.W, Key.S, Key.A, Key.D), Stick.Left }</c>.
/// It listens from <see cref="Enable"/> on.
/// </summary>
public sealed class InputAction(string name) : IEnumerable<InputBinding>
{
    private readonly List<InputBinding> _bindings = [];
    private readonly List<BindingWatch> _watches = [];
    private InputState? _input;
    private int _triggeredFrame = -1;

    public string Name => name;
    public bool IsEnabled => _input != null;

    internal InputMap? Map { get; set; }

    private bool IsLocked => Map is { Locks.IsLocked: true };

    /// <summary>Whether it was performed in this frame.</summary>
    public bool Triggered => _input != null && _input.Frame == _triggeredFrame;

    /// <summary>Raised when a control leaves its rest.</summary>
    public event Action<InputAction>? Started;

    /// <summary>Raised when a button does what its trigger asks for, or the value of another control changes.</summary>
    public event Action<InputAction>? Performed;

    /// <summary>Raised when the control is back at rest, or the action was disabled meanwhile.</summary>
    public event Action<InputAction>? Cancelled;

    public void Add(InputBinding binding)
    {
        _bindings.Add(binding);
        _watches.Add(new BindingWatch(binding, _input));
    }

    /// <summary>Gives the action another control in place of the one with this number.</summary>
    public void Rebind(int index, InputBinding binding)
    {
        _bindings[index] = binding;
        _watches[index] = new BindingWatch(binding, _input);
    }

    public void Enable()
    {
        if (_input != null)
            return;

        _input = InputState.Current;
        _input.Add(this);
        for (var i = 0; i < _bindings.Count; i++)
            _watches[i] = new BindingWatch(_bindings[i], _input);
    }

    public void Disable()
    {
        if (_input == null)
            return;

        _input.Remove(this);
        _input = null;
        if (_watches.Exists(watch => watch.IsActive))
            Cancelled?.Invoke(this);
    }

    /// <summary>The strongest value of all controls; 0 while disabled.</summary>
    public float ReadValue() => ReadVector().X;

    /// <summary>The longest value of all controls; 0 while disabled.</summary>
    public Vector2 ReadVector()
    {
        var longest = Vector2.Zero;
        if (_input == null || IsLocked)
            return longest;

        foreach (var binding in _bindings)
        {
            var value = binding.Read(_input);
            if (value.LengthSquared() > longest.LengthSquared())
                longest = value;
        }
        return longest;
    }

    public IEnumerator<InputBinding> GetEnumerator() => _bindings.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public override string ToString() => name;

    internal void Advance()
    {
        // A handler may disable the action or give it other controls.
        for (var i = 0; i < _watches.Count && _input != null; i++)
            Tell(_watches[i].Advance(_input, IsLocked), _input.Frame);
    }

    private void Tell(InputPhases phases, int frame)
    {
        if ((phases & InputPhases.Started) != 0)
            Started?.Invoke(this);
        if ((phases & InputPhases.Performed) != 0)
        {
            _triggeredFrame = frame;
            Performed?.Invoke(this);
        }
        if ((phases & InputPhases.Cancelled) != 0)
            Cancelled?.Invoke(this);
    }
}
