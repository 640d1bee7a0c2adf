namespace Torvik.Multiplayer;

/// <summary>Presses its button by itself after a while, if the player doesn't: others wait.</summary>
public sealed class PressedByTime : Component
{
    private float _left;

    /// <summary>Seconds of real time until it does so.</summary>
    public float Patience { get; set; } = 5;

    /// <summary>A clock that runs out in that time.</summary>
    public required Image Clock { get; init; }

    protected override void OnCreate() => Need<Button>().Clicked.Add(() => _left = 0);

    protected override void OnEnable() => _left = Patience;

    protected override void OnFrame()
    {
        if (_left <= 0)
            return;
        _left -= Time.RealDelta;
        Clock.Amount = Math.Clamp(_left / Patience, 0, 1);
        if (_left <= 0)
            Need<Button>().Confirm();
    }
}
