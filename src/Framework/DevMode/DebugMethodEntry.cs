namespace Velmora.DevMode;

/// <summary>A button of the developer mode.</summary>
/// <param name="Status">Stands below it; null, or a result of null, for nothing.</param>
public sealed record DebugMethodEntry(
    string DisplayName,
    string Category,
    int Order,
    Action Invoke,
    Func<string?>? Status = null
);
