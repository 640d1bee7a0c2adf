namespace Orlith.TesterGUI;

/// <summary>
/// How testers want to read the log. The page "Console" and the console itself change these settings.
/// </summary>
internal sealed class ConsoleView
{
    private const string TextsKey = "Preconfigured Filters";
    private const string ColorsKey = "Custom colors";

    private readonly ConsoleConfiguration _settings;
    private readonly PrefsParam<bool> _hasLineNumbers = new("lineNumbers", false);
    private readonly PrefsParam<bool> _ignoresCase = new("filterCase", true);
    private readonly PrefsParam<string> _typed = new("Custom Filter", "");
    private readonly Dictionary<string, PrefsParam<bool>> _options = [];
    private ColorFilterConfiguration[] _colors = [];

    /// <param name="settings">
    /// The console's configuration. If a message has the texts of several colours, the first of them counts.
    /// </param>
    public ConsoleView(ConsoleConfiguration settings)
    {
        _settings = settings;
        Apply();
    }

    /// <summary>A number that grows each time the look of the lines changes.</summary>
    public int Version { get; private set; }

    public bool Inverts { get; private set; }

    public bool Follows { get; set; } = true;

    public ConsoleMessageFilter Filter { get; private set; } = ConsoleMessageFilter.None;

    /// <summary>The part of each line that is shown; null for the whole line.</summary>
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

    /// <summary>Shows only lines that contain one of the chosen texts, or the typed one.</summary>
    public bool FiltersByTexts
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>Lines with one of the chosen texts have its colour. All others are dim.</summary>
    public bool HasColors
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>
    /// The texts that a tester can choose from. Empty ones are left out, since every line contains them.
    /// </summary>
    public IEnumerable<string> Texts => _settings.PredefinedFilters.Where(static text => text.Length > 0);

    /// <summary>Whether a text is chosen. All are until a tester says otherwise, and that is remembered.</summary>
    public bool IsChosen(string text) => Option(text, TextsKey).Value;

    public void Choose(string text, bool isChosen)
    {
        Option(text, TextsKey).Value = isChosen;
        Apply();
    }

    /// <inheritdoc cref="IsChosen"/>
    public bool IsColored(string text) => Option(text, ColorsKey).Value;

    public void Colorize(string text, bool isColored)
    {
        Option(text, ColorsKey).Value = isColored;
        Apply();
    }

    private PrefsParam<bool> Option(string text, string kind) =>
        _options.TryGetValue(text + kind, out var known)
            ? known
            : _options[text + kind] = new PrefsParam<bool>(text + kind, true);

    private void Apply()
    {
        string[] typed = Typed.Length > 0 ? [Typed] : [];
        string[] texts = FiltersByTexts ? [.. Texts.Where(IsChosen), .. typed] : typed;
        Filter = texts.Length == 0 ? ConsoleMessageFilter.None : new ConsoleMessageFilter(texts, IgnoresCase, Inverts);
        _colors = HasColors ? [.. _settings.ColorFilters.Where(filter => IsColored(filter.FilterString))] : [];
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
