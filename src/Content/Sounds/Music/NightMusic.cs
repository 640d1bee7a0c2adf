/*
 * Builds a song of 192 beats: six choruses of 32 over a steady accompaniment, with the solo passed
 * from one instrument to the next. Compose places the solos by multiples of Chorus, while
 * Accompany lays bass and chords under all six and swaps in other harmony for the chorus that
 * starts at Rain. The constants Beats, Chorus and Rain tie the parts together, so solos, harmony
 * and hat agree on where the fourth chorus lies.
 */
namespace Torvik.Content.Sounds;

/// <summary>
/// The Night Shift: a walking double bass, brushes, and a horn that is up too late. An accordion looks in from the
/// rain, and a clarinet has something to say. A match lasts ten minutes, so it takes its time.
/// </summary>
internal static class NightMusic
{
    /// <summary>
    /// Must stay a multiple of Chorus, since Accompany writes whole choruses and would run past the
    /// end otherwise. At 116 beats a minute this lasts about 99 seconds.
    /// </summary>
    private const int Beats = 192;

    /// <summary>The beats of a chorus. Each chorus has another soloist.</summary>
    private const int Chorus = 32;

    /// <summary>The chorus that leaves the tune and goes out into the rain.</summary>
    private const int Rain = 3 * Chorus;

    /// <summary>
    /// Four tokens to a bar, unlike the other patterns here with their eight, so it has to be
    /// played with a step of one beat. Played by half beats it would end after 16.
    /// </summary>
    private const string Bass = """
        C2 Eb2 G2 A2 | Bb2 A2 G2 Eb2 | F2 A2 C3 D3 | Eb3 D3 C3 A2
        C2 Eb2 G2 A2 | Bb2 G2 Eb2 D2 | G2 B2 D3 F3 | G2 F2 D2 B1
        """;

    private const string Horn = """
        . . G4 - Bb4 C5 - - | Eb5 - C5 - Bb4 - G4 . | . . A4 - C5 D5 - - | C5 - A4 - F4 - - .
        . . G4 - Bb4 C5 - - | Eb5 - G5 - Eb5 - C5 . | D5 - B4 - G4 - F4 - | D4 - - - . . . .
        """;

    /// <summary>The horn has a drink, and somebody at the bar taps the glasses.</summary>
    private const string Glasses = """
        G5 - Eb5 G5 - Bb5 G5 - | C5 - Eb5 - . . G4 Bb4 | C5 - Eb5 C5 - A4 C5 - | F5 - - Eb5 C5 - A4 .
        Eb5 - G5 - Bb5 G5 Eb5 - | C5 - - - . . Eb5 G5 | F5 - D5 F5 - B4 D5 - | G4 - B4 - D5 - F5 .
        """;

    /// <summary>
    /// The chord falls on the fourth token, one and a half beats into the bar. Bars with an even
    /// number add another on the seventh, at beat three counted from zero.
    /// </summary>
    private const string Chords = """
        . . . Eb4+G4+Bb4 . . . . | . . . Eb4+G4+Bb4 . . Eb4+G4+Bb4 . | . . . Eb4+A4+C5 . . . . | . . . Eb4+A4+C5 . . Eb4+A4+C5 .
        . . . Eb4+G4+Bb4 . . . . | . . . Eb4+G4+Bb4 . . Eb4+G4+Bb4 . | . . . F4+G4+B4 . . . . | . . . F4+G4+B4 . . F4+G4+B4 .
        """;

    /// <summary>
    /// Replaces Bass for one chorus and needs the same length and the same step of one beat. It
    /// goes with RainChords: change the harmony in both or they part company.
    /// </summary>
    private const string RainBass = """
        Ab2 C3 Eb3 F3 | Eb3 C3 Ab2 F2 | G2 Bb2 Eb3 F3 | G3 Eb3 Bb2 G2
        F2 Ab2 C3 D3 | Eb3 C3 Ab2 F2 | G2 B2 D3 F3 | G3 F3 D3 B2
        """;

    private const string RainChords = """
        . . . C4+Eb4+G4 . . . . | . . . C4+Eb4+G4 . . C4+Eb4+G4 . | . . . Bb3+D4+G4 . . . . | . . . Bb3+D4+G4 . . Bb3+D4+G4 .
        . . . C4+Eb4+Ab4 . . . . | . . . C4+Eb4+Ab4 . . C4+Eb4+Ab4 . | . . . B3+F4+A4 . . . . | . . . B3+F4+Ab4 . . B3+F4+Ab4 .
        """;

    private const string FromTheRain = """
        Eb5 - - C5 - - G4 - | Ab4 - - - - . . . | D5 - - Bb4 - - G4 - | Eb4 - - - . . G4 Bb4
        C5 - - Ab4 - - F4 - | Eb5 - - - D5 - C5 - | B4 - - D5 - - F5 - | D5 - B4 - G4 - . .
        """;

    /// <summary>
    /// The second bar opens with a hold, so the C5 before it sounds on across the bar line.
    /// </summary>
    private const string LastWord = """
        C5 Eb5 - C5 . G4 Bb4 C5 | - - Gb4 G4 . . Eb4 . | A4 C5 - D5 Eb5 - C5 A4 | F4 - - . C4 Eb4 F4 Gb4
        G4 - Bb4 C5 Eb5 - C5 - | G5 - - F5 Eb5 C5 Bb4 G4 | B4 - D5 F5 - Ab5 - G5 | F5 D5 B4 Ab4 G4 - . .
        """;

    public static Song Compose()
    {
        var song = new Song(beatsPerMinute: 116, Beats) { Loudness = -19, Hall = new Echo(1.2f, .5f, .8f) };
        var bass = new PluckedString
        {
            Brightness = .25f,
            Sustain = 1.8f,
            Damping = .15f,
        };
        var horn = new WindInstrument(1, .8f, .6f, .45f, .3f, .2f, .12f, .08f)
        {
            Pan = .1f,
            Breath = new Breath(.04f, .3f, .75f, .12f),
            Air = .03f,
            Vibrato = .003f,
        };
        // The solos run: horn at 0, glasses at 32, horn at 64, accordion at 96, clarinet at 128,
        // then horn and softer glasses together at 160. The hat's pattern lasts two beats, hence
        // the divisions by two: 48 rounds end at 96 and 32 more run from 128 to 192, which keeps
        // it silent in the rain. The brushes' pattern lasts four beats and runs through all
        // choruses.
        return song.Add(Accompany(new SongPart("bass", bass, -21, .08f) { Looseness = .008f }, Bass, RainBass, step: 1))
            .Add(
                Accompany(
                    new SongPart("piano", ChimeInstrument.Kalimba(-.3f), -26, .25f) { Swing = .3f },
                    Chords,
                    RainChords
                )
            )
            .Add(
                new SongPart("horn", horn, -22, .35f) { Swing = .3f }
                    .Play(0, Horn)
                    .Play(2 * Chorus, Horn)
                    .Play(5 * Chorus, Horn)
            )
            .Add(
                new SongPart("glasses", ChimeInstrument.Celesta(-.15f), -24, .4f) { Swing = .3f }
                    .Play(Chorus, Glasses)
                    .Play(5 * Chorus, Glasses, strength: .45f)
            )
            .Add(
                new SongPart("accordion", new Accordion { Tremolo = 2 }, -23, .4f) { Swing = .3f }.Play(
                    Rain,
                    FromTheRain
                )
            )
            .Add(
                new SongPart("clarinet", WindInstrument.Clarinet(.2f), -22.5f, .35f) { Swing = .3f }.Play(
                    4 * Chorus,
                    LastWord
                )
            )
            .Add(new SongPart("brushes", Percussion.Brush(.25f), -27, .15f).Beat(0, "x.X.", Beats / 4, step: 1))
            .Add(
                new SongPart("hat", Percussion.Hat(.35f), -33, .1f) { Swing = .3f }
                    .Beat(0, ".xXx", Rain / 2, step: .5f)
                    .Beat(Rain + Chorus, ".xXx", (Beats - Rain - Chorus) / 2, step: .5f)
            );
    }

    /// <summary>
    /// Fills the whole song with one part's accompaniment. The default step suits the chords; the
    /// bass passes its own.
    /// </summary>
    private static SongPart Accompany(SongPart part, string usual, string inTheRain, float step = .5f)
    {
        // Beats 0, 32 and 64 get the usual pattern, 96 the other, 128 and 160 the usual again. The
        // test is for equality, so Rain must fall on the start of a chorus or the rain would not
        // be heard at all.
        for (int beat = 0; beat < Beats; beat += Chorus)
            part.Play(beat, beat == Rain ? inTheRain : usual, step);
        // Play adds to the part itself, which is why its result can be dropped in the loop and the
        // same part handed back.
        return part;
    }
}
