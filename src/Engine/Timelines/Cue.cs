namespace Engine;

/// <summary>A moment at which a track wants to be called.</summary>
internal readonly record struct Cue(double At, Track Track, int Index);
