namespace Kits;

/// <summary>A piece of music that leads back into its own beginning.</summary>
public sealed class Song(float beatsPerMinute, int beats)
{
    private readonly List<SongPart> _parts = [];

    public IReadOnlyList<SongPart> Parts => _parts;
    public int Beats => beats;
    public float Seconds => beats * 60 / beatsPerMinute;

    /// <summary>The half-steps by which everything with a pitch sounds higher than it is written.</summary>
    public int HalfSteps { get; init; }

    /// <summary>The mean loudness of the whole song in decibels.</summary>
    public float Loudness { get; init; } = -21;
    public Echo Hall { get; init; } = new(1.8f);

    public Song Add(SongPart part)
    {
        _parts.Add(part);
        return this;
    }

    public StereoSound Render(CancellationToken stop = default)
    {
        // The parts are played one after the other: the running game needs the other processors for its picture.
        var mix = new StereoSound(Seconds, isLoop: true);
        var hall = new StereoSound(Seconds, isLoop: true);
        var played = new StereoSound(Seconds, isLoop: true);
        foreach (var part in _parts)
        {
            stop.ThrowIfCancellationRequested();
            played.Clear();
            Play(part, played);
            mix.Mix(played);
            hall.Mix(played, part.Echo);
        }
        Hall.Answer(hall, played);
        mix.Mix(played);
        mix.Scale(Sampling.FromDecibels(Loudness - Kits.Loudness.Mean(mix.Left, mix.Right)));
        Limiter.Apply(.84f, mix.Left, mix.Right);
        return mix;
    }

    /// <summary>Plays one part alone, as loud as it is in the mix.</summary>
    private void Play(SongPart part, StereoSound sound)
    {
        var random = new SoundRandom(part.Entries.Count);
        float secondsInBeat = 60 / beatsPerMinute;
        int number = 0;
        foreach (var entry in part.Entries)
        {
            float start = entry.At * secondsInBeat + part.Looseness * random.Share();
            float frequency = entry.HalfSteps is { } halfSteps ? Pitch.ToFrequency(halfSteps + HalfSteps) : 0;
            float strength = entry.Strength * (part.Looseness > 0 ? random.Between(.85f, 1.1f) : 1);
            var note = new Note(entry.Beats * secondsInBeat * part.Hold, frequency, strength, number++);
            part.Instrument.Play(sound, Sampling.Count(start), note);
        }
        sound.Scale(Sampling.FromDecibels(part.Loudness - Kits.Loudness.Loudest(3, sound.Left, sound.Right)));
    }
}
