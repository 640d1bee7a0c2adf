namespace Orlith.TesterGUI;

/// <summary>How testers want to read the log. The page "Console" and the console itself change it.</summary>
internal sealed class ConsoleView
{
    private readonly IReadOnlyList<ColorFilterConfiguration> _allColors;
    private readonly PrefsParam<bool> _hasLineNumbers = new("lineNumbers", false);
    private readonly PrefsParam<bool> _ignoresCase = new("filterCase", true);
    private readonly PrefsParam<string> _typed = new("Custom Filter", "");
    private readonly PrefsParam<string> _chosen = new("Chosen Filters", "");

    /// <param name="colors">Those that can be used. If a message has the texts of several, the first of them counts.</param>
    public ConsoleView(IReadOnlyList<ColorFilterConfiguration> colors)
    {
        _allColors = colors;
        Chosen = [.. _chosen.Value.Split('\n', StringSplitOptions.RemoveEmptyEntries)];
        Apply();
    }

    /// <summary>Grows with each change of the lines' look.</summary>
    public int Version { get; private set; }

    /// <summary>Texts that are chosen on the page.</summary>
    public HashSet<string> Chosen { get; }

    /// <summary>Those colours that are in use; while there are any, all other lines are dim.</summary>
    public HashSet<ColorFilterConfiguration> Colors { get; } = [];

    public bool Inverts { get; private set; }

    public bool Follows { get; set; } = true;

    public ConsoleMessageFilter Filter { get; private set; } = ConsoleMessageFilter.None;

    /// <summary>Only these letters of each line are shown.</summary>
    public Range? Zoom
    {
        get;
        set
        {
            field = value;
            Version++;
        }
    }

    public bool HasLineNumbers
    {
        get => _hasLineNumbers.Value;
        set
        {
            _hasLineNumbers.Value = value;
            Version++;
        }
    }

    public bool IgnoresCase
    {
        get => _ignoresCase.Value;
        set
        {
            _ignoresCase.Value = value;
            Apply();
        }
    }

    public string Typed
    {
        get => _typed.Value;
        set
        {
            _typed.Value = value;
            Apply();
        }
    }

    public void Invert(bool inverts)
    {
        Inverts = inverts;
        Apply();
    }

    public void Choose(string text, bool isChosen)
    {
        if (isChosen)
            Chosen.Add(text);
        else
            Chosen.Remove(text);
        _chosen.Value = string.Join('\n', Chosen);
        Apply();
    }

    private void Apply()
    {
        string[] texts = Typed.Length > 0 ? [.. Chosen, Typed] : [.. Chosen];
        Filter = texts.Length == 0 ? ConsoleMessageFilter.None : new ConsoleMessageFilter(texts, IgnoresCase, Inverts);
    }

    public Color ColorOf(in ConsoleMessage message)
    {
        if (Colors.Count == 0)
            return message.Severity switch
            {
                LogSeverity.Message => UIStyles.NormalColor,
                LogSeverity.Warning => UIStyles.WarningColor,
                _ => UIStyles.ErrorColor,
            };
        var comparison = IgnoresCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        foreach (var filter in _allColors)
            if (Colors.Contains(filter) && message.Contains(filter.FilterString, comparison))
                return filter.Color;
        return UIStyles.DimColor;
    }
}
