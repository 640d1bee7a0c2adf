namespace Torvik.Content.Sounds;

/// <summary>Everything that the Deep Office can pay for: drums, a choir, and the band that a boss has brought.</summary>
internal static class BossMusic
{
    private const string Chase = """
        D2! D2 D3 D2 D2! C3 D2 D2 D2! D2 A2 D2 Bb2! A2 F2 E2 | D2! D2 A2 D2 D3! D2 A2 D2 D2! D2 A2 D2 D3! E3 D3 A2
        Bb1! Bb1 Bb2 Bb1 Bb1! A2 Bb1 Bb1 Bb1! Bb1 F2 Bb1 G2! F2 D2 C2 | C2! C2 G2 C2 C3! C2 G2 C2 C2! C2 G2 C2 C3! D3 C3 G2
        D2! D2 D3 D2 D2! C3 D2 D2 D2! D2 A2 D2 Bb2! A2 F2 E2 | D2! D2 A2 D2 D3! D2 A2 D2 D2! D2 A2 D2 D3! E3 D3 A2
        G2! G2 G3 G2 G2! F3 G2 G2 G2! G2 D3 G2 E3! D3 Bb2 A2 | A1! A1 E2 A1 A2! A1 E2 A1 A1! A1 E2 A1 A2! Bb2 A2 E2
        """;

    private const string Rest = """
        Bb1! Bb2 Bb1 Bb1 Bb1! F2 G2 D2 | C2! G2 C3 G2 C2! G2 C3 C3 | D2! D3 D2 D2 D2! A2 Bb2 F2 | D2! A2 D3 A2 D2! A2 D3 D3
        G2! G3 G2 G2 G2! D3 E3 Bb2 | Bb1! F2 Bb2 F2 Bb1! F2 Bb2 Bb2 | A1! A2 A1 A1 A1! E2 F2 C#2 | A1! E2 A2 E2 A1! E2 A2 A2
        """;

    private const string Theme = """
        D4 - - A4 - - F4 - | E4 - F4 - D4 - - - | D4 - - Bb4 - - F4 - | G4 - - E4 - - C4 -
        D4 - - A4 - - D5 - | C5 - A4 - F4 - A4 - | Bb4 - - G4 - - D5 - | C#5 - - - A4 - E4 -
        """;

    private const string LowTheme = """
        D3 - - A3 - - F3 - | E3 - F3 - D3 - - - | D3 - - Bb3 - - F3 - | G3 - - E3 - - C3 -
        D3 - - A3 - - D4 - | C4 - A3 - F3 - A3 - | Bb3 - - G3 - - D4 - | C#4 - - - A3 - E3 -
        """;

    private const string Stabs = """
        D3+A3+D4! . . D3+A3+D4 . . . . | D3+A3+D4! . . D3+A3+D4 . . . .
        Bb2+F3+D4! . . Bb2+F3+D4 . . . . | C3+G3+E4! . . C3+G3+E4 . . . .
        D3+A3+D4! . . D3+A3+D4 . . . . | D3+A3+F4! . . D3+A3+F4 . . . .
        G2+D3+Bb3! . . G2+D3+Bb3 . . . . | A2+E3+C#4! . . A2+E3+C#4 . . . .
        """;

    private const string Voices =
        "D4+F4+Bb4 E4+G4+C5 D4+F4+A4 D4+F4+A4 D4+G4+Bb4 D4+F4+Bb4 E4+A4+C#5 E4+A4+C#5 D5 D5 D5 E5 F5 F5 G5 E5";

    private const string Roots = "D2 D2 Bb1 C2 D2 D2 G2 A1";
    private const string RestingRoots = "Bb1 C2 D2 D2 G2 Bb1 A1 A1";

    public static Song Compose(BossBand band)
    {
        var song = new Song(band.BeatsPerMinute, beats: 128)
        {
            HalfSteps = band.HalfSteps,
            Loudness = -16,
            Hall = new Echo(1.9f, .4f, 1.1f),
        };
        return song.Add(LowStrings())
            .Add(Bass())
            .Add(new SongPart("stabs", band.Chords, -24, .28f) { Hold = .9f }.Play(0, Stabs, strength: .6f))
            .Add(Lead(band.Lead))
            .Add(new SongPart("choir", new Choir { Width = .6f }, -23, .5f).Play(64, Voices, step: 4))
            .Add(Drums())
            .Add(Snare())
            .Add(
                new SongPart("hat", Percussion.Hat(.35f), -33, .15f)
                    .Beat(0, "x.o.x.o.x.o.x.o.", 16)
                    .Beat(96, "xxoxxxoxxxoxxxox", 8)
            )
            .Add(new SongPart("tom", Percussion.Tom(-.3f), -26, .2f).Beat(12, Fill).Beat(44, Fill))
            .Add(new SongPart("crash", Percussion.Crash(-.2f), -29, .2f).Beat(0, "X", 4, step: 32));
    }

    private const string Fill = "............o.ox";

    private static SongPart LowStrings() =>
        new SongPart("strings", SawEnsemble.Strings(), -19.5f, .1f) { Hold = .8f }
            .Play(0, Chase, step: .25f)
            .Play(32, Chase, step: .25f)
            .Play(64, Rest)
            .Play(96, Chase, step: .25f);

    private static SongPart Bass()
    {
        var part = new SongPart("bass", WindInstrument.Bass(), -27, .03f);
        foreach (int line in new[] { 0, 32, 96 })
            AddRoots(part, line, Roots);
        AddRoots(part, 64, RestingRoots);
        return part;
    }

    /// <summary>Long, short, long in every bar.</summary>
    private static void AddRoots(SongPart part, int beat, string roots)
    {
        foreach (string root in roots.Split(' '))
        {
            part.Play(beat, $"{root} - - {root} . {root} - -");
            beat += 4;
        }
    }

    private static SongPart Lead(Instrument instrument) =>
        new SongPart("lead", instrument, -20, .28f) { Hold = .9f }
            .Play(32, Theme)
            .Play(96, Theme)
            .Play(96, LowTheme, strength: .6f);

    private static SongPart Drums() =>
        new SongPart("drums", Percussion.Taiko(), -21.5f, .22f)
            .Beat(0, "X..x..X.x.x.X.x.", 7)
            .Beat(28, "X..x..X.XxXxXoXX")
            .Beat(32, "X..x..X.x.x.X.x.", 7)
            .Beat(60, "X.X.X.X.XxXxXXXX")
            .Beat(64, "X.......x.o.....", 7)
            .Beat(92, "X.x.o.o.xxxxooXX")
            .Beat(96, "X.xx..X.x.xxX.x.", 7)
            .Beat(124, "X..x..X.XoXoXXXX");

    private static SongPart Snare() =>
        new SongPart("snare", Percussion.Snare(.05f), -23, .15f)
            .Beat(0, "....X..x....X...", 16)
            .Beat(64, "........X.......", 7)
            .Beat(96, "....X..x..x.X..x", 8);
}
