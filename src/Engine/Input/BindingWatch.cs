/*
 * Turns the readings of one control into the phases that its action raises. InputAction calls
 * Advance once a frame, which compares the new reading with the last one in _value: buttons go on
 * to Press, Hold or Release, other controls to Change. While the action is locked or a screen
 * holds the control, Rest ends what was going on instead.
 */
namespace Engine;

[Flags]
internal enum InputPhases
{
    None = 0,
    Started = 1,
    Performed = 2,
    Cancelled = 4,
}

/// <summary>Follows the control of one binding from frame to frame.</summary>
internal sealed class BindingWatch
{
    private readonly InputBinding _binding;
    private Vector2 _value;
    private double _pressedAt;
    private bool _isHeldLongEnough;

    /// <summary>
    /// A button that is already down when the action is enabled, or a screen goes, was pressed for something else.
    /// </summary>
    private bool _isStale;

    public BindingWatch(InputBinding binding, InputState? input)
    {
        _binding = binding;
        // Only buttons wait for a release; a stick that is already moved starts in the first
        // frame.
        if (input != null && binding.IsButton)
            _isStale = IsHeld(input);
    }

    public bool IsActive => _value != default;

    public InputPhases Advance(InputState input, bool isLocked)
    {
        if (isLocked || _binding.IsHeldForScreen(input))
            return Rest(input);

        var value = _binding.Read(input);
        if (_isStale)
        {
            // Until the button reads zero once, _value stays zero too, so its release raises
            // nothing.
            _isStale = value != default;
            return InputPhases.None;
        }

        var old = _value;
        _value = value;
        if (!_binding.IsButton)
            return Change(old, value);
        if (old == default && value != default)
            return Press(input);
        if (old != default && value == default)
            return Release();
        return _binding.Trigger == InputTrigger.Hold && IsActive ? Hold(input) : InputPhases.None;
    }

    private bool IsHeld(InputState input) => _binding.Read(input) != default || _binding.IsHeldForScreen(input);

    private InputPhases Rest(InputState input)
    {
        var wasActive = IsActive;
        _value = default;
        // Checked anew each frame, so a button let go during the lock works at its next press.
        _isStale = _binding.IsButton && IsHeld(input);
        return wasActive ? InputPhases.Cancelled : InputPhases.None;
    }

    /// <summary>
    /// A stick that reads 0, 0.5, 0.7, 0 gives Started with Performed, then Performed, then
    /// Cancelled.
    /// </summary>
    private static InputPhases Change(Vector2 old, Vector2 value)
    {
        if (old == value)
            return InputPhases.None;
        if (value == default)
            return InputPhases.Cancelled;
        return old == default ? InputPhases.Started | InputPhases.Performed : InputPhases.Performed;
    }

    private InputPhases Press(InputState input)
    {
        _pressedAt = input.Now;
        _isHeldLongEnough = false;
        return _binding.Trigger == InputTrigger.Press
            ? InputPhases.Started | InputPhases.Performed
            : InputPhases.Started;
    }

    /// <summary>
    /// Press and Hold end in Cancelled even after they have performed.
    /// </summary>
    private InputPhases Release() =>
        _binding.Trigger == InputTrigger.Release ? InputPhases.Performed : InputPhases.Cancelled;

    private InputPhases Hold(InputState input)
    {
        // With 0.4 seconds, a press at 10.0 performs once, in the first frame from 10.4 on.
        if (_isHeldLongEnough || input.Now - _pressedAt < _binding.HoldSeconds)
            return InputPhases.None;
        _isHeldLongEnough = true;
        return InputPhases.Performed;
    }
}
