namespace Engine;

/// <summary>What a camera needs to know of the frame in which it is worked out.</summary>
/// <param name="Seconds">Since the last frame.</param>
/// <param name="Aspect">Width by height of the picture.</param>
/// <param name="IsFresh">The camera has just come in or was settled: nothing lags.</param>
public readonly record struct CameraMoment(float Seconds, float Aspect, bool IsFresh);
