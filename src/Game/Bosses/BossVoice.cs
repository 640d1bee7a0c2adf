using Torvik.Commentary;
using Torvik.Dialogues;

namespace Torvik.Bosses;

/// <summary>Says a boss's lines: players read them over its head and hear them.</summary>
public sealed class BossVoice : Component
{
    public required SpeechBubble Bubble { get; init; }
    public required AudioSource Source { get; init; }
    public required IReadOnlyList<SpokenText> Lines { get; init; }

    /// <param name="key">The key of one of its lines.</param>
    public void Say(string key)
    {
        Bubble.Show(key);
        if (Lines.FirstOrDefault(line => line.Key == key)?.Voice is { } voice)
            Source.Speak(voice).Forget();
    }

    public void Hush() => Bubble.Hide();
}
