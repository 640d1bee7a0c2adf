/*
 * Builds the piano's single note in code: the public asset refers to a recipe, which holds the
 * method that mixes two plucked strings, an echo and a fade.
 */
using Oskel;
using Torvik.Content.Sounds;

namespace Torvik.Content.Floors;

/// <summary>The sounds above the clouds.</summary>
[Content]
public static class PenthouseSounds
{
    private static readonly ClipRecipe Note = new("piano_note", PlayNote, isSeamless: false);

    /// <summary>Middle C on a grand piano; other keys raise its pitch.</summary>
    public static OskelSoundAsset PianoNote => Assets.Asset<OskelSoundAsset>(sound => sound.Use(8, Note));

    private static StereoSound PlayNote()
    {
        var sound = new StereoSound(2.4f);
        var strings = new PluckedString
        {
            Sustain = 2,
            Brightness = .5f,
            Doubling = .7f,
            Width = .3f,
        };
        strings.Play(sound, 0, new Note(1.2f, Pitch.ToFrequency("C4"), 1, 3));
        // An octave above the first, so twice its frequency, mixed into the same sound from the
        // same start.
        strings.Play(sound, 0, new Note(1.2f, Pitch.ToFrequency("C5"), .3f, 4));
        new Echo(1.2f, Size: .7f).AddTo(sound, .15f);
        // The fade comes after the echo, so that the echo's tail fades out too.
        return sound.FadeOut(.3f).Master(-19);
    }
}
