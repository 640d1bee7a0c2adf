namespace Bench.Play;

/// <summary>What must not last.</summary>
/// <param name="What">All of one kind are the same.</param>
/// <param name="Patience">Real seconds in which it is still fine.</param>
internal sealed record Oddity(string What, object Whose, float Patience, string Details = "");
