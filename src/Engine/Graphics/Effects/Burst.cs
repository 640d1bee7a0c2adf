namespace Engine;

/// <summary>Particles that come all at once.</summary>
/// <param name="At">Seconds after the start.</param>
/// <param name="Times">How often the particles come, with <paramref name="Every"/> seconds between.</param>
public readonly record struct Burst(float At, Between Count, int Times = 1, float Every = .1f);
