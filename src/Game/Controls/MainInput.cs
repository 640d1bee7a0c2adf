namespace Torvik.Controls;

/// <summary>
/// Everything that the player can do with keys, mouse, fingers and gamepad. Actions work once they are enabled.
/// </summary>
public sealed class MainInput
{
    private static readonly PerGame<MainInput> OfGame = new(() => new MainInput());

    private MainInput() { }

    public static MainInput Current => OfGame.Value;

    public PlayerActions Player { get; } = new();

    public DebugActions Debug { get; } = new();

    /// <returns>Null if neither map has it.</returns>
    public InputAction? FindAction(string name)
    {
        foreach (var map in (ReadOnlySpan<InputMap>)[Player.Map, Debug.Map])
        foreach (var action in map)
            if (action.Name == name)
                return action;
        return null;
    }

    public void Enable()
    {
        Player.Map.Enable();
        Debug.Map.Enable();
    }

    public void Disable()
    {
        Player.Map.Disable();
        Debug.Map.Disable();
    }
}
