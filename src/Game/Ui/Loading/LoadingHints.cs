using Torvik.Localization;

namespace Torvik.Ui;

/// <summary>Shows the player hints to read while the game loads.</summary>
public sealed class LoadingHints : Component
{
    private const float LogoWithHints = 430;
    private const float LogoAlone = 50;

    private static readonly PerGame<bool> Allowed = new(static () => true);

    private static readonly PerGame<List<string>> Unread = new(static () => []);

    private CanvasGroup _group = null!;

    /// <summary>True if hints may be shown. It counts from the next time that the page is shown.</summary>
    public static bool CanShowHints
    {
        get => Allowed.Value;
        set => Allowed.Value = value;
    }

    public required Label HintText { get; init; }

    /// <summary>The text keys of the hints.</summary>
    public string[] HintList { get; set; } = [];

    /// <summary>The text keys of hints about things that the player meets only later in the game.</summary>
    public string[] LateHintList { get; set; } = [];

    /// <summary>Whether the player already knows these things.</summary>
    public Func<bool>? IsLate { get; set; }

    /// <summary>A logo that is higher while there are hints below it.</summary>
    public GameObject? LogoObject { get; set; }

    /// <summary>Shows another hint. None comes again before all others have been shown.</summary>
    public void RollHint()
    {
        var unread = Unread.Value;
        if (unread.Count == 0)
            unread.AddRange(IsLate?.Invoke() == true ? [.. HintList, .. LateHintList] : HintList);
        if (unread.Count == 0)
            return;
        var hint = Dice.Pick(unread);
        unread.Remove(hint);
        HintText.Text = LocalizationController.GetString(hint);
    }

    public void UpdateLogoPosition()
    {
        if (LogoObject.Exists())
            LogoObject.Rect.Position = LogoObject.Rect.Position with { Y = CanShowHints ? LogoWithHints : LogoAlone };
    }

    protected override void OnCreate() => _group = Need<CanvasGroup>();

    protected override void OnEnable()
    {
        _group.Alpha = CanShowHints ? 1 : 0;
        UpdateLogoPosition();
        RollHint();
    }
}
