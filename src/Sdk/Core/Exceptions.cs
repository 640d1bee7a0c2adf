namespace Orlith;

/// <summary>
/// What the SDK does with a caller's mistake: throw it, or log it and go on with an empty result, as
/// <see cref="DiagnosticsConfig"/> says.
/// </summary>
public static class Exceptions
{
    private static readonly PerGame<State> Current = new(() => new State());

    private sealed class State
    {
        public DiagnosticsConfig? Settings;
        public Action<Exception>? WouldThrow;
    }

    /// <summary>Raised with an exception that was only logged.</summary>
    public static event Action<Exception> WouldThrow
    {
        add => Current.Value.WouldThrow += value;
        remove => Current.Value.WouldThrow -= value;
    }

    private static bool AreThrown => Game.Running && Current.Value.Settings is { ThrowExceptions: true };

    /// <summary>Follows the settings from now on.</summary>
    public static void Initialize(DiagnosticsConfig diagnostics) => Current.Value.Settings = diagnostics;

    public static void Deinitialize() => Current.Value.Settings = null;

    public static void Throw(Exception exception)
    {
        if (AreThrown)
            throw exception;
        if (Game.Running)
            Current.Value.WouldThrow?.Invoke(exception);
        Log.Error("Exception has not been thrown! " + exception.Message);
    }
}
