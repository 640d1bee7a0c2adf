namespace Torvik.Enemies.Zones;

/// <summary>The enemies' buildings in a combat zone, which have to fall before it is won.</summary>
public interface ICombatZoneBuildings
{
    bool IsAllBuildingsDestructed { get; }

    event Action? AllBuildingsDestroyed;

    void HideAll();

    /// <summary>Keeps enemies from coming out of buildings that have already fallen.</summary>
    void StopRuins();

    void Restore();
}
