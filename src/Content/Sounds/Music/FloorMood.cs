namespace Torvik.Content.Sounds;

/// <summary>The way in which a floor plays the music that it shares with its neighbours.</summary>
/// <param name="Tempo">The tempo as a factor: 1 is as fast as it is written.</param>
/// <param name="HalfSteps">Half steps by which it sounds higher.</param>
/// <param name="Lead">The instrument that has the tune.</param>
internal sealed record FloorMood(float Tempo, int HalfSteps, Instrument Lead)
{
    /// <summary>
    /// The part that is heard on this floor only: an instrument, its strokes in a bar, and how loud it is.
    /// </summary>
    public (Instrument Instrument, string Strokes, float Loudness)? Own { get; init; }

    public static SawEnsemble Violins =>
        new()
        {
            Pan = .15f,
            Width = .4f,
            Voices = 2,
            Breath = new Breath(.16f, .8f, .85f, .5f),
            Brightness = (500, 3800),
            Vibrato = .004f,
        };

    /// <param name="beats">The beats of the whole song, without the mood.</param>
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
