using System.Buffers;

namespace Kits;

/// <summary>An instrument that plays notes.</summary>
public abstract class Instrument
{
    /// <summary>The place between left (-1) and right (1).</summary>
    public float Pan { get; init; }

    /// <summary>
    /// The distance between two players who play together, a little differently; 0 for a single player.
    /// </summary>
    public float Width { get; init; }

    /// <param name="at">The number of the sample at which the note begins.</param>
    public void Play(StereoSound sound, int at, in Note note)
    {
        if (Width <= 0)
        {
            Play(sound, at, note, Pan);
            return;
        }
        Play(sound, at, note, Pan - Width * (1 + Pan));
        Play(sound, at, note with { Seed = note.Seed + 7919 }, Pan + Width * (1 - Pan));
    }

    /// <summary>The seconds for which the note is heard, with its fading.</summary>
    protected abstract float GetSeconds(in Note note);

    /// <param name="sound">The samples to write into. They are silent at first and as many as the note needs.</param>
    protected abstract void Render(in Note note, Span<float> sound);

    /// <summary>Measures another instrument, for those that are built on one.</summary>
    protected static float Measure(Instrument other, in Note note) => other.GetSeconds(note);

    protected static void Render(Instrument other, in Note note, Span<float> sound) => other.Render(note, sound);

    private void Play(StereoSound sound, int at, in Note note, float pan)
    {
        int count = Sampling.Count(GetSeconds(note));
        float[] rented = ArrayPool<float>.Shared.Rent(count);
        var samples = rented.AsSpan(0, count);
        samples.Clear();
        Render(note, samples);
        sound.Mix(samples, at, note.Strength, pan);
        ArrayPool<float>.Shared.Return(rented);
    }
}
