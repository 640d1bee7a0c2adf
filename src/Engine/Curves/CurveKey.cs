namespace Engine;

/// <summary>A point of a curve, and how steeply the line arrives at and leaves it.</summary>
public readonly record struct CurveKey(float Time, float Value, float SlopeIn = 0, float SlopeOut = 0);
