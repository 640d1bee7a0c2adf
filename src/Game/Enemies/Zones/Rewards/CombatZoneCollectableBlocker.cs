using Torvik.Collectables;
using Torvik.Hero;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Locks a collectable in a combat zone until the zone is won. Then it comes to the nearest player.</summary>
public sealed class CombatZoneCollectableBlocker : Component
{
    private CombatZone? _home;
    private CombatZone? _zone;
    private Action? _forfeit;
    private bool _isFree;

    /// <summary>A collectable that can't be taken before it is restored.</summary>
    public required CurrencyCollectable Collectable { get; init; }

    /// <summary>A thing that is only seen while it can be taken.</summary>
    public required GameObject Available { get; init; }

    /// <summary>World units from which it comes to the player by itself.</summary>
    public float DistanceForAutoCollect { get; set; } = 5;

    /// <summary>Its speed on the way to the player, in world units a second.</summary>
    public float Speed { get; set; } = 4;

    /// <summary>
    /// Ties the collectable to the zone of the enemy that dropped it, until it goes back to its pool.
    /// </summary>
    /// <param name="forfeit">Called if the zone is reset to how it was before the fight without being won.</param>
    public void SetCombatZone(CombatZone? zone, Action forfeit)
    {
        Follow(zone);
        _forfeit = forfeit;
        Refresh();
    }

    protected override void OnCreate()
    {
        _home = GetInParents<CombatZone>();
        Follow(_home);
    }

    protected override void OnStart() => Refresh();

    protected override void OnDisable() => Follow(_home);

    protected override void OnDestroy() => Follow(null);

    protected override void OnFrame()
    {
        if (!_isFree || Collectable.IsCollected || PlayerFacade.Instance is not { } player)
            return;

        var goal = player.Transform.Position + Vector3.UnitY;
        if (Vector3.Distance(Transform.Position, goal) < DistanceForAutoCollect)
            Transform.Position = Vectors.MoveTowards(Transform.Position, goal, Speed * Time.Delta);
    }

    private void Follow(CombatZone? zone)
    {
        _forfeit = null;
        _zone?.OnCompleted.Remove(Refresh);
        _zone?.OnRestored.Remove(Forfeit);
        _zone = zone;
        _zone?.OnCompleted.Add(Refresh);
        _zone?.OnRestored.Add(Forfeit);
    }

    private void Forfeit()
    {
        if (!_isFree)
            _forfeit?.Invoke();
    }

    private void Refresh()
    {
        _isFree = _zone is null or { IsCompleted: true };
        Available.Active = _isFree;
        if (_isFree)
            Collectable.Restore();
    }
}
