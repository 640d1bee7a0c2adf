using Torvik.Commentary;

namespace Torvik.Town;

/// <summary>Lets somebody speak aloud. Everybody has one mouth: what is said next cuts off what was said before.</summary>
public static class Mouth
{
    private static readonly PerGame<AudioSource?> Latest = new();

    /// <summary>Somebody other than the digger is heard.</summary>
    internal static bool IsAnyHeard => Latest.Value.OrNull() is { IsPlaying: true };

    public static async Job Speak(this AudioSource mouth, AudioClipReference line)
    {
        mouth.Stop();
        if (!VoicePlayer.Switch.Value)
            return;

        Latest.Value = mouth;
        mouth.Clip = await line.LoadAsync();
        mouth.Play();
    }
}
