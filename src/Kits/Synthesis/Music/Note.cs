namespace Kits;

/// <summary>One tone for an instrument.</summary>
/// <param name="Strength">The strength of the stroke; 1 for an ordinary note.</param>
/// <param name="Seed">Makes small differences between notes of the same pitch.</param>
public readonly record struct Note(float Seconds, float Frequency, float Strength, int Seed);
