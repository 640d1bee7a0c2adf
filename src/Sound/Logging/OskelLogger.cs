using System.Diagnostics;

namespace Oskel;

/// <summary>Gives all messages of the sound manager one form: its name, a dash, and the message.</summary>
public static class OskelLogger
{
    private const string Title = "Oskel Sounds Manager";

    private static readonly ILogTextFormatter LogTextFormatter = new DummyLogTextFormatter();
    private static readonly PerGame<List<(object Obj, string HexColor)>> Accented = new(static () => []);

    public static class Colors
    {
        public const string TITLE = "#17c8ce";
        public const string MAIN = "#fdffed";
        public const string MAIN_ACCENT = "#75bbcc";
        public const string RED = "#b73b1b";
        public const string YELLOW = "#e78001";
    }

    /// <summary>Gives the text of errors the same form.</summary>
    public static string FormatExceptionMessage(string message) => TitleMessageDefault(message);

    public static string TitleMessageDefault(object message) =>
        TitleMessage(Title, Colors.TITLE, FormatMessage(message));

    public static string TitleMessage(string title, string color, string message) =>
        $"{LogTextFormatter.FormatColor(title, color)} - {message}";

    public static string PrefixMessage(string prefix, string color, string message) =>
        $"{LogTextFormatter.FormatBold(LogTextFormatter.FormatColor(prefix, color))}: {message}";

    /// <summary>Colours each line, and puts in the words that were accented since the last message.</summary>
    public static string FormatMessage(object message)
    {
        var lines = $"{message}".Split('\n');
        var text =
            lines.Length == 1
                ? Paint(lines[0])
                : string.Concat(lines.Select(static line => Paint(line) + Environment.NewLine));
        var accented = Accented.Value;
        for (var i = 0; i < accented.Count; i++)
            text = text.Replace($"{{{i}}}", LogTextFormatter.FormatColor(accented[i].Obj, accented[i].HexColor));
        accented.Clear();
        return text;
    }

    /// <summary>
    /// Lets a word stand out in the next message: <c>$"Check {Accent(name, Colors.MAIN_ACCENT)}."</c>
    /// </summary>
    /// <returns>The text that stands for the word until then.</returns>
    public static string Accent(object obj, string hexColor)
    {
        Accented.Value.Add((obj, hexColor));
        return $"{{{Accented.Value.Count - 1}}}";
    }

    /// <summary>Logs a message that is of use only during development. Released games leave it out.</summary>
    /// <param name="context">The object that the message is about.</param>
    [Conditional("DEBUG")]
    public static void Log(string message, object? context = null) =>
        GameLog.Current.Message(Compose("Info", Colors.MAIN, message, context));

    /// <inheritdoc cref="Log"/>
    [Conditional("DEBUG")]
    public static void Warning(string message, object? context = null) =>
        GameLog.Current.Warning(Compose("Warning", Colors.YELLOW, message, context));

    /// <inheritdoc cref="Log"/>
    [Conditional("DEBUG")]
    public static void Error(string message, object? context = null) =>
        GameLog.Current.Error(Compose("Error", Colors.RED, message, context));

    public static IDecoratableString BeginDecoration(string text) => new DecoratableString(text, LogTextFormatter);

    public static ILogTextFormatter GetLogTextFormatter() => LogTextFormatter;

    private static string Compose(string prefix, string color, string message, object? context) =>
        TitleMessageDefault(PrefixMessage(prefix, color, message)) + (context == null ? "" : $" [{context}]");

    private static string Paint(string line) => LogTextFormatter.FormatColor(line.TrimEnd('\r'), Colors.MAIN);
}
