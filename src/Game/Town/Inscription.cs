using Torvik.Dialogues;
using Torvik.Guidance;
using Torvik.Hero;

namespace Torvik.Town;

/// <summary>
/// Shows the text that is written on a thing when the player comes near. It isn't shown again while he only digs his
/// way round the thing.
/// </summary>
public sealed class Inscription : PlayerDetectorNoEvents
{
    private const float SecondsToForget = 90;

    private double _leftAt = double.MinValue;

    public required SpeechBubble Bubble { get; init; }

    /// <summary>The text key.</summary>
    public required string Key { get; init; }

    protected override void OnPlayerDetected()
    {
        base.OnPlayerDetected();
        // The player need not read a text if somebody is about to tell him the same.
        if (Time.Now - _leftAt >= SecondsToForget && Get<FirstTalk>() is not { Enabled: true })
            Bubble.Show(Key);
    }

    protected override void OnPlayerLostDetection()
    {
        base.OnPlayerLostDetection();
        _leftAt = Time.Now;
    }
}
