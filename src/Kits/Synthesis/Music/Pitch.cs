using System.Globalization;

namespace Kits;

/// <summary>
/// Reads the names of tones. C4 is the middle of the piano, and A4 has 440 Hertz. # raises a tone by half a step, and b
/// lowers it.
/// </summary>
public static class Pitch
{
    /// <summary>The number of half steps above C0.</summary>
    public static int Parse(string name)
    {
        int step = name[0] switch
        {
            'C' => 0,
            'D' => 2,
            'E' => 4,
            'F' => 5,
            'G' => 7,
            'A' => 9,
            'B' => 11,
            _ => throw new FormatException($"'{name}' is no tone."),
        };
        int octaveAt = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        if (octaveAt == 2)
            step += name[1] == '#' ? 1 : -1;
        if (!int.TryParse(name.AsSpan(octaveAt), NumberStyles.None, CultureInfo.InvariantCulture, out int octave))
            throw new FormatException($"'{name}' is no tone.");
        return step + 12 * octave;
    }

    public static float ToFrequency(int halfSteps) => 440 * MathF.Pow(2, (halfSteps - 57) / 12f);

    public static float ToFrequency(string name) => ToFrequency(Parse(name));
}
