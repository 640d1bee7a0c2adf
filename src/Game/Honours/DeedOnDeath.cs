using Torvik.Combat;
using Velmora.Achievements;

namespace Torvik.Honours;

/// <summary>Counts as an achievement when the enemy that it belongs to is beaten.</summary>
public sealed class DeedOnDeath : Component
{
    private IHealth _health = null!;

    public required AchievementDefinition Deed { get; init; }

    protected override void OnCreate()
    {
        _health = Get<IHealth>()!;
        _health.Died += OnDied;
    }

    protected override void OnDestroy() => _health.Died -= OnDied;

    private void OnDied(IHealth health) => AchievementsManager.Instance.ReportProgress(Deed);
}
