/*
 * Passes the maximum of the HealthBar beside it to the LinesPanelScript among its children, and
 * skips a value that is already drawn.
 */
namespace Torvik.Combat;

/// <summary>Draws the lines of a bar anew whenever its maximum changes.</summary>
public sealed class ScalingHealthBarScript : Component
{
    private const int MostHealth = 1_000_000;

    private HealthBar _healthBar = null!;
    private LinesPanelScript _lines = null!;
    private int _maxHealth;

    /// <summary>
    /// A maximum of 3000 gives 30 lines; as that is over 20, they are thinned to 24, then 18, with
    /// every third one long.
    /// </summary>
    public LinesPanelScript.LinesPanel LinesPanelConfig { get; set; } = new(20, 100, 5, true);

    protected override void OnCreate()
    {
        _healthBar = Need<HealthBar>();
        _lines = GetInChildren<LinesPanelScript>(inactive: true)!;
    }

    protected override void OnEnable()
    {
        // Catches up with a maximum that changed while nothing was subscribed.
        RenderLines();
        _healthBar.OnMaxHealthChange += RenderLines;
    }

    protected override void OnDisable() => _healthBar.OnMaxHealthChange -= RenderLines;

    private void RenderLines()
    {
        var max = _healthBar.MaxHealth;
        if (max > MostHealth || max == _maxHealth)
            return;
        _maxHealth = max;
        _lines.Setup(LinesPanelConfig, max);
    }
}
