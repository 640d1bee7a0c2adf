namespace Torvik.Multiplayer;

/// <summary>
/// Brings a bot back in the same way as any other player of a match. The screen shows nothing of its death.
/// </summary>
public sealed class BotRespawnBehaviour : NetworkPlayerRespawn;
