using Torvik.Economy;

namespace Torvik.Multiplayer;

/// <summary>
/// Lets experience fly to a level as stars, while a bar fills through all the levels that have been won at once.
/// </summary>
public sealed class RisingLevels : Component
{
    private const float StarsForLevel = 64;
    private const int MostStars = 24;

    /// <summary>How the stars fly: near each other, so that the player can read his rewards beside them.</summary>
    private static readonly FlightStyle Near = new() { Spread = .55f, Size = .75f };

    private float _time;
    private int _level;
    private bool _hasFlown;

    public required Image Bar { get; init; }
    public required Label Number { get; init; }

    /// <summary>The place where the stars come from.</summary>
    public required GameObject Source { get; init; }

    /// <summary>The badge behind the number: it swells with each star.</summary>
    public required GameObject Badge { get; init; }

    /// <summary>The level with the part of the next one, as in 14.6, before and after.</summary>
    public required float From { get; init; }
    public required float To { get; init; }

    /// <summary>Seconds before the bar rises, as the first star arrives.</summary>
    public float Delay { get; init; } = 1.5f;

    /// <summary>Seconds in which the bar rises.</summary>
    public float Duration { get; init; } = 1.4f;

    public Signal StarArrived { get; } = [];

    /// <summary>Raised when the bar has passed a level.</summary>
    public Signal LevelReached { get; } = [];

    protected override void OnEnable()
    {
        (_time, _level, _hasFlown) = (0, (int)From, From == To);
        Draw(From);
    }

    protected override void OnFrame()
    {
        if (_time >= Delay + Duration)
            return;
        _time += Time.RealDelta;
        if (!_hasFlown && TopBarView.Instance is { Flight: var flight } && _time >= Delay - flight.Duration)
            SendStars(flight);
        var share = Math.Clamp((_time - Delay) / Duration, 0, 1);
        Draw(float.Lerp(From, To, Easing.Apply(share, Ease.InOutQuad)));
    }

    private void SendStars(IconFlight flight)
    {
        _hasFlown = true;
        var count = Math.Clamp((int)((To - From) * StarsForLevel), 1, MostStars);
        flight.Fly(CurrencyAnimator.FindIcon("star"), count, Source.Rect.Middle, Badge.Rect, _ => Welcome(), Near);
    }

    /// <summary>Shakes the badge as a star arrives, unless the player has gone home by then.</summary>
    private void Welcome()
    {
        if (!IsActive)
            return;
        Badge.Transform.ShakeScale(.2f, strength: .2f);
        StarArrived.Raise();
    }

    private void Draw(float level)
    {
        Bar.Amount = level - MathF.Floor(level);
        Number.Text = $"{(int)level}";
        if ((int)level == _level)
            return;
        _level = (int)level;
        Number.Transform.ShakeScale(.5f, strength: .6f);
        LevelReached.Raise();
    }
}
