namespace Device;

/// <summary>Somebody else who plays on this platform. All of them are made up.</summary>
/// <param name="Avatar">An icon.</param>
/// <param name="Scores">On each board, when the player's account was opened. They don't stop there.</param>
public sealed record Fellow(string Name, string Avatar, IReadOnlyDictionary<string, int> Scores);

/// <summary>How good somebody is.</summary>
public sealed record FellowScore(string Name, string Avatar, int Score);
