namespace Velmora.DevMode;

/// <summary>
/// The function becomes a button of the developer mode. It takes nothing and returns nothing. Those of components have a
/// button for each one in the scene.
/// </summary>
/// <param name="name">What the button says; the function's own name when empty, with its class if it is static.</param>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class DebugMethodAttribute(string name = "") : Attribute
{
    public string Name => name;

    /// <summary>The heading under which it stands.</summary>
    public string Category { get; init; } = "General";

    /// <summary>Lower ones come first in their category.</summary>
    public int Order { get; init; }

    /// <summary>A function beside it that says what stands below the button: <c>nameof(DescribeTea)</c>.</summary>
    public string? Status { get; init; }
}

/// <summary>The function, static or of a component in the scene, returns <see cref="DebugMethodEntry">entries</see> of its own making.</summary>
[AttributeUsage(AttributeTargets.Method, Inherited = false)]
public sealed class DebugActionsProviderAttribute : Attribute;
