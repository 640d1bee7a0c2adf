namespace Orlith.TesterGUI;

/// <summary>
/// Lets messages pass that contain one of its texts, or those that contain none. Without texts all pass.
/// </summary>
internal sealed record ConsoleMessageFilter(IReadOnlyList<string> Texts, bool IgnoresCase, bool Inverts)
{
    public static readonly ConsoleMessageFilter None = new([], false, false);

    private StringComparison Comparison => IgnoresCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;

    public bool ShouldDisplayMessage(in ConsoleMessage message)
    {
        foreach (var text in Texts)
            if (message.Contains(text, Comparison))
                return !Inverts;
        return Inverts || Texts.Count == 0;
    }
}
