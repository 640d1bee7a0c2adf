/*
 * Builds the fight music for a band as four sections of eight bars, which begin at beats 0, 32, 64
 * and 96. Compose takes tempo and key from the band and adds the parts; the helpers place written
 * or spelled-out notes at those beats. The low strings turn the band's run into tones of the
 * shared chords, and the lead waits for the second section with its theme. The third section
 * stands on other chords than the rest, so the texts that sound there have to change together.
 */
namespace Torvik.Content.Sounds;

/// <summary>Everything that the Deep Office can pay for: drums, a choir, and a band for each boss.</summary>
internal static class BossMusic
{
    /// <summary>The root, fifth, octave and third of every bar, for the low strings.</summary>
    private static readonly string[][] Chords =
    [
        ["D2", "A2", "D3", "F3"],
        ["D2", "A2", "D3", "F3"],
        ["Bb1", "F2", "Bb2", "D3"],
        ["C2", "G2", "C3", "E3"],
        ["D2", "A2", "D3", "F3"],
        ["D2", "A2", "D3", "F3"],
        ["G2", "D3", "G3", "Bb3"],
        ["A1", "E2", "A2", "C#3"],
    ];

    /// <summary>
    /// The bars stand on Bb, C, D, D, G, Bb, A and A, the same order as in RestingRoots and in the
    /// first eight chords of Voices. Eight signs a bar fill beats 64 to 96 without the quarter step
    /// that the chase needs.
    /// </summary>
    private const string Rest = """
        Bb1! Bb2 Bb1 Bb1 Bb1! F2 G2 D2 | C2! G2 C3 G2 C2! G2 C3 C3 | D2! D3 D2 D2 D2! A2 Bb2 F2 | D2! A2 D3 A2 D2! A2 D3 D3
        G2! G3 G2 G2 G2! D3 E3 Bb2 | Bb1! F2 Bb2 F2 Bb1! F2 Bb2 Bb2 | A1! A2 A1 A1 A1! E2 F2 C#2 | A1! E2 A2 E2 A1! E2 A2 A2
        """;

    private const string Stabs = """
        D3+A3+D4! . . D3+A3+D4 . . . . | D3+A3+D4! . . D3+A3+D4 . . . .
        Bb2+F3+D4! . . Bb2+F3+D4 . . . . | C3+G3+E4! . . C3+G3+E4 . . . .
        D3+A3+D4! . . D3+A3+D4 . . . . | D3+A3+F4! . . D3+A3+F4 . . . .
        G2+D3+Bb3! . . G2+D3+Bb3 . . . . | A2+E3+C#4! . . A2+E3+C#4 . . . .
        """;

    /// <summary>
    /// Sixteen entries of four beats, begun at beat 64, reach the end of the song. The first eight
    /// are chords for the resting section; the last eight are single tones that fit the returning
    /// Chords, such as E5 over the C chord.
    /// </summary>
    private const string Voices =
        "D4+F4+Bb4 E4+G4+C5 D4+F4+A4 D4+F4+A4 D4+G4+Bb4 D4+F4+Bb4 E4+A4+C#5 E4+A4+C#5 D5 D5 D5 E5 F5 F5 G5 E5";

    /// <summary>
    /// Repeats the first tone of each row in Chords, so the two must be changed together.
    /// </summary>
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
        return song.Add(LowStrings(band))
            .Add(Bass(band))
            .Add(new SongPart("stabs", band.Chords, -24, .28f) { Hold = .9f }.Play(0, Stabs, strength: .6f))
            .Add(Lead(band))
            .Add(new SongPart("choir", new Choir { Width = .6f }, -23, .5f).Play(64, Voices, step: 4))
            .Add(Drums(band.Drums))
            .Add(Snare())
            .Add(
                new SongPart("hat", Percussion.Hat(.35f), -33, .15f)
                    .Beat(0, "x.o.x.o.x.o.x.o.", 16)
                    .Beat(96, "xxoxxxoxxxoxxxox", 8)
            )
            .Add(new SongPart("tom", Percussion.Tom(-.3f), -26, .2f).Beat(12, Fill).Beat(44, Fill))
            .Add(new SongPart("crash", Percussion.Crash(-.2f), -29, .2f).Beat(0, "X", 4, step: 32));
    }

    /// <summary>
    /// Twelve rests take three beats, so the strokes fall into the last beat of the bar: started at
    /// 12 and 44, they lead into beats 16 and 48, the middle of the first two sections.
    /// </summary>
    private const string Fill = "............o.ox";

    private static SongPart LowStrings(BossBand band)
    {
        // With the chord D2, A2, D3, F3 the group "1!185" becomes "D2! D2 D3 A2". Spaces in a run
        // are dropped and "!" sticks to the tone before it, so a run needs sixteen other signs to
        // fill a bar at a quarter beat each; more or fewer would shift the bars after it.
        string chase = string.Join(" | ", Chords.Select(chord => Spell(band.Run, chord)));
        // Has to follow Spell, because Lift looks for the names A1 and Bb1, which a run does not
        // contain. At -5 half steps Bb1 becomes Bb2, the same tone as the chord's octave; at -2
        // nothing changes.
        chase = Lift(band, chase);
        return new SongPart("strings", SawEnsemble.Strings(), -19.5f, .1f) { Hold = .8f }
            .Play(0, chase, step: .25f)
            .Play(32, chase, step: .25f)
            .Play(64, Lift(band, Rest))
            .Play(96, chase, step: .25f);
    }

    /// <summary>Plays the lowest tones an octave higher: in low keys they would be felt rather than heard.</summary>
    private static string Lift(BossBand band, string notes) =>
        band.HalfSteps < -2 ? notes.Replace("A1", "A2").Replace("Bb1", "Bb2") : notes;

    /// <summary>Puts the tones of a chord where a run names them.</summary>
    private static string Spell(string run, string[] chord) =>
        string.Concat(
            run.Select(sign =>
                sign switch
                {
                    ' ' => "",
                    '!' => "!",
                    '1' => $" {chord[0]}",
                    '5' => $" {chord[1]}",
                    '8' => $" {chord[2]}",
                    '3' => $" {chord[3]}",
                    _ => $" {sign}",
                }
            )
        );

    private static SongPart Bass(BossBand band)
    {
        var part = new SongPart("bass", WindInstrument.Bass(), -27, .03f);
        foreach (int line in new[] { 0, 32, 96 })
            AddRoots(part, line, Lift(band, Roots));
        // The third section has its own chords, hence its own roots.
        AddRoots(part, 64, Lift(band, RestingRoots));
        return part;
    }

    /// <summary>Long, short, long in every bar.</summary>
    private static void AddRoots(SongPart part, int beat, string roots)
    {
        // Splits at single spaces only: a doubled space or a bar line would count as a root and
        // push the later ones back by a bar.
        foreach (string root in roots.Split(' '))
        {
            part.Play(beat, $"{root} - - {root} . {root} - -");
            beat += 4;
        }
    }

    /// <summary>
    /// The last theme is doubled an octave lower. Lower takes one from each digit, so Bb4 becomes
    /// Bb3, which works only while the digits in a theme are octaves.
    /// </summary>
    private static SongPart Lead(BossBand band) =>
        new SongPart("lead", band.Lead, -20, .28f) { Hold = .9f }
            .Play(32, band.Theme)
            .Play(64, band.Rest, strength: .8f)
            .Play(96, band.Theme)
            .Play(96, Lower(band.Theme), strength: .6f);

    /// <summary>The same theme an octave below.</summary>
    private static string Lower(string theme) =>
        string.Concat(theme.Select(sign => char.IsAsciiDigit(sign) ? (char)(sign - 1) : sign));

    /// <summary>
    /// Seven repeats take 28 beats, and a bar written out in full closes the section. From beat 64
    /// a sparse bar replaces the band's own.
    /// </summary>
    private static SongPart Drums(string bar) =>
        new SongPart("drums", Percussion.Taiko(), -21.5f, .22f)
            .Beat(0, bar, 7)
            .Beat(28, "X..x..X.XxXxXoXX")
            .Beat(32, bar, 7)
            .Beat(60, "X.X.X.X.XxXxXXXX")
            .Beat(64, "X.......x.o.....", 7)
            .Beat(92, "X.x.o.o.xxxxooXX")
            .Beat(96, bar, 7)
            .Beat(124, "X..x..X.XoXoXXXX");

    /// <summary>
    /// Seven bars from beat 64 end at 92, which leaves the drums' closing bar there without a
    /// snare.
    /// </summary>
    private static SongPart Snare() =>
        new SongPart("snare", Percussion.Snare(.05f), -23, .15f)
            .Beat(0, "....X..x....X...", 16)
            .Beat(64, "........X.......", 7)
            .Beat(96, "....X..x..x.X..x", 8);
}
