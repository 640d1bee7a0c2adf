namespace Kits;

/// <summary>A frequency that moves from one value to another. A single number stays the same.</summary>
public readonly record struct Glide(float From, float To)
{
    public static implicit operator Glide(float frequency) => new(frequency, frequency);

    public static implicit operator Glide((float From, float To) glide) => new(glide.From, glide.To);

    public static Glide operator *(Glide glide, float factor) => new(glide.From * factor, glide.To * factor);

    /// <summary>The frequency after a part of the way, from 0 to 1. It changes evenly in pitch, not in Hertz.</summary>
    public float At(float share) => From == To ? From : From * MathF.Pow(To / From, share);
}
