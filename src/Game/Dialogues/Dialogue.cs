namespace Torvik.Dialogues;

/// <summary>A few lines that belong together.</summary>
/// <param name="Collected">
/// Called once for every gift among them: as soon as the player takes it, or when the talk ends before that. The
/// parameter is the place on the screen from which the gift flies; null if there is none.
/// </param>
public sealed record Dialogue(IReadOnlyList<DialoguePart> Lines, Action<Vector2?>? Collected = null);
