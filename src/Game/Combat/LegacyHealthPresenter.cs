/*
 * Forwards calls to the world bar of the health on the same object, keeps no bar state itself, and
 * turns two of the health's events into a notice and an animation.
 */
namespace Torvik.Combat;

/// <summary>Lets other code use the bar that a <see cref="LegacyHealth"/> has by itself.</summary>
public sealed class LegacyHealthPresenter : Component, IHealthPresenter
{
    /// <summary>
    /// Set in OnCreate; before that, the members that go through it throw.
    /// </summary>
    private LegacyHealth _health = null!;

    public Vector3 BarOffset
    {
        get => _health.BarOffset;
        set => _health.BarOffset = value;
    }

    public event Action? BarGot;

    /// <summary>
    /// Reading WorldBar can make the health begin, which fills in its first values if the maximum
    /// is still 0.
    /// </summary>
    public HealthBar? GetBar() => _health.WorldBar.Bar;

    public void SetBarOpacity(float newOpacity) => _health.WorldBar.SetOpacity(newOpacity);

    public void ToggleBar(bool value) => _health.WorldBar.Toggle(value);

    public void ForceBarToBeShown() => _health.WorldBar.ForceToBeShown();

    public void DisableAlwaysShow() => _health.WorldBar.DisableAlwaysShow();

    public void ToggleValueText(bool value) => _health.WorldBar.ToggleValueText(value);

    public void ModifyFillColor(Color color) => _health.WorldBar.ModifyFillColor(color);

    public void HighlightTarget(bool value) => _health.WorldBar.Highlight(value);

    protected override void OnCreate()
    {
        _health = Need<LegacyHealth>();
        _health.BeforeFullyHealed += OnBeforeFullyHealed;
        _health.OnGetBarFromPool += OnBarGot;
    }

    protected override void OnDestroy()
    {
        _health.BeforeFullyHealed -= OnBeforeFullyHealed;
        _health.OnGetBarFromPool -= OnBarGot;
    }

    private void OnBarGot(HealthBar bar) => BarGot?.Invoke();

    /// <summary>
    /// HealFully raises this before it adds the missing health, and only in the game that decides;
    /// without a bar nothing plays.
    /// </summary>
    private void OnBeforeFullyHealed() => GetBar().OrNull()?.PlayFullyHealedAnimation();
}
