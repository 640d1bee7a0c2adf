using System.Runtime.CompilerServices;

namespace Torvik.Commentary;

/// <summary>Lets a character speak aloud. Each has one voice: a new line cuts off the last one.</summary>
public static class Mouth
{
    private static readonly PerGame<AudioSource?> Latest = new();

    /// <summary>
    /// The last line that each source was asked for. A line that still has to be computed may be replaced by a newer
    /// one.
    /// </summary>
    private static readonly PerGame<ConditionalWeakTable<AudioSource, AudioClipReference>> Lines = new(static () => []);

    /// <summary>True while somebody other than the player's digger is heard.</summary>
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
