using System.Buffers;

namespace Kits;

/// <summary>Something that plays notes.</summary>
public abstract class Instrument
{
    /// <summary>-1 left to 1 right.</summary>
    public float Pan { get; init; }

    /// <summary>Above 0 two players sit that far apart, and no two of them play quite alike.</summary>
    public float Width { get; init; }

    /// <param name="at">Sample at which the note begins.</param>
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

    /// <summary>How long the note is heard, its fading included.</summary>
    protected abstract float GetSeconds(in Note note);

    /// <param name="sound">Silent, and as long as the note is heard.</param>
    protected abstract void Render(in Note note, Span<float> sound);

    /// <summary>For instruments that are built on another one.</summary>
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
