using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Tells players who look elsewhere that their nexus, above it in the scene, is being hit.</summary>
public sealed class NexusProximityWarningSystem : Component
{
    private IHittable? _nexus;
    private ITeamMember _side = null!;

    /// <summary>
    /// The sign that points to it. All nexuses share it. It shows itself only while the nexus is out of sight.
    /// </summary>
    public required NexusAlarm Alarm { get; init; }

    protected override void OnStart()
    {
        (_nexus, _side) = (GetInParents<IHittable>()!, GetInParents<ITeamMember>()!);
        _nexus.HitEvent += Warn;
    }

    protected override void OnDestroy()
    {
        if (_nexus is not null)
            _nexus.HitEvent -= Warn;
    }

    /// <summary>Warns of a hit, but not of losses without an attacker: a stove also burns down by itself.</summary>
    private void Warn(HitResult hit)
    {
        if (hit.DamageDealt > 0 && !TeamManager.Instance.IsEnemyForLocalPlayer(_side.Team))
            Alarm.Warn(Transform);
    }
}
