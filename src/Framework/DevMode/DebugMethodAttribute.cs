namespace Velmora.DevMode;

/// <summary>
/// Makes the function a button of the developer mode. It takes nothing and returns nothing. A function of a component
/// has a button for each one in the scene.
/// </summary>
/// <param name="name">
/// The text of the button; the function's own name when empty, with its class if it is static.
/// </param>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class DebugMethodAttribute(string name = "") : Attribute
{
    public string Name => name;

    /// <summary>The heading under which it stands.</summary>
    public string Category { get; init; } = "General";

    /// <summary>Buttons with a lower order come first in their category.</summary>
    public int Order { get; init; }

    /// <summary>
    /// The name of a function beside it that returns the text below the button: <c>nameof(DescribeTea)</c>.
    /// </summary>
    public string? Status { get; init; }
}

/// <summary>
/// Marks a function, static or of a component in the scene, that returns <see cref="DebugMethodEntry">entries</see> of
/// its own making.
/// </summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class DebugActionsProviderAttribute : Attribute;
