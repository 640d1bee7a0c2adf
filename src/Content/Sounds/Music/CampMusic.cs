/*
 * Composes the camp's loop from five sections of 32 beats, in the order A, A, B, A, B. Compose
 * adds the parts, and each part places its eight-bar texts at the start of the sections where it
 * plays. The A sections share Bass and Strikes, the B sections share BassAway and Horns, and the
 * tune passes from the bassoon to the horns and then to the clarinet. A text therefore has to fit
 * the bass of its own kind of section.
 */
namespace Torvik.Content.Sounds;

/// <summary>
/// Clerks at work, and you are in the way: rubber stamps, staplers and a bassoon that takes it seriously.
/// </summary>
internal static class CampMusic
{
    /// <summary>
    /// The ends of bars walk to the next root: G2 and G#2 climb to A2 after the first bar, and C3
    /// and B2 fall to it after the second.
    /// </summary>
    private const string Bass = """
        A2 . E3 . A2 . G2 G#2 | A2 . E3 . A2 . C3 B2 | A2 . E3 . A2 . G2 G#2 | F2 . C3 . E2 . B2 .
        A2 . E3 . A2 . G2 G#2 | A2 . E3 . A2 . C3 B2 | D3 . A2 . D3 . C3 B2 | E2 . B2 . E2 . G#2 .
        """;

    private const string BassAway = """
        F2 . C3 . F2 . E2 . | C3 . G2 . C3 . B2 . | D3 . A2 . D3 . C3 . | A2 . E3 . A2 . G2 .
        F2 . C3 . F2 . E2 . | D3 . A2 . D3 . F2 . | E2 . B2 . E2 . B2 . | E2 . G#2 . B2 . D3 .
        """;

    /// <summary>
    /// Closes on G#3 and B3 over the bass's E, which pulls back to the A that opens the next round.
    /// </summary>
    private const string Reed = """
        . . A3 . C4 . E4 . | . E4 D#4 E4 C4 . A3 . | . . A3 . C4 . E4 . | F4 . E4 . D4 . B3 .
        . . A3 . C4 . E4 . | . E4 D#4 E4 G4 . E4 . | F4 . D4 . A3 . D4 . | E4 - - . G#3 . B3 .
        """;

    private const string Horns = """
        A4 - - C5 - - A4 . | G4 - - E4 - - . . | F4 - - A4 - - D5 . | C5 - - A4 - - . .
        A4 - - C5 - - F5 . | F5 - - D5 - - A4 . | B4 - - - - - G#4 - | B4 - - - - . . .
        """;

    /// <summary>
    /// Follows the harmony of Bass, with F and E in the fourth bar and D in the seventh. Over
    /// BassAway, which starts on F, these chords would not match, so the strings pause in the B
    /// sections.
    /// </summary>
    private const string Strikes = """
        A3+C4+E4 . . . . . . . | . . . . . . . . | A3+C4+E4 . . . . . . . | F3+A3+C4 . . . G#3+B3+E4 . . .
        A3+C4+E4 . . . . . . . | . . . . . . . . | A3+D4+F4 . . . . . . . | G#3+B3+E4 . G#3+B3+E4 . G#3+B3+E4 . . .
        """;

    /// <summary>A junior clerk runs ahead of everybody.</summary>
    private const string Chase = """
        E5 - C5 E5 - C5 A4 C5 | E5 - D5 C5 B4 - A4 . | E5 - C5 E5 - A5 - E5 | F5 - D5 - E5 - B4 .
        E5 - C5 E5 - C5 A4 C5 | E5 - G5 - E5 - C5 . | F5 - D5 F5 A5 - F5 D5 | E5 - - - B4 - G#4 .
        """;

    /// <summary>
    /// Long tones leave room for the horns, which play at the same time. The last bar climbs
    /// through B, D and G# over an E bass and so leads back to the A minor at the start of the
    /// loop.
    /// </summary>
    private const string ChaseAway = """
        F5 - - - C5 - - - | E5 - - - G5 - - - | F5 - - - D5 - - - | E5 - - - C5 - - -
        C5 - - - F5 - A5 - | A5 - - - F5 - - - | G#5 - - - E5 - - - | B4 - D5 - G#5 - B5 -
        """;

    public static Song Compose()
    {
        // The 160 beats are five times 32; another section needs a larger number here and more
        // repeats for the percussion.
        var song = new Song(beatsPerMinute: 122, beats: 160) { Loudness = -18, Hall = new Echo(1.3f, .45f, .9f) };
        return song.Add(Contrabass())
            .Add(Bassoon())
            .Add(new SongPart("horns", SawEnsemble.Brass(.2f), -23, .35f).Play(64, Horns).Play(128, Horns))
            .Add(
                new SongPart("clarinet", WindInstrument.Clarinet(.3f), -23.5f, .3f) { Hold = .8f }
                    .Play(96, Chase)
                    .Play(128, ChaseAway, strength: .7f)
            )
            .Add(
                new SongPart("strings", SawEnsemble.Strings(-.1f), -25, .25f)
                    .Play(0, Strikes)
                    .Play(32, Strikes)
                    .Play(96, Strikes)
            )
            .Add(new SongPart("stamps", Percussion.RubberStamp(), -21, .15f).Beat(0, Stamps(), 5))
            .Add(new SongPart("staplers", Percussion.Stapler(.25f), -25, .2f).Beat(0, "....X.......X..x", 24))
            .Add(new SongPart("typewriter", Percussion.Typewriter(-.4f), -29, .1f).Beat(0, "x.xxx.xxx.xxxxo.", 40))
            .Add(new SongPart("bell", Percussion.LineBell(-.4f), -31, .3f).Beat(0, Bells(), 5));
    }

    /// <summary>
    /// Holds 128 strokes, sixteen for each of eight bars, so five repeats span the song exactly.
    /// The fourth and eighth bars are busier and mark the ends of phrases; a stroke added or lost
    /// would shift the pattern against the other parts.
    /// </summary>
    private static string Stamps() =>
        "X.......X.x.....X.......X.x...x.X.......X.x.....X...X...X.X.X...X.......X.x.....X.......X.x...x.X.......X.x.....X.X.X.X.XxXxX...";

    /// <summary>The bell of the typewriter, at the end of every second line.</summary>
    private static string Bells() => string.Concat(Enumerable.Repeat(new string('.', 60) + "X...", 2));

    private static SongPart Contrabass()
    {
        var bass = new PluckedString
        {
            Brightness = .35f,
            Sustain = 1.3f,
            Damping = .1f,
        };
        // The five entries follow each other without a gap and set the order of the sections that
        // the other parts rely on.
        return new SongPart("bass", bass, -21, .08f)
            .Play(0, Bass)
            .Play(32, Bass)
            .Play(64, BassAway)
            .Play(96, Bass)
            .Play(128, BassAway);
    }

    private static SongPart Bassoon()
    {
        var bassoon = new WindInstrument(1, .7f, .55f, .3f, .2f, .12f, .08f, .05f)
        {
            Pan = -.15f,
            Breath = new Breath(.02f, .15f, .6f, .08f),
            Air = .02f,
        };
        // Plays in the first two sections only, and falls silent when the horns take over at beat
        // 64.
        return new SongPart("bassoon", bassoon, -22, .25f) { Hold = .7f }
            .Play(0, Reed)
            .Play(32, Reed);
    }
}
