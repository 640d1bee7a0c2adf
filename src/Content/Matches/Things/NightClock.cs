namespace Torvik.Content.Matches;

/// <summary>A clock that goes from five past ten to six in the morning, as fast as the night does.</summary>
public sealed class NightClock : Component
{
    private const float From = 10 + 5 / 60f;
    private const float Hours = 18 - From;
    private const float HandsPerSecond = .8f;

    private float _shown = From;
    private float _wanted = From;

    public required Transform HourHand { get; init; }
    public required Transform MinuteHand { get; init; }

    /// <param name="part">The part of the night that has passed, from 0 to 1.</param>
    public void Show(float part) => _wanted = From + Hours * Math.Clamp(part, 0, 1);

    protected override void OnFrame()
    {
        _shown = Numbers.MoveTowards(_shown, _wanted, Time.Delta * HandsPerSecond);
        // The face looks along its own z.
        HourHand.LocalAngles = new(0, 0, _shown % 12 * 30);
        MinuteHand.LocalAngles = new(0, 0, _shown % 1 * 360);
    }
}
