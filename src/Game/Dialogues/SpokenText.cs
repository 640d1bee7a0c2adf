namespace Torvik.Dialogues;

/// <summary>A line that somebody says.</summary>
/// <param name="Key">The key of the text.</param>
/// <param name="Voice">How it sounds, in no language at all.</param>
public sealed record SpokenText(string Key, AudioClipReference? Voice = null);
