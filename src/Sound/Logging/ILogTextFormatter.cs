/*
 * Turns a value into text with a colour, weight, size or link, either by dropping the format or by
 * writing tags around the text. Callers such as DecoratableString depend only on the interface, so
 * both can be exchanged.
 */
namespace Oskel;

/// <summary>How words of a message stand out.</summary>
public interface ILogTextFormatter
{
    /// <summary>
    /// The target is turned into text by interpolation in both implementations, so null becomes
    /// empty text.
    /// </summary>
    string FormatColor(object target, string hexColor);
    string FormatBold(object target);
    string FormatItalic(object target);
    string FormatSize(object target, byte size);
    string FormatLink(object target, string path);
}

/// <summary>Does no formatting: the log is plain text.</summary>
public sealed class DummyLogTextFormatter : ILogTextFormatter
{
    public string FormatColor(object target, string hexColor) => $"{target}";

    public string FormatBold(object target) => $"{target}";

    public string FormatItalic(object target) => $"{target}";

    public string FormatSize(object target, byte size) => $"{target}";

    public string FormatLink(object target, string path) => $"{target}";
}

/// <summary>Writes marks, for labels and consoles that read them.</summary>
public sealed class HtmlLogTextFormatter : ILogTextFormatter
{
    /// <summary>
    /// The colour is written as given, so the caller supplies the leading hash, as in #17c8ce.
    /// </summary>
    public string FormatColor(object target, string hexColor) => $"<color={hexColor}>{target}</color>";

    public string FormatBold(object target) => $"<b>{target}</b>";

    public string FormatItalic(object target) => $"<i>{target}</i>";

    public string FormatSize(object target, byte size) => $"<size={size}>{target}</size>";

    /// <summary>
    /// The line is fixed at 1, since the interface takes only a path.
    /// </summary>
    public string FormatLink(object target, string path) => $"<a href=\"{path}\" line=\"1\">{target}</a>";
}
