using Torvik.Conditions;
using Torvik.Enemies.Zones;

namespace Torvik.Content.Bosses;

/// <summary>The lease is signed with the victory, whether anybody stays to watch or not.</summary>
public sealed class LeasePrize : Component
{
    private CombatZone _zone = null!;

    public required GenericCondition Lease { get; init; }

    protected override void OnCreate()
    {
        _zone = Need<CombatZone>();
        _zone.OnCompleted.Add(Sign);
    }

    protected override void OnDestroy() => _zone.OnCompleted.Remove(Sign);

    protected override void OnStart()
    {
        if (_zone.IsCompleted && !Lease.IsMet)
            Sign();
    }

    /// <summary>
    /// Signs the lease also when it is signed already: the village hears of each victory by it, and holds its party.
    /// </summary>
    private void Sign() => Lease.SetMetStatus(true);
}
