namespace Torvik.Multiplayer;

/// <summary>A place where a player of a match begins. It is below the <see cref="GameStateController"/>.</summary>
public sealed class PlayerSpawnPoint : Component
{
    /// <summary>The team that begins here; null for everybody.</summary>
    public int? Team { get; set; }
}
