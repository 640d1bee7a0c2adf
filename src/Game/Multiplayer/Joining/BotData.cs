namespace Torvik.Multiplayer;

/// <summary>The name and picture of a bot that stands in for a missing player.</summary>
/// <param name="Avatar">The number of the picture.</param>
public sealed record BotData(string Name, int Avatar);
