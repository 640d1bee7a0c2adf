namespace Device;

/// <summary>One version of a saved game that is open.</summary>
/// <param name="Version">Another one after every write, by whatever device; empty before the first.</param>
public sealed record SavedGame(string Name, string Version);
