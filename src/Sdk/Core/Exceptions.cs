namespace Orlith;

/// <summary>
/// What the SDK does with a caller's fault: throw it, or log it and go on with an empty result, as the setting
/// "throwExceptions" of the diagnostics says.
/// </summary>
public static class Exceptions
{
    private static readonly PerGame<State> Current = new(() => new State());

    private sealed class State
    {
        public SmartProperty<string>? Setting;
        public Action<Exception>? WouldThrow;
    }

    /// <summary>Raised with an exception that was only logged.</summary>
    public static event Action<Exception> WouldThrow
    {
        add => Current.Value.WouldThrow += value;
        remove => Current.Value.WouldThrow -= value;
    }

    private static bool AreThrown =>
        Game.Running && string.Equals(Current.Value.Setting?.Value, "true", StringComparison.OrdinalIgnoreCase);

    /// <summary>Follows the setting from now on; without one, faults are thrown.</summary>
    public static void Initialize(PropertyTree? diagnostics) =>
        Current.Value.Setting = diagnostics?.GetProperty("throwExceptions") ?? new JsonProperty("true");

    public static void Deinitialize() => Current.Value.Setting = null;

    public static void Throw(Exception exception)
    {
        if (AreThrown)
            throw exception;
        if (Game.Running)
            Current.Value.WouldThrow?.Invoke(exception);
        Log.Error("Exception has not been thrown! " + exception.Message);
    }
}
