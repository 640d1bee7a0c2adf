namespace Torvik.Hero.Spawning;

/// <summary>The place where the player comes back to life.</summary>
public sealed class PlayerDefaultSpawnPoint : MonoSingleton<PlayerDefaultSpawnPoint>;
