/*
 * Builds the town's song of 96 beats, with more players the more guests there are. Compose starts
 * from accordion, guitar and bass and adds as many of eight further parts as it is told. The part
 * methods draw on TownTune: some play its written lines, others turn its chords into a figure for
 * each bar, mostly through TownTune.Accompany. A bar is eight tokens of half a beat, so bar n
 * starts at beat 4 * n.
 */
namespace Torvik.Content.Sounds;

/// <summary>
/// Lower Tuppence plays. With every floor that is won somebody comes home and takes up an instrument.
/// </summary>
internal static class TownMusic
{
    /// <summary>
    /// Equals the number of parts in the list inside Compose; keep the two in step when a player is
    /// added.
    /// </summary>
    public const int MostGuests = 8;

    public static Song Compose(int guests)
    {
        var song = new Song(beatsPerMinute: 96, TownTune.Beats) { Loudness = -21, Hall = new Echo(1.1f, .5f, .7f) };
        song.Add(Accordion()).Add(Guitar()).Add(Bass());
        // The order is the order of arrival: three guests bring mandolin, drum and flute. All
        // eight parts are built whatever the number.
        SongPart[] others = [Mandolin(), Drum(), Flute(), Celesta(), Clarinet(), Strings(), Horns(), Choir()];
        // Take accepts any number: zero or less adds nobody, more than eight adds all eight.
        foreach (var guest in others.Take(guests))
            song.Add(guest);
        return song;
    }

    private static SongPart Accordion() =>
        new SongPart("accordion", new Accordion { Pan = .1f }, -23, .2f) { Looseness = .008f }
            .Play(0, TownTune.FirstLine)
            .Play(32, TownTune.SecondLine)
            .Play(64, TownTune.ThirdLine);

    private static SongPart Guitar()
    {
        var guitar = new PluckedString
        {
            Pan = -.35f,
            Brightness = .5f,
            Sustain = 1.5f,
            Damping = .12f,
        };
        var part = new SongPart("guitar", guitar, -26, .2f) { Looseness = .01f };
        // For a G the bar reads ". . B3+D4+G4 . . . B3+D4+G4 B3+D4+G4", which leaves the first and
        // third beat to the bass.
        return TownTune.Accompany(part, chord => $". . {chord.Upper} . . . {chord.Upper} {chord.Upper}");
    }

    private static SongPart Bass()
    {
        var bass = new PluckedString
        {
            Brightness = .3f,
            Sustain = 1.6f,
            Damping = .15f,
        };
        var part = new SongPart("bass", bass, -25, .06f) { Looseness = .006f };
        // Root and fifth start on the first and third beat: a G gives "G2! - - . D3 - - .".
        return TownTune.Accompany(part, chord => $"{chord.Root}! - - . {chord.Fifth} - - .");
    }

    private static SongPart Mandolin()
    {
        var mandolin = new PluckedString
        {
            Pan = .45f,
            Brightness = .92f,
            Sustain = 1.1f,
            Doubling = 1.3f,
        };
        var part = new SongPart("mandolin", mandolin, -27, .25f) { Looseness = .012f };
        // Sixteen bars are the 64 beats of the first two lines; the melody below takes over right
        // there, so both numbers must change together.
        for (int bar = 0; bar < 16; bar++)
        {
            // Every chord in TownTune has three upper tones, and the figures rely on that. A G
            // gives ". B3 D4 G4 . D4 G4 D4".
            string[] tones = TownTune.GetTones(TownTune.Chords[bar]).Upper.Split('+');
            part.Play(4 * bar, $". {tones[0]} {tones[1]} {tones[2]} . {tones[1]} {tones[2]} {tones[1]}");
        }
        return part.Play(64, TownTune.ThirdLine, strength: 1.2f);
    }

    private static SongPart Drum() =>
        new SongPart("frame drum", Percussion.Frame(-.1f), -29, .2f) { Looseness = .006f }.Beat(
            0,
            "X...x.x.o...x.xx",
            TownTune.Bars
        );

    private static SongPart Flute() =>
        new SongPart("flute", WindInstrument.Flute(-.25f), -27, .4f)
            .Play(0, TownTune.Answer)
            .Play(32, TownTune.LastAnswer);

    private static SongPart Celesta()
    {
        var part = new SongPart("celesta", ChimeInstrument.Celesta(.3f), -30, .5f);
        // Every second bar from the second on, and there only the latter half: bar 1 starts at
        // beat 4, its figure at 6, and four tokens fill it up to 8.
        for (int bar = 1; bar < TownTune.Bars; bar += 2)
        {
            string[] tones = TownTune.GetTones(TownTune.Chords[bar]).Upper.Split('+');
            part.Play(4 * bar + 2, $"{Raise(tones[0])} {Raise(tones[1])} {Raise(tones[2])} .");
        }
        return part;
    }

    private static SongPart Clarinet()
    {
        var part = new SongPart("clarinet", WindInstrument.Clarinet(-.4f), -28, .3f);
        // The pattern "is var" matches whatever Split returns; it is there to name the tones
        // inside an expression, so the empty string is never used.
        return TownTune.Accompany(
            part,
            chord => chord.Upper.Split('+') is var tones ? $"{tones[0]} - - - {tones[1]} - {tones[0]} ." : ""
        );
    }

    private static SongPart Strings() =>
        TownTune.Accompany(
            new SongPart("strings", SawEnsemble.Pad(), -31, .4f),
            chord => $"{chord.Upper} - - - - - - -"
        );

    /// <summary>
    /// Raise lifts both tones by an octave, away from the bass, which has the same root and fifth:
    /// G2 and D3 become G3 and D4.
    /// </summary>
    private static SongPart Horns() =>
        TownTune.Accompany(
            new SongPart("horns", SawEnsemble.Brass(.2f), -31, .4f),
            chord => $"{Raise(chord.Root)} - - - {Raise(chord.Fifth)} - - ."
        );

    /// <summary>
    /// Sings what the flute plays from beat 32. The choir comes last, so the flute is always there
    /// with it.
    /// </summary>
    private static SongPart Choir() =>
        new SongPart("choir", new Choir { Width = .5f }, -30, .5f).Play(32, TownTune.LastAnswer);

    /// <summary>The same tone an octave higher.</summary>
    private static string Raise(string tone) => tone[..^1] + (char)(tone[^1] + 1);
}
