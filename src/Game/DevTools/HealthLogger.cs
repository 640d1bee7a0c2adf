using Torvik.Combat;

namespace Torvik.DevTools;

/// <summary>Writes the health of the bar on its object to the log.</summary>
public sealed class HealthLogger : Component
{
    private HealthBar _healthBar = null!;

    public MainLog.BarParents Parent { get; set; }

    protected override void OnCreate()
    {
        _healthBar = Need<HealthBar>();
        _healthBar.OnMaxHealthChange += LogHealth;
    }

    protected override void OnDestroy() => _healthBar.OnMaxHealthChange -= LogHealth;

    private void LogHealth() => MainLog.Instance.LogHealth(Parent, _healthBar.MaxHealth);
}
