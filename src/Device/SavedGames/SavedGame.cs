namespace Device;

/// <summary>One version of a saved game that is open.</summary>
/// <param name="Version">A text that changes each time any device writes the game; empty before the first time.</param>
public sealed record SavedGame(string Name, string Version);
