/*
 * Composes a calm loop that goes twice through the same sixteen bars, 64 beats each time. Compose
 * lets the mood set tempo, key, lead and an optional part of the floor's own, then adds the shared
 * parts. The first time the lead plays Melody, with drum and shaker; the second time the celesta
 * plays Reply without them. Both tunes leave the first four bars free, and pad, bass and harp
 * follow the same chords throughout.
 */
namespace Torvik.Content.Sounds;

/// <summary>
/// The music from the Root Cellar to the Drains, calm enough to dig to for an hour: first harp and flute, then a
/// celesta over the same chords.
/// </summary>
internal static class LowFloorMusic
{
    /// <summary>
    /// Sixteen chords of four beats, one for each entry in Roots and each bar of Arpeggios; a
    /// change of harmony has to be made in all three. The last chord has no third and leads back to
    /// the A minor of the first bar.
    /// </summary>
    private const string Pads = """
        G3+C4+E4 G3+C4+E4 A3+C4+E4 A3+C4+E4 G3+C4+E4 G3+B3+D4 A3+C4+F4 G3+B3+D4
        A3+C4+E4 G3+B3+D4 A3+C4+E4 G3+C4+E4 A3+D4+F4 A3+C4+E4 A3+C4+F4 A3+B3+E4
        """;

    private const string Roots = "A2 A2 F2 F2 C3 B2 D3 E2 A2 E2 F2 E2 D2 A2 F2 E2";

    private const string Arpeggios = """
        A2 E3 A3 C4 E4 C4 B3 E3 | A2 E3 G3 C4 E4 C4 A3 E3 | F2 C3 A3 C4 E4 C4 A3 C3 | F2 C3 G3 C4 E4 C4 A3 C3
        C3 G3 C4 E4 G4 E4 C4 G3 | B2 G3 B3 D4 G4 D4 B3 G3 | D3 A3 C4 F4 A4 F4 C4 A3 | E3 B3 D4 G4 B4 G4 D4 B3
        A2 E3 A3 C4 E4 C4 A3 E3 | E3 B3 D4 G4 B4 G4 D4 B3 | F3 C4 E4 A4 C5 A4 E4 C4 | E3 G3 C4 E4 G4 E4 C4 G3
        D3 A3 D4 F4 A4 F4 D4 A3 | A2 E3 A3 C4 E4 C4 A3 E3 | F2 C3 A3 C4 F4 C4 A3 C3 | E2 B2 E3 A3 B3 E4 B3 A3
        """;

    /// <summary>
    /// Twelve bars, begun at beat 16, end at beat 64 just as the second time begins, so they lie
    /// over the fifth to sixteenth chords.
    /// </summary>
    private const string Melody = """
        E4 - - G4 - - C5 - | B4 - - - A4 - G4 - | A4 - - F4 - - D4 - | E4 - - - - - . .
        A4 - - C5 - - E5 - | D5 - - - B4 - G4 - | A4 - - C5 - - A4 - | G4 - - - E4 - . .
        F4 - - A4 - - D5 - | C5 - - - B4 - A4 - | A4 - G4 - F4 - E4 - | E4 - - - - - . .
        """;

    /// <summary>
    /// Lies over the same twelve chords as Melody, but 64 beats later, so the two do not sound
    /// together.
    /// </summary>
    private const string Reply = """
        G5 - - - E5 - - - | D5 - - - - - B4 - | F5 - - - D5 - - - | E5 - - - - - . .
        C5 - - - E5 - - - | B4 - - - - - G4 - | A4 - - - C5 - - - | G4 - - - - - . .
        F4 - A4 - D5 - - - | C5 - - - A4 - - - | A4 - - - C5 - - - | B4 - - - - - . .
        """;

    /// <summary>
    /// Covers sixteen bars, busy in the first four, where no tune plays, and after that mostly
    /// where the tune holds or rests at the end of a phrase.
    /// </summary>
    private const string Drops = """
        E5 . . B5 . . . . | . . C6 . . E5 . . | . E5 . . C6 . . . | . . A5 . . G5 . .
        . . . . . . . G5 | . . . . . . . . | . . . . . . . A5 | . . B5 . G5 . E5 .
        . . . . . . . . | . . . . . . . G5 | . . . . . . . . | . . . . . E5 G5 C6
        . . . . . . . . | . . . . . . . E5 | . . . . . . . . | . . B5 . A5 . E5 .
        """;

    /// <summary>The beat at which the second time through begins.</summary>
    private const int Second = 64;

    public static Song Compose(FloorMood mood)
    {
        // The mood multiplies the tempo, so a factor of 1.1 gives 79.2 beats a minute. Begin also
        // repeats the floor's own strokes once for each four beats, 32 times here.
        var song = mood.Begin(beatsPerMinute: 72, beats: 2 * Second, -21, new Echo(3.4f, .35f, 1.5f, .02f));
        var pad = new SongPart("pad", SawEnsemble.Pad(), -28, .5f).Play(0, Pads, step: 4).Play(Second, Pads, step: 4);
        var bass = new SongPart("bass", WindInstrument.Bass(), -28.5f, .1f) { Hold = .9f };
        return song.Add(pad)
            .Add(bass.Play(0, Roots, step: 4).Play(Second, Roots, step: 4, strength: .8f))
            .Add(Harp())
            .Add(new SongPart("lead", mood.Lead, -23, .45f).Play(16, Melody))
            .Add(new SongPart("celesta", ChimeInstrument.Celesta(-.25f), -25, .7f).Play(Second + 16, Reply))
            .Add(Kalimba())
            .Add(new SongPart("drum", Percussion.Frame(), -30, .4f).Beat(16, "X.....x.o.......", 12))
            .Add(new SongPart("shaker", Percussion.Shaker(-.35f), -35, .4f).Beat(16, "..x...x...x...x.", 12));
    }

    private static SongPart Harp() =>
        new SongPart("harp", new PluckedString { Pan = -.2f, Brightness = .85f }, -23, .35f) { Looseness = .012f }
            .Play(0, Arpeggios)
            .Play(Second, Arpeggios, strength: .7f);

    /// <summary>Each drop is heard three times, softer and softer.</summary>
    private static SongPart Kalimba()
    {
        var part = new SongPart("kalimba", ChimeInstrument.Kalimba(.4f), -26, .7f);
        // The delays are in beats, so the repeats keep their place in the rhythm whatever tempo
        // the mood sets.
        foreach (var (delay, strength) in new[] { (0f, 1f), (.75f, .42f), (1.5f, .18f) })
        {
            part.Play(delay, Drops, strength: strength);
            // Starts 1.5 beats early, at 62.5, so that the last repeat starts at beat 64 and its
            // sixteen bars end with the song at 128. The strengths shrink to .6, about .25 and
            // about .11.
            part.Play(Second - 1.5f + delay, Drops, strength: .6f * strength);
        }
        return part;
    }
}
