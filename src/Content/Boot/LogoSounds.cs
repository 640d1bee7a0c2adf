/*
 * Composes the logo's sound from generated layers, each placed at its own second. The recipe holds
 * Compose as a function, and StudioLogo hands that recipe out as its sound. The times have to
 * agree with the film: 0.52 is the moment of its blow.
 */
namespace Torvik.Content.Boot;

/// <summary>The logo's blow, what falls from it, and a chord that rises with the name.</summary>
internal static class LogoSounds
{
    public static readonly ClipRecipe Studio = new("studio_logo", Compose);

    private static float[] Compose()
    {
        var sound = new SoundSketch(3.2f, 11);
        // Four layers start together at 0.52 and are heard as one blow. The swish runs from 0.3 to
        // 0.54 and so leads into it; the rubble follows 0.03 seconds later.
        sound
            .Swish(0.5f, (260, 1500), seconds: 0.24f, at: 0.3f)
            .Noise(0.8f, FilterKind.HighPass, 2500, fade: 0.014f, at: 0.52f)
            .Tone(1.1f, (190, 52), fade: 0.5f, glide: 0.05f, at: 0.52f)
            .Strike(0.5f, Resonance.Stone, 390, at: 0.52f)
            .Strike(0.2f, Resonance.Steel, 2350, at: 0.52f)
            .Rubble(0.45f, stones: 34, (600, 4200), seconds: 0.9f, at: 0.55f);

        // An open chord, from the stone upwards.
        foreach (
            var (tone, at) in new[]
            {
                ("D4", 0.66f),
                ("A4", 0.8f),
                ("D5", 0.94f),
                ("F#5", 1.08f),
                ("A5", 1.22f),
                ("D6", 1.42f),
            }
        )
            sound
                .Strike(0.2f, Resonance.Crystal, Pitch.ToFrequency(tone), at: at, scatter: 0.002f)
                .Bell(0.16f, Pitch.ToFrequency(tone), fade: 1.5f, at: at);
        return sound.Finish(loudness: -14);
    }
}
