namespace Torvik.Enemies.Targets;

/// <summary>What enemies can be after.</summary>
public enum AggressorType
{
    Player,

    /// <summary>A building of the players' side.</summary>
    Nexus,
}
