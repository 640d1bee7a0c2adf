using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Tells players who look elsewhere that the nexus above it is being hit.</summary>
public sealed class NexusProximityWarningSystem : Component
{
    private IHealth? _health;

    /// <summary>The same for all nexuses: it shows itself only while the one that it is told of is out of sight.</summary>
    public required NexusAlarm Alarm { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        _health = GetInParents<IHealth>()!;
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
        if (change < 0)
            Alarm.Warn(Transform);
    }
}
