namespace Torvik.Content.Sounds;

/// <summary>The Old Crown to the Penthouse: strings and celesta, beautiful and not quite honest.</summary>
internal static class TopFloorMusic
{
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

    public static Song Compose(FloorMood mood)
    {
        var song = mood.Begin(beatsPerMinute: 76, beats: 64, -21, new Echo(3, .3f, 1.6f, .02f));
        return song.Add(new SongPart("strings", SawEnsemble.Pad(), -24, .45f).Play(0, Strings, step: 4))
            .Add(new SongPart("celesta", ChimeInstrument.Celesta(-.3f), -26, .5f).Play(0, Steps).Play(32, Steps))
            .Add(new SongPart("lead", mood.Lead, -22, .4f).Play(0, Melody))
            .Add(new SongPart("flute", WindInstrument.Flute(-.1f), -25, .5f).Play(32, LowMelody))
            .Add(new SongPart("drum", Percussion.Frame(), -31, .5f).Beat(32, "X.......x.......", 8));
    }

    private const string LowMelody = """
        B4 - - - G4 - E4 - | C5 - - - G4 - - - | D5 - - - B4 - G4 - | A4 - - - F#4 - . .
        G4 - - - E4 - G4 - | A4 - - - C5 - E5 - | B4 - - - F#4 - - - | F#4 - - - B4 - . .
        """;
}
