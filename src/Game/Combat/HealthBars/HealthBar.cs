using Torvik.Ui;

namespace Torvik.Combat;

/// <summary>
/// Shows a character's health. One fill follows it at once, a second one behind it slowly, so the gap shows the damage
/// just taken.
/// </summary>
public sealed class HealthBar : Component
{
    private const float QuickFill = 0.1f;

    private Color _defaultFillColor;
    private bool _isAnimating;

    public required RectProgressBar HpBar { get; init; }

    /// <summary>The slow fill behind.</summary>
    public required RectProgressBar AnimatedHpBar { get; init; }

    /// <summary>The part of the first fill that has its colour.</summary>
    public required Image FillImage { get; init; }

    /// <summary>Seconds that the slow fill takes for a whole bar.</summary>
    public float AnimationDuration { get; set; } = 1;

    public required Label ValueText { get; init; }
    public Label? LevelText { get; init; }

    /// <summary>The badge for the level, shown only if there is one.</summary>
    public GameObject? IconContainer { get; init; }

    /// <summary>
    /// The part of the left end that the level covers. The health begins beside it, or its last bit would be unseen.
    /// </summary>
    public float UnderLevel { get; init; }

    public Image? Icon { get; init; }
    public Image? Arrow { get; init; }
    public HealthBarSelectorHighlighter? Highlighter { get; init; }

    /// <summary>The icons of effects; null for bars that don't show them.</summary>
    public UIEffectHealthBarManager? EffectManager { get; init; }

    [Runtime]
    public int MaxHealth { get; private set; }

    [Runtime]
    public int CurrentHealth { get; private set; }

    public event Action? OnMaxHealthChange;

    /// <param name="maxHealth">The health of a full bar.</param>
    /// <param name="currentHealth">The present health.</param>
    /// <param name="level">The level; -1 for none.</param>
    public void SetupValues(int maxHealth, int currentHealth, int level = -1)
    {
        CurrentHealth = currentHealth;
        ChangeMaxHealth(maxHealth, level);
        WriteValue();
    }

    public void UpdateHealthAmount(int currentHealth)
    {
        CurrentHealth = currentHealth;
        WriteValue();
        AnimateHpBar();
    }

    /// <inheritdoc cref="SetupValues"/>
    public void ChangeMaxHealth(int maxHealth, int level = -1)
    {
        MaxHealth = maxHealth;
        SetUpLevel(level);
        FillQuickly(Share);
        OnMaxHealthChange?.Invoke();
    }

    public void AnimateHpBar()
    {
        if (_isAnimating)
            return;
        HpBar.SetFill(Share, IProgressBar.Animation.Clamped, QuickFill);
        AnimatedHpBar.SetFill(Share, IProgressBar.Animation.Clamped, AnimationDuration);
    }

    public void PlayFullyHealedAnimation()
    {
        _isAnimating = true;
        FillQuickly(1);
        _isAnimating = false;
    }

    /// <summary>Call this when the bar has been given another size.</summary>
    public void SetUpBars()
    {
        SetUp(HpBar);
        SetUp(AnimatedHpBar);
    }

    public void ToggleValueText(bool isShown) => ValueText.GameObject.Active = isShown;

    public void ModifyFillColor(Color color)
    {
        FillImage.Color = color;
        if (Icon is not null)
            Icon.Color = color;
        if (Arrow is not null)
            Arrow.Color = color;
    }

    public void RestoreDefaultFillColor() => ModifyFillColor(_defaultFillColor);

    protected override void OnCreate()
    {
        _defaultFillColor = FillImage.Color;
        ToggleValueText(false);
    }

    // The bar goes back to its pool: the next owner begins with the bar's own colour.
    protected override void OnDisable() => RestoreDefaultFillColor();

    private float Share => MaxHealth > 0 ? Math.Clamp(CurrentHealth / (float)MaxHealth, 0, 1) : 0;

    private void SetUp(RectProgressBar bar)
    {
        bar.SetUp();
        bar.SetFill(Share, IProgressBar.Animation.None, 0);
    }

    private void SetUpLevel(int level)
    {
        if (IconContainer is not null)
            IconContainer.Active = level != -1;
        HpBar.LeftPadding = AnimatedHpBar.LeftPadding = level != -1 ? UnderLevel : 0;
        if (level != -1)
            LevelText?.Text = level.ToString();
    }

    private void FillQuickly(float share)
    {
        HpBar.SetFill(share, IProgressBar.Animation.Clamped, QuickFill);
        AnimatedHpBar.SetFill(share, IProgressBar.Animation.Clamped, QuickFill);
    }

    // A blow can take more than is left, and the number must not be negative.
    private void WriteValue() => ValueText.Text = Math.Max(CurrentHealth, 0).ToString();
}
