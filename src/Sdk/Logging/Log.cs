/*
 * Forwards static calls to the Logger that fits the moment: the one for the running game, or a
 * shared one outside a game. The overloads for plain values, functions and formats all end in
 * Logger.Log, which checks each output's filter before it asks for the text. Configs and settings
 * belong to the logger picked at the time of the call, so those made outside a game don't reach a
 * game's logger.
 */
namespace Orlith;

/// <summary>
/// The SDK's log. A line is put together only when an output writes it. Priority 0 is for lines that rules with a
/// minimum priority leave out.
/// </summary>
public static class Log
{
    // The logger for lines from threads that belong to no game. They follow the logger's own rules.
    private static readonly Logger Shared = new();
    private static readonly PerGame<Logger> Current = new(() => new Logger());

    /// <summary>
    /// Looked up anew at each use, so a kept reference doesn't follow when a game starts or ends.
    /// </summary>
    public static Logger Logger => Game.Running ? Current.Value : Shared;

    /// <inheritdoc cref="Logger.AutogenerateCategories"/>
    public static bool AutogenerateCategories
    {
        get => Logger.AutogenerateCategories;
        // While this is false, category rules are ignored and only an output's TypeFilter counts.
        // Logger.Follow overwrites it with the configured value.
        set => Logger.AutogenerateCategories = value;
    }

    public static void Info(object? message, uint priority = 0, object? context = null) =>
        Logger.Log(message, priority, Severity.Info, context);

    public static void Warning(object? message, uint priority = 0, object? context = null) =>
        Logger.Log(message, priority, Severity.Warning, context);

    public static void Error(object? message, uint priority = 0, object? context = null) =>
        Logger.Log(message, priority, Severity.Error, context);

    /// <summary>
    /// The cast picks the object overload; without it the method would call itself without end.
    /// </summary>
    public static void Info(Func<string> message, uint priority = 0, object? context = null) =>
        Info((object)message, priority, context);

    public static void Warning(Func<string> message, uint priority = 0, object? context = null) =>
        Warning((object)message, priority, context);

    public static void Error(Func<string> message, uint priority = 0, object? context = null) =>
        Error((object)message, priority, context);

    public static void InfoFormat(string format, params object?[] arguments) =>
        Logger.Log(new(format, arguments), 0, Severity.Info);

    public static void WarningFormat(string format, params object?[] arguments) =>
        Logger.Log(new(format, arguments), 0, Severity.Warning);

    public static void ErrorFormat(string format, params object?[] arguments) =>
        Logger.Log(new(format, arguments), 0, Severity.Error);

    public static void InfoFormat(uint priority, object? context, string format, params object?[] arguments) =>
        Logger.Log(new(format, arguments), priority, Severity.Info, context);

    public static void WarningFormat(uint priority, object? context, string format, params object?[] arguments) =>
        Logger.Log(new(format, arguments), priority, Severity.Warning, context);

    public static void ErrorFormat(uint priority, object? context, string format, params object?[] arguments) =>
        Logger.Log(new(format, arguments), priority, Severity.Error, context);

    /// <inheritdoc cref="Logger.CanDisplayLog(Severity, uint)"/>
    public static bool CanDisplayLog(Severity severity, uint priority = 0) => Logger.CanDisplayLog(severity, priority);

    /// <inheritdoc cref="Logger.CanDisplayLog(ILoggerOutputConfig, Severity, uint)"/>
    public static bool CanDisplayLog(ILoggerOutputConfig config, Severity severity, uint priority = 0) =>
        Logger.CanDisplayLog(config, severity, priority);

    public static void AddConfig(ILoggerOutputConfig config) => Logger.AddConfig(config);

    /// <summary>
    /// Configs are matched by reference, so this takes the very object given to AddConfig, while
    /// the same logger is current. The built-in output returns once no remaining config disables
    /// it.
    /// </summary>
    public static void RemoveConfig(ILoggerOutputConfig config) => Logger.RemoveConfig(config);
}
