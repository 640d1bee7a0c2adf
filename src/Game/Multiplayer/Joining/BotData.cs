namespace Torvik.Multiplayer;

/// <summary>Who stands in for a player that did not come.</summary>
/// <param name="Avatar">Number of the picture.</param>
public sealed record BotData(string Name, int Avatar);
