namespace Torvik.Content.Sounds;

/// <summary>
/// The tune of Lower Tuppence: three lines of eight bars in G, shared by everything that sounds like home.
/// </summary>
internal static class TownTune
{
    public const int Bars = 24;
    public const int Beats = 4 * Bars;

    public static readonly string[] Chords =
    [
        "G",
        "G",
        "C",
        "G",
        "Em",
        "Am",
        "D",
        "D7",
        "G",
        "G",
        "C",
        "G",
        "Em",
        "C",
        "D7",
        "G",
        "C",
        "G",
        "Am",
        "Em",
        "C",
        "G",
        "A7",
        "D7",
    ];

    public const string FirstLine = """
        D4 - G4 A4 B4 - A4 G4 | B4 - D5 - B4 - - . | C5 - G4 C5 E5 - D5 C5 | B4 - G4 - D4 - - .
        E4 - G4 A4 B4 - G4 E4 | A4 - C5 - E5 - C5 - | D5 - A4 D5 F#5 - E5 D5 | C5 - A4 - F#4 - D4 E4
        """;

    public const string SecondLine = """
        D4 - G4 A4 B4 - A4 G4 | B4 - D5 - G5 - - . | E5 - C5 E5 G5 - E5 C5 | D5 - B4 - G4 - - .
        E4 - G4 A4 B4 - E5 - | E5 D5 C5 - G4 - E4 - | F#4 - A4 - C5 - A4 F#4 | G4 - - - - - . .
        """;

    public const string ThirdLine = """
        E5 - E5 D5 C5 - G4 - | D5 - D5 C5 B4 - G4 - | C5 - C5 B4 A4 - E4 - | B4 - G4 - E4 - - .
        E4 G4 C5 - E5 - D5 C5 | D5 - B4 - G4 - - . | E4 A4 C#5 - E5 - C#5 A4 | D5 - C5 - A4 - F#4 -
        """;

    /// <summary>A slow second voice that fills the gaps of the first two lines.</summary>
    public const string Answer = """
        B4 - - - D5 - - - | G4 - - - - - B4 D5 | E5 - - - C5 - - - | D5 - - - - - - -
        B4 - - - E5 - - - | C5 - - - A4 - - - | F#4 - - - A4 - - - | A4 - - - C5 - - -
        """;

    /// <summary>The same voice for the second line, which comes home.</summary>
    public const string LastAnswer = """
        B4 - - - D5 - - - | G4 - - - - - B4 D5 | E5 - - - C5 - - - | D5 - - - - - - -
        B4 - - - E5 - - - | C5 - - - G4 - - - | A4 - - - F#4 - - - | G4 - - - - - . .
        """;

    /// <summary>Root, fifth and the three tones above them.</summary>
    public static (string Root, string Fifth, string Upper) GetTones(string chord) =>
        chord switch
        {
            "G" => ("G2", "D3", "B3+D4+G4"),
            "C" => ("C3", "G2", "C4+E4+G4"),
            "Em" => ("E2", "B2", "B3+E4+G4"),
            "Am" => ("A2", "E3", "A3+C4+E4"),
            "D" => ("D3", "A2", "A3+D4+F#4"),
            "D7" => ("D3", "A2", "A3+C4+F#4"),
            "A7" => ("A2", "E3", "A3+C#4+G4"),
            _ => throw new ArgumentOutOfRangeException(nameof(chord), chord, "The tune has no such chord."),
        };

    /// <summary>Writes one bar for each chord of the tune.</summary>
    public static SongPart Accompany(SongPart part, Func<(string Root, string Fifth, string Upper), string> bar)
    {
        for (int i = 0; i < Bars; i++)
            part.Play(4 * i, bar(GetTones(Chords[i])));
        return part;
    }
}
