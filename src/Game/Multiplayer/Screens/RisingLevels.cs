namespace Torvik.Multiplayer;

/// <summary>Fills a bar through all the levels that have been won at once.</summary>
public sealed class RisingLevels : Component
{
    private float _time;
    private int _level;

    public required Image Bar { get; init; }
    public required Label Number { get; init; }

    /// <summary>As in 14.6: level and share of the next one.</summary>
    public required float From { get; init; }
    public required float To { get; init; }

    /// <summary>Seconds before it rises.</summary>
    public float Delay { get; init; } = 1;

    /// <summary>Seconds in which it rises.</summary>
    public float Duration { get; init; } = 1.4f;

    /// <summary>It has passed a level.</summary>
    public Signal LevelReached { get; } = [];

    protected override void OnEnable()
    {
        base.OnEnable();
        (_time, _level) = (0, (int)From);
        Draw(From);
    }

    protected override void OnFrame()
    {
        if (_time >= Delay + Duration)
            return;
        _time += Time.RealDelta;
        var share = Math.Clamp((_time - Delay) / Duration, 0, 1);
        Draw(float.Lerp(From, To, Easing.Apply(share, Ease.InOutQuad)));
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
