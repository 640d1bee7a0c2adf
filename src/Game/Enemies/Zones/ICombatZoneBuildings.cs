namespace Torvik.Enemies.Zones;

/// <summary>The enemies' buildings in a combat zone, which have to fall before it is won.</summary>
public interface ICombatZoneBuildings
{
    bool IsAllBuildingsDestructed { get; }

    event Action? AllBuildingsDestroyed;

    void HideAll();

    void Restore();
}
