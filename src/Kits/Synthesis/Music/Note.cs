namespace Kits;

/// <summary>One tone for an instrument.</summary>
/// <param name="Strength">1 is an ordinary note.</param>
/// <param name="Seed">Small differences between notes of the same pitch.</param>
public readonly record struct Note(float Seconds, float Frequency, float Strength, int Seed);
