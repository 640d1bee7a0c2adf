namespace Orlith.TesterGUI;

/// <summary>How testers want to read the log. The page "Console" and the console itself change it.</summary>
internal sealed class ConsoleView
{
    private readonly IReadOnlyList<ColorFilterConfiguration> _allColors;
    private readonly PrefsParam<bool> _hasLineNumbers = new("lineNumbers", false);
    private readonly PrefsParam<bool> _ignoresCase = new("filterCase", true);
    private readonly PrefsParam<string> _typed = new("Custom Filter", "");
    private readonly ChosenTexts _texts = new("Chosen Filters");
    private readonly ChosenTexts _colored = new("Chosen Colors");
    private ColorFilterConfiguration[] _colors = [];

    /// <param name="colors">Those that can be used. If a message has the texts of several, the first of them counts.</param>
    public ConsoleView(IReadOnlyList<ColorFilterConfiguration> colors)
    {
        _allColors = colors;
        Apply();
    }

    /// <summary>Grows with each change of the lines' look.</summary>
    public int Version { get; private set; }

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

    /// <summary>Whether only lines with this text are shown, or with another one that is chosen.</summary>
    public bool IsChosen(string text) => _texts.Contains(text);

    public void Choose(string text, bool isChosen)
    {
        _texts.Choose(text, isChosen);
        Apply();
    }

    /// <summary>Whether lines with this text have its colour. While any text has, all other lines are dim.</summary>
    public bool IsColored(string text) => _colored.Contains(text);

    public void Colorize(string text, bool isColored)
    {
        _colored.Choose(text, isColored);
        Apply();
    }

    private void Apply()
    {
        string[] texts = Typed.Length > 0 ? [.. _texts.Texts, Typed] : [.. _texts.Texts];
        Filter = texts.Length == 0 ? ConsoleMessageFilter.None : new ConsoleMessageFilter(texts, IgnoresCase, Inverts);
        _colors = [.. _allColors.Where(filter => IsColored(filter.FilterString))];
    }

    public Color ColorOf(in ConsoleMessage message)
    {
        if (_colors.Length == 0)
            return message.Severity switch
            {
                LogSeverity.Message => UIStyles.NormalColor,
                LogSeverity.Warning => UIStyles.WarningColor,
                _ => UIStyles.ErrorColor,
            };
        var comparison = IgnoresCase ? StringComparison.OrdinalIgnoreCase : StringComparison.Ordinal;
        foreach (var filter in _colors)
            if (message.Contains(filter.FilterString, comparison))
                return filter.Color;
        return UIStyles.DimColor;
    }
}
