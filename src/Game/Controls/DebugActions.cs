namespace Torvik.Controls;

/// <summary>Keys for testers: answers at the till of the store, and skills by number.</summary>
public sealed class DebugActions
{
    internal DebugActions() => Map = new InputMap("Debug") { PurchaseSuccess, PurchaseFail, Skill };

    public InputMap Map { get; }

    public InputAction PurchaseSuccess { get; } = new("PurchaseSuccess") { Key.V };

    public InputAction PurchaseFail { get; } = new("PurchaseFail") { Key.C };

    /// <summary>Uses a skill. The value of the action is the number of the key.</summary>
    public InputAction Skill { get; } =
        new("Skill")
        {
            Key.Digit1,
            new KeyBinding(Key.Digit2) { Scale = 2 },
            new KeyBinding(Key.Digit3) { Scale = 3 },
        };
}
