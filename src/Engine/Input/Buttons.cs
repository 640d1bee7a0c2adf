using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The buttons of one kind of device. What the device reports is gathered and shown from the next frame on. So all
/// parts of a frame see the same, and a press shorter than a frame isn't lost.
/// </summary>
public sealed class Buttons<T>
    where T : unmanaged, Enum
{
    private readonly State[] _reported;
    private readonly State[] _shown;

    internal Buttons()
    {
        var count = Enum.GetValues<T>().Max(Index) + 1;
        _reported = new State[count];
        _shown = new State[count];
    }

    [Flags]
    private enum State : byte
    {
        Down = 1,
        Pressed = 2,
        Released = 4,
        Repeated = 8,

        /// <summary>The button has been held since it meant something else.</summary>
        Ignored = 16,
    }

    public bool IsDown(T button) => Shows(button, State.Down);

    public bool WasPressed(T button) => Shows(button, State.Pressed);

    public bool WasReleased(T button) => Shows(button, State.Released);

    /// <summary>
    /// Whether it was pressed, or repeated by the system because it is held. For moving and deleting in text fields.
    /// </summary>
    public bool WasTyped(T button) => Shows(button, State.Pressed | State.Repeated);

    /// <summary>The button that was pressed, for screens on which the player chooses one.</summary>
    public bool TryGetPressed(out T button)
    {
        var index = Array.FindIndex(_shown, state => (state & State.Pressed) != 0);
        button = index < 0 ? default : Unsafe.BitCast<int, T>(index);
        return index >= 0;
    }

    internal void Press(T button)
    {
        ref var state = ref _reported[Index(button)];
        if ((state & (State.Down | State.Ignored)) == 0)
            state |= State.Down | State.Pressed;
    }

    internal void Release(T button)
    {
        ref var state = ref _reported[Index(button)];
        if ((state & State.Down) != 0)
            state = state & ~State.Down | State.Released;
        state &= ~State.Ignored;
    }

    internal void Repeat(T button) => _reported[Index(button)] |= State.Repeated;

    /// <summary>
    /// Lets others get the buttons from now on. What is held counts as let go here, and counts there only once it is
    /// pressed anew.
    /// </summary>
    internal void HandOver(Buttons<T> next)
    {
        for (var i = 0; i < _reported.Length; i++)
        {
            ref var state = ref _reported[i];
            if ((state & (State.Down | State.Ignored)) != 0)
                next._reported[i] |= State.Ignored;
            if ((state & State.Down) != 0)
                state = state & ~State.Down | State.Released;
        }
    }

    internal void Advance()
    {
        for (var i = 0; i < _shown.Length; i++)
        {
            _shown[i] = _reported[i];
            _reported[i] &= State.Down | State.Ignored;
        }
    }

    private bool Shows(T button, State any) => (_shown[Index(button)] & any) != 0;

    private static int Index(T button) => Unsafe.BitCast<T, int>(button);
}
