namespace Kits;

/// <summary>One position of the mouth. The voice glides from each to the next.</summary>
/// <param name="First">The three resonances of the throat, in Hertz for a grown man.</param>
/// <param name="Voice">The strength of the voice, from 0 to 1.</param>
/// <param name="Hiss">The strength of the breath, for consonants.</param>
public readonly record struct Phone(
    float Seconds,
    float First,
    float Second,
    float Third,
    float Voice,
    float Hiss = 0,
    float HissFrequency = 2000
)
{
    public static Phone Silence(float seconds) => new(seconds, 500, 1500, 2500, 0);
}
