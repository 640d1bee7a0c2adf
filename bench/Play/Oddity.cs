namespace Bench.Play;

/// <summary>Something that must not last.</summary>
/// <param name="What">The kind of the oddity. All of one kind have the same text.</param>
/// <param name="Patience">Real seconds for which it is still fine.</param>
internal sealed record Oddity(string What, object Whose, float Patience, string Details = "");
