using Torvik.Localization;

namespace Torvik.Ui;

/// <summary>Gives the player something to read while the game loads.</summary>
public sealed class LoadingHints : Component
{
    private const float LogoWithHints = 430;
    private const float LogoAlone = 50;

    private static readonly PerGame<bool> Allowed = new(static () => true);

    private CanvasGroup _group = null!;

    /// <summary>Counts from the next time that the page is shown.</summary>
    public static bool CanShowHints
    {
        get => Allowed.Value;
        set => Allowed.Value = value;
    }

    public required Label HintText { get; init; }

    /// <summary>Text keys.</summary>
    public string[] HintList { get; set; } = [];

    /// <summary>Stands higher when there are hints below it.</summary>
    public GameObject? LogoObject { get; set; }

    /// <summary>Shows another hint.</summary>
    public void RollHint()
    {
        if (HintList.Length > 0)
            HintText.Text = LocalizationController.GetString(Dice.Pick(HintList));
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
