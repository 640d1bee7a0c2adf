using Torvik.Content.Bosses;

namespace Torvik.Content.Matches;

/// <summary>Calls the next ones: the number turns, the lamp blinks and the bell rings until they are there.</summary>
public sealed class QueueSign : Component
{
    private const float SwingsPerSecond = 2.4f;
    private const float Swing = 28;
    private const float Resting = .45f;
    private const int Most = 99;

    private float _called;
    private float _strength;

    public required MeshRenderer Tens { get; init; }
    public required MeshRenderer Ones { get; init; }

    /// <summary>The lamp glows with its whole colour while somebody is called.</summary>
    public required MeshRenderer Lamp { get; init; }
    public required Halo Glow { get; init; }
    public required Transform Bell { get; init; }
    public Signal OnRung { get; } = [];

    /// <param name="number">The number of the wave.</param>
    /// <param name="seconds">
    /// Seconds until the wave comes; 0 if it has come, and only its number is still to be seen.
    /// </param>
    public void Call(int number, float seconds)
    {
        number = Math.Clamp(number, 0, Most);
        Tens.Model = QueueNumbers.Digits[number / 10];
        Ones.Model = QueueNumbers.Digits[number % 10];
        _called = seconds;
        if (seconds > 0)
            OnRung.Raise();
    }

    protected override void OnFrame()
    {
        _called = MathF.Max(0, _called - Time.Delta);
        _strength = Numbers.MoveTowards(_strength, _called > 0 ? 1 : 0, Time.Delta * 2);
        var way = MathF.Sin((float)(Time.Now % 1000) * MathF.Tau * SwingsPerSecond);
        Bell.LocalAngles = new(0, 0, way * Swing * _strength);
        var light = float.Lerp(Resting, .75f + .5f * way, _strength);
        Lamp.Glow = light * 1.4f;
        Glow.Brightness = light * .6f;
    }
}
