namespace Torvik.Multiplayer;

/// <summary>Brings a bot back as any other player of a match. Its death is no concern of the screen.</summary>
public sealed class BotRespawnBehaviour : NetworkPlayerRespawn;
