namespace Torvik.Dialogues;

/// <summary>A few lines that belong together.</summary>
/// <param name="Collected">
/// Called once for every gift among them: as soon as the player takes it, or when the talk ends before. It is told from
/// which place on the screen the gift sets off, if there is one.
/// </param>
public sealed record Dialogue(IReadOnlyList<DialoguePart> Lines, Action<Vector2?>? Collected = null);
