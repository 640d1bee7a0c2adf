namespace Torvik.Content.Sounds;

/// <summary>The Night Shift: a walking double bass, brushes, and a horn that is up too late.</summary>
internal static class NightMusic
{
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

    private const string Chords = """
        . . . Eb4+G4+Bb4 . . . . | . . . Eb4+G4+Bb4 . . Eb4+G4+Bb4 . | . . . Eb4+A4+C5 . . . . | . . . Eb4+A4+C5 . . Eb4+A4+C5 .
        . . . Eb4+G4+Bb4 . . . . | . . . Eb4+G4+Bb4 . . Eb4+G4+Bb4 . | . . . F4+G4+B4 . . . . | . . . F4+G4+B4 . . F4+G4+B4 .
        """;

    public static Song Compose()
    {
        var song = new Song(beatsPerMinute: 116, beats: 96) { Loudness = -19, Hall = new Echo(1.2f, .5f, .8f) };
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
        return song.Add(Repeat(new SongPart("bass", bass, -21, .08f) { Looseness = .008f }, Bass, step: 1))
            .Add(Repeat(new SongPart("piano", ChimeInstrument.Kalimba(-.3f), -26, .25f) { Swing = .3f }, Chords))
            .Add(
                new SongPart("horn", horn, -22, .35f) { Swing = .3f }
                    .Play(0, Horn)
                    .Play(64, Horn)
            )
            .Add(new SongPart("glasses", ChimeInstrument.Celesta(-.15f), -24, .4f) { Swing = .3f }.Play(32, Glasses))
            .Add(new SongPart("brushes", Percussion.Brush(.25f), -27, .15f).Beat(0, "x.X.", 24, step: 1))
            .Add(new SongPart("hat", Percussion.Hat(.35f), -33, .1f) { Swing = .3f }.Beat(0, ".xXx", 48, step: .5f));
    }

    private static SongPart Repeat(SongPart part, string score, float step = .5f)
    {
        for (int beat = 0; beat < 96; beat += 32)
            part.Play(beat, score, step);
        return part;
    }
}
