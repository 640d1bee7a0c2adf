namespace Velmora.DevMode;

/// <summary>A button of the developer mode.</summary>
/// <param name="Status">Returns the text below the button; null, or a result of null, shows nothing.</param>
public sealed record DebugMethodEntry(
    string DisplayName,
    string Category,
    int Order,
    Action Invoke,
    Func<string?>? Status = null
);
