using System.Runtime.CompilerServices;

namespace Torvik.Commentary;

/// <summary>Lets somebody speak aloud. Everybody has one mouth: what is said next cuts off what was said before.</summary>
public static class Mouth
{
    private static readonly PerGame<AudioSource?> Latest = new();

    /// <summary>What each was asked for last: a line that has yet to be computed may be overtaken.</summary>
    private static readonly PerGame<ConditionalWeakTable<AudioSource, AudioClipReference>> Lines = new(static () => []);

    /// <summary>Somebody other than the digger is heard.</summary>
    internal static bool IsAnyHeard => Latest.Value.OrNull() is { IsPlaying: true };

    public static async Job Speak(this AudioSource mouth, AudioClipReference line)
    {
        mouth.Stop();
        if (!VoicePlayer.Switch.Value)
            return;

        Latest.Value = mouth;
        Lines.Value.AddOrUpdate(mouth, line);
        var clip = await line.LoadAsync();
        if (!Lines.Value.TryGetValue(mouth, out var wanted) || wanted != line)
            return;
        mouth.Clip = clip;
        mouth.Play();
    }
}
