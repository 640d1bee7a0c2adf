namespace Torvik.Enemies.Zones;

/// <summary>
/// Shows things only once their camp is won. The camp is the combat zone above it or, without one, that round its
/// place.
/// </summary>
public sealed class CombatZoneCompletedObjectsToggler : Component
{
    private CombatZone? _zone;

    public required IReadOnlyList<GameObject> Objects { get; init; }

    /// <summary>True if they are shown until it is won instead.</summary>
    public bool Invert { get; init; }

    protected override void OnStart()
    {
        _zone = GetInParents<CombatZone>() ?? CombatZone.At(Transform.Position);
        _zone?.OnActive.Add(Refresh);
        _zone?.OnCompleted.Add(Refresh);
        Refresh();
    }

    protected override void OnDestroy()
    {
        _zone.OrNull()?.OnActive.Remove(Refresh);
        _zone.OrNull()?.OnCompleted.Remove(Refresh);
    }

    private void Refresh()
    {
        var isShown = _zone is { IsCompleted: true } != Invert;
        foreach (var thing in Objects)
            thing.Active = isShown;
    }
}
