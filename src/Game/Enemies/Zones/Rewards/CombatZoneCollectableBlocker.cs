using Torvik.Collectables;
using Torvik.Hero;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Locks a collectable that lies in a combat zone until that is won. Then it comes to whoever is near.</summary>
public sealed class CombatZoneCollectableBlocker : Component
{
    private CombatZone? _zone;
    private bool _isFree;

    /// <summary>One that does not let itself be taken before it is restored.</summary>
    public required CurrencyCollectable Collectable { get; init; }

    /// <summary>Only to be seen while it can be taken.</summary>
    public required GameObject Available { get; init; }

    /// <summary>World units.</summary>
    public float DistanceForAutoCollect { get; set; } = 5;

    /// <summary>World units a second.</summary>
    public float Speed { get; set; } = 4;

    /// <summary>Another one than that in which it lies, for what somebody drops.</summary>
    public void SetCombatZone(CombatZone? zone)
    {
        _zone?.OnCompleted.Remove(Refresh);
        _zone = zone;
        _zone?.OnCompleted.Add(Refresh);
        Refresh();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _zone = GetInParents<CombatZone>();
    }

    protected override void OnStart()
    {
        base.OnStart();
        SetCombatZone(_zone);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _zone?.OnCompleted.Remove(Refresh);
    }

    protected override void OnFrame()
    {
        if (!_isFree || Collectable.IsCollected || PlayerFacade.Instance is not { } player)
            return;

        var goal = player.Transform.Position + Vector3.UnitY;
        if (Vector3.Distance(Transform.Position, goal) < DistanceForAutoCollect)
            Transform.Position = Vectors.MoveTowards(Transform.Position, goal, Speed * Time.Delta);
    }

    private void Refresh()
    {
        _isFree = _zone is null or { IsCompleted: true };
        Available.Active = _isFree;
        if (_isFree)
            Collectable.Restore();
    }
}
