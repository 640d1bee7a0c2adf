namespace Kits;

/// <summary>
/// The loudness of a note that is held. It rises, settles while the note lasts, and fades when the note ends.
/// </summary>
/// <param name="Attack">Seconds of the rise.</param>
/// <param name="Settling">Seconds in which it falls from its peak to the held level.</param>
/// <param name="Held">The held level, from 0 to 1.</param>
/// <param name="Release">Seconds of the fading.</param>
public readonly record struct Breath(float Attack, float Settling, float Held, float Release)
{
    public float At(float time, float seconds)
    {
        float level = time < Attack ? time / Attack : Held + (1 - Held) * MathF.Exp((Attack - time) / Settling);
        return time <= seconds ? level : level * MathF.Exp(-5 * (time - seconds) / Release);
    }
}
