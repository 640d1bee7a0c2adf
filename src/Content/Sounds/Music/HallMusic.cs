/*
 * Composes one slow loop of sixteen bars for each hall from the tune and chords in TownTune. Begin
 * lays down harp, pad and bass, which read the same chord list bar by bar, and Compose adds the
 * tune on an instrument that depends on the hall. Hall 1 also gets a typewriter, and any number
 * other than 0 or 1 gets the flute with an answering celesta.
 */
namespace Torvik.Content.Sounds;

/// <summary>
/// The town's tune as the player remembers it between two doors: slow, far away, with gaps. Each hall has its own way
/// with it.
/// </summary>
internal static class HallMusic
{
    /// <summary>
    /// One echo serves the three variants, so a change here is heard in every hall.
    /// </summary>
    private static readonly Echo Distance = new(4.2f, .3f, 1.7f, .03f);

    /// <param name="hall">The ground hall is 0.</param>
    public static Song Compose(int hall) =>
        hall switch
        {
            0 => Begin(beatsPerMinute: 66, halfSteps: 0).Add(Tune("celesta", ChimeInstrument.Celesta(.15f), -25)),
            // Somebody hums it at work.
            1 => Begin(beatsPerMinute: 72, halfSteps: -2)
                .Add(Tune("clarinet", WindInstrument.Clarinet(.15f), -25))
                .Add(new SongPart("typewriter", Percussion.Typewriter(-.4f), -35, .8f).Beat(0, "x.x...x...x.x.o.", 16)),
            // And here it comes back from below.
            _ => Begin(beatsPerMinute: 60, halfSteps: 3)
                .Add(Tune("flute", WindInstrument.Flute(.15f), -25))
                .Add(
                    new SongPart("answer", ChimeInstrument.Celesta(-.35f), -29, .9f)
                        .Play(0, TownTune.Answer)
                        .Play(32, TownTune.LastAnswer)
                ),
        };

    /// <summary>
    /// The accompaniment is the same for each hall; only tempo and key differ. At 60 beats a minute
    /// the 64 beats last 64 seconds, at 72 about 53.
    /// </summary>
    private static Song Begin(float beatsPerMinute, int halfSteps) =>
        new Song(beatsPerMinute, beats: 64)
        {
            HalfSteps = halfSteps,
            Loudness = -22.5f,
            Hall = Distance,
        }
            .Add(Harp())
            .Add(Pad())
            .Add(Bass());

    private static SongPart Tune(string name, Instrument instrument, float loudness) =>
        new SongPart(name, instrument, loudness, .9f).Play(0, TownTune.FirstLine).Play(32, TownTune.SecondLine);

    private static SongPart Harp()
    {
        var part = new SongPart("harp", new PluckedString { Pan = -.3f }, -27, .6f) { Looseness = .02f };
        // Sixteen bars of four beats fill the song, so TownTune.Chords must have at least sixteen
        // entries, or the index fails here and in the two loops below.
        for (int bar = 0; bar < 16; bar++)
        {
            var (root, fifth, upper) = TownTune.GetTones(TownTune.Chords[bar]);
            // The upper tones come joined by "+", as the pad needs them to sound together. The
            // harp plays them one by one and uses the first two, so a chord with a single upper
            // tone would fail.
            string[] tones = upper.Split('+');
            // Four tones and four rests make one tone a beat.
            part.Play(4 * bar, $"{root} . {fifth} . {tones[0]} . {tones[1]} .");
        }
        return part;
    }

    private static SongPart Pad()
    {
        var part = new SongPart("pad", SawEnsemble.Pad(), -30, .6f);
        // With a step of four beats the one entry, a whole chord, lasts the bar.
        for (int bar = 0; bar < 16; bar++)
            part.Play(4 * bar, TownTune.GetTones(TownTune.Chords[bar]).Upper, step: 4);
        return part;
    }

    private static SongPart Bass()
    {
        var part = new SongPart("bass", WindInstrument.Bass(), -30, .2f);
        for (int bar = 0; bar < 16; bar++)
            part.Play(4 * bar, TownTune.GetTones(TownTune.Chords[bar]).Root, step: 4);
        return part;
    }
}
