using Torvik.Combat;
using Velmora.Achievements;

namespace Torvik.Honours;

/// <summary>Beating whoever it belongs to is something to be proud of.</summary>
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
