/*
 * Formats a text in steps, each call wrapping all of Result so far, so later formats enclose
 * earlier ones. The calls change and return the same object, which allows chains that end with
 * reading Result.
 */
namespace Oskel;

public interface IDecoratableString
{
    string Result { get; }
    IDecoratableString Color(string hex);
    IDecoratableString Bold();
    IDecoratableString Italic();
    IDecoratableString Size(byte size);
    IDecoratableString Link(string path);
}

/// <summary>A text to which formats are added step by step.</summary>
public sealed class DecoratableString(string text, ILogTextFormatter textFormatter) : IDecoratableString
{
    public string Result { get; set; } = text;

    public IDecoratableString Color(string hex) => Become(textFormatter.FormatColor(Result, hex));

    /// <summary>
    /// Calling Bold and then Italic puts the italic format around the bold one.
    /// </summary>
    public IDecoratableString Bold() => Become(textFormatter.FormatBold(Result));

    public IDecoratableString Italic() => Become(textFormatter.FormatItalic(Result));

    public IDecoratableString Size(byte size) => Become(textFormatter.FormatSize(Result, size));

    public IDecoratableString Link(string path) => Become(textFormatter.FormatLink(Result, path));

    private DecoratableString Become(string text)
    {
        Result = text;
        return this;
    }
}
