namespace Torvik.Ui;

/// <summary>
/// Turns arrows, cross and stick into steps from control to control. While they are held, steps repeat by themselves.
/// </summary>
internal sealed class KeySteps
{
    private const float StickThreshold = 0.5f;

    /// <summary>Seconds after which a held arrow, cross or stick begins to repeat.</summary>
    private const float SecondsToGoOn = .4f;

    /// <summary>Seconds from then on between two steps.</summary>
    private const float SecondsToNext = .13f;

    /// <summary>Seconds after which a held arrow or stick means that the player wants to walk, if he can.</summary>
    private const float WalkingHold = .3f;

    private readonly InputState _input = InputState.Current;
    private Vector2 _stickBefore;

    /// <summary>The direction of the last step, as long as it is held.</summary>
    private Vector2 _step;
    private double _nextStepAt;
    private float _held;

    /// <summary>True if they were held long enough to mean walking.</summary>
    public bool AreForWalking => _held >= WalkingHold;

    /// <summary>
    /// Begins for a new screen. A player who runs when it opens has chosen nothing by that, and runs on.
    /// </summary>
    public void Begin()
    {
        _step = default;
        _stickBefore = _input.ReadPadStick(Stick.Left);
        _held = _stickBefore == default ? 0 : WalkingHold;
    }

    /// <summary>Measures how long they are held. Call it in each frame.</summary>
    public void Hold()
    {
        var keys = _input.Keys;
        var isHeld =
            keys.IsDown(Key.Left)
            || keys.IsDown(Key.Right)
            || keys.IsDown(Key.Up)
            || keys.IsDown(Key.Down)
            || _input.ReadPadStick(Stick.Left) != default;
        _held = isHeld ? _held + Time.RealDelta : 0;
    }

    /// <param name="isWalking">True if arrows and stick move the player: then only their first press is a step.</param>
    /// <returns>The step: right and up.</returns>
    public Vector2 Read(bool isWalking)
    {
        var (step, held) = (ReadKeys(areHeld: false), ReadKeys(areHeld: true));
        var stick = isWalking ? default : _input.ReadPadStick(Stick.Left);
        if (stick.Length() >= StickThreshold)
        {
            held = MathF.Abs(stick.X) > MathF.Abs(stick.Y) ? new(MathF.Sign(stick.X), 0) : new(0, MathF.Sign(stick.Y));
            if (_stickBefore.Length() < StickThreshold)
                step = held;
        }
        _stickBefore = stick;

        if (step != default)
            (_step, _nextStepAt) = (step, Time.RealNow + SecondsToGoOn);
        else if (held != _step || isWalking)
            _step = default;
        else if (Time.RealNow >= _nextStepAt)
            (step, _nextStepAt) = (_step, Time.RealNow + SecondsToNext);
        return step;
    }

    /// <param name="areHeld">True for all keys that are down, not only those that were just pressed.</param>
    private Vector2 ReadKeys(bool areHeld)
    {
        return new(
            Read(Key.Right, PadButton.Right) - Read(Key.Left, PadButton.Left),
            Read(Key.Up, PadButton.Up) - Read(Key.Down, PadButton.Down)
        );

        int Read(Key key, PadButton button) =>
            areHeld && (_input.Keys.IsDown(key) || _input.Pad.IsDown(button))
            || _input.Keys.WasPressed(key)
            || _input.Pad.WasPressed(button)
                ? 1
                : 0;
    }
}
