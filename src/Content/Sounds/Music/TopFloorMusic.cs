/*
 * Builds a song of 128 beats in two halves, the second of which starts at Second. Compose takes
 * song and lead instrument from the given FloorMood and lays the parts over Strings, which fills
 * one half and is played twice. The other text patterns last 32 beats, half of a pass, so where
 * they enter decides which of its chords they meet.
 */
namespace Torvik.Content.Sounds;

/// <summary>
/// The music from the Old Crown to the Penthouse: strings and celesta, beautiful and not quite honest. The second time
/// through begins nearly empty, with a harp and a flute.
/// </summary>
internal static class TopFloorMusic
{
    /// <summary>
    /// Sixteen chords, played with a step of four beats, last 64 beats: exactly one half. The
    /// length must match Second, or the repeat would overlap or come late.
    /// </summary>
    private const string Strings = """
        E3+B3+G4 E3+C4+G4 D3+A3+F#4 D3+B3+F#4 C3+G3+E4 C3+A3+E4 B2+F#3+D#4 B2+A3+D#4
        E3+B3+G4 E3+C4+G4 G3+B3+D4 D3+A3+F#4 C3+G3+E4 A2+E3+C4 B2+F#3+B3 B2+F#3+D#4
        """;

    private const string Steps = """
        B4 E5 G5 E5 B4 E5 G5 B5 | C5 E5 G5 E5 C5 E5 G5 C6 | A4 D5 F#5 D5 A4 D5 F#5 A5 | B4 D5 F#5 D5 B4 D5 F#5 B5
        G4 C5 E5 C5 G4 C5 E5 G5 | A4 C5 E5 C5 A4 C5 E5 A5 | F#4 B4 D#5 B4 F#4 B4 D#5 F#5 | A4 B4 D#5 F#5 A5 F#5 D#5 B4
        """;

    private const string Melody = """
        G4 - - - F#4 - E4 - | G4 - - - C5 - - - | A4 - - - F#4 - D4 - | F#4 - - - - - . .
        E4 - - - G4 - C5 - | E5 - - - C5 - A4 - | F#4 - - - B4 - - - | D#5 - - - - - . .
        """;

    /// <summary>
    /// The first eight chords of Strings, broken into single tones: E3+B3+G4 becomes E3 B3 G4 B3.
    /// It therefore fits just the first 32 beats of a half, and needs a step of one beat.
    /// </summary>
    private const string Harp = """
        E3 B3 G4 B3 | E3 C4 G4 C4 | D3 A3 F#4 A3 | D3 B3 F#4 B3 | C3 G3 E4 G3 | C3 A3 E4 A3 | B2 F#3 D#4 F#3 | B2 A3 D#4 A3
        """;

    private const string Doubt = """
        B4 - - - - - G4 - | C5 - - - - - - - | A4 - - - - - F#4 - | B4 - - - - - . .
        G4 - - - - - E4 - | A4 - - - - - C5 - | B4 - - - - - - - | A4 - - - F#4 - . .
        """;

    /// <summary>The beat at which the second time through begins.</summary>
    private const int Second = 64;

    public static Song Compose(FloorMood mood)
    {
        // 2 * 64 beats at 76 a minute last about 101 seconds.
        var song = mood.Begin(beatsPerMinute: 76, beats: 2 * Second, -21, new Echo(3, .3f, 1.6f, .02f));
        var strings = new SongPart("strings", SawEnsemble.Pad(), -24, .45f);
        // From beat 64 to 96 celesta, lead and drum are silent, and harp and flute play over
        // softer strings. The tune passes from the lead at 0 to the flute at 32 and 64, and back
        // to the lead at 96.
        return song.Add(strings.Play(0, Strings, step: 4).Play(Second, Strings, step: 4, strength: .8f))
            .Add(
                new SongPart("celesta", ChimeInstrument.Celesta(-.3f), -26, .5f)
                    .Play(0, Steps)
                    .Play(32, Steps)
                    .Play(Second + 32, Steps, strength: .7f)
            )
            .Add(new SongPart("harp", new PluckedString { Pan = .3f }, -25, .5f).Play(Second, Harp, step: 1))
            .Add(new SongPart("lead", mood.Lead, -22, .4f).Play(0, Melody).Play(Second + 32, LowMelody))
            .Add(new SongPart("flute", WindInstrument.Flute(-.1f), -25, .5f).Play(32, LowMelody).Play(Second, Doubt))
            .Add(
                new SongPart("drum", Percussion.Frame(), -31, .5f)
                    .Beat(32, "X.......x.......", 8)
                    .Beat(Second + 32, "X.......x.......", 8)
            );
    }

    /// <summary>
    /// Shared by the flute at 32 and the lead at 96. Both are 32 beats into a half, over the same
    /// eight chords, so a change here is heard twice and must suit those chords.
    /// </summary>
    private const string LowMelody = """
        B4 - - - G4 - E4 - | C5 - - - G4 - - - | D5 - - - B4 - G4 - | A4 - - - F#4 - . .
        G4 - - - E4 - G4 - | A4 - - - C5 - E5 - | B4 - - - F#4 - - - | F#4 - - - B4 - . .
        """;
}
