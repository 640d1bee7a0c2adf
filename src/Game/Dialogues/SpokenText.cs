namespace Torvik.Dialogues;

/// <summary>A line for a speech bubble.</summary>
/// <param name="Key">The key of the text.</param>
/// <param name="Voice">The voice, which speaks no real language.</param>
public sealed record SpokenText(string Key, AudioClipReference? Voice = null);
