namespace Torvik.Enemies.Zones;

/// <summary>Shows things only while the combat zone above it is won, or only while it isn't.</summary>
public sealed class CombatZoneCompletedObjectsToggler : Component
{
    private CombatZone _combatZone = null!;

    public required IReadOnlyList<GameObject> Objects { get; init; }

    /// <summary>Shows them until the zone is won.</summary>
    public bool Invert { get; set; }

    protected override void OnCreate() => _combatZone = GetInParents<CombatZone>(inactive: true)!;

    protected override void OnEnable()
    {
        _combatZone.OnCompleted.Add(Refresh);
        _combatZone.OnRestored.Add(Refresh);
    }

    protected override void OnStart() => Refresh();

    protected override void OnDisable()
    {
        _combatZone.OnCompleted.Remove(Refresh);
        _combatZone.OnRestored.Remove(Refresh);
    }

    private void Refresh()
    {
        foreach (var thing in Objects)
            if (thing.Exists())
                thing.Active = _combatZone.IsCompleted != Invert;
    }
}
