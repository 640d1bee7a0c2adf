namespace Torvik.Content.Sounds;

/// <summary>What a floor makes of the music that it shares with its neighbours.</summary>
/// <param name="Tempo">1 is as fast as it is written.</param>
/// <param name="HalfSteps">By which it sounds higher.</param>
/// <param name="Lead">Who has the tune.</param>
internal sealed record FloorMood(float Tempo, int HalfSteps, Instrument Lead)
{
    /// <summary>What is heard on this floor only: an instrument, its strokes in a bar, and how loud it is.</summary>
    public (Instrument Instrument, string Strokes, float Loudness)? Own { get; init; }

    /// <summary>Of all floors, from below.</summary>
    public static IReadOnlyList<FloorMood> OfFloors { get; } =
    [
        new(1, 0, WindInstrument.Flute(.1f)),
        new(1.06f, 2, WindInstrument.Clarinet(.1f)) { Own = (Percussion.RubberStamp(.4f), "........X.....x.", -33) },
        new(.95f, -3, WindInstrument.Flute(.1f)) { Own = (Percussion.Typewriter(-.4f), "o...x...o...x...", -35) },
        new(.92f, 3, ChimeInstrument.Kalimba(.1f)) { Own = (Percussion.Tom(-.3f), "....x.........o.", -34) },
        new(1, 0, WindInstrument.Clarinet(.1f)),
        new(1.08f, -2, WindInstrument.Clarinet(.1f)) { Own = (Percussion.Taiko(), "X..x............", -32) },
        new(.9f, 3, ChimeInstrument.Celesta(.1f)) { Own = (Percussion.Shaker(.4f), "....x.......x..x", -35) },
        new(1.04f, 1, new PluckedString { Pan = .1f, Brightness = .8f })
        {
            Own = (Percussion.Hat(.4f), "x.x...x.x.x...x.", -37),
        },
        new(.92f, -2, Violins) { Own = (Percussion.Tom(.3f), "......x.....x.o.", -34) },
        new(.96f, 2, WindInstrument.Flute(.15f)) { Own = (Percussion.Brush(-.3f), "x.......o.......", -33) },
        new(1, 0, Violins),
    ];

    private static SawEnsemble Violins =>
        new()
        {
            Pan = .15f,
            Width = .4f,
            Voices = 2,
            Breath = new Breath(.16f, .8f, .85f, .5f),
            Brightness = (500, 3800),
            Vibrato = .004f,
        };

    /// <param name="beats">Of the whole, without mood.</param>
    public Song Begin(float beatsPerMinute, int beats, float loudness, Echo hall)
    {
        const int Bar = 4;

        var song = new Song(beatsPerMinute * Tempo, beats)
        {
            HalfSteps = HalfSteps,
            Loudness = loudness,
            Hall = hall,
        };
        return Own is var (instrument, strokes, level)
            ? song.Add(new SongPart("own", instrument, level, .4f).Beat(0, strokes, beats / Bar))
            : song;
    }
}
