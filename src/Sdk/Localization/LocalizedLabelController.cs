namespace Orlith.Localization;

/// <summary>
/// Shows a translated text on a label, as large as fits into its room. It tries where to break the lines, and shrinks a
/// text that is still too large.
/// </summary>
public sealed class LocalizedLabelController(ILocalizedLabel label)
{
    /// <summary>Spaces at which a text must not be broken.</summary>
    private const string NoBreakSpaceSeparators = "\u00A0\u2007\u202F";

    private readonly ObjectPool<Paragraph> _paragraphs = new(elementResetter: static one => one.Clear());
    private readonly List<string> _parameters = [];
    private bool _isRaw;
    private bool _isDirty = true;
    private bool _isRegistered;

    public enum WrapMode
    {
        NotAllowed,
        Allowed,
    }

    public WrapMode Wrap { get; set; }

    /// <summary>The most lines; 0 for any number.</summary>
    public int MaxWrapLines { get; set; }

    public TextCaseFormat CaseFormat { get; set; }

    /// <summary>The key, or the text itself.</summary>
    public string LocaleKey { get; private set; } = "";

    /// <summary>The width that the text would take if it weren't shrunk.</summary>
    public float PreferredWidth { get; private set; }

    /// <inheritdoc cref="PreferredWidth"/>
    public float PreferredHeight { get; private set; }

    public void Initialize()
    {
        if (!_isRegistered)
            GameLanguages.Current.Changed += OnLanguageChanged;
        _isRegistered = true;
    }

    public void Deinitialize()
    {
        GameLanguages.Current.Changed -= OnLanguageChanged;
        _isRegistered = false;
    }

    public void SetText(string? key, params ReadOnlySpan<string> parameters) =>
        Set(key, isRaw: false, "Setting null reference as a key. Make sure this was intended!", parameters);

    public void SetNonLocalizedText(string? text, params ReadOnlySpan<string> parameters) =>
        Set(text, isRaw: true, "Setting null reference as a text. Make sure this was intended!", parameters);

    /// <summary>Sets the first values. Those beyond the given ones stay.</summary>
    public void SetParameters(params ReadOnlySpan<string> parameters)
    {
        for (var i = 0; i < parameters.Length; i++)
            Put(i, parameters[i]);
        MarkDirty();
    }

    public void SetParameterValue(int index, string value)
    {
        if (index < 0)
        {
            Exceptions.Throw(new ArgumentException("Index has to be greater than 0"));
            return;
        }
        Put(index, value);
        MarkDirty();
    }

    /// <summary>
    /// Call it when the room, the letters or the text have changed. A label that isn't seen waits until it is.
    /// </summary>
    public void MarkDirty()
    {
        _isDirty = true;
        UpdateIfDirty();
    }

    public void UpdateIfDirty()
    {
        if (!_isDirty || !label.IsActive)
            return;

        var text = Translate();
        foreach (var space in NoBreakSpaceSeparators)
            text = text.Replace(space, ' ');
        var gap = label.Measure(" ");
        var plain = _paragraphs.Get();
        plain.Read(text, gap, label.Measure);
        var scale = label.Resize && text.Length > 0 ? ScaleOf(plain) : 1;
        var shown = scale < 1 && Wrap == WrapMode.Allowed ? FindBest(plain, ref scale, gap) : plain;
        (PreferredWidth, PreferredHeight) = (shown.LongestLineLength, shown.Lines * label.LineHeight);
        label.Show($"{shown}", scale);
        _isDirty = false;
        _paragraphs.Release(plain);
        _paragraphs.Release(shown);
    }

    private void Set(string? text, bool isRaw, string warning, ReadOnlySpan<string> parameters)
    {
        if (text is null)
            Log.Warning(warning, context: label);
        (LocaleKey, _isRaw) = (text ?? "", isRaw);
        SetParameters(parameters);
    }

    private void Put(int index, string value)
    {
        while (_parameters.Count <= index)
            _parameters.Add("");
        _parameters[index] = value;
    }

    private string Translate() =>
        GameTexts
            .Format(_isRaw ? LocaleKey : GameTexts.Current.GetString(LocaleKey), [.. _parameters])
            .ToCase(CaseFormat, GameLanguages.Current.Active?.Code ?? "");

    private float ScaleOf(Paragraph paragraph) =>
        paragraph.Lines == 0 || paragraph.LongestLineLength == 0
            ? 1
            : MathF.Min(
                1,
                MathF.Min(
                    label.MaximumWidth / paragraph.LongestLineLength,
                    label.MaximumHeight / (paragraph.Lines * label.LineHeight)
                )
            );

    /// <summary>Makes the lines shorter step by step, as long as that helps.</summary>
    private Paragraph FindBest(Paragraph plain, ref float scale, float gap)
    {
        // The step is about a third of a letter.
        var step = gap / 2;
        var patience = plain.LongestWordLength / step + 1;
        var best = plain;
        var misses = 0;
        for (var target = plain.LongestLineLength - step; target > plain.LongestWordLength + step; )
        {
            var attempt = _paragraphs.Get();
            plain.RewrapInto(attempt, target, gap);
            target = MathF.Min(attempt.LongestLineLength, target) - step;
            var reached = ScaleOf(attempt);
            var isTooLong = MaxWrapLines > 0 && attempt.Lines > MaxWrapLines;
            if (isTooLong || reached <= scale)
            {
                _paragraphs.Release(attempt);
                if (isTooLong || reached < scale && ++misses > patience)
                    break;
                continue;
            }

            if (best != plain)
                _paragraphs.Release(best);
            (best, scale, misses) = (attempt, reached, 0);
            if (scale >= 1)
                break;
        }
        return best;
    }

    private void OnLanguageChanged(Language language) => MarkDirty();
}
