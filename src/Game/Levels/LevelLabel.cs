using Torvik.Hud;
using Torvik.Localization;

namespace Torvik.Levels;

/// <summary>
/// Shows a level and how far it is filled. The bar follows the real value slowly, through every level on the way.
/// </summary>
public sealed class LevelLabel : Component
{
    /// <summary>Levels a second; if there is more than one to go, it is faster.</summary>
    private const float FillSpeed = .7f;

    private LevelNode _node = null!;
    private float _shown;

    public required LevelNode Node
    {
        get => _node;
        init => _node = value;
    }
    public required Image FillImage { get; init; }
    public required Label LevelText { get; init; }

    /// <summary>The text or its text key; <c>{0}</c> is the level.</summary>
    public string LevelTextFormat { get; init; } = "{0}";

    /// <summary>The portions of experience that still fly here: the bar waits for them.</summary>
    [Runtime]
    public int OnTheirWay { get; set; }

    /// <summary>Raised when the bar has passed a level, with the number that players read.</summary>
    public event Action<int>? LevelUpOnAnimation;

    public bool IsAnimating => _shown < Truth;

    /// <summary>True if something covers the label: the player wouldn't see the new level.</summary>
    private static bool IsCovered => Attention.IsOn(Sight.Screen | Sight.Winnings);

    private float Truth => Node.Value + Node.Percent;

    /// <summary>Shows another level from now on, without a movement of the bar.</summary>
    public void ChangeNode(LevelNode node)
    {
        _node = node;
        _shown = Truth;
        Redraw();
    }

    protected override void OnCreate()
    {
        _shown = Truth;
        Redraw();
    }

    protected override void OnEnable()
    {
        LevelLabelsRegistry.Register(this);
        LocalizationController.LanguageChanged += Redraw;
    }

    protected override void OnDisable()
    {
        LevelLabelsRegistry.UnRegister(this);
        LocalizationController.LanguageChanged -= Redraw;
    }

    protected override void OnFrame()
    {
        var truth = Truth;
        if (_shown == truth || OnTheirWay > 0 || IsCovered)
            return;

        var before = (int)_shown;
        // A level that has become lower, as in another save, is not animated.
        _shown = truth < _shown ? truth : Math.Min(truth, _shown + FillSpeed * (1 + truth - _shown) * Time.Delta);
        Redraw();
        if ((int)_shown > before)
            LevelUpOnAnimation?.Invoke((int)_shown + 1);
    }

    private void Redraw()
    {
        FillImage.Amount = _shown - MathF.Floor(_shown);
        var format = LocalizationController.GetString(LevelTextFormat);
        LevelText.Text = string.Format(NumberText.Format, format, (int)_shown + 1);
    }
}
