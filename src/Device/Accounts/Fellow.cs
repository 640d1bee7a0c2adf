namespace Device;

/// <summary>Another player of this platform. All of them are made up.</summary>
/// <param name="Avatar">The name of an icon.</param>
/// <param name="Scores">
/// The scores on each board on the day when the player's account was opened. They go on growing for a while.
/// </param>
public sealed record Fellow(string Name, string Avatar, IReadOnlyDictionary<string, int> Scores);

/// <summary>What another player has reached on one board.</summary>
public sealed record FellowScore(string Name, string Avatar, int Score);
