namespace Torvik.Enemies.Zones;

/// <summary>The enemies' buildings in a combat zone, which have to fall before it is won.</summary>
public interface ICombatZoneBuildings
{
    bool IsAllBuildingsDestructed { get; }

    event Action? AllBuildingsDestroyed;

    void HideAll();

    /// <summary>Nobody comes out of those that have fallen already.</summary>
    void StopRuins();

    void Restore();
}
