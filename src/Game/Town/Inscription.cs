using Torvik.Dialogues;
using Torvik.Guidance;
using Torvik.Hero;

namespace Torvik.Town;

/// <summary>Says what is written on a thing when the player comes near. Not again while he only digs his way round it.</summary>
public sealed class Inscription : PlayerDetectorNoEvents
{
    private const float SecondsToForget = 90;

    private double _leftAt = double.MinValue;

    public required SpeechBubble Bubble { get; init; }

    /// <summary>The key of its text.</summary>
    public required string Key { get; init; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        // Whoever is about to be told the same need not read it.
        if (Time.Now - _leftAt >= SecondsToForget && Get<FirstTalk>() is not { Enabled: true })
            Bubble.Show(Key);
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        _leftAt = Time.Now;
    }
}
