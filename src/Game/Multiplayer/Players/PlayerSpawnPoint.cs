namespace Torvik.Multiplayer;

/// <summary>A player of a match begins here. It stands below the <see cref="GameStateController"/>.</summary>
public sealed class PlayerSpawnPoint : Component
{
    /// <summary>Only for that team; null for everybody.</summary>
    public int? Team { get; set; }
}
