using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Tells players who look elsewhere that the nexus above it, which is theirs, is being hit.</summary>
public sealed class NexusProximityWarningSystem : Component
{
    private IHealth? _health;
    private ITeamMember _side = null!;

    /// <summary>The same for all nexuses: it shows itself only while the one that it is told of is out of sight.</summary>
    public required NexusAlarm Alarm { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        (_health, _side) = (GetInParents<IHealth>()!, GetInParents<ITeamMember>()!);
        _health.HealthChangedWithAmount += Warn;
    }

    protected override void OnDestroy()
    {
        if (_health is not null)
            _health.HealthChangedWithAmount -= Warn;
        base.OnDestroy();
    }

    private void Warn(int change)
    {
        if (change < 0 && !TeamManager.Instance.IsEnemyForLocalPlayer(_side.Team))
            Alarm.Warn(Transform);
    }
}
