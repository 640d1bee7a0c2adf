namespace Engine;

/// <summary>At that second of the clip, the method of that name is called on the components beside the animator.</summary>
public readonly record struct ClipEvent(float At, string Call, object? Argument);
