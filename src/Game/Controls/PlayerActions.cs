namespace Torvik.Controls;

/// <summary>The player's actions in the game and on its screens.</summary>
public sealed class PlayerActions
{
    internal PlayerActions() =>
        Map = new InputMap("Player") { Movement, Teleport, TouchDown, TouchUp, TouchPosition, Cancel };

    public InputMap Map { get; }

    /// <summary>
    /// Moves by keys, by the gamepad's stick, or by the stick on the screen, which counts as the gamepad's.
    /// </summary>
    public InputAction Movement { get; } =
        new("Movement")
        {
            new DirectionBinding(Key.W, Key.S, Key.A, Key.D),
            new DirectionBinding(Key.Up, Key.Down, Key.Left, Key.Right),
            Stick.Left,
        };

    public InputAction Teleport { get; } = new("Teleport") { Key.Space, PadButton.North };

    /// <summary>Presses with the mouse or the first finger.</summary>
    public InputAction TouchDown { get; } = new("TouchDown") { new PointerBinding() };

    public InputAction TouchUp { get; } = new("TouchUp") { new PointerBinding { Trigger = InputTrigger.Release } };

    public InputAction TouchPosition { get; } = new("TouchPosition") { new PointerPositionBinding() };

    public InputAction Cancel { get; } = new("Cancel") { Key.Escape, Key.Back, PadButton.East };
}
