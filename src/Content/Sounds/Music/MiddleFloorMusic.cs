/*
 * Builds a song of 128 beats out of tone patterns written as text. Compose takes the song and its
 * lead instrument from the given FloorMood, adds seven parts and returns the song. The five text
 * patterns fill 32 beats each, so the entries at 0, 32, 64 and 96 cut the song into four sections,
 * which differ by the parts that join or fall silent there.
 */
namespace Torvik.Content.Sounds;

/// <summary>
/// The music from the Hall of Records to the Counting House: somebody types, and a clarinet has opinions about it. The
/// second time through the typist is at lunch.
/// </summary>
internal static class MiddleFloorMusic
{
    /// <summary>
    /// Eight tokens make a bar of four beats, so a token lasts half a beat and the eight bars last
    /// 32. The strokes between bars take no time. A bar more or less would overlap the next entry
    /// or leave a gap before it.
    /// </summary>
    private const string Bass = """
        D2 . A2 . D2 . C3 . | D2 . A2 . F2 . D2 . | G2 . D3 . G2 . F2 . | A2 . E3 . A2 . C#3 .
        D2 . A2 . D2 . C3 . | Bb2 . F3 . Bb2 . F2 . | G2 . D3 . E2 . G2 . | A2 . E3 . A2 . E2 .
        """;

    private const string Theme = """
        . . D4 F4 A4 - G4 F4 | E4 - F4 - D4 - - . | . . G4 Bb4 D5 - C5 Bb4 | A4 - C#5 - E5 - - .
        . . D5 C5 A4 - F4 A4 | Bb4 - D5 - F5 - D5 - | Bb4 - G4 - E4 - G4 Bb4 | A4 - - - . . . .
        """;

    private const string Answer = """
        F5 - - - D5 - - - | A4 - - - . . . . | Bb4 - - - D5 - - - | C#5 - - - . . . .
        A4 - - - F4 - - - | D5 - - - Bb4 - - - | G4 - - - E4 - - - | E4 - - - C#4 - - -
        """;

    private const string Lunch = """
        A4 - - - - - F4 - | D4 - - - - - . . | Bb4 - - - - - G4 - | E4 - - - - - . .
        F4 - - - - - A4 - | Bb4 - - - - - D5 - | D5 - - - Bb4 - - - | A4 - - - - - . .
        """;

    /// <summary>
    /// A plus joins tones that sound together. The chords stand on the third and seventh token,
    /// which are beats two and four of the bar, while the bass strikes on all four.
    /// </summary>
    private const string Chords = """
        . . D3+F3+A3 . . . D3+F3+A3 . | . . D3+F3+A3 . . . D3+F3+A3 . | . . D3+G3+Bb3 . . . D3+G3+Bb3 .
        . . C#3+E3+A3 . . . C#3+E3+A3 . | . . D3+F3+A3 . . . D3+F3+A3 . | . . D3+F3+Bb3 . . . D3+F3+Bb3 .
        . . D3+G3+Bb3 . . . E3+G3+Bb3 . | . . C#3+E3+A3 . . . C#3+E3+A3 .
        """;

    public static Song Compose(FloorMood mood)
    {
        // 128 beats at 88 a minute last about 87 seconds.
        var song = mood.Begin(beatsPerMinute: 88, beats: 128, -21.5f, new Echo(2.1f, .4f, 1.2f));
        var bass = new PluckedString
        {
            Brightness = .3f,
            Sustain = 1.5f,
            Damping = .12f,
        };
        var guitar = new PluckedString
        {
            Pan = -.3f,
            Brightness = .5f,
            Sustain = 1.1f,
            Damping = .08f,
        };
        // Bass, typewriter and brush stop at beat 96, which leaves Lunch with the guitar and a
        // softer Answer. The typewriter's 16 steps make one bar, and 24 bars end at 96. The bell's
        // steps last two beats each: its stroke is the thirteenth step, 24 beats in, so it rings
        // at 28 + 24 = 52, then at 84 and 116.
        return song.Add(new SongPart("bass", bass, -23, .1f).Play(0, Bass).Play(32, Bass).Play(64, Bass))
            .Add(
                new SongPart("guitar", guitar, -27, .25f)
                    .Play(0, Chords)
                    .Play(32, Chords)
                    .Play(64, Chords)
                    .Play(96, Chords)
            )
            .Add(new SongPart("lead", mood.Lead, -22, .35f).Play(0, Theme).Play(64, Theme).Play(96, Lunch))
            .Add(
                new SongPart("celesta", ChimeInstrument.Celesta(.35f), -26, .6f)
                    .Play(32, Answer)
                    .Play(64, Answer)
                    .Play(96, Answer, strength: .6f)
            )
            .Add(new SongPart("typewriter", Percussion.Typewriter(-.4f), -29, .15f).Beat(0, "x.xxx..xx.xxx.o.", 24))
            .Add(new SongPart("bell", Percussion.LineBell(-.4f), -35, .4f).Beat(28, "............X...", 3, step: 2))
            .Add(new SongPart("brush", Percussion.Brush(.2f), -33, .2f).Beat(32, "....X.......X...", 16));
    }
}
