namespace Torvik.Enemies.Targets;

/// <summary>What enemies can be after.</summary>
public enum AggressorType
{
    Player,

    /// <summary>Other enemies, who fight for another side.</summary>
    Staff,

    /// <summary>A building of the players' side.</summary>
    Nexus,
}
