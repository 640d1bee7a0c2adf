namespace Torvik.Content.Sounds;

/// <summary>The instruments that play when a boss fights.</summary>
/// <param name="BeatsPerMinute">The tempo, as quick as the boss.</param>
/// <param name="HalfSteps">Half steps above D minor.</param>
/// <param name="Lead">The instrument that has the tune.</param>
/// <param name="Chords">The instrument that comes in between.</param>
internal sealed record BossBand(float BeatsPerMinute, int HalfSteps, Instrument Lead, Instrument Chords)
{
    private static readonly Dictionary<string, Func<BossBand>> All = new()
    {
        ["bailiff"] = static () =>
            new(146, 0, SawEnsemble.Brass(), SawEnsemble.Brass(.2f))
            {
                Theme = """
                    D4 - - A4 - - F4 - | E4 - F4 - D4 - - - | D4 - - Bb4 - - F4 - | G4 - - E4 - - C4 -
                    D4 - - A4 - - D5 - | C5 - A4 - F4 - A4 - | Bb4 - - G4 - - D5 - | C#5 - - - A4 - E4 -
                    """,
                Run = "1!185 1!155 1!581 3!581",
                Drums = "X..x..X.x.x.X.x.",
            },
        // Has had one cup too many: the tune stumbles over its own feet.
        ["sump"] = static () =>
            new(126, -5, WindInstrument.Clarinet(), new Accordion { Tremolo = 5 })
            {
                Theme = """
                    D4 - F4 - A4 - F4 D4 | A4 - - F4 - D4 - . | Bb4 - D5 - Bb4 - F4 - | G4 - - E4 - C4 - .
                    D4 - F4 - A4 - D5 - | A4 - - D5 - A4 F4 - | G4 - Bb4 - D5 - Bb4 G4 | A4 - - C#5 - - . .
                    """,
                Run = "1!--5 --1- 8!-5- 1-..",
                Drums = "X.....x.X...o.x.",
            },
        // Eight legs, all in a hurry.
        ["tangle"] = static () =>
            new(156, 2, new PluckedString(), SawEnsemble.Strings(.2f))
            {
                Theme = """
                    A4 D4 A4 F4 A4 D4 F4 A4 | D4 . A4 D4 F4 . D4 . | Bb4 D4 Bb4 F4 Bb4 D4 F4 D4 | C5 E4 C5 G4 E4 . C4 .
                    D5 A4 D5 F4 A4 D4 F4 A4 | D5 . F5 D5 A4 . F4 . | G4 Bb4 D5 G4 Bb4 D5 Bb4 G4 | A4 C#5 E5 C#5 A4 . E4 .
                    """,
                Run = "1!583 851! 583 85 1!585",
                Drums = "X.x.x.X.x.x.X.xx",
            },
        // Everybody will rise.
        ["borrik"] = static () =>
            new(132, -2, SawEnsemble.Brass(), new Accordion { Tremolo = 1, Brightness = 3000 })
            {
                Theme = """
                    D4 - - D4 A4 - - - | F4 - - A4 D4 - - - | F4 - - F4 Bb4 - - - | G4 - - C5 E4 - - -
                    A4 - - A4 D5 - - - | F5 - - D5 A4 - - - | G4 - - Bb4 D5 - - - | A4 - - - C#5 - - -
                    """,
                Run = "1!-.1 1-5- 1!-.1 8-5-",
                Drums = "X..xX...X..xX.o.",
            },
        // Falls like frost, and leaves much room for the wind.
        ["rime"] = static () =>
            new(138, 4, ChimeInstrument.Celesta(), SawEnsemble.Pad(.2f))
            {
                Theme = """
                    A5 - - - F5 - - - | D5 - - - - - A4 - | F5 - - - D5 - - - | E5 - - - - - G4 -
                    A5 - F5 - D5 - A4 - | F5 - - - - - . . | G5 - - - D5 - Bb4 - | E5 - - - C#5 - - -
                    """,
                Run = "1!-.. 8.5. 1!-.8 ..5.",
                Drums = "X.......o..x....",
            },
        // Counts, and counts again.
        ["tithe"] = static () =>
            new(150, -3, SawEnsemble.Strings(), new PluckedString { Pan = .2f })
            {
                Theme = """
                    D4 D4 E4 F4 - D4 - . | F4 F4 G4 A4 - F4 - . | Bb4 Bb4 A4 F4 - D4 - . | G4 G4 E4 C4 - E4 - .
                    A4 A4 G4 F4 - A4 - . | D5 D5 C5 A4 - F4 - . | G4 A4 Bb4 D5 - Bb4 - G4 | A4 - C#5 - E5 - C#5 -
                    """,
                Run = "1!1.1 8!.11 .15!. .118",
                Drums = "X.x.X..xX.x.X.xx",
            },
        // A lullaby for somebody who should not have been woken.
        ["ubbo"] = static () =>
            new(118, 1, WindInstrument.Flute(), new PluckedString { Pan = .2f })
            {
                Theme = """
                    F4 - - - - - E4 D4 | A4 - - - - - - - | Bb4 - - - - - A4 F4 | G4 - - - - - . .
                    F4 - - - - - A4 D5 | C5 - - - A4 - - - | Bb4 - - - G4 - D4 - | E4 - - - - - . .
                    """,
                Run = "1!--- --5- 8--- 5-1-",
                Drums = "X...........X.x.",
            },
        // A shanty of those who own the water.
        ["water_board"] = static () =>
            new(142, -4, new Accordion(), SawEnsemble.Brass(.2f))
            {
                Theme = """
                    A4 - A4 F4 A4 - G4 F4 | A4 - D5 - A4 - - . | Bb4 - Bb4 F4 Bb4 - D5 Bb4 | G4 - E4 - C4 - - .
                    A4 - A4 F4 A4 - D5 - | F5 - D5 - A4 - F4 - | G4 - Bb4 D5 - Bb4 G4 - | A4 - C#5 - E5 - - .
                    """,
                Run = "1!-58 3-85 1!-58 3-85",
                Drums = "X.....o.X.x...o.",
            },
        // The tune of Lower Tuppence, as it sounds to the owner of the place.
        ["landlady"] = static () =>
            new(152, 3, SawEnsemble.Strings(), SawEnsemble.Brass(.2f))
            {
                Theme = """
                    A3 - D4 E4 F4 - E4 D4 | F4 - A4 - F4 - - . | Bb4 - F4 Bb4 D5 - C5 Bb4 | G4 - E4 - C4 - - .
                    A4 - D5 E5 F5 - D5 A4 | A4 - D5 - F5 - D5 - | D5 - Bb4 D5 G5 - F5 D5 | E5 - C#5 - A4 - E4 -
                    """,
                Rest = """
                    D5 - D5 C5 Bb4 - F4 - | E5 - E5 D5 C5 - G4 - | F5 - F5 E5 D5 - A4 - | D5 - A4 - F4 - - .
                    D4 G4 Bb4 - D5 - C5 Bb4 | D5 - Bb4 - F4 - - . | E4 A4 C#5 - E5 - C#5 A4 | E5 - G5 - E5 - C#5 -
                    """,
                Run = "1!181 3!181 1!185 3!851",
                Drums = "X.xxX.x.X.xxX.oo",
            },
    };

    public static IEnumerable<string> Bosses => All.Keys;

    /// <summary>Eight bars over the chords that all bosses share.</summary>
    public required string Theme { get; init; }

    /// <summary>The tune of the lead while the others rest; usually it rests, too.</summary>
    public string Rest { get; init; } = "";

    /// <summary>
    /// The tones through which the low strings hurry in a bar: 1, 5, 8 and 3 are tones of its chord, from below.
    /// </summary>
    public required string Run { get; init; }

    /// <summary>One bar of the big drums.</summary>
    public required string Drums { get; init; }

    /// <param name="boss">The boss's name in saves.</param>
    public static BossBand Of(string boss) => All[boss]();
}
