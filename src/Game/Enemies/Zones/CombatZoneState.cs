namespace Torvik.Enemies.Zones;

public enum CombatZoneState
{
    Initial,
    Active,

    /// <summary>The player has left: soon everything is as it was before the fight.</summary>
    Restoring,
    Completed,
}
