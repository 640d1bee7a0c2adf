namespace Torvik.Hero.Spawning;

/// <summary>Where the player comes back to life.</summary>
public sealed class PlayerDefaultSpawnPoint : MonoSingleton<PlayerDefaultSpawnPoint>;
