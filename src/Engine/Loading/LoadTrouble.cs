namespace Engine;

/// <summary>A delay or failure to simulate, so that slow and failing loads can be tested and shown.</summary>
/// <param name="Delay">Real seconds before the work begins.</param>
/// <param name="Failure">Why it fails after that; null lets it go well.</param>
public sealed record LoadTrouble(float Delay = 0, Exception? Failure = null);
