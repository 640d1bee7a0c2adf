/*
 * Keeps the set of a zone's fallen buildings and raises an event when it is as large as the list
 * of them all. The list is gathered once on creation, inactive buildings included, and falls are
 * heard only while this component is enabled.
 */
using Torvik.Enemies.Zones;

namespace Torvik.Enemies.Buildings;

/// <summary>All enemies' buildings on and below a combat zone.</summary>
public sealed class CombatZoneBuildings : Component, ICombatZoneBuildings
{
    private readonly HashSet<EnemyBuilding> _destructed = [];
    private IReadOnlyList<EnemyBuilding> _buildings = [];

    /// <summary>
    /// Without buildings this holds from the start (0 == 0), yet the event stays silent, as nothing
    /// reports a fall.
    /// </summary>
    public bool IsAllBuildingsDestructed => _destructed.Count == _buildings.Count;

    public event Action? AllBuildingsDestroyed;

    public void HideAll()
    {
        foreach (var building in _buildings)
            building.GameObject.Active = false;
    }

    public void StopRuins()
    {
        foreach (var building in _destructed)
            building.StopSpawners();
    }

    public void Restore()
    {
        _destructed.Clear();
        foreach (var building in _buildings)
        {
            building.GameObject.Active = true;
            building.Restore();
        }
    }

    protected override void OnCreate() => _buildings = GetAllInChildren<EnemyBuilding>(inactive: true);

    protected override void OnEnable()
    {
        foreach (var building in _buildings)
            building.Destructed += OnBuildingDestructed;
    }

    protected override void OnDisable()
    {
        foreach (var building in _buildings)
            building.Destructed -= OnBuildingDestructed;
    }

    private void OnBuildingDestructed(EnemyBuilding building)
    {
        // Being a set, it counts a building that reports twice only once.
        _destructed.Add(building);
        if (IsAllBuildingsDestructed)
            AllBuildingsDestroyed?.Invoke();
    }
}
