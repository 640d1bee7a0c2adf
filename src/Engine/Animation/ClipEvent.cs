namespace Engine;

/// <summary>At that second of the clip, calls the method of that name on the components beside the animator.</summary>
public readonly record struct ClipEvent(float At, string Call, object? Argument);
