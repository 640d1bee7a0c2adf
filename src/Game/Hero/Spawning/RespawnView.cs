/*
 * Counts a number of seconds, shared within a game and set by PlayerDefaultRespawn, down to zero
 * and writes it to a label.
 */
using Torvik.Localization;

namespace Torvik.Hero.Spawning;

/// <summary>Counts the seconds until the player is back.</summary>
public sealed class RespawnView : Component
{
    private static readonly PerGame<float> SecondsLeft = new();

    /// <summary>
    /// No clamped time equals -1, so the first frame writes the text.
    /// </summary>
    private int _lastTime = -1;

    public required Label TimerText { get; set; }

    public static float TimeToRespawn
    {
        get => SecondsLeft.Value;
        set => SecondsLeft.Value = value;
    }

    protected override void OnFrame()
    {
        TimeToRespawn = Math.Max(0, TimeToRespawn - Time.Delta);
        // Cut, not rounded: 2.9 shows as 2.
        var time = (int)TimeToRespawn;
        if (time == _lastTime)
            return;

        _lastTime = time;
        TimerText.Text = string.Format(null, LocalizationController.GetString("seconds", "{0}s"), time);
    }
}
