namespace Torvik.Content.Sounds;

/// <summary>The town's tune as one remembers it between two doors: slow, far away, with gaps.</summary>
internal static class HallMusic
{
    public static Song Compose()
    {
        var song = new Song(beatsPerMinute: 66, beats: 64)
        {
            Loudness = -22.5f,
            Hall = new Echo(4.2f, .3f, 1.7f, .03f),
        };
        return song.Add(Celesta()).Add(Harp()).Add(Pad()).Add(Bass());
    }

    private static SongPart Celesta() =>
        new SongPart("celesta", ChimeInstrument.Celesta(.15f), -25, .9f)
            .Play(0, TownTune.FirstLine)
            .Play(32, TownTune.SecondLine);

    private static SongPart Harp()
    {
        var part = new SongPart("harp", new PluckedString { Pan = -.3f }, -27, .6f) { Looseness = .02f };
        for (int bar = 0; bar < 16; bar++)
        {
            var (root, fifth, upper) = TownTune.GetTones(TownTune.Chords[bar]);
            string[] tones = upper.Split('+');
            part.Play(4 * bar, $"{root} . {fifth} . {tones[0]} . {tones[1]} .");
        }
        return part;
    }

    private static SongPart Pad()
    {
        var part = new SongPart("pad", SawEnsemble.Pad(), -30, .6f);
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
